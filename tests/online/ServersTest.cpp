// The whole game against servers that answer well and badly.
#include "LicPackage/Lic.h"
#include "LicPackage/Tracking.h"
#include "LicPackage/adverts/AdHolder.h"
#include "LicPackage/scores/Leaderboards.h"
#include "UIPackage/screens/small/UI_HighScores.h"
#include "game/GameVars.h"
#include "online/WholeGame.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"
#include "platform/web/HttpWorker.h"
#include "shell/Game.h"

namespace {

const std::string catalogue = "/Ads_Ridgeburn.php", bestScores = "/api/getBestScores";

// Puts the game in front of a loopback server. The tests point settings at it and prepare its
// answers before the game starts, then compare what the server was asked with what the game shows.
class Online : public WholeGame {
protected:
    void Use(const std::string& setting) { Services::Override(setting, server.Address()); }

    // The picture goes through a file in the temporary home, as it is saved to a path and the
    // server needs its bytes.
    std::string Picture() const {
        Image(48, 46, 0xff00ff00).ToBitmap().SavePng(home / "picture.png");
        return *Files::Read(home / "picture.png");
    }
    // The plain and the mobile attributes differ on purpose: a click that opens the address made
    // from the id proves that the mobile ones were taken.
    std::string Row(const std::string& id, const std::string& content) const {
        return "<ad id='" + id + "' swfurl='" + content + "' swfurl_mobile_google='" + server.Address() +
               content + "' clickurl='http://desk/' clickurl_mobile_google='http://" + id + "/'/>";
    }
    // Waits first, so that reports still under way are counted. Category, action and label are
    // joined by spaces, so an empty label leaves a space at the end, as in "seed quorvel ".
    Texts Events() const {
        WaitForReplies();
        Texts events;
        for (const auto& request : server.Requests("/collect"))
            events.push_back(request.form.Get("ec") + " " + request.form.Get("ea") + " " +
                             request.form.Get("el"));
        return events;
    }

