// What the player sees of the edition: its intros here; its links, buttons and score services in the base
// classes.
#pragma once
#include <functional>

#include "LicPackage/LicDef.h"
#include "LicPackage/buttons/LicClipButtons.h"
#include "LicPackage/buttons/LicLinks.h"
#include "LicPackage/buttons/LicPageButtons.h"
#include "LicPackage/scores/LicScoreButtons.h"
#include "LicPackage/scores/PortalScores.h"

class Lic : public LicLinks,
            public LicPageButtons,
            public LicClipButtons,
            public PortalScores,
            public LicScoreButtons {
public:
    // Starts the portal's score service. Call before ShowIntro.
    static void InitFromMain() { InitHighscores(); }

    // Plays the edition's intros to their ends and then calls back; at once when it has none.
    static void ShowIntro(std::function<void()> callback);
    static void ShowSecondaryIntro();

    static const LicSku& GetCurrentSku() { return LicDef::GetCurrentSku(); }

    inline static ClipPtr intro;  // while one plays

    // Dormant: nothing in the game calls these.
    static int GetLicensor() { return LicDef::GetLicensor(); }
};
