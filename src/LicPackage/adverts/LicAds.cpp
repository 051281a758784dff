/*
 * Puts up the loading screen before the game, with an advert where the edition has one, and calls
 * back when the player may go on. ShowAd stores the callback and picks a variant; apart from the
 * one that ends through MochiAdFinished, these wait for the loading and, with an advert, for its
 * time as well. Then the continue button appears or is pressed at once. The press takes the advert
 * away and runs the callback, while the screen itself stays until RemovePreloaderStuff.
 */
#include "LicPackage/adverts/LicAds.h"

#include <utility>

#include "LicPackage/Lic.h"
#include "LicPackage/Tracking.h"
#include "LicPackage/adverts/AdHolder.h"
#include "LicPackage/buttons/LicUI.h"
#include "core/Numbers.h"
#include "core/ScreenSize.h"
#include "core/Services.h"
#include "core/Utils.h"
#include "platform/Desktop.h"
#include "platform/Stage.h"
#include "platform/display/ClipLibrary.h"
#include "platform/services/Extensions.h"

namespace {

constexpr const char* continueButton = "buttonSkipCPMStarAd";
constexpr double oneSecondMs = 1000;

std::function<void()> showAdFinishedCallback;
int cpmStarLoaderCounter = 0;  // of the two gates, loading and the advert's time, those that are passed
int cpmStarLoadTimer = 0;      // seconds for which the advert has been shown
int watcher = 0;
ClipPtr ad;
ClipPtr epicGameAds;  // what the pre-roll service loads its player into

// Does nothing when the screen is gone or has no such child, as timers and frames may still report
// after RemovePreloaderStuff.
void Show(std::string_view child, bool visible) {
    if (const ClipPtr clip = LicAds::intro ? LicAds::intro->Child(child) : nullptr) clip->visible = visible;
}

// Needs the screen to be up, so AddIntroScreenAndSetUpButtons has to run first.
DisplayClip& AdBox() {
    return *LicAds::intro->Child("adBox");
}

// Reached by a click, by editions that skip the button and by MochiAdFinished. Both values are
// emptied as they are used, so a second press neither removes nor calls anything.
void buttonSkipCPMStarAdPressed() {
    if (ad) std::exchange(ad, nullptr)->RemoveFromParent();
    if (const auto callback = std::exchange(showAdFinishedCallback, nullptr)) callback();
}

void CPMStarCompleteCallback() {
    // The order of the gates doesn't matter. With an advert the count goes from 0 to 2; without
    // one it starts at 1, and the loading alone completes it.
    if (++cpmStarLoaderCounter < 2) return;
    Show("loaderBar", false);
    Show(continueButton, true);
    if (LicAds::GetCurrentSku().skipPreloaderContinueButton) buttonSkipCPMStarAdPressed();
}

void RenderLoaderBar() {
    // The loaded fraction, 0 to 1, is spread over the frames of the bar, which start at 1.
    if (const ClipPtr bar = LicAds::intro ? LicAds::intro->Child("loaderBar") : nullptr)
        bar->GotoAndStop(ToInt(LicAds::ScaleTo(1, bar->TotalFrames(), 0, 1, LicAds::loadedFraction)));
}

void CPMStarLoadingEventCallback(DisplayEvent& event) {
    RenderLoaderBar();
    if (LicAds::loadedFraction < 1) return;
    // The watcher has to go before the gate is counted. Otherwise the next frame would count
    // loading a second time and open the way before the advert's time is up.
    event.currentTarget->Off(watcher);
    CPMStarCompleteCallback();
}

void CPMStarTimerCallback() {
    // One tick a second, and none is ordered after the last. With a fixed time of 5, the fifth
    // tick passes the gate.
    if (++cpmStarLoadTimer >= LicDef::CPMStarFixedTime) return CPMStarCompleteCallback();
    Stage::CallLater(oneSecondMs, CPMStarTimerCallback);
}

void WaitForLoading(bool andForAdvert) {
    // Without an advert, its gate counts as passed from the start.
    cpmStarLoaderCounter = andForAdvert ? 0 : 1;
    cpmStarLoadTimer = 0;
    watcher = LicDef::GetStage()->On(EventType::EnterFrame, CPMStarLoadingEventCallback);
    if (andForAdvert) Stage::CallLater(oneSecondMs, CPMStarTimerCallback);
}

void AddIntroScreenAndSetUpButtons() {
    // Stored in `intro` at once, because Show and AdBox look there.
    const ClipPtr screen = LicAds::intro = LicDef::GetStage()->AddChild(ClipLibrary::Create("preloader"));
    ScreenSize::ScaleClip(*screen);
    LicAds::MainLogoButton(screen->Child("mainLogo"));
    LicUI::AddAnimatedClipButton(screen->Child(continueButton),
                                 [](DisplayEvent&) { buttonSkipCPMStarAdPressed(); });
    LicAds::AuthorButton(screen->Child("quorvelBtn"));
    // The button is bound but hidden, so it can't be pressed until CPMStarCompleteCallback shows
    // it.
    Show(continueButton, false);
}

void PreRollPlayerLoaded(DisplayClip& oEpicContent) {
    oEpicContent.x = oEpicContent.y = 0;
    const Form oEpicUserInfo{{{"publisherCode", Services::Get("prerollPublisherCode")},
                              {"gameId", "1"},
                              {"refURL", Services::Get("hostingPage")},
                              {"bgSolid", "0"},
                              {"bgColor", "0"},
                              {"fadeIN", "1"},
                              {"fadeFrames", "24"}}};
    Extensions::browserAdverts->ConnectPreRollPlayer(oEpicUserInfo);
}

}  // namespace

