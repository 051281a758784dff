// The rule by which a drawing becomes sprites: on which page they stand, at which scale they are rasterised
// and how much room they get.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "core/Rectangle.h"

struct PreparingCompression {
    static constexpr int COMPRESSION_NORMAL = 0, COMPRESSION_NONE = 1;

    int android = COMPRESSION_NORMAL, ios = COMPRESSION_NORMAL;
};

constexpr PreparingCompression compression_normal_both{};
constexpr PreparingCompression compression_none_both{PreparingCompression::COMPRESSION_NONE,
                                                     PreparingCompression::COMPRESSION_NONE};

struct PreparingModifier {
    // "page" for all that is drawn; "skip" leaves the drawing out of the game; "skip_bitmap_create" gives
    // it frames and labels, but no pictures.
    std::string type = "page";

    // The number of a shared page, from 1, or "separate": a page of its own for each frame. With
    // "separate_scale_up" the picture is stretched over the forced rectangle there.
    std::string value;

    // 2 clear texels on every side, so that neighbours on the page never show.
    bool addBorder = false;

    // What to rasterise instead of the drawing's bounds, in scaled units.
    std::optional<Rectangle> forcedRectangle;

    PreparingCompression compression;

    // Texels for one unit of the drawing.
    double scale = 1;

    // The frames to take, counted from 1; all when empty.
    std::vector<int> frameList;

    // Real texels each way for every one that the game reckons with: the picture is sharper, and the frame's
    // size and offsets are the same.
    int detail = 1;

    bool IsSeparateTexture() const {
        return type == "page" && (value == "separate" || IsSeparateTextureScaledUp());
    }
    bool IsSeparateTextureScaledUp() const { return type == "page" && value == "separate_scale_up"; }
    bool TakesFrame(int number) const;

    // Dormant: nothing in the game calls these.
    bool IsForcedRectangle() const { return forcedRectangle.has_value(); }
};
