/*
 * Builds the XML text of levels and templates by joining strings, each helper returning one
 * finished piece. Both share WriteEntities for objects, joints and lines; levels add their
 * attributes, game data, help screens, map and road. The whole-file calls wrap the elements in a
 * data element, and the one for levels then appends the recordings held in ExternalData. Nothing
 * is written to disk here, and undo also uses the level text to see whether anything has changed.
 */
#include "EditorPackage/shell/LevelWriter.h"

#include <algorithm>
#include <span>

#include "EditorPackage/RoadEditor/RoadLayout.h"
#include "core/ExternalData.h"
#include "core/XmlHelper.h"
#include "level/Levels.h"
#include "objects/PhysObjs.h"
#include "objects/PointText.h"

namespace {

constexpr size_t pointsPerElement = 10, cellsPerElement = 600;

void AddOnce(std::vector<std::string>& names, const std::string& name) {
    if (std::ranges::find(names, name) == names.end()) names.push_back(name);
}

// Those of its definition first, then whatever else it carries.
std::string GetParameters(const EdObj& obj) {
    // A copy, from which the parameters that the definition declares are taken out. If it declares
    // a and b and the object carries a, b and c, only c is left to follow the declared ones.
    ObjParameters others = obj.objParameters;
    if (const PhysObj* definition = obj.GetDefinition())
        for (const std::string& name : definition->instanceParams)
            std::erase_if(others.list, [&](const ObjParameter& parameter) { return parameter.name == name; });
    const std::string declared = obj.GetParameterListForExport(), rest = others.ToString();
    // The comma stands only between two parts that both have text.
    return declared + (declared.empty() || rest.empty() ? "" : ",") + rest;
}

std::string WriteObject(const EdObj& obj) {
    return "<obj" + XmlHelper::Attr("id", obj.id) + XmlHelper::Attr("type", obj.typeName) +
           XmlHelper::Attr("x", obj.x) + XmlHelper::Attr("y", obj.y) + XmlHelper::Attr("rot", obj.rot) +
           XmlHelper::Attr("scale", obj.scale) + XmlHelper::Attr("xflip", obj.isXFlipped) +
           XmlHelper::Attr("params", GetParameters(obj)) + " />\n";
}

std::string WriteGroup(std::string_view name, const EdObjList& objects) {
    if (objects.empty()) return "";
    std::string text = "\t<objgroup" + XmlHelper::Attr("name", name) + ">\n";
    for (const auto& obj : objects) text += "\t\t" + WriteObject(*obj);
    return text + "\t</objgroup>\n";
}

// Classes that the library doesn't show follow those that it does. Objects without a definition are written
// so that they are read as they were: in a group they are set aside, outside of one they are in the level.
std::string WriteObjects(const LevelBase& level) {
    std::vector<std::string> classes = LevelWriter::GetLibraryFilters();
    // The class of each object's definition must be in the list before the objects are sorted:
    // find on a missing one would give an index past the end of groups.
    for (const auto& definition : PhysObjs::objectDefs.list) AddOnce(classes, definition->libraryClass);

    std::vector<EdObjList> groups(classes.size());
    std::string loose;
    for (const auto& obj : level.instances) {
        if (const PhysObj* definition = obj->GetDefinition())
            groups[size_t(std::ranges::find(classes, definition->libraryClass) - classes.begin())].push_back(
                obj);
        else
            loose += "\t" + WriteObject(*obj);
    }
    std::string text;
    for (size_t i = 0; i < classes.size(); ++i) text += WriteGroup(classes[i], groups[i]);
    return text + WriteGroup("undefined", level.undefinedInstances) + loose;
}

std::string WriteLine(const EdLine& line) {
    std::string text = "<line" + XmlHelper::Attr("type", line.type) + XmlHelper::Attr("id", line.id) +
                       XmlHelper::Attr("params", line.GetParameterListForExport()) + " >\n";
    // A line of 25 points gives three elements, of 10, 10 and 5; a line without points gives none.
    for (size_t first = 0; first < line.points.size(); first += pointsPerElement) {
        const size_t count = std::min(pointsPerElement, line.points.size() - first);
        text += "<points" + XmlHelper::Attr("a", PointsToText(std::span(line.points).subspan(first, count))) +
                " />\n";
    }
    return text + "</line>\n";
}

std::string WriteEntities(const LevelBase& level) {
    std::string text = WriteObjects(level) + "\t<joints>\n";
    for (const auto& joint : level.joints) text += "\t\t" + joint->GetExportXMLString() + "\n";
    text += "\t</joints>\n";
    for (const auto& line : level.lines) text += WriteLine(*line);
    return text;
}

std::string WriteMap(const Level& level) {
    std::string text = "<map" + XmlHelper::Attr("minx", level.mapMinX) +
                       XmlHelper::Attr("maxx", level.mapMaxX) + XmlHelper::Attr("miny", level.mapMinY) +
                       XmlHelper::Attr("maxy", level.mapMaxY) + XmlHelper::Attr("cellw", level.mapCellW) +
                       XmlHelper::Attr("cellh", level.mapCellH) + " >\n";
    std::string digits;
    // Exactly one digit per cell, since nothing separates them: 12 is written as 9 and -3 as 0.
    for (int cell : level.map) digits += char('0' + std::clamp(cell, 0, 9));
    // The loop also runs when first equals the length, so an empty map still gets one element. A
    // length that is a multiple of 600 ends with an empty one: 1200 cells give first = 0, 600 and
    // 1200, and substr at the very end returns an empty string.
    for (size_t first = 0; first <= digits.size(); first += cellsPerElement)
        text += "<mapdata" + XmlHelper::Attr("a", digits.substr(first, cellsPerElement)) + "/>\n";
    return text + "</map>\n";
}

std::string WriteRoad(const RoadLayout& layout) {
    std::string text = "\t<road" + XmlHelper::Attr("randseed", layout.randSeed) + ">\n";
    for (const auto& block : layout.GetBlocks()) text += "\t\t" + block->GetXMLString() + "\n";
    for (const auto& obj : layout.GetObjects()) text += "\t\t" + RoadLayout::GetObjectXMLString(*obj) + "\n";
    return text + "\t</road>\n";
}

// Calls itself for the children with one more tab. An element without children closes itself;
// otherwise its end tag stands at the indent of its start tag. Only attributes and child elements
// are carried over.
std::string CopyElement(const XmlElement& element, const std::string& indent) {
    const std::string name(element.Name());
    std::string text = indent + "<" + name;
    for (const auto& [attribute, value] : element.Attributes()) text += XmlHelper::Attr(attribute, value);
    if (!element.FirstChild()) return text + " />\n";
    text += " >\n";
    for (const XmlElement& child : element.Children()) text += CopyElement(child, indent + "\t");
    return text + indent + "</" + name + ">\n";
}

}  // namespace

