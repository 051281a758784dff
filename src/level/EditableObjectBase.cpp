/*
 * Answers questions about an entity from its parameters, which it looks up by name each time, so a
 * changed parameter counts at once. The depth is the exception: it is stored in sort_zpos and has
 * to be set again when the game layer changes.
 */
#include "level/EditableObjectBase.h"

#include <algorithm>

#include "core/Utils.h"
#include "level/GameLayers.h"
#include "level/PolyMaterials.h"

void EditableObjectBase::SetSortPosFromGameLayer() {
    sort_zpos = GameLayers::GetZPosByName(objParameters.GetValueString("game_layer"));
}

bool EditableObjectBase::IsSpline() const {
    return objParameters.GetValueBoolean("line_spline");
}

const PolyMaterial* EditableObjectBase::GetCurrentPolyMaterial() const {
    return PolyMaterials::GetByName(objParameters.GetValueString("line_material"));
}

int EditableObjectBase::GetCurrentLayer() const {
    // Layers count from 1 in the parameter and from 0 here: 3 gives 2, while 0 gives 0 and 12
    // gives 7.
    return std::clamp(objParameters.GetValueInt("editor_layer"), 1, numEditorLayers) - 1;
}

std::shared_ptr<EditableObjectBase> EditableObjectBase::CopyBaseToDuplicate(
    std::shared_ptr<EditableObjectBase> clone) const {
    // Changes the clone in place; two entities with one id couldn't be told apart by what refers
    // to them.
    clone->id.clear();
    clone->xoff = xoff;
    clone->yoff = yoff;
    clone->switchName = switchName;
    return clone;
}

std::string EditableObjectBase::JoinParameters(const std::vector<std::string>& names) const {
    std::string text;
    for (const std::string& name : names)
        text += (text.empty() ? "" : ",") + name + "=" + objParameters.GetValueString(name);
    return text;
}

Point EditableObjectBase::Turned(Point point, Point centre, double radians) {
    // Turns the arm from the centre to the point, then adds the centre back.
    Point arm{point.x - centre.x, point.y - centre.y};
    Utils::RotatePoint(arm, radians);
    return {centre.x + arm.x, centre.y + arm.y};
}
