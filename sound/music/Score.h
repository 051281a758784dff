// Written music: chords, notes and drum strokes as short texts.
//
// Bars are parted by "|". The words of a bar share its time evenly, so eight words are eighths:
//
//   e5 f#4    a note                          -    holds the note before
//   1 3 5 8   a step of the bar's chord       .    a rest
//   *         the whole chord                 1x   muted: the hand lies on the strings
//
// A text that is shorter than its chords starts again from its beginning.
#pragma once
#include <string>
#include <vector>

// The same bar several times.
std::string Bars(int count, const std::string& bar);

// In seconds. The pitch 69 is the A at 440 Hz.
struct Note {
    double start, length;
    int pitch;
    bool muted = false;
};
using Notes = std::vector<Note>;

// "Em", "C", "F#m7", "Gmaj7", "Bsus4", "Cadd9" ...
class Chord {
public:
    explicit Chord(const std::string& name);

    // The pitch of the 1st, 3rd, 5th, 8th ... step, the 1st being the root nearest above `lowest`.
    int GetStep(int step, int lowest) const;

    // Its notes within the octave above `lowest`: chords played like this flow into each other. A root that
    // would rub against the seventh right below it is left to the bass.
    std::vector<int> GetNotes(int lowest) const;

private:
    int root;
    std::vector<int> steps;  // semitones above the root of the steps 1 to 7
    std::vector<int> sounding;
};

// One chord a bar, parted by spaces.
std::vector<Chord> ReadChords(const std::string& text);

// `lowest` is the lowest pitch for chords and their steps; written notes stay where they are.
Notes ReadNotes(const std::string& text, const std::vector<Chord>& chords, int lowest, double secondsPerBar);

struct Stroke {
    double start, force;
};
using Strokes = std::vector<Stroke>;

// One bar of a drum in sixteenths: "X" strong, "x" usual, "o" faint, "." nothing; spaces only help the eye.
Strokes ReadStrokes(const std::string& bar, double secondsPerBar);
