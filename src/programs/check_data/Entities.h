// The objects, lines and joints of a level or template under check.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "programs/check_data/DataSet.h"

class PhysObj;

struct Entities {
    using Elements = std::vector<XmlElement>;

    explicit Entities(const XmlElement& parent);

    // The objects that this function gives life to, whatever their definition is called.
    Elements Find(std::string_view initFunction) const;

    // Complains when nothing here has the id. A template's links may lead out of it.
    void CheckLink(const DataSet& data, const XmlElement& from, const std::string& name,
                   const std::string& id, const DataSet::Names& targets) const;

    Elements objects, lines, joints;
    DataSet::Names lineIds, ids;
    bool linksLeadOut;
};

std::string GetText(const XmlElement& element, const char* attribute);

// Whether its things ride along a line.
bool FollowsLine(const PhysObj& definition);

// One of its `params`; empty when it isn't there.
std::string GetSetting(const XmlElement& entity, const char* name);

// Whether a placed object stays where it is put. What it doesn't say, its definition does.
bool IsFixed(const XmlElement& obj);
