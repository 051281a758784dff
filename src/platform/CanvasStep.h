// What the record of a canvas is made of.
#pragma once
#include "platform/Canvas.h"

enum class Canvas::Step : uint8_t {
    Save,
    Restore,
    Transform,
    MoveTo,
    LineTo,
    CurveTo,
    Arc,
    ClosePath,
    Colour,
    Glow,
    Blend,
    Cap,
    Fill,
    FillKeep,
    Stroke,
    StrokeKeep,
    Clip,
    PushGroup,
    PopGroup,
    ImageFill,
    Image,
    Text,
    Fresh,
};
