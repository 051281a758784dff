/*
 * Moves a clip's playhead and has its frames arranged. Jumps and steps all end in ShowFrame, which
 * holds the number within the timeline and calls `showFrame` only when the frame changes.
 * `playing` is set before that call, so the function has the last word when it stops or starts the
 * clip itself.
 */
#include <algorithm>
#include <utility>

#include "platform/display/DisplayClip.h"

void DisplayClip::SetFrames(int count, std::function<void(DisplayClip&, int)> show) {
    // At least 1, as AdvanceFrame divides by it.
    totalFrames = std::max(count, 1);
    showFrame = std::move(show);
    // No real frame is 0, so ShowFrame sees a change and arranges frame 1 at once.
    currentFrame = 0;
    GotoAndStop(1);
}

void DisplayClip::DrawFrames(int count, std::function<void(Canvas&, int)> draw) {
    SetFrames(count, [draw = std::move(draw)](DisplayClip& clip, int frame) {
        clip.graphics.Clear();
        draw(clip.graphics, frame);
    });
}

void DisplayClip::AddLabel(std::string label, int frame) {
    labels[std::move(label)] = frame;
}

void DisplayClip::AddStop(int frame) {
    stops.push_back(frame);
}

void DisplayClip::GotoAndStop(int frame) {
    playing = false;
    ShowFrame(frame);
}

void DisplayClip::GotoAndPlay(int frame) {
    // Stops aren't looked at here, so a clip can be played on from a stop frame.
    playing = true;
    ShowFrame(frame);
}

void DisplayClip::GotoAndStop(std::string_view label) {
    if (const auto found = labels.find(label); found != labels.end()) GotoAndStop(found->second);
}

void DisplayClip::GotoAndPlay(std::string_view label) {
    if (const auto found = labels.find(label); found != labels.end()) GotoAndPlay(found->second);
}

void DisplayClip::AdvanceFrame() {
    if (!playing) return;
    // Of 3 frames, 1 leads to 2, 2 to 3, and 3 back to 1.
    const int next = currentFrame % totalFrames + 1;
    playing = std::ranges::count(stops, next) == 0;
    ShowFrame(next);
}

void DisplayClip::ShowFrame(int frame) {
    frame = std::clamp(frame, 1, totalFrames);
    if (std::exchange(currentFrame, frame) != frame && showFrame) showFrame(*this, frame);
}

void DisplayClip::MakeSimpleButton() {
    kind = Kind::SimpleButton;
    mouseChildren = false;
    useHandCursor = true;
    // A release outside the button needs no entry: RollOut has already brought back frame 1.
    constexpr std::pair<EventType, int> looks[] = {{EventType::RollOut, 1},
                                                   {EventType::RollOver, 2},
                                                   {EventType::MouseUp, 2},
                                                   {EventType::MouseDown, 3}};
    for (const auto& look : looks) On(look.first, [this, look](DisplayEvent&) { GotoAndStop(look.second); });
}
