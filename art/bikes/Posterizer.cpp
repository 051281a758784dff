#include "art/bikes/Posterizer.h"

#include <algorithm>

#include "art/Palette.h"
#include "art/bikes/Contours.h"
#include "art/bikes/Exposure.h"

namespace {

constexpr uint32_t shadowTint = 0x9284ac, glint = 0xfffaf0;
constexpr uint8_t empty = 0, ink = 1;              // numbers of the stencil
constexpr uint8_t lit = 1, shadow = 2, shine = 3;  // tones

uint32_t Multiply(uint32_t a, uint32_t b) {
    uint32_t product = 0;
    for (int shift : {0, 8, 16}) product |= (a >> shift & 255) * (b >> shift & 255) / 255 << shift;
    return product;
}

// Lines are measured in metres of the model, so that a small picture has the same look as a large one.
constexpr double outlineWidth = 0.021, contourWidth = 0.0115, seamWidth = 0.0065;

class Poster {
public:
    Poster(const Model& parts, const View& camera, const Print& how)
        : model(parts),
          view(camera),
          print(how),
          seen(
              parts, [&](Vector3 p) { return Shot(p); }, how.grain,
              int(outlineWidth * camera.scale * how.line * 1.3 / how.grain) + 4),
          lamplight(
              parts, [&](Vector3 p) { return Beam(p); }, 0.007, 2),
          stencil(seen.width, seen.height) {
        FillColours();
        DrawLines();
        Contours::RemoveSpecks(stencil, int(3 / (print.grain * print.grain)));
    }

    void Draw(Canvas& canvas) const;

private:
    // Where the camera sees a point.
    Projected Shot(Vector3 point) const {
        const Vector3 placed = view.Place(point);
        const Point spot = view.Project(placed);
        return {spot.x, spot.y, 1 / placed.z};
    }
    // Where the lamp sees it; the lamp stands still while the model turns.
    Projected Beam(Vector3 point) const {
        const Vector3 turned = TurnY(point, view.turn), toLamp = Unit(view.light);
        const Vector3 across = Unit(Cross({0, 1, 0}, toLamp)), up = Cross(toLamp, across);
        return {Dot(turned, across), Dot(turned, up), Dot(turned, toLamp)};
    }

    bool Shaded(const Part& part, Vector3 place, Vector3 normal, double light) const;
    uint8_t Number(Dye dye, uint32_t tone);
    uint8_t CommonTone(const Stencil& tones, int x, int y) const;
    void FillColours();
    void DrawLines();
    void Trace(Canvas& canvas, uint8_t number) const;

