// Compressed texels: blocks of 4 x 4, which are two colours and a choice between them and their mixes.
#pragma once
#include <cstdint>
#include <span>
#include <vector>

#include "platform/GpuDevice.h"

// As plain ones: blue, green, red and alpha of each texel, row after row. Both sides are powers of two.
std::vector<uint8_t> UnpackBlocks(std::span<const uint8_t> blocks, TextureFormat format, int width,
                                  int height);
