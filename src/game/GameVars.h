// The state of the whole game: the player's progress, the run of stages, and the race that is on.
//
// The level controller drives it; the race and the menus read and write its fields. Times are in logic ticks,
// places count from 0, the leader. A level's state stays as it was when the level ends, so that the menus can
// show it. Each subject has its own header in state/; all are reached as members of GameVars.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/Rectangle.h"
#include "game/state/Collectables.h"
#include "game/state/LevelOrder.h"
#include "game/state/RaceClock.h"
#include "game/state/RaceStart.h"
#include "game/state/RouteMap.h"
#include "game/state/SideViewLevel.h"
#include "game/state/SideViewRider.h"
#include "game/state/Unlocks.h"
#include "game/state/VehicleLooks.h"

class ByteArray;
class GameObj;
class Level;
class UIX_Instance;
class UIX_PageInstance;

class GameVars : public RaceStart,
                 public RaceClock,
                 public RouteMap,
                 public VehicleLooks,
                 public Unlocks,
                 public LevelOrder,
                 public Collectables,
                 public SideViewLevel,
                 public SideViewRider {
public:
    static void InitOnce() { ResetEverything(); }
    static void ResetEverything();           // progress and settings, as for a new player
    static void InitForLevel();              // once the road stands, before anybody is on it
    static void InitForLevel_PostObjects();  // once everybody is
    static void InitForFrame();              // before every tick, in the menus too
    static void UpdateForFrame();            // once a tick of a level

    // Progress and settings, kept in the save record.
    inline static int cash = 0;
    inline static int currentScore = 0;               // of a run
    inline static int64_t highScore = 0;              // the best raceScore of a run
    inline static double totalFinishes = 0;           // stages
    inline static int CurrentControlLayoutIndex = 0;  // of the buttons on a touch screen
    static constexpr int NumCurrentControlLayouts = 4;
    inline static bool firstTime = true;  // no level was played yet

    // Adds to the cash and to the run's score. Both stop at the largest number that the record holds.
    static void Earn(int money, int score = 0);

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
    inline static std::string nextScreenName;  // where a screen of results leads

    // Who rides. The player is the last of the racers; traffic stands in the second list alone.
    inline static GameObj* playerGO = nullptr;
    inline static std::vector<GameObj*> racerList, allVehicleList;
    static void AddRacerToList(GameObj* racer) { racerList.push_back(racer); }
    static void AddToAllVehicleList(GameObj* vehicle) { allVehicleList.push_back(vehicle); }
    // Nothing happens when it isn't there.
    static void RemoveRacerFromList(GameObj* racer) { std::erase(racerList, racer); }
    static void RemoveFromAllVehicleList(GameObj* vehicle) { std::erase(allVehicleList, vehicle); }

    // The level.
    inline static bool playerFinishedRace = false;
    inline static int playerFinalZ = 0;
    inline static int playerFinalPosition = 0;
    inline static int levelCash = 0, levelScore = 0;
    inline static bool handsInAir = false;                             // the player's
    inline static int StartCheckpointZ = 0, FinalCheckpointZ = 40000;  // the lines
    inline static double FinalRoadSplitZ = 40000;  // from here on rivals and traffic keep off the centre line
    static constexpr int numLanes = 8;             // for rivals and traffic
    static constexpr double pastEndLineNoSceneTime = 2;  // seconds from the line to the results
    static constexpr int SCORE_OVERTAKE = 100, SCORE_OVERTAKE_TURBO = 1000;

    inline static bool doingLevelIntro = false;
    inline static int levelIntroTimer = 0, levelIntroTimerMax = 0;

    inline static bool doingFastForward = false;
    static constexpr int fastForward_numskips = 4;  // ticks in the time of one

    // What the current level's road says of itself.
    inline static int currentBackgroundFrame = 1;  // of the backdrops, counted from 1
    inline static double bendMultiplier = 1;
    inline static double aiRacerModifier = 0;

    // For the picture of the road: where the camera looks, the yaw in degrees and the pitch in pixels of the
    // backdrop; the size of all billboards, and the ticks by which they move.
    inline static double playerRot = 0, playeryBackgroundYpos = 0;
    static constexpr double globalScale = 1;
    inline static int generalTimer = 0;  // ticks of all races: what moves beside the road goes by it

    // What a place pays, the same on every level: 10000, 9000, ... and nothing from the 11th on.
    static int GetScoreAward(int place);
    static int GetCashAward(int place) { return GetScoreAward(place); }
    // Counts into levelCash, in whose place the finish puts the prize. What the player is to keep goes to
    // Earn.
    static void AddToCash(int amount);
    static void AddScore(int) {}  // nothing but distance and place gives points

    // Marks a page's shop button as new while the player can pay for an upgrade.
    static void DoShopButton(UIX_PageInstance& page, UIX_Instance& button);

    // Where a touch screen is touched. The HUD lays these over its buttons, in the design area.
    inline static Rectangle touchRect_Accel{0.5, 0, 0.5, 0.5}, touchRect_Decel{0.5, 0, 0.5, 0.5},
        touchRect_Nitro{0.5, 0, 0.5, 0.5};

    // Dormant: nothing in the game calls these.

    // Two other scales of prizes: one that grows from level to level, and one for six places.
    static int GetCashAwardOld(const Level& level, int place);
    static int GetPlaceCash(int place);

    inline static int trial_difficulty = 0;       // of the obstacles in a time trial
    static constexpr double player_roadpush = 1;  // of rivals in a bend
};
