#include "music/Score.h"

#include <algorithm>
#include <sstream>
#include <stdexcept>

namespace {

int PitchClass(char letter) {
    const std::string letters = "c d ef g a b";
    const size_t found = letters.find(letter);
    if (found == std::string::npos || letter == ' ')
        throw std::invalid_argument(std::string("no such note: ") + letter);
    return int(found);
}

Note ReadNote(const std::string& word, double beat, double beats) {
    const bool sharp = word.size() > 1 && word[1] == '#';
    const int octave = word.at(sharp ? 2 : 1) - '0';
    return {beat, beats, double(12 * (octave + 1) + PitchClass(word[0]) + sharp), word.back() == 'x'};
}

}  // namespace

Notes ReadNotes(const std::string& text, double beatsPerStep, double firstBeat) {
    Notes notes;
    std::string steps = text;
    std::replace(steps.begin(), steps.end(), '|', ' ');
    std::istringstream words(steps);
    double beat = firstBeat;
    bool sounding = false;
    for (std::string word; words >> word;) {
        if (word == "-" && sounding) notes.back().beats += beatsPerStep;
        sounding = word == "-" ? sounding : word != ".";
        if (word != "-" && word != ".") notes.push_back(ReadNote(word, beat, beatsPerStep));
        beat += beatsPerStep;
    }
    return notes;
}

std::string OverRoots(const std::string& bar, const std::vector<std::string>& roots) {
    std::string text;
    for (const std::string& root : roots) {
        for (char letter : bar) letter == 'R' ? text += root : text += letter;
        text += " | ";
    }
    return text;
}

std::string Repeat(const std::string& text, int times) {
    std::string all;
    for (int i = 0; i < times; ++i) all += text + " ";
    return all;
}

Notes Transposed(Notes notes, double semitones) {
    for (Note& note : notes) note.pitch += semitones;
    return notes;
}

std::vector<int> Chord(const std::string& name) {
    const bool sharp = name.size() > 1 && name[1] == '#';
    const int root = 48 + PitchClass(char(name[0] + 32)) + sharp;
    const std::string kind = name.substr(sharp ? 2 : 1);
    if (kind == "") return {root, root + 4, root + 7, root + 12};
    if (kind == "m") return {root, root + 3, root + 7, root + 12};
    if (kind == "m7") return {root, root + 3, root + 7, root + 10};
    if (kind == "maj7") return {root, root + 4, root + 7, root + 11};
    if (kind == "add9") return {root, root + 4, root + 7, root + 14};
    if (kind == "sus4") return {root, root + 5, root + 7, root + 12};
    throw std::invalid_argument("no such chord: " + name);
}

Notes Arpeggio(const std::vector<std::string>& chords, const std::string& digits, double beatsPerStep,
               double firstBeat) {
    Notes notes;
    for (size_t bar = 0; bar < chords.size(); ++bar) {
        const std::vector<int> pitches = Chord(chords[bar]);
        for (size_t step = 0; double(step) * beatsPerStep < 4; ++step) {
            const size_t choice = size_t(digits[step % digits.size()] - '0');
            const double pitch = pitches[choice % 4] + 12 * double(choice / 4);
            notes.push_back(
                {firstBeat + 4 * double(bar) + double(step) * beatsPerStep, beatsPerStep, pitch, false});
        }
    }
    return notes;
}

Notes ChordStrokes(const std::vector<std::string>& chords, const std::string& pattern, double firstBeat) {
    Notes notes;
    for (size_t bar = 0; bar < chords.size(); ++bar)
        for (size_t step = pattern.find('x'); step < pattern.size(); step = pattern.find('x', step + 1)) {
            const size_t next = std::min(pattern.find('x', step + 1), pattern.size());
            for (int pitch : Chord(chords[bar]))
                notes.push_back({firstBeat + 4 * double(bar) + 0.5 * double(step), 0.5 * double(next - step),
                                 double(pitch), false});
        }
    return notes;
}

std::vector<Stroke> ReadStrokes(const std::string& text, double firstBeat) {
    std::vector<Stroke> strokes;
    double beat = firstBeat;
    for (char letter : text) {
        if (letter == ' ' || letter == '|') continue;
        if (letter != '.') strokes.push_back({beat, letter == 'X' ? 1 : letter == 'x' ? 0.8 : 0.4});
        beat += 0.25;
    }
    return strokes;
}

void Append(Notes& notes, const Notes& more) {
    notes.insert(notes.end(), more.begin(), more.end());
}
