// The screen before the game: a bar, the edition's logo and, in some editions, an advert, which stays for 6
// seconds. Then it offers a button to go on, or goes on by itself.
#pragma once
#include <functional>
#include <string>

#include "LicPackage/LicSku.h"
#include "platform/display/DisplayClip.h"

class LicAds {
public:
    // Shows the edition's kind of the screen, and calls back once when that is done; at once when it has
    // none. The screen stays on the stage until RemovePreloaderStuff.
    static void ShowAd(std::function<void()> callback);
    static void RemovePreloaderStuff();

    // The kinds: without an advert, with the catalogue's, and with that of one of three outside services.
    static void ShowNoAd();
    static void ShowQuorvelAd();
    static void ShowCPMStarAd();
    static void ShowMochiAd_Preload();  // the service ends the screen
    static void ShowMochiAd();
    static void MochiAdFinished();
    static void ShowEpicGameAd();

    // From this screen, links carry the referral in every edition.
    static void MainLogoButton(const ClipPtr& logos);
    static void AuthorButton(const ClipPtr& button);
    static void DoLink(const std::string& address);

    // What the screen uses of LicDef and Utils; each does as it does there.
    static const LicSku& GetCurrentSku();
    static double ScaleTo(double outA, double outB, double inA, double inB, double v);
    static int RandBetweenInt(int low, int high);
    static double LimitNumber(double low, double high, double v);

    inline static ClipPtr intro;  // the screen

    // How much of the game is there. A program on a disk is whole from its start.
    inline static double loadedFraction = 1;

    // Dormant: nothing in the game calls these.
    static void unloadEpicGameAds();
    static void AddButton(const ClipPtr& button, std::function<void(DisplayEvent&)> clicked);

    // Each does as it does in Lic and LicDef.
    static void RemoveMainLogoButton(const ClipPtr& logos);
    static void Link_Quorvel();
    static int GetLicensor();
    static const LicSku* GetSku(int id);
};
