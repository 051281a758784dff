#include "core/Line.h"

#include <cmath>
#include <numbers>

#include "core/Utils.h"

Line::Line(double startX, double startY, double endX, double endY)
    : x0(startX),
      y0(startY),
      x1(endX),
      y1(endY),
      dx(x1 - x0),
      dy(y1 - y0),
      length(std::sqrt(dx * dx + dy * dy)),
      dir(std::atan2(dy, dx)),
      udx(std::cos(dir)),
      udy(std::sin(dir)),
      normalDir(dir - std::numbers::pi / 2),
      nx(std::cos(normalDir)),
      ny(std::sin(normalDir)),
      boundingRect(Utils::RectangleFromCoords(x0, y0, x1, y1)) {}
