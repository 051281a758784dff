// Writes the game's sounds as Ogg files:  make_sounds FOLDER [NAME ...]
// Without names it writes all of them.
#include <atomic>
#include <cstdio>
#include <exception>
#include <fstream>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

#include "SoundTable.h"
#include "studio/Dynamics.h"
#include "studio/Loudness.h"
#include "studio/OggFile.h"
#include "synth/Filters.h"

namespace {

constexpr double highestPeakDb = -1.1;

void Treat(const Sound& sound, Stereo& recording, const std::function<void(Stereo&)>& step) {
    if (sound.isLoop)
        ApplyToLoop(recording, step);
    else
        step(recording);
}

// Pulse waves and valves push a sound off its middle. Nobody hears that, but it takes room from the peaks and
// thumps where the sound begins and ends.
void Centre(Stereo& track) {
    constexpr double lowestHz = 20;
    ApplyBoth(track, Equaliser::HighPass(lowestHz));
}

// Encoding moves the peaks a little, so the ceiling comes down until the decoded sound keeps below it.
std::vector<unsigned char> EncodeBelowPeak(const Sound& sound, const Stereo& recording) {
    for (double ceilingDb = highestPeakDb - 0.4; ceilingDb > -12; ceilingDb -= 0.3) {
        Stereo limited = recording;
        Treat(sound, limited, [ceilingDb](Stereo& track) { Limit(track, ceilingDb); });
        Scale(limited, FromDb(sound.lufs - sound.Measure(limited)));
        std::vector<unsigned char> file = EncodeOgg(limited);
        if (GetPeakDb(DecodeOgg(file)) < highestPeakDb) return file;
    }
    throw std::runtime_error("its peaks are too high for its loudness");
}

void Write(const std::string& path, const std::vector<unsigned char>& bytes) {
    std::ofstream file(path, std::ios::binary);
    file.write(reinterpret_cast<const char*>(bytes.data()), std::ssize(bytes));
    if (!file.flush()) throw std::runtime_error("cannot write " + path);
}

void MakeSound(const Sound& sound, const std::string& folder) {
    Stereo recording = sound.make();
    Treat(sound, recording, Centre);
    Scale(recording, FromDb(sound.lufs - sound.Measure(recording)));
    if (!sound.isLoop) TrimEnd(recording);
    Write(folder + "/" + std::string(sound.name) + ".ogg", EncodeBelowPeak(sound, recording));
}

std::vector<const Sound*> ChooseSounds(const std::vector<std::string_view>& names) {
    std::vector<const Sound*> chosen;
    for (const Sound& sound : GetSounds())
        if (names.empty() || std::find(names.begin(), names.end(), sound.name) != names.end())
            chosen.push_back(&sound);
    return chosen;
}

// Returns whether it worked.
bool TryMakeSound(const Sound& sound, const std::string& folder) {
    try {
        MakeSound(sound, folder);
        return true;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s: %s\n", std::string(sound.name).c_str(), error.what());
        return false;
    }
}

// Makes all of them at the same time, as far as the processor goes. Returns whether all worked.
bool MakeSounds(const std::vector<const Sound*>& sounds, const std::string& folder) {
    std::atomic<size_t> next = 0;
    std::atomic<bool> allMade = true;
    const auto work = [&] {
        for (size_t i = next++; i < sounds.size(); i = next++)
            if (!TryMakeSound(*sounds[i], folder)) allMade = false;
    };
    std::vector<std::jthread> workers(std::max(1u, std::thread::hardware_concurrency()));
    for (std::jthread& worker : workers) worker = std::jthread(work);
    workers.clear();
    return allMade;
}

}  // namespace

int main(int argc, char** argv) {
    if (argc < 2) {
        std::puts("make_sounds FOLDER [NAME ...]");
        return 2;
    }
    const std::vector<std::string_view> names(argv + 2, argv + argc);
    const std::vector<const Sound*> sounds = ChooseSounds(names);
    if (sounds.size() < names.size()) {
        std::fputs("make_sounds: no recipe has one of these names\n", stderr);
        return 2;
    }
    return MakeSounds(sounds, argv[1]) ? 0 : 1;
}
