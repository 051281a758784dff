// The side-view level that is on: its race along x, its parking bays and its bomb. A part of GameVars.
#pragma once
#include <optional>
#include <string_view>
#include <vector>

#include "core/Point.h"

class GameObj;

class SideViewLevel {
public:
    // Counts the racers that are further to the right than the player, into playerRacePosition.
    static void UpdatePlayerPosition();
    // Freezes the order of the racers, and the player's place in GameVars::playerFinalPosition.
    static void CalculateFinalPositions();

    // The bays are numbered as they are set, and taken in that order. The last one wins the level.
    static void InitBaysForLevel();
    static void SetBay(GameObj& bay);
    static GameObj* GetCurrentBayGO();  // none when there is no bay to take
    static void GotBay();

    static void AddToBombTimer(int seconds);  // at most three

    // The race.
    static constexpr double nowhere = 99999;  // the end of a level without an end flag
    inline static double startX = 0, endX = nowhere, endpost_xpos = nowhere;
    inline static GameObj* endFlagGO = nullptr;
    inline static bool crossedLine = false;
    inline static int playerRacePosition = 10;
    inline static std::vector<GameObj*> finalPositions;  // the winner first

    inline static std::vector<GameObj*> baysList;
    inline static int totalBays = 0, nextBayToGet = 0;
    inline static int bombTimer = 0;  // ticks that are left

    // Found by their names when the level stands.
    inline static GameObj* footballGO = nullptr;

    inline static bool showingIngameTutorial = false;  // the rivals wait
    inline static double tutorialEndX = nowhere;       // who gets there without a jump needs none

    // The pictures of the lines.
    inline static int grassFrame = 0, dirtFrame = 0;

    static constexpr double gravity_GO = 1;

protected:
    static void InitSideViewForLevel();
    static void FindMarkers();

public:
    // Dormant: nothing in the game calls these.

    // What a goalkeeper does, step by step and round again. An unknown name has no action and keeps its step.
    static int KeeperNextAction(std::string_view name, int step);
    static std::optional<Point> GetKeeperAction(std::string_view name, int step);

    inline static GameObj* manGO = nullptr;    // whom the camera may follow in the player's place
    static constexpr int ballLineLength = 80;  // steps over which the ball's path fades

    // Nothing comes of these, and nearly all stay at 0.
    inline static int playerFinalTime = 0;  // of the race clock
    inline static std::vector<GameObj*> patrolMarkers, jumpMarkers, runMarkers;
    inline static int maxKicks = 0, goldKicks = 0, numKicks = 0;
    inline static int totalGoals = 0, numGoalsScored = 0, totalRefs = 0, numRefsHit = 0;
    inline static int numPigsActive = 0, pigsUsed = 0, numAnimalsKilled = 0;
    inline static int upgradeTimer = 0, fastforwardoffset = 0;
    inline static bool bossDefeated = false, collectedBonus = false;
    static constexpr int snakeUpgrade_None = 0;
    inline static int snakeUpgrade = snakeUpgrade_None;
    inline static int numHierarchiesRendered = 0, numHierarchiesClipped = 0;
    inline static int numWaterTimesAdded = 0, numMudTimesAdded = 0;
    inline static int renderDebugMode = 0;

    // Nobody sets this: everything would count as on the screen.
    inline static bool takingADump = false;
};
