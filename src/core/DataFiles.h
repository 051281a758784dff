// The texts of the data sets that are built into the game, by their file names in data/, such as
// "VarsData.xml". The side-view game has some of its own, in data/2d/: a new one also wants its name in
// DataFiles.cpp.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "platform/Xml.h"

class DataFiles {
public:
    // Empty, with a debug message, when there is no such set.
    static std::string_view GetText(std::string_view name);

    // The same as a document. Its numbers are within their ranges: see core/rules/.
    static XmlDocument GetXML(std::string_view name);

    // Begins on another thread with what NeedAll does.
    static void StartReading();
    // Waits until that thread is done. For when the start has failed.
    static void EndReading();

    // Throws a std::runtime_error with file, line and reason when a set is cut short or lacks what is
    // required.
    // A developer is only told what the layout lacks, or a slip in the editor would lock them out of it.
    static void NeedAll();

    // A set as it now stands in the project's data folder. None, with a debug message, if no game could start
    // with it.
    static std::optional<XmlDocument> ReadAgain(std::string_view name);

    // Puts other text in the place of a set, to try it out without building. Call before start-up.
    static void Replace(const std::string& name, std::string text);

    // Puts the files of the project's data folder in the place of all sets. Call before start-up.
    static void ReadFromDisk();

    // The file that a set comes from in the game being played, within the project's data folder or another.
    // Whether it is there or not.
    static std::string GetPath(std::string_view name, const std::string& folder = GetFolder());
    static std::string GetFolder();
};
