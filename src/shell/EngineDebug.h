// Debug aids: display modes that the number keys switch, timers for parts of a frame, and test switches.
//
// Everything may be called in every configuration. Where the developer configuration is off, each call ends
// at its first test.
#pragma once
#include <array>
#include <string>
#include <string_view>
#include <vector>

class EngineDebug {
public:
    // What is shown, a bit each; the number keys 1 to 3 flip them. A race knows the second one only.
    static constexpr int mode_Outlines = 1, mode_NoHud = 2, mode_Bodies = 4;
    inline static int debugMode = 0;

    // True when any of the bits is set.
    static bool IsSet(int bits) { return (debugMode & bits) != 0; }

    static void InitOnce();

    // Outlines the shapes of the physics world, while that mode is set (physics/PhysicsOutlines.cpp).
    static void RenderPhysicsBodies();

    // Timers run while `useTimers` is on, too. StartTimers forgets the last ones and starts "total".
    inline static bool useTimers = false;
    static void StartTimers();
    static void StopTimers();
    static void StartTimer(std::string_view name);
    static void EndTimer(std::string_view name);  // every one of that name

    static void CreateGetTimerStrings();  // for GetTimerString

    // For trying out variants on a device. Only dormant functions of PauseMenu set them.
    inline static std::array<bool, 16> mobileTest{};
    inline static std::array<int, 8> mobileTestInt{};
    static constexpr const bool& mobileTest1 = mobileTest[1];    // hides the side view's backdrop
    static constexpr const bool& mobileTest3 = mobileTest[3];    // holds the HUD still
    static constexpr const bool& mobileTest6 = mobileTest[6];    // for gpu::useFastMem
    static constexpr const bool& mobileTest14 = mobileTest[14];  // mutes the effects

    // Dormant: nothing in the game calls these.
    //
    // Outlines the lines of the current level, while mode_Outlines is set.
    static void RenderLines();

    // "road : 3": a timer's name and its milliseconds. There are at least ten lines; beyond them, the text is
    // empty.
    static std::string GetTimerString(int line);

    // One more timer, whose time is printed when it stops.
    static void StartImmediateTimer();
    static void StopImmediateTimer(std::string_view label);
};
