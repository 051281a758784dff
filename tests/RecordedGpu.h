// While it lives, the renderer draws to a device that only keeps a record.
#pragma once
#include <memory>
#include <utility>

#include "platform/RecordingDevice.h"
#include "render/gpu.h"

class RecordedGpu {
public:
    RecordedGpu() {
        auto recording = std::make_unique<RecordingDevice>();
        device = recording.get();
        gpu::UseDevice(std::move(recording));
    }
    ~RecordedGpu() { gpu::UseDevice(nullptr); }
    RecordedGpu(const RecordedGpu&) = delete;
    RecordedGpu& operator=(const RecordedGpu&) = delete;

    RecordingDevice* operator->() const { return device; }

private:
    RecordingDevice* device;
};
