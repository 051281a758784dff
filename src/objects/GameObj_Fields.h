// The fields of a game object that several subjects read. Whoever is the next to use the object finds all of
// them as they are written here: an init function sets only what shall be different.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/ColorTransform.h"
#include "core/Point.h"
#include "core/Vec.h"
#include "objects/KindStates.h"
#include "objects/SimpleCollision.h"

class Constraint;
class DisplayObj;
class EdLine;
class GameObj;
class PhysObj;
class RigidBody;
struct PolyMaterial;

// What an object is to those that it meets.
struct GameObj_ColFlags {
    bool colFlag_isPlayer = false;
    bool colFlag_canHitPlayer = false;  // on the road, the player can run into it
    bool colFlag_isPhysObj = false;     // made with bodies
    bool colFlag_isGoPhysObj = false;   // collides as a circle of `radius`
    bool colFlag_isBall = false;
    bool colFlag_canBePickedUp = false;
    bool colFlag_isSwitch = false;
    bool colFlag_isEnemy = false;

    // For lookups by the flag's name only.
    bool colFlag_jumpon = false, colFlag_playercanbekilled = false, colFlag_killPlayer = false;
    bool colFlag_dontDamagePlayer = false, colFlag_canBeShot = false, colFlag_isBullet = false;
    bool colFlag_isEnemyBullet = false, colFlag_isPlatform = false, colFlag_isPowerup = false;
    bool colFlag_isBouncyPad = false, colFlag_isCheckpoint = false, colFlag_isShop = false;
    bool colFlag_isHose = false, colFlag_isRemovable = false;
};

// All the rest.
struct GameObj_Fields {
    std::string id;                     // of the placed object, line or joint that it was made from
    std::string name;                   // of the behaviour: "player", "ai", "checkpoint" ...
    std::string collisionType;          // what hit slots take it for: "water", "death" ...
    std::string initParams;             // the placed object's settings, as parameter text
    std::string initFunctionVarString;  // what the definition hands to its init function
    const PhysObj* physobj = nullptr;   // the definition that it was made from
    KindStates kind;                    // what only its behaviour knows
    int type = 0;                       // a kind within the behaviour
    int state = 0, state1 = 0;
    bool killed = false;           // removal is asked for
    GameObj* parentObj = nullptr;  // which it follows or belongs to

    // In the side view z is the order of drawing. On the road: across it, height, distance in segments.
    double xpos = 0, ypos = 0, zpos = 0;
    double startx = 0, starty = 0, startz = 0;     // where it was made
    double oldxpos = 0, oldypos = 0, oldzpos = 0;  // before this tick
    double xpos1 = 0, ypos1 = 0, zpos1 = 0;        // further positions
    double xpos2 = 0, ypos2 = 0;
    double toPosX = 0, toPosY = 0, tozvel = 0;  // what it heads for
    double xvel = 0, yvel = 0, zvel = 0;        // a tick
    double xacc = 0, yacc = 0, zacc = 0;
    Vec movementVec, movementVec1;

    double dir = 0, dir1 = 0;       // radians, as it is seen: also of what is mirrored
    double oldrot = 0, oldDir = 0;  // `dir` before the physics step, and before following it
    double rotVel = 0;
    double tilt = 0;         // how the player leans it
    double carWheelPos = 0;  // how far a car's steering wheel is turned

    double timer = 0, timer1 = 0, timer2 = 0, timer3 = 0;  // ticks
    double timerMax = 0, timer1Max = 0, timer3Max = 0;     // what the timers began with
    double health = 1, maxHealth = 1;
    int healthBarTimer = 0;

    DisplayObj *dobj = nullptr, *dobj1 = nullptr;  // the sprite, and further layers
    DisplayObj *dobj2 = nullptr, *dobj3 = nullptr;
    double frame = 0, frame1 = 0, frame2 = 0;  // of the first three; drawn without the fraction
    double frameVel = 1, frameVel1 = 0, frameVel2 = 0;
    int minFrame = 0, maxFrame = 0;  // the range of frames that plays
    bool animBouncing = false;       // turns round at the ends of its range of frames
    double scale = 1, scale1 = 1;    // the second: to which it grows
    double alpha = 1, alphaVel = 0;
    double camZ = 0;     // in the side view: how far behind the plane of play it is seen
    bool xflip = false;  // mirrored, left for right
    Point pivot;         // of its definition's own space: the point that lies at its place
    ColorTransform ct;
    int gpuTriListIndex = -1, gpuTriListIndex1 = -1;  // its pre-built triangles
    bool visible = true;
    bool sortByY = false;
    int zposInt = 0;  // the key by which it was last sorted for drawing

    std::vector<std::shared_ptr<RigidBody>> phys_bodies;  // it follows the first
    std::vector<std::shared_ptr<Constraint>> phys_joints;
    Point phys_bodyOffset;             // its centre of mass, as seen from the definition's origin
    EdLine* linkedPhysLine = nullptr;  // the line of the level that it stands for
    const PolyMaterial* polyMaterial = nullptr;
    bool isAwake = true;  // its first body is in the physics world

    double radius = 14, colOffsetX = 0, colOffsetY = 0;  // its circle of collision
    std::vector<SimpleCollision> collisionData;          // on the road
    // For the hit slots: how the bodies have met. A sensor has no point of contact.
    std::optional<Point> hitContactPoint_Engine;
    bool hitIsSensor = false, hitIsOngoing_Engine = false;

    int clickTestType = 0;          // 1: clicks pass through
    GameObj* logicLink0 = nullptr;  // whose Game::DoSwitch reaches it
    std::vector<GameObj*> switchContactList;
    std::string switchName;  // the id of the switch that it listens to
    std::string switchType;  // of a switch: "once", "timed" or "2way"
    int switch_timer = 0;    // ticks for which a timed one stays down
    bool switchFlag = false;

    // Its way along a line of the level.
    int lineIndex = -1;
    double lineLinearPos = 0, lineSpeed = 0;  // from 0 to 1, and a tick's share of that
    bool lineLoop = false, lineSpline = false;
    std::string pathEaseName;
    double pathEaseValue = 0;

    bool isRacer = false;              // any vehicle but the player's
    bool isStaticObject = false;       // in the pool of those that are only drawn
    bool isIndependant = false;        // in neither pool
    bool isPhysObj = false;            // made from a definition with bodies
    bool isPolyObject = false;         // made from a line
    bool isJointObj = false;           // wants to know when a joint leaves the world
    bool updateInWalkthrough = false;  // acts while a walkthrough is shown

    // In the road race.
    bool is3DObject = false;  // stands on the road
    bool isInAir = false;
    double lapZpos = 0, lapOldZpos = 0;  // distance within the lap, now and before this tick
    int currentLap = 0;
    int racePosition = 0;  // 0 leads
    int finalRacePosition = 0;
    int finalRaceTime = 0;                    // ticks of the race clock
    bool touchedPlayer = false;               // since the level started
    double collisionDX = 0, collisionDZ = 0;  // how far vehicles pushed it in this tick
};
