// Somebody who presses and clicks anything, to find what crashes or hangs. The script's seed decides what.
//
//     random-play FRAMES     keys, clicks, fingers and tilt for so long
//     random-edit INPUTS     so many chords, clicks, drags and typed values in the editor
#include <string_view>

#include "EditorPackage/shell/PhysEditor.h"
#include "core/Utils.h"
#include "platform/ScriptedInput.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"
#include "programs/pilot/Clips.h"
#include "programs/pilot/KeyNames.h"
#include "programs/pilot/Pages.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"

namespace {

constexpr int framesPerPicture = 60;  // drawing without a GPU takes long
constexpr int fingers = 3;

// Repeats are weights: UP is three of the nine entries, so it is drawn one time in three.
const Words ridingKeys = Utils::Split("UP UP UP DOWN LEFT RIGHT X Z SPACE", ' ');
const Words editingKeys = Utils::Split(
    "LEFT RIGHT UP DOWN ENTER ENTER ESCAPE TAB BACKSPACE DELETE INSERT HOME END PAGEUP PAGEDOWN EQUALS MINUS "
    "[ ] U",
    ' ');
// Split at blanks, so no value can hold one. Among them are the limits of a 32-bit int, numbers
// near the largest double, words that aren't numbers, markup characters and letters outside ASCII.
const Words typedValues = Utils::Split(
    "0 1 -1 2 0.5 40 -300 1500 1e-9 99999 2147483647 -2147483648 1e308 -1e308 Infinity NaN abc true 1,2 a=b "
    "<\"&> Grüße",
    ' ');

// Counts over all commands of the run and is never reset, so RandomPlay works out its end relative
// to it.
int framesPassed = 0;

int Draw(int count) {
    return Utils::RandBetweenInt(0, count - 1);
}

bool OneIn(int count) {
    return Draw(count) == 0;
}

void Pass(int frames = 1) {
    for (int i = 0; i < frames; ++i) {
        // Wants a picture on frames 1, 61, 121 and so on. The counter goes up before the test, so
        // the very first frame has one.
        Session::pictureWanted = ++framesPassed % framesPerPicture == 1;
        Session::PassFrame();
    }
}

Point AnyPlace() {
    return {double(Draw(Session::width)), double(Draw(Session::height))};
}

// Texts stand on most of what can be clicked.
Point AnyTarget() {
    constexpr double inset = 5;
    // Half of the places ignore the texts, so that spots without any are hit too.
    if (OneIn(2)) return AnyPlace();
    std::vector<ShownText> texts = TextsOfClips();
    // With the editor open, only the texts of clips are aimed at.
    if (!PhysEditor::IsOpen())
        for (const ShownText& text : TextsOfPage()) texts.push_back(text);
    if (texts.empty()) return AnyPlace();
    const Point corner = Utils::RandElement(texts).place;
    return {corner.x + inset, corner.y + inset};
}

void MoveTo(Point place) {
    ScriptedInput::MovePointer(place.x, place.y);
}

// Any that has a number; most don't.
int AnyKey() {
    constexpr int keyNumbers = 256;
    return Draw(keyNumbers);
}

// The button is down for one frame. Its release is only sent here and no frame follows, so the
// caller has to pass one.
void Click(Point place, bool right = false) {
    MoveTo(place);
    ScriptedInput::PointerButton(true, right);
    Pass();
    ScriptedInput::PointerButton(false, right);
}

void Tap(int key) {
    ScriptedInput::Key(key, true);
    Pass();
    ScriptedInput::Key(key, false);
}

// Of 100 draws, 70 go to riding keys, 6 to other keys, 10 to clicks, 4 to touches, 5 to lifted
// fingers and 4 to tilt. The last one loses the focus one time in five, so once in 500 inputs.
void PlayOnce() {
    const int choice = Draw(100);
    if (choice < 70) {
        // Pressed two times in three, otherwise released. Nothing lets go of it here, so keys stay
        // down over several inputs and combine.
        ScriptedInput::Key(KeyNumber(Utils::RandElement(ridingKeys)), !OneIn(3));
    } else if (choice < 76) {
        Tap(AnyKey());
    } else if (choice < 86) {
        Click(AnyTarget(), OneIn(10));
    } else if (choice < 90) {
        const Point place = AnyPlace();
        ScriptedInput::Touch(Draw(fingers), place.x, place.y);
    } else if (choice < 95) {
        ScriptedInput::Lift(Draw(fingers));
    } else if (choice < 99) {
        ScriptedInput::Tilt(Utils::RandBetweenFloat(-1, 1));
    } else if (OneIn(5)) {
        ScriptedInput::Focus(false);
        Pass();
        ScriptedInput::Focus(true);
    }
    // From 0 to 7 frames; with 0, the next input can fall into the same frame.
    Pass(Draw(8));
}

void RandomPlay(const Words& words) {
    // The end is checked only between inputs, so the last one may run a few frames past it.
    for (const int end = framesPassed + WholeNumber(words[1]); framesPassed < end;) PlayOnce();
    // Lets go of what PlayOnce may leave behind, so that the script's next commands start without
    // held keys, fingers or tilt. Taps and clicks release their own.
    for (const std::string& key : ridingKeys) ScriptedInput::Key(KeyNumber(key), false);
    for (int finger = 0; finger < fingers; ++finger) ScriptedInput::Lift(finger);
    ScriptedInput::Tilt(0);
}

int AnyEditingKey() {
    constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";
    // One key in 40 is special, and one in nine of those is the space key, so it comes once in 360
    // draws. The others are KEY_F1 plus 0 to 8.
    if (OneIn(40)) return OneIn(9) ? KeyReader::KEY_SPACE : KeyReader::KEY_F1 + Draw(9);
    if (OneIn(15)) return AnyKey();
    // A letter's or digit's character code serves as its key number.
    return OneIn(3) ? KeyNumber(Utils::RandElement(editingKeys)) : letters[Draw(int(letters.size()))];
}

void Drag(bool right) {
    const Point from = AnyPlace();
    MoveTo(from);
    ScriptedInput::PointerButton(true, right);
    Pass();
    MoveTo(AnyPlace());
    Pass();
    // One drag in three comes back to where it began before the button is released.
    if (OneIn(3)) {
        MoveTo(from);
        Pass();
    }
    ScriptedInput::PointerButton(false, right);
}

// Needs a field with the focus, which EditOnce checks right before. Selecting all makes the typed
// value replace the old one. One time in four Enter is left out, so the value stays unconfirmed.
void TypeValue() {
    Display::GetFocus()->SelectAll();
    ScriptedInput::Type(Utils::RandElement(typedValues));
    if (!OneIn(4)) Tap(KeyReader::KEY_ENTER);
}

// One input, with or without keys that are held meanwhile.
void EditOnce() {
    std::vector<int> held;
    if (OneIn(6)) held.push_back(KeyReader::KEY_SHIFT);
    if (OneIn(6)) held.push_back(KeyReader::KEY_CONTROL);
    const int choice = Draw(100);
    // The third held key joins only pointer inputs, which are the choices from 40 up; a tapped key
    // gets at most Shift and Control.
    if (choice >= 40 && OneIn(3)) held.push_back(AnyEditingKey());
    for (int key : held) ScriptedInput::Key(key, true);
    // A frame in which the held keys are already down before the input itself comes.
    if (!held.empty()) Pass();

    // The focus is looked up after that frame, since the held keys may have changed it. A focused
    // field gets a value three times in four, whatever the choice was.
    if (Display::GetFocus() && !OneIn(4))
        TypeValue();
    else if (choice < 40)
        Tap(AnyEditingKey());
    else if (choice < 75)
        Click(AnyTarget(), OneIn(8));
    else if (choice < 96)
        Drag(OneIn(6));
    else
        ScriptedInput::Wheel(Draw(7) - 3);
    for (int key : held) ScriptedInput::Key(key, false);
    Pass();
}

// Whatever closes the editor, it is opened again, so that all inputs go to it.
void OpenEditor() {
    constexpr int tries = 100;
    // Each try takes 7 frames: five to settle, one with the key down and one after its release. An
    // open editor costs none.
    for (int i = 0; !PhysEditor::IsOpen(); ++i) {
        if (i == tries) Fail("the editor doesn't open");
        if (Game::gameState != Game::gameState_UI) RunCommand({"show", "title"});
        Pass(5);
        Tap(KeyReader::KEY_SPACE);
        Pass();
    }
}

void RandomEdit(const Words& words) {
    for (int left = WholeNumber(words[1]); left > 0; --left) {
        OpenEditor();
        EditOnce();
    }
    // The last input may have closed it too, so the script goes on with the editor open.
    OpenEditor();
}

const Commands randomInputCommands{
    {"random-play", {1, 1, When::Running, RandomPlay}},
    {"random-edit", {1, 1, When::Running, RandomEdit}},
};

}  // namespace
