// Animates one node of a page. The node's place, size, rotation, alpha and frame belong to its driver: change
// them here, not on the node.
//
// Each Init function starts one kind of motion, in place of the one before.
#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "core/Tweener.h"

class UIX_Instance;

class UIX_GameObj {
public:
    // Delays are in tenths of a second.
    void InitAppear(double delay);                     // pops up
    void InitTextAppear(double delay, int style = 0);  // fades in; style 1: spins in from near
    void InitTeletype(double seconds);                 // writes the node's text letter by letter
    void InitLevelUnlocked(double startScale);         // flies from the centre to its place

    // These two go on for ever.
    void InitWobble();       // bobs up and down
    void InitScaleWobble();  // pulses

    // 3, 2, 1, go. Calls when it says go, after 1.5 s.
    void InitCountdown(std::function<void()> go);
    void InitHudInstruction();  // shows from second 3 to 8

    // Calls one of the above by the name that the layout gives. False when there is no such one.
    bool InitByName(std::string_view preset, double delay);

    // Takes a node over as it stands.
    void Attach(UIX_Instance& node);
    void Update();
    // Gives the node what the driver has.
    void CopyToInstance();

    bool active = false;
    UIX_Instance* uixInstance = nullptr;
    double xpos = 0, ypos = 0;
    double scaleX = 1, scaleY = 1;
    double dir = 0;  // in degrees
    double alpha = 1;
    double frame = 0;

private:
    using Step = void (UIX_GameObj::*)();

    Tweener& Begin(Step update);
    void UpdateTweener();
    void UpdateTeletype();
    void UpdateWobble();
    void UpdateScaleWobble();
    void UpdateCountdown();

    Step updateFunction = nullptr;
    std::optional<Tweener> tweener;
    int timer = 0;                    // updates since the motion began
    double restScale = 1, restY = 0;  // about which it pulses or bobs
    std::string fullText;
    int waitUpdates = 0;  // before the first letter
    std::function<void()> go;
};
