/*
 * Passes scores and statistics to three portals. Drumvale and Peltrix work through extensions that
 * must load first: statisticsAreLoaded and scoreboard record that, and calls made earlier are
 * dropped, not queued. Tiverne needs no loading and gets a plain form post.
 */
#include "LicPackage/scores/PortalScores.h"

#include "LicPackage/LicDef.h"
#include "core/Services.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "platform/services/Extensions.h"
#include "platform/web/Http.h"

namespace {

bool statisticsAreLoaded = false;
ClipPtr scoreboard;  // once it has loaded

// The hosting page may name another, but only on the portal's own server: the slash ends the host's name.
std::string StatisticsAddress() {
    const std::string named = LicDef::GetPageParameter("api_path"),
                      portal = Services::GetPage("drumvaleSite", "");
    // The check for an empty portal matters, because every text starts with an empty one and any
    // address would then be accepted.
    return !portal.empty() && named.starts_with(portal) ? named : Services::Get("drumvaleInterface");
}

// False while there is none.
bool SetUpScoreboard(const PortalScores::Callback& closed) {
    if (!scoreboard) return false;
    LicDef::GetStage()->AddChild(scoreboard);
    Extensions::scoreboardWidget->SetUpPanel([closed] {
        // The board leaves the stage before `closed` runs, but the pointer is kept, so it can be
        // opened again without loading.
        scoreboard->RemoveFromParent();
        if (closed) closed();
    });
    return true;
}

}  // namespace

void PortalScores::InitHighscores() {
    const int edition = LicDef::GetLicensor();
    if (edition != LicDef::LICENSOR_DRUMVALE && edition != LicDef::LICENSOR_DRUMVALE_ONSITE) return;
    // Reset first, so that a second call holds statistics back until the new connection stands.
    statisticsAreLoaded = false;
    Extensions::portalStatistics->Load(StatisticsAddress(), [] {
        Extensions::portalStatistics->Connect();
        statisticsAreLoaded = true;
    });
}

void PortalScores::Drumvale_SubmitStat(double value, const std::string& name) {
    if (!statisticsAreLoaded) return;
    Utils::print("Drumvale Stat: ", name, " ", value);
    Extensions::portalStatistics->Submit(name, value);
}

bool PortalScores::Drumvale_IsGuest() {
    // Until the statistics have loaded everyone counts as a guest, and the extension isn't asked.
    return !statisticsAreLoaded || Extensions::portalStatistics->IsGuest();
}

std::string PortalScores::Drumvale_GetUserName(const std::string& defaultName) {
    return statisticsAreLoaded ? Extensions::portalStatistics->GetUserName() : defaultName;
}

void PortalScores::SubmitScore_Tiverne(int score, const std::string& name, Callback posted) {
    // A random query makes each address differ, so that a cache doesn't answer in the server's
    // place. The address must therefore have no query of its own.
    const std::string againstCaches = "?" + std::to_string(Utils::RandBetweenInt(0, 99999));
    Http::Post(LicDef::tiverne_hiscore_url + againstCaches,
               {{{"score", std::to_string(score)}, {"username", name}}}, [posted](const HttpReply& reply) {
                   if (reply.ok && posted) posted();
               });
}

void PortalScores::InitHighScores_Peltrix() {
    Extensions::scoreboardWidget->Load(Services::Get("peltrixWidget"), [](const ClipPtr& widget) {
        scoreboard = LicDef::GetStage()->AddChild(widget);
        Extensions::scoreboardWidget->Start(LicDef::peltrixHighScore_devKey,
                                            LicDef::peltrixHighScore_gameKey);
    });
}

void PortalScores::SubmitScore_Peltrix(int score, Callback closed) {
    // While no scoreboard has loaded nothing opens, and `closed` is never called.
    if (SetUpScoreboard(closed)) Extensions::scoreboardWidget->OpenSubmitPanel(score);
}

void PortalScores::ViewScore_Peltrix(Callback closed) {
    if (SetUpScoreboard(closed)) Extensions::scoreboardWidget->OpenListPanel();
}

int PortalScores::RetrieveHighScore() {
    // The score as it stands now; nothing here compares it with an earlier best.
    return GameVars::currentScore;
}
