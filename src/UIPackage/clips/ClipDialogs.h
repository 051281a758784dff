// Clips that lie over a screen until they are answered: a question, help pages, a movie. A part of UI. There
// is one of each at a time. The first two are as large as the design area, in the units of their parent.
//
// Dormant: nothing in the game calls this.
#pragma once
#include <functional>
#include <string_view>

#include "platform/display/DisplayClip.h"

class ClipDialogs {
public:
    // The dialog has gone when the answer is called.
    static void AddAreYouSureDialog(DisplayClip& parent, std::string_view question,
                                    std::function<void(bool yes)> answered);
    static void RemoveAreYouSureDialog();

    // Closing the help lets a game go on that was held.
    static void InitHelp(DisplayClip& parent);
    static void AddHelpButton(const ClipPtr& parent, const ClipPtr& button);

    // Plays a clip, or the library's of that name, in front of all screens. It goes round until StopMovie or,
    // where it can be skipped, until it is clicked.
    static void PlayMovie(const ClipPtr& clip, std::function<void()> over, bool canSkip = false);
    static void PlayMovie(std::string_view linkageName, std::function<void()> over, bool canSkip = false);
    static void StopMovie();
    inline static bool debugSkipMovies = false;  // every movie is over at once

    // Gathers pieces of text, and writes them into a field in two greys by turns.
    static void StartColorLines();
    static void AddLine(std::string_view text, bool endsLine = true);
    static void SetColorLines(TextField& field);
};
