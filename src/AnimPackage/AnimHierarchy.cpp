// Taking poses from a clip, and changing their parts.
#include "AnimPackage/AnimHierarchy.h"

#include <algorithm>
#include <utility>

#include "core/PointMath.h"
#include "core/Utils.h"
#include "platform/display/DisplayClip.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

// Follows a dotted path down from the clip and adds up the place, turn and size of each child on
// the way, so that the part ends up relative to the clip. If the first child is at (10, 0), turned
// by 180 degrees and scaled by 2, a child of it at (3, 0) lands at (4, 0).
AnimHierarchy::Part Sample(DisplayClip& clip, const std::string& path, const std::string& figureName) {
    AnimHierarchy::Part part;
    part.partName = path;
    DisplayClip* parent = &clip;
    for (const std::string& childName : Utils::Split(path, '.')) {
        const ClipPtr child = parent->Child(childName);
        if (!child) {
            Utils::traceerror("Hierachy: missing part ", childName, "   ", figureName);
            // The part keeps what was added up so far and still joins its frame, so the order of
            // the parts matches the paths.
            break;
        }
        child->GotoAndStop(1);
        // Uses the turn and scale of the levels above, so it must come before this child's own are
        // added below.
        const Point step = Rotated({child->x, child->y}, Utils::DegToRad(part.r_degrees)) * part.scale;
        part.x += step.x;
        part.y += step.y;
        part.r_degrees += child->rotation;
        // A part has a single scale, so only the horizontal one counts.
        part.scale *= child->scaleX;
        parent = child.get();
    }
    // Frame_SetPartOriginalRot goes back to this angle after others have been set.
    part.r_degrees_original = part.r_degrees;
    return part;
}

void SetSprite(AnimHierarchy::Part& part, const std::string& spriteName) {
    part.dobjName = spriteName;
    part.dobj = GraphicObjects::GetDisplayObjByName(spriteName);
}

// Puts the figure's name into the first gap: "arm_XXX" and "bob" give "arm_bob". A name without a
// gap stays as it is.
std::string WithName(std::string spriteName, const std::string& name) {
    constexpr std::string_view gap = "XXX";
    if (const size_t at = spriteName.find(gap); at != std::string::npos)
        spriteName.replace(at, gap.size(), name);
    return spriteName;
}

}  // namespace

// Takes one pose from each frame of the clip, with one part for each path. Any earlier poses are
// dropped, and the clip is left on its last frame.
void AnimHierarchy::Init(DisplayObj* sprite, DisplayClip& clip, const std::string& name,
                         const std::vector<std::string>& paths, const std::vector<std::string>& spriteNames) {
    dobj = sprite;
    frames.clear();
    // Clips count frames from 1, the poses from 0: the clip's frame 1 becomes frames[0].
    for (int number = 1; number <= clip.TotalFrames(); ++number) {
        clip.GotoAndStop(number);
        AnimHierarchyFrame& frame = frames.emplace_back();
        for (size_t i = 0; i < paths.size(); ++i) {
            Part& part = frame.parts.emplace_back(Sample(clip, paths[i], name));
            // The two lists run side by side. Paths beyond the end of spriteNames get a part
            // without a sprite set.
            if (i < spriteNames.size()) SetSprite(part, WithName(spriteNames[i], name));
        }
    }
}

// Turns the part in every pose, but leaves r_degrees_original alone, so the clip's angle isn't
// lost.
void AnimHierarchy::SetPartRot(std::string_view name, double degrees) {
    ForAllPartsMatchingGame(name, [&](Part& part) { part.r_degrees = degrees; });
}

// All the parts found share the one tint, so a later change to that object shows in each of them.
void AnimHierarchy::SetPartColourTransform(std::string_view name,
                                           const std::shared_ptr<ColorTransform>& tint) {
    ForAllPartsMatchingGame(name, [&](Part& part) { part.colorTransform = tint; });
}

void AnimHierarchy::SetPartFrame(std::string_view name, int frame) {
    ForAllPartsMatchingGame(name, [&](Part& part) { part.frame = frame; });
}

void AnimHierarchy::SetPartsListFrame(std::string_view names, int frame) {
    for (const std::string& name : Utils::Split(names)) SetPartFrame(name, frame);
}

// Replaces the scale taken from the clip rather than multiplying it.
void AnimHierarchy::SetPartScale(std::string_view name, double scale) {
    ForAllPartsMatchingGame(name, [&](Part& part) { part.scale = scale; });
}

void AnimHierarchy::SetPartVisible(std::string_view name, bool visible) {
    ForAllPartsMatchingGame(name, [&](Part& part) { part.visible = visible; });
}

void AnimHierarchy::SetPartInterpolate(std::string_view name, bool interpolate) {
    ForAllPartsMatchingGame(name, [&](Part& part) { part.interpolate = interpolate; });
}

void AnimHierarchy::SetPartDobjName(std::string_view name, const std::string& spriteName) {
    ForAllPartsMatchingGame(name, [&](Part& part) { SetSprite(part, spriteName); });
}

void AnimHierarchy::ForAllPartsMatchingGame(std::string_view name, const Visitor& visit) {
    for (int frame = 0; frame < int(frames.size()); ++frame)
        Frame_ForAllPartsMatchingGame(name, frame, visit);
}

// Visits each part of that name, where FindPart stops at the first. A frame out of range has none
// to visit.
void AnimHierarchy::Frame_ForAllPartsMatchingGame(std::string_view name, int frame, const Visitor& visit) {
    AnimHierarchyFrame* pose = GetFrame(frame);
    if (!pose) return;
    for (Part& part : pose->parts)
        if (part.partName == name) visit(part);
}

// Gives back the angle it replaces, so that a caller can restore it later. The 0 for a missing
// part looks the same as a real angle of 0.
double AnimHierarchy::Frame_SetPartRot(std::string_view name, int frame, double degrees) {
    Part* part = FindPart(name, frame);
    return part ? std::exchange(part->r_degrees, degrees) : 0;
}

double AnimHierarchy::Frame_SetPartOriginalRot(std::string_view name, int frame) {
    Part* part = FindPart(name, frame);
    return part ? std::exchange(part->r_degrees, part->r_degrees_original) : 0;
}

// Copies the poses so that the copy can be changed alone. The plain copy would still share its
// tints with this one, so each tinted part gets its own, and the vertex ranges and transformed
// positions start again from 0.
AnimHierarchy AnimHierarchy::Clone() const {
    AnimHierarchy copy = *this;
    for (AnimHierarchyFrame& frame : copy.frames) {
        frame.vertexBufferStartIndex = frame.vertexBufferLength = 0;
        for (Part& part : frame.parts) {
            part.transformedX = part.transformedY = 0;
            if (part.colorTransform)
                part.colorTransform = std::make_shared<ColorTransform>(*part.colorTransform);
        }
    }
    return copy;
}

// Takes fractions and rounds them down: 2.7 gives pose 2, while -0.5 gives none. The pointer holds
// only until Init rebuilds the poses.
AnimHierarchyFrame* AnimHierarchy::GetFrame(double frame) {
    return frame >= 0 && frame < double(frames.size()) ? &frames[size_t(frame)] : nullptr;
}

AnimHierarchy::Part* AnimHierarchy::FindPart(std::string_view name, int frame) {
    AnimHierarchyFrame* pose = GetFrame(frame);
    if (!pose) return nullptr;
    const auto found = std::ranges::find(pose->parts, name, &Part::partName);
    return found == pose->parts.end() ? nullptr : &*found;
}
