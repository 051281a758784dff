// A GPU that paints only what looks different from the picture before.
#include "platform/SparingDevice.h"

#include <gtest/gtest.h>

#include <array>
#include <memory>

#include "platform/RecordingDevice.h"

namespace {

class SparingDeviceTest : public testing::Test {
protected:
    SparingDeviceTest() {
        auto recording = std::make_unique<RecordingDevice>();
        painter = recording.get();
        device = std::make_unique<SparingDevice>(std::move(recording));
        program = device->MakeProgram("", "", GpuDevice::Filter::Linear);
        texture = device->MakeTexture(1, 1, TextureFormat::Bgra, {});
        device->SetBackBuffer(0, 0, 100, 100);
        Draw(0);
    }

    // A page that covers the picture, and a small square on it. Places are shares of the picture.
    void Draw(float x) {
        painter->draws.clear();
        device->Clear();
        DrawSquare(ground, 0, 1);
        DrawSquare(thing, x, 0.25f);
        device->Present();
    }
    void DrawSquare(unsigned& mesh, float x, float side) {
        if (!mesh) mesh = device->MakeMesh(4, 6);
        const std::array<GpuVertex, 4> corners{
            {{x, 0, 0, 0, 0}, {x + side, 0, 1, 0, 0}, {x, side, 0, 1, 0}, {x + side, side, 1, 1, 0}}};
        const std::array<uint16_t, 6> indices{0, 1, 2, 1, 3, 2};
        device->FillMesh(mesh, corners, indices);
        device->SetProgram(program);
        device->SetTexture(texture);
        device->SetConstants({.orthoCameraMatrix = {2, 0, 0, 0, 0, -2, 0, 0, 0, 0, 1, 0, -1, 1, 0, 1}});
        device->Draw(mesh, 0, 2);
    }

    RecordingDevice* painter;
    std::unique_ptr<SparingDevice> device;
    unsigned program, texture, ground = 0, thing = 0;
};

}  // namespace

TEST_F(SparingDeviceTest, PaintsNothingOfAPictureThatIsTheSame) {
    EXPECT_EQ(painter->draws.size(), 2u);
    Draw(0);
    EXPECT_EQ(painter->draws.size(), 0u);
    EXPECT_EQ(painter->presents, 2);  // the window shows it on
}

TEST_F(SparingDeviceTest, PaintsWhereAThingWasAndWhereItIs) {
    Draw(0.5f);
    EXPECT_EQ(painter->draws.size(), 2u);
    EXPECT_EQ(painter->part.x, 0);
    EXPECT_NEAR(painter->part.Right(), 0.75, 0.001);
    EXPECT_NEAR(painter->part.Bottom(), 0.25, 0.001);
}

TEST_F(SparingDeviceTest, PaintsAllForAnotherWindowOrPage) {
    device->SetBackBuffer(0, 0, 200, 100);
    Draw(0);
    EXPECT_EQ(painter->part, GpuDevice::wholePicture);
    EXPECT_EQ(painter->draws.size(), 2u);
    device->DropTexture(texture);
    texture = device->MakeTexture(1, 1, TextureFormat::Bgra, {});
    Draw(0);
    EXPECT_EQ(painter->draws.size(), 2u);
}

// A page may end in the frame that has drawn it.
TEST_F(SparingDeviceTest, KeepsWhatAFrameHasDrawnUntilItIsPainted) {
    device->Clear();
    DrawSquare(thing, 0.1f, 0.5f);
    device->DropTexture(texture);
    device->DropMesh(thing);
    EXPECT_NO_THROW(device->Present());
    EXPECT_EQ(painter->draws.size(), 1u);
    EXPECT_TRUE(painter->textures.empty());
}
