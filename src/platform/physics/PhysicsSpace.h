// A world of rigid bodies and the constraints between them, in pixels, radians and seconds.
//
//     PhysicsSpace space({0, 1000});
//     const auto ball = std::make_shared<RigidBody>(BodyType::Dynamic, at);
//     space.Add(ball);
//     space.Step(1 / 60.0, 10, 10);
//
// The same calls give the same movements in every run. Nothing ever falls asleep.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <vector>

#include "platform/physics/RigidBody.h"

class Interactions;
class b2World;

// Two shapes that have met in a step.
struct Arbiter {
    Point position;  // of their first contact
    Point normal;    // from the first body to the second
};

// Two bodies that have met in one way, through one or more pairs of shapes.
struct InteractionCallback {
    RigidBody &body1, &body2;  // the one that entered the space first, and the other
    std::span<const Arbiter> arbiters;
};

struct InteractionListener {
    // The first step in which two bodies meet, whichever of their shapes do, and every further one.
    enum class Event { Begin, Ongoing };

    Event event;
    Interaction kind;
    int callbackType;  // of both bodies
    std::function<void(const InteractionCallback&)> handler;
};

struct RayHit {
    Point position, normal;
    RigidBody* body;
};

class PhysicsSpace {
public:
    explicit PhysicsSpace(Point withGravity = {});
    ~PhysicsSpace();  // all that is in it leaves
    PhysicsSpace(const PhysicsSpace&) = delete;
    PhysicsSpace& operator=(const PhysicsSpace&) = delete;

    // Adding what is here already, and removing what isn't, does nothing. A constraint rests while one of its
    // bodies is away.
    void Add(const std::shared_ptr<RigidBody>& body);
    void Add(const std::shared_ptr<Constraint>& constraint);
    void Remove(RigidBody& body);
    void Remove(Constraint& constraint);

    // In the order of their adding.
    const std::vector<std::shared_ptr<RigidBody>>& GetBodies() const { return bodies; }
    // Static, at the origin and without shapes: what is joined to it is joined to the world.
    const std::shared_ptr<RigidBody>& GetWorldBody() const { return worldBody; }

    // Listeners are called at the end of a step, and may add, remove and change anything in the space. They
    // hear no more of a body that has left.
    void AddListener(InteractionListener listener);

    void Step(double seconds, int velocityIterations, int positionIterations);

    // The nearest shape on the way that would collide with one of this filter. A ray doesn't see what it
    // starts in.
    std::optional<RayHit> RayCast(Point from, Point to, const ShapeFilter& filter) const;

    Point gravity;
    double linearDrag = 0, angularDrag = 0;  // the share of its velocities that a body loses in a second

private:
    friend class RigidBody;
    friend class Constraint;

    void ApplyGravityAndDrag(double seconds);

    std::unique_ptr<Interactions> interactions;
    std::unique_ptr<b2World> engine;
    std::shared_ptr<RigidBody> worldBody;
    std::vector<std::shared_ptr<RigidBody>> bodies;
    std::vector<std::shared_ptr<Constraint>> constraints;
    std::vector<InteractionListener> listeners;
    unsigned lastSerial = 0;
};
