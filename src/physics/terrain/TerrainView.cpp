#include "physics/terrain/TerrainView.h"

#include <cmath>

#include "core/Numbers.h"
#include "objects/Camera.h"
#include "render/TexturePackage/DisplayObj.h"
#include "render/gpu.h"
#include "shell/Game.h"

Matrix TerrainView::GetShift() {
    const Point corner = Game::camera.GetCorner();
    return {.tx = -corner.x, .ty = -corner.y};
}

Matrix3D TerrainView::GetShift3D() {
    const Point corner = Game::camera.GetCorner();
    Matrix3D matrix;
    matrix.Translate(-corner.x, -corner.y);
    return matrix;
}

bool TerrainView::IsOnScreen(const Rectangle& area) {
    const double left = std::trunc(Game::camera.x), top = std::trunc(Game::camera.y);
    return left + Defs::displayarea_w >= area.x && top + Defs::displayarea_h >= area.y &&
           left <= area.Right() && top <= area.Bottom();
}

void TerrainView::DrawList(const Matrix3D& matrix, int listIndex, const DisplayObj* sprite, double frame) {
    gpuTriList* list = gpu::GetTriangleList(listIndex);
    gpuTex* texture = sprite ? sprite->GetTexture(ToInt(frame)) : nullptr;
    if (!list || !texture) return;
    // A list's corners carry the full colour, which as a tint would double the brightness.
    gpu::SetCurrentShader("normal");
    gpu::RenderPreUploadedTriangleList1(matrix, texture, list);
    gpu::SetCurrentShader("colormul");
}
