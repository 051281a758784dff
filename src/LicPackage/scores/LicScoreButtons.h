// The buttons and panels that lead to score services. A part of Lic.
#pragma once
#include <functional>
#include <string>

#include "platform/display/DisplayClip.h"

class UIX_Instance;

class LicScoreButtons {
public:
    // Hidden until the score service has told the best score, which goes into its child "textScore". It leads
    // to the list.
    static void UIX_HighscoreButton(UIX_Instance* node);
    static void UIX_HighscoreButtonClicked(UIX_Instance& node);

    // A name ("inputtext") and a button ("buttonSubmit") that posts it with the score, once. Only Tiverne's
    // edition shows it.
    static void UIX_SubmitScoreButton(UIX_Instance* panel);

    inline static std::string submitScoreName = "Your Name";

    // Dormant: nothing in the game calls these.
    //
    // As UIX_SubmitScoreButton, with clips.
    static void SubmitScoreButton(const ClipPtr& panel, const ClipPtr& button, const FieldPtr& name,
                                  std::function<void()> submitted = {});
};
