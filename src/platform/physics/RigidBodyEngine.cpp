// Keeps the body that Box2D holds in step with a RigidBody, for as long as that is in a space.
#include "core/PointMath.h"
#include "platform/physics/Constraint.h"
#include "platform/physics/Metres.h"
#include "platform/physics/PhysicsSpace.h"
#include "platform/physics/RigidBody.h"

namespace {

// Pixels in one step. Slower bodies get through nothing, and are spared the costly test for it.
constexpr double fastStep = 4;

b2BodyType ToEngine(BodyType type) {
    if (type == BodyType::Static) return b2_staticBody;
    return type == BodyType::Kinematic ? b2_kinematicBody : b2_dynamicBody;
}

// Without density: the mass is set for the body as a whole.
void AddFixture(b2Body& body, const RigidShape& shape, size_t index) {
    b2CircleShape circle;
    b2PolygonShape polygon;
    b2FixtureDef fixture;
    fixture.userData.pointer = index;
    if (shape.IsCircle()) {
        circle.m_p = ToMetres(shape.centre);
        circle.m_radius = ToMetres(shape.radius);
        fixture.shape = &circle;
    } else {
        std::vector<b2Vec2> corners;
        for (Point corner : shape.corners) corners.push_back(ToMetres(corner));
        polygon.Set(corners.data(), int(corners.size()));
        fixture.shape = &polygon;
    }
    body.CreateFixture(&fixture);
}

double GetReach(const RigidShape& shape) {
    double reach = Length(shape.centre);
    for (Point corner : shape.corners) reach = std::max(reach, Length(corner));
    return reach;
}

}  // namespace

void RigidBody::Enter(PhysicsSpace& newSpace) {
    b2BodyDef definition;
    definition.type = ToEngine(type);
    definition.position = ToMetres(position);
    definition.angle = ToFloat(angle);
    definition.allowSleep = false;
    definition.userData.pointer = reinterpret_cast<uintptr_t>(this);
    space = &newSpace;
    engineBody = newSpace.engine->CreateBody(&definition);
    MakeFixtures();
}

void RigidBody::Leave() {
    for (Constraint* constraint : constraints) constraint->DropJoint();
    space->engine->DestroyBody(engineBody);
    engineBody = nullptr;
    space = nullptr;
}

void RigidBody::MakeFixtures() {
    if (!engineBody) return;
    while (b2Fixture* old = engineBody->GetFixtureList()) engineBody->DestroyFixture(old);
    reach = 0;
    for (size_t i = 0; i < shapes.size(); ++i) {
        if (!shapes[i].HasExtent()) continue;
        AddFixture(*engineBody, shapes[i], i);
        reach = std::max(reach, GetReach(shapes[i]));
    }
    WriteMass();
}

void RigidBody::WriteType() {
    if (!engineBody) return;
    engineBody->SetType(ToEngine(type));
    WriteMass();
}

// Box2D wants the inertia about the origin, and takes the centre's share off again: what is left must not
// drown in its rounding.
void RigidBody::WriteMass() {
    if (!engineBody) return;
    constexpr double leastOwnShare = 1e-4;
    const double centresShare = mass * Dot(centreOfMass, centreOfMass);
    const double aboutOrigin = centresShare + std::max(inertia, centresShare * leastOwnShare);
    const b2MassData data{ToFloat(mass), ToMetres(centreOfMass), ToSquareMetres(aboutOrigin)};
    engineBody->SetMassData(&data);
}

void RigidBody::WritePose() {
    if (engineBody) engineBody->SetTransform(ToMetres(position), ToFloat(angle));
}

void RigidBody::Refilter() {
    if (!engineBody) return;
    for (b2Fixture* fixture = engineBody->GetFixtureList(); fixture; fixture = fixture->GetNext())
        fixture->Refilter();
}

bool RigidBody::WriteVelocities(double seconds) {
    if (type == BodyType::Static) return false;
    engineBody->SetLinearVelocity(ToMetres(velocity));
    engineBody->SetAngularVelocity(ToFloat(angularVelocity));
    const bool isFast = (Length(velocity) + std::abs(angularVelocity) * reach) * seconds > fastStep;
    engineBody->SetBullet(isBullet && isFast);
    return isFast;
}

// What the step didn't move keeps the pose that it was given: whoever compares that with a limit must not
// meet Box2D's rounding of it.
void RigidBody::ReadMotion() {
    if (type == BodyType::Static) return;
    if (engineBody->GetPosition() != ToMetres(position)) position = ToPixels(engineBody->GetPosition());
    if (engineBody->GetAngle() != ToFloat(angle)) angle = engineBody->GetAngle();
    velocity = ToPixels(engineBody->GetLinearVelocity());
    angularVelocity = engineBody->GetAngularVelocity();
}
