#include "platform/physics/Interactions.h"

#include <algorithm>

#include "core/PointMath.h"
#include "platform/physics/Buoyancy.h"
#include "platform/physics/Metres.h"

namespace {

constexpr double slidingSpeed = 2;                     // pixels a second; below it, static friction holds
constexpr double grazingDepth = 1, pressingDepth = 8;  // pixels

double GeometricMean(double a, double b) {
    return a > 0 && b > 0 ? std::sqrt(a * b) : 0;
}

double GetDepth(const b2WorldManifold& manifold, int points) {
    return -*std::min_element(manifold.separations, manifold.separations + points) * pixelsPerMetre;
}

// What slides over ground that is made of many shapes would stumble over the corners between them. A contact
// that goes deeper counts all the same, so nothing can sink in along a seam.
bool OnlyGrazesSeam(BodyShape a, BodyShape b, Point normal, double depth) {
    if (depth > grazingDepth) return false;
    return a.body->FacesSeam(a.index, normal) || b.body->FacesSeam(b.index, -normal);
}

// Nothing stops a kinematic body, so a lift that comes down on a bike would press it through the ground. It
// passes through the bike instead.
bool PressesThrough(BodyShape a, BodyShape b, double depth) {
    return depth > pressingDepth &&
           (a.body->GetType() == BodyType::Kinematic || b.body->GetType() == BodyType::Kinematic);
}

void MixMaterials(b2Contact& contact, BodyShape a, BodyShape b, const Arbiter& arbiter) {
    const ShapeMaterial &ofA = a.Shape().material, &ofB = b.Shape().material;
    const Point tangent = -Perpendicular(arbiter.normal);
    const double beltSpeed = Dot(a.body->surfaceVelocity - b.body->surfaceVelocity, tangent);
    const Point slip = b.body->GetVelocityAt(arbiter.position) - a.body->GetVelocityAt(arbiter.position);
    const bool slides = std::abs(Dot(slip, tangent) - beltSpeed) > slidingSpeed;

    contact.SetTangentSpeed(ToMetres(beltSpeed));
    contact.SetRestitution(ToFloat((ofA.elasticity + ofB.elasticity) / 2));
    contact.SetFriction(ToFloat(slides ? GeometricMean(ofA.dynamicFriction, ofB.dynamicFriction)
                                       : GeometricMean(ofA.staticFriction, ofB.staticFriction)));
}

void ResistRolling(RigidBody& wheel, RigidBody& ground, double hold) {
    const double ease = wheel.GetInverseInertia() + ground.GetInverseInertia();
    if (ease == 0) return;
    const double toStop = (ground.GetAngularVelocity() - wheel.GetAngularVelocity()) / ease;
    const double impulse = std::clamp(toStop, -hold, hold);
    wheel.ApplyAngularImpulse(impulse);
    ground.ApplyAngularImpulse(-impulse);
}

}  // namespace

bool Interactions::ShouldCollide(b2Fixture* fixtureA, b2Fixture* fixtureB) {
    const BodyShape a(*fixtureA), b(*fixtureB);
    return a.Shape().filter.Meets(b.Shape().filter) && !a.body->Ignores(*b.body);
}

// To Box2D all shapes are solid, since one shape may collide with a second and only sense a third.
void Interactions::PreSolve(b2Contact* contact, const b2Manifold*) {
    const BodyShape a(*contact->GetFixtureA()), b(*contact->GetFixtureB());
    b2WorldManifold manifold;
    contact->GetWorldManifold(&manifold);
    const Arbiter arbiter{ToPixels(manifold.points[0]), {manifold.normal.x, manifold.normal.y}};
    const double depth = GetDepth(manifold, contact->GetManifold()->pointCount);

    std::optional<Interaction> kind = a.Shape().filter.Meets(b.Shape().filter);
    if (kind == Interaction::Collision && OnlyGrazesSeam(a, b, arbiter.normal, depth)) kind.reset();

    if (kind == Interaction::Collision && !PressesThrough(a, b, depth))
        MixMaterials(*contact, a, b, arbiter);
    else
        contact->SetEnabled(false);
    if (kind) Note(a, b, *kind, arbiter);
}

void Interactions::PostSolve(b2Contact* contact, const b2ContactImpulse* impulse) {
    const BodyShape a(*contact->GetFixtureA()), b(*contact->GetFixtureB());
    if (!a.Shape().IsCircle() && !b.Shape().IsCircle()) return;
    const double lever =
        GeometricMean(a.Shape().material.rollingFriction, b.Shape().material.rollingFriction);
    const double hold = lever * impulse->normalImpulses[0] * pixelsPerMetre;
    if (hold > 0) rollings.push_back({a.body, b.body, hold});
}

void Interactions::EndStep(double seconds, const PhysicsSpace& space,
                           std::span<const InteractionListener> listeners) {
    for (const Rolling& rolling : rollings) ResistRolling(*rolling.wheel, *rolling.ground, rolling.hold);
    rollings.clear();

    SortMeetings();
    for (const Meeting& meeting : meetings) {
        if (std::get<Interaction>(meeting.pair) != Interaction::Fluid) continue;
        Immerse(*meeting.body1, meeting.shape1, *meeting.body2, meeting.shape2, space.gravity, seconds);
        Immerse(*meeting.body2, meeting.shape2, *meeting.body1, meeting.shape1, space.gravity, seconds);
    }

    pairsBefore.swap(pairsNow);
    pairsNow.clear();
    for (auto first = meetings.begin(); first != meetings.end();) {
        const auto end =
            std::find_if(first, meetings.end(), [&](const Meeting& m) { return m.pair != first->pair; });
        pairsNow.push_back(first->pair);
        Report({first, end}, space, listeners);
        first = end;
    }
    meetings.clear();
}

void Interactions::Note(BodyShape a, BodyShape b, Interaction kind, Arbiter arbiter) {
    if (b.body->serial < a.body->serial) {
        std::swap(a, b);
        arbiter.normal = -arbiter.normal;
    }
    meetings.push_back({{a.body->serial, b.body->serial, kind},
                        a.index,
                        b.index,
                        a.body->shared_from_this(),
                        b.body->shared_from_this(),
                        arbiter});
}

// Fast shapes meet several times in a step: one of these counts.
void Interactions::SortMeetings() {
    const auto key = [](const Meeting& meeting) {
        return std::tie(meeting.pair, meeting.shape1, meeting.shape2);
    };
    std::ranges::sort(meetings, {}, key);
    meetings.erase(std::ranges::unique(meetings, {}, key).begin(), meetings.end());
}

void Interactions::Report(std::span<const Meeting> ofOnePair, const PhysicsSpace& space,
                          std::span<const InteractionListener> listeners) {
    using Event = InteractionListener::Event;
    const Meeting& first = ofOnePair.front();
    RigidBody &body1 = *first.body1, &body2 = *first.body2;
    const Event event = std::ranges::binary_search(pairsBefore, first.pair) ? Event::Ongoing : Event::Begin;

    arbiters.clear();
    for (const Meeting& meeting : ofOnePair) arbiters.push_back(meeting.arbiter);
    for (const InteractionListener& listener : listeners) {
        if (listener.event != event || listener.kind != std::get<Interaction>(first.pair)) continue;
        if (body1.callbackType != listener.callbackType || body2.callbackType != listener.callbackType)
            continue;
        if (body1.GetSpace() == &space && body2.GetSpace() == &space)
            listener.handler({body1, body2, arbiters});
    }
}
