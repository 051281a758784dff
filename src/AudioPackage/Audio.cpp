/*
 * Finds sounds by name, decodes them when needed and hands them to the mixer, either directly for
 * short effects or through a slot. FindSound fills `soundDefs`, which starts with a set decoded in
 * the background. Music goes through StartTrack, which fades the old track out and gives the new
 * one a slot of its own. While the application is left, `activeMusicList` has a value: requests
 * for music are then only noted in it, and UnPauseEverything starts them. InitOnce has to come
 * first, and UpdateOncePerFrame must keep running for fades to move and finished slots to become
 * free.
 */
#include "AudioPackage/Audio.h"

#include <algorithm>
#include <array>
#include <future>
#include <iterator>
#include <limits>
#include <utility>

#include "core/Parallel.h"
#include "core/Utils.h"
#include "platform/EmbeddedFiles.h"
#include "platform/SoundDevice.h"
#include "platform/dialogs/FileDialog.h"

namespace {

constexpr int forever = std::numeric_limits<int>::max();
constexpr double musicVolume = 0.3;
constexpr const char* localFileName = "local file";

bool isInitialised = false;
bool soundAllowed = false;  // there is a device

// Any other becomes known when it is first played.
constexpr std::array knownFromTheStart{"sfx_beep",   "sfx_click",  "sfx_crash1",     "sfx_crash2",
                                       "sfx_crash3", "sfx_crash4", "sfx_crash5",     "sfx_land1",
                                       "sfx_land2",  "sfx_land3",  "sfx_turboboost", "sfx_pickup_nitro",
                                       "sfx_tick",   "sfx_jump",   "sfx_won_race"};

// A missing file gives an entry with the name but no sound.
Audio::SoundEffectDef Decode(const std::string& name) {
    const EmbeddedFile file = FindFile(EmbeddedSounds(), name + ".ogg");
    return {name, file.bytes.empty() ? nullptr : SoundClip::FromOgg(file.bytes)};
}

std::vector<Audio::SoundEffectDef> DecodeKnown() {
    // Sized beforehand so that each parallel task writes only its own element and needs no lock.
    std::vector<Audio::SoundEffectDef> sounds(knownFromTheStart.size());
    ForEachInParallel(int(sounds.size()), [&](int i) { sounds[i] = Decode(knownFromTheStart[i]); });
    return sounds;
}

std::future<std::vector<Audio::SoundEffectDef>> knownSounds;  // until the first sound is played

// The sound of that name; none when the game has no such file.
std::shared_ptr<const SoundClip> FindSound(std::string_view name) {
    // get() waits for the background decoding and leaves the future invalid, so the sounds are
    // moved over only once.
    if (knownSounds.valid()) std::ranges::move(knownSounds.get(), std::back_inserter(Audio::soundDefs));
    const auto known = std::ranges::find(Audio::soundDefs, name, &Audio::SoundEffectDef::name);
    if (known != Audio::soundDefs.end()) return known->nativeSound;

    const Audio::SoundEffectDef sound = Decode(std::string(name));
    // Only a sound that was found is kept. A wrong name is searched for and reported again at each
    // request.
    if (sound.nativeSound)
        Audio::soundDefs.push_back(sound);
    else
        Utils::print("there is no sound ", name);
    return sound.nativeSound;
}

// An empty list counts too: it means that the application was left while no music was to be
// resumed.
bool IsApplicationLeft() {
    return Audio::activeMusicList.has_value();
}

ActiveSoundEffectItem* FindSlot(std::string_view name) {
    for (ActiveSoundEffectItem& slot : Audio::activeSounds)
        if (slot.active && slot.name == name) return &slot;
    return nullptr;
}

// Null when all slots are taken; callers then start nothing.
ActiveSoundEffectItem* FindFreeSlot() {
    const auto slot = std::ranges::find(Audio::activeSounds, false, &ActiveSoundEffectItem::active);
    return slot == Audio::activeSounds.end() ? nullptr : &*slot;
}

// The action may stop its slot. That resets it in place and doesn't disturb the loop.
template <class Action>
void ForEachActive(bool music, Action action) {
    for (ActiveSoundEffectItem& slot : Audio::activeSounds)
        if (slot.active && slot.isMusic == music) action(slot);
}

// What fades out is as good as gone.
bool IsPlayingTrack(std::string_view name) {
    return std::ranges::any_of(Audio::activeSounds, [&](const ActiveSoundEffectItem& slot) {
        // A track that is fading out may therefore be asked for again, and starts anew in another
        // slot.
        return slot.active && slot.name == name && slot.fadeVel >= 0;
    });
}

// Also while music is muted: the track then plays silently, and is heard when the player wants music again.
void StartTrack(std::string_view name, double volume, bool looped) {
    const auto sound = FindSound(name);
    // Tested before anything is stopped, so an unknown name leaves the present music alone.
    if (!sound || IsPlayingTrack(name)) return;
    // Replaces the whole list, so only the last track asked for meanwhile begins on return.
    if (IsApplicationLeft()) return Audio::activeMusicList->assign(1, std::string(name));
    // This only begins the fade-out. The old track keeps its slot until it is silent, so the new
    // one needs another.
    Audio::StopMusic();
    if (ActiveSoundEffectItem* slot = FindFreeSlot())
        slot->StartMusic(name, sound, looped ? forever : 1, volume);
}

void ToggleMute(bool& muted, bool music) {
    // Without a device the result is always true. The flag must change before the slots are told,
    // because their UpdateVolume reads it.
    muted = !soundAllowed || !muted;
    (muted ? Audio::MuteAll : Audio::UnMuteAll)(music);
}

void StartLocalFile(const FileChoice& choice) {
    if (choice.outcome != FileChoice::Outcome::Done) return;
    // Decoded first, so that a file that can't be used leaves the present music and the earlier
    // local file as they are.
    const auto sound = SoundClip::FromMp3(choice.bytes);
    if (!sound) return Utils::traceerror(choice.path, " is no MP3 file");
    // Removes the earlier file's entry. Both share one name, and FindSound would otherwise return
    // the old one.
    Audio::DontPlayLocalAnyMore();
    Audio::soundDefs.push_back({localFileName, sound});
    Audio::playingLocalFile = true;
    // Calls StartTrack directly, as PlayMusic refuses while `playingLocalFile` is set.
    StartTrack(localFileName, musicVolume, true);
}

}  // namespace