    LoopbackServer server;
};

TEST_F(Online, TheBestScoreStandsOnTheTitleAndLeadsToTheList) {
    Use("scoreHost");
    Services::Override("scoreApiKey", "k&y");
    server.On(bestScores, {R"([{"Score":{"score":1234}}])"});
    Start();
    ASSERT_TRUE(Reaches("title"));
    WaitForReplies();
    Frames(60);
    EXPECT_EQ(Node("buttonHighScores.textScore").GetText(), "1234");
    Click(Node("buttonHighScores"));
    ASSERT_TRUE(Reaches("highscores"));
    WaitForReplies();

    const auto requests = server.Requests();
    // One request comes from the title, which wants a single score, and one from the list, which
    // wants 20. Anything else sent to the server would break the count.
    ASSERT_EQ(requests.size(), 2u);
    EXPECT_EQ(requests[0].method, "POST");
    EXPECT_EQ(requests[0].form.Encode(),
              "api_key=k%26y&game_id=0836215904&response=JSON&order_by=score&order=desc&limit=1");
    EXPECT_EQ(requests[1].form.Get("limit"), "20");
    EXPECT_EQ(dynamic_cast<UI_HighScores&>(*UI::currentScreen).GetLines(), (Texts{"1st: 1234"}));

    // None of these holds a usable score: no entry, no array, an entry that is no object, a word,
    // and a number far beyond the range of an integer. The button has to disappear each time,
    // though it was shown before.
    for (const char* reply :
         {"[]", "{}", "[7]", R"([{"Score":{"score":"many"}}])", R"([{"Score":{"score":1e300}}])"}) {
        server.On(bestScores, {reply});
        UI::StartTransitionImmediate("title");
        WaitForReplies();
        EXPECT_FALSE(Node("buttonHighScores").visible) << reply;
    }

    // Entries without a number are left out and take up no rank: 9 is first, null and 7 are passed
    // over, and the "8", a number in quotes, becomes second.
    server.On(bestScores, {R"([{"Score":{"score":9}},{"Score":{"score":null}},7,{"Score":{"score":"8"}}])"});
    UI::StartTransitionImmediate("highscores");
    WaitForReplies();
    EXPECT_EQ(dynamic_cast<UI_HighScores&>(*UI::currentScreen).GetLines(), (Texts{"1st: 9", "2nd: 8"}));

    // Both screens have gone before their replies come.
    server.On(bestScores, {R"([{"Score":{"score":"5"}}])"});
    for (const char* screen : {"title", "highscores", "credits"}) UI::StartTransitionImmediate(screen);
    // Nothing is compared here. The late replies only have to be dealt with although the screens
    // that asked are gone.
    WaitForReplies();
}

TEST_F(Online, AdvertsAreFetchedOnceTakeTurnsAndKeepTheirOwnAddresses) {
    Use("advertHost");
    Services::Override("makerSite", "http://maker/");
    server.On(catalogue,
              {"<ads><ad id='OtherGamesText'/>" + Row("first", "/a.png") + Row("second", "/a.png") +
               "<ad id='dropped'/><pread id='before' swfurl='/a.png'/></ads>"});
    server.On("/a.png", {Picture()});
    Start();
    ASSERT_TRUE(Reaches("title"));
    WaitForReplies();
    // One request is for the catalogue and one for the picture, which the first and second adverts
    // share.
    EXPECT_EQ(server.Requests().size(), 2u);
    EXPECT_EQ(server.Requests()[0].target, catalogue + "?mobile=1");
    // The entry with the id OtherGamesText stays although it has no picture, so "second" has index
    // 2. The entry "dropped" has no picture either and is not kept.
    ASSERT_EQ(AdHolder::items.size(), 3u);
    EXPECT_EQ(AdHolder::GetAdItemByName("second"), AdHolder::items[2]);
    EXPECT_FALSE(AdHolder::GetAdItemByName("dropped"));
    const AdHolder::Item beforeTheGame = AdHolder::GetPreAdItem();

    UI::StartTransitionImmediate("levelfailed");
    Frames(60);
    const ClipPtr advert = Display::Root()->Children().back();
    // The picture is 48 wide, so the advert shows it about five times as large.
    EXPECT_NEAR(advert->Width(), 240, 6);
    for (int i = 0; i < 2; ++i) {
        ScriptedInput::Focus(true);
        Frames(1);
        WaitForReplies();
    }
    // One catalogue from the start and one for each of the two returns of the focus.
    EXPECT_EQ(server.Requests(catalogue).size(), 3u);
    EXPECT_EQ(AdHolder::pread_items.size(), 3u);  // one of each catalogue
    EXPECT_EQ(AdHolder::GetPreAdItem(), beforeTheGame);
    // The point is given in the advert's own coordinates and turned into a place on the stage,
    // because a click is made there.
    Click(advert->LocalToGlobal({100, 100}));
    EXPECT_EQ(opened, (Texts{"http://first/"}));

    UI::StartTransitionImmediate("title");
    EXPECT_FALSE(advert->IsOnStage());
    AdHolder::GetAd();
    AdHolder::GetAd();
    EXPECT_TRUE(AdHolder::GetAd()->Child("game4.nameText"));
}

TEST_F(Online, LinksAreReportedWithTheirPagesAndWithoutTheirAddresses) {
    Use("analyticsHost");
    Services::Override("makerSite", "http://maker/");
    Services::Override("makerFacebook", "http://friends/maker");
    Services::Override("gristowSite", "http://gristow");
    Start();
    ASSERT_TRUE(Reaches("title"));
    Frames(60);
    for (const char* name : {"buttonMoreGames", "logos.quorvel", "buttonFacebook"}) {
        // Each report has to arrive before the next click, otherwise their order at the server
        // would be left to chance.
        WaitForReplies();
        Click(Node(name));
    }
    WaitForReplies();
    UI::StartTransitionImmediate("credits");
    Frames(60);
    Click(Node("buttonCorlette"));
    EXPECT_EQ(opened, (Texts{"http://maker/", "http://maker/", "http://friends/maker",
                             "http://gristow/Corlette.php"}));
    EXPECT_EQ(Events(), (Texts{"seed quorvel ", "link more_games_simple DoLink_Extra_Undefined",
                               "link title mainlogo", "link page_title facebook", "link credits corlette"}));
    // Holds for the whole of each form, not just for the three fields that Events() reads.
    for (const auto& request : server.Requests())
        EXPECT_EQ(request.form.Encode().find("http"), std::string::npos);

    Tracking::LogPage("shop");
    WaitForReplies();
    EXPECT_EQ(server.Requests("/collect").back().form.Get("dp"), "/shop");
}

TEST_F(Online, TiverneGetsNameAndScoreAndNoAnalytics) {
    // Analytics get a working host, as their silence would prove nothing without one.
    Use("analyticsHost");
    Services::Override("tiverneScores", server.Address() + "/scores");
    Start(LicDef::LICENSOR_TIVERNE);
    Frames(2);
    Click({400, 400});
    ASSERT_TRUE(Reaches("title"));
    // The score is set by hand instead of being played for; the screen opened next has to send it.
    GameVars::currentScore = 77;
    UI::StartTransitionImmediate("gamecomplete");
    Frames(60);
    Node("submitScore.inputtext").SetText("Ann&Bo");
    Click(Node("submitScore.buttonSubmit"));
    // Events() also waits for the posted score, so it has to come before the requests are counted.
    EXPECT_EQ(Events(), Texts());
    ASSERT_EQ(server.Requests("/scores").size(), 1u);
    EXPECT_EQ(server.Requests("/scores")[0].form.Encode(), "score=77&username=Ann%26Bo");
    EXPECT_FALSE(Node("submitScore").visible);
}

// The game is not started here. The edition is set by hand, the panel is built from bare clips,
// and the press is sent to the button directly instead of through the pointer.
TEST_F(Online, ThePanelOfClipsPostsToTiverneAndLeavesThePlayersName) {
    Services::Override("tiverneScores", server.Address() + "/scores");
    server.On("/scores", {"ok=1"});
    LicDef::licensor = LicDef::LICENSOR_TIVERNE;
    LicDef::InitFromPreloader(Display::Root());
    const ClipPtr panel = DisplayClip::Make(), button = panel->AddClip("submit");
    const FieldPtr name = panel->AddField("name", {0, 0, 100, 20}, {});
    int submitted = 0;
    Lic::SubmitScoreButton(panel, button, name, [&] { ++submitted; });
    // The name is filled in after the button was set up, so it has to be read at the press.
    name->SetText("Ann");
    DisplayEvent press{EventType::MouseDown};
    button->Send(press);
    WaitForReplies();
    EXPECT_EQ(submitted, 1);
    EXPECT_EQ(server.Requests("/scores").at(0).form.Get("username"), "Ann");
    EXPECT_NE(GameVars::playerName, "Ann");
    EXPECT_FALSE(button->visible);
}

TEST_F(Online, APostedScoreAndAnAwardArriveWithTheirNamesEncoded) {
    Use("scoreHost");
    Use("makerSite");
    Services::Override("hostingPage", "http://page/?userid=42");
    server.On("/api/createScore", {"{}"});
    // The name contains & and =. Unencoded, it would add a second score of 9 to the form.
    Leaderboards::PostScore_SCOREOID(77, "Ann&score=9");
    Leaderboards::QuorvelSubmitAward("a&b");
    WaitForReplies();
    // The third request is for the list of best scores, which is fetched again after a score was
    // posted.
    ASSERT_EQ(server.Requests().size(), 3u);
    EXPECT_EQ(server.Requests("/api/createScore").at(0).form.Encode(),
              "api_key=&game_id=0836215904&response=JSON&username=Ann%26score%3D9&score=77");
    EXPECT_EQ(server.Requests(bestScores).at(0).form.Get("limit"), "20");
    const std::string awards = "/HighScore/HighScoreInterface.php";
    // The userid of 42 comes from the query of the hosting page set above.
    EXPECT_EQ(server.Requests(awards).at(0).target, awards + "?func=GiveAward&userid=42&awardident=a%26b");
}

// One way for a server to behave badly, applied to all services or just to the pictures of
// adverts.
struct BadServer {
    const char* name;
    LoopbackServer::Answer answer;
    // The request is still open when the game begins, so the test must not wait for its end.
    bool neverEnds = false;
    // The catalogue is then a good one, as the game would not ask for the picture otherwise.
    bool onlyForPictures = false;
};

// GoogleTest finds this by the type of its argument and uses it to print the parameter of a test.
void PrintTo(const BadServer& bad, std::ostream* out) {
    *out << bad.name;
}

// The header of a picture of 60000 x 60000.
const std::string hugePicture(
    "\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\xea\x60\0\0\xea\x60\x08\x06\0\0\0....\0\0\0\0IDAT", 41);

// "Endless" sends 65536 brackets again and again without a pause, yet it is not marked as never
// ending: the game has to break it off itself, or WaitForReplies would fail. The huge picture is a
// mere header; its pixels would take 14.4 billion bytes at four bytes each.
const BadServer badServers[] = {
    {"Silent", {.silent = true}, true},
    {"Dripping", {.body = "<", .repeatEveryMs = 1000}, true},
    {"Failing", {.body = "<ads><ad id='Prequel'/></ads>", .status = 500}},
    {"Endless", {.body = std::string(1 << 16, '['), .repeatEveryMs = 0}},
    {"Garbled", {.body = "[{<ads><ad id="}},
    {"RedirectingToAFile", {.status = 302, .location = "file:///etc/passwd"}},
    {"WithAHugePicture", {.body = hugePicture}, false, true},
    {"WithASilentPicture", {.silent = true}, true, true},
};

class BadServers : public Online, public testing::WithParamInterface<BadServer> {};

TEST_P(BadServers, NeverKeepThePlayerFromTheTitle) {
    const BadServer& bad = GetParam();
    for (const char* host : {"advertHost", "scoreHost", "analyticsHost"}) Use(host);
    for (const std::string& path : Texts{catalogue, bestScores, "/collect", "/a.png"})
        server.On(path, bad.answer);
    // Has to follow the loop, since it replaces the bad answer given to the catalogue there.
    if (bad.onlyForPictures) server.On(catalogue, {"<ads>" + Row("picture", "/a.png") + "</ads>"});
    Start();
    ASSERT_TRUE(PassFramesUntil([] { return Game::main != nullptr; }));
    // Counted on the clock of the frames: a server that does not answer may hold up the preloader
    // for about three seconds.
    EXPECT_LT(Stage::Milliseconds(), 3100);
    if (bad.neverEnds) {
        // Shows that the game went on without the reply instead of having received one.
        EXPECT_TRUE(Http::IsBusy());
    }
    ASSERT_TRUE(Reaches("title"));
    if (!bad.neverEnds) WaitForReplies();
    EXPECT_FALSE(Node("buttonHighScores").visible);
    // Without a usable advert there is still a clip to place on a screen, but an empty one.
    EXPECT_EQ(AdHolder::GetAd()->Width(), 0);
}

INSTANTIATE_TEST_SUITE_P(All, BadServers, testing::ValuesIn(badServers));

// It would take an hour otherwise.
TEST(Quitting, GivesUpWhatIsUnderWay) {
    LoopbackServer server;
    server.On("/", {.silent = true});
    ASSERT_TRUE(Curl::Load());
    // Declared after the server and therefore destroyed before it. The test ends when the worker's
    // destructor returns, which has to drop the request instead of sitting out its time.
    HttpWorker worker;
    worker.Add({1, server.Address() + "/", std::nullopt, {.milliseconds = 3600000}});
    // Makes sure that the request has reached the server and is really under way when the worker
    // is destroyed.
    ASSERT_TRUE(PassFramesUntil([&] { return !server.Requests().empty(); }));
}

}  // namespace
