/*
 * Turns short texts into pitches and times. A chord name becomes a Chord, which can give a single
 * step or the whole chord from a lowest pitch upward. ReadNotes cuts a part into bars and words,
 * sets each bar against its chord and passes the words through ReadPitches. Drum texts take a
 * simpler way, sign by sign. Names that can't be read throw std::invalid_argument.
 */
#include "music/Score.h"

#include <algorithm>
#include <map>
#include <sstream>
#include <stdexcept>

namespace {

// Semitones above C.
int ReadNoteName(const std::string& text) {
    const std::string semitones = "c d ef g a b";
    const char letter = text.empty() ? ' ' : char(text[0] | 0x20);
    const size_t found = semitones.find(letter);
    // The spaces in semitones stand for the black keys, so find would accept a blank letter; it
    // has to be refused by itself.
    if (letter == ' ' || found == std::string::npos) throw std::invalid_argument("no such note: " + text);
    return int(found) + (text.size() > 1 && text[1] == '#');
}

int RaiseAbove(int lowest, int pitch) {
    // % keeps the sign of a negative number, hence the + 12 and the second %. For RaiseAbove(40,
    // 2), -38 % 12 is -2, which becomes 10 and gives 50. The result lies from lowest to lowest +
    // 11.
    return lowest + ((pitch - lowest) % 12 + 12) % 12;
}

std::vector<std::string> SplitWords(const std::string& text) {
    std::istringstream stream(text);
    std::vector<std::string> words;
    for (std::string word; stream >> word;) words.push_back(word);
    return words;
}

std::vector<std::string> SplitBars(const std::string& text) {
    std::istringstream stream(text);
    std::vector<std::string> bars;
    for (std::string bar; std::getline(stream, bar, '|');)
        if (!SplitWords(bar).empty()) bars.push_back(bar);
    return bars;
}

std::vector<int> ReadPitches(const std::string& word, const Chord& chord, int lowest) {
    if (word[0] == '*') return chord.GetNotes(lowest);
    if (std::isdigit(word[0])) return {chord.GetStep(std::stoi(word), lowest)};
    const size_t octaveAt = word.find_first_of("0123456789");
    if (octaveAt == std::string::npos) throw std::invalid_argument("no octave: " + word);
    // f#5 gives 12 * 6 + 6 = 78.
    return {12 * (word[octaveAt] - '0' + 1) + ReadNoteName(word)};
}

}  // namespace

std::string Bars(int count, const std::string& bar) {
    std::string text;
    for (int i = 0; i < count; ++i) text += bar + " | ";
    return text;
}

Chord::Chord(const std::string& name) : root(ReadNoteName(name)) {
    struct Kind {
        int third, seventh;
        std::vector<int> sounding;
    };
    // GetStep uses third and seventh, GetNotes uses sounding. A suspended chord puts its second or
    // fourth in the third's place.
    static const std::map<std::string, Kind> kinds = {
        {"", {4, 10, {0, 4, 7}}},        {"m", {3, 10, {0, 3, 7}}},        {"7", {4, 10, {0, 4, 7, 10}}},
        {"m7", {3, 10, {0, 3, 7, 10}}},  {"maj7", {4, 11, {0, 4, 7, 11}}}, {"sus4", {5, 10, {0, 5, 7}}},
        {"add9", {4, 11, {0, 2, 4, 7}}}, {"madd9", {3, 10, {0, 2, 3, 7}}}, {"sus2", {2, 10, {0, 2, 7}}},
    };
    const auto kind = kinds.find(name.substr(name.size() > 1 && name[1] == '#' ? 2 : 1));
    if (kind == kinds.end()) throw std::invalid_argument("no such chord: " + name);
    steps = {0, 2, kind->second.third, 5, 7, 9, kind->second.seventh};
    sounding = kind->second.sounding;
}

int Chord::GetStep(int step, int lowest) const {
    // Step 10 of Em from 64: root 64, third 3 and one octave 12 make 79.
    return RaiseAbove(lowest, root) + steps[size_t(step - 1) % 7] + 12 * ((step - 1) / 7);
}

std::vector<int> Chord::GetNotes(int lowest) const {
    std::vector<int> pitches;
    for (int above : sounding) pitches.push_back(RaiseAbove(lowest, root + above));
    std::sort(pitches.begin(), pitches.end());
    const auto rubs = [](int lower, int upper) { return upper == lower + 1; };
    // Compares neighbours only, so the sort has to come first. Cmaj7 from 57 gives 59 60 64 67; 59
    // and 60 rub, and 60, the root, goes.
    const auto pair = std::adjacent_find(pitches.begin(), pitches.end(), rubs);
    if (pair != pitches.end()) pitches.erase(pair + 1);
    return pitches;
}

std::vector<Chord> ReadChords(const std::string& text) {
    std::vector<Chord> chords;
    for (const std::string& name : SplitWords(text)) chords.emplace_back(name);
    return chords;
}

Notes ReadNotes(const std::string& text, const std::vector<Chord>& chords, int lowest, double secondsPerBar) {
    Notes notes;
    const std::vector<std::string> bars = SplitBars(text);
    size_t sounding = 0;  // how many of the last notes a "-" makes longer
    for (size_t bar = 0; bar < chords.size() && !bars.empty(); ++bar) {
        const std::vector<std::string> words = SplitWords(bars[bar % bars.size()]);
        const double length = secondsPerBar / double(words.size());
        for (size_t i = 0; i < words.size(); ++i) {
            if (words[i] == "-") {
                // A chord added several notes, and all of them are held. The count survives the
                // bar line and is 0 after a rest, where a "-" only prolongs the silence.
                for (size_t n = notes.size() - sounding; n < notes.size(); ++n) notes[n].length += length;
                continue;
            }
            sounding = 0;
            if (words[i] == ".") continue;
            for (int pitch : ReadPitches(words[i], chords[bar], lowest)) {
                const double start = double(bar) * secondsPerBar + double(i) * length;
                notes.push_back({start, length, pitch, words[i].back() == 'x'});
                ++sounding;
            }
        }
    }
    return notes;
}

Strokes ReadStrokes(const std::string& bar, double secondsPerBar) {
    std::string steps = bar;
    std::erase(steps, ' ');
    Strokes strokes;
    // The place in the text alone sets the time: sign 2, counted from 0, starts 2/16 into the bar,
    // whatever the length of the text.
    for (size_t i = 0; i < steps.size(); ++i)
        if (steps[i] != '.')
            strokes.push_back({secondsPerBar * double(i) / 16, steps[i] == 'X'   ? 1
                                                               : steps[i] == 'x' ? 0.75
                                                                                 : 0.35});
    return strokes;
}
