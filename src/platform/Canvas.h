// A drawing in vector shapes, one unit a unit of the 800 x 512 design area.
//
// The canvas keeps a record of what was drawn. The record can be rasterised at any size, measured, and
// compared with an older one: equal records give equal pictures.
//
// A path is built (MoveTo, LineTo, ...) in the place that Translate, Scale and Rotate have set, and used up
// by the next Fill, Stroke or Clip; the Keep forms leave it for another.
#pragma once
#include <cstdint>
#include <initializer_list>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "core/Matrix.h"
#include "core/Point.h"
#include "core/Rectangle.h"
#include "platform/Bitmap.h"
#include "platform/Digest.h"

class Font;
class Image;

class Canvas {
public:
    enum class Blend {
        Over,     // on top of what is there
        Cut,      // takes away what is there
        Atop,     // only where something is there
        Add,      // light on light
        Overlay,  // darkens what is dark there and brightens what is bright
    };
    enum class Cap { Butt, Round };

    // Forgets all that was drawn.
    void Clear();
    bool IsEmpty() const { return steps.empty(); }

    // Draws what another canvas holds now, in the place that is set.
    void Append(const Canvas& other);

    // Restore brings back the place, the clip, the colour and the blend of the matching Save.
    void Save();
    void Restore();

    // Each acts on what is drawn from now on, inside the place set before.
    void Translate(double x, double y);
    void Scale(double x, double y);
    void Rotate(double radians);
    void Transform(const Matrix& matrix);

    void MoveTo(double x, double y);
    void LineTo(double x, double y);
    void CurveTo(double x1, double y1, double x2, double y2, double x, double y);
    void Arc(double x, double y, double radius, double from, double to);  // clockwise as seen, in radians
    void ClosePath();
    void Polygon(std::span<const Point> points);   // closed
    void Polyline(std::span<const Point> points);  // open
    void Circle(double x, double y, double radius);
    void Rect(double x, double y, double width, double height);

    // What Fill and Stroke use from now on. Colours are 0xRRGGBB.
    void SetColour(uint32_t colour, double alpha = 1);
    // Fades from the colour at the centre to nothing at the radius: for soft shadows and lamps.
    void SetGlow(Point centre, double radius, uint32_t colour, double alpha = 1);
    // A picture, repeated in both directions. The matrix takes its pixels to the place that is set.
    void SetImage(std::shared_ptr<const Image> image, const Matrix& matrix = {}, bool smooth = true);
    void SetBlend(Blend blend);
    void SetCap(Cap cap);

    void Fill();
    void FillKeep();
    void Stroke(double width);  // joins are round
    void StrokeKeep(double width);
    void Clip();

    // A picture, once. The canvas holds on to it and shows it as it is when the record is rasterised.
    void DrawImage(std::shared_ptr<const Image> image, const Matrix& matrix = {}, double alpha = 1,
                   bool smooth = true);

    // One line of UTF-8 from x on the base line y, in the colour that is set. For small print: it is fitted
    // to the pixels, and faster than Font::Outline. The font must outlive the canvas.
    void Text(const Font& font, std::string_view text, double x, double y, double size);

    // What is drawn between the two is put together on its own and then laid down as one picture.
    void PushGroup();
    void PopGroup(double alpha = 1);

    // The smallest rectangle that holds all ink.
    Rectangle Bounds() const;

    // Draws the record through a matrix into a clear picture.
    Bitmap Rasterise(int width, int height, const Matrix& matrix = {}) const;

    // A number that changes when the drawing does.
    uint64_t Fingerprint() const;

    // The same at no cost, but good only within one run of the program.
    uint64_t Revision() const;

private:
    friend class Image;
    struct Writing {
        const Font* font;
        std::string text;
    };

    enum class Step : uint8_t;
    void Add(Step step, std::initializer_list<double> values = {});
    void Play(void* cairo) const;

    std::vector<Step> steps;
    std::vector<double> values;
    std::vector<std::shared_ptr<const Image>> images;
    std::vector<Writing> texts;
    Digest digest;
};
