#include "art/bikes/Posterizer.h"

#include <algorithm>

#include "art/Palette.h"
#include "art/bikes/Contours.h"
#include "art/bikes/Exposure.h"
#include "art/bikes/InkLines.h"

namespace {

constexpr uint32_t full = 0xffffff, shadowTint = 0x9284ac, glint = 0xfffaf0;
constexpr uint8_t empty = 0, ink = 1;              // numbers of the stencil
constexpr uint8_t lit = 1, shadow = 2, shine = 3;  // tones

uint32_t Multiply(uint32_t a, uint32_t b) {
    uint32_t product = 0;
    for (int shift : {0, 8, 16}) product |= (a >> shift & 255) * (b >> shift & 255) / 255 << shift;
    return product;
}

// A model on its way to the print: photographed, parted into flat colours, inked.
class Poster {
public:
    Poster(const std::vector<Part>& parts, const View& view, const Print& print);

    void Draw(Canvas& canvas) const;

private:
    Projected Shot(Vector3 point) const;
    Projected Beam(Vector3 point) const;
    bool IsShaded(const Part& part, Vector3 place, Vector3 normal) const;
    Stencil FindTones() const;
    uint8_t CommonTone(const Stencil& tones, int x, int y) const;
    uint8_t NumberOf(Dye dye, uint32_t tone);
    void FillColours();
    void Trace(Canvas& canvas, uint8_t number) const;
    void DrawRim(Canvas& canvas) const;

