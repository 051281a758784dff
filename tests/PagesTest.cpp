// Live pages: their nodes, their buttons and how they move.
#include <gtest/gtest.h>

#include "UIPackage/UIX.h"
#include "core/Defs.h"
#include "core/ScreenSize.h"
#include "platform/Stage.h"
#include "shell/MouseControl.h"

namespace {

// The place is "x,y,z"; nodes with a larger z lie further back.
std::string Node(const std::string& name, const std::string& place, const std::string& component = "box") {
    return "<instance component=\"" + component + "\" params=\"uix_instancename=" + name + "\"pos=\"" +
           place + "\" scale=\"1,1\" alpha=\"1\"/>";
}

// A page on a screen without a picture. Its boxes take clicks within 20 units of their places.
class Pages : public testing::Test {
protected:
    void SetUp() override {
        ScreenSize::Calculate(Defs::displayarea_w, Defs::displayarea_h);
        MouseControl::InitOnce();
    }
    // Needs a page, so every test has to call Show.
    void TearDown() override { UIX::StopPage(*page); }

    void Show(const std::string& nodes) {
        // A box is only its shape, a pair holds two boxes, and a strip can be dragged.
        UIX::Load("<data><page name=\"page\">" + nodes + "</page><component name=\"box\">" + shape +
                  "</component><component name=\"pair\">" + shape + Node("back", "0,0,5") +
                  Node("front", "5,0,900") + "</component><component name=\"strip\" type=\"dragbox\">" +
                  shape + "</component></data>");
        page = UIX::StartPage("page");
    }

    // The pointer moves first, since down and up carry no place of their own.
    void Click(double x, double y) {
        Stage::pointerMoved.Send(x, y);
        Stage::pointerDown.Send();
        Stage::pointerUp.Send();
    }

    void Bind(const std::string& name) {
        UIX::AddAnimatedButton(page->Child(name),
                               [this](UIX_Instance& node) { clicked += node.GetInstanceName() + " "; });
    }

    void Update(int updates) {
        // Updates are counted in frame signals and not in time, so the tests can name exact
        // numbers.
        for (int i = 0; i < updates; ++i) Stage::frame.Send();
    }

    const std::string shape = "<collision type=\"rectangle\" values=\"-20,-20,19,19\"/>";
    std::shared_ptr<UIX_PageInstance> page;
    std::string clicked;
};

}  // namespace

TEST_F(Pages, DrawTheirNodesFromTheBackAndComponentsInTheirOwnOrder) {
    // On the page the largest z is drawn first, and a and b, both at 500, keep their order. Inside
    // the pair, back comes before front although its z is smaller: there only the written order
    // counts.
    Show(Node("top", "0,0,-93") + Node("far", "0,0,1000") + Node("a", "0,0,500", "pair") +
         Node("b", "0,0,500"));
    std::string order;
    page->ForEachNode([&](const UIX_Instance& node) { order += node.GetInstanceName() + " "; });
    EXPECT_EQ(order, "far a back front b top ");
    EXPECT_EQ(page->Child("a.front"), page->Child("a")->Child("front"));
    EXPECT_EQ(page->Child("a.front.x"), nullptr);
    EXPECT_EQ(page->Child("nobody.front"), nullptr);
}

TEST_F(Pages, ButtonsGiveWayAndActAfterElevenUpdates) {
    Show(Node("button", "100,100,0"));
    Bind("button");
    Update(1);
    Click(100, 100);
    // One update at full size, three steps down to 0.9, then seven steps of a seventh of 0.1 back
    // up: 11 in all. The click is still missing before the last of them.
    for (double scale : {1.0, 0.9667, 0.9333, 0.9, 0.9143, 0.9286, 0.9429, 0.9571, 0.9714, 0.9857, 1.0}) {
        EXPECT_EQ(clicked, "");
        Update(1);
        EXPECT_NEAR(page->Child("button")->currentMatrix.m[0], scale, 0.0001);
    }
    EXPECT_EQ(clicked, "button ");

    Click(100, 100);
    Update(5);
    Click(100, 100);  // begins the press again
    // 15 updates since the first click but only 10 since the second, so nothing has happened yet.
    // The 20 that follow bring one click, not two.
    Update(10);
    EXPECT_EQ(clicked, "button ");
    Update(20);
    EXPECT_EQ(clicked, "button button ");
}

