// What lies over the picture of a race: place, clock, speed, nitro, the way to the finish, and the buttons.
//
// Its page is one of four arrangements, chosen by the player; the countdown on it lets the race go.
#pragma once
#include <memory>

class UIX_Instance;
class UIX_PageInstance;

class HudController {
public:
    // Opens and closes the page. The grid must be there.
    static void InitForLevel();
    static void ExitForLevel();

    static void Update();  // once a tick of a level
    static void Render();  // over the picture of the road

private:
    static void UpdateKeys();
    static void UpdateClock();
    static void UpdateNitro();
    static void UpdateNeedles();
    static void UpdateProgress();

    inline static std::shared_ptr<UIX_PageInstance> pageInst;
    inline static int helpTimer = 0;      // ticks for which the steering hint still shows
    inline static double nitroFrame = 0;  // phase of the nitro button's blinking
};
