// Plays any number of sounds into one stereo signal. Each has a volume, a place between left and right, and a
// rate, which may change at any moment.
//
// Mix is called by the sound device's own thread, or by a script that wants to have what would be heard. The
// rest belongs to the game.
#pragma once
#include <memory>
#include <mutex>
#include <span>
#include <vector>

#include "platform/Limiter.h"
#include "platform/SoundClip.h"

class Mixer {
public:
    static constexpr int rate = 44100;  // frames a second
    static constexpr size_t mostVoices = 64;

    Mixer();
    ~Mixer();

    // Starts a clip and returns the number of its voice, which no other ever gets; 0 when too many play.
    // It is heard once for 0 or 1 repeats. The place goes from -1, left, to 1, right.
    int Play(std::shared_ptr<const SoundClip> clip, int repeats, double volume, double pan);

    // Starts a clip that nobody will change or stop. Equal ones that begin together are one sound, on each
    // side as loud as the loudest of them.
    void PlayOnce(std::shared_ptr<const SoundClip> clip, double volume, double pan);
    // Those that play now go on silently, or are heard again.
    void MutePlayedOnce(bool muted);

    void SetVolume(int voice, double volume);
    void SetRate(int voice, double newRate);  // 1 as recorded, 2 an octave higher; music keeps its own
    void Stop(int voice);
    void StopAll();

    // The voices of Play that came to their end since the last call.
    std::vector<int> TakeFinished();

    // The next frames, left and right in turn, between -1 and 1.
    void Mix(std::span<float> stereo);

private:
    struct Voice;

    int Start(std::shared_ptr<const SoundClip> clip, int repeats, double volume, double pan, bool isOneShot);
    Voice* Find(int id);

    std::mutex mutex;
    std::vector<Voice> voices;
    std::vector<int> finished;
    int lastId = 0;
    Limiter limiter;

public:
    // Dormant: nothing in the game calls these.
    void SetPan(int voice, double pan);
};
