/*
 * Draws placed objects through the pictures of their definitions, at the place, turn and zoom of
 * the editor's view. A definition can name another way of drawing, which is looked up in a table
 * that the end of this code fills; otherwise the plain picture is used. Highlights are that plain
 * picture again with a tint, whatever the definition names. The pixel test also draws the object,
 * but onto a tiny image of its own, so the screen is left untouched.
 */
#include "EditorPackage/view/EdObjView.h"

#include "EditorPackage/view/EditorDrawing.h"
#include "EditorPackage/view/EditorView.h"
#include "EditorPackage/view/PhysObjView.h"
#include "EditorPackage/widgets/EditorLayers.h"
#include "core/Utils.h"
#include "level/EdObj.h"
#include "objects/PhysObj.h"
#include "platform/Image.h"
#include "render/TextPackage/TextRenderer.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/SpritesOnCanvas.h"

namespace {

// Offsets are added to the colour's channels: hovering drives red to its full value, and selecting
// lightens all three by the same amount.
constexpr ColorTransform hoverTint{.redOffset = 255};
constexpr ColorTransform selectedTint{.redOffset = 128, .greenOffset = 128, .blueOffset = 128};

// Only the pointer to the tint is kept, so the tint has to outlive the look. The two constants
// above do.
PhysObjLook GetLook(const EdObj& obj, const ColorTransform* tint = nullptr) {
    return {.rot = obj.rot,
            .scale = obj.scale * EditorView::zoom,
            .xflip = obj.isXFlipped,
            .withShapes = true,
            .tint = tint};
}

void RenderPlainly(const PhysObj& definition, const EdObj& obj, const ColorTransform* tint = nullptr) {
    const Point place = EditorView::GetMapPos(obj.x, obj.y);
    PhysObjView::RenderAt(definition, place.x, place.y, GetLook(obj, tint));
}

// The letters keep their size at any zoom.
void RenderHelpText(const PhysObj& definition, const EdObj& obj) {
    // The definition's own picture goes first, so that the letters lie over it.
    RenderPlainly(definition, obj);
    const Point place = EditorView::GetMapPos(obj.x, obj.y);
    const auto tint = Utils::HexStringToColorTransform(obj.objParameters.GetValueString("helptext_color"));
    const SpritesOnCanvas redirection(EditorDrawing::screenBD);
    // The scale is the object's own, while GetLook multiplies it by the zoom. Without a readable
    // colour there is no tint, and the letters keep theirs.
    TextRenderer::RenderAt(0, place.x, place.y, obj.objParameters.GetValueString("helptext_text"),
                           Utils::DegToRad(obj.GetTurnAsSeen()), obj.scale, TextRenderer::JUSTIFY_CENTRE,
                           tint ? &*tint : nullptr);
}

void RenderHelpTextWithMarker(const PhysObj& definition, const EdObj& obj) {
    RenderHelpText(definition, obj);
    const Point place = EditorView::GetMapPos(obj.x, obj.y);
    const SpritesOnCanvas redirection(EditorDrawing::screenBD);
    // The offset is in pixels of the view, so the marker keeps its distance from the object at any
    // zoom.
    if (DisplayObj* marker = GraphicObjects::GetDisplayObjByName("walkthroughMarker"))
        marker->RenderAt(0, place.x - 25, place.y - 10);
}

}  // namespace

void EdObjView::Render(const EdObj& obj) {
    const PhysObj* definition = obj.GetDefinition();
    if (!definition || !EditorLayers::IsVisible(obj.GetCurrentLayer())) return;
    // A definition that names nothing asks for the empty name, which has no entry below, and so
    // gets the plain picture.
    if (const auto* render = Editor_GameRenderer::Find(definition->editorRenderFunctionName.value_or("")))
        (*render)(*definition, obj);
    else
        RenderPlainly(*definition, obj);
}

void EdObjView::RenderHighlighted(const EdObj& obj, int kind) {
    const PhysObj* definition = obj.GetDefinition();
    if (!definition) return;
    if (kind == EdObj::HIGHLIGHT_HOVER) RenderPlainly(*definition, obj, &hoverTint);
    if (kind == EdObj::HIGHLIGHT_SELECTED) RenderPlainly(*definition, obj, &selectedTint);
}

// Shifts the drawing so that the pixel in question falls on the single pixel of the image. An
// object at 105, 50 tested at 100, 48 is drawn at 5, 2. Any value but 0 there counts as paint, so
// the clear parts of a picture don't hit.
bool EdObjView::CoversPixel(const EdObj& obj, double x, double y) {
    const PhysObj* definition = obj.GetDefinition();
    if (!definition) return false;
    const Point place = EditorView::GetMapPos(obj.x, obj.y);
    Canvas alone;
    PhysObjView::RenderGraphics(*definition, alone, place.x - ToInt(x), place.y - ToInt(y), GetLook(obj));
    Image pixel(1, 1);
    pixel.Draw(alone);
    return pixel.GetPixel(0, 0) != 0;
}

// Nothing uses this object by its name. Constructing it is what makes the two names known to
// Editor_GameRenderer::Find, and they must match the text in the definitions.
const Editor_GameRenderer helpTextRenderers{
    {"RenderHelpText", RenderHelpText},
    {"RenderHelpTextWithMarker", RenderHelpTextWithMarker},
};
