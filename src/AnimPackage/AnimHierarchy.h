// Animates a figure of separate sprites. It takes its poses from the frames of a clip whose children are the
// parts. A frame number that has no pose, and a part without a sprite, draw nothing.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <functional>
#include <string_view>

#include "AnimPackage/AnimHierarchyFrame.h"

class DisplayClip;
class GameObj;
class Image;

class AnimHierarchy {
public:
    using Part = AnimHierarchyFramePart;
    using Visitor = std::function<void(Part&)>;

    // One sprite name for each path; "XXX" in it stands for `name`.
    void Init(DisplayObj* sprite, DisplayClip& clip, const std::string& name,
              const std::vector<std::string>& paths, const std::vector<std::string>& spriteNames);

    // Scale moves the parts apart but leaves their size. Given a bitmap, the parts' drawings go there
    // instead, and are scaled.
    void RenderAt(double x, double y, double frame, double scale, double rot, bool mirror = false,
                  Image* vectorTarget = nullptr);

    // One object without behaviour for each visible part.
    std::vector<GameObj*> CreateSeparates(double x, double y, double frame, double scale, double rot);

    // In all frames.
    void SetPartRot(std::string_view part, double degrees);
    void SetPartColourTransform(std::string_view part, const std::shared_ptr<ColorTransform>& tint);
    void SetPartFrame(std::string_view part, int frame);
    void SetPartsListFrame(std::string_view partsWithCommas, int frame);
    void SetPartScale(std::string_view part, double scale);
    void SetPartVisible(std::string_view part, bool visible);
    void SetPartInterpolate(std::string_view part, bool interpolate);
    void SetPartDobjName(std::string_view part, const std::string& spriteName);
    void ForAllPartsMatchingGame(std::string_view part, const Visitor& visit);

    // In one frame. The first two return the angle that the part had; 0 when there is no such part.
    double Frame_SetPartRot(std::string_view part, int frame, double degrees);
    double Frame_SetPartOriginalRot(std::string_view part, int frame);
    void Frame_ForAllPartsMatchingGame(std::string_view part, int frame, const Visitor& visit);

    // The copy has tints of its own.
    AnimHierarchy Clone() const;

    // Adds a pose to the list that gpu::StartCreateDobjVertexBuffer has begun, and draws one that knows its
    // list.
    static void RenderFrameToVertexBuffer(AnimHierarchyFrame& frame);
    void RenderVertexBufferAt(double x, double y, double frame);

    DisplayObj* dobj = nullptr;  // on whose page the pre-built lists lie
    std::vector<AnimHierarchyFrame> frames;

private:
    AnimHierarchyFrame* GetFrame(double frame);
    Part* FindPart(std::string_view part, int frame);
};
