/*
 * Draws lines and polygons, with their fill, edges and point marks, and the highlights over them.
 * The material chooses a style from a table, or the separate way of drawing for ground. The shape
 * is the line's curve turned into view places, while the marks sit on the line's own points. Edges
 * and marks gather in the overlay and reach the screen when the public methods stamp it, so a
 * picture drawn straight to the screen before that lies beneath them.
 */
#include "EditorPackage/view/EdLineView.h"

#include <algorithm>

#include "EditorPackage/view/EditorDrawing.h"
#include "EditorPackage/view/EditorView.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "core/Utils.h"
#include "level/EdLine.h"
#include "level/PolyMaterials.h"
#include "objects/Camera.h"
#include "objects/GameObj.h"
#include "physics/terrain/GameObjPolyRenderer.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/SpritesOnCanvas.h"
#include "shell/Game.h"

namespace {

using Points = EdLine::Points;

// The defaults are also the look of a line without a known material: a thin white open line with
// no fill.
struct Style {
    std::string_view edType;
    uint32_t colour = 0xffffff;
    double thickness = 1;
    bool ticks = false, closed = false, filled = false, arrows = false;
};

// Looked up by edType. A field left out keeps its default, so "outline" is white and "surface" has
// a thickness of 1.
constexpr Style styles[] = {
    {.edType = "path", .colour = 0x2020ff, .thickness = 2, .closed = true, .arrows = true},
    {.edType = "outline", .thickness = 2, .ticks = true, .closed = true},
    {.edType = "line", .colour = 0xffff80, .thickness = 3},
    {.edType = "poly", .ticks = true, .closed = true, .filled = true},
    {.edType = "surface", .colour = 0xffff80, .ticks = true, .filled = true},
};

Style GetStyle(const PolyMaterial* material) {
    if (!material) return {};
    const Style* style = std::ranges::find(styles, material->edType, &Style::edType);
    if (style != std::end(styles)) return *style;
    // An unknown type is reported and still drawn, in the default style.
    Utils::print("error, unknown polymaterial type ", material->initType);
    return {};
}

// A closed shape has as many edges as points, an open one has one fewer. With four points the
// closed loop runs to i = 3, where (3 + 1) % 4 leads back to point 0. The test for two points also
// keeps the unsigned size - 1 from wrapping round when there are none.
void RenderEdges(const Points& points, const Style& style) {
    if (points.size() < 2) return;
    for (size_t i = 0; i < points.size() - (style.closed ? 0 : 1); ++i)
        EditorDrawing::RenderLine(points[i], points[(i + 1) % points.size()], style.colour, style.thickness,
                                  1, style.ticks, style.arrows);
}

// Without the cut to whole units, which would make steps of a curve.
Points ToView(Points points) {
    std::ranges::transform(points, points.begin(), EditorView::GetMapPosPoint);
    return points;
}

// A path is shown with the way back to its first point, along which things ride, too.
bool IsShownClosed(const EdLine& line) {
    return !line.IsOpen() || line.IsPath();
}

Points GetShape(const EdLine& line) {
    return ToView(line.GetCurve(IsShownClosed(line)));
}

void RenderOutline(const EdLine& line, const PolyMaterial* material) {
    const Points points = GetShape(line);
    Style style = GetStyle(material);
    // Closed only if both the style and the line itself say so, or an open line would get an edge
    // that it doesn't have.
    style.closed = style.closed && IsShownClosed(line);
    // More points than the line owns means that GetCurve has put some in between. Ticks and arrows
    // are left out and the thickness falls back to 1.
    if (points.size() > line.points.size())  // a curve: the marks would crowd it
        style = {
            .edType = style.edType, .colour = style.colour, .closed = line.IsPath(), .filled = style.filled};
    // The material can't be null here: without one GetStyle gives the default style, which isn't
    // filled.
    if (style.filled) {
        const EdLineView::Fill fill = EdLineView::GetFill(*material);
        EditorDrawing::FillPolyBitmap(fill.image, ToView(line.GetEarth()), fill.pixelSize);
    }
    RenderEdges(points, style);
}

// The ground's points are places in the view already, so the game's camera must add nothing.
void RenderEditor_Surface(const EdLine& line, const PolyMaterial& material) {
    // These edges wait in the overlay while the ground below goes to the screen, so they end up on
    // top of it when RenderInner stamps.
    RenderEdges(GetShape(line), {.edType = "", .thickness = 2, .ticks = true});
    GameObj ground;
    ground.dobj = GraphicObjects::GetDisplayObjByName(material.graphicName);
    ground.dobj3 = GraphicObjects::GetDisplayObjByName("SurfaceTextures");
    Game::camera.x = Game::camera.y = Game::camera.z = 0;
    const SpritesOnCanvas redirection(EditorDrawing::screenBD);
    if (GameObjPolyRenderer::PreRenderPhysicsLineObject_Surface_PointsList_FromEditor(
            ground, ToView(line.GetGround()), EditorView::zoom, EditorView::GetMapPosPoint({0, 0})))
        GameObjPolyRenderer::RenderPhysicsLineObject_Surface_PointsList(ground);
}

// An open line has no area, so its edges shine.
void Highlight(const EdLine& line, uint32_t colour) {
    constexpr double alpha = 0.5, thickness = 9;
    const Points points = GetShape(line);
    if (!line.IsOpen()) return EditorDrawing::FillPoly(points, colour, alpha);
    if (points.size() < 2) return;
    // The whole line is stroked once as a single path. RenderLine would stroke every edge by
    // itself, and at half strength the overlaps at the corners would show.
    EditorDrawing::linesScreen.Polyline(points);
    if (line.IsPath()) EditorDrawing::linesScreen.ClosePath();
    EditorDrawing::linesScreen.SetColour(colour, alpha);
    EditorDrawing::linesScreen.Stroke(thickness);
}

// The square begins "before" units up and to the left of the point, so 2 and 4 make it reach from
// -2 to +2 around it.
void MarkPoint(Point point, double before, double size, uint32_t colour) {
    EditorDrawing::RenderRectangle({point.x - before, point.y - before, size, size}, colour);
}

// A rectangle is dragged by two opposite corners.
void MarkPoints(const EdLine& line, const Points& points) {
    const bool isRectangle = line.primitiveType == EdLine::PRIMITIVE_RECTANGLE;
    for (size_t i = 0; i < points.size(); ++i)
        if (!isRectangle || i == 0 || i == 2) MarkPoint(points[i], 2, 4, 0xff0000);
    // The first point gets a larger, paler square as well, which shows where the line begins.
    if (!isRectangle && !points.empty()) MarkPoint(points[0], 4, 8, 0xff8080);
}

}  // namespace