std::vector<std::string> LevelWriter::GetLibraryFilters() {
    // Starting with the empty class keeps it first even when no definition has it, and AddOnce
    // skips it when one does.
    std::vector<std::string> filters{""};
    for (const auto& definition : PhysObjs::objectDefs.list)
        if (definition->displayInLibrary) AddOnce(filters, definition->libraryClass);
    return filters;
}

// LevelSnapshot::HasChanged compares two results of this, so anything that varied between calls
// would make an unchanged level look changed.
std::string LevelWriter::ExportLevelAsXmlInner(int index) {
    const Level& level = *Levels::GetLevel(index);
    std::string text = "<level" + XmlHelper::Attr("id", level.id.empty() ? "null" : level.id) +
                       XmlHelper::Attr("name", level.name) +
                       XmlHelper::Attr("displayname", level.displayName) +
                       XmlHelper::Attr("category", level.category) +
                       XmlHelper::Attr("desc", level.description) + XmlHelper::Attr("bg", level.bgFrame);
    // The creator is added only when set, and the road further down only when the level has a
    // layout.
    if (!level.creator.empty()) text += XmlHelper::Attr("creator", level.creator);
    text += " >\n" + Levels::GetGameSpecificLevelDataXML(index) + "\n";
    for (int frame : level.helpscreenFrames)
        text += "\t<helpscreen" + XmlHelper::Attr("frame", frame) + " />\n";
    text += WriteEntities(level) + WriteMap(level);
    if (level.roadLayout) text += WriteRoad(*level.roadLayout);
    return text + "</level>\n";
}

std::string LevelWriter::ExportTemplateAsXML(const LayoutTemplate& layout) {
    return "<template" + XmlHelper::Attr("id", layout.id) + " >\n" + WriteEntities(layout) + "</template>\n";
}

std::string LevelWriter::GetAllLevelsAsXml() {
    std::string text = "<data>\n\n";
    for (int i = 0; i < int(Levels::list.size()); ++i) text += ExportLevelAsXmlInner(i) + "\n\n";
    // The recordings aren't part of Levels::list, so without this step a save would lose them.
    for (const XmlElement& recording : ExternalData::levelsXml.Root().Children("recording"))
        text += CopyElement(recording, "") + "\n\n";
    return text + "</data>";
}

std::string LevelWriter::GetAllTemplatesAsXml() {
    std::string text = "<data>\n\n";
    for (const auto& layout : Levels::templates) text += ExportTemplateAsXML(*layout) + "\n\n";
    return text + "</data>";
}
