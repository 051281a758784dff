// Code names things of the data in calls: GetVarAsInt("gravity"), SetSprite(go, "flames"). What such a name
// is can be seen from the function, or from how the name begins. And an attribute that no code names is read
// by nobody.
#include <filesystem>
#include <map>
#include <regex>

#include "UIPackage/UI.h"
#include "core/ObjectParameters.h"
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

DataSet::Names GetScreenNames() {
    DataSet::Names names;
    for (const UIScreen& screen : UI::screenTemplates) names.emplace(screen.name);
    return names;
}

// Whatever a placed object, a line, a node or an award's test may have.
DataSet::Names GetSettingNames() {
    DataSet::Names names = achievementSettings;
    for (const ObjParam& setting : ObjectParameters::objparamList) names.insert(setting.name);
    return names;
}

class CodeCheck {
public:
    CodeCheck(Sources read, const Kinds& known) : sources(std::move(read)), kinds(known) {}

    void CheckAll() {
        FindParameters();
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
    struct Parameter {
        std::string kind;
        int index;  // from 0
    };

    // A parameter that is called `sprite`, `definition`, `screen` or `sound`, or `spriteName` and so on,
    // takes such a name.
    void FindParameters() {
        static const std::regex declaration(
            R"re((\w+)\(([^()]*)(?:string_view|string&|char\*) (sprite|definition|screen|sound)(?:Name)?\b)re");
        for (const auto& [path, code] : sources)
            for (std::sregex_iterator found(code.begin(), code.end(), declaration), end; found != end;
                 ++found) {
                const std::string before = (*found)[2];
                parameters[(*found)[1]] = {(*found)[3], int(std::ranges::count(before, ','))};
            }
    }

    void CheckText(const std::string& path, const std::string& code, size_t quote) {
        size_t end = quote + 1;
        while (IsOfName(code[end])) ++end;
        if (end == quote + 1 || code[end] != '"') return;
        const std::string name = code.substr(quote + 1, end - quote - 1);
        texts.insert(name);
        const auto kind = kinds.find(GetKind(name, FindCall(code, quote)));
        const bool goesOn =
            name.ends_with('_') || code.find('+', end) == code.find_first_not_of("\" \n", end);
        if (kind == kinds.end() || IsKnown(kind->second, name, goesOn)) return;
        const auto line = 1 + std::count(code.begin(), code.begin() + std::ptrdiff_t(quote), '\n');
        DataSet::Complain(path, int(line), kind->second.complaint + " \"" + name + "\"");
    }

    struct Call {
        std::string_view function;  // empty for a text that is no argument
        int index = 0;
    };

    static Call FindCall(std::string_view code, size_t quote) {
        const size_t before = code.substr(0, quote).find_last_not_of(" \n");
        if (before == code.npos || code[before] == '+') return {};  // only a name's end
        int index = 0, closed = 0;
        for (size_t at = quote; at-- > 0;) {
            const char letter = code[at];
            if (letter == ';' || letter == '{' || letter == '}') return {};
            if (letter == '"') at = std::min(at, code.rfind('"', at - 1));
            if (letter == ')') ++closed;
            if (letter == ',' && closed == 0) ++index;
            if (letter != '(' || closed-- > 0) continue;
            size_t start = at;
            while (start > 0 && (IsOfName(code[start - 1]) || code[start - 1] == ':')) --start;
            return {code.substr(start, at - start), index};
        }
        return {};
    }

    std::string GetKind(std::string_view name, const Call& call) const {
        if (call.function.starts_with("Vars::GetVar") && call.index == 0) return "variable";
        if (call.function.starts_with("Services::Get") && call.index == 0) return "service";
        if (call.function.starts_with("Utils::GetParam") && call.index == 0) return "setting";
        if (call.function.starts_with("Audio::") && call.index == 0) return "sound";
        for (const char* start : {"sfx_", "music_", "stinger_", "car_impact_"})
            if (name.starts_with(start)) return "sound";
        if (name.starts_with("page_")) return "page";
        const auto found = parameters.find(call.function.substr(call.function.rfind(':') + 1));
        return found == parameters.end() || found->second.index != call.index ? "" : found->second.kind;
    }

    static bool IsOfName(char letter) {
        return std::isalnum(static_cast<unsigned char>(letter)) || letter == '_';
    }

    const Sources sources;
    const Kinds& kinds;
    std::map<std::string, Parameter, std::less<>> parameters{{"GetDisplayObjByName", {"sprite", 0}}};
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
        {"setting", {GetSettingNames(), "ObjectParams_Data.xml has no setting"}},
        {"service", {DataSet("Services.xml").GetNames(nullptr), "Services.xml has no"}},
        {"sound", {GetSoundNames(), "there is no sound"}},
        {"page", {DataSet("UIXLayout.xml").GetNames("page"), "UIXLayout.xml has no page"}},
        {"sprite", {GetSpriteNames(), "there is no sprite"}},
        {"screen", {GetScreenNames(), "there is no screen"}},
        {"definition", {GetDefinitionNames(sets), "there is no object"}}};
    CodeCheck check(ReadSources(sourceFolder), kinds);
    check.CheckAll();
    for (const DataSet& set : sets) check.CheckIsRead(set, set.GetRoot());
}
