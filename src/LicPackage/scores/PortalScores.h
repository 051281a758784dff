// Reports scores to the portals that host the game. A part of Lic. In other editions, and while a portal's
// service isn't loaded, nothing is sent.
#pragma once
#include <functional>
#include <string>

class PortalScores {
public:
    using Callback = std::function<void()>;

    // Drumvale keeps statistics by name.
    static void Drumvale_SubmitStat(double value, const std::string& name);

    // Tiverne takes a form. A post that fails never calls back.
    static void SubmitScore_Tiverne(int score, const std::string& name, Callback posted = {});

    // The score to submit.
    static int RetrieveHighScore();

protected:
    static void InitHighscores();

public:
    // Dormant: nothing in the game calls these.
    //
    // The user of Drumvale's page.
    static bool Drumvale_IsGuest();
    static std::string Drumvale_GetUserName(const std::string& defaultName = "UserName");

    // Peltrix lays a scoreboard of its own over the game, and calls back when that is closed.
    static void InitHighScores_Peltrix();
    static void SubmitScore_Peltrix(int score, Callback closed = {});
    static void ViewScore_Peltrix(Callback closed = {});
};