void LicAds::ShowAd(std::function<void()> callback) {
    const LicSku& sku = GetCurrentSku();
    // Calls straight back without storing anything, so no screen is made and no loading is waited
    // for.
    if (sku.skipPreloader) return callback();
    showAdFinishedCallback = std::move(callback);
    // The maker's own advert goes before that of a service, if its picture has loaded by now.
    // AdHolder::InitOnce therefore has to have run well before.
    if (sku.adtype != LicDef::ADTYPE_NONE && AdHolder::IsLoadedPreAdAvailable()) return ShowQuorvelAd();
    switch (sku.adtype) {
        case LicDef::ADTYPE_MOCHI:
            return ShowMochiAd_Preload();
        case LicDef::ADTYPE_CPMSTAR:
            return ShowCPMStarAd();
        case LicDef::ADTYPE_EPICGAMEADS:
            return ShowEpicGameAd();
        default:
            return ShowNoAd();
    }
}

void LicAds::RemovePreloaderStuff() {
    if (!intro) return;
    intro->RemoveFromParent();
    // `intro` is emptied here, which makes a repeated call return at the top.
    Utils::RemoveClipEntirely(std::exchange(intro, nullptr));
}

void LicAds::ShowNoAd() {
    AddIntroScreenAndSetUpButtons();
    AdBox().visible = false;
    WaitForLoading(false);
}

void LicAds::ShowQuorvelAd() {
    AddIntroScreenAndSetUpButtons();
    if (const AdHolder::Item item = AdHolder::GetPreAdItem()) {
        // The box is handed over so that a full-screen picture can be fitted to its parent.
        ad = AdBox().AddChild(AdHolder::GetPreAdCustomClip(&AdBox()));
        AdBox().useHandCursor = !item->url.empty();
        AdBox().On(EventType::Click, [](DisplayEvent&) { AdHolder::PreAdClicked(); });
    }
    WaitForLoading(true);
}

void LicAds::ShowCPMStarAd() {
    AddIntroScreenAndSetUpButtons();
    const std::string spotId = AdHolder::ChooseSpotId(LicDef::CPMStarContentSpotIDs);
    // Kept in `ad` so that the press of the button can remove it.
    ad = AdBox().AddChild(Extensions::browserAdverts->MakeContentAdvert(spotId));
    WaitForLoading(true);
}

void LicAds::ShowEpicGameAd() {
    AddIntroScreenAndSetUpButtons();
    // This player isn't kept in `ad`, so the press leaves it alone; unloadEpicGameAds has to end
    // it.
    epicGameAds =
        Extensions::browserAdverts->LoadPreRollPlayer(Services::Get("prerollPlayer"), PreRollPlayerLoaded);
    AdBox().AddChild(epicGameAds);
    WaitForLoading(true);
}

void LicAds::unloadEpicGameAds() {
    if (std::exchange(epicGameAds, nullptr)) Extensions::browserAdverts->UnloadPreRollPlayer();
}

void LicAds::ShowMochiAd_Preload() {
    AddIntroScreenAndSetUpButtons();
    ShowMochiAd();
}

// Expects the screen to be there already. No gates are set: the service's end, reported to
// MochiAdFinished, is what leads on.
void LicAds::ShowMochiAd() {
    Extensions::browserAdverts->ShowPreGameAdvert(*LicDef::GetStage(), LicDef::MochiAdID, LicDef::MochiAdRes,
                                                  MochiAdFinished);
}

void LicAds::MochiAdFinished() {
    // The screen goes first, so the callback runs with it already off the stage.
    RemovePreloaderStuff();
    buttonSkipCPMStarAdPressed();
}

void LicAds::MainLogoButton(const ClipPtr& logos) {
    Lic::BindMainLogo(logos, [] {
        // The edition is looked up at the click. A logo without a link of its own leads to the
        // edition's site.
        const LicSku& sku = GetCurrentSku();
        DoLink(sku.mainLogoLinkURL.empty() ? sku.linkURL : sku.mainLogoLinkURL);
    });
}

void LicAds::AuthorButton(const ClipPtr& button) {
    Lic::BindAuthor(button, [] {
        // Picks one link at random and needs at least one in the list. With three links `last` is
        // 2, and the limit keeps the index within 0 to 2.
        const int last = int(LicDef::authorLinks.size()) - 1;
        DoLink(LicDef::authorLinks[size_t(LimitNumber(0, last, RandBetweenInt(0, last)))]);
    });
}

void LicAds::DoLink(const std::string& address) {
    Tracking::LogLink(address, "preloader", "mainlogo");
    // The referral is added just for opening. Logo and author links both pass here and are logged
    // under the same label.
    Desktop::OpenLink(Lic::WithReferral(address));
}
