// What makes the view unsteady: the jolt of a hit, which the camera of a race follows up and down, and two
// movements that no picture follows. A part of Game.
#pragma once

class Shakes {
public:
    // A slow drift, as of a camera held by hand. It wanders by 1 pixel at rest, and by up to 5 at a speed of
    // 500. Update once a tick.
    static void InitSteadyCameraForLevel();
    static void UpdateSteadyCam(double speed);
    inline static double shakeCamX = 0, shakeCamY = 0;

    // The jolt dies down within 15 pictures, a strong one within 30. Update once a picture.
    static void InitScreenShake();
    static void StartScreenShake(bool strong);
    static void UpdateScreenShake();
    inline static double screenShakeX = 0, screenShakeY = 0;  // pixels, up to 5 either way
    inline static double screenShakeScale = 1;
    inline static double screenShakeRot = 0;  // radians

    // The side view's shake, for 50 ticks at a strength of 1.
    static void InitShakeCamForLevel();
    static void StartShake(double strength);
    inline static int shakeTimer = 0;

private:
    inline static int shakeTimerMax = 0;
    inline static double shakeCamToX = 0, shakeCamToY = 0;
    inline static double shakeCamDX = 0, shakeCamDY = 0;  // a tick
    inline static int shakeCamTimer = 0;                  // ticks until it is there
    inline static int screenShakeTimer = 0, screenShakeTimerMax = 0;

public:
    // Dormant: nothing in the game calls these.

    // One tick of the side view's shake, up to 10 pixels either way.
    static void UpdateShakeCam();
    inline static double shakeX = 0, shakeY = 0;
};
