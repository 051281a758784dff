// Code names things of the data in calls: GetVarAsInt("gravity"), SetSprite(go, "flames"). What such a name
// is can be seen from the function, or from how the name begins. And an attribute that no code names is read
// by nobody.
#include <filesystem>
#include <map>
#include <regex>

#include "platform/EmbeddedFiles.h"
#include "platform/Files.h"
#include "programs/check_data/Checks.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

struct Kind {
    DataSet::Names names;
    std::string complaint;
};

using Kinds = std::map<std::string, Kind, std::less<>>;
using Sources = std::map<std::string, std::string>;  // texts by path

// A name that goes on, "nitropos" + 3, needs at least one that begins so.
bool IsKnown(const Kind& kind, const std::string& name, bool goesOn) {
    const auto candidate = kind.names.lower_bound(name);
    return candidate != kind.names.end() && (goesOn ? candidate->starts_with(name) : *candidate == name);
}

Sources ReadSources(const std::string& folder) {
    Sources sources;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
        if (file.path().extension() == ".cpp" || file.path().extension() == ".h")
            sources[file.path()] = Files::Read(file.path()).value_or("");
    return sources;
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

// Of both games.
std::vector<DataSet> ReadAllSets() {
    std::vector<DataSet> sets;
    for (const auto& file : std::filesystem::recursive_directory_iterator(DataSet::folder))
        if (file.path().extension() == ".xml")
            sets.emplace_back(file.path().lexically_relative(DataSet::folder).string());
    return sets;
}

DataSet::Names GetDefinitionNames(const std::vector<DataSet>& sets) {
    DataSet::Names names;
    for (const DataSet& set : sets) names.merge(set.GetNames("physobj"));
    return names;
}

class CodeCheck {
public:
    CodeCheck(Sources read, const Kinds& known) : sources(std::move(read)), kinds(known) {}

    void CheckAll() {
        FindFunctions();
        for (const auto& [path, code] : sources)
            for (size_t at = code.find('"'); at != std::string::npos; at = code.find('"', at + 1))
                CheckText(path, code, at);
    }

    // Where the code reads an element, it names whatever may stand there.
    void CheckIsRead(const DataSet& data, const XmlElement& element) const {
        const bool isRead = texts.contains(element.Name());
        for (const auto& [name, value] : element.Attributes())
            if (isRead && !texts.contains(name))
                data.Complain(element, "nothing reads \"" + std::string(name) + "\"");
        for (const XmlElement& child : element.Children()) {
            if (isRead && !texts.contains(child.Name()))
                data.Complain(child, "nothing reads \"" + std::string(child.Name()) + "\"");
            CheckIsRead(data, child);
        }
    }

private:
    // Every function that calls a parameter `sprite`, `spriteName` or `definitionName` takes such a name.
    void FindFunctions() {
        static const std::regex declaration(
            R"re((\w+)\([^()]*(?:string_view|string&|char\*) (sprite|definition)(?:Name)?\b)re");
        for (const auto& [path, code] : sources)
            for (std::sregex_iterator found(code.begin(), code.end(), declaration), end; found != end;
                 ++found)
                functions[(*found)[1]] = (*found)[2];
    }

    void CheckText(const std::string& path, const std::string& code, size_t quote) {
        size_t end = quote + 1;
        while (IsOfName(code[end])) ++end;
        if (end == quote + 1 || code[end] != '"') return;
        const std::string name = code.substr(quote + 1, end - quote - 1);
        texts.insert(name);
        const auto kind = kinds.find(GetKind(name, GetFunction(code, quote)));
        const size_t next = code.find_first_not_of(" \n", end + 1);
        if (kind == kinds.end() || IsKnown(kind->second, name, name.ends_with('_') || code[next] == '+'))
            return;
        const auto line = 1 + std::count(code.begin(), code.begin() + std::ptrdiff_t(quote), '\n');
        DataSet::Complain(path, int(line), kind->second.complaint + " \"" + name + "\"");
    }

    // The function whose first text stands there; none for another text.
    static std::string_view GetFunction(std::string_view code, size_t quote) {
        if (quote == 0) return {};
        const size_t before = code.find_last_not_of(" \n", quote - 1),
                     open = code.find_last_of("\"();", before);
        if (open == code.npos || code[open] != '(' ||
            std::string_view("(,?:").find(code[before]) == code.npos)
            return {};
        size_t start = open;
        while (start > 0 && (IsOfName(code[start - 1]) || code[start - 1] == ':')) --start;
        return code.substr(start, open - start);
    }

    std::string GetKind(std::string_view name, std::string_view function) const {
        if (function.starts_with("Vars::GetVar")) return "variable";
        if (function.starts_with("Services::Get")) return "service";
        for (const char* start : {"sfx_", "music_", "stinger_", "car_impact_"})
            if (name.starts_with(start)) return "sound";
        if (name.starts_with("page_")) return "page";
        const auto found = functions.find(function.substr(function.rfind(':') + 1));
        return found == functions.end() ? "" : found->second;
    }

    static bool IsOfName(char letter) {
        return std::isalnum(static_cast<unsigned char>(letter)) || letter == '_';
    }

    const Sources sources;
    const Kinds& kinds;
    std::map<std::string, std::string, std::less<>> functions{{"GetDisplayObjByName", "sprite"}};
    DataSet::Names texts;  // of one word
};

}  // namespace

DataSet::Names GetSoundNames() {
    DataSet::Names names;
    for (const EmbeddedFile& file : EmbeddedSounds())
        names.emplace(file.name.substr(0, file.name.rfind('.')));
    return names;
}

void CheckNamesInCode(const std::string& sourceFolder) {
    const std::vector<DataSet> sets = ReadAllSets();
    const Kinds kinds{
        {"variable", {DataSet("VarsData.xml").GetNames("variable"), "VarsData.xml has no tuning variable"}},
        {"service", {DataSet("Services.xml").GetNames(nullptr), "Services.xml has no"}},
        {"sound", {GetSoundNames(), "there is no sound"}},
        {"page", {DataSet("UIXLayout.xml").GetNames("page"), "UIXLayout.xml has no page"}},
        {"sprite", {GetSpriteNames(), "there is no sprite"}},
        {"definition", {GetDefinitionNames(sets), "there is no object"}}};
    CodeCheck check(ReadSources(sourceFolder), kinds);
    check.CheckAll();
    for (const DataSet& set : sets) check.CheckIsRead(set, set.GetRoot());
}
