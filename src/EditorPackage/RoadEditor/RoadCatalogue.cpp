/*
 * Finds the texture of an edge or surface on first use and keeps it. A search that finds nothing
 * isn't remembered, so the next call tries again.
 */
#include "EditorPackage/RoadEditor/RoadCatalogue.h"

#include "render/TexturePackage/GraphicObjects.h"

namespace {

gpuTex* FindTexture(const std::string& clip, int frame) {
    DisplayObj* sprite = GraphicObjects::GetDisplayObjByName(clip);
    return sprite ? sprite->GetTexture(frame) : nullptr;
}

}  // namespace

gpuTex* RoadEdgeDef::GetGpuTexture() const {
    if (!_gpuTex) _gpuTex = FindTexture(clipName, clipFrame);
    return _gpuTex;
}

gpuTex* RoadSurfaceDef::GetGpuTexture() const {
    if (!_gpuTex) _gpuTex = FindTexture(clipName, frame);
    return _gpuTex;
}
