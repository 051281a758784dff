// What the game asks of outside services, as stand-ins for them write it down.
#include "LicPackage/Lic.h"
#include "LicPackage/adverts/AdHolder.h"
#include "LicPackage/adverts/LicAds.h"
#include "LicPackage/scores/Leaderboards.h"
#include "MobileSpecificPackage/AdMediator.h"
#include "MobileSpecificPackage/MobileSpecific.h"
#include "UIPackage/screens/UI_LevelComplete.h"
#include "game/LevelResults.h"
#include "level/Levels.h"
#include "online/WholeGame.h"
#include "platform/display/Display.h"
#include "platform/services/Extensions.h"

namespace {

using Texts = std::vector<std::string>;
using enum Advert::Event;

// One log is shared by all the recording services, so a comparison also checks the order of calls
// between different services.
Texts calls;

// Taking the calls empties the log. Entries that a test leaves behind would turn up in the next
// comparison, even in another test.
Texts TakeCalls() {
    return std::exchange(calls, {});
}

struct RecordingAdvert : Advert {
    std::string name;
    // A test turns this off to act as a network that has no advert to show.
    bool ready = true;
    void Fetch() override { calls.push_back("fetch " + name); }
    bool IsReady() override { return ready; }
    void Show() override { calls.push_back("show " + name); }
};

struct RecordingNetwork : AdNetwork {
    explicit RecordingNetwork(std::string networkName) : name(std::move(networkName)) {}
    void Start(const std::string&, int flags) override {
        // The flags are joined to the name without a space, so flags 1 for "heyzap" are logged as
        // "start heyzap1".
        calls.push_back("start " + name + std::to_string(flags));
    }
    std::shared_ptr<Advert> NewAdvert(Advert::Kind kind, const std::string&) override {
        // The advert is shared between the caller and this map, which lets a test change its
        // readiness or fire its events later. Asking again for the same kind replaces the entry.
        const auto advert = adverts[kind] = std::make_shared<RecordingAdvert>();
        advert->name = name;
        return advert;
    }

    std::string name;
    std::map<Advert::Kind, std::shared_ptr<RecordingAdvert>> adverts;
};

struct RecordingPrompt : RatePrompt {
    bool IsSupported() override { return true; }
    void Create(const std::string&, const Wording& wording, std::array<int, 3>) override {
        calls.push_back(wording.title);
    }
    void IncrementEvent() override { calls.push_back("rate"); }
};

struct RecordingSharing : SocialSharing {
    bool loggedIn = false;
    bool IsSupported() override { return true; }
    bool IsFacebookAuthenticated() override { return loggedIn; }
    void AuthenticateWithFacebook(const std::string& permission) override { calls.push_back(permission); }
    void ShowFeedDialog(const Post& post) override { calls.push_back(post.name); }
    bool IsTweetSheetAvailable() override { return true; }
    void ShowTweetSheet(const std::string& text) override { calls.push_back(text); }
};

struct RecordingStatistics : PortalStatistics {
    std::function<void()> finishLoading;
    void Load(const std::string& address, const std::function<void()>& loaded) override {
        calls.push_back(address);
        // The callback is kept and not run, so the test decides when loading ends. Each further
        // load overwrites it.
        finishLoading = loaded;
    }
    void Submit(const std::string& name, double) override { calls.push_back(name); }
    bool IsGuest() override { return false; }
    std::string GetUserName() override { return "Ann"; }
};

struct RecordingScoreboard : ScoreboardWidget {
    std::function<void()> close;
    void Load(const std::string&, const std::function<void(const ClipPtr&)>& loaded) override {
        // This widget reports itself loaded before Load returns. The name of the clip is what the
        // test later looks for on the stage.
        loaded(DisplayClip::Make("scoreboard"));
    }
    void Start(const std::string&, const std::string& gameKey) override { calls.push_back(gameKey); }
    void SetUpPanel(const std::function<void()>& closed) override { close = closed; }
    void OpenSubmitPanel(int score) override { calls.push_back("submit " + std::to_string(score)); }
    void OpenListPanel() override { calls.push_back("list"); }
};

struct RecordingBrowserAdverts : BrowserAdverts {
    ClipPtr content = DisplayClip::Make();
    std::function<void()> finish;
    ClipPtr MakeContentAdvert(const std::string&) override { return content; }
    // Only the size is logged, and the end of the advert is left for the test to call.
    void ShowPreGameAdvert(DisplayClip&, const std::string&, const std::string& size,
                           const std::function<void()>& finished) override {
        calls.push_back(size);
        finish = finished;
    }

