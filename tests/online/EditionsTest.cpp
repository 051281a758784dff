#include <set>

#include "LicPackage/Lic.h"
#include "LicPackage/adverts/AdHolder.h"
#include "LicPackage/adverts/LicAds.h"
#include "LicPackage/adverts/OtherGames.h"
#include "LicPackage/adverts/OtherGamesData.h"
#include "LicPackage/buttons/LicUI.h"
#include "online/WholeGame.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"
#include "shell/Game.h"

namespace {

using Texts = std::vector<std::string>;

class EveryEdition : public WholeGame, public testing::WithParamInterface<int> {};

TEST_P(EveryEdition, ReachesTheTitleByItsIntrosAndShowsItsLogo) {
    Start(GetParam());
    const LicSku& sku = LicDef::GetCurrentSku();
    Texts intros;
    for (int frame = 0; frame < 1000 && !Game::main; ++frame) {
        Frames(1);
        if (Lic::intro && (intros.empty() || intros.back() != Lic::intro->name))
            intros.push_back(Lic::intro->name);
        if (!LicAds::intro || Lic::intro || !LicAds::intro->Child("buttonSkipCPMStarAd")->visible) continue;
        EXPECT_EQ(Stage::Milliseconds() >= 6000, sku.adtype == LicDef::ADTYPE_CPMSTAR);
        Click({400, 400});
    }
    ASSERT_TRUE(Reaches("title"));
    Texts wanted{sku.introName, sku.secondaryIntroName};
    std::erase(wanted, "");
    EXPECT_EQ(intros, wanted);
    EXPECT_FALSE(LicAds::intro);

    Texts logos;
    for (const auto& logo : Node("logos").childInstances)
        if (logo->visible && logo->GetInstanceName() != "sorbend") logos.push_back(logo->GetInstanceName());
    EXPECT_EQ(logos, sku.mainLogoName.empty() ? Texts() : Texts{sku.mainLogoName});
}

INSTANTIATE_TEST_SUITE_P(All, EveryEdition,
                         testing::Values(0, 1, 2, 4, 5, 6, 7, 8, 9, 11, 12, 13, 14, 15, 16, 18, 19, 20));

// Clips without a window.
class EditionClips : public testing::Test {
protected:
    void Use(int edition) {
        for (const char* site : {"makerSite", "broskSite", "drumvaleSite", "partnerPortal"})
            Services::Override(site, std::string("http://") + site);
        Desktop::browser = [this](const std::string& address) { opened.push_back(address); };
        LicDef::licensor = edition;
        LicDef::InitFromPreloader(Display::Root());
    }
    static void Send(DisplayClip& clip, EventType type) {
        DisplayEvent event{type};
        clip.Send(event);
    }

