// Shapes painted with the picture of a sprite, repeated. They are kept as triangles, so that the GPU draws
// them in depth order with the sprites; while a SpritesOnCanvas lives, they go into its canvas.
#pragma once
#include <optional>
#include <span>
#include <vector>

#include "core/ColorTransform.h"
#include "core/Matrix.h"
#include "core/Rectangle.h"

class DisplayObj;
class DisplayObjFrame;

class VectorSurface {
public:
    struct Paint {
        // A frame that has a page to itself. Without one, nothing is painted.
        Paint(DisplayObj* sprite, double frame, const Matrix& fillMatrix = {});
        static Paint White();

        DisplayObjFrame* picture;
        Matrix matrix;  // from the picture's pixels to the surface
        bool isWhite = false;
    };

    void Clear() { pieces.clear(); }

    // The outline closes by itself.
    void Fill(const Paint& paint, std::span<const Point> outline);
    void Stroke(const Paint& paint, std::span<const Point> points, double width);
    // Three corners for each triangle, and their places in the picture, which is 1 wide and high.
    void FillTriangles(const Paint& paint, std::vector<Point> corners, std::vector<Point> uvs);

    void Draw(const Matrix& matrix = {}, const ColorTransform* tint = nullptr) const;

private:
    struct Piece {
        Paint paint;
        std::vector<Point> corners, uvs;
        std::vector<Point> outline;  // of a Fill: a canvas shows no seams within it
    };
    void AddPainted(const Paint& paint, std::vector<Point> corners, std::span<const Point> outline = {});

    std::vector<Piece> pieces;

public:
    // Dormant: nothing in the game calls these.
    //
    // None while it is empty.
    std::optional<Rectangle> GetBounds() const;
};
