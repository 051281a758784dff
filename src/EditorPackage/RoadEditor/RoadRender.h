// Turns the built road into a picture: looks along it from a camera, one draw record a segment, and puts
// sprites on it.
//
// Once a frame: SetCameraPos, SetTargetPos, SetupRender, then Render. Both positions are in road coordinates:
// x across the road, y the height in world units (downward), z the distance in segments.
#pragma once
#include <cstddef>
#include <limits>
#include <memory>
#include <span>
#include <vector>

#include "core/ColorTransform.h"
#include "core/Point.h"

class DisplayObj;
class EdObj;
class GameObj;
class Road;
class RoadSeg;
struct RoadObj;

// A segment as the camera sees it.
struct RoadDrawSegNew {
    const RoadSeg* rs = nullptr;
    double perspectiveTransformScale = 0;        // pixels for one world unit
    double screenX = 0, screenY = 0, depth = 0;  // of the segment's centre
    double highestY = 0;                         // the crest before it: sprites end at this row
    int listIndex = 0;
    std::vector<RoadObj*> objs;  // what stands on it in this frame
};

class RoadRender {
public:
    explicit RoadRender(Road& builtRoad) : road(builtRoad) {}
    virtual ~RoadRender() = default;

    virtual void InitOnce();
    virtual void Render() {}

    void SetCameraPos(double x, double y, double z) { camera = {x, y, z}; }
    void SetTargetPos(double x, double y, double z) { target = {x, y, z}; }
    // In degrees, on top of the aim. The roll adds up from one frame to the next.
    void SetRotAdditionalOffset(double pitch, double yaw, double roll) {
        camRotAdditionalOffset = {pitch, yaw, roll};
    }
    void SetupRender();

    // Between SetupRender and Render: the road editor's objects, which must live until they are drawn. Those
    // in view are given the road's height.
    void AddEditorRoadObjects(std::span<const std::shared_ptr<EdObj>> placed);
    // What the road editor shows beside such an object.
    static std::vector<std::shared_ptr<EdObj>> GetEditorPreviews(const EdObj& placed);

    bool followsBike = true;  // else nothing is faded to let the target be seen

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
        bool letsBikeThrough = false;  // what comes between the camera and the bike hides neither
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

    double GetYaw() const { return cameraYaw; }      // degrees
    double GetPitch() const { return cameraPitch; }  // degrees
    std::span<const RoadDrawSegNew> GetDrawSegs() const {
        return {roadDrawSegments.data(), size_t(numDrawSegs)};
    }

protected:
    // Draws what stands on the records before number `count`, the farthest first.
    void SortAndRenderObjects(int count);

    Road& road;
    std::vector<RoadDrawSegNew> roadDrawSegments;  // only ever grows; filled every frame
    int numDrawSegs = 0;

private:
    struct Vector3 {
        double x = 0, y = 0, z = 0;
    };
    struct Projected {
        double x, y, depth, scale;
    };

    bool GetWorldPos(const Vector3& roadPos, Vector3& world) const;
    Vector3 ToCameraSpace(const Vector3& world) const;
    static Projected Project(const Vector3& point);
    bool ProjectOntoRoad(const RoadDrawSegNew& record, double x, double y, double z, Projected& out) const;
    void AimCamera();
    void MakeRecords(int count);
    void BuildDrawSegs(int first, int count);
    void FindPeaks();
    void AddBillboards();
    void AddGameObjects(int first);
    RoadDrawSegNew* FindRecord(double z);
    void AddEditorObject(EdObj& placed, RoadDrawSegNew& record);
    void RenderEditorObject(const RoadObj& obj);
    void RenderRO(RoadObj& obj);
    void RenderBillboard(const RoadObj& obj);
    void RenderGameObject(RoadObj& obj);
    void RenderBlockCollision(const RoadObj& obj) const;

    Vector3 camera, target;                 // in road coordinates
    Vector3 camPos{0, 38, 0}, targetWorld;  // in the world
    Vector3 camRotAdditionalOffset;
    double cameraPitch = 0, cameraYaw = 0, cameraRoll = 0;
    double sinYaw = 0, cosYaw = 1, sinPitch = 0, cosPitch = 1, sinRoll = 0, cosRoll = 1;
    std::vector<RoadObj*> sorted;
    std::vector<std::shared_ptr<EdObj>> previews;  // of this frame
};
