/*
 * Lets a fluid carry and slow a body for one time step. The body's outline is cut by each edge of
 * the pool's; the area and centre of what remains give the lift, and the same volume then sets the
 * drag. Shapes that aren't filled with fluid, and bodies that aren't dynamic, are passed over.
 */
#include "platform/physics/Buoyancy.h"

#include <algorithm>
#include <numbers>

#include "core/PointMath.h"

namespace {

using Outline = std::vector<Point>;  // in the world, clockwise as seen

Outline GetOutline(const RigidBody& body, const RigidShape& shape) {
    constexpr int cornersOfCircle = 24;
    Outline outline;
    for (Point corner : shape.corners) outline.push_back(body.LocalToWorld(corner));
    // A circle becomes a polygon with a corner every 15 degrees.
    for (int i = 0; shape.IsCircle() && i < cornersOfCircle; ++i) {
        const Point spoke = Rotated({shape.radius, 0}, 2 * std::numbers::pi * i / cornersOfCircle);
        outline.push_back(body.LocalToWorld(shape.centre + spoke));
    }
    return outline;
}

// The part that lies clockwise of the line through the two points.
Outline Cut(const Outline& outline, Point from, Point to) {
    Outline kept;
    for (size_t i = 0; i < outline.size(); ++i) {
        const Point a = outline[i], b = outline[(i + 1) % outline.size()];
        const double sideA = Cross(to - from, a - from), sideB = Cross(to - from, b - from);
        if (sideA >= 0) kept.push_back(a);
        // The edge crosses the line, and the new corner divides it by the two distances: with
        // sides 6 and -2 it lies 0.75 of the way from a to b.
        if ((sideA >= 0) != (sideB >= 0)) kept.push_back(a + (b - a) * (sideA / (sideA - sideB)));
    }
    return kept;
}

}  // namespace

void Immerse(RigidBody& swimmer, size_t swimmerShape, const RigidBody& pool, size_t poolShape, Point gravity,
             double seconds) {
    const std::optional<FluidProperties>& fluid = pool.GetShapes()[poolShape].fluid;
    if (!fluid || !swimmer.IsDynamic()) return;

    Outline wet = GetOutline(swimmer, swimmer.GetShapes()[swimmerShape]);
    const Outline banks = GetOutline(pool, pool.GetShapes()[poolShape]);
    // Keeps what lies inside all the edges, which is the overlap only for a convex pool.
    for (size_t i = 0; i < banks.size(); ++i) wet = Cut(wet, banks[i], banks[(i + 1) % banks.size()]);
    const AreaMoments displaced = AreaMoments::OfPolygon(wet);
    if (displaced.area == 0) return;

    const double volume = displaced.area / ShapeMaterial::areaOfDensity;
    // Acts at the centre of the wet part, so a body that is dipped in unevenly also turns.
    swimmer.ApplyImpulseAt(gravity * (-volume * fluid->density * seconds), displaced.centre);

    // At the limit of 1 the body takes on the pool's velocity and stops spinning; beyond it the
    // drag would reverse the motion.
    const double slowing = std::min(volume * fluid->viscosity * seconds / swimmer.GetMass(), 1.0);
    swimmer.AddVelocity((pool.GetVelocityAt(displaced.centre) - swimmer.GetVelocity()) * slowing);
    swimmer.SetAngularVelocity(swimmer.GetAngularVelocity() * (1 - slowing));
}