    const Model& model;
    const View& view;
    const Print& print;
    Exposure seen, lamplight;
    Stencil stencil;
    std::vector<uint32_t> colours{0, Palette::ink};  // by the stencil's numbers
};

// True where the lamp doesn't reach: on sides that look away from it and behind other parts.
bool Poster::Shaded(const Part& part, Vector3 place, Vector3 normal, double light) const {
    if (part.glowing) return false;
    if (light < part.shade) return true;
    // Measured a little above the skin, or it would throw shadows on itself.
    Projected spot = Beam(place + normal * 0.02);
    spot.nearness += 0.02;
    return lamplight.Hides(spot);
}

// The stencil's number for a colour in this layer.
uint8_t Poster::Number(Dye dye, uint32_t tone) {
    const bool own = print.layer == Layer::Own, tinted = print.layer == Layer::Tinted;
    if (dye.tinted && own) return ink;
    if (!dye.tinted && tinted) return empty;
    const uint32_t colour = Multiply(dye.tinted && !tinted ? print.paint : dye.colour, tone);
    if (colour == Palette::ink) return ink;
    const auto found = std::find(colours.begin() + 1, colours.end(), colour);
    if (found == colours.end()) colours.push_back(colour);
    return uint8_t(std::find(colours.begin() + 1, colours.end(), colour) - colours.begin());
}

void Poster::FillColours() {
    // The model is measured as it was built; so camera and lamp turn about it instead.
    const Vector3 lamp = TurnY(Unit(view.light), -view.turn),
                  eye = TurnY({0, view.height, -view.distance}, -view.turn);
    Stencil tones(seen.width, seen.height);
    for (int y = 0; y < seen.height; ++y) {
        for (int x = 0; x < seen.width; ++x) {
            const Exposure::Grain& grain = seen.At(x, y);
            if (grain.part < 0) continue;
            const Part& part = model[size_t(grain.part)];
            if (print.layer == Layer::Wheel && !part.turning) continue;
            const Vector3 place = seen.PlaceOf(grain), along = seen.NormalOf(grain);
            const Vector3 normal = along * (Dot(along, eye - place) < 0 ? -1 : 1);
            const double light = Dot(normal, lamp);
            tones.At(x, y) = Shaded(part, place, normal, light) ? shadow : light > part.shine ? shine : lit;
        }
    }
    for (int y = 0; y < seen.height; ++y) {
        for (int x = 0; x < seen.width; ++x) {
            if (!tones.At(x, y)) continue;
            const Exposure::Grain& grain = seen.At(x, y);
            const Dye dye = model[size_t(grain.part)].livery(seen.SpotOf(grain));
            const uint8_t tone = dye == Dye{Palette::ink} ? lit : CommonTone(tones, x, y);
            stencil.At(x, y) = tone == shine ? Number({glint}, 0xffffff)
                                             : Number(dye, tone == shadow ? shadowTint : 0xffffff);
        }
    }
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

void Poster::DrawLines() {
    const double unit = view.scale * print.line / print.grain;  // grains for a metre of line width
    const bool inked = print.layer == Layer::Own || print.layer == Layer::All;
    // A round dot, which may be larger on the empty ground than on the model.
    const auto stamp = [&](int x, int y, double inside, double outside) {
        const int reach = int(outside);
        for (int dy = -reach; dy <= reach; ++dy)
            for (int dx = -reach; dx <= reach; ++dx) {
                const double radius = seen.At(x + dx, y + dy).part < 0 ? outside : inside;
                if (dx * dx + dy * dy <= radius * radius) stencil.At(x + dx, y + dy) = inked ? ink : empty;
            }
    };
    const auto depth = [&](int x, int y) { return 1 / seen.At(x, y).nearness; };
    // How far apart two neighbours lie, beyond what the slope of the skin explains.
    const auto gap = [&](int x, int y, int dx, int dy) {
        const double here = depth(x, y), there = depth(x + dx, y + dy);
        double step = std::abs(there - here);
        if (seen.At(x - dx, y - dy).part >= 0)
            step = std::min(step, std::abs(there - 2 * here + depth(x - dx, y - dy)));
        if (seen.At(x + 2 * dx, y + 2 * dy).part >= 0)
            step = std::min(step, std::abs(here - 2 * there + depth(x + 2 * dx, y + 2 * dy)));
        return step;
    };
    for (int y = 2; y + 2 < seen.height; ++y) {
        for (int x = 2; x + 2 < seen.width; ++x) {
            for (auto [dx, dy] : {std::pair{1, 0}, std::pair{0, 1}}) {
                const int a = seen.At(x, y).part, b = seen.At(x + dx, y + dy).part;
                if (a < 0 && b < 0) continue;
                if (a < 0 || b < 0) {
                    stamp(x, y, seamWidth * unit, outlineWidth * unit);
                    continue;
                }
                const double step = gap(x, y, dx, dy);
                const bool seam = model[size_t(a)].figure != model[size_t(b)].figure;
                if (step < 0.05 && !seam) continue;
                const double width = unit * std::clamp(seamWidth + step * 0.04, seamWidth, contourWidth);
                stamp(x, y, width, width);
            }
        }
    }
}

void Poster::Trace(Canvas& canvas, uint8_t number) const {
    for (const auto& outline : Contours::Trace(stencil, number)) {
        std::vector<Point> points;
        for (Point p : outline) points.push_back({seen.left + p.x * seen.size, seen.top + p.y * seen.size});
        canvas.Polygon(points);
    }
}

// The ground colour first, then the others with a little overlap, so that no gap shows between them, ink
// last.
void Poster::Draw(Canvas& canvas) const {
    const bool inked = print.layer == Layer::Own || print.layer == Layer::All;
    Trace(canvas, empty);
    canvas.SetColour(inked ? Palette::ink : colours[std::min<size_t>(2, colours.size() - 1)]);
    canvas.Fill();
    for (size_t number = 2; number < colours.size(); ++number) {
        Trace(canvas, uint8_t(number));
        canvas.SetColour(colours[number]);
        if (inked) canvas.StrokeKeep(print.grain * 2);
        canvas.Fill();
    }
    Trace(canvas, ink);
    canvas.SetColour(Palette::ink);
    canvas.Fill();
}

}  // namespace

void PrintModel(Canvas& canvas, const Model& model, const View& view, const Print& print) {
    Poster(model, view, print).Draw(canvas);
}
