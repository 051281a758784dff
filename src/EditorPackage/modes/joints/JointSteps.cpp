#include "EditorPackage/modes/joints/JointSteps.h"

#include <algorithm>

namespace {

EdJointPtr AddJoint(EdJoint::Type kind) {
    const auto joint = std::make_shared<EdJoint>();
    joint->SetType(kind);
    EditorLevel::GetCurrentLevelJoints().push_back(joint);
    return joint;
}

EdJointPtr AddRevoluteJoint(Point place) {
    const EdJointPtr joint = AddJoint(EdJoint::Type_Rev);
    joint->rev_pos = place;
    return joint;
}

EdJointPtr AddDistanceJoint(Point place) {
    const EdJointPtr joint = AddJoint(EdJoint::Type_Distance);
    joint->dist_pos0 = joint->dist_pos1 = place;
    return joint;
}

EdJointPtr AddPrismaticJoint(Point place) {
    const EdJointPtr joint = AddJoint(EdJoint::Type_Prismatic);
    joint->prism_pos = joint->prism_pos1 = place;
    return joint;
}

EdJointPtr AddLogicJoint(Point) {
    return AddJoint(EdJoint::Type_LogicLink);
}

EdJointPtr AddWeldJoint(Point) {
    return AddJoint(EdJoint::Type_Weld);
}

EdJointPtr AddSwitchJoint(Point) {
    return AddJoint(EdJoint::Type_Switch);
}

using enum JointStep::Pick;
using enum JointStep::Miss;
constexpr auto linkA = &EdJoint::obj0Name, linkB = &EdJoint::obj1Name;

// clang-format off
const JointStep steps[] = {
    {.name = "newrev", .next = "firstrev", .hint = "new revolute joint",
     .takesSnapshot = true, .addJoint = AddRevoluteJoint},
    {.name = "firstrev", .next = "secondrev", .hint = "[REV] first object",
     .hoverPrefix = "[REV] First Object: ",
     .pick = ObjectOrLine, .links = {linkA}},
    {.name = "secondrev", .next = "null", .hint = "[REV] second object",
     .hoverPrefix = "[REV] Second Object: ",
     .pick = ObjectOrLine, .links = {linkB}},

    {.name = "newdist", .next = "seconddist", .hint = "new distance joint",
     .hoverPrefix = "[DIST] First Object: ",
     .pick = ObjectOrLine, .takesSnapshot = true, .addJoint = AddDistanceJoint, .links = {linkA, linkB}},
    {.name = "firstdist", .next = "seconddist", .hint = "first dist point",
     .hoverPrefix = "[DIST] First Object: ",
     .pick = ObjectOrLine, .miss = EmptiesLink, .links = {linkA}, .anchor = &EdJoint::dist_pos0},
    {.name = "seconddist", .next = "null", .hint = "second dist point",
     .hoverPrefix = "[DIST] Second Object: ",
     .pick = ObjectOrLine, .miss = EmptiesLink, .links = {linkB}, .anchor = &EdJoint::dist_pos1},

    {.name = "newprism", .next = "secondprism", .hint = "new prismatic joint - first object",
     .pick = ObjectOrLine, .takesSnapshot = true, .addJoint = AddPrismaticJoint, .links = {linkA}},
    {.name = "secondprism", .next = "firstprismaxis", .hint = "prism select second object",
     .pick = ObjectOrLine, .takesSnapshot = true, .links = {linkB}},
    {.name = "firstprismaxis", .next = "secondprismaxis", .hint = "prism select axis point A",
     .anchor = &EdJoint::prism_pos},
    {.name = "secondprismaxis", .next = "null", .hint = "prism select axis point B",
     .anchor = &EdJoint::prism_pos1},

    {.name = "new_logic", .next = "second_logic", .hint = "new logic joint - first object",
     .hoverPrefix = "[LOGIC] First Object: ",
     .pick = ObjectOrLine, .miss = Waits, .takesSnapshot = true, .addJoint = AddLogicJoint, .links = {linkA}},
    {.name = "second_logic", .next = "null", .hint = "logic joint - second object",
     .hoverPrefix = "[LOGIC] Second Object: ",
     .pick = AnyEntity, .miss = Waits, .takesSnapshot = true, .links = {linkB}},

    {.name = "new_weld", .next = "second_weld", .hint = "new weld joint - first object",
     .hoverPrefix = "[WELD] First Object: ",
     .pick = ObjectOrLine, .miss = Waits, .takesSnapshot = true, .addJoint = AddWeldJoint, .links = {linkA}},
    {.name = "second_weld", .next = "null", .hint = "weld joint - second object",
     .hoverPrefix = "[WELD] Second Object: ",
     .pick = ObjectOrLine, .miss = Waits, .takesSnapshot = true, .links = {linkB}},

    // No key starts this chain.
    {.name = "new_switch", .next = "second_switch", .hint = "new switch joint - first object",
     .pick = AnyEntity, .miss = Waits, .takesSnapshot = true, .addJoint = AddSwitchJoint, .links = {linkA}},
    {.name = "second_switch", .next = "null", .hint = "switch joint - second object",
     .pick = AnyEntity, .miss = Waits, .takesSnapshot = true, .links = {linkB}},
};
// clang-format on

}  // namespace

const JointStep* JointStep::Find(std::string_view subMode) {
    const JointStep* step = std::ranges::find(steps, subMode, &JointStep::name);
    return step == std::end(steps) ? nullptr : step;
}
