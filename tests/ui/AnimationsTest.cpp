// How the nodes of a page come in, move and leave.
#include "game/GameVars.h"
#include "ui/PageFixture.h"

using Animations = Pages;

// The updates add up: nothing moves for 19, the 20th is the first to show the node, and by the
// 49th it is there in full.
TEST_F(Animations, NodesPopUpAfterTheirDelay) {
    Show(Node("late", "0,0,0") + Node("button", "0,0,0"));
    UIX_Instance& node = *page->Child("late");
    page->gameObjects.AddInstance(&node).InitAppear("top", 3);
    Update(19);
    EXPECT_EQ(node.alpha, 0);
    EXPECT_EQ(node.scaleX, 0.1);
    Update(1);
    EXPECT_GT(node.alpha, 0);
    Update(29);
    EXPECT_EQ(node.alpha, 1);
    EXPECT_EQ(node.scaleX, 1);
}

// The word has five letters but seven bytes in UTF-8, so cutting it by bytes would show half a
// letter. The first letter comes with the 4th update and one more follows every third: the 7th,
// 10th, 13th and 16th. The last nine updates show that nothing is added after the end.
TEST_F(Animations, TextsAreTypedLetterByLetter) {
    Show(Node("text", "0,0,0"));
    UIX_Instance& text = *page->Child("text");
    text.SetText("Größe");
    page->gameObjects.AddInstance(&text).InitTeletype("top", 0);
    for (auto [updates, written] :
         {std::pair(3, ""), {1, "G"}, {3, "Gr"}, {3, "Grö"}, {6, "Größe"}, {9, "Größe"}}) {
        Update(updates);
        EXPECT_EQ(text.GetText(), written);
    }
}

// The frames change every 30 updates, and the start is given with the 90th. The node stays for
// another 120.
TEST_F(Animations, TheCountdownSaysGoOnceAndLeaves) {
    Show(Node("countdown", "0,0,0"));
    UIX_Instance& node = *page->Child("countdown");
    GameVars::canStart = false;
    page->gameObjects.AddInstance(&node).InitCountdown();
    for (auto [updates, frame] : {std::pair(30, 0), {30, 1}, {29, 2}}) {
        Update(updates);
        EXPECT_EQ(node.frame, frame);
    }
    EXPECT_FALSE(GameVars::canStart);
    Update(1);
    // Reads the flag and clears it at once. If the countdown gave the start a second time, the
    // last check would find it set again.
    EXPECT_TRUE(std::exchange(GameVars::canStart, false));
    Update(119);
    EXPECT_TRUE(node.visible);
    Update(1);
    EXPECT_FALSE(node.visible);
    EXPECT_FALSE(GameVars::canStart);
}

