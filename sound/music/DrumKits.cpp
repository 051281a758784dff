// The drums of a song, each stroke a little different, as hands are.
#include "music/Band.h"
#include "music/DrumSounds.h"
#include "studio/Dynamics.h"
#include "studio/Rooms.h"
#include "synth/Filters.h"
#include "synth/Oscillators.h"

namespace {

struct KitPiece {
    Drum drum;
    double gain, pan;
    std::function<Samples(uint32_t seed)> strike;
};

// Renders seven variants once and lays them in turn along the song, so the rendering work stays
// the same however many strokes there are; the eighth stroke reuses the first variant.
void Play(Stereo& track, const Song& song, const KitPiece& piece) {
    // Enough different strokes that no two neighbours are the same.
    constexpr size_t variants = 7;
    std::vector<Samples> strokes;
    for (uint32_t seed = 500; seed < 500 + variants; ++seed) strokes.push_back(piece.strike(seed));
    // Each drum has its own seed, so two drums struck together don't waver alike.
    Noise hand(uint32_t(piece.drum) + 1);
    size_t next = 0;
    for (const Stroke& stroke : song.GetStrokes(piece.drum)) {
        // Strokes come up to 3 ms late but never early, so one at time 0 stays inside the track.
        const double late = hand.Between(0, 0.003), force = stroke.force * hand.Between(0.92, 1.05);
        Add(track, strokes[next++ % variants], stroke.start + late, piece.gain * force, piece.pan);
    }
}

void PlayCrashes(Stereo& track, const Song& song, double gain) {
    // CrashCymbal uses the given seed and the next one, so 1 and 5 give four different noises.
    const Stereo cymbals[] = {CrashCymbal(1), CrashCymbal(5)};
    size_t next = 0;
    for (const Stroke& stroke : song.GetStrokes(Drum::crash))
        Add(track, cymbals[next++ % 2], stroke.start, gain * stroke.force);
}

std::function<Samples(uint32_t)> TomAt(double hz) {
    // Copies hz, because the returned function outlives this call.
    return [hz](uint32_t seed) { return Tom(hz, seed); };
}

}  // namespace

Stereo PlayRockDrums(const Song& song) {
    Stereo kit(ToFrames(song.GetSeconds() + 3)), ringing = kit;
    for (const KitPiece& piece :
         {KitPiece{Drum::kick, 1, 0, Kick}, KitPiece{Drum::hat, 0.6, 0.25, ClosedHat},
          KitPiece{Drum::openHat, 0.42, 0.25, OpenHat}, KitPiece{Drum::ride, 0.5, -0.3, Ride},
          KitPiece{Drum::shaker, 0.6, -0.4, Shaker}})
        Play(kit, song, piece);
    // These drums get a track of their own because it alone feeds the reverb; the kick, hats and
    // crashes stay dry.
    for (const KitPiece& piece :
         {KitPiece{Drum::snare, 1.35, 0, Snare}, KitPiece{Drum::clap, 0.8, 0, Clap},
          KitPiece{Drum::highTom, 0.9, -0.45, TomAt(165)}, KitPiece{Drum::midTom, 0.95, 0, TomAt(122)},
          KitPiece{Drum::lowTom, 1.05, 0.45, TomAt(88)}})
        Play(ringing, song, piece);
    PlayCrashes(kit, song, 0.4);
    Add(kit, ringing, 0, 1);
    Add(kit, Reverb(ringing, 0.9, 6000), 0, 0.3);
    // Saturating first gives the compressor peaks that are already rounded.
    Saturate(kit, 1.6);
    Compress(kit, {-14, 3, 0.012, 0.09});
    return kit;
}

// Has no ride or high tom, so strokes written for them stay silent here. Without saturation or
// compression the differences in force remain.
Stereo PlaySoftDrums(const Song& song) {
    Stereo kit(ToFrames(song.GetSeconds() + 3)), ringing = kit;
    for (const KitPiece& piece :
         {KitPiece{Drum::kick, 1, 0, SoftKick}, KitPiece{Drum::hat, 0.45, 0.3, ClosedHat},
          KitPiece{Drum::openHat, 0.25, 0.3, OpenHat}, KitPiece{Drum::shaker, 0.5, -0.35, Shaker}})
        Play(kit, song, piece);
    for (const KitPiece& piece :
         {KitPiece{Drum::clap, 0.8, 0, Clap}, KitPiece{Drum::snare, 0.5, 0, Snare},
          KitPiece{Drum::lowTom, 0.6, 0.3, TomAt(88)}, KitPiece{Drum::midTom, 0.6, -0.3, TomAt(122)}})
        Play(ringing, song, piece);
    PlayCrashes(kit, song, 0.16);
    Add(kit, ringing, 0, 1);
    Add(kit, Reverb(ringing, 1.2, 5000), 0, 0.2);
    return kit;
}
