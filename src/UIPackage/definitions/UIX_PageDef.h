// One page as the layout file has it.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "UIPackage/definitions/UIX_DpadControl.h"
#include "UIPackage/definitions/UIX_TimeLine.h"
#include "UIPackage/nodes/UIX_Instance.h"

class UIX_PageDef {
public:
    // From and to a `page` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    UIX_Instance::List& GetInstances() { return instances; }

    // Adds a link, also where the node has one already.
    void SetDpadControls(const std::string& from, const std::string& up, const std::string& right,
                         const std::string& down, const std::string& left);
    UIX_DpadControl* GetDpadControlByFromName(std::string_view from) { return dPadControls.Find(from); }
    void RemoveDpadControl(const UIX_DpadControl* link) { dPadControls.Remove(link); }

    std::string name;
    UIX_Instance::List instances;
    std::vector<UIX_TimeLine> timeLines;
    UIX_DpadLinks dPadControls;

    // Dormant: nothing in the game calls these.
    void SetInstances(UIX_Instance::List list) { instances = std::move(list); }
};
