/*
 * Makes reverb and echoes out of delay lines that feed each other. Both functions go frame by
 * frame, read the feeding lines before writing to them, and return just the answer, as long as the
 * dry sound: a tail that should ring out needs silence at the end of the input.
 */
#include "studio/Rooms.h"

#include <array>

#include "synth/Delay.h"
#include "synth/Filters.h"
#include "synth/Oscillators.h"

namespace {

constexpr size_t lineCount = 8;
// Without common factors, so that no two echoes ever fall together.
constexpr std::array<int, lineCount> lineFrames = {1103, 1327, 1559, 1789, 2039, 2293, 2557, 2879};

}  // namespace

// Eight delay lines feed each other, so that single echoes melt into a tail.
Stereo Reverb(const Stereo& dry, double seconds, double brightnessHz, double preDelay) {
    // 0.08 s is 3528 frames, enough for the longest line with its swing, 2879 + 6.
    std::vector<Delay> lines(lineCount, Delay(0.08));
    std::vector<Equaliser> damping(lineCount, Equaliser::LowPass(brightnessHz, 0.5));
    std::array<double, lineCount> loss{}, out{};
    // Chosen so that the tail has dropped by 60 dB after `seconds`. For 2 s, the line of 1103
    // frames (0.025 s) keeps about 0.917 per pass, and some 80 passes make a thousandth.
    for (size_t n = 0; n < lineCount; ++n) loss[n] = std::pow(10, -3 * lineFrames[n] / sampleRate / seconds);
    Delay beforeLeft(preDelay + 0.01), beforeRight = beforeLeft;
    const double wait = preDelay * sampleRate;
    Equaliser cutLeft = Equaliser::HighPass(180), cutRight = cutLeft;
    Sine sway;

    Stereo room(dry.Frames());
    for (size_t i = 0; i < dry.Frames(); ++i) {
        beforeLeft.Write(dry.left[i]);
        beforeRight.Write(dry.right[i]);
        const double inLeft = cutLeft.Next(beforeLeft.Read(wait));
        const double inRight = cutRight.Next(beforeRight.Read(wait));
        const double swing = 6 * sway.Next(0.7);
        double sum = 0;
        for (size_t n = 0; n < lineCount; ++n) {
            // Even and odd lines stretch and shrink against each other by up to 6 frames, which
            // keeps the tail from ringing on fixed tones.
            out[n] = damping[n].Next(lines[n].Read(lineFrames[n] + (n % 2 ? swing : -swing))) * loss[n];
            sum += out[n];
        }
        // Taking away a quarter of the sum, 2 / lineCount, mixes the lines without adding or
        // losing energy, so `loss` and the damping alone set the decay. Another number of lines
        // needs another divisor.
        for (size_t n = 0; n < lineCount; ++n)
            lines[n].Write((n % 2 ? inRight : inLeft) + out[(n + 1) % lineCount] - sum / 4);
        room.left[i] = float((out[0] - out[2] + out[4] - out[6]) * 0.5);
        room.right[i] = float((out[1] - out[3] + out[5] - out[7]) * 0.5);
    }
    return room;
}

Stereo PingPong(const Stereo& dry, double seconds, double feedback, double brightnessHz) {
    Delay left(seconds + 0.01), right(seconds + 0.01);
    Equaliser softLeft = Equaliser::LowPass(brightnessHz), softRight = softLeft;
    Equaliser thinLeft = Equaliser::HighPass(250), thinRight = thinLeft;
    // One less, because the lines are read before this frame is written.
    const double back = seconds * sampleRate - 1;
    Stereo echoes(dry.Frames());
    for (size_t i = 0; i < dry.Frames(); ++i) {
        const double fromLeft = left.Read(back), fromRight = right.Read(back);
        const double heard = (dry.left[i] + dry.right[i]) / 2;
        // The sound enters on the left only. With 0.3 s and a feedback of 0.5, echoes come left at
        // 0.3 s in full, right at 0.6 s with half and left at 0.9 s with a quarter, each duller
        // and thinner from the filters.
        left.Write(thinLeft.Next(softLeft.Next(heard + fromRight * feedback)));
        right.Write(thinRight.Next(softRight.Next(fromLeft * feedback)));
        echoes.left[i] = float(fromLeft);
        echoes.right[i] = float(fromRight);
    }
    return echoes;
}
