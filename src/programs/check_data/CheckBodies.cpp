// The bodies of definitions, which only the side view has.
#include "core/Utils.h"
#include "objects/InitFunctions.h"
#include "physics/Outline.h"
#include "programs/check_data/Checks.h"

namespace {

void CheckShape(const DataSet& data, const XmlElement& shape, const DataSet::Names& materials) {
    data.NeedOneOf(shape, "material", materials, "material");
    for (const char* pair : {"col", "sensor"}) data.AllowNumbers(shape, pair, 2);
    if (data.NeedText(shape, "type") == "circle") {
        data.AllowNumbers(shape, "pos", 2);
        data.NeedNumber(shape, "radius");
        return;
    }
    if (!Outline::CanBeSolid(Utils::PointArrayFromString(shape.Attribute("vertices").value_or(""))))
        data.Complain(shape, "its vertices are no polygon");
}

}  // namespace

void CheckBodies(const DataSet& data) {
    const DataSet::Names materials = DataSet("Materials_Data.xml").GetNames("material");
    for (const XmlElement& row : data.Rows("physobj")) {
        const std::string wake(row.Attribute("wakefunction").value_or(""));
        if (!wake.empty() && !WakeFunctions::Find(wake))
            data.Complain(row, "there is no wake function \"" + wake + "\"");
        for (const XmlElement& body : row.Children("body")) {
            data.AllowNumbers(body, "pos", 2);
            for (const XmlElement& shape : body.Children("shape")) CheckShape(data, shape, materials);
        }
    }
}