void Audio::InitOnce() {
    isInitialised = true;
    soundAllowed = SoundDevice::Open();
    muteSFX = muteMusic = !soundAllowed;
    soundDefs.clear();
    // Decoding goes on in another thread, and the first call of FindSound collects the result.
    knownSounds = std::async(std::launch::async, DecodeKnown);
}

void Audio::UpdateOncePerFrame() {
    // A sound that has played its last repeat gives its slot back here, before the fades are moved
    // on. A voice that belongs to no slot is passed over.
    for (int voice : SoundDevice::GetMixer().TakeFinished()) {
        const auto slot = std::ranges::find(activeSounds, voice, &ActiveSoundEffectItem::channel);
        if (slot != activeSounds.end()) slot->Stop();
    }
    for (ActiveSoundEffectItem& slot : activeSounds) slot.UpdateOncePerFrame();
}

void Audio::OneShot(std::string_view name, double pan, double volume) {
    if (!isInitialised || muteSFX || IsApplicationLeft()) return;
    SoundDevice::GetMixer().PlayOnce(FindSound(name), volume, pan);
}

void Audio::OneShot_Random(const std::vector<std::string>& names, double pan, double volume) {
    // With three names the index runs from 0 to 2. An empty list has no valid index and plays
    // nothing.
    if (!names.empty()) OneShot(names[size_t(Utils::RandBetweenInt(0, int(names.size()) - 1))], pan, volume);
}

void Audio::Loop(std::string_view name, int repeats, double pan, double volume, bool oncePerName) {
    if (muteSFX || IsApplicationLeft() || (oncePerName && FindSlot(name))) return;
    ActiveSoundEffectItem* slot = FindFreeSlot();
    if (const auto sound = FindSound(name); sound && slot) slot->StartSFX(name, sound, repeats, volume, pan);
}

void Audio::PlayMusic(std::string_view name, double volume, bool looped) {
    if (soundAllowed && !playingLocalFile) StartTrack(name, volume, looped);
}

