// What lies over the picture of a race: place, speed, nitro, the way to the finish, arrows, and the buttons.
// There is one, Game::hudController.
//
// Its page is one of four arrangements, chosen by the player; the countdown on it lets the race go. What a
// page lacks is left out.
#pragma once
#include <memory>
#include <string_view>

#include "core/ColorTransform.h"
#include "core/Matrix3D.h"
#include "core/Rectangle.h"

class DisplayClip;
class DisplayObj;
class UIX_Instance;
class UIX_PageInstance;

class HudController {
public:
    // Opens and closes the page. The grid must be there.
    void InitForLevel() { InitScreenUIX(); }
    void ExitForLevel() { ExitScreenUIX(); }

    void Update();  // once a tick of a level
    void Render();  // over the picture of the road

    // Tints the picture for a moment. Only the hue of the colour counts.
    void StartGotPickup(double red, double green, double blue);

    // Moves the arrows that warn of bends, and draws them (BendArrows.cpp). Once a picture.
    void RenderBendArrows();

    // In the side view: shows where the finger that leans the bike is.
    void SetTiltControlMarkerPos(double x);
    // And tells whether a press there is the display's: on one of its buttons, or by the finger on a pad.
    bool TakesPress(Point place) const;

    // What buttons do.
    static void ButtonPausePressed(UIX_Instance&) { ButtonMenuPressed(); }
    static void ButtonRestartPressed(UIX_Instance&);
    static void ButtonMenuPressed();

    // Where a finger counts.
    static Rectangle GetUnitRectFromScreenCircle(double x, double y, double radius);
    static Rectangle GetUnitRectFromScreenRect(double x, double y, double w, double h) {
        return {x, y, w, h};
    }

    std::shared_ptr<UIX_PageInstance> pageInst;
    bool hudEnabled = true;
    UIX_Instance* achievement_inst = nullptr;  // where awards would pop up

    // The tint: its colour, and the ticks that it still lasts.
    ColorTransform gotPickupCT;
    int gotPickupTimer = 0;
    static constexpr int gotPickupTimerMax = 10;
    static constexpr double gotPickupAlphaMax = 0.3;

private:
    // What the instruments show. All but the place are shares: the speed's of SpeedDial::tunedSpeed, which
    // nitro exceeds.
    struct Readings {
        int place;
        double speed, turbo, way;
    };
    static Readings ReadRace();

    void InitScreenUIX();
    void ExitScreenUIX();
    UIX_Instance* Node(std::string_view name) const;

    void UpdateKeyPresses();
    void UpdateGotPickup();
    void UpdateHelpKeys();
    void SetPosition(const Readings& readings);
    void UpdateSpeedo(const Readings& readings);
    void UpdateDistanceMeter(const Readings& readings);
    void UpdateNitro();
    void UpdateBendArrows();

    // HudSideView.cpp. It shows what means something in its level: a place among rivals, the way to an end
    // flag.
    void InitSideView();
    void InitCarPads();
    static Readings ReadSideView();

    int helpTimer = 0;      // ticks for which the steering hint still shows
    double nitroFrame = 0;  // phase of the nitro button's blinking

public:
    // Dormant: nothing in the game calls these.
    void Stop() { ExitScreenUIX(); }  // for the editor

    // Instruments that no level shows (HudExtras.cpp): a clock below the place, a bar of health, the time to
    // a bomb in large digits, and a node that turns with the steering wheel.
    void SetTime(int ticks);
    void InitHealthBar();
    void RenderBombTimer();
    static void RenderDigits(DisplayObj& digits, double x, double y, std::string_view text, double scale,
                             bool jitter);
    static void RenderBodge(UIX_Instance& node, int frame, const Matrix3D& matrix,
                            const ColorTransform& tint);

    // A single arrow in `hudClip`, at a frame counted from 1. Frame 0 hides it, and so does the second.
    void SetBendArrowOld(int frame);
    void UpdateBendArrow();

    // What other buttons would do.
    static void ButtonDebugSkipPressed();
    static void helpPressed();
    void CycleDebugModes() { debugMode = (debugMode + 1) % 3; }

    bool canStart = true;  // scripted racers ask this, beside GameVars::canStart
    int debugMode = 0;
    std::shared_ptr<DisplayClip> hudClip;

private:
    double bombScale = 1;  // of the digits, which pulse when time is short
};
