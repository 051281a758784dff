/*
 * Draws the pictures, shapes and markers of an object definition, either as it stands in a level
 * or as a thumbnail fitted into a box. Place chooses between the two and yields one Placement,
 * which the pictures and the shapes share so that they match. Pictures go straight to a canvas;
 * shapes, markers and outlines go to the overlay. Pictures whose frame isn't found are skipped
 * throughout.
 */
#include "EditorPackage/view/PhysObjView.h"

#include <algorithm>

#include "EditorPackage/view/EditorDrawing.h"
#include "core/Placement.h"
#include "core/Utils.h"
#include "objects/PhysObj.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/SpritesOnCanvas.h"

namespace {

DisplayObjFrame* FindFrame(const PhysObj_Graphic& graphic) {
    DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(graphic.graphicName);
    return sprite ? sprite->GetFrame(graphic.frame) : nullptr;
}

// The picture about its origin, in the units of the world.
Rectangle GetBounds(const DisplayObjFrame& frame) {
    const double unit = frame.modifierOneOverScale;
    return {frame.xoffset * unit, frame.yoffset * unit, frame.sourceRect.width * unit,
            frame.sourceRect.height * unit};
}

// Shrinks to the tighter side and never enlarges: a 200 x 50 picture in a 50 x 50 box gets
// min(0.25, 1, 1) = 0.25, and a 20 x 20 one keeps 1.
Placement Fit(const DisplayObjFrame& frame, Point at, const Rectangle& box, bool xflip) {
    const Rectangle bounds = GetBounds(frame);
    Placement placement{.scale = std::min({box.width / bounds.width, box.height / bounds.height, 1.0}),
                        .isMirrored = xflip};
    // Apply runs before the origin is set, so it tells where scaling and mirroring alone take the
    // picture's middle. Subtracting that puts the middle on the wanted place, even if the
    // picture's own origin is off centre.
    placement.origin = at - placement.Apply({bounds.x + bounds.width / 2, bounds.y + bounds.height / 2});
    return placement;
}

// With a box, the look's turn and scale are ignored, but its mirroring still counts.
Placement Place(const DisplayObjFrame& frame, double x, double y, const PhysObjLook& look) {
    return look.fitBox ? Fit(frame, {x, y}, *look.fitBox, look.xflip)
                       : Placement::InLevel({x, y}, look.rot, look.scale, look.xflip);
}

void RenderShape(const PhysObj_Shape& shape, Point bodyPlace, const Placement& placement) {
    // Shape points are relative to their body, so the body's place is added before the whole is
    // turned, scaled and moved.
    const auto place = [&](Point p) { return placement.Apply(p + bodyPlace); };
    if (shape.type == PhysObj_Shape::Type_Circle) {
        const Point centre = place(shape.circle_pos);
        // The radius is a length, so it takes the scale alone.
        EditorDrawing::RenderCircle(centre.x, centre.y, shape.circle_radius * placement.scale, 0xffffff, 2);
    }
    const std::vector<Point>& corners = shape.poly_points;
    // The remainder closes the outline: of four corners, the last joins corner 3 to corner 0.
    // Without corners nothing is drawn.
    for (size_t i = 0; i < corners.size(); ++i)
        EditorDrawing::RenderLine(place(corners[i]), place(corners[(i + 1) % corners.size()]), 0xffffff, 2,
                                  0.5);
}

}  // namespace

void PhysObjView::RenderGraphics(const PhysObj& definition, Canvas& canvas, double x, double y,
                                 const PhysObjLook& look) {
    // The frames are drawn below without naming a canvas; this object directs them into the given
    // one and must live until the loop is done.
    const SpritesOnCanvas redirection(canvas);
    for (const PhysObj_Graphic& graphic : definition.graphics) {
        DisplayObjFrame* frame = FindFrame(graphic);
        if (!frame) continue;
        const Placement placement = Place(*frame, x, y, look);
        // In a thumbnail each picture is fitted and centred by itself, so its offset and its own
        // turn are left out.
        const Point at = look.fitBox ? placement.origin : placement.Apply(graphic.offset);
        const double scale = placement.scale * frame->modifierOneOverScale;
        const double ownTurn = look.fitBox ? 0 : Utils::DegToRad(graphic.rot);
        if (placement.isMirrored)
            frame->RenderAtRotScaled_Xflip(at.x, at.y, scale, ownTurn - placement.angle, look.tint);
        else
            frame->RenderAtRotScaled(at.x, at.y, scale, ownTurn + placement.angle, look.tint);
    }
}

void PhysObjView::RenderAt(const PhysObj& definition, double x, double y, const PhysObjLook& look) {
    RenderGraphics(definition, EditorDrawing::screenBD, x, y, look);
    // The shapes follow the last picture. In a thumbnail its fit decides their scale and place;
    // without a frame for it, no shapes are drawn.
    const DisplayObjFrame* last =
        definition.graphics.empty() ? nullptr : FindFrame(definition.graphics.back());
    if (!look.withShapes || !last) return;
    const Placement placement = Place(*last, x, y, look);
    for (const PhysObj_Body& body : definition.bodies)
        for (const PhysObj_Shape& shape : body.shapes) RenderShape(shape, body.pos, placement);
}

double PhysObjView::GetBottom(const PhysObj& definition) {
    // Starting from 0 means that pictures wholly above the origin give 0, as does a definition
    // without pictures.
    double bottom = 0;
    for (const PhysObj_Graphic& graphic : definition.graphics)
        if (const DisplayObjFrame* frame = FindFrame(graphic))
            bottom = std::max(bottom, graphic.offset.y + GetBounds(*frame).Bottom());
    return bottom;
}

void PhysObjView::RenderMarkerAt(const PhysObj& definition, double x, double y, const Rectangle& fitBox,
                                 int marker) {
    // The marker must exist in the definition, as the result is used without a test.
    const EdObjMarker& spot = *definition.markers.Get(marker);
    for (const PhysObj_Graphic& graphic : definition.graphics) {
        const DisplayObjFrame* frame = FindFrame(graphic);
        if (!frame) continue;
        // Fits the picture just as RenderGraphics does for an unmirrored thumbnail, so the dot
        // lands on the same spot of it. The dot's radius isn't scaled.
        const Point place = Fit(*frame, {x, y}, fitBox, false).Apply({spot.xpos, spot.ypos});
        EditorDrawing::FillCircle(place.x, place.y, spot.radius, 0xffffff);
    }
}

void PhysObjView::RenderOutline(const PhysObj& definition, double x, double y) {
    for (const PhysObj_Graphic& graphic : definition.graphics) {
        const DisplayObjFrame* frame = FindFrame(graphic);
        if (!frame) continue;
        const Rectangle bounds = GetBounds(*frame);
        EditorDrawing::RenderRectangle(
            {x + graphic.offset.x, y + graphic.offset.y, bounds.width, bounds.height}, 0xff6080, 2);
    }
}
