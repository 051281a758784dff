// What only the side view has: the bodies of definitions, and the polygons and joints of levels.
#include "core/Triangulate.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "objects/InitFunctions.h"
#include "physics/Outline.h"
#include "programs/check_data/Checks.h"

namespace {

using Texts = std::map<std::string, std::string>;

std::string GetText(const XmlElement& element, const char* attribute) {
    return XmlHelper::GetAttrString(element.Attribute(attribute));
}

std::string GetParameter(const XmlElement& element, std::string_view name) {
    Utils::GetParams(GetText(element, "params"));
    return Utils::GetParam(name);
}

void CheckShape(const DataSet& data, const XmlElement& shape, const DataSet::Names& materials) {
    data.NeedOneOf(shape, "type", {"poly", "circle"}, "kind of shape");
    if (const std::string material = GetText(shape, "material"); !materials.contains(material))
        data.Warn(shape, "there is no material \"" + material + "\"");
    if (GetText(shape, "type") == "circle") {
        data.NeedNumber(shape, "radius");
        return;
    }
    const Outline::Points outline = Utils::PointArrayFromString(GetText(shape, "vertices"));
    if (!Outline::IsSimple(outline) || !Triangulate::process(Outline::GetCorners(outline)))
        data.Warn(shape, "its vertices are no polygon");
}

void CheckLine(const DataSet& data, const XmlElement& line, const Texts& initTypes) {
    const std::string material = GetParameter(line, "line_material");
    const auto initType = initTypes.find(material);
    if (initType == initTypes.end() || initType->second != "poly") return;

    Outline::Points outline;
    for (const XmlElement& run : line.Children("points"))
        for (Point point : Utils::PointArrayFromString(GetText(run, "a"))) outline.push_back(point);
    if (!Outline::IsClockwise(outline)) data.Warn(line, "a solid polygon runs clockwise");
    if (!Outline::IsSimple(outline)) data.Warn(line, "its edges cross");
}

void CheckJoint(const DataSet& data, const XmlElement& joint, const DataSet::Names& ids) {
    for (const char* end : {"objid0", "objid1"})
        if (const std::string id = GetText(joint, end); !id.empty() && !ids.contains(id))
            data.Warn(joint, "nothing in this level has the id \"" + id + "\"");
    const std::string init = GetParameter(joint, "joint_initfunction");
    if (!init.empty() && init != "InitGameObjJoint_Null" && !JointInitFunctions::Find(init))
        data.Warn(joint, "there is no init function \"" + init + "\" for joints");
}

std::vector<XmlElement> GetGrandchildren(const XmlElement& parent, const char* group, const char* element) {
    std::vector<XmlElement> found;
    for (const XmlElement& child : parent.Children(group))
        for (const XmlElement& grandchild : child.Children(element)) found.push_back(grandchild);
    return found;
}

}  // namespace

void CheckBodies(const DataSet& data) {
    const DataSet::Names materials = DataSet("Materials_Data.xml").GetNames("material");
    for (const XmlElement& row : data.Rows("physobj")) {
        const std::string wake = GetText(row, "wakefunction");
        if (!wake.empty() && !WakeFunctions::Find(wake))
            data.Complain(row, "there is no wake function \"" + wake + "\"");
        for (const XmlElement& shape : GetGrandchildren(row, "body", "shape"))
            CheckShape(data, shape, materials);
    }
}

void CheckPolygonsAndJoints(const DataSet& data) {
    const DataSet lineMaterials("PolyMaterials_Data.xml");
    Texts initTypes;
    for (const XmlElement& row : lineMaterials.Rows("polymat"))
        initTypes[GetText(row, "name")] = GetText(row, "inittype");

    for (const XmlElement& level : data.Rows("level")) {
        const auto objects = GetGrandchildren(level, "objgroup", "obj"), lines = level.Children("line");
        const auto joints = GetGrandchildren(level, "joints", "joint");
        DataSet::Names ids;
        for (const auto& entities : {objects, level.Children("obj"), lines, joints})
            for (const XmlElement& entity : entities) ids.insert(GetText(entity, "id"));

        for (const XmlElement& line : lines) CheckLine(data, line, initTypes);
        for (const XmlElement& joint : joints) CheckJoint(data, joint, ids);
    }
}
