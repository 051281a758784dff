// Watches the player's bike for wheelies, rolls, flying upside down and perfect landings. All are counted and
// chained into combos; rolls also pay. Times are in ticks.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

class SidePlayer;

// What belongs to the attempt that is under way.
struct StuntAttempt {
    std::vector<std::string> combo;  // the names of stunts that have followed each other closely

    double oldPlayerRot = 0, playerRot = 0;  // radians, not wrapped
    int playerRotMode = 0;                   // since a wheel last touched: 1 forward, -1 backward, 0 no roll
    int playerRotCount = 0;                  // and how many rolls
    double playerRotLeaveGround = 0;         // the angle beyond which the next one counts
    int multiRollCount = 0, multiFrontRollCount = 0, multiBackRollCount = 0;
    int addRotationTimer = 0;  // begins at each roll
    bool canDoPerfectLanding = false;

    int playerUpsideDownCounter = 0, frontWheelieTimer = 0, rearWheelieTimer = 0;
    int airTime = 0;  // of all flights together
    bool isDoingRearWheelie = false, isDoingFrontWheelie = false, isDoingAir = false,
         isDoingUpsideDown = false;
};

// The totals and the bests of the level.
struct StuntTotals {
    int totalStunts = 0;
    int levelUpsideDownTime = 0, bestUpsideDownTime = 0;
    int levelFrontRolls = 0, levelBackRolls = 0;
    int highestMultiRoll = 0, highestFrontMultiRoll = 0, highestBackMultiRoll = 0;
    int levelFrontWheelieTime = 0, bestFrontWheelieTime = 0;
    int levelWheelieTime = 0, bestRearWheelieTime = 0;
};

class Stunts : public StuntAttempt, public StuntTotals {
public:
    static constexpr int STUNT_NONE = 0, STUNT_REARWHEELIE = 1, STUNT_FRONTWHEELIE = 2, STUNT_BACKROLL = 3,
                         STUNT_FORWARDROLL = 4, STUNT_AIRTIME = 5, STUNT_UPDSIDEDOWN = 6,
                         STUNT_PERFECT_LANDING = 7, STUNT_MAX = 7;
    static bool IsSpecialStunt(int kind);  // of the player's bike

    // Forgets everything and begins to watch; the second keeps the totals.
    void Reset();
    void ResetWhenDead();

    // Once a tick, in this order.
    void Update(SidePlayer& rider);
    void UpdateWheels(SidePlayer& rider);
    void UpdateCombos(SidePlayer& rider);

    // For each step in which that wheel touches the ground.
    void RearWheelDown(bool begins) { WheelDown(rearWheelOnFloorTimer, goodLandingTimer0, begins); }
    void FrontWheelDown(bool begins) { WheelDown(frontWheelOnFloorTimer, goodLandingTimer1, begins); }

    bool canUseStunts = false;
    int comboTimer = 0;  // within which the next stunt joins the chain

private:
    void WheelDown(int& onFloorTimer, int& goodLandingTimer, bool begins);
    void TestGoodLanding();
    void CompleteRearWheelie();
    void CompleteFrontWheelie();
    void StopRearWheelie() { rearWheelieTimer = 0; }
    void StopFrontWheelie() { frontWheelieTimer = 0; }
    void StopWheelies();

    void UpdateUpsideDown(double degrees);
    void UpdateRolls(double from, double to);
    void CompleteRoll();

    void Complete(int kind, const std::string& name, double amount);
    void StuntDone(const std::string& name);
    void InitCombos() { combo.clear(); }

    SidePlayer* player = nullptr;
    int frontWheelOnFloorTimer = 0, rearWheelOnFloorTimer = 0;  // for which it still counts as down
    int frontWheelDownTimer = 0, rearWheelDownTimer = 0;        // for which it has counted so
    int goodLandingTimer0 = 0, goodLandingTimer1 = 0;  // steps since the rear and the front one touched

public:
    // Dormant: nothing in the game calls these.
    static std::string_view GetStuntDisplayName(int kind);  // empty for no kind
    // What goes before the name of a roll, by the number of those before it in its chain.
    static constexpr std::array<std::string_view, 6> rollText{"",           "Double ",    "Triple ",
                                                              "Quadruple ", "Quintuple ", "Multi "};
};
