/*
 * Paints a tree of clips and finds out which pixels need it. ListMarks walks the tree and notes
 * for each visible drawing, or group of them, a digest of its look and the box it may touch.
 * Difference compares that list with the one from the previous Update, and only the area in which
 * they differ is erased and painted again. Paint walks the tree in the same order, parents before
 * children, so both walks must agree on what is shown and what forms a group.
 */
#include "platform/display/DisplayPainter.h"

#include <algorithm>

#include "platform/Digest.h"
#include "platform/display/Boxes.h"
#include "platform/display/ClipFilters.h"
#include "platform/display/Display.h"

namespace {

bool IsShown(const DisplayClip& clip) {
    return clip.visible && clip.alpha > 0;
}

// Such a clip is put together on its own and then laid down as one picture.
bool IsGroup(const DisplayClip& clip) {
    // Laid down one by one, the overlapping children of a half-transparent clip would show through
    // each other.
    return clip.alpha < 1 || clip.filter != ClipFilter::None;
}

Rectangle WholeOf(const Image& image) {
    return {0, 0, double(image.Width()), double(image.Height())};
}

void Paint(DisplayClip& clip, Image& image, const Matrix& matrix, const Rectangle& within);

// Equal looks are taken for equal pixels, so a drawing's revision has to differ whenever its
// contents do. The matrix counts in full: a shift by a fraction of a pixel is a new look.
uint64_t LookOf(const Canvas& drawing, const Matrix& m) {
    Digest look{drawing.Revision()};
    for (double value : {m.a, m.b, m.c, m.d, m.tx, m.ty}) look.Add(value);
    return look.value;
}

struct CachedDrawing {
    uint64_t look = 0;
    Rectangle box;
    ImagePtr pixels;
};

const Image& GetCachedDrawing(DisplayClip& clip, const Matrix& matrix, const Rectangle& box) {
    CachedDrawing& cached = clip.State<CachedDrawing>();
    const uint64_t look = LookOf(clip.OwnDrawing(), matrix);
    if (cached.pixels && cached.look == look && cached.box == box) return *cached.pixels;
    cached = {look, box, std::make_shared<Image>(int(box.width), int(box.height))};
    // Moves the box's corner to pixel 0, 0: with a box at 30, 12 the matrix is shifted by -30,
    // -12.
    cached.pixels->Draw(clip.OwnDrawing(), matrix.Then({1, 0, 0, 1, -box.x, -box.y}));
    return *cached.pixels;
}

void PaintOwnDrawing(DisplayClip& clip, Image& image, const Matrix& matrix, const Rectangle& within) {
    const Rectangle bounds = Boxes::Through(clip.OwnBounds(), matrix);
    if (Boxes::IsEmpty(Boxes::Overlap(Boxes::Pixels(bounds), within))) return;
    // Rounded outwards: from 10.3 to 20.6 becomes 10 to 21. Clips with an area of their own are
    // cut there.
    const Rectangle cut = Boxes::Between(std::floor(bounds.x), std::floor(bounds.y),
                                         std::ceil(bounds.Right()), std::ceil(bounds.Bottom()));
    // The box is not cut at `within`, so that a cached bitmap is complete and serves whichever
    // part changes next.
    const Rectangle box = Boxes::Overlap(clip.OwnArea() ? cut : Boxes::Pixels(bounds), WholeOf(image));
    if (clip.cacheAsBitmap)
        image.Draw(GetCachedDrawing(clip, matrix, box), box.x, box.y, 1, within);
    else
        image.Draw(clip.OwnDrawing(), matrix, Boxes::Overlap(box, within));
}

void PaintContents(DisplayClip& clip, Image& image, const Matrix& matrix, const Rectangle& within) {
    PaintOwnDrawing(clip, image, matrix, within);
    for (const ClipPtr& child : clip.Children())
        Paint(*child, image, child->GetMatrix().Then(matrix), within);
}

void Paint(DisplayClip& clip, Image& image, const Matrix& matrix, const Rectangle& within) {
    if (!IsShown(clip)) return;
    if (!IsGroup(clip)) return PaintContents(clip, image, matrix, within);

    // A bevel depends on the whole outline.
    const Rectangle needed = clip.filter == ClipFilter::Bevel ? WholeOf(image) : within;
    // Other filters see the group cut at `within`, so their result for a pixel must not depend on
    // its neighbours; one that does needs the bevel's exception.
    const Rectangle box = Boxes::Overlap(Boxes::Pixels(clip.GetBounds(matrix)), needed);
    if (Boxes::IsEmpty(Boxes::Overlap(box, within))) return;
    Image group(int(box.width), int(box.height));
    PaintContents(clip, group, matrix.Then({1, 0, 0, 1, -box.x, -box.y}), WholeOf(group));
    ApplyFilter(clip.filter, group);
    // A group may have an alpha above 1 when it is one because of its filter.
    image.Draw(group, box.x, box.y, std::min(clip.alpha, 1.0), within);
}

}  // namespace

