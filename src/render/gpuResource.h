// Whatever keeps data on the GPU. All of it stands in one list, so that nothing is forgotten when the context
// is lost: each drops what it had there and makes it anew on its next use.
#pragma once

class gpuResource {
public:
    gpuResource();
    virtual ~gpuResource();
    gpuResource(const gpuResource&) = delete;
    gpuResource& operator=(const gpuResource&) = delete;

    // Tells every resource that the context is gone with all that was on it.
    static void ForgetAll();

private:
    virtual void Forget() = 0;

    // Links instead of a container: they work in any order in which a program ends.
    gpuResource* previous = nullptr;
    gpuResource* next = nullptr;
    inline static gpuResource* newest = nullptr;
};
