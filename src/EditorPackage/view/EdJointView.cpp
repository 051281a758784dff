/*
 * Draws joints by type and tests whether a place or a rectangle in the world touches them. Drawing
 * turns world places into view places and collects shapes in the overlay; the highlighted form
 * stamps the overlay itself, while the plain one leaves its shapes there. Both hit tests work on
 * the same list of handles, whose last entry is the one that the lines lead to.
 */
#include "EditorPackage/view/EdJointView.h"

#include <algorithm>

#include "EditorPackage/view/EditorDrawing.h"
#include "EditorPackage/view/EditorView.h"
#include "EditorPackage/view/EntityPlaces.h"
#include "core/Utils.h"
#include "level/EdJoint.h"
#include "objects/Collision.h"

namespace {

using Points = std::vector<Point>;

constexpr double anchorReach = 10, lineReach = 2;  // world units

// The points by which a joint is taken hold of, and between which lines lead to the last: a pivot's own.
Points GetHandles(const EdJoint& joint) {
    Points handles = EntityPlaces::GetEnds(joint);
    if (joint.type == EdJoint::Type_Rev) {
        handles = EntityPlaces::GetLinkedPlaces(joint);
        // Must stay last: HitTest takes the last handle as the hub of all lines. With linked
        // places A and B the list is A, B, pivot, which gives the lines A to pivot and B to pivot.
        handles.push_back(joint.rev_pos);
    }
    return handles;
}

// ClosestPointOnLine returns how far along the line the nearest point lies, 0 at one end and 1 at
// the other, and leaves the point itself in Collision's statics. They hold only until its next
// call, so they are read at once. A place beyond an end, say at 1.2, misses however near it is.
bool CollideWithLine(Point from, Point to, Point p, double tolerance) {
    const double along = Collision::ClosestPointOnLine(from.x, from.y, to.x, to.y, p.x, p.y);
    return along >= 0 && along <= 1 &&
           Utils::DistBetweenPoints(p.x, p.y, Collision::closestX, Collision::closestY) <= tolerance;
}

void DrawPivot(const EdJoint& joint, double alpha, double widening) {
    const Point anchor = EditorView::GetMapPos(joint.rev_pos);
    EditorDrawing::FillCircle(anchor.x, anchor.y, 6 + widening, 0xff0000, alpha);
    EditorDrawing::RenderCircle(anchor.x, anchor.y, 6 + widening, 0x000000, 2, alpha);
    // A pivot that links nothing is still shown, as its bare circle.
    for (Point place : EntityPlaces::GetLinkedPlaces(joint)) {
        const Point end = EditorView::GetMapPosPoint(place);
        EditorDrawing::RenderLine(anchor, end, 0xff0000, 2 + widening, alpha);
        EditorDrawing::FillCircle(end.x, end.y, 3 + widening, 0xffffff, alpha);
    }
}

void DrawRod(const EdJoint& joint, double alpha, double widening) {
    // The line below takes the first two entries unchecked, so a distance joint has to have two
    // ends here.
    const Points ends = EditorView::GetMapPosPoints(GetHandles(joint));
    EditorDrawing::RenderLine(ends[0], ends[1], 0x00ffff, 2 + widening, alpha);
    for (Point end : ends) EditorDrawing::FillCircle(end.x, end.y, 5 + widening, 0x00cccc);
}

void DrawLink(const EdJoint& joint, double alpha, double widening) {
    Points ends = EntityPlaces::GetLinkedPlaces(joint);
    // Nothing is drawn unless both links lead to a place; the line below needs two.
    if (ends.size() < 2) return;
    for (Point& end : ends) {
        // The world place is overwritten with the view place, which the line after the loop relies
        // on.
        end = EditorView::GetMapPosPoint(end);
        EditorDrawing::FillCircle(end.x, end.y, 3 + widening, 0xff00ff, alpha);
    }
    EditorDrawing::RenderLine(ends[0], ends[1], 0xff00ff, 2 + widening, alpha);
}

// The widening is added to radii and line widths alike: a rod's line of 2 becomes 5 under the
// mouse, where the widening is 3. Types without a case have no picture.
void Draw(const EdJoint& joint, double alpha, double widening) {
    switch (joint.type) {
        case EdJoint::Type_Rev:
            return DrawPivot(joint, alpha, widening);
        case EdJoint::Type_Distance:
            return DrawRod(joint, alpha, widening);
        case EdJoint::Type_Prismatic:
            return EditorDrawing::RenderLine(EditorView::GetMapPos(joint.prism_pos),
                                             EditorView::GetMapPos(joint.prism_pos1), 0xffffff, 2 + widening,
                                             alpha);
        case EdJoint::Type_Switch:
        case EdJoint::Type_LogicLink:
        case EdJoint::Type_Weld:
            return DrawLink(joint, alpha, widening);
        default:
            return;
    }
}

}  // namespace

void EdJointView::Render(const EdJoint& joint) {
    Draw(joint, 1, 0);
}

void EdJointView::RenderHighlighted(const EdJoint& joint, int kind) {
    if (kind == EdJoint::HIGHLIGHT_HOVER)
        Draw(joint, 1, 3);
    else if (kind == EdJoint::HIGHLIGHT_SELECTED)
        Draw(joint, 1, 1);
    else
        Draw(joint, 0.1, 0);
    EditorDrawing::StampOverlay();
}

// Round anchors are easier to hit than lines: a pivot or an end of a rod answers at less than 10
// units, a line at 2 or less. Other types have only their lines.
bool EdJointView::HitTest(const EdJoint& joint, int x, int y) {
    const Point place{double(x), double(y)};
    const auto isNear = [&](Point anchor) {
        return Utils::DistBetweenPoints(anchor.x, anchor.y, x, y) < anchorReach;
    };
    const Points handles = GetHandles(joint);
    if (joint.type == EdJoint::Type_Rev && isNear(joint.rev_pos)) return true;
    if (joint.type == EdJoint::Type_Distance && std::ranges::any_of(handles, isNear)) return true;
    // Written as i + 1 because the size is unsigned: with no handles, size() - 1 would wrap round
    // to a huge number.
    for (size_t i = 0; i + 1 < handles.size(); ++i)
        if (CollideWithLine(handles[i], handles.back(), place, lineReach)) return true;
    return false;
}

bool EdJointView::HitTestRectangle(const EdJoint& joint, const Rectangle& r) {
    return std::ranges::any_of(GetHandles(joint), [&](Point handle) { return r.Contains(handle); });
}
