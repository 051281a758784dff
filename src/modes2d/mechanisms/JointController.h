// The object that works the constraints of one joint of the level. It has the joint's id, so a switch joint
// can link it to a switch.
#pragma once
#include <memory>
#include <vector>

#include "platform/physics/Constraint.h"

class GameObj;

struct JointController {
    using Constraints = std::vector<std::shared_ptr<Constraint>>;

    // Makes the object the controller of these. It goes when one of them is taken out with its body.
    static JointController& CopyJointDataToGO(GameObj& go, const Constraints& constraints);

    // Those of one kind, in their order.
    template <class Kind>
    std::vector<Kind*> Find() const {
        std::vector<Kind*> found;
        for (const auto& constraint : jointController_joints)
            if (auto* ofKind = dynamic_cast<Kind*>(constraint.get())) found.push_back(ofKind);
        return found;
    }

    Constraints jointController_joints;
};
