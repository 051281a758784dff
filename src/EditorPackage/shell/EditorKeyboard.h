// Who has the keyboard: a window of the editor, or the shell and the mode behind it.
//
// While a value is typed, and while a list, a question or a file dialog is open, all keys are up for
// everybody else: what the window has no use for does nothing. What was held before acts again afterwards.
// What was pressed in the window doesn't, but counts for the very mouse press that leaves a field, so that
// Ctrl + drag may do that. Menus and the layers are no such windows, since one works on while they are open.
#pragma once
#include "platform/display/DisplayClip.h"

class EditorKeyboard {
public:
    // Keeps watch over the keys for as long as the editor is open.
    static void Open();
    static void Close();

    // The keys are the window's while that is on the stage. It hears of them whether one of its fields has
    // the focus or none.
    static void GiveTo(const ClipPtr& window);
    static bool IsTaken();

    // Lets KeyReader follow whoever has the keyboard. Call when that may have changed. True when the last
    // window has just given it back.
    static bool Update();
};
