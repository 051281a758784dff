// Makes an object stand for a line of the level. The init function that the line's material names runs last,
// and gives it its behaviour and its look.
#pragma once
#include <memory>
#include <string_view>

class EdLine;
class GameObj;
class RigidBody;

// The line's material must exist.
void InitPhysicsLineObject(GameObj& go, EdLine& line);
void InitPhysicsLineObject_Engine(GameObj& go, EdLine& line, const std::shared_ptr<RigidBody>& body);

// Reports a name that no physics material has. A line keeps what its own material has given it.
void SetPolysMaterial_Engine(std::string_view materialName);
