// A picture in memory: rows from the top, four bytes a pixel (red, green, blue, alpha), colour not multiplied
// by alpha.
#pragma once
#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

struct Bitmap {
    int width = 0, height = 0;
    std::vector<uint8_t> pixels;

    Bitmap() = default;
    Bitmap(int w, int h) : width(w), height(h), pixels(size_t(w) * size_t(h) * 4) {}

    uint8_t* At(int x, int y) { return &pixels[(size_t(y) * size_t(width) + size_t(x)) * 4]; }
    const uint8_t* At(int x, int y) const { return &pixels[(size_t(y) * size_t(width) + size_t(x)) * 4]; }

    // False when the file can't be written.
    bool SavePng(const std::string& path) const;

    // An empty picture when the file can't be read.
    static Bitmap LoadPng(const std::string& path);
};
