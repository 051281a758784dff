#include "programs/pilot/Session.h"

#include <cstdlib>
#include <filesystem>
#include <stdexcept>
#include <utility>
#include <vector>

#include "platform/Files.h"
#include "platform/Stage.h"
#include "shell/Main.h"
#include "shell/Preloader.h"

namespace {

bool started = false;
int ticks = 0;
bool homeIsOurs = false;  // made for this run, removed at its end
std::vector<std::function<void()>> afterNextFrame;

void MakeOwnHome() {
    std::string folder = std::filesystem::temp_directory_path() / "ridgeburn-pilot-XXXXXX";
    if (!mkdtemp(folder.data())) throw std::runtime_error("can't make a folder for the progress");
    Session::homeFolder = folder;
    homeIsOurs = true;
}

}  // namespace

void Session::Start() {
    if (started) return;
    started = true;
    if (homeFolder.empty()) MakeOwnHome();
    Files::SetHomeFolder(homeFolder);
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    Stage::UseFrameClock();
    if (!Stage::Open("Ridgeburn", width, height)) throw std::runtime_error(Stage::Problem());
    Main::ticked.Add([] { ++ticks; });
    Preloader::Start();
}

bool Session::HasStarted() {
    return started;
}

void Session::End() {
    if (started) Stage::Close();
    if (homeIsOurs) std::filesystem::remove_all(homeFolder);
}

void Session::PassFrame() {
    Start();
    Stage::RunFrame(pictureWanted);
    for (const auto& action : std::exchange(afterNextFrame, {})) action();
}

void Session::AfterNextFrame(std::function<void()> action) {
    afterNextFrame.push_back(std::move(action));
}

int Session::TicksPassed() {
    return ticks;
}
