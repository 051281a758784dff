#include "game/side/LevelQueries.h"

#include "core/Utils.h"
#include "level/Levels.h"

namespace {

const Level& CurrentLevel() {
    static const Level empty;
    const Level* level = Levels::GetCurrent();
    return level ? *level : empty;
}

}  // namespace

std::vector<EdLine*> LevelQueries::GetLineListByType(int type) {
    std::vector<EdLine*> found;
    for (const auto& line : CurrentLevel().lines)
        if (line->type == type) found.push_back(line.get());
    return found;
}

EdLine* LevelQueries::GetLineByIndex(int index) {
    return CurrentLevel().GetLineByIndex(index);
}

int LevelQueries::GetLineIndexByName(std::string_view lineId) {
    for (int i = 0; const EdLine* line = GetLineByIndex(i); ++i)
        if (line->id == lineId) return i;
    return -1;
}

int LevelQueries::GetLineIndexByTypeIndex(int type, int nth) {
    for (int i = 0; const EdLine* line = GetLineByIndex(i); ++i)
        if (line->type == type && nth-- == 0) return i;
    return 0;
}

int LevelQueries::GetNearestPathLine(double x, double y) {
    constexpr int pathType = 1;
    int nearest = 0;
    double least = 999999;
    for (int i = 0; const EdLine* line = GetLineByIndex(i); ++i) {
        if (line->type != pathType || line->points.empty()) continue;
        const double distance = Utils::DistBetweenPoints(x, y, line->points[0].x, line->points[0].y);
        if (distance < least) {
            least = distance;
            nearest = i;
        }
    }
    return nearest;
}

int LevelQueries::GetMapData(double x, double y) {
    const Level& level = CurrentLevel();
    const int64_t column = ToInt(x / level.mapCellW), row = ToInt(y / level.mapCellH);
    if (column < level.mapMinX || column > level.mapMaxX || row < level.mapMinY || row > level.mapMaxY)
        return 0;
    const size_t columns = size_t(int64_t(level.mapMaxX) - level.mapMinX + 1);
    const size_t cell = size_t(column - level.mapMinX) + size_t(row - level.mapMinY) * columns;
    return cell < level.map.size() ? level.map[cell] : 0;
}

std::string LevelQueries::GetSwitchJointName(std::string_view id) {
    if (id.empty()) return "";
    for (const auto& joint : CurrentLevel().joints) {
        if (joint->type != EdJoint::Type_Switch) continue;
        if (joint->obj0Name == id) return joint->obj1Name;
        if (joint->obj1Name == id) return joint->obj0Name;
    }
    return "";
}
