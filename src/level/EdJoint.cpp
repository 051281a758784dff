/*
 * Reads, writes, copies and moves a joint of the level editor. The kinds table drives the file
 * side: its index is the joint's type, and an entry gives the word in the file, the points that
 * are saved and the default parameters. FromXML finds the entry by its word, and
 * GetExportXMLString goes back through the entry of the type. Copying and moving work on the
 * editorAnchors list instead, whatever the type.
 */
#include "level/EdJoint.h"

#include <algorithm>

#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

// Ties two attribute names to a member of EdJoint, so that loading and saving can't disagree on
// where a point goes.
struct Anchor {
    const char *xAttribute, *yAttribute;
    Point EdJoint::*point;
};

// The anchors are the points that go into the file. A weld has none, so its line carries no
// coordinates.
struct Kind {
    std::string_view word;  // in the level file; empty for a kind that isn't saved
    std::string_view hoverWord;
    std::vector<Anchor> anchors = {};
    std::string_view parameters = {};
};

// In the order of EdJoint::Type.
const Kind kinds[] = {
    {"rev",
     "rev",
     {{"x", "y", &EdJoint::rev_pos}},
     "collide_joined=false,rev_soft=false,rev_soft_frequency=0.5,rev_enablelimit=false,rev_lowerangle=0,"
     "rev_upperangle=0,rev_enablemotor=false,rev_motorrate=0,rev_motorratio=0,rev_motormax=10000,"
     "joint_initfunction=InitGameObjJoint_Null"},
    {"dist",
     "dist",
     {{"x0", "y0", &EdJoint::dist_pos0}, {"x1", "y1", &EdJoint::dist_pos1}},
     "collide_joined=false,dist_soft=false,dist_soft_frequency=0.5,dist_limit=0,"
     "joint_initfunction=InitGameObjJoint_Null"},
    {"prism",
     "prims",
     {{"x0", "y0", &EdJoint::prism_pos}, {"x1", "y1", &EdJoint::prism_pos1}},
     "collide_joined=false,prismatic_enablelimit=false,prismatic_lowertranslation=0,"
     "prismatic_uppertranslation=0,prismatic_enablemotor=false,prismatic_motorspeed=0,"
     "prismatic_maxmotorforce=0,joint_initfunction=InitGameObjJoint_Null"},
    {"", "mouse"},
    {"", "pulley"},
    {"switch", "switch"},
    {"logic", "logic"},
    {"weld", "weld", {}, "collide_joined=false,weld_soft=false,weld_soft_frequency=0.5"},
    {"", ""},
};

// The points of all kinds together. One that is added to the table above belongs here too, or
// Clone and MoveBy would leave it behind.
constexpr Point EdJoint::*editorAnchors[] = {&EdJoint::rev_pos, &EdJoint::dist_pos0, &EdJoint::dist_pos1,
                                             &EdJoint::prism_pos, &EdJoint::prism_pos1};

}  // namespace

void EdJoint::SetType(Type kind) {
    // Set first, because the next line picks the table entry by it.
    type = kind;
    objParameters.CreateAllFromString(kinds[type].parameters);
}

void EdJoint::FromXML(const XmlElement& element) {
    id = XmlHelper::GetAttrString(element.Attribute("id"));
    const std::string word = XmlHelper::GetAttrString(element.Attribute("type"));
    const Kind* kind = std::ranges::find(kinds, word, &Kind::word);
    // Kinds that aren't saved have an empty word, so without the first test a joint with no type
    // would be taken for one of them. On an unknown word only the id has been read.
    if (word.empty() || kind == std::end(kinds)) return;

    // The distance from the start of the table is the type, which is why the table must keep the
    // order of the enum.
    SetType(Type(kind - kinds));
    obj0Name = XmlHelper::GetAttrString(element.Attribute("objid0"));
    obj1Name = XmlHelper::GetAttrString(element.Attribute("objid1"));
    for (const Anchor& anchor : kind->anchors)
        this->*anchor.point = {XmlHelper::GetAttrNumber(element.Attribute(anchor.xAttribute)),
                               XmlHelper::GetAttrNumber(element.Attribute(anchor.yAttribute))};
    // Comes after SetType, which sets up the parameters of this kind from the table's string.
    objParameters.ValuesFromString(XmlHelper::GetAttrString(element.Attribute("params")));
}

std::string EdJoint::GetExportXMLString() const {
    const Kind& kind = kinds[type];
    if (kind.word.empty()) return "";
    std::string text = "<joint" + XmlHelper::Attr("type", kind.word) + XmlHelper::Attr("id", id) +
                       XmlHelper::Attr("objid0", obj0Name) + XmlHelper::Attr("objid1", obj1Name);
    // A dist joint writes x0, y0, x1 and y1 here, a rev joint only x and y.
    for (const Anchor& anchor : kind.anchors) {
        const Point point = this->*anchor.point;
        text += XmlHelper::Attr(anchor.xAttribute, point.x) + XmlHelper::Attr(anchor.yAttribute, point.y);
    }
    return text + XmlHelper::Attr("params", objParameters.ToString()) + " />";
}

std::shared_ptr<EdJoint> EdJoint::Clone() const {
    auto copy = std::make_shared<EdJoint>();
    copy->id = id;
    copy->objParameters = objParameters;
    copy->type = type;
    copy->name = name;
    copy->obj0Name = obj0Name;
    copy->obj1Name = obj1Name;
    // Takes over all five points, even those that this type doesn't use.
    copy->StandLike(*this);
    return copy;
}

void EdJoint::StandLike(const EdJoint& other) {
    for (const auto anchor : editorAnchors) this->*anchor = other.*anchor;
}

bool EdJoint::HasAnchors() const {
    return !kinds[type].anchors.empty();
}

void EdJoint::MoveBy(double dx, double dy) {
    for (const auto anchor : editorAnchors) {
        Point& point = this->*anchor;
        point = {point.x + dx, point.y + dy};
    }
}

void EdJoint::RotateBy(double cx, double cy, double radians) {
    // Turns the one point of a rev joint about (cx, cy). Joints of other types keep their points.
    if (type == Type_Rev) rev_pos = Turned(rev_pos, {cx, cy}, radians);
}

Point EdJoint::GetCentreHandle() const {
    // The middle between both ends: (10, 20) and (30, 40) give (20, 30). Types other than this and
    // rev get a default Point.
    if (type == Type_Distance) return {(dist_pos0.x + dist_pos1.x) / 2, (dist_pos0.y + dist_pos1.y) / 2};
    return type == Type_Rev ? rev_pos : Point{};
}

std::string EdJoint::GetEditorHoverName() const {
    return "JNT: " + std::string(kinds[type].hoverWord);
}
