// A composition: sections one after the other, each telling what every player plays.
#pragma once
#include <functional>
#include <map>

#include "music/Score.h"
#include "studio/Stereo.h"

enum class Drum { kick, snare, clap, hat, openHat, ride, shaker, highTom, midTom, lowTom, crash };
enum class Part {
    bass,
    guitar,
    lead,
    secondLead,
    softLead,
    solo,
    secondSolo,
    arpeggio,
    keys,
    pad,
    choir,
    sweep
};

// One bar of the drums.
using Beat = std::map<Drum, std::string>;

// How many bars of each beat, one after the other.
using Drums = std::vector<std::pair<int, Beat>>;

struct Section {
    std::string chords;
    // Without quieter parts the loud ones don't feel loud.
    double levelDb = 0;
    Drums drums = {};
    std::map<Part, std::string> parts = {};
};

class Song {
public:
    // Throws std::invalid_argument when a section's drums play more or fewer bars than it has chords.
    Song(double beatsPerMinute, std::vector<Section> parts);

    // What a player plays from the first section to the last. `lowest` is where chords begin.
    Notes GetNotes(Part part, int lowest = 0) const;
    Strokes GetStrokes(Drum drum) const;
    std::vector<double> GetStrokeTimes(Drum drum) const;

    double GetBeatSeconds() const { return barSeconds / 4; }
    double GetSeconds() const { return barSeconds * double(bars); }

    // Sets the level of each section of the finished recording.
    void RideLevels(Stereo& recording) const;

private:
    double barSeconds;
    size_t bars = 0;
    std::vector<Section> sections;
    std::vector<std::vector<Chord>> chords;  // of each section
};
