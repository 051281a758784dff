// The best scores of all players, from the score service of data/Services.xml, and the maker's awards and
// tables.
#pragma once
#include <array>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

class Leaderboards {
public:
    // The best first. A request that fails, or whose reply isn't a list of scores, never calls back. Every
    // reply goes to the callback of its kind that was given last.
    using Callback = std::function<void(const std::vector<double>& scores)>;
    static void GetTopScore(Callback callback);
    static void GetTopScores(Callback callback);  // twenty

    // Dormant: nothing in the game calls these.
    static void PostScore_SCOREOID(int score, const std::string& userName);

    // On the maker's site, for the user whom the hosting page names.
    static void QuorvelSubmitAward(const std::string& awardIdentifier);
    static void LoadQuorvel(const std::string& tableName, int score);  // lays the table over the game

    // What an award or a board is called at the maker's site and at the game services of phones.
    struct Names {
        std::string_view quorvel, googleplay, ios;
    };
    static constexpr std::array<Names, 6> achievementDefs{{
        {"ostrevan_medal1", "RidgeburnAwardNo01", "medal1"},
        {"ostrevan_medal2", "RidgeburnAwardNo02", "medal2"},
        {"ostrevan_medal3", "RidgeburnAwardNo03", "medal3"},
        {"ostrevan_medal4", "RidgeburnAwardNo04", "medal4"},
        {"ostrevan_medal5", "RidgeburnAwardNo05", "medal5"},
        {"ostrevan_medal6", "RidgeburnAwardNo06", "medal6"},
    }};
    static constexpr Names boardDef0{"", "RidgeburnBoardNo01", "highscore"};
    static constexpr std::array<Names, 3> leaderboardDefs{boardDef0, boardDef0, boardDef0};
    static std::string ANDROID_APP_ID();  // the game's own name there

    // No game service is connected: these only look up what they would send to. None for a number outside the
    // table, and while `enable` is off.
    static const Names* SubmitAchievement(int index = 0);
    static const Names* ShowLeaderboard(int index = 0);
    static const Names* SubmitScore(int score, int index = 0);
    inline static bool enable = true;
};
