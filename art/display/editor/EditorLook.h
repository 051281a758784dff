// The look of the editor's widgets: dark violet plates, paper lettering, sky blue for what can be pressed and
// gold for what is chosen.
#pragma once
#include <functional>
#include <string>

#include "art/Palette.h"
#include "platform/display/TextField.h"

namespace EditorLook {

constexpr uint32_t well = 0x120a20;  // behind what is typed
constexpr uint32_t plate = 0x2b2046, raised = 0x403366, edge = 0x574a80;
constexpr uint32_t lettering = Palette::paper, faint = 0xc4bbd8;
constexpr uint32_t pressable = Palette::skyBlue, chosen = Palette::gold;

void DrawPlate(Canvas& canvas, const Rectangle& box, uint32_t colour, double radius = 3, double alpha = 1);
void DrawCentred(Canvas& canvas, std::string_view text, const Rectangle& box, uint32_t colour,
                 double size = 11);
void DrawStrokes(Canvas& canvas, std::initializer_list<std::vector<Point>> strokes, uint32_t colour,
                 double width = 1.6);

// A child of this size at this place; its own units begin at its top left corner.
ClipPtr AddPart(DisplayClip& parent, std::string name, const Rectangle& box);

FieldPtr AddLabel(DisplayClip& parent, std::string name, const Rectangle& box, uint32_t colour = faint,
                  double size = 11);
FieldPtr AddInput(DisplayClip& parent, std::string name, const Rectangle& box, double size = 11);

// A small square button that follows the mouse by itself. The sign is drawn about 0, 0.
using Sign = std::function<void(Canvas& canvas, uint32_t colour)>;
void AddSignButton(DisplayClip& parent, std::string name, const Rectangle& box, Sign sign);

}  // namespace EditorLook
