#include "art/Library.h"
#include "objects/GameObj.h"
#include "programs/check_data/Checks.h"

namespace {

// Drawings and behaviours that are still to be made. Whoever makes one takes its name out.
const DataSet::Names toCome{
    "objects_game",
    "Pickups",
    "obj_bird_fly",
    "InitRoadObject_BirdFlock",
    "InitRoadObject_BirdFly",
    "InitRoadObject_Checkpoint_End",
    "InitRoadObject_Checkpoint_Start",
    "InitRoadObject_Checkpoint_Time",
    "InitRoadObject_Pickup_Cash",
    "InitRoadObject_Pickup_Cash3",
    "InitRoadObject_Pickup_ColorBonus",
    "InitRoadObject_Pickup_Health",
    "InitRoadObject_Pickup_Time",
    "InitRoadObject_Pickup_TurboBoost",
    "InitRoadObject_Pickup_TurboBoost_Air",
};

// True for what may be missing still.
bool IsToCome(const DataSet& data, const XmlElement& row, const std::string& name, bool isThere) {
    if (!toCome.contains(name)) return false;
    if (isThere) data.Complain(row, "\"" + name + "\" is there now: take it out of CheckObjects.cpp");
    return true;
}

}  // namespace

void CheckObjects(const DataSet& data) {
    data.NeedNames("physobj");
    for (const XmlElement& row : data.Rows("physobj")) {
        const std::string init(row.Attribute("initfunction").value_or(""));
        const bool hasInit = init.empty() || GameObj::HasInitFunction(init);
        if (!IsToCome(data, row, init, hasInit) && !hasInit)
            data.Complain(row, "there is no init function \"" + init + "\"");

        if (!row.FirstChild("graphic")) data.Complain(row, "it has no graphic");
        for (const XmlElement& graphic : row.Children("graphic")) {
            const std::string clip = data.NeedText(graphic, "clip");
            if (!IsToCome(data, graphic, clip, Library::FindClip(clip))) NeedSprite(data, graphic);
            data.NeedNumber(graphic, "frame");
        }
        for (const XmlElement& collision : row.Children("collision"))
            data.NeedNumbers(collision, collision.Attribute("points") ? "points" : "rectangle", 4);
    }
}