// A fill frame that the sprite lacks is replaced by frame 0. If there is no sprite, or no frame 0
// either, the result holds no image, and FillPolyBitmap then draws nothing.
EdLineView::Fill EdLineView::GetFill(const PolyMaterial& material) {
    DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(material.graphicName);
    const int frame = sprite && sprite->DoesFrameExist(material.fillFrame) ? material.fillFrame : 0;
    if (!sprite || !sprite->DoesFrameExist(frame)) return {};
    return {sprite->GetBitmapData(frame), sprite->GetFrame(frame)->modifierOneOverScale};
}

void EdLineView::RenderInner(const EdLine& line) {
    if (!EditorLayers::IsVisible(line.GetCurrentLayer())) return;
    const PolyMaterial* material = line.GetCurrentPolyMaterial();
    if (material && material->editorRenderFunctionName == "RenderEditor_Surface")
        RenderEditor_Surface(line, *material);
    else
        RenderOutline(line, material);
    MarkPoints(line, EditorView::GetMapPosPoints(line.points));
    EditorDrawing::StampOverlay();
}

// Layers aren't asked here, unlike in RenderInner: a highlighted line shows even when its layer is
// hidden.
void EdLineView::RenderHighlighted(const EdLine& line, int kind) {
    if (kind == EdLine::HIGHLIGHT_HOVER) Highlight(line, 0xff0000);
    if (kind == EdLine::HIGHLIGHT_SELECTED) {
        Highlight(line, 0xffffff);
        MarkPoints(line, EditorView::GetMapPosPoints(line.points));  // its own may lie behind the ground
    }
    EditorDrawing::StampOverlay();
}

void EdLineView::RenderHighlightSelectedPoint(const EdLine& line, int index, uint32_t colour, int halfSize) {
    if (!EditorLayers::IsVisible(line.GetCurrentLayer()) || line.primitiveType != EdLine::PRIMITIVE_LINE)
        return;
    // An index of -1, as LineSelection has when nothing is selected, ends here, before GetPoint
    // can be asked for it.
    if (index < 0 || index >= line.GetNumPoints()) return;
    // A half size of 3 gives a side of 7, so that the point's own pixel is in the middle.
    MarkPoint(EditorView::GetMapPos(line.GetPoint(index)), halfSize, 2 * halfSize + 1, colour);
    EditorDrawing::StampOverlay();
}
