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
    static constexpr std::string_view owners = ":.>";  // what stands before an owner's function
    inline static const std::string everyFile;

    // What kind of name each text is that a function takes, by its place. It may be any other text, too: "".
    using Texts = std::map<int, std::string>;
    using Functions = std::map<std::string, Texts, std::less<>>;

    // A parameter that is called `sprite`, `definition`, `screen` or `sound`, or `spriteName`, `pageName` and
    // so on, takes such a name. Of two functions with the same name both must say so.
    void FindParameters() {
        static const std::regex parameter(
            R"re((?:string_view|string&?|char\*) (?:(sprite|definition|screen|sound|page(?=Name))(?:Name)?\b)?)re");
        for (const auto& [path, code] : sources)
            for (std::sregex_iterator found(code.begin(), code.end(), parameter), end; found != end;
                 ++found) {
                const std::string kind = (*found)[1];
                const Call declaration = FindCall(code, size_t(found->position()));
                if (declaration.function.empty()) continue;  // a variable, or a lambda
                Functions& functions = functionsOf[path.ends_with(".h") ? everyFile : path];
                const auto [known, isNew] =
                    functions[std::string(declaration.function)].emplace(declaration.index, kind);
                if (known->second != kind) known->second.clear();
            }
    }

    void CheckText(const std::string& path, const std::string& code, size_t quote) {
        if (IsInComment(code, quote)) return;  // which may give an example
        size_t end = quote + 1;
        while (IsOfName(code[end])) ++end;
        if (end == quote + 1 || code[end] != '"') return;
        const std::string name = code.substr(quote + 1, end - quote - 1);
        texts.insert(name);
        const auto kind = kinds.find(GetKind(path, name, FindCall(code, quote)));
        const bool goesOn =
            name.ends_with('_') || code.find('+', end) == code.find_first_not_of("\" \n", end);
        if (kind == kinds.end() || IsKnown(kind->second, name, goesOn)) return;
        const auto line = 1 + std::count(code.begin(), code.begin() + std::ptrdiff_t(quote), '\n');
        DataSet::Complain(path, int(line), kind->second.complaint + " \"" + name + "\"");
    }

    struct Call {
        std::string_view function;  // with its class or object; empty for a text that is no argument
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
            while (start > 0 && (IsOfName(code[start - 1]) || owners.find(code[start - 1]) != owners.npos))
                --start;
            return {code.substr(start, at - start), index};
        }
        return {};
    }

    std::string GetKind(const std::string& path, std::string_view name, const Call& call) const {
        if (call.function.starts_with("Vars::GetVar") && call.index == 0) return "variable";
        if (call.function.starts_with("Services::Get") && call.index == 0) return "service";
        if (call.function.starts_with("Utils::GetParam") && call.index == 0) return "setting";
        if (call.function.starts_with("Audio::") && call.index == 0) return "sound";
        if (call.function.ends_with("GetDisplayObjByName") && call.index == 0) return "sprite";
        if (const std::string* kind = FindKindOfArgument(path, call)) return *kind;
        for (const char* start : {"sfx_", "music_", "stinger_", "car_impact_"})
            if (name.starts_with(start)) return "sound";
        return name.starts_with("page_") ? "page" : "";
    }

    // None for a function that no source declares. A file's own come first, and are called by their name
    // alone.
    const std::string* FindKindOfArgument(const std::string& path, const Call& call) const {
        const std::string_view function = call.function.substr(call.function.find_last_of(owners) + 1);
        for (const std::string& file : {path, everyFile}) {
            const auto functions = functionsOf.find(file);
            if (functions == functionsOf.end() || (file == path && function != call.function)) continue;
            const auto found = functions->second.find(function);
            if (found == functions->second.end()) continue;
            const auto text = found->second.find(call.index);
            return text == found->second.end() ? nullptr : &text->second;
        }
        return nullptr;
    }

    static bool IsInComment(std::string_view code, size_t at) {
        const std::string_view line = code.substr(code.rfind('\n', at) + 1);
        return line.substr(line.find_first_not_of(' ')).starts_with('/');
    }

    static bool IsOfName(char letter) {
        return std::isalnum(static_cast<unsigned char>(letter)) || letter == '_';
    }

    const Sources sources;
    const Kinds& kinds;
    // By the file in which they can be called.
    std::map<std::string, Functions> functionsOf;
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
