// Keys, pointer, fingers and sensors.
#include <iostream>

#include "core/Numbers.h"
#include "platform/ScriptedInput.h"
#include "programs/pilot/Clips.h"
#include "programs/pilot/KeyNames.h"
#include "programs/pilot/Pages.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"

namespace {

// A clip's first, since clips lie over the page.
Point FindButton(const std::string& name) {
    // The page's buttons are searched only when no clip has the name.
    const std::optional<Point> place = PlaceOfClip(name);
    return place ? *place : PlaceOfButton(name);
}

void Key(const Words& words, bool down) {
    if (!ScriptedInput::Key(KeyNumber(words[1]), down)) Fail("there is no key " + words[1]);
}

// A key must be down for a whole frame to be seen.
void Tap(const Words& words) {
    // An unknown key fails here, before a release is queued. The release holds its own copy of the
    // words, since it runs in a later frame.
    Key(words, true);
    Session::AfterNextFrame([words] { Key(words, false); });
}

// Two numbers, or the word "button" and the name of one.
void MovePointer(const Words& words) {
    // "move 100 200" takes the numbers as they stand, while "move button NAME" looks the place up
    // at this moment. A button that moves later isn't followed.
    const Point place =
        words[1] == "button" ? FindButton(words[2]) : Point{Number(words[1]), Number(words[2])};
    ScriptedInput::MovePointer(place.x, place.y);
}

void Click(const Words& words, bool right) {
    MovePointer(words);
    // The pointer is moved first, so that the press lands on the new place. The release happens
    // wherever the pointer is by then.
    ScriptedInput::PointerButton(true, right);
    Session::AfterNextFrame([right] { ScriptedInput::PointerButton(false, right); });
}

// Down in the next frame, there in the one after it, up in the third.
void Drag(const Words& words) {
    MovePointer(words);
    ScriptedInput::PointerButton(true);
    // Both numbers are read now rather than in the later frame, so a bad one fails on the script
    // line of the drag. For "drag 10 20 30 40" the first frame sees the button down at 10, 20, the
    // second sees it still down at 30, 40, and the third sees it up. The nested call gives the
    // game that middle frame.
    Session::AfterNextFrame([x = Number(words[3]), y = Number(words[4])] {
        ScriptedInput::MovePointer(x, y);
        Session::AfterNextFrame([] { ScriptedInput::PointerButton(false); });
    });
}

void MovePad(const Words& words) {
    // The words are the pad's number, the name of a control and its value. A name that isn't
    // accepted ends the script.
    if (!ScriptedInput::Pad(WholeNumber(words[1]), words[2], Number(words[3])))
        Fail("gamepads have no " + words[2]);
}

void Button(const Words& words) {
    const Point place = FindButton(words[1]);
    // Prints a line such as "NAME=120 64", flushed at once so that a program reading along gets it
    // without delay.
    std::cout << words[1] << '=' << NumberToText(place.x) << ' ' << NumberToText(place.y) << std::endl;
}

// The two counts guard the indexing in the handlers: a drag reads words[4], so it demands four
// values. "type" takes exactly one, because SplitLine has already joined its text into a single
// word. All of these need a running game, and the first one used starts it.
const Commands inputCommands{
    {"down", {1, 1, When::Running, [](const Words& words) { Key(words, true); }}},
    {"up", {1, 1, When::Running, [](const Words& words) { Key(words, false); }}},
    {"tap", {1, 1, When::Running, Tap}},
    {"move", {2, 2, When::Running, MovePointer}},
    {"click", {2, 2, When::Running, [](const Words& words) { Click(words, false); }}},
    {"rclick", {2, 2, When::Running, [](const Words& words) { Click(words, true); }}},
    {"drag", {4, 4, When::Running, Drag}},
    {"wheel", {1, 1, When::Running, [](const Words& words) { ScriptedInput::Wheel(WholeNumber(words[1])); }}},
    {"type", {1, 1, When::Running, [](const Words& words) { ScriptedInput::Type(words[1]); }}},
    {"touch",
     {3, 3, When::Running,
      [](const Words& words) {
          // The finger's number comes first, then its place; "lift" takes the same number to end
          // that touch.
          ScriptedInput::Touch(WholeNumber(words[1]), Number(words[2]), Number(words[3]));
      }}},
    {"lift", {1, 1, When::Running, [](const Words& words) { ScriptedInput::Lift(WholeNumber(words[1])); }}},
    {"pad", {3, 3, When::Running, MovePad}},
    {"tilt", {1, 1, When::Running, [](const Words& words) { ScriptedInput::Tilt(Number(words[1])); }}},
    {"background", {0, 0, When::Running, [](const Words&) { ScriptedInput::Focus(false); }}},
    {"foreground", {0, 0, When::Running, [](const Words&) { ScriptedInput::Focus(true); }}},
    {"button", {1, 1, When::Running, Button}},
};

}  // namespace
