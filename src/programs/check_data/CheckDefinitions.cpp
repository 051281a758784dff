// The small sets that others refer to: parameters, materials, layers and vehicles.
#include "art/Library.h"
#include "core/Config.h"
#include "core/Utils.h"
#include "core/rules/Ranges.h"
#include "objects/GameObj.h"
#include "objects/InitFunctions.h"
#include "programs/check_data/Checks.h"

namespace {

// Lines that are only seen name these.
const DataSet::Names withoutBehaviour{"InitGameObjLine_Ceiling", "InitGameObjLine_ForShow",
                                      "InitGameObjLine_Clicker"};

}  // namespace

void CheckObjectParams(const DataSet& data) {
    const DataSet::Names types{"number",   "int",     "angle",      "bool",         "text",
                               "string",   "list",    "color",      "materiallist", "billboardlist",
                               "linelink", "objlink", "editorlayer"};
    data.NeedNames("objparam");
    for (const XmlElement& row : data.Rows("objparam")) {
        data.NeedOneOf(row, "type", types, "type");
        const std::string type = data.NeedText(row, "type");
        const bool isNumber = type == "number" || type == "int" || type == "angle";
        if (isNumber && !Ranges::Find(Ranges::OfSettings(), data.NeedText(row, "name")))
            data.Complain(row, "it needs a range in src/core/rules/DataRanges.cpp");
        if (type == "bool") data.NeedOneOf(row, "def", {"true", "false"}, "truth value");
        if (type != "list") continue;
        const auto values = Utils::Split(data.NeedText(row, "values"));
        data.NeedOneOf(row, "def", {values.begin(), values.end()}, "value");
    }
}

void CheckMaterials(const DataSet& data) {
    data.NeedNames("material");
    for (const XmlElement& row : data.Rows("material"))
        for (const char* number : {"density", "friction_static", "elasticity"}) data.NeedNumber(row, number);
}

void CheckGameLayers(const DataSet& data) {
    data.NeedNames("gamelayer");
    for (const XmlElement& row : data.Rows("gamelayer")) data.NeedNumber(row, "zpos");
}

void CheckPolyMaterials(const DataSet& data) {
    const DataSet::Names materials = DataSet("Materials_Data.xml").GetNames("material");
    const DataSet::Names layers = DataSet("GameLayers_Data.xml").GetNames("gamelayer");
    data.NeedNames("polymat");
    for (const XmlElement& row : data.Rows("polymat")) {
        data.AllowOneOf(row, "material", materials, "material");
        data.AllowOneOf(row, "gamelayer", layers, "game layer");
        for (const char* pair : {"col", "sensor"}) data.AllowNumbers(row, pair, 2);
        const std::string init(row.Attribute("initfunction").value_or("")),
            fill(row.Attribute("clip").value_or(""));
        if (!init.empty() && !GameObj::HasInitFunction(init) && !LineInitFunctions::Find(init) &&
            !withoutBehaviour.contains(init))
            data.Complain(row, "there is no init function \"" + init + "\"");
        if (!Config::isRoadGame && !fill.empty() && !Library::FindClip(fill))
            data.Complain(row, "there is no drawing \"" + fill + "\"");
    }
}

void CheckVehicles(const DataSet& data) {
    data.NeedNames("bikedef");
    for (const XmlElement& row : data.Rows("bikedef"))
        for (const char* size : {"wheel0_scale", "wheel1_scale"}) data.NeedNumber(row, size);
    if (Config::isRoadGame) return;

    const DataSet::Names definitions = DataSet("Objects_Data.xml").GetNames("physobj");
    for (const XmlElement& row : data.Rows("bikedef"))
        for (const auto& [kind, number] :
             {std::pair{"car", "frameIndex"}, {"bikeWheel_", "wheel0_index"}, {"bikeWheel_", "wheel1_index"}})
            if (const std::string name = kind + data.NeedText(row, number); !definitions.contains(name))
                data.Complain(row, "there is no object \"" + name + "\"");
}