    std::function<void(DisplayClip&)> playerLoaded;
    ClipPtr LoadPreRollPlayer(const std::string& address,
                              const std::function<void(DisplayClip&)>& loaded) override {
        calls.push_back(address);
        playerLoaded = loaded;
        return content;
    }
    // The settings are logged in encoded form, so one string checks their names, values and order.
    void ConnectPreRollPlayer(const Form& settings) override { calls.push_back(settings.Encode()); }
    void UnloadPreRollPlayer() override { calls.push_back("unload"); }
};

struct RecordingTable : ScoreTable {
    void Load(const std::string&, const std::string& digest,
              const std::function<void(const ClipPtr&)>& loaded) override {
        calls.push_back(digest);
        loaded(DisplayClip::Make("table"));
    }
    void Start(const std::string& tableName, const std::string& userName, int userId, int score,
               bool) override {
        // User name, id and score go into one entry, such as "best Ann 42 77".
        calls.push_back(tableName + " " + userName + " " + std::to_string(userId) + " " +
                        std::to_string(score));
    }
};

struct RecordingPush : PushService {
    bool allowed = false;
    bool IsSupported() override { return true; }
    bool AreNotificationsAvailable() override { return allowed; }
    void Start(const std::string& key, const std::string& secret, const std::string& sender,
               std::array<bool, 3>) override {
        calls.insert(calls.end(), {key, secret, sender});
    }
};

// Puts recording services in place before a test starts the game or the mobile part, so that
// start-up already finds them. The heyzap network is also kept as a member because tests reach
// into its adverts.
class Phone : public WholeGame {
protected:
    void SetUp() override {
        Extensions::heyzap = heyzap;
        Extensions::appSponsor = std::make_shared<RecordingNetwork>("sponsor");
        Extensions::adBuddiz = std::make_shared<RecordingNetwork>("buddiz");
        Extensions::ratePrompt = std::make_shared<RecordingPrompt>();
    }

