/*
 * Switches KeyReader off while a focused field, a file dialog or a window has the keyboard, and on
 * again when none has. GiveTo appends to a list of windows, and GetWindow drops those that have
 * left the stage, so the keys fall back to the window opened before. The listener on the root runs
 * Update at each key press while the editor is open.
 */
#include "EditorPackage/shell/EditorKeyboard.h"

#include <algorithm>
#include <utility>

#include "platform/dialogs/FileDialog.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"
#include "shell/KeyReader.h"

namespace {

std::vector<WeakClip> windows;
bool isEditorOpen = false;
bool wasTaken = false;

// The one that was opened last.
ClipPtr GetWindow() {
    std::erase_if(windows, [](const WeakClip& window) {
        const ClipPtr clip = window.lock();
        return !clip || !clip->IsOnStage();
    });
    return windows.empty() ? nullptr : windows.back().lock();
}

// The display has every key before KeyReader, so that no press slips through between two ticks. What goes to
// no field comes here.
void ListenOnce() {
    static bool listening = false;
    if (std::exchange(listening, true)) return;
    Display::Root()->On(EventType::KeyDown, [](DisplayEvent& event) {
        if (isEditorOpen) EditorKeyboard::Update();
        const ClipPtr window = GetWindow();
        // Only a key aimed at the root itself is passed on; one that went to a field has its own
        // way up.
        if (window && event.target == event.currentTarget) window->Send(event);
    });
}

}  // namespace

void EditorKeyboard::Open() {
    isEditorOpen = true;
    ListenOnce();
}

void EditorKeyboard::Close() {
    isEditorOpen = false;
    KeyReader::Enable();
}

void EditorKeyboard::GiveTo(const ClipPtr& window) {
    windows.push_back(window);
    ListenOnce();
    Update();
}

bool EditorKeyboard::IsTaken() {
    return Display::GetFocus() || FileDialog::IsOpen() || GetWindow();
}

bool EditorKeyboard::Update() {
    const bool isTaken = IsTaken();
    if (isTaken)
        KeyReader::Disable();
    else
        KeyReader::Enable();
    // Stores the new state and compares it with the old, so a second call in a row gives false.
    return std::exchange(wasTaken, isTaken) && !isTaken;
}
