/*
 * Asks the score service for the best scores, and sends awards and scores to the maker's site. A
 * request for scores stores its callback in a variable of this file, and AskService posts the form
 * with the game's keys added. ReadScores then turns the reply into numbers, and HandOver gives
 * them to the callback that is stored at that moment. The functions for phones' game services only
 * look up names in the tables of the header.
 */
#include "LicPackage/scores/Leaderboards.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <span>
#include <utility>

#include "LicPackage/LicDef.h"
#include "LicPackage/buttons/LicUI.h"
#include "core/Defs.h"
#include "core/Numbers.h"
#include "core/ScreenSize.h"
#include "core/Services.h"
#include "platform/services/Extensions.h"
#include "platform/web/Http.h"
#include "platform/web/Json.h"

namespace {

constexpr double largestScore = 1e12;  // more digits than a button has room for

Leaderboards::Callback GetTopScore_CB, GetTopScores_CB;

std::string SCOREOID_API_KEY() {
    return Services::Get("scoreApiKey");
}

std::string SCOREOID_GAME_ID() {
    return Services::Get("scoreGameId");
}

// `read` makes a Value of the reply, and `answered` gets the result, which is empty when there is
// none. The form is a copy, so adding the keys in front of its fields leaves the caller's own form
// as it was.
template <class Value>
void AskService(std::string_view path, Form form, Http::Reader<Value> read, Http::Taker<Value> answered) {
    form.fields.insert(
        form.fields.begin(),
        {{"api_key", SCOREOID_API_KEY()}, {"game_id", SCOREOID_GAME_ID()}, {"response", "JSON"}});
    Http::Post(Services::GetPage("scoreHost", path), form, read, std::move(answered));
}

// A number, or a text that is one.
std::optional<double> ReadScore(const Json& value) {
    const std::string text = value.Text().value_or("");
    const std::optional<double> score = text.empty() ? value.Number() : TextToNumber(text);
    // The limit itself is refused, and so is NaN, as it compares false with everything. Negative
    // scores pass.
    return score && std::abs(*score) < largestScore ? score : std::nullopt;
}

using Scores = std::vector<double>;

// An entry that can't be read is left out. None when that leaves nothing of a list.
template <int most>
std::optional<Scores> ReadScores(const std::string& reply) {
    const std::optional<Json> list = Json::Parse(reply);
    if (!list || !list->IsList()) return std::nullopt;
    Scores scores;
    // The service's order is kept, and entries past `most` are ignored even if it sends more. Of
    // 120, 2e12 and 90 the result is 120 and 90. With a `most` of 1 only the first entry counts,
    // so if that can't be read there is no result.
    for (int i = 0; i < std::min(list->Length(), most); ++i)
        if (const auto score = ReadScore(list->Item(i).Member("Score").Member("score")))
            scores.push_back(*score);
    // A list that came empty is a valid answer and reaches the callback as no scores. One whose
    // entries all failed is not, and the callback isn't called.
    if (scores.empty() && list->Length() > 0) return std::nullopt;
    return scores;
}

// The same number limits the request and the reading of its reply, so the two can't drift apart.
template <int most>
void AskForBestScores(Http::Taker<Scores> answered) {
    AskService("api/getBestScores",
               {{{"order_by", "score"}, {"order", "desc"}, {"limit", std::to_string(most)}}},
               ReadScores<most>, std::move(answered));
}

// The callback is a copy: it may ask again, and so replace the stored one.
void HandOver(const std::optional<Scores>& scores, Leaderboards::Callback callback) {
    if (scores && callback) callback(*scores);
}

void GetTopScoreCB_SCOREOID(const std::optional<Scores>& scores) {
    HandOver(scores, GetTopScore_CB);
}

void GetTopScoresCB_SCOREOID(const std::optional<Scores>& scores) {
    HandOver(scores, GetTopScores_CB);
}

void GetTopScore_SCOREOID() {
    AskForBestScores<1>(GetTopScoreCB_SCOREOID);
}

void GetTopScores_SCOREOID() {
    AskForBestScores<20>(GetTopScoresCB_SCOREOID);
}

void ScorePosted_SCOREOID(const std::optional<Json>& reply) {
    if (reply) Leaderboards::GetTopScores(nullptr);
}

int GetUserId() {
    return ToInt(TextToNumber(LicDef::GetPageParameter("userid")));
}

// What the pointer does on the table mustn't reach the game below it.
void DummyHandler(DisplayEvent& event) {
    LicUI::StopPropagation(event);
}

void QuorvelHighscoreLoaded(const ClipPtr& table, const std::string& tableName, int score) {
    constexpr double halfSize = 200;
    LicDef::GetStage()->AddChild(table);
    // Half the table's size comes off before scaling, because the offset must grow with the table.
    // With a displayarea_w2 of 300 and a scale of 1.5, x is (300 - 200) * 1.5 = 150.
    table->x = (Defs::displayarea_w2 - halfSize) * ScreenSize::fullScreenScale;
    table->y = (Defs::displayarea_h2 - halfSize) * ScreenSize::fullScreenScale;
    ScreenSize::ScaleClip(*table);
    const std::string userName = LicDef::GetPageParameter("username");
    // A user named Guest gets id 0, whatever the page gives as "userid".
    Extensions::scoreTable->Start(tableName, userName, userName == "Guest" ? 0 : GetUserId(), score, true);
    for (EventType type : {EventType::MouseMove, EventType::MouseDown, EventType::MouseUp})
        table->On(type, DummyHandler);
}

// The result points into a static table, so nobody has to free it. The size is cast to int to keep
// the comparison signed. For the six awards 0 to 5 are valid, and 6 gives null.
const Leaderboards::Names* LookUp(std::span<const Leaderboards::Names> table, int index) {
    return Leaderboards::enable && index >= 0 && index < int(table.size()) ? &table[size_t(index)] : nullptr;
}

}  // namespace

