/*
 * Holds the state of the one run and drives it frame by frame. Start sets up the home folder, the
 * stage and the sound, then lets frames pass until the game exists, unless the script wants to
 * watch the preloader. Each PassFrame lets the rider act, runs the game's frame, calls the actions
 * put off until then, and takes the sound of that time. End closes the recording, the save data,
 * the sound and the stage before it removes a home folder made for this run.
 */
#include "programs/pilot/Session.h"

#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <optional>
#include <stdexcept>
#include <utility>
#include <vector>

#include "UIPackage/UI.h"
#include "game/SaveData.h"
#include "platform/Files.h"
#include "platform/SoundDevice.h"
#include "platform/Stage.h"
#include "programs/pilot/Rider.h"
#include "programs/pilot/WavFile.h"
#include "shell/Game.h"
#include "shell/Main.h"
#include "shell/Preloader.h"

namespace {

bool started = false;
int ticks = 0;
bool homeIsOurs = false;  // made for this run, removed at its end
std::vector<std::function<void()>> afterNextFrame;
std::optional<WavFile> recording;
double framesHeard = 0;

// Sound passes with the game's time, whether somebody listens or not.
void HearOneFrame() {
    // Fractions of a sample carry over from frame to frame. At 367.5 samples a frame, the first
    // call takes 367 and the second 368, so sound and game time don't drift apart.
    const double before = std::floor(framesHeard);
    framesHeard += Mixer::rate / Stage::FrameRate();
    const std::vector<float> heard = SoundDevice::Record(int(std::floor(framesHeard) - before));
    if (recording) recording->Add(heard);
}

void MakeOwnHome() {
    std::string folder = std::filesystem::temp_directory_path() / "ridgeburn-pilot-XXXXXX";
    // mkdtemp replaces the X's in place, so the string holds the real name afterwards.
    if (!mkdtemp(folder.data())) throw std::runtime_error("can't make a folder for the progress");
    Session::homeFolder = folder;
    homeIsOurs = true;
}

}  // namespace

void Session::Start() {
    if (started) return;
    // Set before any frame passes: PassFrame calls Start again, which must then return at once.
    started = true;
    if (homeFolder.empty()) MakeOwnHome();
    Files::SetHomeFolder(homeFolder);
    // SDL reads this when its video starts, so it has to be set before the stage opens.
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    Stage::UseFrameClock();
    SoundDevice::OpenForRecording();
    if (!Stage::Open("Ridgeburn", width, height)) throw std::runtime_error(Stage::Problem());
    Main::ticked.Add([] { ++ticks; });
    Preloader::Start();
    while (!watchesStart && !Game::main) PassFrame();
}

void Session::FinishStartUp() {
    while (UI::currentScreenName.empty() || UI::currentScreenName == "preparingscreen") PassFrame();
}

std::string Session::GetPath(const std::string& name) {
    // The slash goes too, because joining a path that starts with one would drop the script's
    // folder. With the script in "tests", "@/a.xml" becomes "tests/a.xml".
    if (name.starts_with("@/")) return (std::filesystem::path(scriptFolder) / name.substr(2)).string();
    return name.starts_with("~/") ? homeFolder + name.substr(1) : name;
}

bool Session::HasStarted() {
    return started;
}

void Session::End() {
    // Destroying the recording completes its WAV header.
    recording.reset();
    if (started) SaveData::Finish();
    SoundDevice::Close();
    if (started) Stage::Close();
    if (homeIsOurs) std::filesystem::remove_all(homeFolder);
}

void Session::PassFrame() {
    Start();
    Rider::Act();
    Stage::RunFrame(pictureWanted);
    // The list is emptied before the actions run, so an action may add another, which then waits
    // for the next frame.
    for (const auto& action : std::exchange(afterNextFrame, {})) action();
    Stage::WaitForPicture();
    HearOneFrame();
}

void Session::RecordSound(const std::string& file) {
    recording.emplace(file);
}

void Session::AfterNextFrame(std::function<void()> action) {
    afterNextFrame.push_back(std::move(action));
}

int Session::TicksPassed() {
    return ticks;
}
