// The breakable things, and the pieces that are cut from their pictures.
#include <utility>
#include <vector>

#include "art/Clip.h"
#include "art/side/Props.h"
#include "art/side/breakables/Breakables.h"
#include "core/PointMath.h"
#include "modes2d/things/breakables/BreakablePieces.h"

using namespace Breakables;
using Strokes::Points;

namespace {

using Drawing = void (*)(Canvas&, int);

// The part of an outline that is nearer to `own` than to `other`.
Points KeepNearer(const Points& outline, Point own, Point other) {
    // Negative on the side of `own`, zero on the line midway between the two points, positive
    // beyond it. If both points are the same it is zero everywhere, and the whole outline is kept.
    const auto beyond = [&](Point point) { return Dot(point - (own + other) / 2, other - own); };
    Points kept;
    for (size_t i = 0; i < outline.size(); ++i) {
        const Point from = outline[i], to = outline[(i + 1) % outline.size()];
        const double a = beyond(from), b = beyond(to);
        if (a <= 0) kept.push_back(from);
        // The edge crosses the midway line, so the crossing becomes a new corner. With a = -1 and
        // b = 3 the share is -1 / -4 = 0.25 of the way from `from`. A corner right on the line
        // gives a product of 0 and isn't added twice.
        if (a * b < 0) kept.push_back(from + (to - from) * (a / (a - b)));
    }
    return kept;
}

// A piece is all that lies nearer to its middle than to another's, with ink along the break.
void DrawPiece(Canvas& canvas, Drawing drawWhole, std::span<const BreakablePieceDef> pieces, size_t index) {
    // The whole picture is first drawn on a canvas of its own, so that its bounds can be measured
    // and it can be appended through the cell.
    Canvas whole;
    drawWhole(whole, 0);
    const Rectangle box = whole.Bounds();
    const Point middle{pieces[index].x, pieces[index].y};
    Points cell{{box.x, box.y}, {box.Right(), box.y}, {box.Right(), box.Bottom()}, {box.x, box.Bottom()}};
    // Starts from the full bounds and trims them once for each piece. The piece itself is in the
    // list too, but comparing it with itself cuts nothing away.
    for (const BreakablePieceDef& other : pieces) cell = KeepNearer(cell, middle, {other.x, other.y});

    // Puts the piece's middle at the origin of its clip; the cell and the picture are still given
    // in the whole picture's coordinates.
    canvas.Translate(-middle.x, -middle.y);
    Strokes::Inside(canvas, cell, [&] {
        canvas.Append(whole);
        // Atop lets the ink land only where the picture has already painted, so the picture must
        // be appended first. The stroke is centred on the cell's edge and its outer half is
        // clipped, hence twice the line's width.
        canvas.SetBlend(Canvas::Blend::Atop);
        canvas.SetColour(Palette::ink);
        canvas.Polygon(cell);
        canvas.Stroke(2 * Props::line);
    });
}

// The drawing, the table and the index are template arguments, so the lambda captures nothing and
// can become a plain function pointer. Each call adds one piece and instantiates the next, until
// the index reaches the end. The table can't be empty, as entry 0 is read before any check.
template <Drawing drawWhole, const auto& pieces, size_t index = 0>
void AddPieces(std::vector<Clip>& clips) {
    clips.push_back(
        {pieces[index].objname, 1, [](Canvas& canvas, int) { DrawPiece(canvas, drawWhole, pieces, index); }});
    if constexpr (index + 1 < std::size(pieces)) AddPieces<drawWhole, pieces, index + 1>(clips);
}

// The whole thing comes first in the list, followed by its pieces in table order.
template <Drawing drawWhole, const auto& pieces>
void AddBreakable(std::vector<Clip>& clips, std::string_view name) {
    clips.push_back({name, 1, drawWhole});
    AddPieces<drawWhole, pieces>(clips);
}

std::vector<Clip> ListClips() {
    std::vector<Clip> clips{
        {"sandcastle", 1, DrawSandcastle},
        {"sandParticle", 1, DrawSandLump},
        {"sand_block", sandBlockFrames, DrawSandBlock},
        {"broken_hydrant", 1, DrawBrokenHydrant},
        {"street_bin", 1, DrawBin},
        {"metalpost", 1, DrawMetalPost},
    };
    AddBreakable<DrawCrate, BreakablePieces::woodenCrate>(clips, "woodenCrate1");
    AddBreakable<DrawPost, BreakablePieces::woodenPost>(clips, "woodPost0");
    AddBreakable<DrawBlock, BreakablePieces::block>(clips, "brick_block");
    AddBreakable<DrawPlank, BreakablePieces::wood>(clips, "wood_plank");
    AddBreakable<DrawSwitchCover, BreakablePieces::switchCover>(clips, "switch_cover");
    AddBreakable<DrawPhonebooth, BreakablePieces::phonebooth>(clips, "phonebooth");
    AddBreakable<DrawBarrier, BreakablePieces::barrier>(clips, "street_barrier");
    AddBreakable<DrawCone, BreakablePieces::cone>(clips, "street_cone");
    AddBreakable<DrawPostbox, BreakablePieces::postbox>(clips, "postbox");
    AddBreakable<DrawHydrant, BreakablePieces::hydrant>(clips, "hydrant");
    AddBreakable<DrawSnowball, BreakablePieces::snowball>(clips, "snowball");
    return clips;
}

}  // namespace

std::span<const Clip> BreakableClips() {
    // Built at the first call and left unchanged afterwards, so the returned span stays valid for
    // later callers.
    static const std::vector<Clip> clips = ListClips();
    return clips;
}
