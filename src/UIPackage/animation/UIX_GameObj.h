// Animates one node of a page. The node's place, size, rotation (`dir`, in degrees), alpha and frame belong
// to its driver: change them here, not on the node.
//
// Each preset starts one kind of motion, in place of the one before. Delays are in tenths of a second.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "core/Tweener.h"
#include "objects/GameObj_Base.h"

class UIX_Instance;

class UIX_GameObj : public GameObj_Base {
public:
    static constexpr std::string_view EDGE_TOP = "top", EDGE_RIGHT = "right", EDGE_BOTTOM = "bottom",
                                      EDGE_LEFT = "left", EDGE_NONE = "none";

    UIX_GameObj() = default;
    UIX_GameObj(const UIX_GameObj&) = delete;  // its tracks point at its fields
    UIX_GameObj& operator=(const UIX_GameObj&) = delete;

    // Ways for a node to come in. The layout names those with an edge; only InitAppearOld heeds it.
    void InitAppear(std::string_view edge, double delay);      // pops up
    void InitAppearOld(std::string_view edge, double delay);   // slides in from beyond the edge
    void InitTeletype(std::string_view edge, double seconds);  // writes its text letter by letter
    void InitTextAppear(double delay, int style = 0);          // fades in; style 1: spins in from near
    void InitLevelUnlocked(double fromScale);                  // flies from the centre to its place

    // Calls one of the first three by name. False when there is no such one.
    bool InitByName(std::string_view preset, std::string_view edge, double delay);

    // These go on for ever.
    void InitWobble();       // bobs up and down about its place
    void InitScaleWobble();  // pulses

    // Signs over a race, which show for a while.
    void InitCountdown();       // 3, 2, 1, go; lets the race start after 1.5 s
    void InitHudInstruction();  // from second 3 to 8

    // Forgets the motion.
    void InitHudObject();
    // Takes a node over as it stands.
    void Attach(UIX_Instance& node);
    // Gives the node what the driver has.
    void CopyToInstance();

    UIX_Instance* uixInstance = nullptr;
    double scaleX = 1, scaleY = 1;

private:
    // Empty tracks, and the rule by which the driver moves on.
    template <void (UIX_GameObj::*update)()>
    Tweener& Begin() {
        updateFunction = [this] { (this->*update)(); };
        return tweener.emplace();
    }
    void ShowNode(bool shown);

    void UpdateState0Tweener();
    void UpdateState0Tweener_WithRemove();
    void UpdateHudInstruction() { UpdateState0Tweener(); }
    void UpdateTextAppear() { tweener->Update(); }
    void UpdateTeletype();
    void UpdateCountdown();

    std::optional<Tweener> tweener;
    std::string fullText;  // that the teletype writes

public:
    // Dormant: nothing in the game calls these.
    //
    // More ways to come in.
    void InitTrophyAppear(double delay);                   // pops up
    void InitComeOnFromSide(double delay);                 // slides in, unfolds and turns over
    void InitLeaderboardItem(int row);                     // slides in from the left, row after row
    void InitLevelCarousel(int index, int selectedIndex);  // moves to its place beside the chosen one

    // For ever: as InitWobble, and turning.
    void InitDropOn() { InitWobble(); }
    void InitTest1();

    // Signs over a race.
    void InitLevelOverInstruction();  // for 5 s
    void InitPlaceRequirement();      // for 4.5 s; then the driver ends

    // The sign of an achievement. Rest it once, where the layout has it; then let it drop in and leave.
    static constexpr int POPUP_REST = 0, POPUP_SHOW = 1, POPUP_LEAVE = 2;
    void InitAchievementsPopup(int mode);

private:
    void UpdateComeOnFromSide() { tweener->Update(); }
    void UpdateAchievementsPopup();

    double origy = 0;  // where that sign rests
};
