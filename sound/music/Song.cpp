/*
 * Strings sections together into one timeline. The constructor reads each section's chords, whose
 * number is its length in bars; GetNotes and GetStrokes then read the texts section by section and
 * shift the results by the time gone before. RideLevels walks the same lengths over a recording to
 * apply each section's level.
 */
#include "music/Song.h"

#include <stdexcept>

#include "synth/Glide.h"

Song::Song(double beatsPerMinute, std::vector<Section> parts)
    : barSeconds(4 * 60 / beatsPerMinute), sections(std::move(parts)) {
    // Goes through sections, as parts has been moved from by now.
    for (const Section& section : sections) {
        chords.push_back(ReadChords(section.chords));
        bars += chords.back().size();

        size_t drummed = 0;
        for (const auto& [count, beat] : section.drums) drummed += count;
        if (drummed != chords.back().size())
            throw std::invalid_argument("drums miss a bar: " + section.chords);
    }
}

Notes Song::GetNotes(Part part, int lowest) const {
    Notes notes;
    double start = 0;
    for (size_t i = 0; i < sections.size(); ++i) {
        const auto text = sections[i].parts.find(part);
        if (text != sections[i].parts.end())
            for (Note note : ReadNotes(text->second, chords[i], lowest, barSeconds)) {
                note.start += start;
                notes.push_back(note);
            }
        // Runs for sections without this part too, or later notes would come early.
        start += barSeconds * double(chords[i].size());
    }
    return notes;
}

Strokes Song::GetStrokes(Drum drum) const {
    Strokes strokes;
    double start = 0;
    for (size_t i = 0; i < sections.size(); ++i) {
        double barStart = start;
        for (const auto& [count, beat] : sections[i].drums)
            for (int bar = 0; bar < count; ++bar, barStart += barSeconds) {
                const auto text = beat.find(drum);
                if (text == beat.end()) continue;
                for (const Stroke& stroke : ReadStrokes(text->second, barSeconds))
                    strokes.push_back({barStart + stroke.start, stroke.force});
            }
        start += barSeconds * double(chords[i].size());
    }
    return strokes;
}

std::vector<double> Song::GetStrokeTimes(Drum drum) const {
    std::vector<double> times;
    for (const Stroke& stroke : GetStrokes(drum)) times.push_back(stroke.start);
    return times;
}

void Song::RideLevels(Stereo& recording) const {
    Glide db;
    // Begins from the last section's level, since the track loops from there into the first. Needs
    // at least one section.
    db.Next(sections.back().levelDb, 1);
    size_t i = 0;
    double end = 0;
    for (size_t n = 0; n < sections.size(); ++n) {
        end += barSeconds * double(chords[n].size());
        // i carries on from section to section, and frames beyond the last section are left as
        // they are.
        for (; i < std::min(ToFrames(end), recording.Frames()); ++i) {
            const auto gain = float(FromDb(db.Next(sections[n].levelDb, 0.03)));
            recording.left[i] *= gain;
            recording.right[i] *= gain;
        }
    }
}