// Takes `matrix` as it is, without the clip's own, which Update does add for the root. No marks
// are involved.
void Display::Draw(DisplayClip& clip, Image& into, const Matrix& matrix) {
    Paint(clip, into, matrix, WholeOf(into));
}

void DisplayPainter::ListMarks(DisplayClip& clip, const Matrix& m) {
    if (!IsShown(clip)) return;
    // Marks from here on belong to this clip and its children, and are folded into one if it is a
    // group.
    const size_t first = marks.size();
    const Rectangle box = Boxes::Pixels(Boxes::Through(clip.OwnBounds(), m));
    if (const Canvas& drawing = clip.OwnDrawing(); !drawing.IsEmpty() && !Boxes::IsEmpty(box)) {
        marks.push_back({LookOf(drawing, m), box});
    }
    for (const ClipPtr& child : clip.Children()) ListMarks(*child, child->GetMatrix().Then(m));
    if (!IsGroup(clip) || marks.size() == first) return;

    // A fade from 0.8 to 0.7 leaves the looks inside as they were, so alpha and filter have to be
    // part of the digest. The one mark covers all the boxes, as the group is laid down as a whole.
    Digest look;
    look.Add(clip.alpha);
    look.Add(uint64_t(clip.filter));
    Rectangle all;
    for (const Mark& mark : std::span(marks).subspan(first)) {
        look.Add(mark.look);
        all = Boxes::Union(all, mark.box);
    }
    marks.resize(first);
    marks.push_back({look.value, all});
}

// Marks that are the same in both lists, counted from either end, have not changed.
Rectangle DisplayPainter::Difference() const {
    std::span now(marks), before(marksBefore);
    // With A B C before and A X B C now, C and B drop out here and only X is left as changed.
    // Counting from the front alone, everything behind X would seem different.
    while (!now.empty() && !before.empty() && now.back() == before.back()) {
        now = now.first(now.size() - 1);
        before = before.first(before.size() - 1);
    }
    Rectangle changed;
    for (size_t i = 0; i < std::max(now.size(), before.size()); ++i) {
        if (i < now.size() && i < before.size() && now[i] == before[i]) continue;
        // Both boxes count: what has moved must be painted at its new place and erased at its old
        // one.
        if (i < now.size()) changed = Boxes::Union(changed, now[i].box);
        if (i < before.size()) changed = Boxes::Union(changed, before[i].box);
    }
    return changed;
}

Rectangle DisplayPainter::Update(DisplayClip& root, int width, int height, const Matrix& toPicture) {
    const Matrix matrix = root.GetMatrix().Then(toPicture);
    // The last list becomes the one to compare with, and the older one's memory is used again.
    marks.swap(marksBefore);
    marks.clear();
    ListMarks(root, matrix);
    const Rectangle whole{0, 0, double(width), double(height)};
    Rectangle changed = Boxes::Overlap(Difference(), whole);
    // The area is still returned, so that the caller learns that something has vanished.
    if (marks.empty()) {
        picture.reset();
        return changed;
    }
    if (!picture || WholeOf(*picture) != whole) {
        picture = std::make_unique<Image>(width, height);
        changed = whole;
    }
    if (Boxes::IsEmpty(changed)) return {};
    // Without this, half-transparent things would be laid over their own earlier traces.
    picture->FillRect(changed, 0);
    Paint(root, *picture, matrix, changed);
    return changed;
}
