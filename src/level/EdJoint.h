// A link between two entities of a level, by their ids: a pivot, a rod, a weld, or a switch and what it
// works.
#pragma once
#include <string>

#include "level/EditableObjectBase.h"

class XmlElement;

class EdJoint : public EditableObjectBase {
public:
    // Nothing makes mouse and pulley joints; line joints are made while a level runs.
    enum Type {
        Type_Rev,
        Type_Distance,
        Type_Prismatic,
        Type_Mouse,
        Type_Pulley,
        Type_Switch,
        Type_LogicLink,
        Type_Weld,
        Type_Line
    };

    EdJoint() : EditableObjectBase("joint") {}

    // The parameters become those of the kind, at their defaults.
    void SetType(Type kind);

    // From and to a `joint` element. The text is empty for the kinds that no file holds.
    void FromXML(const XmlElement& element);
    std::string GetExportXMLString() const;

    // A copy with the same id, without limits and without what a line joint has.
    std::shared_ptr<EdJoint> Clone() const;
    std::shared_ptr<EditableObjectBase> Duplicate() const override { return CopyBaseToDuplicate(Clone()); }

    // False for a joint that stands between what it links.
    bool HasAnchors() const;

    // A rod is measured anew when it is next built.
    void ForgetLength() { dist_min = dist_max = unset; }

    void StandLike(const EdJoint& other);  // takes the anchors that the editor moves

    void MoveBy(double dx, double dy) override;
    void RotateBy(double cx, double cy, double radians) override;  // turns a pivot alone
    Point GetCentreHandle() const override;
    std::string GetEditorHoverName() const override;

    Type type = Type_Rev;
    std::string name;
    std::string obj0Name, obj1Name;  // empty for the world

    Point rev_pos;
    Point dist_pos0, dist_pos1;
    double dist_min = unset, dist_max = unset;  // until the joint is first built
    Point prism_pos, prism_pos1;
    Point line_pos0, line_pos1;
    double line_min = unset, line_max = unset, line_angDegrees = unset;
};
