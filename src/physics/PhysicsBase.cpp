#include "physics/PhysicsBase.h"

#include "core/Config.h"
#include "core/ObjectParameters.h"
#include "objects/GameObj.h"
#include "physics/PhysicsContacts.h"

namespace {

constexpr const char* jointInitFunctions =
    "InitGameObjJoint_Null,InitGameObjJoint_Trapeze,InitGameObjJoint_Trapeze1,"
    "InitGameObjJoint_LoweringDistance,InitGameObjJoint_RaisingDistance,InitGameObjJoint_SwitchedDistance,"
    "InitJoint_RotateSwitch,InitJoint_RotateSwitch_StopGo,InitJoint_Render,InitJoint_PradonAsteroid";

void AddSoftParameters(const std::string& kind) {
    ObjectParameters::AddParamBool(kind + "_soft", false);
    ObjectParameters::AddParamNumber(kind + "_soft_frequency", 0.5, true, false, 0, 0, 0.1);
}

void AddListeners(PhysicsSpace& space) {
    using enum InteractionListener::Event;
    constexpr int type = PhysicsBase::phys_cbtype_default;
    space.AddListener({Begin, Interaction::Collision, type, PhysicsContacts::BeginCollide});
    space.AddListener({Ongoing, Interaction::Collision, type, PhysicsContacts::OngoingCollide});
    space.AddListener({Begin, Interaction::Sensor, type, PhysicsContacts::BeginSensor});
    space.AddListener({Ongoing, Interaction::Sensor, type, PhysicsContacts::OngoingSensor});
}

}  // namespace

std::vector<std::unique_ptr<GameObj>> PhysicsBase::independentObjects;

void PhysicsBase::InitPhysicsWorld() {
    shapeCache.clear();
    independentObjects.clear();
    phys_space0 = std::make_unique<PhysicsSpace>(Point{0, phys_Gravity});
    current_space = phys_space0.get();
    AddListeners(*current_space);
    InitObjectParameters();
}

void PhysicsBase::SetGravity(double gravity) {
    phys_Gravity = Config::isRoadGame ? 0 : gravity;
    if (phys_space0) phys_space0->gravity = {0, phys_Gravity};
}

void PhysicsBase::TimeStep() {
    current_space->Step(phys_timeStep, phys_velIterations, phys_posIterations);
}

void PhysicsBase::SetCurrentSpace(int index) {
    if (index == 0) current_space = phys_space0.get();
    if (index == 1) current_space = phys_space1.get();
}

const RigidShape* PhysicsBase::GetShapeFromCache(const std::string& key) {
    const auto found = shapeCache.find(key);
    return found == shapeCache.end() ? nullptr : &found->second;
}

void PhysicsBase::InitObjectParameters() {
    ObjectParameters::AddParamBool("fixed", true);
    ObjectParameters::AddParamBool("collide_joined", false);
    AddSoftParameters("dist");
    ObjectParameters::AddParamNumber("dist_limit", 0, false, false, 0, 0, 50);
    AddSoftParameters("weld");
    AddSoftParameters("rev");
    ObjectParameters::AddParamBool("rev_enablelimit", false);
    ObjectParameters::AddParamAngle("rev_lowerangle", 0);
    ObjectParameters::AddParamAngle("rev_upperangle", 0);
    ObjectParameters::AddParamBool("rev_enablemotor", false);
    ObjectParameters::AddParamNumber("rev_motorrate", 10);
    ObjectParameters::AddParamNumber("rev_motorratio", 1);
    ObjectParameters::AddParamNumber("rev_motormax", 10000);
    ObjectParameters::AddParam("joint_initfunction", "list", "InitGameObjJoint_Null", jointInitFunctions);
    ObjectParameters::AddParamBool("take_surface_pos", false);
    ObjectParameters::AddParamBool("take_surface_dir", false);
    ObjectParameters::AddParamBool("place_surface_dir", false);
}
