// The road race: the road that everybody rides on, and who and what comes onto it.
//
// x runs across the road, 0 in the middle and its half width at the edges; y is the height, downward; z
// counts segments from the start.
#pragma once
#include <string>
#include <string_view>

#include "EditorPackage/RoadEditor/Road.h"
#include "road_racing/maps/RoadMaps.h"

class EdObj;
class GameObj;

class GameRoad : public RoadMaps {
public:
    // Makes the road and its renderer.
    static void InitOnce();

    // When a level starts: its mode and its road, and then, on cleared pools, its lines, the start grid and
    // the pickups of the mode.
    static void InitForLevel();
    static void InitObjects();

    // Brings the objects to life that wait before this segment. Call once a tick.
    static void UpdateGenerators(int limit);

    // Rates the finish that LevelResults tells of, and marks the mission's objective.
    static void OnLevelComplete();

    // Draws the road as the player sees it.
    static void Render();

    // Makes an object of a definition at once; none when there is no such definition or it has no picture.
    // The rotation is in degrees. Most init functions take x from -placedEdge to placedEdge, the road's
    // edges.
    static GameObj* AddRoadGameObjectAt(std::string_view definitionName, double x, double y, double z,
                                        double rotation = 0, double scale = 1,
                                        const std::string& initParams = "", const std::string& id = "");
    static void AddEdObj_Road(const EdObj& placed);
    // Lets one wait on its segment until the riders come near. The record lasts until the next level starts.
    static EdObj& AddSpawnRoadGameObjectAt(std::string_view definitionName, double x, double y, double z);
    static constexpr double placedEdge = 1000;

    inline static Road road;

    // The camera that the road is drawn from.
    static constexpr double camModifierDistance = 5;   // segments from the point that it looks at
    inline static double currentCamAngleDegrees = 0;   // positive looks down
    inline static double camTargetHeightOffset = -10;  // of that point from the bike

private:
    static void RemoveNowallsItems() { road.RemoveWalls(); }
    static void InitGenerators();
    static void InitSpawnObjectsFromRoadEditorObjects();
    static void InitAlwaysActiveGameObjectsFromRoad();
    static void InitRacers();
    static void InitPickups_Race();
    static void InitPickups_Pickups();

    inline static int generatorZpos = 0;  // the next segment whose objects come to life

public:
    // Dormant: nothing in the game calls these.

    // Other ways to fill a road.
    static void InitGameObjectsFromRoadEditorObjects();  // all that the level places, at once
    static void InitTimeTrialObjects();                  // its two lines, and cones, cows and fruit between
    static void InitRoadEndBarrier();                    // splits the road around the finish
    static void InitTimeCheckpoints();                   // at even distances
};
