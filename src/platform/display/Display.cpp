/*
 * Finds the clip that takes the pointer at a place, and walks the tree twice a frame: StartFrame
 * moves the playheads, EndFrame sends EnterFrame and then settles pointer and keyboard. Both walks
 * start from the one root clip, which is made when first asked for. They go over a list taken
 * beforehand, so listeners may rebuild the tree.
 */
#include "platform/display/Display.h"

#include <ranges>
#include <vector>

#include "platform/Desktop.h"
#include "platform/Image.h"
#include "platform/display/DisplayDriver.h"
#include "platform/display/TextField.h"

namespace {

bool HasInkAt(DisplayClip& clip, Point place) {
    if (!clip.OwnBounds().Contains(place)) return false;
    if (clip.OwnArea()) return true;
    // Draws into a single pixel with the place moved to its centre: (10, 20) is shifted by (-9.5,
    // -19.5) to (0.5, 0.5).
    Image pixel(1, 1);
    pixel.Draw(clip.graphics, {1, 0, 0, 1, 0.5 - place.x, 0.5 - place.y});
    return pixel.GetPixel(0, 0) != 0;
}

ClipPtr TopmostAt(const ClipPtr& clip, Point place) {
    // At a scale of 0 there is no way back to the clip's own units, and GlobalToLocal would answer
    // with the origin.
    if (!clip->visible || !clip->mouseEnabled || clip->scaleX == 0 || clip->scaleY == 0) return nullptr;
    for (const ClipPtr& child : clip->Children() | std::views::reverse)
        if (const ClipPtr found = TopmostAt(child, place)) return clip->mouseChildren ? found : clip;
    return HasInkAt(*clip, clip->GlobalToLocal(place)) ? clip : nullptr;
}

void ListClips(const ClipPtr& clip, std::vector<ClipPtr>& list) {
    list.push_back(clip);
    for (const ClipPtr& child : clip->Children()) ListClips(child, list);
}

// Parents before their children. `visit` may change the tree.
void VisitClipsOnStage(void (*visit)(DisplayClip& clip)) {
    static std::vector<ClipPtr> spare;  // keeps its room from frame to frame
    std::vector<ClipPtr> clips = std::move(spare);
    ListClips(Display::Root(), clips);
    // The list keeps removed clips alive, and IsOnStage skips them. Clips added meanwhile wait for
    // the next walk.
    for (const ClipPtr& clip : clips)
        if (clip->IsOnStage()) visit(*clip);
    clips.clear();
    spare = std::move(clips);
}

}  // namespace

const ClipPtr& Display::Root() {
    static const ClipPtr root = DisplayClip::Make("root");
    return root;
}

ClipPtr Display::ClipAt(Point place) {
    return TopmostAt(Root(), place);
}

void DisplayDriver::StartFrame() {
    VisitClipsOnStage([](DisplayClip& clip) { clip.AdvanceFrame(); });
}

void DisplayDriver::EndFrame() {
    VisitClipsOnStage([](DisplayClip& clip) {
        DisplayEvent event{EventType::EnterFrame};
        clip.Send(event);
    });
    // After the listeners, which may have moved clips or the focus.
    FollowPointer();
    const FieldPtr field = Display::GetFocus();
    Desktop::UpdateTyping(field && field->editable);
}
