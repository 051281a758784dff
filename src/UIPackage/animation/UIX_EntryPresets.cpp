// The ways in which the nodes of a menu come in.
#include <algorithm>

#include "UIPackage/animation/UIX_GameObj.h"
#include "UIPackage/nodes/UIX_Instance.h"
#include "core/Defs.h"
#include "core/Ease.h"
#include "core/Numbers.h"
#include "platform/Utf8.h"

namespace {

// Unit of the `delay` parameters: a delay of 5 makes a wait of half a second.
constexpr double tenth = 0.1;      // of a second
constexpr double offScreen = 500;  // how far beyond an edge a node waits
constexpr double easePower = 2;

// Waits at the first value and then eases to the second.
void ComeIn(Tweener& tweener, double& field, double wait, double from, double to, double seconds,
            const char* ease) {
    TweenTrack& track = tweener.NewTrack(field);
    // Set ahead of the pause, so that the node spends the wait at its first value and not at the
    // place or size it will end with.
    track.Set(from);
    track.AddStep_Pause(wait);
    track.AddStep(from, to, seconds, ease, easePower);
}

void EaseOut(Tweener& tweener, double& field, double from, double to, double seconds) {
    tweener.NewTrack(field).AddStep(from, to, seconds, Ease::EASE_POWER_OUT, easePower);
}

// Moves one coordinate and keeps the other, so the slide runs straight in. A place of (300, 200)
// with the edge "left" gives (-500, 200). "none" or an unknown name gives the place itself, and a
// slide from there covers no distance.
Point BeyondEdge(std::string_view edge, Point place) {
    if (edge == UIX_GameObj::EDGE_TOP) return {place.x, -offScreen};
    if (edge == UIX_GameObj::EDGE_RIGHT) return {Defs::displayarea_w + offScreen, place.y};
    if (edge == UIX_GameObj::EDGE_BOTTOM) return {place.x, Defs::displayarea_h + offScreen};
    if (edge == UIX_GameObj::EDGE_LEFT) return {-offScreen, place.y};
    return place;
}

// All rows share one signature, which is why InitAppear and InitTeletype take an edge that they
// ignore. A preset with other parameters can't be listed here without a wrapper.
constexpr struct {
    std::string_view name;
    void (UIX_GameObj::*start)(std::string_view edge, double delay);
} namedPresets[] = {
    {"InitAppear", &UIX_GameObj::InitAppear},
    {"InitAppearOld", &UIX_GameObj::InitAppearOld},
    {"InitTeletype", &UIX_GameObj::InitTeletype},
};

}  // namespace

// The name must match exactly. When none does, the motion already under way stays as it is. The
// number is passed on untouched: tenths of a second for the two InitAppear forms, but whole
// seconds for InitTeletype.
bool UIX_GameObj::InitByName(std::string_view preset, std::string_view edge, double delay) {
    for (const auto& row : namedPresets) {
        if (row.name != preset) continue;
        (this->*row.start)(edge, delay);
        return true;
    }
    return false;
}

// Ends at alpha 1 and scale 1, whatever the node had before.
void UIX_GameObj::InitAppear(std::string_view, double delay) {
    Tweener& tracks = Begin<&UIX_GameObj::UpdateState0Tweener>();
    ComeIn(tracks, alpha, delay * tenth, 0, 1, 0.5, Ease::EASE_POWER_OUT);
    ComeIn(tracks, scaleX, delay * tenth, 0.1, 1, 0.5, Ease::EASE_SPRING_OUT);
    ComeIn(tracks, scaleY, delay * tenth, 0.1, 1, 0.5, Ease::EASE_SPRING_OUT);
}

void UIX_GameObj::InitTrophyAppear(double delay) {
    InitAppear(EDGE_NONE, delay);
}

void UIX_GameObj::InitAppearOld(std::string_view edge, double delay) {
    // The present place is both the basis of the start and the target, so the driver must stand at
    // its resting place when this is called. With the edge "top" only ypos travels; the track of
    // xpos goes from xpos to xpos.
    const Point start = BeyondEdge(edge, {xpos, ypos});
    Tweener& tracks = Begin<&UIX_GameObj::UpdateState0Tweener>();
    ComeIn(tracks, alpha, delay * tenth, 0, 1, 0.5, Ease::EASE_POWER_OUT);
    ComeIn(tracks, xpos, delay * tenth, start.x, xpos, 0.5, Ease::EASE_POWER_OUT);
    ComeIn(tracks, ypos, delay * tenth, start.y, ypos, 0.5, Ease::EASE_POWER_OUT);
}

