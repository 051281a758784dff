// Showing a pose, and letting it fall apart.
#include "AnimPackage/AnimHierarchy.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "objects/GameObjects.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"

namespace {

// Only the place of the part is worked out here, relative to the figure's origin. A part at (10,
// 0) with scale 2 ends up 20 from the origin, turned by `rot`, which is in radians.
Point GetOffset(const AnimHierarchy::Part& part, double scale, double rot) {
    return Rotated(Point{part.x, part.y} * scale, rot);
}

}  // namespace

void AnimHierarchy::RenderAt(double x, double y, double frame, double scale, double rot, bool mirror,
                             Image* vectorTarget) {
    // A frame number without a pose gives null, and then nothing is drawn or recorded.
    AnimHierarchyFrame* pose = GetFrame(frame);
    if (!pose) return;
    for (Part& part : pose->parts) {
        if (!part.visible || !part.dobj) continue;
        const Point offset = GetOffset(part, scale, rot);
        // Kept without x, y and the mirroring, so these stay offsets from the figure's origin.
        part.transformedX = offset.x;
        part.transformedY = offset.y;
        // Mirroring turns the offset around the figure's own x: with x 100 and an offset of 20 the
        // part lands at 80. The angle stays as it is, as the drawing calls are told of the
        // mirroring themselves.
        const Point at{mirror ? x - offset.x : x + offset.x, y + offset.y};
        const double angle = rot + Utils::DegToRad(part.r_degrees);
        const ColorTransform* tint = part.colorTransform.get();
        // The bitmap comes first, since its one call takes scale and mirroring together. The two
        // calls for the screen get no scale, so there it acts only through the offset.
        if (vectorTarget)
            part.dobj->RenderAtRotScaled_Vector(part.frame, *vectorTarget, at.x, at.y, scale * part.scale,
                                                angle, tint, mirror);
        else if (mirror)
            part.dobj->RenderAtRot_Xflip(part.frame, at.x, at.y, angle, tint);
        else
            part.dobj->RenderAtRot(part.frame, at.x, at.y, angle, tint);
    }
}

// Places the parts as RenderAt does without mirroring, but leaves their tints behind. The result
// is empty when the frame has no pose.
std::vector<GameObj*> AnimHierarchy::CreateSeparates(double x, double y, double frame, double scale,
                                                     double rot) {
    std::vector<GameObj*> separates;
    const AnimHierarchyFrame* pose = GetFrame(frame);
    if (!pose) return separates;
    for (const Part& part : pose->parts) {
        if (!part.visible) continue;
        const Point offset = GetOffset(part, scale, rot);
        GameObj& go = GameObjects::AddObj(x + offset.x, y + offset.y, 0);
        go.dobj = part.dobj;
        go.frame = part.frame;
        go.scale = scale;
        go.dir = rot + Utils::DegToRad(part.r_degrees);
        separates.push_back(&go);
    }
    return separates;
}

// Uses the pose's own coordinates, without any scale or turn of the whole figure, because
// RenderVertexBufferAt can only move the finished list to x, y.
void AnimHierarchy::RenderFrameToVertexBuffer(AnimHierarchyFrame& frame) {
    frame.vertexBufferStartIndex = frame.vertexBufferLength = 0;
    for (Part& part : frame.parts) {
        if (!part.visible || !part.dobj) continue;
        part.transformedX = part.x;
        part.transformedY = part.y;
        part.dobj->AppendToVertexBufferRotScaled(part.frame, part.x, part.y, part.scale,
                                                 Utils::DegToRad(part.r_degrees), part.colorTransform.get());
    }
}

void AnimHierarchy::RenderVertexBufferAt(double x, double y, double frame) {
    const AnimHierarchyFrame* pose = GetFrame(frame);
    gpuTriList* list = pose ? gpu::GetTriangleList(pose->vertexBufferIndex) : nullptr;
    // A list also proves that there is a pose, which is why `pose` may be used below without a
    // test of its own.
    if (!list || !dobj) return;
    // Three vertices make a triangle, so a length of 12 is passed as 4. The whole range is drawn
    // with the one texture of `dobj`.
    gpu::RenderPreUploadedTriangleList1_WithRange(x, y, dobj->GetTexture(0), list,
                                                  pose->vertexBufferStartIndex, pose->vertexBufferLength / 3);
}
