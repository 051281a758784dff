/*
 * Shows the best score on a button and lets the player post a score under a name. The highscore
 * button starts hidden and becomes a working button only when Leaderboards answers with a score.
 * The submit panels appear only if TakesScores agrees, start with GameVars::playerName, and hand
 * the score to Lic when pressed.
 */
#include "LicPackage/scores/LicScoreButtons.h"

#include <cmath>

#include "LicPackage/Lic.h"
#include "LicPackage/scores/Leaderboards.h"
#include "UIPackage/UI.h"
#include "UIPackage/UIX.h"
#include "core/Numbers.h"
#include "game/GameVars.h"
#include "platform/display/TextField.h"

namespace {

bool TakesScores() {
    // The edition alone isn't enough: without an address there is nowhere to post to.
    return LicDef::GetLicensor() == LicDef::LICENSOR_TIVERNE && !LicDef::tiverne_hiscore_url.empty();
}

void ShowBestScore(UIX_Instance& button, const std::vector<double>& scores) {
    button.visible = !scores.empty();
    // Leaves before front(), which must not be called on an empty list.
    if (scores.empty()) return;
    if (UIX_Instance* text = button.Child("textScore"))
        text->SetText(NumberToText(std::trunc(scores.front())));
    UIX::AddAnimatedButton(&button, Lic::UIX_HighscoreButtonClicked);
}

void SubmitFromPanel(UIX_Instance& button) {
    UIX_Instance& panel = *button.parentInst;
    // Hidden before posting, so the same panel can't be pressed twice. The button must be a direct
    // child of the panel, since its parent is what gets hidden.
    panel.visible = false;
    // Kept in GameVars, so the panel offers the same name next time. Without the field, the
    // earlier name is posted.
    if (const UIX_Instance* name = panel.Child("inputtext")) GameVars::playerName = name->GetText();
    Lic::SubmitScore_Tiverne(Lic::RetrieveHighScore(), GameVars::playerName);
}

}  // namespace

void LicScoreButtons::UIX_HighscoreButton(UIX_Instance* node) {
    if (!node) return;
    node->visible = false;
    node->SetText("");
    // The page may be gone when the reply comes, so only a weak pointer is held. If no reply
    // comes, the button stays hidden.
    Leaderboards::GetTopScore([button = node->weak_from_this()](const std::vector<double>& scores) {
        if (const auto stillThere = button.lock()) ShowBestScore(*stillThere, scores);
    });
}

void LicScoreButtons::UIX_HighscoreButtonClicked(UIX_Instance&) {
    UI::StartTransition("highscores");
}

void LicScoreButtons::UIX_SubmitScoreButton(UIX_Instance* panel) {
    if (!panel) return;
    submitScoreName = GameVars::playerName;
    panel->visible = TakesScores();
    if (!panel->visible) return;
    UIX::AddAnimatedButton(panel->Child("buttonSubmit"), SubmitFromPanel);
    if (UIX_Instance* name = panel->Child("inputtext")) {
        name->SetText(submitScoreName);
        name->mouseEnabled = name->button_canPress = true;
    }
}

void LicScoreButtons::SubmitScoreButton(const ClipPtr& panel, const ClipPtr& button, const FieldPtr& name,
                                        std::function<void()> submitted) {
    if (!panel || !button || !name) return;
    submitScoreName = GameVars::playerName;
    panel->visible = button->visible = name->visible = TakesScores();
    if (!panel->visible) return;
    name->SetText(submitScoreName);
    // The captured pointer keeps the name field alive as long as the listener.
    UI::AddAnimatedClipButton(button, [name, submitted](DisplayEvent& event) {
        event.currentTarget->visible = name->visible = false;
        submitScoreName = name->GetText();
        if (LicDef::GetLicensor() == LicDef::LICENSOR_PELTRIX)
            Lic::SubmitScore_Peltrix(Lic::RetrieveHighScore(), submitted);
        else
            Lic::SubmitScore_Tiverne(Lic::RetrieveHighScore(), submitScoreName, submitted);
    });
}
