#include "EditorPackage/shell/EditorKeyboard.h"

#include <algorithm>
#include <utility>

#include "platform/dialogs/FileDialog.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"
#include "shell/KeyReader.h"

namespace {

std::vector<WeakClip> windows;
int keyListener = 0;
bool wasTaken = false;

bool IsOpen(const WeakClip& window) {
    const ClipPtr clip = window.lock();
    return clip && clip->IsOnStage();
}

}  // namespace

// The display has every key before KeyReader, so that no press slips through between two ticks.
void EditorKeyboard::Open() {
    keyListener = Display::Root()->On(EventType::KeyDown, [](DisplayEvent&) { Update(); });
}

void EditorKeyboard::Close() {
    Display::Root()->Off(keyListener);
    KeyReader::Enable();
}

void EditorKeyboard::GiveTo(const ClipPtr& window) {
    std::erase_if(windows, [](const WeakClip& other) { return !IsOpen(other); });
    windows.push_back(window);
    Update();
}

bool EditorKeyboard::IsTaken() {
    return Display::GetFocus() || FileDialog::IsOpen() || std::ranges::any_of(windows, IsOpen);
}

bool EditorKeyboard::Update() {
    const bool isTaken = IsTaken();
    if (isTaken)
        KeyReader::Disable();
    else
        KeyReader::Enable();
    return std::exchange(wasTaken, isTaken) && !isTaken;
}
