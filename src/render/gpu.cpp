#include "render/gpu.h"

#include <utility>

#include "core/Numbers.h"
#include "core/ScreenSize.h"
#include "platform/OpenGlDevice.h"
#include "render/gpuBatch.h"
#include "render/gpuShader.h"

namespace {

// Owns the device. When a program ends, textures may outlive it: they must not find a dead one.
struct DeviceOwner {
    std::unique_ptr<GpuDevice> device;
    ~DeviceOwner() { gpu::gpuContext = nullptr; }
} owner;

bool visible = true;

// Everything that a new context needs before the first frame. Textures and lists follow on their next use.
void initGpu() {
    gpu::FollowScreenSize();
    gpuShader::InitShaders();
    gpuBatch::CreateRingOfBuffers();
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
    if (!gpuContext) UseDevice(std::make_unique<OpenGlDevice>());
    callback();
}

void gpu::FollowScreenSize() {
    if (!gpuContext) return;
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
    if (std::exchange(visible, isVisible) == isVisible || isVisible || !gpuContext) return;
    gpuContext->Clear();
    gpuContext->Present();
}

void gpu::StartRender() {
    if (!gpuContext || pauseRender || !visible || !gpuContext->PictureIsDue() || !HasContext()) return;
    gpuContext->Clear();
    gpuBatch::Start();
}

void gpu::EndRender() {
    if (gpuBatch::Finish() && !pauseRender) gpuContext->Present();
}

void gpu::SetCurrentShader(std::string_view baseName) {
    gpuBatch::currentState.shader = gpuShader::Find(baseName);
}

void gpu::SetCurrentBlendMode(int mode) {
    if (mode != BLENDMODE_NONE) gpuBatch::currentState.blendMode = mode;
}
