/*
 * Checks what the game's editions show, link to and hide. One suite starts the whole game for each
 * listed edition and steps it frame by frame to the title. The other works on bare clips: a test
 * picks an edition with Use, binds or builds buttons, sends them events by hand and compares the
 * addresses which the browser hook gathered in opened. The edition, the services and the browser
 * hook are global, so Use has to come before the binding, and an address blanked by a test stays
 * blank only until the next Use sets it again.
 */
#include <set>
#include <tuple>

#include "LicPackage/Lic.h"
#include "LicPackage/adverts/AdHolder.h"
#include "LicPackage/adverts/LicAds.h"
#include "LicPackage/adverts/OtherGames.h"
#include "LicPackage/adverts/OtherGamesData.h"
#include "LicPackage/buttons/LicUI.h"
#include "LicPackage/scores/Leaderboards.h"
#include "MobileSpecificPackage/AdMediator.h"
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
    // The bound ends the loop even if Game::main is never set, so a stuck edition cannot hang the
    // run here.
    for (int frame = 0; frame < 1000 && !Game::main; ++frame) {
        Frames(1);
        // An intro stays up for many frames, so a name is noted only when it differs from the last
        // one, which leaves one entry per intro in playing order.
        if (Lic::intro && (intros.empty() || intros.back() != Lic::intro->name))
            intros.push_back(Lic::intro->name);
        if (!LicAds::intro || Lic::intro || !LicAds::intro->Child("buttonSkipCPMStarAd")->visible) continue;
        // The comparison works both ways: with CPMStar adverts the skip button must not be seen
        // before 6000 ms, and with other kinds it must be seen earlier than that.
        EXPECT_EQ(Stage::Milliseconds() >= 6000, sku.adtype == LicDef::ADTYPE_CPMSTAR);
        Click({400, 400});
    }
    ASSERT_TRUE(Reaches("title"));
    Texts wanted{sku.introName, sku.secondaryIntroName};
    // An edition may leave either intro name empty, and such a name must not be waited for.
    std::erase(wanted, "");
    EXPECT_EQ(intros, wanted);
    EXPECT_FALSE(LicAds::intro);

    Texts logos;
    // The "sorbend" clip is not counted. What else is visible must be exactly the main logo, or
    // nothing where the edition names none.
    for (const auto& logo : Node("logos").childInstances)
        if (logo->visible && logo->GetInstanceName() != "sorbend") logos.push_back(logo->GetInstanceName());
    EXPECT_EQ(logos, sku.mainLogoName.empty() ? Texts() : Texts{sku.mainLogoName});
}

// The numbers have gaps at 3, 10 and 17, so a plain range would not do, and a new edition runs
// here only once it is added to the list.
INSTANTIATE_TEST_SUITE_P(All, EveryEdition,
                         testing::Values(0, 1, 2, 4, 5, 6, 7, 8, 9, 11, 12, 13, 14, 15, 16, 18, 19, 20));

// Clips without a window.
class EditionClips : public testing::Test {
protected:
    // Each site gets an address made of its own key, so an expected link shows which service it
    // came from. The edition is chosen before InitFromPreloader runs. The list of opened addresses
    // is not emptied, so a test that calls this in a loop has to take the addresses out itself.
    void Use(int edition) {
        for (const char* site : {"makerSite", "broskSite", "drumvaleSite", "partnerPortal"})
            Services::Override(site, std::string("http://") + site);
        Desktop::browser = [this](const std::string& address) { opened.push_back(address); };
        LicDef::licensor = edition;
        LicDef::InitFromPreloader(Display::Root());
    }
    // The event goes straight to the clip, so no stage, pointer position or frame is needed.
    static void Send(DisplayClip& clip, EventType type) {
        DisplayEvent event{type};
        clip.Send(event);
    }

    Texts opened;
    const std::string referral = "haref=ridgeburn&src=spon&cm=ridgeburn";
};

