#include "shell/GameWindow.h"

#include <cstdio>
#include <cstdlib>
#include <stdexcept>

#include "core/DataFiles.h"
#include "game/SaveData.h"
#include "platform/Desktop.h"
#include "platform/EmbeddedFiles.h"
#include "platform/Files.h"
#include "platform/Memory.h"
#include "platform/SoundDevice.h"
#include "platform/Stage.h"
#include "shell/Preloader.h"

namespace {

bool isRunning = false;

void TellWhyItStops(const std::string& why) {
    const std::string text = "Ridgeburn has to stop: " + why;
    std::fprintf(stderr, "%s\n", text.c_str());
    Desktop::ShowMessage(GameWindow::title, text);
}

// X11's own library ends the program when the screen refuses something: a graphics driver that is missing, or
// doesn't fit the system, shows itself so.
void TellOfSuddenEnd() {
    if (isRunning) TellWhyItStops("the screen or its graphics driver failed");
}

void Play(int width, int height, double largestZoom) {
    if (!SaveData::Claim())
        throw std::runtime_error("another one is running with the progress in " + Files::HomeFolder());
    StartWithLargeHeap();
    DataFiles::StartReading();  // loading the graphics driver takes half of the start
    if (!Stage::Open(GameWindow::title, width, height, largestZoom))
        throw std::runtime_error(Stage::Problem());
    Stage::SetIcon(FindFile(EmbeddedIcons(), GameWindow::icon).Text());
    Preloader::Start();
    Stage::Run();
}

}  // namespace

int GameWindow::Run(int width, int height, double largestZoom) {
    std::string problem;
    isRunning = std::atexit(TellOfSuddenEnd) == 0;
    try {
        Play(width, height, largestZoom);
    } catch (const std::exception& thrown) {
        problem = thrown.what();
    }
    SaveData::Finish();
    SoundDevice::Close();
    Stage::Close();
    DataFiles::EndReading();
    isRunning = false;
    if (problem.empty()) return 0;
    TellWhyItStops(problem);
    return 1;
}
