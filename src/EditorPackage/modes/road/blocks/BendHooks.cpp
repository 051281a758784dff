// The editor's side of a bend. Its box is the brighter the sharper it turns, with a needle for the direction.
#include <algorithm>
#include <cmath>
#include <cstdio>

#include "EditorPackage/RoadEditor/RoadBlock_Bend.h"
#include "EditorPackage/modes/road/blocks/BlockHooks.h"
#include "EditorPackage/modes/road/blocks/BlockTools.h"
#include "EditorPackage/view/EditorDrawing.h"
#include "core/Utils.h"
#include "platform/Font.h"
#include "platform/PlainFont.h"

namespace {

// All the code here works on one setting, bend_curve, the turn of the whole block in degrees. The
// hook row hands adjusting, randomising and drawing to the editor, while the BendTools functions
// write the same setting for the randomisers. Drawing takes its colour and needle from
// GetBlockChangeX and prints that figure below the setting.
constexpr double needleLength = 18, leastBoxForNeedle = 20;
constexpr double smallestPrint = 9, largestPrint = 20, printMargin = 2;
constexpr double brightBend = 0.5;  // from here on its box needs dark print

double GetCurve(const RoadBlockBase& block) {
    return block.objParameters.GetValueNumber("bend_curve");
}

void SetCurve(RoadBlockBase& block, double curve) {
    block.objParameters.SetValueNumber("bend_curve", curve);
}

bool AdjustBend(RoadBlockBase& block, double amount) {
    // One full turn either way is the limit: an arrow key's 10 takes 355 to 360, not to 365.
    SetCurve(block, Utils::LimitNumber(-360, 360, GetCurve(block) + amount));
    return true;
}

void RandomiseBend(RoadBlockBase& block) {
    const double curve = Utils::RandBetweenFloat(0, 90);
    SetCurve(block, Utils::RandBetweenInt(0, 100) < 50 ? -curve : curve);
}

// In the colour that is set and to two digits; left of the needle where the column is wide enough for that.
void RenderNumber(double number, const Rectangle& box, double baseLine, double size) {
    char digits[32];
    // The trip through text and back keeps two digits and drops the exponent: 47.3 becomes 4.7e+01
    // and then 47.
    std::snprintf(digits, sizeof digits, "%.1e", number);
    const std::string text = NumberToText(TextToNumber(digits));
    const double room = box.width - 2 * printMargin;
    if (PlainFont().Width(text, size) > room) size = smallestPrint;
    const double width = PlainFont().Width(text, size);
    if (width > room) return;
    // The 20 pixels clear the needle. A box 40 wide at x 0 lacks that room, so a text 15 wide
    // starts at the margin, 2.
    const double left = std::max(box.x + box.width / 2 - 20 - width, box.x + printMargin);
    EditorDrawing::linesScreen.Text(PlainFont(), text, left, baseLine, size);
}

void RenderBend(const RoadBlockBase& block, const Rectangle& box, const ShownStretch& shown) {
    const double change = static_cast<const RoadBlock_Bend&>(block).GetBlockChangeX();
    if (!std::isfinite(change) || !block.active) return;
    EditorDrawing::FillRectangle(box, ToUint(Utils::ScaleToPreLimit(64, 255, 0, 1, std::abs(change))) << 8);

    const Point foot{box.x + box.width / 2, box.Bottom()};
    // The change counts as radians here: 0 points straight up, since y grows downwards, and a
    // positive one leans right.
    const Point tip{foot.x + std::sin(change) * needleLength, foot.y - std::cos(change) * needleLength};
    if (box.height >= leastBoxForNeedle) EditorDrawing::RenderLine(foot, tip, 0xff0000);

    const double size = std::clamp(largestPrint * 300 / shown.visibleArea, smallestPrint, largestPrint);
    const double middle = box.y + box.height / 2;
    if (box.height < 2 * size + printMargin || middle < 0 || middle > Defs::displayarea_h) return;
    EditorDrawing::linesScreen.SetColour(std::abs(change) < brightBend ? 0xffffff : 0x000000);
    RenderNumber(GetCurve(block), box, middle - 1, size);
    RenderNumber(change, box, middle - 1 + size, size);
}

const BlockHookRows bendHooks{
    {"bend",
     {.RightMouseAdjust = AdjustBend, .SetRandomSettings = RandomiseBend, .RenderBlockExtra = RenderBend}}};

}  // namespace

void BendTools::MakeRandomFromEditor(RoadBlockBase& block, double left, double right) {
    SetCurve(block, Utils::RandBetweenFloat(left, right));
}

void BendTools::MakeRandomPushFromEditor(RoadBlockBase& block, double a, double b, double bias) {
    const double change = Utils::RandBetweenFloat(std::clamp(a, 0.0, 1.0), std::clamp(b, 0.0, 1.0));
    // With a bias of 0.5 only draws above 0.5 turn left, about one in four.
    const bool turnsLeft = Utils::RandBetweenFloat(-1, 1) > std::clamp(bias, -1.0, 1.0);
    // Scaling by the length makes short and long blocks equally sharp: 0.2 over 100 segments is 20
    // degrees.
    SetCurve(block, (turnsLeft ? -change : change) * (block.z1 - block.z0));
}