TEST_F(EditionClips, AReferralBeginsAQueryOrGoesOnWithIt) {
    Use(LicDef::LICENSOR_MOBILE);
    // In the mobile edition this call leaves the address bare, while the one from LicAds adds the
    // referral. An address without a query gets it after "?", and one with "?b=1" after "&".
    Lic::DoLink("http://a/");
    LicAds::DoLink("http://a/?b=1");
    Use(LicDef::LICENSOR_DRUMVALE);
    Lic::DoLink("http://a/");
    // An empty address opens nothing, which is why five calls give four entries.
    Lic::DoLink("");
    Lic::DoLinkDrumvaleExtra("http://a/?b=1", "page", "&c=2");
    EXPECT_EQ(opened, (Texts{"http://a/", "http://a/?b=1&" + referral, "http://a/?" + referral,
                             "http://a/?b=1&" + referral + "&c=2"}));
}

TEST_F(EditionClips, APanelShowsDifferentGamesInTheFirstPlacesAndOpensTheirPages) {
    Use(LicDef::LICENSOR_MOBILE);
    // The second clip is a fresh copy of the artwork, kept to read the original places from, since
    // the panel may have moved its buttons.
    const ClipPtr panel = OtherGames::GetOtherGamesClip(32), art = ClipLibrary::Create("otherGamesClip");
    std::set<std::pair<double, double>> places;
    for (const OtherGamesData::Game& game : OtherGamesData::GetGamesList()) {
        DisplayClip& button = *panel->Child(game.button);
        ASSERT_EQ(button.visible, game.select) << game.name;
        if (!button.visible) continue;
        places.insert({button.x, button.y});
        // In the untouched artwork game32 marks the lowest row allowed for 32 games, so no shown
        // button may stand below it, whichever games were picked.
        EXPECT_LE(button.y, art->Child("game32")->y);
        Send(button, EventType::RollOver);
        EXPECT_TRUE(button.Child("nameHolder")->visible);
        Send(button, EventType::MouseUp);
    }
    // Sets drop duplicates, so 32 entries in each prove that no two games share a place or a page.
    EXPECT_EQ(places.size(), 32u);
    EXPECT_EQ(std::set(opened.begin(), opened.end()).size(), 32u);

    Use(LicDef::LICENSOR_BROSK);
    EXPECT_FALSE(OtherGames::GetOtherGamesClip());
}

TEST_F(EditionClips, APanelOffersNoGameThatLeadsNowhere) {
    Use(LicDef::LICENSOR_MOBILE);
    // This comes after Use, which would fill the address in again. Games that depend on the portal
    // must now be hidden, and each one still shown must open exactly one page.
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

    // With the maker's site blank as well, no panel is made at all and the result is null.
    Services::Override("makerSite", "");
    EXPECT_FALSE(OtherGames::GetOtherGamesClip(4, OtherGames::Style::Text));
}

TEST_F(EditionClips, BroskPutsItsOwnButtonInPlaceOfMoreGames) {
    Use(LicDef::LICENSOR_BROSK);
    const ClipPtr screen = DisplayClip::Make();
    Lic::MoreGamesButton(screen->AddClip("moreGames", 30, 40), "title");
    // The button is looked for in a container that now stands on the screen. The clip that was
    // handed in is no longer in it, and the new button has its origin at the old clip's 30, 40.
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
    // The lambdas capture nothing and so convert to the plain function pointer, which lets the
    // calls that also need a page name share one table with those that take only a clip.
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
        // A null clip has to be accepted and must open nothing.
        bind(nullptr);
        bind(linked);
        // The table does not say which event a button acts on, so a full press is sent, and
        // exactly one address must come of it.
        for (EventType type : {EventType::MouseDown, EventType::MouseUp, EventType::Click})
            Send(*linked, type);
        EXPECT_EQ(std::exchange(opened, {}), Texts{address});
        // This edition has no address for these buttons, so binding has to hide a clip that was
        // visible until then.
        Use(LicDef::LICENSOR_OSGROVE);
        bind(unlinked);
        EXPECT_FALSE(unlinked->visible) << address;
    }
}

