// What the device does to the game, and offers it: the back key, the accelerometer, the rate prompt, adverts
// and sharing. When the player turns to another application, everything holds still and is silent until the
// game is in front again.
#pragma once
#include <functional>

#include "MobileSpecificPackage/MobileAdverts.h"
#include "MobileSpecificPackage/MobileSharing.h"

class MobileSpecific : public MobileAdverts, public MobileSharing {
public:
    // Starts the services, and follows the window's focus from now on.
    static void Init();

    // Who is called for the device's back key, in place of the one before. On a desktop, Escape is that key,
    // and so are a gamepad's Back and B.
    static void SetBackCB(std::function<void()> callback);

    // Something has happened that may please the player; the prompt counts these.
    static void RateBoxIncrementEvent();

    // Follows the accelerometer. May be called again.
    static void InitAccelerometer();
    // Its last reading, in g; 0 on a device without one. X is positive when the device is tilted to the left.
    inline static double accelX = 0, accelY = 0, accelZ = 0;
};
