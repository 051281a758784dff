// What cash buys.
#include "UIPackage/screens/UI_Shop.h"
#include "core/Utils.h"
#include "game/CarData.h"
#include "ui/ScreenFixture.h"

namespace {

class Shop : public Screens {
protected:
    static void Enter(int cash) {
        GameVars::cash = cash;
        UI::StartTransitionImmediate("shop", "title");
    }

    static void AddNode(const std::string& name, const std::string& component) {
        UI::currentScreen->pageInst->AddDynamicInstanceFromXML("<instance component=\"" + component + "\"/>",
                                                               name);
    }

    // Plays the real game, with the progress in the test's folder, and gives the highest speed of the ride.
    double Play(const std::string& script) {
        Files::Write(home / "script.txt", "home .\nconfig developer\nseed 1\nshow title\n" + script);
        const std::string pilot = "cd " + home.path + " && " + Files::ProgramFolder() + "pilot script.txt";
        EXPECT_EQ(std::system(pilot.c_str()), 0);
        double highest = 0;
        for (const std::string& piece : Utils::Split(Files::Read(home / "speeds.txt").value_or(""), '='))
            highest = std::max(highest, std::atof(piece.c_str()));
        return highest;
    }
};

}  // namespace

TEST_F(Shop, AWinBuysFourStepsOfSpeedThatAreStillThereTheNextDay) {
    const std::string ride = "race 1\ntrace speeds.txt speed\nride on\nframes 250\nride off\n";
    const std::string buy = "click button upgrade1\nframes 14\n";
    const std::string allIsSpent = R"(
        expect generic.cashText.text CASH: 0
        expect upgrade1.bars.bar4.frame 1
        expect upgrade1.bars.bar5.frame 0
        expect upgrade1.price.text $5000
        expect upgrade1.buy.visible false
    )";
    const double before = Play(ride + R"(
        tap F
        until screen levelcomplete
        frames 90
        expect btn_shop.newitem.visible true
        click button btn_shop
        until screen shop
        frames 70
    )" + buy + buy + buy + buy +
                               buy + allIsSpent + R"(
        click button buttonBack
        until screen levelcomplete
        expect btn_shop.newitem.visible false
    )");
    EXPECT_GT(Play("show shop\n" + allIsSpent + ride), before * 1.01);
}

TEST_F(Shop, SellsWhatCanBePaidUpToTheHighestLevel) {
    const struct {
        int level, cash, levelAfter, cashAfter;
        const char* price;
    } cases[] = {{0, 999, 0, 999, "$1000"},
                 {0, 1000, 1, 0, "$2000"},
                 {14, 90000, 15, 75000, ""},
                 {15, 90000, 15, 90000, ""}};
    for (const auto& [level, cash, levelAfter, cashAfter, price] : cases) {
        CarData::GetInfo(0).upgradeLevels = {0, level, 0};
        Enter(cash);
        Press("upgrade2");
        EXPECT_EQ(GameVars::cash, cashAfter);
        EXPECT_EQ(Marks("upgrade2.bars.bar", 15),
                  std::string(size_t(levelAfter), '*') + std::string(size_t(15 - levelAfter), '-'));
        EXPECT_EQ(Node("upgrade2.price").GetText(), price);
        EXPECT_FALSE(Node("upgrade2.buy").visible);
    }
}

TEST_F(Shop, TwoPressesAtOnceSpendTheCashOnce) {
    Enter(1000);
    Node("upgrade1").MouseClick();
    Press("upgrade3");
    EXPECT_EQ(GameVars::cash, 0);
    EXPECT_EQ(CarData::GetInfo(0).GetUpgradeLevel(0) + CarData::GetInfo(0).GetUpgradeLevel(2), 1);
}

TEST_F(Shop, ADoubleClickOnBackLeadsBackToo) {
    UI::StartTransitionImmediate("shop", "levelselect");
    Node("buttonBack").MouseClick();
    Update(11);
    EXPECT_EQ(Press("buttonBack"), "levelselect");
}

TEST_F(Shop, WhatWasBoughtIsThereAfterTheWindowWasClosedOnThePage) {
    Enter(5000);
    Press("upgrade3");
    StartAgain();
    EXPECT_EQ(CarData::GetInfo(0).GetLevelsString(), "0-0-1-");
    EXPECT_EQ(GameVars::cash, 4000);
}

TEST_F(Shop, APageCanOfferPaintsAndTheSideViewBikes) {
    GameVars::cols = {{255, 0, 0}, {0, 51, 0}, {0, 0, 255}};
    GameVars::numColorsUnlocked = 2;
    GameVars::numColorPickups = 3;
    Enter(45);
    for (const char* name : {"color2", "color3", "bikeColor", "upgradeButton0"})
        AddNode(name, "Component_PracticeIcon");
    AddNode("textColor", "Component_Text");
    UI_Shop& shop = Current<UI_Shop>();
    shop.InitColors();
    shop.AddUpgradeBar(GameVars::UPGRADE_CAR);
    EXPECT_EQ(Node("textColor").GetText(), "7 more pickups required for next color unlock");
    EXPECT_TRUE(Node("color3.lock").visible);

    Press("color2");
    Press("color3");
    shop.UpdateBikeColor();
    EXPECT_EQ(Node("bikeColor").colorMultiply, (UIX_Instance::Colour{0, 0.2, 0}));

    for (int i = 0; i < 3; ++i) Press("upgradeButton0");
    EXPECT_EQ(GameVars::playerBikeDefIndex, 2);
    EXPECT_EQ(GameVars::cash, 5);
}
