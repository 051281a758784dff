#include "objects/PhysObjs.h"

#include <algorithm>

#include "platform/Xml.h"

void PhysObjs::InitFromXml(const XmlDocument& document) {
    list.clear();
    for (const XmlElement& element : document.Root().Children("physobj"))
        list.emplace_back().FromXml(element);
}

const PhysObj* PhysObjs::FindByName(std::string_view name) const {
    const auto found = std::ranges::find(list, name, &PhysObj::name);
    return found == list.end() ? nullptr : &*found;
}
