// The state of the whole game: the player's progress, the run of stages, and the race that is on.
//
// The level controller drives it; the race and the menus read and write its fields. Times are in logic ticks,
// places count from 0, the leader. A level's state stays as it was when the level ends, so that the menus can
// show it.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "core/Rectangle.h"

class ByteArray;
class GameObj;
class UIX_Instance;
class UIX_PageInstance;

class GameVars {
public:
    static void ResetEverything();  // progress and settings, as for a new player
    static void InitForLevel();     // once the road stands, before anybody is on it
    static void UpdateForFrame();   // once a tick of a level

    // Progress and settings, kept in the save record.
    inline static int cash = 0;
    inline static int currentScore = 0, highScore = 0;  // of a run
    inline static int totalFinishes = 0;                // stages
    inline static int CurrentControlLayoutIndex = 0;    // of the buttons on a touch screen
    static constexpr int NumCurrentControlLayouts = 4;
    inline static bool firstTime = true;  // no level was played yet

    // The same, of the side-scrolling modes.
    inline static std::array<bool, 8> useFeature{};
    inline static std::array<int, 4> upgradeLevels{};
    inline static int missionSelectXPos = 0, playerBikeDefIndex = 0;
    inline static int numColorsUnlocked = 1, numColorPickups = 0;
    inline static std::array<bool, 256> genericUnlocks{};
    inline static std::array<bool, 5> difficultyLocks{};

    static constexpr int savedBytes = 322;
    static void ToByteArray(ByteArray& record);
    static void FromByteArray(ByteArray& record);  // brings what can't be into its range

    // The run of stages. A new level leaves these as they are.
    static constexpr int numDifficultyLevels = 5;
    inline static int currentDifficulty = 0;
    inline static bool isPractice = false;      // a stage without a result
    inline static std::string gameMode;         // empty for a run, else one of MissionType's names
    inline static double raceScore = 0;         // for the distance, in all stages of the run
    inline static int playerCarType = 0;        // picks its column in CarData's tuning
    inline static int playerCarColorIndex = 0;  // of `cols`
    inline static std::string playerName = "yourname";
    inline static int currentMatchIndex = 0;  // the page of the level select

    // The route of a run: each stage leads to one of two others, by the side of the road on which it ended.
    struct RaceMapNode {
        int node;       // the stage's index
        int pathANode;  // where the left branch leads
        int pathBNode;  // where the right one leads; 10 and above end the run
    };
    struct RacePathItem {
        bool direction;   // true: the right branch
        double distance;  // how much of the stage was ridden, 1 when it was finished
    };
    inline static std::vector<RacePathItem> race_player_path;
    inline static int map_currentNode = 0;
    static void InitRace();                                    // a new run
    static const RaceMapNode* FindPathsShapeByNode(int node);  // none from 10 on
    // Goes on to the next node, unless the current level isn't the node that the run has come to.
    static void Race_LevelComplete(bool direction, double distance);
    static void Race_GetLevelIndex();  // makes the current node the current level

    // Who rides. The player is the last of the racers; traffic stands in the second list alone.
    inline static GameObj* playerGO = nullptr;
    inline static std::vector<GameObj*> racerList, allVehicleList;
    static void AddRacerToList(GameObj* racer) { racerList.push_back(racer); }
    static void AddToAllVehicleList(GameObj* vehicle) { allVehicleList.push_back(vehicle); }
    // Nothing happens when it isn't there.
    static void RemoveRacerFromList(GameObj* racer) { std::erase(racerList, racer); }
    static void RemoveFromAllVehicleList(GameObj* vehicle) { std::erase(allVehicleList, vehicle); }

    // The level.
    inline static bool canStart = false;  // the countdown is over
    inline static bool raceStartFlag = true;
    inline static bool playerFinishedRace = false;
    inline static int playerFinalZ = 0;
    inline static int playerFinalPosition = 0;
    inline static int levelCash = 0, levelScore = 0;
    inline static bool handsInAir = false;                             // the player's
    inline static int numLevelColorPickups = 0;                        // that the player took
    inline static int StartCheckpointZ = 0, FinalCheckpointZ = 40000;  // the lines
    inline static double FinalRoadSplitZ = 40000;  // from here on rivals and traffic keep off the centre line
    static constexpr int checkpointTimerAdder = 1800;    // ticks
    static constexpr double player_roadpush = 1;         // of rivals in a bend
    static constexpr int numLanes = 8;                   // for rivals and traffic
    static constexpr double pastEndLineNoSceneTime = 2;  // seconds from the line to the results
    static constexpr int start_swoop_time = 90;          // ticks
    static constexpr int start_countdown_time = 50;      // ticks
    static constexpr int SCORE_OVERTAKE = 100, SCORE_OVERTAKE_TURBO = 1000;

    // What the current level's road says of itself.
    inline static int currentBackgroundFrame = 1;  // of the backdrops, counted from 1
    inline static double bendMultiplier = 1;
    inline static double aiRacerModifier = 0;
    // The time of the level in ticks, for the hardest difficulty and for the easiest one. Once the level has
    // begun, the second is the time for the current difficulty, which paces the rivals.
    inline static int raceTimerMin = 0, raceTimerMax = 0;

    // Where the camera looks: the yaw in degrees, the pitch in pixels of the backdrop.
    inline static double playerRot = 0, playeryBackgroundYpos = 0;

    // The rolling start: everybody rolls forward at one speed until the countdown lets the race go. Its final
    // phase begins shortly before the start line.
    static constexpr double rollingStartZvel = 0.6;
    static void InitRollingStart();
    static void InitRollingStartFinal() { doingRollingStartFinal = true; }
    static void ClearRollingStart() { doingRollingStart = doingRollingStartFinal = false; }
    static bool IsDoingRollingStart() { return doingRollingStart; }
    static bool IsDoingRollingStartFinal() { return doingRollingStartFinal; }

    // The race clock. It counts each tick of play, and once more from the countdown's end on.
    inline static int raceTimer = 0;
    static void InitRaceTimer() { raceTimer = 0; }
    static void UpdateRaceTimer();

    // The pitch of an engine at a speed from 0 to 1: it climbs to 4 in each of four gears.
    static double GetGearTime(double speed);

    // What a place pays, on every level: 10000, 9000, ... and nothing from the 11th on.
    static int GetScoreAward(int place);
    static int GetCashAward(int place) { return GetScoreAward(place); }
    static void AddToCash(int amount);  // for a pickup
    static void AddScore(int) {}        // nothing but distance and place gives points

    // The paints of the bikes: red, green and blue from 0 to 255. The first is the player's.
    inline static std::vector<std::array<int, 3>> cols;
    static void InitColors();
    static int GetNumColors() { return int(cols.size()); }
    static const std::array<int, 3>& GetColorRGBArrayByIndex(int index) { return cols.at(size_t(index)); }

    // Marks a page's shop button as new while the player can pay for an upgrade.
    static void DoShopButton(UIX_PageInstance& page, UIX_Instance& button);

    // Where a touch screen is touched, in the design area: the HUD lays these over its buttons.
    inline static Rectangle touchRect_Accel, touchRect_Decel, touchRect_Nitro;

private:
    static void InitNightwellForLevel();
    static void UpdateNightwellForLevel();

    inline static bool doingRollingStart = false, doingRollingStartFinal = false;
};
