// What happens where shapes meet: tells Box2D which do and how, and keeps their meetings until the step is
// over. A part of PhysicsSpace.
#pragma once
#include <box2d/box2d.h>

#include <memory>
#include <span>
#include <tuple>
#include <vector>

#include "platform/physics/PhysicsSpace.h"

// The shape that a fixture stands for.
struct BodyShape {
    explicit BodyShape(b2Fixture& fixture)
        : body(reinterpret_cast<RigidBody*>(fixture.GetBody()->GetUserData().pointer)),
          index(fixture.GetUserData().pointer) {}

    const RigidShape& Shape() const { return body->GetShapes()[index]; }

    RigidBody* body;
    size_t index;
};

class Interactions : public b2ContactFilter, public b2ContactListener {
public:
    bool ShouldCollide(b2Fixture* fixtureA, b2Fixture* fixtureB) override;
    void PreSolve(b2Contact* contact, const b2Manifold*) override;
    void PostSolve(b2Contact* contact, const b2ContactImpulse* impulse) override;

    // Lets rolling friction and fluids act, then calls the listeners.
    void EndStep(double seconds, const PhysicsSpace& space, std::span<const InteractionListener> listeners);

private:
    using PairKey = std::tuple<unsigned, unsigned, Interaction>;  // by the bodies' serials

    struct Meeting {
        PairKey pair;
        size_t shape1, shape2;
        // Shared, since a listener may let go of a body whose other meetings are still to come.
        std::shared_ptr<RigidBody> body1, body2;
        Arbiter arbiter;
    };

    // A circle that is pressed on something, and the most angular impulse that this can take from it.
    struct Rolling {
        RigidBody *wheel, *ground;
        double hold;
    };

    void Note(BodyShape a, BodyShape b, Interaction kind, Arbiter arbiter);
    void SortMeetings();
    void Report(std::span<const Meeting> ofOnePair, const PhysicsSpace& space,
                std::span<const InteractionListener> listeners);

    // All keep their room from step to step.
    std::vector<Meeting> meetings;
    std::vector<Rolling> rollings;
    std::vector<PairKey> pairsNow, pairsBefore;  // sorted
    std::vector<Arbiter> arbiters;
};
