// The editor's side of the kinds of block that only have settings and a picture.
#include <algorithm>
#include <numbers>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "EditorPackage/modes/road/blocks/BlockHooks.h"
#include "EditorPackage/modes/road/blocks/BlockTools.h"
#include "EditorPackage/shell/HeldKeys.h"
#include "EditorPackage/view/EditorDrawing.h"
#include "core/ObjectParameters.h"
#include "core/Utils.h"
#include "platform/Font.h"
#include "platform/Image.h"
#include "platform/PlainFont.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

using Block = RoadBlockBase;

// Small functions adjust, randomise or draw one kind of block each, and the table gathers them
// under the block's type, where BlockHooks::Of looks them up. Numbers mostly change through
// AddWithin and named values through StepThroughList, both of which write straight into the
// block's parameters. Drawing goes to the overlay that the whole editor view shares, so changes to
// its state have to be undone.
constexpr double pixelsPerStep = 10;

bool AddWithin(Block& block, const char* name, double amount, double min, double max) {
    block.objParameters.SetValueNumber(
        name, Utils::LimitNumber(min, max, block.objParameters.GetValueNumber(name) + amount));
    // True says that the kind has a setting to adjust, even when the limit has stopped the change.
    return true;
}

bool StepThroughList(Block& block, const char* name, double amount) {
    const ObjParam* definition = ObjectParameters::GetObjectParamByName(name);
    // An arrow key's 10 is exactly one step, and a drag of 30 pixels is three.
    const int steps = ToInt(amount / pixelsPerStep);
    // Without a list to step through the value stays as it is, but the answer is still true.
    if (steps == 0 || !definition || definition->valueList.empty()) return true;
    const int now = definition->GetValueListStringIndex(block.objParameters.GetValueString(name));
    // The list stops at its ends and does not wrap round: in a list of five, index 3 moved by 4
    // ends at 4.
    const int next = std::clamp(now + steps, 0, int(definition->valueList.size()) - 1);
    block.objParameters.SetValueString(name, definition->valueList[size_t(next)]);
    return true;
}

// Differs from the default hook only in its answer: these kinds do not count as having no setting.
bool AdjustNothing(Block&, double) {
    return true;
}

bool AdjustWidth(Block& block, double amount) {
    return AddWithin(block, "width_width", amount, 1, 5000);
}

bool AdjustSurface(Block& block, double amount) {
    return StepThroughList(block, "surface_type", amount);
}

bool AdjustEdge(Block& block, double amount) {
    return StepThroughList(block, "edge_type", amount);
}

bool AdjustSolidEdge(Block& block, double amount) {
    return StepThroughList(block, "solidedge_side", amount);
}

bool AdjustRotation(Block& block, double amount) {
    block.objParameters.SetValueNumber("rotation_r1",
                                       block.objParameters.GetValueNumber("rotation_r1") + amount / 10);
    return true;
}

bool AdjustBillboard(Block& block, double amount) {
    // Shift swaps what the drag changes, from how often the billboards come to which group they
    // are from.
    if (HeldKeys::Shift()) return StepThroughList(block, "bb_type", amount);
    return AddWithin(block, "bb_freq", amount, 0, 10000);
}

void RandomiseWidth(Block& block) {
    block.objParameters.SetValueInt("width_width", Utils::RandBetweenInt(800, 1250));
}

void RandomiseBillboard(Block& block) {
    block.objParameters.SetValueInt("bb_freq", Utils::RandBetweenInt(100, 300));
}

// One picture spans the box's width; it is repeated down its height.
void FillWithPicture(const Rectangle& box, const std::string& spriteName, int frame) {
    DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(spriteName);
    const ImagePtr picture = sprite ? sprite->GetBitmapData(frame) : nullptr;
    // An unknown sprite or a missing picture leaves the box unfilled. The width is checked because
    // it becomes the scale.
    if (!picture || box.width <= 0) return;
    // The one scale serves both directions, which keeps the picture's proportions: 64 pixels in a
    // box 32 wide are halved.
    const double scale = box.width / picture->Width();
    // A block can be much longer than the screen, so only its visible part is filled.
    const double top = std::max(box.y, 0.0), bottom = std::min(box.Bottom(), double(Defs::displayarea_h));
    Canvas& overlay = EditorDrawing::linesScreen;
    overlay.Rect(box.x, top, box.width, bottom - top);
    overlay.SetImage(picture, {scale, 0, 0, scale, box.x, top}, false);
    overlay.Fill();
}

void RenderSurface(const Block& block, const Rectangle& box, const ShownStretch&) {
    const auto* surface = RoadData::GetRoadSurfaceByName(block.objParameters.GetValueString("surface_type"));
    if (surface && block.active) FillWithPicture(box, surface->clipName, surface->frame);
}

