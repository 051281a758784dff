// Switches, clicks and places in the side view.
#include <algorithm>

#include "AudioPackage/Audio.h"
#include "core/Defs.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/hud/HudController.h"
#include "game/walkthrough/WalkthroughControl.h"
#include "level/EdLine.h"
#include "objects/Camera.h"
#include "objects/Collision.h"
#include "objects/GameObjects.h"
#include "shell/Game.h"
#include "shell/KeyReader.h"
#include "shell/MouseControl.h"

namespace {

// Half the side of the square around an object in which a click counts, in level units. The
// corners of that square lie about 141 away.
constexpr double clickReach = 100;

// Objects that were made during play have no id, and those without a switch no name of one.
bool ListensByName(const GameObj& go, const GameObj& source) {
    // Without the first test, a source with no id would match each object whose switchName is
    // empty too, and so set off objects that have no switch at all.
    return !source.id.empty() && go.switchName == source.id;
}

// Of the objects that can be clicked and are within reach, the one nearest to a place in the level.
template <class Test>
GameObj* FindNearestClickable(Point place, Test isInReach) {
    // Stays null when nothing passes, so callers have to test the result. The test gets the
    // object's own place, while the distance is measured to the given one.
    GameObj* nearest = nullptr;
    double leastDistance = 0;
    GameObjects::ForEachActive([&](GameObj& go) {
        const Point own{go.xpos, go.ypos};
        // An object needs a click function to be found, so callers may call onClickedFunction on
        // the result without asking again. A clickTestType of 1 keeps an object out.
        if (!go.onClickedFunction || go.clickTestType == 1 || !isInReach(own)) return;
        const double distance = Length(own - place);
        // Of two objects at the same distance, the one visited first stays.
        if (nearest && distance >= leastDistance) return;
        nearest = &go;
        leastDistance = distance;
    });
    return nearest;
}

// The result is a place counted from 0: nobody ahead means first. The comparison is strict, so a
// racer whose own name is in the list doesn't count itself, and one that is exactly level isn't
// ahead.
int CountAhead(std::string_view names, const GameObj& racer) {
    return int(std::ranges::count_if(GameObjects::GetGameObjListByNameList(names),
                                     [&racer](const GameObj* other) { return other->xpos > racer.xpos; }));
}

}  // namespace

void SideView::DoGameObjSwitch(const GameObj& source) {
    GameObjects::ForEachActive([&source](GameObj& go) {
        if (go.switchFunction && ListensByName(go, source)) go.switchFunction();
    });
}

// Unlike DoGameObjSwitch, this also reaches objects that are linked to the source by logicLink0,
// which works for a source without an id. An object that matches both ways is switched once. The
// sound is asked for once per switched object, so a source that switches nothing is silent.
void SideView::DoSwitch(const GameObj& source) {
    GameObjects::ForEachActive([&source](GameObj& go) {
        if (!go.switchFunction || !(ListensByName(go, source) || go.logicLink0 == &source)) return;
        go.switchFunction();
        source.SFX_OneShot("sfx_switch");
    });
}

void SideView::UpdateControl() {
    // Cleared ahead of the early return, so a click from an earlier update doesn't linger in a
    // road game.
    buttonClickedThisUpdate = false;
    if (Game::isRoadGame) return;
    DoOnClickedControl();
    if (KeyReader::Pressed(KeyReader::KEY_Z)) ClickNearest();
    Collision::PlayerSwitchCollision();
}

void SideView::DoOnClickedControl() {
    const auto& played = WalkthroughControl::currentWalkthroughRecordingPoint;
    // While a walkthrough is played back, the recorded point stands in for the pointer, and its
    // button for the real one.
    const auto [x, y] = played ? Point{double(played->x), double(played->y)} : MouseControl::GetDesignPlace();
    // The object under the pointer is asked, but the pointer's shape doesn't follow the answer.
    if (const GameObj* under = HitTestPhysObjGraphics(x, y); under && under->canClickFunction)
        under->canClickFunction();

    if (!(played ? played->mouseButton : MouseControl::buttonPressed)) return;
    // The press is used up here, so one press acts in one update. Playback clears a real press as
    // well.
    MouseControl::buttonPressed = false;
    // Set before the HUD is asked, so a press that the HUD takes still counts as a click of this
    // update.
    buttonClickedThisUpdate = true;
    // A recorded press skips the HUD and goes straight to the level.
    if (!played && Game::hudController.TakesPress({x, y})) return;
    if (const GameObj* hit = HitTestPhysObjGraphics(x, y)) hit->onClickedFunction();
}

// A gamepad has no pointer.
void SideView::ClickNearest() {
    const GameObj* player = GameVars::playerGO;
    if (!player) return;
    // The part of the level on screen, in level units, so it can be compared with objects' places.
    // Objects outside it can't be chosen, however near the player they are.
    const Rectangle screen{Game::camera.x, Game::camera.y, Defs::displayarea_w, Defs::displayarea_h};
    const auto isSeen = [&screen](Point own) { return screen.Contains(own); };
    if (const GameObj* nearest = FindNearestClickable({player->xpos, player->ypos}, isSeen))
        nearest->onClickedFunction();
}

GameObj* SideView::HitTestPhysObjGraphics_Gpu(double x, double y) {
    // From the screen to the level: with the camera at 500, a click at 200 lands at 700. An object
    // at 620 reaches from 520 to 720 and is hit; one at 590 ends at 690 and isn't.
    const Point place{x + Game::camera.x, y + Game::camera.y};
    return FindNearestClickable(place, [place](Point own) {
        return Rectangle{own.x - clickReach, own.y - clickReach, 2 * clickReach, 2 * clickReach}.Contains(
            place);
    });
}

bool SideView::HitTestGOLine(const GameObj& go, double x, double y) {
    EdLine* line = go.linkedPhysLine;
    if (!line) return false;
    const Point inLevel = Point{x, y} + Game::camera.GetCorner();
    // The line's points stay where they were drawn, around the line's centre, while the object may
    // have moved. So the click is moved back instead: with the object at 300 and the centre at 50,
    // a click at 310 is tested at 60.
    const Point asDrawn = inLevel - Point{go.xpos, go.ypos} + Point{line->centrex, line->centrey};
    return line->PointInPoly(asDrawn.x, asDrawn.y);
}

int SideView::GetPlayerPosition() {
    return GameVars::playerGO ? CountAhead("aicar", *GameVars::playerGO) : 0;
}

// The player is in the list too, since a rival can be behind the player as well as behind other
// rivals.
int SideView::GetAIPosition(const GameObj& racer) {
    return CountAhead("aicar,player", racer);
}
