// Questions about the current level's lines, joints and tile map. A part of Game.
#pragma once
#include <string>
#include <string_view>
#include <vector>

class EdLine;

class LevelQueries {
public:
    static EdLine* GetLineByIndex(int index);  // none when there is no such line

    static int GetLineIndexByName(std::string_view lineId);  // -1 when no line has the id

    // The id at the other end of the first switch joint that names this one; empty when there is none.
    static std::string GetSwitchJointName(std::string_view id);

    // Dormant: nothing in the game calls these.
    static std::vector<EdLine*> GetLineListByType(int type);
    static int GetNumLinesByType(int type) { return int(GetLineListByType(type).size()); }

    // Indices among all lines, or 0 when there is no such line.
    static int GetLineIndexByTypeIndex(int type, int nth);
    static int GetNearestPathLine(double x, double y);  // of type 1, by its first point

    // The cell of the tile map at this place; 0 outside the map.
    static int GetMapData(double x, double y);
};
