// The chains of clicks by which joints are made. Each step is a sub-mode of the joint mode.
#pragma once
#include <string_view>
#include <vector>

#include "EditorPackage/shell/EditorLevel.h"

struct JointStep {
    enum class Pick { Nothing, ObjectOrLine, AnyEntity };
    enum class Miss { KeepsLink, EmptiesLink, Waits };  // a click that picks nothing

    // None for a sub-mode that is part of no chain.
    static const JointStep* Find(std::string_view subMode);

    std::string_view name, next;
    std::string_view hint;              // at the cursor, when the step begins
    std::string_view hoverPrefix = "";  // if any, the hint goes on to name what a click would pick

    // What its click does, in this order.
    Pick pick = Pick::Nothing;
    Miss miss = Miss::KeepsLink;
    bool takesSnapshot = false;
    EdJointPtr (*addJoint)(Point place) = nullptr;   // else it works on the current joint
    std::vector<std::string EdJoint::*> links = {};  // get the id of what is picked
    Point EdJoint::*anchor = nullptr;                // gets the place
};
