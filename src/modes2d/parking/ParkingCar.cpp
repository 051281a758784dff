#include "modes2d/parking/ParkingCar.h"

#include <algorithm>

#include "AudioPackage/Audio.h"
#include "core/PointMath.h"
#include "core/Utils.h"
#include "core/Vars.h"
#include "game/GameVars.h"
#include "modes2d/parking/Damp.h"
#include "objects/InitFunctions.h"
#include "objects/particles/Particles.h"
#include "platform/physics/RigidBody.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "shell/Game.h"
#include "shell/Gamepad.h"
#include "shell/KeyReader.h"
#include "shell/MultiTouchHandler.h"

namespace {

constexpr double slowestSteering = 0.1;  // units a second: a standing car doesn't steer
constexpr double coasting = 0.9;         // what is left of a motion that nothing keeps up, each tick
constexpr double stickThreshold = 0.4;
constexpr int sparedTicks = 50;  // after a bump

bool IsLevelOver() {
    return Game::levelState == Game::levelState_Complete;
}

void ShowDamage(GameObj& go) {
    const int lastFrame = go.dobj ? go.dobj->GetNumFrames() - 1 : 0;
    const double left = go.maxHealth > 0 ? std::clamp(go.health / go.maxHealth, 0.0, 1.0) : 0;
    go.frame = ToInt(lastFrame - lastFrame * left);
}

bool IsDown(int arrow, int letter, const Rectangle& area) {
    return KeyReader::Down(arrow) || KeyReader::Down(letter) || MultiTouchHandler::TestAreaDown(area);
}

void ReadControls(GameObj& go, ParkingCar& car) {
    using Keys = KeyReader;
    const double stick = Gamepad::GetStick();
    car.carAcceleratorPos = go.carWheelPos = 0;
    if (IsDown(Keys::KEY_UP, Keys::KEY_W, GameVars::touchRect_Accel)) car.carAcceleratorPos = 1;
    if (IsDown(Keys::KEY_DOWN, Keys::KEY_S, GameVars::touchRect_Decel)) car.carAcceleratorPos = -1;
    if (IsDown(Keys::KEY_LEFT, Keys::KEY_A, GameVars::touchRect_Left) || stick < -stickThreshold)
        go.carWheelPos = -1;
    if (IsDown(Keys::KEY_RIGHT, Keys::KEY_D, GameVars::touchRect_Right) || stick > stickThreshold)
        go.carWheelPos = 1;

    car.lightsState = ParkingCar::Lights::Coasting;
    if (car.carAcceleratorPos > 0) car.lightsState = ParkingCar::Lights::None;
    if (car.carAcceleratorPos < 0) car.lightsState = ParkingCar::Lights::Braking;
}

// A value grows in the direction of its input, and goes back to 0 without one.
double Follow(double value, double input, double step, double most) {
    const double moved = input != 0 ? value + step * input : Utils::MoveNumberAtoB(value, 0, step);
    return Utils::LimitNumber(-most, most, moved);
}

void Steer(const GameObj& go, ParkingCar& car) {
    const double way = car.carAcceleratorPos < 0 ? -1 : 1;
    const bool rolls = Length(go.GetBodyLinearVelocity(0)) >= slowestSteering;
    const double most = Vars::GetVarAsNumber("parking_steermaximpulse");
    car.steerImpulse = Follow(car.steerImpulse, rolls ? go.carWheelPos * way : 0,
                              Vars::GetVarAsNumber("parking_steeraccel"), most);
    car.wheelDir = way * car.steerImpulse / most;
}

void Push(GameObj& go, const ParkingCar& car) {
    RigidBody& body = go.GetBody();
    const bool pedalDown = car.carAcceleratorPos != 0;
    Damp(go, Vars::GetVarAsNumber("parking_friction"));
    if (pedalDown) body.ApplyAngularImpulse(car.steerImpulse);
    const Point drive = Rotated({0, -car.carVel}, body.GetAngle());
    go.ApplyImpulse(drive.x, drive.y);

    const double fastestTurn = Vars::GetVarAsNumber("parking_steermaxvel");
    const double turn = Utils::LimitNumber(-fastestTurn, fastestTurn, body.GetAngularVelocity());
    body.SetAngularVelocity(car.steerImpulse == 0 ? turn * coasting : turn);
    if (!pedalDown) body.ScaleVelocity(coasting);
}

void PuffExhaust(const GameObj& go) {
    constexpr Point rightPipe{18, 50};
    constexpr int chance = 30;
    if (Utils::RandBetweenInt(0, 100) > chance) return;
    const Point pipe = go.GetPlacement().Apply({Utils::RandBool() ? -rightPipe.x : rightPipe.x, rightPipe.y});
    Particles::Add(pipe.x, pipe.y).InitExhaustSmoke();
}

void UpdateCar(GameObj& go, ParkingCar& car) {
    ShowDamage(go);
    if (IsLevelOver()) return Damp(go, 0);
    if (car.timeSinceLastCollided > 0) --car.timeSinceLastCollided;
    ReadControls(go, car);
    car.carVel = Follow(car.carVel, car.carAcceleratorPos, Vars::GetVarAsNumber("parking_accel"),
                        Vars::GetVarAsNumber("parking_maxvel"));
    Steer(go, car);
    Push(go, car);
    PuffExhaust(go);
    car.hitThisFrame = false;
}

void PlayBump(const GameObj& other) {
    constexpr double volume = 0.5;
    if (other.name == "cone")
        Audio::OneShot_Random({"sfx_hit_cone_1", "sfx_hit_cone_2", "sfx_hit_cone_3"}, 0, volume);
    else
        Audio::OneShot_Random({"sfx_crash1", "sfx_crash2", "sfx_crash3", "sfx_crash4", "sfx_crash5"}, 0,
                              volume);
}

// Walls are lines of the level and have no definition: they cost nothing.
void OnHitCarPersist(GameObj& go, ParkingCar& car, const GameObj* other) {
    if (IsLevelOver() || !other || !other->physobj || other->name == "parking_bay") return;
    if (!go.hitContactPoint_Engine || car.hitThisFrame) return;
    car.hitThisFrame = true;
    if (car.timeSinceLastCollided > 0) return;

    PlayBump(*other);
    Particles::Add(go.hitContactPoint_Engine->x, go.hitContactPoint_Engine->y).InitCollision("CrashStar");
    car.timeSinceLastCollided = sparedTicks;
    go.health -= Vars::GetVarAsNumber("parking_hitDamageMax");
    if (go.health > 0) return;
    Game::CompleteLevel(false);
}

void InitCar(GameObj& go) {
    ParkingCar& car = go.kind.Add<ParkingCar>();
    GameVars::playerGO = &go;
    go.name = "car";
    go.health = go.maxHealth = Vars::GetVarAsNumber("parking_carMaxHealth");
    go.dobj1 = GraphicObjects::GetDisplayObjByName("PlayerCarShadow");
    go.dobj2 = GraphicObjects::GetDisplayObjByName("PlayerLights");
    go.dobj3 = GraphicObjects::GetDisplayObjByName("PlayerWheel");

    const auto hit = [&go, &car](GameObj* other) { OnHitCarPersist(go, car, other); };
    go.onHitFunction = hit;
    go.onHitPersistFunction = hit;
    go.updateFunction = [&go, &car] { UpdateCar(go, car); };
    go.renderFunction = [&go, &car] { RenderCar(go, car); };
}

}  // namespace

const InitFunctions parkingCarFunctions{{"InitCar", InitCar}};
