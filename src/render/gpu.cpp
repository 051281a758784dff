#include "render/gpu.h"

#include <bit>
#include <utility>

#include "core/Numbers.h"
#include "core/ScreenSize.h"
#include "platform/OpenGlDevice.h"
#include "platform/SparingDevice.h"
#include "platform/Stage.h"
#include "render/TexturePackage/TexturePages.h"
#include "render/gpuPostProcess.h"

namespace {

// Owns the device. When a program ends, textures may outlive it: they must not find a dead one.
struct DeviceOwner {
    std::unique_ptr<GpuDevice> device;
    ~DeviceOwner() { gpu::gpuContext = nullptr; }
} owner;

bool visible = true;  // as it was asked for
bool shown = false;   // as the window has it
StageFit fit;         // of the window, for which the device was told its place

gpuTex sceneTexture = gpuTex::RenderTarget(512, 256);
bool drawsIntoScene = false;  // in this frame

// Everything that a new context needs before the first frame. Textures and lists follow on their next use.
void initGpu() {
    gpu::gpuContext->reportsErrors = gpu::enableErrorChecking;
    gpu::FollowScreenSize();
    gpuShader::InitPrograms();
    gpuBatch::CreateRingOfBuffers();
    gpuBatch::InitState();
    gpuPostProcess::InitOnce();
    gpu::gpuContext->ReleaseCompiler();
}

// One level makes room for the next within a display frame, so what holds at its end counts.
void ShowOrHide() {
    if (std::exchange(shown, visible) == visible || visible || !gpu::gpuContext) return;
    gpu::gpuContext->Clear();
    gpu::gpuContext->Present();
}

void RequestGpuContext() {
    gpu::UseDevice(std::make_unique<SparingDevice>(std::make_unique<OpenGlDevice>()));
}

bool HasContext() {
    if (!gpu::gpuContext->IsLost()) return true;
    gpuResource::ForgetAll();
    if (!gpu::gpuContext->Renew()) return false;
    initGpu();
    return true;
}

}  // namespace

void gpu::InitOnce(const std::function<void()>& callback) {
    if (!gpuContext) RequestGpuContext();
    Stage::frameEnd.Add(ShowOrHide);
    callback();
}

void gpu::FollowScreenSize() {
    if (!gpuContext) return;
    fit = Stage::GetFit();
    gpuContext->SetBackBuffer(ToInt(ScreenSize::fullScreenScaleXOffset),
                              ToInt(ScreenSize::fullScreenScaleYOffset), ToInt(ScreenSize::visibleW),
                              ToInt(ScreenSize::visibleH));
}

void gpu::UseDevice(std::unique_ptr<GpuDevice> device) {
    gpuBatch::Finish();
    gpuResource::ForgetAll();
    owner.device = std::move(device);
    gpuContext = owner.device.get();
    if (gpuContext) initGpu();
}

void gpu::SetVisible(bool isVisible) {
    visible = isVisible;
}

void gpu::StartRender() {
    if (!gpuContext || pauseRender || !visible || !gpuContext->PictureIsDue() || !HasContext()) return;
    if (fit != Stage::GetFit()) FollowScreenSize();
    drawsIntoScene = usePostProcess;
    if (drawsIntoScene) gpuContext->SetRenderTarget(sceneTexture.GetTexture());
    gpuContext->Clear();
    gpuBatch::Start();
}

void gpu::EndRender() {
    if (std::exchange(drawsIntoScene, false) && gpuContext) gpuPostProcess::Render(sceneTexture);
    if (gpuBatch::Finish() && !pauseRender) gpuContext->Present();
}

void gpu::AddShader(gpuShader shader) {
    gpuShader::Add(std::move(shader));
}

void gpu::TestUploadTexture(gpuTex* texture) {
    if (texture && gpuContext) texture->GetTexture();
}

void gpu::StartAsyncTextureUpload(gpuTex* texture) {
    if (texture) texture->StartUnpacking();
}

void gpu::StartAsyncTextureUploadByPageIndex(int pageIndex) {
    StartAsyncTextureUpload(TexturePages::GetTexture(pageIndex));
}

uint32_t gpu::nextPowerOfTwo(uint32_t n) {
    return n == 0 ? 0 : uint32_t(std::bit_ceil(uint64_t(n)));
}

void gpu::SetCurrentShader(std::string_view baseName) {
    gpuBatch::currentState.shader = gpuShader::Find(baseName);
}

void gpu::SetCurrentBlendMode(int mode) {
    if (mode != BLENDMODE_NONE) gpuBatch::currentState.blendMode = mode;
}
