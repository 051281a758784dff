#include "objects/Camera.h"

double Camera::PerspectiveTransform(double screenX, double screenY, double atZ) {
    transformZ = atZ - z;
    const double factor = fl / (fl + transformZ);
    transformX = Defs::displayarea_w2 + (screenX - Defs::displayarea_w2) * factor;
    transformY = Defs::displayarea_h2 + (screenY - Defs::displayarea_h2) * factor;
    return factor;
}
