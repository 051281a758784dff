/*
 * Keeps the stage's touches in a fixed table of fingers and answers questions about areas from it.
 * Touches that begin or move are stored in design coordinates, the end of a touch frees its place,
 * and presses not yet examined are dropped at the frame's end. A caller that wants a press
 * therefore has to ask before the next frameEnd.
 */
#include "shell/MultiTouchHandler.h"

#include "core/ScreenSize.h"
#include "core/Utils.h"
#include "platform/Stage.h"

namespace {

int beganListener = 0, movedListener = 0, endedListener = 0, frameListener = 0;  // 0 while not listening

MultiTouchItem* FindItem(int touchID) {
    for (MultiTouchItem& item : MultiTouchHandler::items)
        if (item.touchID == touchID) return &item;
    return nullptr;
}

// The finger's own place, else a free one; none while ten others are down.
MultiTouchItem* FindItemFor(int touchID) {
    if (MultiTouchItem* item = FindItem(touchID)) return item;
    // A free place has touchID -1, so this finds the first of them.
    MultiTouchItem* item = FindItem(-1);
    if (item) *item = {touchID};
    return item;
}

void Place(int touchID, double stageX, double stageY, bool began) {
    // A move can claim a place too: a finger still down after InitForLevel comes back when it
    // moves, held but not pressed.
    MultiTouchItem* item = FindItemFor(touchID);
    if (!item) return;
    item->x = ScreenSize::GetScaledMousePosX(stageX);
    item->y = ScreenSize::GetScaledMousePosY(stageY);
    if (began) item->justPressed = true;
}

// Nobody asks during a countdown or a pause. A thumb that came down on the jump then is not to jump later.
void ForgetPresses() {
    for (MultiTouchItem& item : MultiTouchHandler::items) item.justPressed = false;
}

}  // namespace

void MultiTouchHandler::Init() {
    InitForLevel();
    // The fingers are forgotten at every call, but the listeners are added only once until Exit.
    if (beganListener != 0) return;
    beganListener = Stage::touchBegan.Add([](int id, double x, double y) { Place(id, x, y, true); });
    movedListener = Stage::touchMoved.Add([](int id, double x, double y) { Place(id, x, y, false); });
    endedListener = Stage::touchEnded.Add([](int id) {
        if (MultiTouchItem* item = FindItem(id)) item->MakeInactive();
    });
    frameListener = Stage::frameEnd.Add(ForgetPresses);
}

void MultiTouchHandler::InitForLevel() {
    items.fill({});
}

void MultiTouchHandler::Exit() {
    Stage::touchBegan.Remove(beganListener);
    Stage::touchMoved.Remove(movedListener);
    Stage::touchEnded.Remove(endedListener);
    Stage::frameEnd.Remove(frameListener);
    beganListener = movedListener = endedListener = frameListener = 0;
}

bool MultiTouchHandler::TestAreaDown(const Rectangle& area) {
    for (const MultiTouchItem& item : items) {
        if (!item.IsActive() || !area.Contains({item.x, item.y})) continue;
        // In an area from 100 to 300, a finger at 250 gives 0.5 here and 50 as the distance from
        // the centre.
        lastTouchPointNormalisedX = Utils::ScaleToPreLimit(-1, 1, area.x, area.Right(), item.x);
        lastTouchPointNormalisedY = Utils::ScaleToPreLimit(-1, 1, area.y, area.Bottom(), item.y);
        lastTouchPointX = item.x - (area.x + area.width / 2);
        lastTouchPointY = item.y - (area.y + area.height / 2);
        lastTouchPointScreenX = item.x;
        lastTouchPointScreenY = item.y;
        return true;
    }
    return false;
}

bool MultiTouchHandler::TestAreaPressed(const Rectangle& area) {
    for (MultiTouchItem& item : items) {
        if (!item.IsActive() || !item.justPressed) continue;
        // Used up even when the finger is outside the area. A hit ends the search, so presses
        // further on in the table remain for the next call.
        item.justPressed = false;
        if (area.Contains({item.x, item.y})) return true;
    }
    return false;
}
