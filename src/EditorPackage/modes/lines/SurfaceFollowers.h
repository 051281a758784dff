// Objects that stand on the ground stay on it while it is reshaped.
#pragma once
#include "level/LevelBase.h"

// Call before a point of a "surface" line moves to the target. On the two edges that meet there, objects with
// "take_surface_pos" keep their place along the edge and their height above it, and those with
// "take_surface_dir" turn with it. An edge that doesn't run to the right carries nothing.
void UpdateObjectsWhichSnapToLines(const EdObjList& objects, const EdLine& line, int pointIndex,
                                   Point target);
