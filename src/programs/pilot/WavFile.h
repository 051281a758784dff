// A recording that grows: 16-bit stereo at the mixer's rate. It is a whole WAV file once it is closed.
#pragma once
#include <fstream>
#include <span>
#include <string>

class WavFile {
public:
    // Throws a std::runtime_error when the file can't be written.
    explicit WavFile(const std::string& path);
    ~WavFile();

    // Left and right in turn, between -1 and 1.
    void Add(std::span<const float> stereo);

private:
    void WriteHeader(uint32_t soundBytes);

    std::ofstream file;
};
