// Turns levels and templates into the text of their files. What is written reads back as the same, and a file
// in this form is written again byte for byte.
#pragma once
#include <string>
#include <vector>

class LayoutTemplate;

class LevelWriter {
public:
    // The whole files. That of the levels keeps the recordings that it was read with.
    static std::string GetAllLevelsAsXml();
    static std::string GetAllTemplatesAsXml();

    // One element. The level is given by its place in the list.
    static std::string ExportLevelAsXmlInner(int index);
    static std::string ExportTemplateAsXML(const LayoutTemplate& layout);

    // The empty class, then those of the definitions that the library shows, each once. Objects are written
    // in groups of this order.
    static std::vector<std::string> GetLibraryFilters();
};
