// Where the game is seen from. In the side view x and y are the top left corner of the view; in the road race
// the camera stands on the road, in segments along z.
#pragma once
#include "core/Defs.h"
#include "core/Point.h"

class Camera {
public:
    static constexpr double unbounded = 12345678;

    // Back to the origin, with all bounds at 0. The saved position and the last transform stay.
    void Reset();
    void ResetBounds();

    // In whole units: the top left corner of the view, and where a place of the level lies on the screen.
    // Both are rounded each by itself, so that things which stand still never shift against each other.
    Point GetCorner() const;
    Point ToScreen(double levelX, double levelY) const;

    // The scale of what stands at depth z, and where it is seen: drawn toward the middle of the screen the
    // deeper it lies. The first does what the other two do together.
    double PerspectiveTransform(double screenX, double screenY, double atZ);
    double PerspectiveTransformGetScale(double atZ);
    double PerspectiveTransformUseScale(double screenX, double screenY, double factor);

    // One position can be kept and taken up again.
    void PushPos();
    void PopPos();

    double x = 0, y = 0, z = 0;
    double toX = 0, toY = 0;
    double scale = 1;
    double fl = Defs::displayarea_w / 2;  // focal length: at this depth everything is half as large
    double screenCentreX = Defs::displayarea_w2, screenCentreY = Defs::displayarea_h2;

    double transformX = 0, transformY = 0, transformZ = 0;  // what the last transform found

    double minX = 0, minY = 0, maxX = 0, maxY = 0;  // its bounds; see UpdatePosition

    double savedx = 0, savedy = 0;

    // Dormant: nothing in the game calls these.
    //
    // Follows a point, looking a little ahead of its movement, within the bounds.
    void UpdatePosition(double px, double py, Point velocity);
    double oldX = 0, oldY = 0;  // the position before
    double cx = 0, cy = 0;      // the point that it followed
    double toDX = 0, toDY = 0;  // how far it looks ahead

    // Lets shakeCamX and shakeCamY drift about, by 2 units for no amount and by 20 for 30. Once a tick.
    static void UpdateShakeCam(double amount);
    inline static double shakeCamX = 0, shakeCamY = 0;
};