TEST_F(Pages, ClicksGoToTheFrontmostButtonThatCanBePressed) {
    // At 100 both low (80 to 119) and high (90 to 129) are hit, and low wins with its smaller z.
    // At 125 only high is left, at 300 nobody. The other three lie in front of low but let clicks
    // through: one can't be pressed, one is invisible, one is no button.
    Show(Node("low", "100,100,500") + Node("high", "110,100,1000") + Node("shut", "100,100,-5") +
         Node("hidden", "100,100,-9") + Node("plain", "100,100,-10"));
    for (const char* name : {"low", "high", "shut", "hidden"}) Bind(name);
    UIX::SetButtonCanPress(page->Child("shut"), false);
    page->Child("hidden")->visible = false;
    Update(1);
    for (double x : {100, 125, 300}) {
        Click(x, 100);
        Update(11);
    }
    EXPECT_EQ(clicked, "low high ");

    page->Child("low")->x = 300;
    // The changed place counts only after the cached matrix is cleared.
    page->Child("low")->ClearMatrixCache();
    Update(1);
    Click(300, 100);
    Update(11);
    EXPECT_EQ(clicked, "low high low ");
}

TEST_F(Pages, AnswerWhereTheyAreDrawnOnAWiderScreen) {
    ScreenSize::Calculate(1600, 900);  // the page begins 97 pixels from the left
    Show(Node("button", "0,0,0"));
    Bind("button");
    Update(1);
    // A unit is 900 / 512 = 1.76 pixels here. 19 units from the button's place is pixel 130.4 and
    // still hits; 21 units is 133.9 and misses.
    Click(97 + 19 * 900 / 512.0, 0);
    Update(11);
    EXPECT_EQ(clicked, "button ");
    Click(97 + 21 * 900 / 512.0, 0);
    Update(11);
    EXPECT_EQ(clicked, "button ");
}

TEST_F(Pages, AButtonMayEndItsPage) {
    Show(Node("button", "100,100,0") + Node("other", "200,100,0"));
    Bind("other");
    UIX::SetHardwareBackButton(page->Child("other"));
    // The handler ends the very page whose button is calling it and lets go of the old page while
    // it runs.
    UIX::AddAnimatedButton(page->Child("button"), [this](UIX_Instance&) {
        UIX::StopPage(*page);
        page = UIX::StartPage("page");
    });
    Update(1);
    Click(100, 100);
    // This press is still under way when the first handler stops the page, and has to be dropped
    // with it.
    Click(200, 100);
    Update(20);
    EXPECT_EQ(clicked, "");          // a stopped page clicks no more
    UIX::PressHardwareBackButton();  // its button is gone
    Update(20);
    EXPECT_EQ(clicked, "");
}

TEST_F(Pages, TakeNoClicksWhileAnotherLiesInFront) {
    Show(Node("button", "100,100,0"));
    // Show is needed here for loading the data; its page makes room for the overlay.
    UIX::StopPage(*page);
    const auto overlay = UIX::StartPage_Overlay("page");
    UIX::AddAnimatedButton(overlay->Child("button"), [this](UIX_Instance&) { clicked += "overlay "; });
    const auto draw = [&](int times) {
        // The overlay moves on with each drawing, not with the frame signal, so 11 drawings stand
        // for 11 updates.
        for (int i = 0; i < times; ++i) overlay->RenderWithoutReset();
    };
    draw(1);
    page = UIX::StartPage("page");
    Update(1);
    Click(100, 100);
    UIX::StopPage(*page);
    // Enough drawings for a press to act, but the click went to the page that started later.
    draw(11);
    EXPECT_EQ(clicked, "");
    Click(100, 100);
    draw(11);
    EXPECT_EQ(clicked, "overlay ");
    UIX::StopPage_Overlay();
}

TEST_F(Pages, FadeEveryNodeFromWhereItIs) {
    Show(Node("button", "100,100,0", "pair"));
    page->Child("button")->alpha = 0.5;
    page->StartTransitionIn();
    // Ten updates that speed up and slow down again: 2t² up to the middle, then 1 - 2(1 - t)². At
    // t = 0.3 that is 0.18, at 0.7 it is 0.82. The eleventh update changes nothing more. The share
    // multiplies the 0.5 that the child takes from its parent.
    for (double share : {0.02, 0.08, 0.18, 0.32, 0.5, 0.68, 0.82, 0.92, 0.98, 1.0, 1.0}) {
        Update(1);
        EXPECT_NEAR(page->Child("button.back")->render_alpha, 0.5 * share, 1e-9);
    }
}

