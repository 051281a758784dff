// Into which pieces each breakable thing bursts. The drawings are cut by the same tables.
#pragma once
#include <string_view>

struct BreakablePieceDef {
    double x, y;               // of its middle, from the origin of the whole
    std::string_view objname;  // its sprite
};

namespace BreakablePieces {

inline constexpr BreakablePieceDef woodenCrate[] = {
    {-11, -11, "woodenCrate1_part1"}, {12, -12, "woodenCrate1_part2"}, {24, -7, "woodenCrate1_part3"},
    {-13, 9, "woodenCrate1_part4"},   {-1, -1, "woodenCrate1_part5"},  {15, 3, "woodenCrate1_part6"},
    {1, 12, "woodenCrate1_part7"},    {18, 14, "woodenCrate1_part8"},
};
inline constexpr BreakablePieceDef woodenPost[] = {
    {0, -20, "woodPost0_part3"},
    {0, -1, "woodPost0_part2"},
    {0, 19, "woodPost0_part1"},
};
inline constexpr BreakablePieceDef block[] = {
    {-20, 0, "Block_part1"}, {-7, 19, "Block_part2"},   {18, 10, "Block_part3"}, {9, 6, "Block_part4"},
    {-6, 0, "Block_part5"},  {-17, -18, "Block_part6"}, {4, -13, "Block_part7"}, {17, -12, "Block_part8"},
};
inline constexpr BreakablePieceDef wood[] = {
    {-32, 0, "Wood_part1"}, {-9, 1, "Wood_part2"},  {8, 5, "Wood_part3"},  {34, 4, "Wood_part4"},
    {49, 1, "Wood_part5"},  {21, -2, "Wood_part6"}, {2, -2, "Wood_part7"}, {-14, -4, "Wood_part8"},
    {2, 2, "Wood_part9"},   {26, 3, "Wood_part10"},
};
inline constexpr BreakablePieceDef switchCover[] = {
    {2, 4, "lever_part1"},   {19, -10, "lever_part2"}, {12, 5, "lever_part3"}, {-8, 4, "lever_part4"},
    {18, -8, "lever_part5"}, {-3, -4, "lever_part6"},  {6, 3, "lever_part7"},  {-13, 4, "lever_part8"},
    {-2, 2, "lever_part9"},  {11, 2, "lever_part10"},
};
inline constexpr BreakablePieceDef phonebooth[] = {
    {22.25, -2.25, "phonebooth_bit8"}, {-12.35, -24.7, "phonebooth_bit7"}, {-15.8, -0.55, "phonebooth_bit6"},
    {3.7, -6.85, "phonebooth_bit5"},   {-10.65, 20.6, "phonebooth_bit4"},  {15.35, 22.15, "phonebooth_bit2"},
    {16.75, -28.3, "phonebooth_bit1"},
};
inline constexpr BreakablePieceDef barrier[] = {
    {-31.35, -2.2, "barrier_bit5"}, {-6.25, -16, "barrier_bit4"},   {-10.35, 2.65, "barrier_bit3"},
    {17.3, 0.7, "barrier_bit2"},    {29.7, -12.05, "barrier_bit1"},
};
inline constexpr BreakablePieceDef cone[] = {
    {0.4, -11, "cone_bit3"},
    {-0.25, -1.85, "cone_bit2"},
    {-0.35, 7.55, "cone_bit1"},
};
inline constexpr BreakablePieceDef postbox[] = {
    {-10.4, -8.6, "postbox_bit4"},
    {4.75, -10.5, "postbox_bit3"},
    {9, 9.25, "postbox_bit2"},
    {-9.2, 11.65, "postbox_bit1"},
};
inline constexpr BreakablePieceDef hydrant[] = {
    {0.35, 18.1, "hydrant_bit2"},
    {0.05, -8.55, "hydrant_bit1"},
};
inline constexpr BreakablePieceDef snowball[] = {
    {-36, -39, "snowball_split1"}, {-15, -47, "snowball_split2"}, {7, -37, "snowball_split3"},
    {-45, -24, "snowball_split4"}, {-21, -27, "snowball_split5"}, {-5, -21, "snowball_split6"},
    {13, -19, "snowball_split7"},  {-44, -8, "snowball_split8"},  {-29, -11, "snowball_split9"},
    {-11, -4, "snowball_split10"}, {10, -6, "snowball_split11"},  {-34, 7, "snowball_split12"},
    {-17, 13, "snowball_split13"}, {2, 10, "snowball_split14"},
};

}  // namespace BreakablePieces
