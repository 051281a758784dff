#include "objects/GameObj.h"
#include "programs/check_data/Checks.h"

namespace {

// Behaviours that are still to be written. Whoever writes one takes its name out.
const DataSet::Names toCome{
    "InitRoadObject_BirdFlock",    "InitRoadObject_BirdFly",           "InitRoadObject_Pickup_Cash",
    "InitRoadObject_Pickup_Cash3", "InitRoadObject_Pickup_ColorBonus", "InitRoadObject_Pickup_Health",
    "InitRoadObject_Pickup_Time",  "InitRoadObject_Pickup_TurboBoost", "InitRoadObject_Pickup_TurboBoost_Air",
};

void CheckInitFunction(const DataSet& data, const XmlElement& row) {
    const std::string name(row.Attribute("initfunction").value_or(""));
    const bool isThere = name.empty() || GameObj::HasInitFunction(name), isToCome = toCome.contains(name);
    if (isThere && isToCome) data.Complain(row, name + " is there now: take it out of CheckObjects.cpp");
    if (!isThere && !isToCome) data.Complain(row, "there is no init function \"" + name + "\"");
}

}  // namespace

void CheckObjects(const DataSet& data) {
    data.NeedNames("physobj");
    for (const XmlElement& row : data.Rows("physobj")) {
        CheckInitFunction(data, row);
        if (!row.FirstChild("graphic")) data.Complain(row, "it has no graphic");
        for (const XmlElement& graphic : row.Children("graphic")) {
            NeedSprite(data, graphic);
            data.NeedNumber(graphic, "frame");
        }
        for (const XmlElement& collision : row.Children("collision"))
            data.NeedNumbers(collision, collision.Attribute("points") ? "points" : "rectangle", 4);
    }
}
