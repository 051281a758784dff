// The data set that tells, for every picture that the road also shows mirrored, where its registration point
// lies, and the points from which smoke and dust rise. Made by the art build from the drawings themselves.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Point.h"

class ExportedBitmaps {
public:
    // `findMarkers` gives the marked points of a bike's frame by the names below.
    using FindMarkers = std::function<std::vector<Point>(std::string_view name, int frame)>;
    static std::string Write(const FindMarkers& findMarkers);
};
