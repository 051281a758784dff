// What all objects share that follow a line of the level. GameObj::UpdateLine finds their place on it.
#pragma once

class GameObj;

// Takes line, speed and start from the object's parameters, and leaves those taken apart. False when the
// level has no such line.
bool ReadPathParameters(GameObj& go);

// For an object with a body: also takes its easing, and its switch from the level's switch joints. Then puts
// it on its line, whose `lineLoop` and `lineSpline` must be set.
void StartBodyOnPath(GameObj& go);

// A platform that starts, ends and answers its switch as its modes say (PathPlatforms.cpp).
void InitPhysObj_Path(GameObj& go);
