// The functions that data can name. Each kind of object ends its source file with its rows:
//     const InitFunctions vaneFunctions{{"InitVane", InitVane}};
// A row names a function that takes the object first, or a member of it.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/NameTable.h"
#include "objects/GameObj.h"

// Named by object definitions and by the materials of lines.
using InitFunctions = NameTable<std::function<void(GameObj&)>>;

// Named by the materials of lines alone: they read the line that the object stands for.
using LineInitFunctions = NameTable<std::function<void(GameObj&)>, struct LineInitFunctionTag>;

// Named by a definition's `wakefunction`: runs in every tick, before the object's update.
using WakeFunctions = NameTable<std::function<void(GameObj&)>, struct WakeFunctionTag>;

// Named by a joint's `joint_initfunction`: starts the object that drives what was made of the joint.
using JointInitFunctions =
    NameTable<std::function<void(GameObj&, const std::vector<std::shared_ptr<Constraint>>&)>>;

// Under the init function's name of things that stand on a road in the very x and scale with which they were
// placed. GameObj_Road::InitRoadObject works out those of all others.
using KeepsPlacement = NameTable<bool>;

// Under an init function's name with "_EDITOR" appended: what the road editor shows beside such an object.
struct EditorPreviewItem {
    std::string name;     // of a definition
    double x = 0, z = 0;  // x across the road, z from the object
};
using EditorPreviewFunctions = NameTable<std::function<std::vector<EditorPreviewItem>(GameObj&)>>;
