// Whole gestures in the editor, with the frames that they take. They use the same keys and mouse as a person.
#include <ranges>

#include "core/Utils.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"
#include "programs/pilot/Clips.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"

namespace {

void RunAndWait(const Words& words, int frames) {
    RunCommand(words);
    for (int i = 0; i < frames; ++i) Session::PassFrame();
}

// keys A CONTROL+TAB …: one after the other, the last of each chord for a frame, which is two ticks.
void Keys(const Words& words) {
    for (const std::string& chord : words | std::views::drop(1)) {
        const Words keys = Utils::Split(chord, '+');
        for (const std::string& key : keys) RunAndWait({"down", key}, 1);
        for (const std::string& key : keys) RunCommand({"up", key});
        Session::PassFrame();
    }
}

// Inside the last text that says just this. False when none does.
bool ClickText(const std::string& text) {
    constexpr double inset = 6;
    for (const ShownText& shown : TextsOfClips() | std::views::reverse) {
        if (shown.text != text) continue;
        RunAndWait({"click", NumberToText(shown.place.x + inset), NumberToText(shown.place.y + inset)}, 2);
        return true;
    }
    return false;
}

// menu TITLE ENTRY. The menu stays open.
void Menu(const Words& words) {
    const std::string entry = JoinWords(words, 2);
    if (ClickText(entry)) return;
    if (!ClickText(words[1]) || !ClickText(entry)) Fail("there is no such entry");
}

// choose TEXT: an entry of a list that is open, or a menu's title.
void Choose(const Words& words) {
    if (!ClickText(JoinWords(words, 1))) Fail("nothing says that");
}

// press X Y, or press button NAME: a whole click.
void Press(const Words& words) {
    RunAndWait({"click", words[1], words[2]}, 2);
}

// use KEY X Y clicks while the key is held; use KEY X0 Y0 X1 Y1 drags.
void Use(const Words& words) {
    if (words.size() == 5) Fail("a drag has two places");
    Words gesture(words.begin() + 1, words.end());
    gesture[0] = words.size() == 4 ? "click" : "drag";
    RunAndWait({"down", words[1]}, 1);
    RunAndWait(gesture, 3);
    RunAndWait({"up", words[1]}, 1);
}

// fill FIELD TEXT: in place of what it holds, without Enter.
void Fill(const Words& words) {
    RunAndWait({"click", "button", words[1]}, 2);
    if (!Display::GetFocus()) Fail(words[1] + " takes no text");
    Display::GetFocus()->SelectAll();
    Keys({"keys", "DELETE"});
    RunAndWait({"type", JoinWords(words, 2)}, 1);
}

void Save(const Words& words) {
    RunCommand({"answer", words[1]});
    Keys({"keys", "F8"});
    Session::PassFrame();
}

const Commands editorHandsCommands{
    {"keys", {1, anyNumber, When::Running, Keys}},     {"menu", {2, anyNumber, When::Running, Menu}},
    {"choose", {1, anyNumber, When::Running, Choose}}, {"use", {3, 5, When::Running, Use}},
    {"fill", {2, anyNumber, When::Running, Fill}},     {"save", {1, 1, When::Running, Save}},
    {"press", {2, 2, When::Running, Press}},
};

}  // namespace
