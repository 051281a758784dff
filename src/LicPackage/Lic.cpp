/*
 * Plays up to two intros in a row and then runs the caller's callback. ShowIntro stores the
 * callback, and ShowSecondaryIntro takes it out once the first intro has ended or there is none.
 * Both intros go through Play, which keeps the running clip in Lic::intro.
 */
#include "LicPackage/Lic.h"

#include <utility>

#include "core/Defs.h"
#include "core/ScreenSize.h"
#include "platform/Stage.h"
#include "platform/display/ClipLibrary.h"

namespace {

std::function<void()> showSecondaryIntroCallback;

// In the middle of the design area. A click follows the link, and doesn't end it.
void Play(const std::string& name, const std::string& link, const std::string& page,
          const std::function<void()>& over) {
    const ClipPtr clip = Lic::intro = LicDef::GetStage()->AddChild(ClipLibrary::Create(name));
    // Without a clip the chain still goes on, or the callback would not be reached.
    if (!clip) return over();
    clip->x = Defs::displayarea_w2 * ScreenSize::fullScreenScale;
    clip->y = Defs::displayarea_h2 * ScreenSize::fullScreenScale;
    ScreenSize::ScaleClip(*clip);
    clip->useHandCursor = !link.empty();
    clip->On(EventType::Click, [link, page](DisplayEvent&) { Lic::DoLink(link, page); });
    clip->On(EventType::EnterFrame, [over](DisplayEvent& event) {
        if (event.currentTarget->CurrentFrame() < event.currentTarget->TotalFrames()) return;
        // The intro is cleared before over runs, because over may start the second intro and set
        // it anew.
        std::exchange(Lic::intro, nullptr)->RemoveFromParent();
        over();
    });
    clip->GotoAndPlay(1);
}

void AddIntro(const LicSku& sku, const std::function<void()>& showIntroCallback) {
    // Kept by value for the end of the intro, when it is set again before anything else goes on.
    // An introFPS of 0 leaves the rate alone.
    const double oldFrameRate = Stage::FrameRate();
    if (sku.introFPS != 0) Stage::SetFrameRate(sku.introFPS);
    Play(sku.introName, sku.linkURL, "", [oldFrameRate, showIntroCallback] {
        Stage::SetFrameRate(oldFrameRate);
        showIntroCallback();
    });

    constexpr double scaledWidth = 640;
    // Has to follow Play, which makes the clip. Bounds 320 wide give a factor of 2 on scaleY, and
    // scaleX takes the result.
    if (Lic::intro && sku.scaleIntroToStage && Defs::displayarea_w < scaledWidth)
        Lic::intro->scaleX = Lic::intro->scaleY *= scaledWidth / Lic::intro->GetBounds().width;
}

void AddSecondaryIntro(const LicSku& sku, const std::function<void()>& over) {
    Play(sku.secondaryIntroName, sku.secondaryIntroLinkURL, "secondaryintro", over);
}

}  // namespace

void Lic::ShowIntro(std::function<void()> callback) {
    showSecondaryIntroCallback = std::move(callback);
    if (GetCurrentSku().introName.empty()) return ShowSecondaryIntro();
    AddIntro(GetCurrentSku(), ShowSecondaryIntro);
}

void Lic::ShowSecondaryIntro() {
    // Taken out before use, so a second call finds a function that does nothing and can't run the
    // callback twice.
    const std::function<void()> callback = std::exchange(showSecondaryIntroCallback, [] {});
    if (GetCurrentSku().secondaryIntroName.empty()) return callback();
    AddSecondaryIntro(GetCurrentSku(), callback);
}
