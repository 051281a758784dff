// Figures of several sprites, and small meshes.
#include "AnimPackage/AnimHierarchy.h"
#include "physics/Obj3D.h"
#include "platform/display/DisplayClip.h"
#include "side/SideScene.h"

namespace {

class Figures : public SideScene {
protected:
    // An arm that moves right by 10 a frame, turned and doubled, with a hand.
    Figures() {
        LoadArt();
        const ClipPtr body = DisplayClip::Make(), arm = body->AddClip("arm");
        arm->rotation = 90;
        arm->scaleX = 2;
        arm->AddClip("hand", 5, 0);
        body->SetFrames(3, [](DisplayClip& clip, int frame) { clip.Child("arm")->x = 10 * frame; });
        figure.Init(nullptr, *body, "1", {"arm", "arm.hand"}, {"carXXX_body", "carXXX_wheel"});
    }

    AnimHierarchy figure;
};

TEST_F(Figures, APartMovesWithThoseThatHoldIt) {
    const AnimHierarchy::Part& hand = figure.frames.at(2).parts.at(1);
    EXPECT_AT((Point{hand.x, hand.y}), 30, 10, 1e-9);
    EXPECT_EQ(hand.r_degrees, 90);
    EXPECT_EQ(hand.scale, 2);
    EXPECT_EQ(hand.dobj, GraphicObjects::GetDisplayObjByName("car1_wheel"));
}

TEST_F(Figures, HiddenPartsAreNeitherDrawnNorThrown) {
    figure.SetPartVisible("arm", false);
    const std::vector<GpuVertex> corners = Drawn([&] { figure.RenderAt(100, 100, 2.7, 2, 0, true); });
    ASSERT_EQ(corners.size(), 6u);
    EXPECT_AT((Point{corners[1].x + corners[2].x, corners[1].y + corners[2].y} * 0.5), 40, 120, 1);

    const std::vector<GameObj*> pieces = figure.CreateSeparates(100, 100, 0, 1, 0);
    ASSERT_EQ(pieces.size(), 1u);
    EXPECT_AT((Point{pieces[0]->xpos, pieces[0]->ypos}), 110, 110, 1e-9);
    EXPECT_TRUE(figure.CreateSeparates(0, 0, 3, 1, 0).empty());
}

TEST_F(Figures, OneFrameCanBeTurnedBack) {
    figure.SetPartRot("arm", 45);
    EXPECT_EQ(figure.Frame_SetPartOriginalRot("arm", 1), 45);
    EXPECT_EQ(figure.frames[1].parts[0].r_degrees, 90);
    EXPECT_EQ(figure.frames[0].parts[0].r_degrees, 45);
}

TEST(Meshes, ShrinkTowardTheMiddleOfTheScreenWithTheirDepth) {
    Obj3D::Init3DObjsOnce();
    Obj3D& box = Obj3D::GetObject3D(0);
    box.SetPos(30, 30, 340);
    box.Transform();
    const Obj3D::Vertex far = box.screenVertices[4];
    EXPECT_EQ(std::tuple(far.x, far.y, far.z), std::tuple(200, 128, 400));
}

}  // namespace