// A style other than 0 and 1 gets no tracks, so alpha, size and rotation stay as they are.
void UIX_GameObj::InitTextAppear(double delay, int style) {
    constexpr int fading = 0, spinning = 1;
    Tweener& tracks = Begin<&UIX_GameObj::UpdateTextAppear>();
    if (style == fading) ComeIn(tracks, alpha, delay * tenth, 0, 1, 2, Ease::EASE_POWER_OUT);
    if (style != spinning) return;
    ComeIn(tracks, alpha, delay * tenth, 0, 1, 2, Ease::EASE_LINEAR);
    ComeIn(tracks, scaleX, delay * tenth, 3, 1, 1.5, Ease::EASE_LINEAR);
    ComeIn(tracks, scaleY, delay * tenth, 3, 1, 1.5, Ease::EASE_LINEAR);
    // Two full turns that end upright, in step with the shrinking from three times the size.
    ComeIn(tracks, dir, delay * tenth, 720, 0, 1.5, Ease::EASE_LINEAR);
}

void UIX_GameObj::InitComeOnFromSide(double delay) {
    // Comes from the nearer side; a node exactly in the middle comes from the left.
    const Point start = BeyondEdge(xpos <= Defs::displayarea_w2 ? EDGE_LEFT : EDGE_RIGHT, {xpos, ypos});
    const double wait = delay * tenth;
    Tweener& tracks = Begin<&UIX_GameObj::UpdateComeOnFromSide>();
    ComeIn(tracks, alpha, wait, 0.5, 1, 5, Ease::EASE_POWER_OUT);
    ComeIn(tracks, xpos, wait, start.x, xpos, 0.5, Ease::EASE_POWER_OUT);
    // The later tracks hold their first values meanwhile, so the node slides in narrow. With a
    // delay of 10 it slides from second 1, unfolds from second 3 and turns from second 4.
    ComeIn(tracks, scaleX, wait + 2, 0.1, 1, 0.5, Ease::EASE_SPRING_OUT);
    ComeIn(tracks, scaleY, wait + 2, 0.8, 1, 1, Ease::EASE_SPRING_OUT);
    ComeIn(tracks, dir, wait + 3, 0, 360, 1, Ease::EASE_POWER_INOUT);
}

// Place and size at the time of the call are the targets, so set them before.
void UIX_GameObj::InitLevelUnlocked(double fromScale) {
    Tweener& tracks = Begin<&UIX_GameObj::UpdateState0Tweener>();
    EaseOut(tracks, scaleX, fromScale, scaleX, 1);
    EaseOut(tracks, scaleY, fromScale, scaleY, 1);
    EaseOut(tracks, xpos, Defs::displayarea_w2, xpos, 1);
    EaseOut(tracks, ypos, Defs::displayarea_h2, ypos, 1);
}

void UIX_GameObj::InitLeaderboardItem(int row) {
    constexpr double startX = -250, secondsARow = 0.05;
    Tweener& tracks = Begin<&UIX_GameObj::UpdateState0Tweener>();
    // Row 0 starts at once and row 4 after 0.2 s.
    ComeIn(tracks, xpos, row * secondsARow, startX, xpos, 0.3, Ease::EASE_POWER_OUT);
}

void UIX_GameObj::InitLevelCarousel(int index, int selectedIndex) {
    constexpr double spacing = 150;
    Tweener& tracks = Begin<&UIX_GameObj::UpdateState0Tweener>();
    // The selected item goes to the centre and the others stand 150 apart: with index 3 and
    // selection 1 the target is 300 to the right of it. It starts from where it is now.
    EaseOut(tracks, xpos, xpos, (index - selectedIndex) * spacing + Defs::displayarea_w2, 2);
    EaseOut(tracks, scaleX, 0.1, 1, 2);
    EaseOut(tracks, scaleY, 0.1, 1, 2);
}

void UIX_GameObj::InitTeletype(std::string_view, double seconds) {
    Begin<&UIX_GameObj::UpdateTeletype>();
    // Taken once, before the first update, because UpdateTeletype overwrites the node's text with
    // a part of this one.
    fullText = uixInstance ? uixInstance->GetButtonText() : "";
    // The timer starts below zero and counts up, so a negative timer means waiting. At 60 updates
    // a second, a wait of 2 s starts it at -120.
    timer = -std::max(ToInt(seconds * Defs::fps), 1);  // the wait takes one update at least
}

void UIX_GameObj::UpdateTeletype() {
    constexpr int updatesALetter = 3;
    // A letter for every third update after the wait: a timer of 2 gives none, 3 gives one and 6
    // gives two.
    const int written = std::max(ToInt(++timer), 0) / updatesALetter;
    // Cut as UTF-16, since a cut through the UTF-8 bytes could split a letter. A count beyond the
    // end gives the whole text, so the timer may run on.
    const std::string currentText = EncodeUtf8(DecodeUtf16(fullText).substr(0, size_t(written)));
    if (uixInstance) uixInstance->SetText(currentText);
}
