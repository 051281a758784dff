#include "art/menus/Icons.h"

#include <numbers>

#include "art/Brushes.h"

using std::numbers::pi;

void Icons::Forward(Canvas& canvas, uint32_t colour) {
    for (const double x : {-1.1, 0.0})
        Brushes::Shape(canvas, {{x, -1}, {x + 0.5, -1}, {x + 1.2, 0}, {x + 0.5, 1}, {x, 1}, {x + 0.7, 0}},
                       colour);
}

void Icons::Back(Canvas& canvas, uint32_t colour) {
    Brushes::Shape(
        canvas, {{-1.1, 0}, {0.05, -1}, {0.05, -0.38}, {1.05, -0.38}, {1.05, 0.38}, {0.05, 0.38}, {0.05, 1}},
        colour);
}

void Icons::Ahead(Canvas& canvas, uint32_t colour) {
    canvas.Scale(-1, 1);
    Back(canvas, colour);
}

void Icons::Again(Canvas& canvas, uint32_t colour) {
    canvas.SetColour(colour);
    canvas.Arc(0, 0.05, 0.74, -0.1 * pi, 1.45 * pi);
    canvas.Stroke(0.44);
    Brushes::Shape(canvas, {{-0.2, -1.3}, {0.75, -0.7}, {-0.2, -0.1}}, colour);
}

void Icons::Flag(Canvas& canvas, uint32_t colour) {
    Brushes::Shape(canvas, {{-1.1, -1}, {-0.82, -1}, {-0.82, 1.2}, {-1.1, 1.2}}, colour);
    constexpr double square = 0.46;
    for (int row = 0; row < 3; ++row)
        for (int column = row % 2; column < 4; column += 2)
            canvas.Rect(-0.82 + column * square, -1 + row * square, square, square);
    canvas.SetColour(colour);
    canvas.Fill();
}

void Icons::Wrench(Canvas& canvas, uint32_t colour) {
    canvas.Save();
    canvas.SetCap(Canvas::Cap::Round);
    canvas.SetColour(colour);
    canvas.Polyline(std::array<Point, 2>{{{-0.78, 0.78}, {0.2, -0.2}}});
    canvas.Stroke(0.52);
    canvas.Restore();
    canvas.SetColour(colour);
    canvas.Arc(0.5, -0.5, 0.46, -0.08 * pi, 1.58 * pi);
    canvas.Stroke(0.44);
}

void Icons::Cup(Canvas& canvas, uint32_t colour) {
    canvas.SetColour(colour);
    for (const double side : {-1, 1}) {
        canvas.Circle(side * 0.72, -0.5, 0.34);
        canvas.Stroke(0.2);
    }
    Brushes::Shape(canvas,
                   {{-0.72, -1},
                    {0.72, -1},
                    {0.46, 0.15},
                    {0.14, 0.35},
                    {0.14, 0.66},
                    {0.54, 1},
                    {-0.54, 1},
                    {-0.14, 0.66},
                    {-0.14, 0.35},
                    {-0.46, 0.15}},
                   colour);
}

void Icons::Bars(Canvas& canvas, uint32_t colour) {
    for (const auto& [x, high] : {std::pair{-1.0, 0.8}, {-0.3, 1.4}, {0.4, 2.0}})
        canvas.Rect(x, 1 - high, 0.54, high);
    canvas.SetColour(colour);
    canvas.Fill();
}

void Icons::Cross(Canvas& canvas, uint32_t colour) {
    canvas.SetColour(colour);
    for (const double side : {-1, 1}) {
        canvas.Polyline(std::array<Point, 2>{{{-0.75, -0.75 * side}, {0.75, 0.75 * side}}});
        canvas.Stroke(0.5);
    }
}

void Icons::Heart(Canvas& canvas, uint32_t colour) {
    canvas.MoveTo(0, 1);
    canvas.CurveTo(-1.9, -0.3, -1, -1.6, 0, -0.55);
    canvas.CurveTo(1, -1.6, 1.9, -0.3, 0, 1);
    canvas.SetColour(colour);
    canvas.Fill();
}

void Icons::Speech(Canvas& canvas, uint32_t colour) {
    Brushes::Shape(
        canvas,
        {{-1.1, -0.9}, {1.1, -0.9}, {1.1, 0.45}, {0.1, 0.45}, {-0.5, 1.1}, {-0.5, 0.45}, {-1.1, 0.45}},
        colour);
}
