// Where the game's sound comes out: the machine's sound device, or a script that takes what would be heard.
#pragma once
#include <vector>

#include "platform/Mixer.h"

class SoundDevice {
public:
    // Lets the machine play. False when it has no device; nothing is heard then and voices don't start.
    // What is open already stays as it is.
    static bool Open();

    // Plays for Record alone, on any machine. Call before the game starts.
    static void OpenForRecording();
    static void Close();
    static bool IsOpen();

    // The next frames, left and right in turn, as they would be heard. After OpenForRecording only.
    static std::vector<float> Record(int frames);

    static Mixer& GetMixer();
};
