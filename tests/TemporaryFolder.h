// A folder for the files of a test. It goes with all that is in it.
#pragma once
#include <cstdlib>
#include <filesystem>
#include <string>

class TemporaryFolder {
public:
    // "/dev/shm" lies in memory: for tests that wait for the disk again and again.
    explicit TemporaryFolder(const std::string& parent = "/tmp") : path(parent + "/ridgeburn-XXXXXX") {
        if (!mkdtemp(path.data()))
            throw std::filesystem::filesystem_error("no folder for the test", path, {});
    }
    ~TemporaryFolder() { std::filesystem::remove_all(path); }
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    // The path of something in it.
    std::string operator/(const std::string& name) const { return path + "/" + name; }

    std::string path;
};
