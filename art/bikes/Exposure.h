// A model photographed on a fine grid: each grain knows which place of which part it shows.
#pragma once
#include <functional>
#include <limits>

#include "art/bikes/Part.h"

// A point of the model on the picture. Of two points on one grain the one with more nearness is seen.
struct Projected {
    double x, y, nearness;
    double scale = 1;  // of what is there: in perspective it falls with the distance
};

class Exposure {
public:
    struct Grain {
        double nearness = -std::numeric_limits<double>::infinity();
        int part = -1, triangle = 0;
        double b = 0, c = 0;  // shares of the triangle's second and third corner
    };

    // `size` is the length of a grain in the picture's units, `margin` the empty border in grains.
    Exposure(const std::vector<Part>& parts, const std::function<Projected(Vector3)>& project, double size,
             int margin);

    const Grain& At(int x, int y) const { return grains[size_t(y) * size_t(width) + size_t(x)]; }
    // True where something nearer hides this point of the picture.
    bool Hides(Projected point) const;

    // The place that a grain shows, in the model's space and on the part's skin.
    Vector3 PlaceOf(const Grain& grain) const;
    Spot SpotOf(const Grain& grain) const;
    // The direction in which the skin looks there.
    Vector3 NormalOf(const Grain& grain) const;

    int FigureOf(int part) const { return parts[size_t(part)].figure; }

    int width = 0, height = 0;
    double left = 0, top = 0, size = 1;

private:
    void Expose(int part, const std::vector<Projected>& points);

    const std::vector<Part>& parts;
    std::vector<std::vector<Vector3>> normals;  // of each part's points
    std::vector<Grain> grains;
};