void Leaderboards::GetTopScore(Callback callback) {
    // Stored before the request goes out, as the reply looks for its callback only here.
    GetTopScore_CB = std::move(callback);
    GetTopScore_SCOREOID();
}

void Leaderboards::GetTopScores(Callback callback) {
    GetTopScores_CB = std::move(callback);
    GetTopScores_SCOREOID();
}

void Leaderboards::PostScore_SCOREOID(int score, const std::string& userName) {
    AskService("api/createScore", {{{"username", userName}, {"score", std::to_string(score)}}}, Json::Parse,
               ScorePosted_SCOREOID);
}

void Leaderboards::QuorvelSubmitAward(const std::string& awardIdentifier) {
    const Form query{
        {{"func", "GiveAward"}, {"userid", std::to_string(GetUserId())}, {"awardident", awardIdentifier}}};
    // No taker is passed, so nothing here learns whether the award arrived.
    Http::Get(Services::GetPage("makerSite", "HighScore/HighScoreInterface.php?" + query.Encode()), nullptr);
}

void Leaderboards::LoadQuorvel(const std::string& tableName, int score) {
    // The table arrives later, so the name and the score are copied into the callback as they are
    // now.
    Extensions::scoreTable->Load(
        Services::GetPage("makerSite", "HighScore/Table"), Services::Get("scoreTableDigest"),
        [=](const ClipPtr& table) { QuorvelHighscoreLoaded(table, tableName, score); });
}

std::string Leaderboards::ANDROID_APP_ID() {
    return Services::Get("androidAppId");
}

const Leaderboards::Names* Leaderboards::SubmitAchievement(int index) {
    return LookUp(achievementDefs, index);
}

const Leaderboards::Names* Leaderboards::ShowLeaderboard(int index) {
    return LookUp(leaderboardDefs, index);
}

const Leaderboards::Names* Leaderboards::SubmitScore(int, int index) {
    return LookUp(leaderboardDefs, index);
}
