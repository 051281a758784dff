// The library of object definitions, as data/Objects_Data.xml gives them.
#pragma once
#include <deque>
#include <string_view>

#include "objects/PhysObj.h"

class XmlDocument;

class PhysObjs {
public:
    // Begins anew with the definitions of the document.
    void InitFromXml(const XmlDocument& document);

    // The first of that name; none when there isn't one.
    const PhysObj* FindByName(std::string_view name) const;

    std::deque<PhysObj> list;
};
