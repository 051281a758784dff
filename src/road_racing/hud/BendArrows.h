// The arrows that warn of a sharp bend: one stands in the picture from shortly before the bend to shortly
// before its end. The next two wait behind it, smaller and unseen.
//
// Game_Tollander finds the bends and keeps the arrows; the HUD moves and draws them.
#pragma once
#include "objects/GameObj_Base.h"

// A stretch of the road that has one arrow.
struct BendArrowMark {
    int frame;                // 1 to 3: left, from gentle to sharp; 4 to 6: right; 7: nearly straight
    int position, position1;  // where it begins and ends
};

// Its `zpos` and `zpos1` are the ends of its mark, x and y its place on the screen.
class BendArrow : public GameObj_Base {
public:
    static constexpr int waiting = 0, shown = 1, leaving = 2;

    void InitBendArrow(const BendArrowMark& mark);
    void BendArrow_MoveDown(double y, double newScale);
    void BendArrow_MoveOff();
    void UpdateBendArrow();  // once a picture
    void RenderBendArrow() const;

    bool IsWorthAWarning() const;

private:
    double toScale = 1;
};
