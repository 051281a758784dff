#include "modes2d/mechanisms/Paths.h"

#include <cmath>

#include "core/Defs.h"
#include "core/Ease.h"
#include "core/Utils.h"
#include "objects/GameObj.h"
#include "platform/physics/RigidBody.h"
#include "shell/Game.h"

bool ReadPathParameters(GameObj& go) {
    Utils::GetParams(go.initParams);
    const std::string lineId = Utils::GetParam("path_line");
    go.lineIndex = lineId.empty() ? -1 : Game::GetLineIndexByName(lineId);
    go.lineSpeed = 1 / (Utils::GetParamNumber("path_speed") * Defs::fps);
    if (!std::isfinite(go.lineSpeed)) go.lineSpeed = 0;  // without a time it stays at its start
    go.lineLinearPos = Utils::GetParamNumber("path_startpos");
    go.pathEaseName.clear();
    return go.lineIndex >= 0;
}

void StartBodyOnPath(GameObj& go) {
    go.pathEaseName = Utils::GetParam("path_ease", Ease::EASE_LINEAR);
    go.pathEaseValue = Utils::GetParamNumber("path_easevalue", 1);
    go.switchName = Game::GetSwitchJointName(go.id);
    go.dir = go.GetBodyAngle(0);
    go.GetBody().SetType(BodyType::Kinematic);  // also for the joints that are made before it first moves
    const Point start = go.UpdateLine(0);
    go.xpos = start.x;
    go.ypos = start.y;
    go.SetBodyXForm_Immediate(0, start.x, start.y, go.dir);
}