    Texts opened;
    const std::string referral = "haref=ridgeburn&src=spon&cm=ridgeburn";
};

TEST_F(EditionClips, AReferralBeginsAQueryOrGoesOnWithIt) {
    Use(LicDef::LICENSOR_MOBILE);
    Lic::DoLink("http://a/");
    LicAds::DoLink("http://a/?b=1");
    Use(LicDef::LICENSOR_DRUMVALE);
    Lic::DoLink("http://a/");
    Lic::DoLink("");
    Lic::DoLinkDrumvaleExtra("http://a/?b=1", "page", "&c=2");
    EXPECT_EQ(opened, (Texts{"http://a/", "http://a/?b=1&" + referral, "http://a/?" + referral,
                             "http://a/?b=1&" + referral + "&c=2"}));
}

TEST_F(EditionClips, APanelShowsDifferentGamesInTheFirstPlacesAndOpensTheirPages) {
    Use(LicDef::LICENSOR_MOBILE);
    const ClipPtr panel = OtherGames::GetOtherGamesClip(32), art = ClipLibrary::Create("otherGamesClip");
    std::set<std::pair<double, double>> places;
    for (const OtherGamesData::Game& game : OtherGamesData::GetGamesList()) {
        DisplayClip& button = *panel->Child(game.button);
        ASSERT_EQ(button.visible, game.select) << game.name;
        if (!button.visible) continue;
        places.insert({button.x, button.y});
        EXPECT_LE(button.y, art->Child("game32")->y);
        Send(button, EventType::RollOver);
        EXPECT_TRUE(button.Child("nameHolder")->visible);
        Send(button, EventType::MouseUp);
    }
    EXPECT_EQ(places.size(), 32u);
    EXPECT_EQ(std::set(opened.begin(), opened.end()).size(), 32u);

    Use(LicDef::LICENSOR_BROSK);
    EXPECT_FALSE(OtherGames::GetOtherGamesClip());
}

TEST_F(EditionClips, APanelOffersNoGameThatLeadsNowhere) {
    Use(LicDef::LICENSOR_MOBILE);
    Services::Override("partnerPortal", "");
    const ClipPtr panel = OtherGames::GetOtherGamesClip(32);
    size_t shown = 0;
    for (const OtherGamesData::Game& game : OtherGamesData::GetGamesList()) {
        if (!panel->Child(game.button)->visible) continue;
        ++shown;
        Send(*panel->Child(game.button), EventType::MouseUp);
    }
    EXPECT_GT(shown, 4u);
    EXPECT_EQ(opened.size(), shown);

    Services::Override("makerSite", "");
    EXPECT_FALSE(OtherGames::GetOtherGamesClip(4, OtherGames::Style::Text));
}

TEST_F(EditionClips, BroskPutsItsOwnButtonInPlaceOfMoreGames) {
    Use(LicDef::LICENSOR_BROSK);
    const ClipPtr screen = DisplayClip::Make();
    Lic::MoreGamesButton(screen->AddClip("moreGames", 30, 40), "title");
    DisplayClip& container = *screen->Children().at(0);
    EXPECT_EQ(container.Child("buttonMoreGamesBrosk")->LocalToGlobal({}), (Point{30, 40}));
    EXPECT_FALSE(container.Child("moreGames"));
    Send(container, EventType::Click);
    EXPECT_EQ(opened, (Texts{"http://broskSite/arcade/"}));
}

TEST_F(EditionClips, EachButtonFollowsItsLinkAndHidesWithoutOne) {
    Services::Override("drumvaleFacebook", "http://friends/");
    const std::string prequel = "http://makerSite/games.php?game=Velmarrow&" + referral,
                      walkthrough = "http://makerSite/walkthrough.php?game=Ridgeburn&" + referral,
                      portal = "http://drumvaleSite?" + referral;
    using Bind = void (*)(const ClipPtr&);
    const std::pair<Bind, std::string> buttons[]{
        {Lic::AnimatedClipPrequelButton, prequel},
        {Lic::BarebonesClipPrequelButton, prequel},
        {Lic::AnimatedClipWalkthroughButton, walkthrough},
        {Lic::WalkthroughButton, walkthrough},
        {Lic::AuthorButton, "http://makerSite?" + referral},
        {LicAds::AuthorButton, "http://makerSite?" + referral},
        {[](const ClipPtr& clip) { Lic::AnimatedClipFacebookButton(clip, "page"); }, "http://friends/"},
        {[](const ClipPtr& clip) { Lic::AnimatedClipDownloadForYourSiteButton(clip, "page"); },
         "http://drumvaleSite/games_for_your_site?" + referral},
        {[](const ClipPtr& clip) { Lic::AnimatedClipMoreGamesButton(clip, "page"); }, portal},
        {[](const ClipPtr& clip) { Lic::ClipMoreGamesButton(clip, "page"); }, portal},
    };
    for (const auto& [bind, address] : buttons) {
        const ClipPtr linked = DisplayClip::Make(), unlinked = DisplayClip::Make();
        Use(LicDef::LICENSOR_DRUMVALE);
        bind(nullptr);
        bind(linked);
        for (EventType type : {EventType::MouseDown, EventType::MouseUp, EventType::Click})
            Send(*linked, type);
        EXPECT_EQ(std::exchange(opened, {}), Texts{address});
        Use(LicDef::LICENSOR_OSGROVE);
        bind(unlinked);
        EXPECT_FALSE(unlinked->visible) << address;
    }
}

TEST_F(EditionClips, MoreGamesGetsTheCaptionOfItsEdition) {
    const ClipPtr button = DisplayClip::Make();
    const FieldPtr caption = button->AddField("buttonName", {0, 0, 100, 20}, {}, "mine");
    Use(LicDef::LICENSOR_MOBILE);
    Lic::AnimatedClipMoreGamesButton(button, "page");
    Lic::ClipMoreGamesButton(button, "page", true);
    EXPECT_EQ(caption->GetText(), "mine");
    Lic::ResetAnimatedClipMoreGamesButton(button);
    EXPECT_EQ(std::ranges::count(Lic::moreGamesText, caption->GetText()), 1);
    Use(LicDef::LICENSOR_BROSK);
    Lic::AnimatedClipMoreGamesButton(button, "page");
    EXPECT_EQ(caption->GetText(), "BROSK");
}

TEST_F(EditionClips, ATickFollowsClicksWhileItMay) {
    const ClipPtr button = DisplayClip::Make();
    const ClipPtr tick = button->AddClip("tick");
    int clicks = 0;
    LicUI::AddAnimatedClipButton(button, [&](DisplayEvent&) { ++clicks; });
    button->State<LicUI::ButtonState>().useTick = true;
    for (auto [canClick, ticked] : {std::pair{true, true}, {true, false}, {false, false}}) {
        button->State<LicUI::ButtonState>().canClick = canClick;
        Send(*button, EventType::Click);
        EXPECT_EQ(tick->visible, ticked);
    }
    LicUI::RemoveAnimatedClipButton(button);
    Send(*button, EventType::Click);
    EXPECT_EQ(clicks, 3);
}

TEST_F(EditionClips, ALoadedAdvertStandsOnThePreloaderAndMayFillTheScreen) {
    Use(LicDef::LICENSOR_QUORVEL);
    AdHolder::pread_items = {
        std::make_shared<AdItem>(AdItem{.url = "http://advert/",
                                        .fullScreen = true,
                                        .urlLoaded = true,
                                        .picture = std::make_shared<Image>(300, 250, ~0u)})};
    LicAds::loadedFraction = 0.5;
    LicAds::ShowAd([] { FAIL(); });
    Stage::RunFrame();
    EXPECT_EQ(LicAds::intro->Child("loaderBar")->CurrentFrame(), 50);
    DisplayClip& box = *LicAds::intro->Child("adBox");
    const DisplayClip& advert = *box.Children().at(0);
    EXPECT_NEAR(advert.LocalToGlobal({}).x, 146.8, 0.01);
    EXPECT_NEAR(advert.LocalToGlobal({300, 250}).y, 467, 0.01);
    Send(box, EventType::Click);
    EXPECT_EQ(opened, (Texts{"http://advert/"}));
}

}  // namespace
