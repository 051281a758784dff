// The init functions that object definitions can name. Each kind of object ends its source file with its
// rows:
//     const InitFunctions vaneFunctions{{"InitVane", InitVane}};
#pragma once
#include <functional>

#include "core/NameTable.h"
#include "objects/GameObj.h"

// A row names a function that takes the object, or a member of it.
using InitFunctions = NameTable<std::function<void(GameObj&)>>;
