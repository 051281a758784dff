/*
 * Puts a question, help pages or a movie into the display tree, and writes text in alternating
 * greys. The tree owns the dialogs, which are only remembered weakly here; opening one closes its
 * predecessor of the same kind. A movie is held until StopMovie, which takes it down and then
 * makes the closing call. Coloured text is gathered piece by piece between StartColorLines and
 * SetColorLines.
 */
#include "UIPackage/clips/ClipDialogs.h"

#include <utility>

#include "UIPackage/clips/ClipListeners.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"
#include "shell/Game.h"
#include "shell/Main.h"

namespace {

WeakClip areYouSureDialog, helpOverlay;

ClipPtr movie;
std::vector<int> movieListeners;
std::function<void()> movieOver;

// Several pieces may share a line; only one with endsLine breaks it.
struct Piece {
    std::string text;
    bool endsLine;
};
std::vector<Piece> colorLines;

void Close(const WeakClip& dialog) {
    if (const ClipPtr clip = dialog.lock()) clip->RemoveFromParent();
}

// A step of 0 stays on the page and just sets the two buttons. On the first of five pages only
// "buttonNext" shows, on the last only "buttonPrevious", which keeps the steps within range.
void TurnHelpPage(DisplayClip& help, int step) {
    help.GotoAndStop(help.CurrentFrame() + step);
    ClipListeners::ShowChild(help, "buttonPrevious", help.CurrentFrame() > 1);
    ClipListeners::ShowChild(help, "buttonNext", help.CurrentFrame() < help.TotalFrames());
}

}  // namespace

void ClipDialogs::AddAreYouSureDialog(DisplayClip& parent, std::string_view question,
                                      std::function<void(bool yes)> answered) {
    // A question still open is dropped without an answer.
    RemoveAreYouSureDialog();
    const ClipPtr dialog = parent.AddChild(ClipLibrary::Create("AreYouSureDialog"));
    areYouSureDialog = dialog;
    ClipButtons::SetNonPropagateMouse(dialog);
    dialog->Field("textQuestion")->SetText(question);
    for (bool yes : {true, false}) {
        ClipButtons::AddAnimatedClipButton(dialog->Child(yes ? "btn_yes" : "btn_no"),
                                           [answered, yes](DisplayEvent&) {
                                               // Closed before the answer is passed on, because
                                               // `answered` may ask the next question, and closing
                                               // afterwards would remove that one.
                                               RemoveAreYouSureDialog();
                                               if (answered) answered(yes);
                                           });
    }
}

void ClipDialogs::RemoveAreYouSureDialog() {
    Close(areYouSureDialog);
}

void ClipDialogs::AddHelpButton(const ClipPtr& parent, const ClipPtr& button) {
    // Weak, so the button doesn't keep the parent alive; once that has gone, a press opens
    // nothing.
    ClipButtons::AddAnimatedClipButton(button, [below = WeakClip(parent)](DisplayEvent&) {
        if (const ClipPtr clip = below.lock()) InitHelp(*clip);
    });
}

void ClipDialogs::InitHelp(DisplayClip& parent) {
    Close(helpOverlay);
    const ClipPtr overlay = parent.AddChild(ClipLibrary::Create("HelpOverlay"));
    helpOverlay = overlay;
    ClipButtons::SetNonPropagateMouse(overlay);
    DisplayClip& help = *overlay;
    ClipButtons::AddAnimatedClipButton(help.Child("buttonPrevious"),
                                       [&help](DisplayEvent&) { TurnHelpPage(help, -1); });
    ClipButtons::AddAnimatedClipButton(help.Child("buttonNext"),
                                       [&help](DisplayEvent&) { TurnHelpPage(help, 1); });
    ClipButtons::AddAnimatedClipButton(help.Child("buttonCancel"), [](DisplayEvent&) {
        Close(helpOverlay);
        // Only this button lifts the pause. Replacing an open overlay leaves it as it is.
        Game::pause = false;
    });
    // Has no callbacks, so it merely highlights and makes the click sound.
    ClipButtons::AddBarebonesClipButton(help.Child("hintsBox"), {});
    TurnHelpPage(help, 0);
}

void ClipDialogs::PlayMovie(std::string_view linkageName, std::function<void()> over, bool canSkip) {
    PlayMovie(ClipLibrary::Create(linkageName), std::move(over), canSkip);
}

void ClipDialogs::PlayMovie(const ClipPtr& clip, std::function<void()> over, bool canSkip) {
    // The closing call of a movie still playing is made here, before the new one starts.
    StopMovie();
    // With nothing to show, the closing call comes at once, within this call, so callers must be
    // ready for it before PlayMovie returns.
    if (debugSkipMovies || !clip) {
        if (over) over();
        return;
    }
    movie = Main::clip->AddChild(clip);
    movieOver = std::move(over);
    if (canSkip)
        movieListeners = {movie->On(EventType::MouseDown, ClipButtons::StopPropagation),
                          movie->On(EventType::Click, [](DisplayEvent&) { StopMovie(); })};
    movie->GotoAndPlay(1);
}

void ClipDialogs::StopMovie() {
    // Emptied first, so that a nested StopMovie finds nothing to do. The local pointer keeps the
    // clip alive until the end.
    const ClipPtr clip = std::exchange(movie, nullptr);
    if (!clip) return;
    clip->Stop();
    for (int listener : std::exchange(movieListeners, {})) clip->Off(listener);
    clip->RemoveFromParent();
    // Taken out before it is called, since it may start another movie and store that one's closing
    // call in movieOver.
    if (const auto over = std::exchange(movieOver, {})) over();
}

void ClipDialogs::StartColorLines() {
    colorLines.clear();
}

void ClipDialogs::AddLine(std::string_view text, bool endsLine) {
    colorLines.push_back({std::string(text), endsLine});
}

// The pieces are kept, so the same text can be written to several fields.
void ClipDialogs::SetColorLines(TextField& field) {
    constexpr uint32_t greys[] = {0xc0c0c0, 0xe0e0e0};
    field.SetText("");
    for (size_t i = 0; i < colorLines.size(); ++i) {
        const int begin = field.Length();
        field.AppendText(colorLines[i].text);
        // The grey changes with each piece, not each line, so two pieces on one line differ. The
        // span starts where the text ended before: after "AB" and a line break, the next begins at
        // 3.
        field.SetColourSpan(begin, field.Length(), greys[i % 2]);
        if (colorLines[i].endsLine) field.AppendText("\n");
    }
}
