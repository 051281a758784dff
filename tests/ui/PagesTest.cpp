// Live pages: their nodes, their buttons and how they move.
#include "AudioPackage/Audio.h"
#include "MobileSpecificPackage/MobileSpecific.h"
#include "platform/SoundDevice.h"
#include "ui/PageFixture.h"

TEST_F(Pages, DrawTheirNodesFromTheBackAndComponentsInTheirOwnOrder) {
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
    for (double scale : {1.0, 0.9667, 0.9333, 0.9, 0.9143, 0.9286, 0.9429, 0.9571, 0.9714, 0.9857, 1.0}) {
        EXPECT_EQ(clicked, "");
        Update(1);
        EXPECT_NEAR(page->Child("button")->currentMatrix.m[0], scale, 0.0001);
    }
    EXPECT_EQ(clicked, "button ");

    Click(100, 100);
    Update(5);
    Click(100, 100);  // begins the press again
    Update(10);
    EXPECT_EQ(clicked, "button ");
    Update(20);
    EXPECT_EQ(clicked, "button button ");
}

TEST_F(Pages, ClicksGoToTheFrontmostButtonThatCanBePressed) {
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
    UIX::AddAnimatedButton(page->Child("button"), [this](UIX_Instance&) {
        UIX::StopPage(*page);
        page = UIX::StartPage("page");
    });
    Update(1);
    Click(100, 100);
    Click(200, 100);
    Update(20);
    EXPECT_EQ(clicked, "");          // a stopped page clicks no more
    UIX::PressHardwareBackButton();  // its button is gone
    Update(20);
    EXPECT_EQ(clicked, "");
}

TEST_F(Pages, TakeNoClicksWhileAnotherLiesInFront) {
    Show(Node("button", "100,100,0"));
    UIX::StopPage(*page);
    const auto overlay = UIX::StartPage_Overlay("page");
    UIX::AddAnimatedButton(overlay->Child("button"), [this](UIX_Instance&) { clicked += "overlay "; });
    const auto draw = [&](int times) {
        for (int i = 0; i < times; ++i) overlay->RenderWithoutReset();
    };
    draw(1);
    page = UIX::StartPage("page");
    Update(1);
    Click(100, 100);
    UIX::StopPage(*page);
    draw(11);
    EXPECT_EQ(clicked, "");
    Click(100, 100);
    draw(11);
    EXPECT_EQ(clicked, "overlay ");
    UIX::StopPage_Overlay();
}

TEST_F(Pages, HearNoReleaseOfAPressThatBeganOnAnother) {
    Show(Node("button", "100,100,0"));
    UIX::StopPage(*page);
    const auto overlay = UIX::StartPage_Overlay("page");
    UIX::AddAnimatedButton(overlay->Child("button"), [this](UIX_Instance&) { clicked += "overlay "; });
    overlay->RenderWithoutReset();
    Stage::pointerMoved.Send(100, 100);

    Stage::pointerDown.Send();
    page = UIX::StartPage("page");  // opens under the thumb
    Bind("button");
    Update(1);
    Stage::pointerUp.Send();
    Update(11);

    Stage::pointerDown.Send();
    UIX::StopPage(*page);  // and closes under it
    Stage::pointerUp.Send();
    for (int i = 0; i < 11; ++i) overlay->RenderWithoutReset();
    EXPECT_EQ(clicked, "");
    UIX::StopPage_Overlay();
}

TEST_F(Pages, FadeEveryNodeFromWhereItIs) {
    Show(Node("button", "100,100,0", "pair"));
    page->Child("button")->alpha = 0.5;
    page->StartTransitionIn();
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
    EXPECT_EQ(strip.dragBox_x, 6);
    Stage::pointerUp.Send();
    Update(60);
    EXPECT_EQ(clicked, "");
    EXPECT_GT(strip.dragBox_x, 20);
    EXPECT_EQ(moved, strip.dragBox_x);

    page->SetDragBoxPosHorizontal(strip, 5000);
    EXPECT_EQ(strip.dragBox_x, 1000);
    EXPECT_EQ(moved, 1000);
    Click(100, 100);
    Update(11);
    EXPECT_EQ(clicked, "strip ");
}