TEST_F(EditionClips, ANameShowsWithoutALinkAndThenTakesNoPress) {
    for (const int edition : {LicDef::LICENSOR_QUORVEL, LicDef::LICENSOR_SORBEND_QUORVEL}) {
        for (const bool isLinked : {true, false}) {
            Use(edition);
            if (!isLinked) Services::Override("makerSite", "");
            // Use has already run this with the site filled in; it runs again so that the edition
            // is also set up with the blank address.
            LicDef::InitFromPreloader(Display::Root());
            UIX_Instance besideTheScore, studio;
            Lic::UIX_SponsorLogoQuorvel(&besideTheScore, "generic");
            Lic::UIX_Name(&studio, Services::Get("makerSite"), "credits", "studio");
            for (const UIX_Instance* name : {&besideTheScore, &studio}) {
                EXPECT_TRUE(name->visible);
                // Losing the link takes away only the press, while the name itself stays in sight.
                EXPECT_EQ(name->button_canPress, isLinked);
            }
            const ClipPtr author = DisplayClip::Make();
            Lic::AuthorButton(author);
            Send(*author, EventType::Click);
            EXPECT_TRUE(author->visible);
            EXPECT_EQ(author->useHandCursor, isLinked);
            // The flag counts as 1 or 0 here: one address with a link and none without. The
            // exchange empties the list for the next round.
            EXPECT_EQ(std::exchange(opened, {}).size(), isLinked);
        }
    }
    Use(LicDef::LICENSOR_MOBILE);
    UIX_Instance besideTheScore;
    Lic::UIX_SponsorLogoQuorvel(&besideTheScore, "generic");
    EXPECT_FALSE(besideTheScore.visible) << "another's edition";
}

TEST_F(EditionClips, TheMakersPagesOpenOnlyWhereItsSiteIsSet) {
    const std::string home = "http://makerSite/?gamereferral=ridgeburn";
    const std::pair<void (*)(), std::string> links[]{
        {Lic::Link_Quorvel, home},
        {LicAds::Link_Quorvel, home},
        {Lic::Link_QuorvelRegister, "http://makerSite/login.php"},
        {Lic::UIX_MobileGamesButtonClicked_All, "http://makerSite/mobile.php?" + referral},
    };
    for (const auto& [follow, address] : links) {
        Use(LicDef::LICENSOR_QUORVEL);
        follow();
        Services::Override("makerSite", "");
        // The second call follows the same link with the site blank and must add nothing, so a
        // single address is expected. Use restores the site for the next row.
        follow();
        EXPECT_EQ(std::exchange(opened, {}), Texts{address});
    }
}

TEST_F(EditionClips, WhatNoEditionOffersIsHidden) {
    Use(LicDef::LICENSOR_DRUMVALE);
    const ClipPtr scores = DisplayClip::Make();
    Lic::PlayWithScoresButton(nullptr);
    Lic::PlayWithScoresButton(scores);
    EXPECT_FALSE(scores->visible);

    UIX_Instance sequel, walkthrough;
    Lic::UIX_SequelButton(&sequel, "page");
    Lic::UIX_WalkthroughButton(&walkthrough);
    EXPECT_FALSE(sequel.visible);
    EXPECT_TRUE(walkthrough.visible) << "this edition has one";
    Use(LicDef::LICENSOR_OSGROVE);
    // The same instance is used again: it was visible a moment ago, so this call must be what
    // hides it.
    Lic::UIX_WalkthroughButton(&walkthrough);
    EXPECT_FALSE(walkthrough.visible);
}