TEST_F(Pages, PlaceNodesTurnedThenStretchedThenWithTheirParent) {
    Show(Node("parent", "50,50,0", "pair"));
    UIX_Instance& parent = *page->Child("parent");
    UIX_Instance& child = *parent.Child("back");
    parent.scaleX = 2;
    child.x = 100;
    child.rot = 90;
    child.scaleX = 2;
    Update(1);
    // The origin lies at 50 + 2 * 100 = 250. The point (0, 1) turns to (-1, 0), is stretched to
    // (-2, 0), moves to 98 and ends at 50 + 2 * 98 = 246. Stretching before turning would give
    // 248.
    const Point origin = child.currentMatrix.Apply(0, 0), below = child.currentMatrix.Apply(0, 1);
    EXPECT_NEAR(origin.x, 250, 1e-9);
    EXPECT_NEAR(origin.y, 50, 1e-9);
    EXPECT_NEAR(below.x, 246, 1e-9);
}

TEST_F(Pages, StripsFollowThePointerAndRollOn) {
    Show(Node("strip", "100,100,0", "strip"));
    Bind("strip");
    UIX_Instance& strip = *page->Child("strip");
    strip.dragBox_dragActive = true;
    strip.dragBox_maxX = 1000;
    double moved = 0;
    strip.dragBox_CB = [&](double change) { moved += change; };
    Update(1);

    Stage::pointerMoved.Send(110, 100);
    Stage::pointerDown.Send();
    Stage::pointerMoved.Send(106, 100);
    EXPECT_EQ(strip.dragBox_x, 0);  // an unsteady hand
    Stage::pointerMoved.Send(100, 100);
    // Only the move from 106 to 100 counts; the 4 units before it aren't made up for.
    EXPECT_EQ(strip.dragBox_x, 6);
    Stage::pointerUp.Send();
    // After the release the strip rolls on by itself, and the drag is no click although the strip
    // is a button.
    Update(60);
    EXPECT_EQ(clicked, "");
    EXPECT_GT(strip.dragBox_x, 20);
    // The callback gets changes, not places, so their sum must match the strip's place.
    EXPECT_EQ(moved, strip.dragBox_x);

    // Stopped at dragBox_maxX; the callback hears only of the part that was really moved.
    page->SetDragBoxPosHorizontal(strip, 5000);
    EXPECT_EQ(strip.dragBox_x, 1000);
    EXPECT_EQ(moved, 1000);
    Click(100, 100);
    Update(11);
    EXPECT_EQ(clicked, "strip ");
}

TEST_F(Pages, NodesPopUpAfterTheirDelay) {
    Show(Node("late", "0,0,0") + Node("button", "0,0,0"));
    UIX_Instance& node = *page->Child("late");
    page->gameObjects.AddInstance(&node).InitAppear(3);
    // Nothing shows for 19 updates, the 20th begins the growth, and after 49 it is complete.
    Update(19);
    EXPECT_EQ(node.alpha, 0);
    EXPECT_EQ(node.scaleX, 0.1);
    Update(1);
    EXPECT_GT(node.alpha, 0);
    Update(29);
    EXPECT_EQ(node.alpha, 1);
    EXPECT_EQ(node.scaleX, 1);
}

TEST_F(Pages, TextsAreTypedLetterByLetter) {
    Show(Node("text", "0,0,0"));
    UIX_Instance& text = *page->Child("text");
    text.SetText("Größe");
    page->gameObjects.AddInstance(&text).InitTeletype(0);
    // The numbers add up: the first letter comes with update 4, the others follow every 3, so the
    // fifth is there at 16. Letters count and not bytes, since ö and ß take two bytes each in
    // UTF-8.
    for (auto [updates, written] :
         {std::pair(3, ""), {1, "G"}, {3, "Gr"}, {3, "Grö"}, {6, "Größe"}, {9, "Größe"}}) {
        Update(updates);
        EXPECT_EQ(text.GetText(), written);
    }
}

TEST_F(Pages, TheCountdownSaysGoOnceAndLeaves) {
    Show(Node("countdown", "0,0,0"));
    UIX_Instance& node = *page->Child("countdown");
    int goes = 0;
    page->gameObjects.AddInstance(&node).InitCountdown([&] { ++goes; });
    // Added up these are updates 30, 60 and 89. The 90th says go, and 120 later the node is
    // hidden.
    for (auto [updates, frame] : {std::pair(30, 0), {30, 1}, {29, 2}}) {
        Update(updates);
        EXPECT_EQ(node.frame, frame);
    }
    EXPECT_EQ(goes, 0);
    Update(1);
    EXPECT_EQ(goes, 1);
    Update(119);
    EXPECT_TRUE(node.visible);
    Update(1);
    EXPECT_FALSE(node.visible);
    EXPECT_EQ(goes, 1);
}