TEST_F(Pages, NamesAreTypedIntoAField) {
    Show(Node("field", "100,100,0", "field") + Node("button", "200,100,0"));
    Bind("field");
    Bind("button");
    UIX_Instance& field = *page->Child("field");
    field.SetText("YOUR NAME");
    Update(1);
    const struct {
        std::vector<std::string_view> presses;
        const char* text;
    } cases[] = {
        {{"A", "B", "C", "\b"}, "AB"},
        {{"\b", " BA", "7"}, "AB 7"},
        {{"ABCDEFGHIJ", "KLMNOPQ", "R"}, "ABCDEFGHIJKLMNOP"},
        {{"A", "\rB", "C"}, "AB"},
        {{"A", "\x1b", "B"}, ""},
    };
    for (const auto& [presses, text] : cases) {
        Click(100, 100);
        for (std::string_view keys : presses) Press(keys);
        EXPECT_EQ(field.GetText(), text);
    }

    Click(100, 100);
    Stage::keyDown.Send('A');
    Update(5);  // a key that is held counts once
    Click(400, 400);
    Press("B");
    Click(200, 100);
    Press("C");
    Update(11);
    EXPECT_EQ(field.GetText(), "AB");
    EXPECT_EQ(clicked, "button ");
}

TEST_F(Pages, TheBackKeyPressesTheButtonThatTheScreenNames) {
    MobileSpecific::Init();
    Show(Node("back", "100,100,0"));
    Bind("back");
    UIX::SetHardwareBackButton(page->Child("back"));
    for (int key : {KeyReader::KEY_MOBILE_BACK, KeyReader::KEY_BACKSPACE, KeyReader::KEY_ESCAPE}) {
        Stage::keyDown.Send(key);
        Update(11);
    }
    EXPECT_EQ(clicked, "back back ");
}

TEST_F(Pages, AHoveredButtonShinesAndShowsItsHint) {
    Show(Node("info", "100,100,0", "parts"));
    UIX_Instance& button = *page->Child("info");
    UIX::AddInfoButton(&button, "one", "two");
    Update(1);
    Stage::pointerMoved.Send(100, 100);  // pages don't follow the pointer
    EXPECT_FALSE(button.Child("popup")->visible);

    button.MouseOver();
    Update(3);
    EXPECT_TRUE(button.Child("popup")->visible);
    EXPECT_EQ(button.Child("text2")->GetText(), "two");
    EXPECT_NEAR(button.Child("text2")->render_colorMultiply[1], 1.5, 0.2);

    button.MouseOut();
    Update(1);
    EXPECT_FALSE(button.Child("text2")->visible);
    EXPECT_EQ(button.render_colorMultiply[1], 1);
}

TEST_F(Pages, TicksChangeAtOnceAndMuteButtonsWhenThePressIsOver) {
    SoundDevice::OpenForRecording();
    Audio::InitOnce();
    Show(Node("tick", "100,100,0", "parts") + Node("effects", "200,100,0", "parts") +
         Node("music", "300,100,0", "parts"));
    UIX::AddTickButton(page->Child("tick"), {}, true);
    UIX::AddAnimatedSFXMuteButton(page->Child("effects"));
    UIX::AddAnimatedMusicMuteButton(page->Child("music"));
    Update(1);
    Click(100, 100);
    EXPECT_FALSE(page->Child("tick.tick")->visible);

    Click(300, 100);
    Update(11);
    EXPECT_TRUE(Audio::IsMuteMusic() && !Audio::IsMuteSFX());
    EXPECT_TRUE(page->Child("music.toggleIcon")->visible);
    Click(200, 100);
    Update(11);
    EXPECT_TRUE(!Audio::IsMuteMusic() && Audio::IsMuteSFX());
    EXPECT_TRUE(page->Child("effects.toggleIcon")->visible);
}

TEST_F(Pages, KeepTheirOwnPadLinks) {
    Show(Node("a", "0,0,0") + R"(<dpad from="a" right="b"/><dpad from="b" left="a"/>)");
    EXPECT_EQ(page->dPadCurrent, "a");
    page->SetDpadControls("a", "up", "", "down", "");
    ASSERT_EQ(page->dPadControls.size(), 2u);
    EXPECT_EQ(page->GetDPadControl("a")->GetByIndex(UIX_DpadControl::DIR_DOWN), "down");
    EXPECT_EQ(UIX::GetPageDefByName("page")->GetDpadControlByFromName("a")->right, "b");
}

TEST_F(Pages, AddedNodesLieInFrontOfAll) {
    Show(Node("near", "0,0,-5"));
    page->AddDynamicInstanceFromXML(Node("", "7,0,1000", "pair"), "added");
    EXPECT_EQ(page->pageInstance->childInstances.back().get(), page->Child("added"));
    EXPECT_EQ(page->Child("added")->x, 7);
    EXPECT_NE(page->Child("added.front"), nullptr);
}
