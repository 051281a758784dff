/*
 * Projects a patch of road at height 0 into the picture and darkens it, either as a glow in a
 * stretched unit circle or as an evenly filled polygon.
 */
#include "art/bikes/GroundShadow.h"

#include "art/Palette.h"
#include "art/bikes/Skin.h"

void DrawGroundPatch(Canvas& canvas, const View& view, const GroundPatch& patch) {
    const auto project = [&](double x, double z) { return view.Project(view.Place({x, 0, z})); };
    const Point middle = project(patch.x, patch.z), side = project(patch.x + patch.width, patch.z),
                front = project(patch.x, patch.z + patch.length),
                back = project(patch.x, patch.z - patch.length);
    canvas.Save();
    // The centre is halfway between the projected front and back, not the projected middle,
    // because perspective shortens the far half. The glow is set and filled before Restore, so it
    // is stretched along with the circle.
    canvas.Transform({side.x - middle.x, side.y - middle.y, (front.x - back.x) / 2, (front.y - back.y) / 2,
                      (front.x + back.x) / 2, (front.y + back.y) / 2});
    canvas.Circle(0, 0, 1);
    canvas.SetGlow({0, 0}, 1, Palette::ink, patch.darkness);
    canvas.Fill();
    canvas.Restore();
}

void DrawGroundBox(Canvas& canvas, const View& view, const GroundPatch& patch) {
    constexpr double squareness = 6;
    std::vector<Point> outline;
    for (Vector3 point :
         Skins::Oval({patch.x, 0, patch.z}, {1, 0, 0}, {0, 0, 1}, patch.width, patch.length, squareness))
        outline.push_back(view.Project(view.Place(point)));
    canvas.Polygon(outline);
    canvas.SetColour(Palette::ink, patch.darkness);
    canvas.Fill();
}
