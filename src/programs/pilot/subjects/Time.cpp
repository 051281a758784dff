// How time passes.
#include <chrono>
#include <thread>

#include "core/Numbers.h"
#include "platform/Stage.h"
#include "programs/pilot/Measures.h"
#include "programs/pilot/Script.h"
#include "programs/pilot/Session.h"
#include "shell/Game.h"
#include "shell/Main.h"

namespace {

// Zero or a negative count passes no frame.
void Frames(const Words& words) {
    for (int i = WholeNumber(words[1]); i > 0; --i) Session::PassFrame();
}

void Until(const Words& words) {
    constexpr int mostFrames = 3600;
    const int frames = words.size() > 3 ? WholeNumber(words[3]) : mostFrames;
    // Compares text and not numbers, so the wanted word must be spelled just as the reading prints
    // it. A reading that already matches passes no frame.
    for (int i = 0; Read(words[1]) != words[2]; ++i) {
        if (i == frames)
            Fail(words[1] + " is " + Read(words[1]) + " after " + std::to_string(frames) + " frames");
        Session::PassFrame();
    }
}

// At the pace of a real screen, so that a server can answer.
void Wait(const Words& words) {
    const double end = Stage::Milliseconds() + Number(words[1]);
    while (Stage::Milliseconds() < end) {
        // The duration counts in seconds: at a rate of 60 it is about 16.7 ms. Since the sleep may
        // run over and the frame itself takes time, `wait 1000` then passes about 60 frames or
        // fewer.
        std::this_thread::sleep_for(std::chrono::duration<double>(1 / Stage::FrameRate()));
        Session::PassFrame();
    }
}

// The two numbers are the least and most words after the command's name, which is words[0] itself.
// So `until` may go without its limit, words[3].
const Commands timeCommands{
    {"frames", {1, 1, When::Running, Frames}},
    {"until", {2, 3, When::Running, Until}},
    {"time", {1, 1, When::Running, [](const Words& words) { PrintTimes(WholeNumber(words[1])); }}},
    {"wait", {1, 1, When::Running, Wait}},
};

const Readings timeReadings{
    {"frame", [] { return NumberToText(Game::main ? Game::main->mainCounter : 0); }},
    {"tick", [] { return NumberToText(Session::TicksPassed()); }},
    {"framerate", [] { return NumberToText(Stage::FrameRate()); }},
};

}  // namespace
