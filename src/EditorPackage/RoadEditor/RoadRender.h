// Turns the built road into a picture: looks along it from a camera, one draw record a segment, and puts
// sprites on it.
//
// Once a frame: SetCameraPos, SetTargetPos, SetupRender, then Render. Both positions are in road coordinates:
// x across the road, y the height in world units (downward), z the distance in segments.
#pragma once
#include <cstddef>
#include <cstdint>
#include <limits>
#include <memory>
#include <span>
#include <vector>

#include "core/ColorTransform.h"
#include "core/Point.h"
#include "core/Rectangle.h"

class DisplayObj;
class DisplayObjFrame;
class EdObj;
class GameObj;
class Road;
class RoadSeg;
struct RoadObj;

struct RoadVector {
    double x = 0, y = 0, z = 0;
};

// A segment as the camera sees it.
struct RoadDrawSegNew {
    void ClearObjs() { objs.clear(); }
    void AddObj(RoadObj& obj) { objs.push_back(&obj); }

    const RoadSeg* rs = nullptr;
    RoadVector perspectiveTransformedPos;  // its centre on the screen; z is the depth
    double perspectiveTransformScale = 0;  // pixels for one world unit
    double highestY = 0;                   // the crest before it: sprites end at this row
    int listIndex = 0;
    std::vector<RoadObj*> objs;  // what stands on it in this frame
};

class RoadRender {
public:
    explicit RoadRender(Road& builtRoad) : road(builtRoad) {}
    virtual ~RoadRender() = default;

    virtual void InitOnce();
    virtual void Render() {}

    void SetCameraPos(double x, double y, double z);
    void SetTargetPos(double x, double y, double z);
    void SetupRender();  // a camera beyond an end of the road stands at that end

    // Between SetupRender and Render: the road editor's objects, which must live until they are drawn. Those
    // in view are given the road's height.
    void AddEditorRoadObjects(std::span<const std::shared_ptr<EdObj>> placed);
    // What the road editor shows beside such an object.
    static std::vector<std::shared_ptr<EdObj>> GetEditorPreviews(const EdObj& placed);

    bool useHeightClip = true;  // sprites are cut off at the crest before them
    bool followsBike = true;    // else nothing is faded to let the target be seen

    // The road has been built anew: nothing of the old one may be drawn.
    void ForgetRoad();

    // How a sprite is drawn, beside its place.
    struct SpriteStyle {
        double scale = 1;
        bool xflip = false;
        const ColorTransform* colour = nullptr;
        double xoff = 0, yoff = 0;  // in the sprite's units
        // World units from the camera between which it fades away.
        double fadeStart = std::numeric_limits<double>::infinity();
        double fadeEnd = std::numeric_limits<double>::infinity();
        bool letsBikeThrough = true;  // fades between the camera and the bike, or it would fill the picture
    };

    // Draws a sprite that stands on the record's segment at a place of the road.
    void RenderBlockColorTransformNew(const RoadDrawSegNew& record, DisplayObj* sprite, int frame, double x,
                                      double y, double z, const SpriteStyle& style);
    // The same at a place of the screen, `scale` being pixels for one unit of the drawing.
    void RenderBlockColorTransformNewAbsolute(const RoadDrawSegNew& record, DisplayObj* sprite, int frame,
                                              double screenX, double screenY, const SpriteStyle& style,
                                              double distance = 0);

    // Where a place of the road lies on the screen. False, and `out` as it was, when it can't be seen.
    bool GetScreenPosition(const RoadDrawSegNew& record, double x, double y, double z, Point& out) const;

protected:
    // Draws what stands on the records before number `count`, the farthest first.
    void SortAndRenderObjects(int count);

    Road& road;
    std::vector<RoadDrawSegNew> roadDrawSegments;  // only ever grows; filled every frame
    int numDrawSegs = 0;
    RoadVector camRot;  // pitch, yaw and roll in degrees

private:
    struct Projected {
        RoadVector pos;  // on the screen; z is the depth
        double scale = 0;
    };
    struct Turn {
        double sine = 0, cosine = 1;
    };

    // RoadRender.cpp
    void SetupRoad3D();
    bool TransformLinearToWorldPos(double y, double z, RoadVector& out) const;
    void AimCamera();
    RoadVector ToCameraSpace(const RoadVector& world) const;
    static void PerspectiveTransformInPlaceNumbersInput(const RoadVector& point, Projected& out);
    void MakeRecords(int count);
    void BuildDrawSegs3D(int first, int count);
    void FindPeaks();

    // RoadSprites.cpp
    void AddBillboards(int first);
    void AddGameObjects3D(int z0, int z1);
    void RenderRO(RoadObj& obj);
    void RenderRoadObjAtRoadDrawSeg(const RoadObj& obj);
    void RenderBillboard(const RoadObj& obj);
    void RenderBillboardBlockParts(const RoadObj& obj);
    void RenderGameObject(const RoadObj& obj);
    void RenderBlockCollision(const RoadObj& obj) const;

    // RoadSpritePlacement.cpp
    bool ProjectOntoRoad(const RoadDrawSegNew& record, double x, double y, double z, Projected& out) const;
    void RenderBlockColorTransformNewAbsolute_Gpu(const RoadDrawSegNew& record,
                                                  const DisplayObjFrame& picture, Point at,
                                                  const SpriteStyle& style, double distance) const;
    double GetOpacity(const SpriteStyle& style, double distance) const;
    static void FillBlockRectangleAbsolute(Point at, double scale, const Rectangle& box, uint32_t colour);

    // RoadEditorObjects.cpp
    RoadDrawSegNew* FindRecord(double z);
    void AddEditorObject(EdObj& placed, RoadDrawSegNew& record);
    void RenderEditorObject(const RoadObj& obj);

    // In road coordinates. Sideways the camera follows the target, whatever its own x.
    double renderXPos = 0, renderYPos = 0, renderZPos = 0;
    double targetXPos = 0, targetYPos = 0, targetZPos = 0;
    double camRotAdditionalOffsetX = 0, camRotAdditionalOffsetY = 0, camRotAdditionalOffsetZ = 0;

    RoadVector camPos{0, 38, 0}, targetWorld;  // in the world
    Turn pitchTurn, yawTurn, rollTurn;         // of camRot
    int render_z0 = 0, render_z1 = 0;          // the first segment in view and the one behind the last
    std::vector<RoadObj*> sorted;
    std::vector<std::shared_ptr<EdObj>> previews;  // of this frame

public:
    // Dormant: nothing in the game calls these.

    // In degrees, on top of the aim. The roll adds up from one frame to the next.
    void SetRotAdditionalOffset(double pitch, double yaw, double roll);

    std::span<const RoadDrawSegNew> GetDrawSegs() const {
        return {roadDrawSegments.data(), size_t(numDrawSegs)};
    }
};