    const std::vector<Part>& parts;
    const View& view;
    const Print& print;
    const bool inked;       // the other layers only lie on an inked one
    const Vector3 lamp;     // the direction toward it, for the model as it was built
    Exposure seen, beamed;  // by the camera, by the lamp
    Stencil stencil;
    std::vector<uint32_t> colours{0, Palette::ink};  // by the stencil's numbers
};

Poster::Poster(const std::vector<Part>& model, const View& camera, const Print& how)
    : parts(model),
      view(camera),
      print(how),
      inked(how.layer == Layer::All || how.layer == Layer::Own),
      lamp(TurnY(Unit(camera.light), -camera.turn)),
      seen(
          model, [this](Vector3 p) { return Shot(p); }, how.grain,
          int(InkLines::outlineWidth * camera.scale * how.line / how.grain) + 4),
      beamed(
          model, [this](Vector3 p) { return Beam(p); }, 0.007, 2),
      stencil(seen.width, seen.height) {
    FillColours();
    InkLines::Draw(stencil, seen, view.scale * print.line / print.grain, inked ? ink : empty);
    Contours::RemoveSpecks(stencil, int(3 / (print.grain * print.grain)));
}

// Where the camera sees a point.
Projected Poster::Shot(Vector3 point) const {
    const Vector3 placed = view.Place(point);
    const Point spot = view.Project(placed);
    return {spot.x, spot.y, 1 / placed.z, 1 / placed.z};
}

// Where the lamp sees it.
Projected Poster::Beam(Vector3 point) const {
    const Vector3 across = Unit(Cross({0, 1, 0}, lamp));
    return {Dot(point, across), Dot(point, Cross(lamp, across)), Dot(point, lamp)};
}

// True where the lamp doesn't reach: on sides that look away from it and behind other parts.
bool Poster::IsShaded(const Part& part, Vector3 place, Vector3 normal) const {
    if (part.glowing) return false;
    if (Dot(normal, lamp) < part.shade) return true;
    // Measured a little above the skin, or it would throw shadows on itself.
    Projected spot = Beam(place + normal * 0.02);
    spot.nearness += 0.02;
    return beamed.Hides(spot);
}

Stencil Poster::FindTones() const {
    const Vector3 eye = TurnY({0, view.height, -view.distance}, -view.turn);
    Stencil tones(seen.width, seen.height);
    for (int y = 0; y < seen.height; ++y) {
        for (int x = 0; x < seen.width; ++x) {
            const Exposure::Grain& grain = seen.At(x, y);
            if (grain.part < 0) continue;
            const Part& part = parts[size_t(grain.part)];
            if (print.layer == Layer::Wheel && !part.turning) continue;
            const Vector3 place = seen.PlaceOf(grain), along = seen.NormalOf(grain);
            const Vector3 normal = along * (Dot(along, eye - place) < 0 ? -1 : 1);
            tones.At(x, y) = IsShaded(part, place, normal)    ? shadow
                             : Dot(normal, lamp) > part.shine ? shine
                                                              : lit;
        }
    }
    return tones;
}

// The tone that most grains around have: it gives shadows the smooth edge of a cut stencil.
uint8_t Poster::CommonTone(const Stencil& tones, int x, int y) const {
    constexpr int reach = 3;
    const int part = seen.At(x, y).part;
    std::array<int, 4> counts{};
    for (int dy = -reach; dy <= reach; ++dy)
        for (int dx = -reach; dx <= reach; ++dx)
            if (seen.At(x + dx, y + dy).part == part) ++counts[tones.At(x + dx, y + dy)];
    return uint8_t(std::ranges::max_element(counts) - counts.begin());
}

// The stencil's number for a colour in this layer.
uint8_t Poster::NumberOf(Dye dye, uint32_t tone) {
    if (dye.tinted && print.layer == Layer::Own) return ink;
    if (!dye.tinted && print.layer == Layer::Tinted) return empty;
    const uint32_t colour = Multiply(dye.tinted && inked ? print.paint : dye.colour, tone);
    const size_t number = size_t(std::find(colours.begin() + 1, colours.end(), colour) - colours.begin());
    if (number == colours.size()) colours.push_back(colour);
    return uint8_t(number);
}

void Poster::FillColours() {
    if (print.layer == Layer::Tinted) NumberOf(paint, full);  // first of all, as the ground of this layer
    const Stencil tones = FindTones();
    for (int y = 0; y < seen.height; ++y) {
        for (int x = 0; x < seen.width; ++x) {
            if (!tones.At(x, y)) continue;
            const Exposure::Grain& grain = seen.At(x, y);
            const Dye dye = parts[size_t(grain.part)].livery(seen.SpotOf(grain));
            const uint8_t tone = dye == Dye{Palette::ink} ? lit : CommonTone(tones, x, y);
            stencil.At(x, y) =
                tone == shine ? NumberOf({glint}, full) : NumberOf(dye, tone == shadow ? shadowTint : full);
        }
    }
}

void Poster::Trace(Canvas& canvas, uint8_t number) const {
    for (auto& outline : Contours::Trace(stencil, number)) {
        for (Point& point : outline)
            point = {seen.left + point.x * seen.size, seen.top + point.y * seen.size};
        canvas.Polygon(outline);
    }
}

// It thins out above the ground, or the tyres would float.
void Poster::DrawRim(Canvas& canvas) const {
    struct Strip {
        double foot, width;  // metres above the ground, a share of the rim
    };
    const double top = seen.top - print.rim;
    for (const Strip& strip : {Strip{0.17, 0.4}, Strip{0.26, 0.7}, Strip{0.36, 1}}) {
        canvas.Save();
        canvas.Rect(seen.left - print.rim, top, seen.width * seen.size + print.rim * 2,
                    -strip.foot * view.scale - top);
        canvas.Clip();
        Trace(canvas, empty);
        canvas.SetColour(Palette::paper);
        canvas.Stroke(print.rim * 2 * strip.width);
        canvas.Restore();
    }
}

void Poster::Draw(Canvas& canvas) const {
    const size_t ground = inked ? ink : 2;
    if (ground >= colours.size()) return;
    if (inked && print.rim > 0) DrawRim(canvas);
    Trace(canvas, empty);
    canvas.SetColour(colours[ground]);
    canvas.Fill();
    for (size_t number = 2; number < colours.size(); ++number) {
        if (number == ground) continue;
        Trace(canvas, uint8_t(number));
        canvas.SetColour(colours[number]);
        if (inked) canvas.StrokeKeep(print.grain * 2);  // colours overlap a little, so that no gap shows
        canvas.Fill();
    }
    Trace(canvas, ink);
    canvas.SetColour(Palette::ink);
    canvas.Fill();
}

}  // namespace

void PrintModel(Canvas& canvas, const Model& model, const View& view, const Print& print) {
    Poster(model.parts, view, print).Draw(canvas);
}
