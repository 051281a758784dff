// Plays every sound of the game. Sounds go by the names of their files: "sfx_click", "music_menus".
//
// Short effects are started and forgotten. Loops, music and the engine each take one of 32 slots, in which
// they are found again by name. A new track of music fades in while the old one fades out.
#pragma once
#include <array>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "AudioPackage/ActiveSoundEffectItem.h"

class Audio {
public:
    // Opens the sound device. Where there is none, everything stays muted.
    static void InitOnce();

    // Moves the fades on. Call once a logic tick.
    static void UpdateOncePerFrame();

    // Nothing is heard while effects are muted or when there is no such sound. The pan goes from -1, left,
    // to 1.
    static void OneShot(std::string_view name, double pan = 0, double volume = 1);
    static void OneShot_Random(const std::vector<std::string>& names, double pan = 0, double volume = 1);

    // Plays an effect so many times. With `oncePerName`, not while the same sound plays already.
    static void Loop(std::string_view name, int repeats, double pan = 0, double volume = 1,
                     bool oncePerName = true);

    // Crosses over to another track within 20 ticks. The one that plays already goes on. While music is muted
    // the track plays silently.
    static void PlayMusic(std::string_view name, double volume = 0.3, bool looped = true);

    // An endless sound whose pitch SetSoundPitch changes.
    static void StartPitchControlSound(std::string_view name, double volume = 0.3, bool oncePerName = true);
    static void SetSoundPitch(std::string_view name, double rate);

    // Of the first slot that plays the sound.
    static void SetSoundVolume(std::string_view name, double volume);

    static void StopAllSFX();
    static void StopMusic();  // fades it out

    // The application is left and comes back: all is silent, and no effect starts; then the music begins
    // again: that which was asked for last, be it meanwhile.
    static void PauseEverything();
    static void UnPauseEverything();

    static bool IsMuteSFX() { return muteSFX; }
    static bool IsMuteMusic() { return muteMusic; }
    // What plays falls silent at once but goes on, and is heard again after the second press.
    static void ToggleMuteSFX();
    static void ToggleMuteMusic();
    // The music, or the effects, that play in slots now.
    static void MuteAll(bool music);
    static void UnMuteAll(bool music);

    // True while a file of the player's own plays in place of the game's music.
    inline static bool playingLocalFile = false;

    struct SoundEffectDef {
        std::string name;
        std::shared_ptr<const SoundClip> nativeSound;
    };
    inline static std::vector<SoundEffectDef> soundDefs;  // the sounds that were asked for so far

    inline static std::array<ActiveSoundEffectItem, 32> activeSounds;
    inline static bool muteSFX = false, muteMusic = false;
    inline static std::optional<std::vector<std::string>> activeMusicList;  // while the application is left

    // Dormant: nothing in the game calls these.
    //
    // Of the first slot that plays the sound.
    static void SetSoundPan(std::string_view name, double pan);
    static void StopSFX(std::string_view name);

    static void StopAllMusic();  // at once

    // None while there is no music.
    static ActiveSoundEffectItem* GetActiveMusic();

    // Lets the player choose an MP3 file, which then plays over and over in place of the game's music. Calls
    // back when the dialog is done; `playingLocalFile` tells whether there is such a file.
    static void PlayLocalFile(std::function<void()> callback = {});
    static void StopLocalFilePlayback();
    // The same, and the game's music may play again.
    static void DontPlayLocalAnyMore();
};
