#include <filesystem>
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

void CheckFile(const std::string& path, const Use& use) {
    const std::string code = Files::Read(path).value_or("");
    for (std::sregex_iterator found(code.begin(), code.end(), use.pattern), end; found != end; ++found) {
        const std::string name = (*found)[1];
        if (IsKnown(use, name, (*found)[2].length() > 0)) continue;
        const auto line = 1 + std::count(code.begin(), code.begin() + found->position(), '\n');
        DataSet::Complain(path, int(line), use.complaint + " \"" + name + "\"");
    }
}

// Not every drawing is in a game, only those on its pages.
DataSet::Names GetSpriteNames() {
    DataSet::Names names{"FillEdge", "FillSoilEdge", "grass_rough"};  // old kinds of lines never draw them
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
    const Use uses[] = {
        {std::regex(R"re(Vars::GetVar\w*\(\s*"(\w+)"\s*(\+?))re"),
         DataSet("VarsData.xml").GetNames("variable"), "VarsData.xml has no tuning variable"},
        {std::regex(R"re("((?:sfx|music|stinger|car_impact)_\w*)"\s*(\+?))re"), GetSoundNames(),
         "there is no sound"},
        {std::regex(R"re(GetDisplayObjByName\(\s*"(\w+)"\s*(\+?))re"), GetSpriteNames(),
         "there is no sprite"},
    };
    for (const auto& file : std::filesystem::recursive_directory_iterator(sourceFolder)) {
        if (file.path().extension() != ".cpp" && file.path().extension() != ".h") continue;
        for (const Use& use : uses) CheckFile(file.path(), use);
    }
}
