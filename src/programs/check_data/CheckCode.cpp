#include <filesystem>
#include <map>
#include <regex>

#include "platform/EmbeddedFiles.h"
#include "platform/Files.h"
#include "programs/check_data/Checks.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

// A kind of name that the code uses.
struct Use {
    std::regex pattern;  // finds the name, and the + behind one that goes on with a number
    DataSet::Names names;
    std::string complaint;
};

// A name that goes on, "nitropos" + 3, needs at least one that begins so.
bool IsKnown(const Use& use, const std::string& name, bool goesOn) {
    const auto candidate = use.names.lower_bound(name);
    return candidate != use.names.end() && (goesOn ? candidate->starts_with(name) : *candidate == name);
}

using Sources = std::map<std::string, std::string>;  // texts by path

Sources ReadSources(const std::string& folder) {
    Sources sources;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
        if (file.path().extension() == ".cpp" || file.path().extension() == ".h")
            sources[file.path()] = Files::Read(file.path()).value_or("");
    return sources;
}

// Every function that calls a parameter `sprite` or `spriteName` takes the name of one. The first text in a
// call is that name.
std::regex FindsSpriteNames(const Sources& sources) {
    static const std::regex declaration(
        R"re((\w+)\([^()]*(?:string_view|string&|char\*) sprite(?:Name)?\b)re");
    std::string functions = "GetDisplayObjByName";
    for (const auto& [path, code] : sources)
        for (std::sregex_iterator found(code.begin(), code.end(), declaration), end; found != end; ++found)
            functions += "|" + (*found)[1].str();
    return std::regex("\\b(?:" + functions + R"re()\((?:[^"();]*[,?:]\s*)?"(\w+)"\s*(\+?))re");
}

void CheckFile(const std::string& path, const std::string& code, const Use& use) {
    for (std::sregex_iterator found(code.begin(), code.end(), use.pattern), end; found != end; ++found) {
        const std::string name = (*found)[1];
        if (IsKnown(use, name, (*found)[2].length() > 0)) continue;
        const auto line = 1 + std::count(code.begin(), code.begin() + found->position(), '\n');
        DataSet::Complain(path, int(line), use.complaint + " \"" + name + "\"");
    }
}

DataSet::Names GetSpriteNames() {
    // Kinds of lines and particles that no level has yet. Whoever uses one draws its picture.
    DataSet::Names names{"FillEdge",    "FillSoilEdge",  "grass_rough",  "explosion_2",
                         "explosion_3", "mushroomCloud", "shockWave",    "bloodPuff",
                         "divots",      "sandParticles", "star_particle"};
    for (const auto& art : {EmbeddedRoadArt(), EmbeddedSideArt()}) {
        GraphicObjects::Load(FindFile(art, "GraphicObjectsLayout.xml").Text());
        for (const auto& sprite : GraphicObjects::displayObjs) names.insert(sprite->origName);
    }
    return names;
}

}  // namespace

DataSet::Names GetSoundNames() {
    DataSet::Names names;
    for (const EmbeddedFile& file : EmbeddedSounds())
        names.emplace(file.name.substr(0, file.name.rfind('.')));
    return names;
}

void CheckNamesInCode(const std::string& sourceFolder) {
    const Sources sources = ReadSources(sourceFolder);
    const Use uses[] = {
        {std::regex(R"re(Vars::GetVar\w*\(\s*"(\w+)"\s*(\+?))re"),
         DataSet("VarsData.xml").GetNames("variable"), "VarsData.xml has no tuning variable"},
        {std::regex(R"re("((?:sfx|music|stinger|car_impact)_\w*)"\s*(\+?))re"), GetSoundNames(),
         "there is no sound"},
        {std::regex(R"re("(page_\w+)"\s*(\+?))re"), DataSet("UIXLayout.xml").GetNames("page"),
         "UIXLayout.xml has no page"},
        {FindsSpriteNames(sources), GetSpriteNames(), "there is no sprite"},
    };
    for (const auto& [path, code] : sources)
        for (const Use& use : uses) CheckFile(path, code, use);
}