    std::shared_ptr<RecordingNetwork> heyzap = std::make_shared<RecordingNetwork>("heyzap");
};

TEST_F(Phone, ResultsGiveTheNetworksTheirTurnsAndLaterStagesCountForTheRatePrompt) {
    Start();
    ASSERT_TRUE(Reaches("title"));
    // The order matters here: the rate prompt comes first, the sponsor is fetched without a start
    // call, and the other two networks are started before they are asked for an advert.
    EXPECT_EQ(TakeCalls(), (Texts{"Please Rate Ridgeburn", "fetch sponsor", "start heyzap1", "fetch heyzap",
                                  "start buddiz0", "fetch buddiz"}));
    LevelResults::wasSuccessful = true;
    for (Levels::currentIndex = 0; Levels::currentIndex < 4; ++Levels::currentIndex)
        UI::StartTransitionImmediate("levelcomplete");
    // The stages with index 0 to 3 go round the networks: heyzap, buddiz, sponsor, then heyzap
    // again. Only the last of them, index 3, also counts for the rate prompt.
    EXPECT_EQ(TakeCalls(), (Texts{"show heyzap", "show buddiz", "show sponsor", "show heyzap", "rate"}));

    // Back from the shop; then two turns; then one that is lost.
    Levels::currentIndex = 0;
    UI_LevelComplete::dontShowAd = true;
    heyzap->adverts[Advert::Kind::Interstitial]->ready = false;
    // Of the four results the first uses up dontShowAd, the next two go to buddiz and sponsor, and
    // the fourth falls to heyzap, which is not ready, so nothing is shown in its place. The index
    // stays at 0, so the rate prompt is not counted.
    for (int i = 0; i < 4; ++i) UI::StartTransitionImmediate("levelcomplete");
    // Once the game has the focus again, the sponsor's next advert is fetched, which is the last
    // entry below.
    ScriptedInput::Focus(true);
    Frames(1);
    EXPECT_EQ(TakeCalls(), (Texts{"show buddiz", "show sponsor", "fetch sponsor"}));
}

TEST_F(Phone, ARewardWaitsForARealOutcomeAndIsToldOnce) {
    MobileSpecific::Init();
    const auto tell = [](bool earned, const std::string& detail) {
        calls.push_back((earned ? "earned " : "lost ") + detail);
    };
    // Drops what the initialisation logged, so that only the reward calls are compared.
    TakeCalls();
    AdMediator::ShowRewardAd(tell);
    MobileSpecific::Heyzap_ShowIncentivized(tell);
    for (Advert::Event event : {Available, FetchFailed, IncentiveCompleted, Hidden})
        heyzap->adverts[Advert::Kind::Rewarded]->onEvent(event, "it");
    // Two requests lead to one show, and "lost " with no detail is told before any event has come.
    // Afterwards only IncentiveCompleted reaches the caller, as "earned it"; the other three
    // events tell it nothing.
    EXPECT_EQ(TakeCalls(), (Texts{"lost ", "show heyzap", "fetch heyzap", "earned it", "fetch heyzap"}));

    for (Advert::Event event : {Available, FetchFailed, Hidden})
        heyzap->adverts[Advert::Kind::Interstitial]->onEvent(event, "");
    // For the interstitial, the three events together cause a single fetch and no outcome is told.
    EXPECT_EQ(TakeCalls(), (Texts{"fetch heyzap"}));

    RecordingAdvert& video = *heyzap->adverts[Advert::Kind::Rewarded];
    // Here the video's handler is called directly and not through the advert's own event hook,
    // with the same single fetch as a result.
    for (Advert::Event event : {Available, FetchFailed, Hidden})
        MobileSpecific::HeyzapVideoAdEventCB(video, event);
    EXPECT_EQ(TakeCalls(), (Texts{"fetch heyzap"}));
    for (bool ready : {true, false}) {
        video.ready = ready;
        // Availability follows the advert's own readiness each time it is asked and is not
        // remembered.
        EXPECT_EQ(MobileSpecific::Heyzap_IsIncentivizedAvailable(), ready);
    }
}

TEST(Sharing, APostComesAgainAfterTheLogIn) {
    const auto sharing = std::make_shared<RecordingSharing>();
    Extensions::socialSharing = sharing;
    const auto post = MobileSpecific::CreateFacebookFeedObject("post", "", "", "");
    // Neither this post nor the message after it leaves an entry, because sharing has not been
    // initialised yet.
    MobileSpecific::FacebookFeed(post);
    MobileSpecific::PostTwitter("too early");
    MobileSpecific::InitSocialSharing();
    MobileSpecific::PostTwitter("no log-in");
    // Without a log-in this only asks for the "basic_info" permission; the post itself has to
    // wait. The message before it needed no log-in and went out at once.
    MobileSpecific::FacebookFeed(post);
    sharing->loggedIn = true;
    // The event is fired twice and "post" is logged twice, so the waiting post is not forgotten
    // after the first log-in.
    for (int i = 0; i < 2; ++i) sharing->onFacebookEvent(SocialSharing::Event::LoggedIn);
    EXPECT_EQ(TakeCalls(), (Texts{"no log-in", "basic_info", "post", "post"}));
}

TEST(PortalStatistics, ComeOnlyFromThePortalAndHearNothingUntilTheyAreLoaded) {
    const auto statistics = std::make_shared<RecordingStatistics>();
    Extensions::portalStatistics = statistics;
    Services::Override("drumvaleSite", "https://portal");
    Services::Override("drumvaleInterface", "https://portal/usual");
    LicDef::licensor = LicDef::LICENSOR_DRUMVALE;
    // Only an address on the portal's own host is taken over. In the first the host merely begins
    // like the portal's, and in the second "portal" is the user part before the "@", so both fall
    // back to the usual address. The third is used as it stands.
    for (std::string named : {"https://portal.evil/a", "https://portal@evil/a", "https://portal/other"}) {
        // The named address travels inside the query of another one and has to be escaped to
        // arrive whole.
        Services::Override("hostingPage", "https://portal/game?api_path=" + Form::Escape(named));
        Lic::InitFromMain();
    }
    // A statistic sent before loading has ended is dropped and not kept for later: "early" never
    // appears in the log. Until then the player counts as a guest with a fixed name, whatever the
    // service would say.
    Lic::Drumvale_SubmitStat(1, "early");
    EXPECT_TRUE(Lic::Drumvale_IsGuest());
    EXPECT_EQ(Lic::Drumvale_GetUserName(), "UserName");
    statistics->finishLoading();
    EXPECT_FALSE(Lic::Drumvale_IsGuest());
    EXPECT_EQ(Lic::Drumvale_GetUserName(), "Ann");
    Lic::Drumvale_SubmitStat(2, "highscore");
    EXPECT_EQ(TakeCalls(),
              (Texts{"https://portal/usual", "https://portal/usual", "https://portal/other", "highscore"}));
}

TEST(Scoreboard, LiesOverTheGameOnceItIsLoadedAndUntilItIsClosed) {
    const auto widget = std::make_shared<RecordingScoreboard>();
    Extensions::scoreboardWidget = widget;
    LicDef::InitFromPreloader(Display::Root());
    // Nothing is loaded yet, so this score is lost, and the log holds no "submit 1".
    Lic::SubmitScore_Peltrix(1);
    Lic::InitHighScores_Peltrix();
    Lic::SubmitScore_Peltrix(2, [] { calls.push_back("closed"); });
    EXPECT_TRUE(Display::Root()->Child("scoreboard"));
    // Closing takes the widget off the stage and runs the callback given with the score. Viewing
    // the list afterwards puts it back.
    widget->close();
    EXPECT_FALSE(Display::Root()->Child("scoreboard"));
    Lic::ViewScore_Peltrix();
    EXPECT_TRUE(Display::Root()->Child("scoreboard"));
    EXPECT_EQ(TakeCalls(), (Texts{"ridgeburn-bike-racing", "submit 2", "closed", "list"}));
}

TEST(OutsideAdverts, ThePreGameServiceEndsThePreloaderOnce) {
    const auto adverts = std::make_shared<RecordingBrowserAdverts>();
    Extensions::browserAdverts = adverts;
    LicDef::InitFromPreloader(Display::Root());
    // The test does not choose an edition, so every one of them gets this kind of advert.
    for (LicSku& sku : LicDef::skus) sku.adtype = LicDef::ADTYPE_MOCHI;
    LicAds::ShowAd([] { calls.push_back("go on"); });
    Stage::RunFrame();
    EXPECT_EQ(TakeCalls(), (Texts{"800x512"}));
    // The service may report its end twice, but the game must go on only once.
    for (int i = 0; i < 2; ++i) adverts->finish();
    EXPECT_EQ(TakeCalls(), (Texts{"go on"}));
    EXPECT_FALSE(LicAds::intro);
}

TEST(OutsideAdverts, ThePreRollPlayerGetsItsSettingsOnceItIsLoadedAndStaysSixSeconds) {
    const auto adverts = std::make_shared<RecordingBrowserAdverts>();
    Extensions::browserAdverts = adverts;
    Services::Override("prerollPlayer", "https://player/");
    Services::Override("prerollPublisherCode", "code");
    // The test counts on time passing with the frames it runs, which lets six seconds be checked
    // in a loop.
    Stage::UseFrameClock();
    LicDef::InitFromPreloader(Display::Root());
    for (LicSku& sku : LicDef::skus) sku.adtype = LicDef::ADTYPE_EPICGAMEADS;
    LicAds::ShowAd([] { calls.push_back("go on"); });
    EXPECT_EQ(TakeCalls(), (Texts{"https://player/"}));

    const ClipPtr player = adverts->content->AddClip("player", 30, 40);
    adverts->playerLoaded(*player);
    // The player stands at 30, 40 inside the service's clip, and that offset must be made up for
    // so that its origin falls on the advert box.
    EXPECT_EQ(player->LocalToGlobal({}), LicAds::intro->Child("adBox")->LocalToGlobal({}));
    EXPECT_EQ(TakeCalls(),
              (Texts{"publisherCode=code&gameId=1&refURL=&bgSolid=0&bgColor=0&fadeIN=1&fadeFrames=24"}));

    // The loop stops at the first logged call, and the bound keeps it finite if none comes.
    for (int frame = 0; frame < 1000 && calls.empty(); ++frame) Stage::RunFrame(false);
    // The tolerance accepts 5999 to 6201 ms, so going on clearly before six seconds fails.
    EXPECT_NEAR(Stage::Milliseconds(), 6100, 101);
    LicAds::unloadEpicGameAds();
    EXPECT_EQ(TakeCalls(), (Texts{"go on", "unload"}));
}

TEST(MakersTable, KnowsNoIdOfAGuestAndKeepsThePointerFromTheGame) {
    Extensions::scoreTable = std::make_shared<RecordingTable>();
    Services::Override("scoreTableDigest", "digest");
    LicDef::InitFromPreloader(Display::Root());
    for (const std::string user : {"Ann", "Guest"}) {
        // Name and id are read from the address of the hosting page. Both rounds carry the id 42,
        // but for "Guest" it is passed on as 0.
        Services::Override("hostingPage", "https://page/?userid=42&username=" + user);
        Leaderboards::LoadQuorvel("best", 77);
    }
    DisplayClip& table = *Display::Root()->Child("table");
    EXPECT_EQ(table.LocalToGlobal({}), (Point{200, 56}));
    for (EventType type : {EventType::MouseDown, EventType::Click}) {
        // Both listeners would log "heard", yet one entry is expected, so one of the two events is
        // stopped before it reaches a listener added later.
        table.On(type, [](DisplayEvent&) { calls.push_back("heard"); });
        DisplayEvent event{type};
        table.Send(event);
    }
    EXPECT_EQ(TakeCalls(), (Texts{"digest", "best Ann 42 77", "digest", "best Guest 0 77", "heard"}));
}

TEST(Push, StartsOnlyWhereNotificationsAreAllowed) {
    const auto push = std::make_shared<RecordingPush>();
    Extensions::pushService = push;
    const Texts settings{"pushApplicationKey", "pushSecret", "pushSenderNumber"};
    // Each setting has its own name as its value, so the log shows that the three arrive in the
    // right order.
    for (const std::string& name : settings) Services::Override(name, name);
    // Notifications are not allowed yet, so this first call logs nothing, and the three entries
    // come from the second.
    MobileSpecific::InitPushService();
    push->allowed = true;
    MobileSpecific::InitPushService();
    EXPECT_EQ(TakeCalls(), settings);
}

TEST(OutsideAdverts, AnInterstitialIsHandedBackWhenItsAdvertIsRemoved) {
    const auto adverts = std::make_shared<RecordingBrowserAdverts>();
    Extensions::browserAdverts = adverts;
    AdHolder::items = {std::make_shared<AdItem>(AdItem{.type = AdItem::Type::intersitial})};
    AdHolder::AddAd(*Display::Root());
    EXPECT_TRUE(adverts->content->IsOnStage());
    // The advert's holder is expected as the last child of the root. It is fetched before the
    // removal because it could not be found there afterwards.
    const ClipPtr holder = Display::Root()->Children().back();
    AdHolder::RemoveAd(*Display::Root());
    EXPECT_FALSE(holder->IsOnStage());
    // The service still holds its clip, so the removal must detach it from its parent as well as
    // take the holder off the stage.
    EXPECT_FALSE(adverts->content->Parent());
}

}  // namespace
