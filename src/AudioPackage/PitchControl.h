// A sound as an endless loop whose pitch and tempo may change at any moment: the engine.
#pragma once
#include <memory>

#include "platform/SoundClip.h"

class PitchControl {
public:
    // Plays from now on, silent until it gets a volume.
    explicit PitchControl(std::shared_ptr<const SoundClip> sound);
    ~PitchControl();
    PitchControl(const PitchControl&) = delete;
    PitchControl& operator=(const PitchControl&) = delete;

    // 1 plays the sound at its own speed; below 0 counts as 0, which holds it still.
    void SetRate(double newRate);
    void SetVolume(double newVolume);

    // Asks for a voice if the mixer had none to spare. One that plays goes on where it is; a stopped one
    // stays so.
    void StartAgain();
    void Stop();

private:
    std::shared_ptr<const SoundClip> clip;  // none once stopped
    int channel = 0;                        // its voice in the mixer; 0 for none
    double _rate = 1, volume = 0;

public:
    // Dormant: nothing in the game calls these.
    double GetRate() const { return _rate; }
};
