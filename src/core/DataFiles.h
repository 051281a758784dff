// The texts of the data sets that are built into the game, by their file names in data/, such as
// "VarsData.xml".
#pragma once
#include <string>
#include <string_view>

#include "platform/Xml.h"

class DataFiles {
public:
    // Empty, with a debug message, when there is no such set.
    static std::string_view GetText(std::string_view name);

    // The same as a document. Debug messages tell what is wrong with it.
    static XmlDocument GetXML(std::string_view name);

    // Puts other text in the place of a set, to try it out without building. Call before start-up.
    static void Replace(const std::string& name, std::string text);
};
