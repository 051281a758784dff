// The state of the whole game: the player's progress, the run of stages, and the race that is on.
//
// The level controller drives it; the race and the menus read and write its fields. Times are in logic ticks,
// places count from 0, the leader. A level's state stays as it was when the level ends, so that the menus can
// show it.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "core/ExternalOffsetData.h"
#include "core/Rectangle.h"

class GameObj;
class UIX_Instance;
class UIX_PageInstance;

class GameVars {
public:
    static void InitOnce();
    static void ResetEverything();  // progress and settings, as for a new player
    static void InitForLevel();     // once the road stands, before anybody is on it
    static void InitForFrame() {}   // around each logic tick, whatever runs
    static void ExitForFrame() {}
    static void UpdateForFrame();  // once a tick of a level

    // Progress and settings, kept in the save record.
    inline static int cash = 0;
    inline static int currentScore = 0, highScore = 0;  // of a run
    inline static double totalFinishes = 0;             // stages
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

    // The run of stages. A new level leaves these as they are.
    static constexpr int numDifficultyLevels = 5;
    inline static int currentDifficulty = 0;
    inline static bool isPractice = false;  // a stage without a result
    inline static std::string gameMode;     // empty for a run, else the type of a mission's objective
    inline static double raceScore = 0;     // for the distance, in all stages of the run
    inline static int timeRemainingAfterStage = 0;
    inline static int playerCarType = 0;        // picks its entry in CarData
    inline static int playerCarColorIndex = 0;  // of `cols`
    inline static std::string playerName = "yourname";
    inline static int currentMatchIndex = 0;  // the page of the level select

    // Who rides. The player is the last of the racers; traffic stands in the second list alone.
    inline static GameObj* playerGO = nullptr;
    inline static std::vector<GameObj*> racerList, allVehicleList;
    static void AddRacerToList(GameObj* racer);
    static void AddToAllVehicleList(GameObj* vehicle);
    static void RemoveRacerFromList(GameObj* racer);  // nothing happens when it isn't there
    static void RemoveFromAllVehicleList(GameObj* vehicle);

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
    static void InitRollingStartFinal();
    static void ClearRollingStart();
    static bool IsDoingRollingStart() { return doingRollingStart; }
    static bool IsDoingRollingStartFinal() { return doingRollingStartFinal; }

    // The race clock. It counts each tick of play, and once more from the countdown's end on.
    inline static int raceTimer = 0;
    static void InitRaceTimer();
    static void UpdateRaceTimer();

    // The pitch of an engine at a speed from 0 to 1: it climbs to 4 in each of four gears.
    static double GetGearTime(double speed);

    // The route: each stage leads to one of two others, by the side of the road on which it was finished.
    struct RaceMapNode {
        int node = 0;            // the stage's index
        std::string_view pathA;  // names of the markers on the way, joined by commas
        int pathANode = 0;       // where the left branch leads
        std::string_view pathB;
        int pathBNode = 0;  // where the right branch leads; 10 and above end the run
    };
    struct RacePathItem {
        bool direction = false;  // true: the right branch
        double distance = 0;     // how much of the stage was ridden, 1 when it was finished
    };
    inline static std::vector<RacePathItem> race_player_path;
    inline static int map_currentNode = 0;
    static void InitRace();                                    // a new run
    static const RaceMapNode* FindPathsShapeByNode(int node);  // none from 10 on
    static void Race_LevelComplete(bool direction, double distance);
    static void Race_GetLevelIndex();  // makes the current node the current level

    // Prizes.
    static int GetScoreAward(int levelIndex, int place);
    static int GetCashAward(int levelIndex, int place);
    static void AddToCash(int amount);
    static void AddScore(int) {}  // nothing but distance and place gives points

    // The paints of the bikes: red, green and blue from 0 to 255. The first is the player's.
    inline static std::vector<std::array<int, 3>> cols;
    static void InitColors();
    static int GetNumColors() { return int(cols.size()); }
    static const std::array<int, 3>& GetColorRGBArrayByIndex(int index) { return cols.at(size_t(index)); }

    // The points that are marked on exported bitmaps.
    inline static std::vector<ExternalOffsetData> externalOffsetData;
    static void InitExternalObjects();
    static std::vector<Point> GetExternalOffsetsByName(std::string_view clipName, int frame);

    // Marks a page's shop button as new while the player can pay for an upgrade.
    static void DoShopButton(UIX_PageInstance& page, UIX_Instance& button);

    // Where a touch screen is touched, in the display area: the HUD lays these over its buttons.
    inline static Rectangle touchRect_Accel{0.5, 0, 0.5, 0.5}, touchRect_Decel{0.5, 0, 0.5, 0.5},
        touchRect_Nitro{0.5, 0, 0.5, 0.5};

private:
    static void InitNightwellForLevel();
    static void UpdateNightwellForLevel();

    inline static bool doingRollingStart = false, doingRollingStartFinal = false;
};
