#include "modes2d/mechanisms/DropShadow.h"

#include "core/Numbers.h"
#include "objects/GameObj.h"
#include "render/TexturePackage/GraphicObjects.h"

void RenderWithShadow(const GameObj& go) {
    go.RenderDispObjAt(go.xpos + dropShadowOffset.x, go.ypos + dropShadowOffset.y, go.dobj1, ToInt(go.frame),
                       {.rot = go.dir, .scale = go.scale});
    go.RenderDispObjNormally();
}

void AddDropShadow(GameObj& go, void (*render)(const GameObj&)) {
    go.dobj1 = GraphicObjects::GetDisplayObjByName("carsShadows");
    go.renderFunction = [&go, render] { render(go); };
}

void AppendStaticShadowObj(const GameObj& go) {
    go.RenderDispObjAt_VertexBuffer(go.xpos + dropShadowOffset.x, go.ypos + dropShadowOffset.y, go.dobj1,
                                    ToInt(go.frame), {.rot = go.dir, .scale = go.scale, .useCamera = false});
    go.RenderDispObjNormally_VertexBuffer(false);
}
