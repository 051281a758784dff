// What stands on the road and beside it is as solid as it looks.
#include <gtest/gtest.h>

#include <algorithm>

#include "EditorPackage/RoadEditor/RoadData.h"
#include "art/Library.h"
#include "core/DataFiles.h"
#include "core/Vars.h"
#include "objects/PhysObjs.h"
#include "platform/Canvas.h"

namespace {

// The share of what is painted between a rider's wheels and his helmet that he rides through.
double GetSoftShare(const std::string& clip, int frame, double scale,
                    const std::vector<SimpleCollision>& solid) {
    constexpr double wheel = 10, helmet = 24;  // world units above the road
    Canvas canvas;
    Library::FindClip(clip)->draw(canvas, frame);
    const Rectangle area = canvas.Bounds();
    const Bitmap picture =
        canvas.Rasterise(int(area.width), int(area.height), {1, 0, 0, 1, -area.x, -area.y});

    const double unit = scale * RoadData::globalScale, roadUnit = RoadData::roadWidthMultiplier / 2;
    const int top = std::max(int(-area.y - helmet / unit), 0);
    const int bottom = std::clamp(int(-area.y - wheel / unit), top, picture.height);
    int painted = 0, soft = 0;
    for (int x = 0; x < picture.width; ++x) {
        int rows = 0;
        for (int y = top; y < bottom; ++y) rows += picture.At(x, y)[3] == 255;  // shadows aren't
        if (rows <= (bottom - top) / 3) continue;
        ++painted;
        const double across = (area.x + x) * unit / roadUnit;
        soft += std::ranges::none_of(solid, [&](const SimpleCollision& collision) {
            const Rectangle box = collision.GetScaledRect(scale);
            return across >= box.x && across <= box.Right();
        });
    }
    return painted > 0 ? double(soft) / painted : 0;
}

}  // namespace

TEST(Roadside, IsRiddenThroughNowhere) {
    constexpr double most = 0.2;  // of it, at its edges
    Vars::InitOnce([] {});
    RoadData::LoadXMLOnce();
    RoadData::InitOnce();
    for (int i = 0; const BillboardDef* thing = RoadData::GetBillboardByIndex(i); ++i) {
        if (thing->collisions.empty()) continue;  // bushes, cloth, and what hangs in the sky
        EXPECT_LE(GetSoftShare(thing->clipName, thing->frame, thing->origScale, thing->collisions), most)
            << thing->name;
    }
    PhysObjs things;
    things.InitFromXml(XmlDocument(DataFiles::GetText("Objects_Data.xml")));
    for (const auto& thing : things.list) {
        const bool isPickup = thing->initFunctionName.find("Pickup") != std::string::npos;
        if (isPickup || thing->simpleCollisions.empty()) continue;
        const PhysObj_Graphic& drawing = thing->graphics.at(0);
        EXPECT_LE(GetSoftShare(drawing.graphicName, drawing.frame, drawing.scale, thing->simpleCollisions),
                  most)
            << thing->name;
    }
}
