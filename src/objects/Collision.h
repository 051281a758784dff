// What is near in the plane, and what objects do to each other by distance alone.
//
// Results that don't fit into a return value stay in the fields until the next call: read them at once.
#pragma once
#include <optional>
#include <vector>

#include "core/Line.h"
#include "core/Utils.h"

class GameObj;
class GameObj_Base;
class Poly;

class Collision {
public:
    static constexpr auto DotProduct = Utils::DotProduct;
    static constexpr auto DistBetweenPoints = Utils::DistBetweenPoints;
    static double DistBetween(const GameObj_Base& a, const GameObj_Base& b);

    // Finds the point of a line that is nearest to P. Returns how far along the line P stands: 0 at the
    // start, 1 at the end, less or more beyond them, not a number for a line without length.
    static double ClosestPointOnLine(double x0, double y0, double x1, double y1, double px, double py);
    inline static double closestX = 0, closestY = 0;
    inline static double closestInfiniteX = 0, closestInfiniteY = 0;  // if the line had no ends

    // Players, the objects named "bug", press those named "switch" (CollisionPasses.cpp).
    static void PlayerSwitchCollision();

    // Dormant: nothing in the game calls these.
    static constexpr auto Dist2BetweenPoints = Utils::Dist2BetweenPoints;
    static double Dist2Between(const GameObj_Base& a, const GameObj_Base& b);

    // From P to the nearest point of the line; the second is squared.
    static double DistToLine(double x0, double y0, double x1, double y1, double px, double py);
    static double Dist2ToLine(double x0, double y0, double x1, double y1, double px, double py);

    // True when P lies ahead of the line's start, as the line points.
    static bool SideOfLine(double x0, double y0, double x1, double y1, double px, double py);
    static bool SideOfLine1(const Line& line, double px, double py);

    // True when P lies on no line's normal side.
    static bool PointInConvexPoly(double px, double py, const std::vector<Line>& lines);

    // Upright lines and parallel ones never meet.
    static bool LineLineIntersection(const Line& a, const Line& b);
    inline static double IntersectionX = 0, IntersectionY = 0;

    // Pushes an object off the nearest segment that it overlaps, back toward where it came from. The object
    // is a circle around its position plus the offset. False when it overlaps none.
    static bool PolyCollision(GameObj_Base& object, const Poly& polygon, double offsetX, double offsetY,
                              double radius);
    inline static std::optional<Line> PolyCollision_LineHit;

    // The push itself: in small steps toward where the object stood before, as seen from the point cx, cy
    // that it touches, until the line is a radius away. It stays where it is when even that doesn't free it.
    static void Intersected(GameObj_Base& object, const Line& line, double cx, double cy, double offsetX,
                            double offsetY, double radius);

    // The quick test before: the object is within its radius and 50 units of the polygon's rectangle.
    static bool GameObjectInPolyBoundingBox(const GameObj_Base& object, const Poly& polygon);

    // How often these were used since the last Update.
    inline static int stats_numBBTests = 0, stats_numPolyCollisionTests = 0, stats_numIntersections = 0;
    static void Update();

    // Players hit what can be picked up.
    static void PlayerPickupCollision();
    // Balls hit the objects that wait for them, as MakeLists has found both.
    static void MakeLists();
    static void ProjectileGoPhysObjCollision();
    inline static std::vector<GameObj*> ProjectileList, PhysObjList;
};