TEST_F(Animations, LeadANodeFromTheirStartToTheirEnd) {
    using Driver = UIX_GameObj;
    using Field = double UIX_Instance::*;
    // Pointers to members, so that one loop can check a different value of the node in each case.
    constexpr Field x = &UIX_Instance::x, y = &UIX_Instance::y, alpha = &UIX_Instance::alpha,
                    scaleY = &UIX_Instance::scaleY, rot = &UIX_Instance::rot;
    // Each case starts one driver and lists what its node must show. The counts run from the
    // start: {6, 1012} and {36, 200} mean six updates and then thirty more. The lambdas capture
    // nothing, which is why they fit a plain function pointer.
    const struct {
        void (*start)(Driver&);
        Field field;
        std::vector<std::pair<int, double>> values;  // after so many updates in all
    } cases[] = {
        {[](Driver& d) { d.InitAppearOld("bottom", 1); }, y, {{6, 1012}, {36, 200}}},
        {[](Driver& d) { d.InitAppearOld("right", 1); }, x, {{6, 1300}, {36, 500}}},
        {[](Driver& d) { d.InitTrophyAppear(0); }, scaleY, {{1, 0.1}, {31, 1}}},
        {[](Driver& d) { d.InitTextAppear(2); }, alpha, {{12, 0}, {72, 0.75}, {132, 1}}},
        {[](Driver& d) { d.InitTextAppear(1, 1); }, rot, {{6, 720}, {51, 360}, {96, 0}}},
        {[](Driver& d) { d.InitTextAppear(1, 2); }, alpha, {{1, 1}}},
        {[](Driver& d) { d.InitComeOnFromSide(0); }, x, {{1, 1300}, {31, 500}}},
        {[](Driver& d) { d.InitComeOnFromSide(0); }, rot, {{180, 0}, {210, 180}, {240, 360}}},
        {[](Driver& d) { d.InitLevelUnlocked(5); }, scaleY, {{30, 2}, {60, 1}}},
        {[](Driver& d) { d.InitLeaderboardItem(2); }, x, {{6, -250}, {24, 500}}},
        {[](Driver& d) { d.InitLevelCarousel(1, 3); }, x, {{60, 200}, {120, 100}}},
        {[](Driver& d) { d.InitHudInstruction(); }, alpha, {{180, 0}, {240, 1}, {420, 1}, {480, 0}}},
        {[](Driver& d) { d.InitLevelOverInstruction(); }, alpha, {{30, 0.75}, {240, 1}, {300, 0}}},
        {[](Driver& d) { d.InitDropOn(); }, y, {{10, 200 + 5 * std::cos(1)}}},
        {[](Driver& d) { d.InitTest1(); }, rot, {{45, 45}}},
    };
    // The resting place of the node: 500 and 200 come back in the table wherever a movement ends
    // at home.
    Show(Node("node", "500,200,0"));
    for (const auto& [start, field, values] : cases) {
        // A fresh clone for each case, as the drivers change the node for good. It is declared
        // before the drivers and so outlives them.
        const auto node = page->Child("node")->Clone();
        UIX_GameObjects drivers;
        start(drivers.AddInstance(node.get()));
        // A second driver without a node runs through the same updates, which would crash if it
        // touched its node unchecked.
        start(drivers.AddInstance(nullptr));
        int updates = 0;
        for (const auto& [when, value] : values) {
            // Goes on from the count reached before, so the values of a case have to be listed in
            // the order of their updates.
            for (; updates < when; ++updates) drivers.Update();
            EXPECT_NEAR(*node.*field, value, 1e-9) << "after " << when << " updates";
        }
    }
}

TEST_F(Animations, ADriverThatHasEndedHidesItsNodeAndServesTheNext) {
    Show(Node("sign", "0,0,0") + Node("next", "0,0,0"));
    UIX_GameObj& driver = page->gameObjects.AddInstance(page->Child("sign"));
    driver.InitPlaceRequirement();
    // One update short of the end, so that the next lines catch the very update at which the sign
    // goes.
    Update(269);
    EXPECT_TRUE(page->Child("sign")->visible);
    Update(1);
    EXPECT_FALSE(page->Child("sign")->visible);
    // The same address: the ended driver is used again instead of a new one being added. Whoever
    // keeps a reference to a driver may therefore find it serving another node.
    EXPECT_EQ(&page->gameObjects.AddInstance(page->Child("next")), &driver);
    // The node knows its driver too, not only the driver its node.
    EXPECT_EQ(page->Child("next")->gameObj, &driver);
}

TEST_F(Animations, TheSignOfAnAchievementDropsInAndLeaves) {
    Show(Node("sign", "0,50,0"));
    UIX_Instance& sign = *page->Child("sign");
    UIX_GameObj& driver = page->gameObjects.AddInstance(&sign);
    driver.InitAchievementsPopup(UIX_GameObj::POPUP_REST);
    Update(5);
    // Fails if either is set: at rest the sign is hidden and its driver has ended.
    EXPECT_FALSE(sign.visible || driver.active);

    // The same driver is started again, although resting has made it inactive.
    driver.InitAchievementsPopup(UIX_GameObj::POPUP_SHOW);
    Update(1);
    EXPECT_FALSE(sign.visible);
    Update(100);
    EXPECT_TRUE(sign.visible);
    // It comes to rest at the y the node was given, and leaves to 200 above that.
    EXPECT_EQ(sign.y, 50);
    driver.InitAchievementsPopup(UIX_GameObj::POPUP_LEAVE);
    Update(60);
    EXPECT_EQ(sign.y, -150);
}

TEST_F(Animations, TimelinesCallPresetsByName) {
    // The function is found by its name as text, and data becomes its argument. A preset that is
    // renamed breaks pages only when they run, not when they are compiled.
    Show(Node("node", "100,0,0") +
         R"(<timeline instance="node"><timepos time="1" func="InitAppearOld" data="left"/></timeline>)");
    page->InitTimelinesOld();
    Update(6);
    // The place to the left from which the node comes in, 600 from its own x of 100.
    EXPECT_EQ(page->Child("node")->x, -500);
}