TEST_F(EditionClips, TheHelpersAndLookUpsGiveWhatTheyAreAskedFor) {
    Use(LicDef::LICENSOR_BROSK);
    const auto absent = std::nullopt;
    std::vector order{1, 2, 3};
    // Every answer is held as a double so that one loop can compare them all: flags become 0 or 1,
    // and a pointer comparison gives 1 when it holds.
    const std::tuple<const char*, double, double> answers[]{
        {"edition", LicAds::GetLicensor(), LicDef::LICENSOR_BROSK},
        {"another edition", LicAds::GetSku(LicDef::LICENSOR_MOBILE)->id, LicDef::LICENSOR_MOBILE},
        {"number", AdHolder::XML_GetAttrNumber("2.5", 7), 2.5},
        {"no number", AdHolder::XML_GetAttrNumber(absent, 7), 7},
        {"whole number", AdHolder::XML_GetAttrInt("-3", 7), -3},
        {"no whole number", AdHolder::XML_GetAttrInt(absent, 7), 7},
        {"flag", AdHolder::XML_GetAttrBoolean("yes", true), 0},
        {"no flag", AdHolder::XML_GetAttrBoolean(absent, true), 1},
        {"the catalogue's draw", AdHolder::RandBetweenInt(4, 4), 4},
        {"the panel's draw", OtherGames::RandBetweenInt(4, 4), 4},
        {"a shuffle without swaps", AdMediator::ShuffleOrder(order, 0).front(), 1},
        {"the last award", Leaderboards::SubmitAchievement(5) == &Leaderboards::achievementDefs[5], 1},
        {"the last board", Leaderboards::ShowLeaderboard(2) == &Leaderboards::leaderboardDefs[2], 1},
        {"no such board", Leaderboards::SubmitScore(0, 3) == nullptr, 1},
    };
    for (const auto& [what, given, wanted] : answers) EXPECT_EQ(given, wanted) << what;
    // An attribute that is present but empty stays empty, and only an absent one gets the
    // fallback. The sum is therefore "" and "none".
    EXPECT_EQ(AdHolder::XML_GetAttrString("", "else") + AdHolder::XML_GetAttrString(absent, "none"), "none");

    const ClipPtr logos = DisplayClip::Make();
    const ClipPtr logo = logos->AddChild(ClipLibrary::Create("preloader")->Child("quorvelBtn"));
    int clicks = 0;
    LicAds::AddButton(logo, [&clicks](DisplayEvent&) { ++clicks; });
    Send(*logo, EventType::Click);
    EXPECT_EQ(clicks, 1);
    LicAds::RemoveMainLogoButton(logos);
    EXPECT_FALSE(logo->visible);
}

TEST_F(EditionClips, TheVisibleBoundsLeaveOutWhatIsClear) {
    const ClipPtr clip = DisplayClip::Make();
    const ClipPtr clear = clip->AddClip("clear", -10, -20), solid = clip->AddClip("solid", 5, 5);
    for (const ClipPtr& box : {clear, solid}) {
        box->graphics.Rect(0, 0, 30, 40);
        box->graphics.SetColour(0xff0000);
        box->graphics.Fill();
    }
    clear->alpha = 0;
    const Rectangle seen = AdHolder::getVisibleBounds(*clip);
    // The bounds are counted from the corner of the whole clip, the clear box included. That
    // corner lies at -10, -20, so the solid box at 5, 5 starts at 5 + 10 = 15 and 5 + 20 = 25. The
    // size is that of the solid box alone.
    EXPECT_EQ((Point{seen.x, seen.y}), (Point{15, 25}));
    EXPECT_EQ((Point{seen.width, seen.height}), (Point{30, 40}));
}

