#include "UIPackage/UIX_GameObj.h"

#include <algorithm>
#include <cmath>
#include <tuple>
#include <utility>

#include "UIPackage/UIX_Instance.h"
#include "core/Defs.h"
#include "core/Ease.h"
#include "core/Numbers.h"
#include "platform/Utf8.h"

namespace {

constexpr double tenth = 0.1;        // delays in the layout are in tenths of a second
constexpr double wobbleSpeed = 0.1;  // radians an update
constexpr int updatesPerLetter = 3;

// Waits at the first value and then eases to the second.
void ComeIn(Tweener& tweener, double& field, double delay, double from, double to, double seconds,
            const char* ease) {
    TweenTrack& track = tweener.NewTrack(field);
    track.Set(from);
    track.AddStep_Pause(delay);
    track.AddStep(from, to, seconds, ease, 2);
}

void EaseOut(Tweener& tweener, double& field, double from, double to, double seconds) {
    tweener.NewTrack(field).AddStep(from, to, seconds, Ease::EASE_POWER_OUT, 2);
}

}  // namespace

void UIX_GameObj::Attach(UIX_Instance& node) {
    *this = {};
    active = true;
    uixInstance = &node;
    xpos = node.x, ypos = node.y;
    scaleX = node.scaleX, scaleY = node.scaleY;
    dir = node.rot;
    alpha = node.alpha;
    frame = node.frame;
}

void UIX_GameObj::Update() {
    if (updateFunction) (this->*updateFunction)();
}

void UIX_GameObj::CopyToInstance() {
    uixInstance->ClearMatrixCache();
    uixInstance->x = xpos, uixInstance->y = ypos;
    uixInstance->scaleX = scaleX, uixInstance->scaleY = scaleY;
    uixInstance->rot = dir;
    uixInstance->alpha = alpha;
    uixInstance->frame = ToInt(frame);
}

bool UIX_GameObj::InitByName(std::string_view preset, double delay) {
    if (preset == "InitAppear")
        InitAppear(delay);
    else if (preset == "InitTeletype")
        InitTeletype(delay);
    else
        return false;
    return true;
}

Tweener& UIX_GameObj::Begin(Step update) {
    updateFunction = update;
    timer = 0;
    return tweener.emplace();
}

void UIX_GameObj::UpdateTweener() {
    tweener->Update();
}

void UIX_GameObj::InitAppear(double delay) {
    Tweener& tracks = Begin(&UIX_GameObj::UpdateTweener);
    ComeIn(tracks, alpha, delay * tenth, 0, 1, 0.5, Ease::EASE_POWER_OUT);
    ComeIn(tracks, scaleX, delay * tenth, 0.1, 1, 0.5, Ease::EASE_SPRING_OUT);
    ComeIn(tracks, scaleY, delay * tenth, 0.1, 1, 0.5, Ease::EASE_SPRING_OUT);
}

void UIX_GameObj::InitTextAppear(double delay, int style) {
    Tweener& tracks = Begin(&UIX_GameObj::UpdateTweener);
    ComeIn(tracks, alpha, delay * tenth, 0, 1, 2, style == 0 ? Ease::EASE_POWER_OUT : Ease::EASE_LINEAR);
    if (style == 0) return;
    ComeIn(tracks, scaleX, delay * tenth, 3, 1, 1.5, Ease::EASE_LINEAR);
    ComeIn(tracks, scaleY, delay * tenth, 3, 1, 1.5, Ease::EASE_LINEAR);
    ComeIn(tracks, dir, delay * tenth, 720, 0, 1.5, Ease::EASE_LINEAR);
}

void UIX_GameObj::InitLevelUnlocked(double startScale) {
    Tweener& tracks = Begin(&UIX_GameObj::UpdateTweener);
    EaseOut(tracks, scaleX, startScale, scaleX, 1);
    EaseOut(tracks, scaleY, startScale, scaleY, 1);
    EaseOut(tracks, xpos, Defs::displayarea_w2, xpos, 1);
    EaseOut(tracks, ypos, Defs::displayarea_h2, ypos, 1);
}

void UIX_GameObj::InitHudInstruction() {
    TweenTrack& track = Begin(&UIX_GameObj::UpdateTweener).NewTrack(alpha);
    track.AddStep_Set(0, 3);
    track.AddStep(0, 1, 1, Ease::EASE_POWER_OUT, 2);
    track.AddStep_Pause(3);
    track.AddStep(1, 0, 1, Ease::EASE_POWER_OUT, 2);
}

void UIX_GameObj::InitCountdown(std::function<void()> whenGo) {
    constexpr double numberSeconds = 0.5, goSeconds = 2;
    go = std::move(whenGo);
    Tweener& tracks = Begin(&UIX_GameObj::UpdateCountdown);
    TweenTrack& pictures = tracks.NewTrack(frame);
    for (int picture : {0, 1, 2}) pictures.AddStep_Set(picture, numberSeconds);
    pictures.AddStep_Set(3, goSeconds);
    for (auto [field, from, to] : {std::tuple(&alpha, 1.0, 0.0), {&scaleX, 1.5, 1.0}, {&scaleY, 1.5, 1.0}}) {
        TweenTrack& track = tracks.NewTrack(*field);
        for (double seconds : {numberSeconds, numberSeconds, numberSeconds, goSeconds})
            track.AddStep(from, to, seconds, Ease::EASE_LINEAR, 0);
    }
    if (uixInstance) uixInstance->visible = true;
}

void UIX_GameObj::UpdateCountdown() {
    constexpr int goUpdate = 90;  // the last of the three numbers
    if (tweener->Update()) active = uixInstance->visible = false;
    if (++timer == goUpdate && go) go();
}

void UIX_GameObj::InitTeletype(double delay) {
    Begin(&UIX_GameObj::UpdateTeletype);
    if (uixInstance) fullText = uixInstance->GetButtonText();
    waitUpdates = ToInt(delay * Defs::fps);
}

// A letter every third update, the first one three updates after the wait, which takes one at least.
void UIX_GameObj::UpdateTeletype() {
    ++timer;
    const int written = std::max(timer - std::max(waitUpdates, 1), 0) / updatesPerLetter;
    uixInstance->SetText(EncodeUtf8(DecodeUtf16(fullText).substr(0, size_t(written))));
}

void UIX_GameObj::InitWobble() {
    Begin(&UIX_GameObj::UpdateWobble);
    restY = ypos;
}

void UIX_GameObj::UpdateWobble() {
    constexpr double height = 5;
    ypos = restY + height * std::cos(wobbleSpeed * ++timer);
}

void UIX_GameObj::InitScaleWobble() {
    Begin(&UIX_GameObj::UpdateScaleWobble);
    restScale = scaleX;
}

void UIX_GameObj::UpdateScaleWobble() {
    constexpr double growth = 0.05;
    scaleX = scaleY = restScale + growth * std::cos(wobbleSpeed * ++timer);
}