void Audio::StartPitchControlSound(std::string_view name, double volume, bool oncePerName) {
    // Muting is no reason to refuse here: the loop starts silently and can be heard once effects
    // are switched on again.
    if (IsApplicationLeft() || (oncePerName && FindSlot(name))) return;
    ActiveSoundEffectItem* slot = FindFreeSlot();
    if (const auto sound = FindSound(name); sound && slot) slot->StartPitchControlSound(name, sound, volume);
}

void Audio::SetSoundPitch(std::string_view name, double rate) {
    // Reaches every slot with this name, unlike the volume and the pan, which go to the first one
    // only.
    for (ActiveSoundEffectItem& slot : activeSounds)
        if (slot.isPitchControl() && slot.name == name) slot.pitchControl->SetRate(rate);
}

void Audio::SetSoundVolume(std::string_view name, double volume) {
    if (ActiveSoundEffectItem* slot = FindSlot(name)) slot->SetVolume(volume);
}

void Audio::SetSoundPan(std::string_view name, double pan) {
    if (const ActiveSoundEffectItem* slot = FindSlot(name)) slot->SetPan(pan);
}

void Audio::StopSFX(std::string_view name) {
    if (ActiveSoundEffectItem* slot = FindSlot(name)) slot->Stop();
}

void Audio::StopAllSFX() {
    ForEachActive(false, [](ActiveSoundEffectItem& slot) { slot.Stop(); });
}

void Audio::StopAllMusic() {
    // Cleared but not reset, so the application still counts as left and only the tracks to resume
    // are forgotten.
    if (activeMusicList) activeMusicList->clear();
    ForEachActive(true, [](ActiveSoundEffectItem& slot) { slot.Stop(); });
}

void Audio::StopMusic() {
    if (activeMusicList) activeMusicList->clear();
    ForEachActive(true, [](ActiveSoundEffectItem& slot) { slot.StartFadeOut(); });
}

void Audio::PauseEverything() {
    StopAllSFX();
    // A second pause without a return between keeps the tracks already noted.
    if (!activeMusicList) activeMusicList.emplace();
    ForEachActive(true, [](ActiveSoundEffectItem& slot) {
        // The name must be copied before Stop clears it. Tracks that are fading out aren't noted
        // and so don't come back.
        if (slot.fadeVel >= 0) activeMusicList->push_back(slot.name);
        slot.Stop();
    });
    SoundDevice::GetMixer().StopAll();  // the short effects have no slots
}

void Audio::UnPauseEverything() {
    // The list has to be taken away first, because StartTrack would only write to it as long as it
    // is there. Each track begins anew, looped and at the standard music volume.
    const auto tracks = std::exchange(activeMusicList, std::nullopt);
    if (!tracks) return;
    for (const std::string& name : *tracks) StartTrack(name, musicVolume, true);
}

void Audio::ToggleMuteSFX() {
    ToggleMute(muteSFX, false);
    SoundDevice::GetMixer().MutePlayedOnce(muteSFX);  // the short effects have no slots
}

void Audio::ToggleMuteMusic() {
    ToggleMute(muteMusic, true);
}

void Audio::MuteAll(bool music) {
    ForEachActive(music, [](ActiveSoundEffectItem& slot) { slot.Mute(); });
}

void Audio::UnMuteAll(bool music) {
    ForEachActive(music, [](ActiveSoundEffectItem& slot) { slot.UnMute(); });
}

// While two tracks cross over, the one in the earlier slot is returned, even if it is fading out.
ActiveSoundEffectItem* Audio::GetActiveMusic() {
    for (ActiveSoundEffectItem& slot : activeSounds)
        if (slot.active && slot.isMusic) return &slot;
    return nullptr;
}

void Audio::PlayLocalFile(std::function<void()> callback) {
    FileDialog::Open("*.mp3", [callback = std::move(callback)](const FileChoice& choice) {
        StartLocalFile(choice);
        // Also called when the player chose nothing or the file was no MP3.
        if (callback) callback();
    });
}

void Audio::StopLocalFilePlayback() {
    StopSFX(localFileName);
    // Otherwise the file would begin again when the application comes back.
    if (activeMusicList) std::erase(*activeMusicList, localFileName);
}

void Audio::DontPlayLocalAnyMore() {
    StopLocalFilePlayback();
    std::erase_if(soundDefs, [](const SoundEffectDef& def) { return def.name == localFileName; });
    // PlayMusic works again from here on, but no track of the game is started by this itself.
    playingLocalFile = false;
}
