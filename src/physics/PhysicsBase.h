// The physics world of the current level, and how its objects, lines and joints get into it.
//
// Every level start makes a new world, also on the road, where it stays empty and never steps. Units are
// those of the level: pixels and seconds, with y growing downward.
#pragma once
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/Defs.h"
#include "platform/physics/Constraint.h"
#include "platform/physics/PhysicsSpace.h"

class EdJoint;
class GameObj;

class PhysicsBase {
public:
    using Constraints = std::vector<std::shared_ptr<Constraint>>;

    // Drops the last world whole and makes an empty one.
    static void Init() { InitPhysicsWorld(); }
    // Downward, in pixels a second squared; later worlds begin with it. On the road it is always 0.
    static void SetGravity(double gravity);

    // One logic tick. At its end the objects whose bodies have met hear of it through their hit slots.
    static void TimeStep();

    // None before the first Init.
    static PhysicsSpace* GetPhysicsSpace() { return current_space; }

    // Puts an object with the bodies of its definition into the level and lets its init function start it.
    // The rotation is in degrees, before mirroring. "fixed=true" among the parameters makes the bodies
    // static. An independent object is in neither pool, and lives as long as the world. None when there is
    // no such definition.
    static GameObj* AddPhysObjAt(std::string_view definitionName, double x, double y, double rotation = 0,
                                 double scale = 1, const std::string& params = "", const std::string& id = "",
                                 bool independent = false, bool flipped = false);

    // Gives each line of the current level the body and the object that its material asks for.
    static void InitLines(bool makeObjects = true);

    // Builds all joints of the current level, or any one, between the objects and lines that it names. Both
    // ends get its constraints; its init function, if it has one, gets them on a new object.
    static void InitJoints();
    static Constraints AddJoint_Engine(EdJoint& joint);
    static void AddConstraintsToGameObj(GameObj* go, const Constraints& constraints);

    // The circles of a definition are built once in a world, in its own size.
    static void AddShapeToCache(const std::string& key, const RigidShape& shape) { shapeCache[key] = shape; }
    static bool IsShapeInCache(const std::string& key) { return shapeCache.contains(key); }
    static const RigidShape* GetShapeFromCache(const std::string& key);

    static constexpr double phys_oneOverTimeStep = Defs::fps, phys_timeStep = 1 / phys_oneOverTimeStep;
    static constexpr int phys_velIterations = 10, phys_posIterations = 10;
    static constexpr int phys_cbtype_default = 1;  // of all bodies whose meetings reach their objects
    static constexpr FluidProperties fluidProperties{.density = 10, .viscosity = 30};
    inline static double phys_Gravity = 300;

private:
    static void InitPhysicsWorld();
    static void InitObjectParameters();

    inline static std::unique_ptr<PhysicsSpace> phys_space0;
    inline static PhysicsSpace* current_space = nullptr;
    inline static std::map<std::string, RigidShape> shapeCache;
    static std::vector<std::unique_ptr<GameObj>> independentObjects;

public:
    // Dormant: nothing in the game calls these.
    //
    // Chooses between two spaces, 0 and 1. Nobody ever makes the second: while it is chosen, there is none.
    static void SetCurrentSpace(int index);

private:
    inline static std::unique_ptr<PhysicsSpace> phys_space1;
};
