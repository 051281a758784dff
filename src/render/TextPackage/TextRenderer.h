// Writes texts on the screen in a bitmap font, one sprite for each character, with the program and blend mode
// in force. Texts are UTF-8; characters beyond ÿ leave a gap.
#pragma once
#include <string_view>

#include "core/Rectangle.h"

struct ColorTransform;

class TextRenderer {
public:
    // What the given x is to the text: its left end, its middle or its right end.
    static constexpr int JUSTIFY_LEFT = 0, JUSTIFY_CENTRE = 1, JUSTIFY_RIGHT = 2;

    // Capitals stand centred on y. The angle is in radians, clockwise. Of the characters only those from
    // firstChar to lastChar are drawn, each where it stands in the whole text; -1 is the last one.
    static void RenderAt(int fontId, double x, double y, std::string_view text, double angle = 0,
                         double scale = 1, int justify = JUSTIFY_CENTRE, const ColorTransform* tint = nullptr,
                         int firstChar = 0, int lastChar = -1);

    // Along the text's own line, whatever the angle.
    static double GetStringWidth(int fontId, std::string_view text, double angle = 0, double scale = 1);

    // Dormant: nothing in the game calls these.
    static int GetStringHeight(int fontId, std::string_view text);
    static Rectangle GetStringDimensions(int fontId, std::string_view text, double angle = 0,
                                         double scale = 1);
};
