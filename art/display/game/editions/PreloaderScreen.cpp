// The screen before the game.
#include "art/display/game/AnimatedButton.h"
#include "art/display/game/editions/LogoButtons.h"
#include "art/menus/Loading.h"
#include "art/menus/Logo.h"
#include "platform/display/ClipLibrary.h"

namespace {

// The game's name makes room for an advert.
void PlaceName(DisplayClip& screen) {
    const bool hasAdvert = screen.Child("adBox")->Width() > 0;
    DisplayClip& name = *screen.Child("name");
    name.y = hasAdvert ? 48 : 220;
    name.scaleX = name.scaleY = hasAdvert ? 0.45 : 1;
}

void BuildPreloader(DisplayClip& screen) {
    screen.area = {0, 0, 800, 512};
    Loading::DrawGround(screen.graphics);
    DrawLogo(screen.AddClip("name", 400, 220)->graphics, Loading::nameSize);
    screen.AddClip("loaderBar", 186, 376)->DrawFrames(Loading::steps, [](Canvas& canvas, int frame) {
        Loading::DrawBar(canvas, frame - 1);
    });
    screen.AddClip("adBox", 250, 96);
    AddMainLogo(screen, {84, 478});
    screen.Child("mainLogo")->scaleX = screen.Child("mainLogo")->scaleY = 1.15;
    AddAuthorButton(screen, {706, 476});
    AddAnimatedButton(screen, "buttonSkipCPMStarAd", {400, 400}, {"PLAY", 226, 62, Buttons::Tone::Main});
    screen.cacheAsBitmap = screen.Child("name")->cacheAsBitmap = true;  // the intros play in front of them
    screen.On(EventType::EnterFrame, [](DisplayEvent& event) { PlaceName(*event.currentTarget); });
}

const ClipBuilders preloader{{"preloader", BuildPreloader}};

}  // namespace
