#include "art/side/terrain/Lands.h"

using Top = Land::Top;
using Soil = Land::Soil;

// The soils are darker than anything in a backdrop: what is dark carries the bike.
constinit const std::array<Land, 6> lands{{
    {stages[0], Top::Grass, 0x9fdc4a, 0x4f9a3c, Soil::Earth, 0x7a4640, 0x63363c, 0xb0806a},
    {stages[1], Top::Sand, 0xffcf70, 0xe08e48, Soil::Layers, 0x8f3a3c, 0x712c3c, 0xc4604a},
    {stages[2], Top::Sand, 0xfff0b8, 0xe8bc7c, Soil::Layers, 0x8a5e58, 0x6f4850, 0xc79a78},
    {stages[3], Top::Grass, 0xffa62c, 0xc8552c, Soil::Earth, 0x54334a, 0x422640, 0x8a6470},
    {stages[6], Top::Snow, 0xfffaf0, 0xa8cdea, Soil::Earth, 0x44508c, 0x353c74, 0x7f95c8},
    {stages[4], Top::Kerb, 0xfff4dc, 0x19c3d6, Soil::Bricks, 0x4a2c5c, 0x33204a, 0x68407a},
}};
