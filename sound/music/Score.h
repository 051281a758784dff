// Written music: notes, chords and drum patterns as short texts.
#pragma once

#include <string>
#include <vector>

struct Note {
    double beat, beats;
    double pitch;  // 69 is the A at 440 Hz
    bool muted;
};

using Notes = std::vector<Note>;

// "e4 - g4x . |": each word is one step. "-" holds the note before, "." is a rest,
// "x" mutes a string, "|" only helps the eye.
Notes ReadNotes(const std::string& text, double beatsPerStep, double firstBeat = 0);

// The same bar over several roots, which stand where the text says R.
std::string OverRoots(const std::string& bar, const std::vector<std::string>& roots);

std::string Repeat(const std::string& text, int times);

Notes Transposed(Notes notes, double semitones);

// The pitches of "Em", "C", "Am7", "Cmaj7" and the like, the root between C3 and B3.
std::vector<int> Chord(const std::string& name);

// Runs up and down the chords, one chord a bar; the digits choose its notes from the lowest.
Notes Arpeggio(const std::vector<std::string>& chords, const std::string& digits, double beatsPerStep,
               double firstBeat);

// Whole chords, one name a bar, struck where the pattern of 8 steps has an x and held until the next one.
Notes ChordStrokes(const std::vector<std::string>& chords, const std::string& pattern, double firstBeat);

// Times of the strokes in bars of 16 steps; "x" is a stroke, "X" a strong one, "o" a weak one.
struct Stroke {
    double beat, force;
};
std::vector<Stroke> ReadStrokes(const std::string& text, double firstBeat = 0);

void Append(Notes& notes, const Notes& more);
