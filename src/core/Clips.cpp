// What ScreenSize and Utils do to clips of the display tree.
#include <vector>

#include "core/ScreenSize.h"
#include "core/Utils.h"
#include "platform/display/DisplayClip.h"

// The scale replaces the clip's own but the offsets are added, so a second call would move the
// clip again.
void ScreenSize::ScaleClip(DisplayClip& clip) {
    clip.scaleX = clip.scaleY = fullScreenScale;
    clip.x += fullScreenScaleXOffset;
    clip.y += fullScreenScaleYOffset;
}

void Utils::RemoveClipEntirely(const ClipPtr& clip) {
    if (!clip) return;
    if (clip->Children().empty()) clip->Stop();
    // A copy, because RemoveChild changes the list. Children that aren't plain clips stay, and the
    // outermost clip stays with its parent.
    for (const ClipPtr& child : std::vector(clip->Children())) {
        if (!child->IsPlainClip()) continue;
        RemoveClipEntirely(child);
        clip->RemoveChild(child);
    }
}

void Utils::CacheAsBitmapRecursive(DisplayClip& clip) {
    clip.cacheAsBitmap = true;
    for (const ClipPtr& child : clip.Children()) CacheAsBitmapRecursive(*child);
}
