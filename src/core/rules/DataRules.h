// What the data sets must hold and which numbers make sense in them. The game and the build's data check both
// go by these rules, and by no others about numbers.
//
// The rules themselves are tables: TuningRanges.cpp, DataRanges.cpp and Requirements.cpp. A set is known by
// its file name, such as "VarsData.xml".
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "platform/Xml.h"

struct DataFault {
    int line;
    std::string what;

    // file:line: what
    std::string Describe(std::string_view file) const;
    void Print(std::string_view file) const;  // on standard error
};

class DataRules {
public:
    // Why no game can start with this set: it is no whole XML, or lacks what is required.
    static std::vector<DataFault> FindMissing(std::string_view set, const XmlDocument& document);

    // Brings every number into its range and tells what it has changed.
    static std::vector<DataFault> Limit(XmlDocument& document);

    // The same for a loader: each change is a line on standard error.
    static XmlDocument Read(std::string_view set, XmlDocument document);

    // A value that comes from no file, such as a typed one, within its range. One that has none stays.
    static std::string LimitSetting(std::string_view name, std::string_view value);
    static double LimitSetting(std::string_view name, double value);
    static std::string LimitVariable(std::string_view name, std::string_view value);

    // Whether the game's font has all its letters.
    static bool CanBeShown(std::string_view text);

    // Why a setting can't have this text; empty when it can.
    static std::string FindFault(std::string_view name, std::string_view value);
};
