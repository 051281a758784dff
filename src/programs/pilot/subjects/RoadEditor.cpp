// Whole gestures of a hand in the editor, and what shows in a race of the road that it has made. The gestures
// take the frames that they need.
#include "core/Numbers.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "objects/GameObjects.h"
#include "objects/PhysObj.h"
#include "platform/display/Display.h"
#include "platform/display/TextField.h"
#include "programs/pilot/Clips.h"
#include "programs/pilot/Script.h"
#include "road_racing/GameRoad.h"

namespace {

void Do(const Words& command) {
    RunCommand(command);
    RunCommand({"frames", "3"});
}

// use KEY X Y clicks while the key is held; use KEY X0 Y0 X1 Y1 drags.
void Use(const Words& words) {
    if (words.size() == 5) Fail("a drag has two places");
    Words gesture(words.begin() + 1, words.end());
    gesture[0] = words.size() == 4 ? "click" : "drag";
    Do({"down", words[1]});
    Do(gesture);
    Do({"up", words[1]});
}

// fill FIELD TEXT types over what the field holds, and presses Enter.
void Fill(const Words& words) {
    Do({"click", "button", words[1]});
    if (!Display::GetFocus()) Fail(words[1] + " takes no text");
    Display::GetFocus()->SelectAll();
    Do({"type", JoinWords(words, 2)});
    Do({"tap", "ENTER"});
}

// choose TEXT clicks where it is shown: on a menu, one of its entries, or an entry of a list.
void Choose(const Words& words) {
    constexpr double inset = 8;
    const std::string wanted = JoinWords(words, 1);
    std::optional<Point> place;
    for (const ShownText& shown : TextsOfClips())
        if (shown.text == wanted) place = shown.place;
    if (!place) Fail("nothing says " + wanted);
    Do({"click", NumberToText(place->x + inset), NumberToText(place->y + inset)});
}

// Such as thing.cone.z: of the first object of that definition that has come to life.
std::optional<std::string> ReadThing(const std::string& name) {
    const std::vector<std::string> parts = Utils::Split(name, '.');
    if (parts.size() != 3 || parts[0] != "thing" || (parts[2] != "x" && parts[2] != "z")) return {};
    for (const auto& go : GameObjects::objs)
        if (go->active && go->physobj && go->physobj->name == parts[1])
            return NumberToText(parts[2] == "x" ? go->xpos : go->zpos);
    return "none";
}

std::string ReadRoadWidth() {
    return NumberToText(GameRoad::road.GetRoadWidth(GameVars::playerGO ? GameVars::playerGO->zpos : 0));
}

const Commands commands{
    {"use", {3, 5, When::Running, Use}},
    {"fill", {2, anyNumber, When::Running, Fill}},
    {"choose", {1, anyNumber, When::Running, Choose}},
};
const Readings readings{{"roadwidth", ReadRoadWidth}};
const ReadingFamilies families{{"thing.DEFINITION.FIELD", ReadThing}};

}  // namespace