TEST_F(EditionClips, MoreGamesGetsTheCaptionOfItsEdition) {
    const ClipPtr button = DisplayClip::Make();
    const FieldPtr caption = button->AddField("buttonName", {0, 0, 100, 20}, {}, "mine");
    Use(LicDef::LICENSOR_MOBILE);
    Lic::AnimatedClipMoreGamesButton(button, "page");
    Lic::ClipMoreGamesButton(button, "page", true);
    // In the mobile edition neither binding touches the caption; only the reset below replaces it.
    EXPECT_EQ(caption->GetText(), "mine");
    Lic::ResetAnimatedClipMoreGamesButton(button);
    // The caption may be any one of the list, so the test asks that it occurs there exactly once.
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
    // The first click shows the tick and the second takes it away. The third comes with canClick
    // off and leaves it as it was.
    for (auto [canClick, ticked] : {std::pair{true, true}, {true, false}, {false, false}}) {
        button->State<LicUI::ButtonState>().canClick = canClick;
        Send(*button, EventType::Click);
        EXPECT_EQ(tick->visible, ticked);
    }
    LicUI::RemoveAnimatedClipButton(button);
    Send(*button, EventType::Click);
    // The callback ran for all three clicks, even the one with canClick off, so that flag holds
    // back the tick and not the call. The click after the removal is not counted.
    EXPECT_EQ(clicks, 3);
}

TEST_F(EditionClips, AClipMakesTheCallOfItsLastButtonOnly) {
    using Add = void (*)(const ClipPtr& clip, LicUI::Callback clicked);
    // The two wrappers give both ways of adding a button the same signature, so the loops below
    // can try all four orders.
    const Add animated = [](const ClipPtr& clip, LicUI::Callback clicked) {
        LicUI::AddAnimatedClipButton(clip, std::move(clicked));
    };
    const Add threeFrames = [](const ClipPtr& clip, LicUI::Callback clicked) {
        LicUI::AddClipButton(clip, std::move(clicked));
    };
    for (const Add first : {animated, threeFrames}) {
        for (const Add second : {animated, threeFrames}) {
            const ClipPtr button = DisplayClip::Make();
            std::string calls;
            first(button, [&](DisplayEvent&) { calls += "first "; });
            second(button, [&](DisplayEvent&) { calls += "second "; });
            for (EventType type : {EventType::MouseDown, EventType::MouseUp, EventType::Click})
                Send(*button, type);
            // The later button replaces the earlier one even when the two are of different kinds,
            // and a full press still makes only one call.
            EXPECT_EQ(calls, "second ");
        }
    }
}

TEST_F(EditionClips, ALoadedAdvertStandsOnThePreloaderAndMayFillTheScreen) {
    Use(LicDef::LICENSOR_QUORVEL);
    // The advert enters the list already loaded and with its picture, so the test has no download
    // to wait for.
    AdHolder::pread_items = {
        std::make_shared<AdItem>(AdItem{.url = "http://advert/",
                                        .fullScreen = true,
                                        .urlLoaded = true,
                                        .picture = std::make_shared<Image>(300, 250, ~0u)})};
    LicAds::loadedFraction = 0.5;
    // The callback fails the test if it runs, since the preloader must not end while half is
    // loaded.
    LicAds::ShowAd([] { FAIL(); });
    Stage::RunFrame();
    // A loaded fraction of 0.5 puts the bar on frame 50.
    EXPECT_EQ(LicAds::intro->Child("loaderBar")->CurrentFrame(), 50);
    DisplayClip& box = *LicAds::intro->Child("adBox");
    const DisplayClip& advert = *box.Children().at(0);
    // The two figures fit a picture of 300 by 250 enlarged 1.688 times to 506.4 by 422 and centred
    // on 400, 256: its left edge is at 400 - 253.2 = 146.8 and its bottom at 256 + 211 = 467.
    EXPECT_NEAR(advert.LocalToGlobal({}).x, 146.8, 0.01);
    EXPECT_NEAR(advert.LocalToGlobal({300, 250}).y, 467, 0.01);
    Send(box, EventType::Click);
    EXPECT_EQ(opened, (Texts{"http://advert/"}));
}

}  // namespace
