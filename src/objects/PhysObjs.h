// The library of object definitions, as data/Objects_Data.xml gives them. Only the editor changes it.
#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "objects/PhysObj.h"

class XmlDocument;

class PhysObjs {
public:
    // Begins anew with the definitions of the document.
    void InitFromXml(const XmlDocument& document);
    std::string ToXML() const;  // the whole file

    // The first of that name; none, or 0, when there isn't one.
    PhysObj* FindByName(std::string_view name) const;
    int FindIndexByName(std::string_view name) const;

    PhysObj* GetByIndex(int index) const { return list.at(size_t(index)).get(); }
    int GetNum() const { return int(list.size()); }

    // Takes a definition out of the list. It stays in memory, for game objects may still point to it.
    void Remove(const PhysObj* definition);

    std::vector<std::shared_ptr<PhysObj>> list;

    static PhysObjs objectDefs;  // the game's

private:
    std::vector<std::shared_ptr<PhysObj>> removed;
};