void RenderEdge(const Block& block, const Rectangle& box, const ShownStretch&) {
    const auto* edge = RoadData::GetEdgeDefByName(block.objParameters.GetValueString("edge_type"));
    if (edge && block.active) FillWithPicture(box, edge->clipName, edge->clipFrame);
}

void RenderBillboard(const Block& block, const Rectangle& box, const ShownStretch&) {
    constexpr double size = 10;
    const auto* group = RoadData::GetBillboardGroupByName(block.objParameters.GetValueString("bb_type"));
    // The empty group has to be ruled out here, before its front is read.
    if (box.height < size || !group || group->billboards.empty()) return;
    const BillboardDef* first = RoadData::GetBillboardByName(group->billboards.front());
    // The width is the divisor of the scale below, so a picture without any can't be drawn.
    if (!first || !first->dobj || first->dobj->GetWidth(first->frame) == 0) return;
    const double width = first->dobj->GetWidth(first->frame);
    const Point centre{box.x + box.width / 2, box.y + box.height / 2};
    if (Defs::editorScreenRect.Contains(centre))
        first->dobj->RenderAtRotScaled_Graphics(first->frame, EditorDrawing::linesScreen, centre.x, centre.y,
                                                size / width);
}

// Along the box and inside it: words that have no room are left off.
void RenderLabel(const Block& block, const Rectangle& box, const ShownStretch&) {
    constexpr double size = 9, margin = 4;
    if (box.width < size) return;
    const double top = std::max(box.y, 0.0), bottom = std::min(box.Bottom(), double(Defs::displayarea_h));
    std::string text = block.objParameters.GetValueString("label_text");
    // Words go from the end, one at a time. A single word that is still too long has no blank
    // before it and is erased whole, which ends the loop. Only the visible part of the box counts,
    // so words come back as more of it scrolls into view.
    while (!text.empty() && PlainFont().Width(text, size) > bottom - top - margin) {
        const size_t blank = text.rfind(' ');
        text.erase(blank == std::string::npos ? 0 : blank);
    }
    Canvas& overlay = EditorDrawing::linesScreen;
    // Save and Restore keep the shift and the quarter turn away from whatever is drawn on the
    // overlay next.
    overlay.Save();
    overlay.Translate(box.x + box.width / 2, (top + bottom) / 2);
    overlay.Rotate(std::numbers::pi / 2);
    overlay.SetColour(0xffffff);
    // After the turn x runs down the box. Half the text's width back centres it lengthwise, and a
    // third of its size sets the baseline so that the letters sit about the middle.
    overlay.Text(PlainFont(), text, -PlainFont().Width(text, size) / 2, size / 3, size);
    overlay.Restore();
}

// A hook that a row leaves out keeps its default from BlockHooks, which does nothing.
const BlockHookRows simpleHooks{
    {"width", {.RightMouseAdjust = AdjustWidth, .SetRandomSettings = RandomiseWidth}},
    {"surface", {.RightMouseAdjust = AdjustSurface, .RenderBlockExtra = RenderSurface}},
    {"edge", {.RightMouseAdjust = AdjustEdge, .RenderBlockExtra = RenderEdge}},
    {"solidedge", {.RightMouseAdjust = AdjustSolidEdge}},
    {"levelinfo", {.RightMouseAdjust = AdjustNothing}},
    {"label", {.RightMouseAdjust = AdjustNothing, .RenderBlockExtra = RenderLabel}},
    {"rotation", {.RightMouseAdjust = AdjustRotation}},
    {"billboard",
     {.RightMouseAdjust = AdjustBillboard,
      .SetRandomSettings = RandomiseBillboard,
      .RenderBlockExtra = RenderBillboard}},
};

}  // namespace

const BlockHooks& BlockHooks::Of(const Block& block) {
    // Serves all kinds without a row. Its hooks are the defaults, so callers can call any of them
    // without a check, and being static it outlives the reference that is returned.
    static const BlockHooks none;
    const BlockHooks* hooks = BlockHookRows::Find(block.type);
    return hooks ? *hooks : none;
}

void WidthTools::MakeRandomPushFromEditor(Block& block, double minWidth, double maxWidth,
                                          double minChangeDist, double maxChangeDist) {
    // Both settings are stored as whole numbers, so each draw is converted first. The two draws
    // are independent of each other.
    block.objParameters.SetValueInt("width_width", ToInt(Utils::RandBetweenFloat(minWidth, maxWidth)));
    block.objParameters.SetValueInt("width_changeDist",
                                    ToInt(Utils::RandBetweenFloat(minChangeDist, maxChangeDist)));
}
