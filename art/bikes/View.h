// The camera that looks at a model, and the light on it. The picture's origin is the point of the ground on
// which the model stands; y grows downward.
#pragma once
#include <algorithm>

#include "art/bikes/Vector3.h"
#include "core/Point.h"

struct View {
    // The light for what the game also shows mirrored.
    static constexpr Vector3 fromAbove{0, 0.86, -0.50};

    double scale = 150;                 // units of the drawing for a metre at the origin
    double distance = 4.4;              // of the camera from the origin, along the ground
    double height = 1.7;                // of the camera
    double turn = 0;                    // degrees by which the model turns its nose to the right
    Vector3 light{-0.50, 0.74, -0.45};  // toward the lamp

    // From the model's space into the camera's: z is the distance along the line of sight.
    Vector3 Place(Vector3 point) const {
        const Vector3 turned = TurnY(point, turn);
        return {turned.x, turned.y - height, turned.z + distance};
    }
    Point Project(Vector3 placed) const {
        const double size = scale * distance / std::max(placed.z, 0.2);
        return {placed.x * size, -placed.y * size - height * scale};
    }
};
