#include "shell/GameWindow.h"

#include <cstdio>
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
    try {
        Play(width, height, largestZoom);
    } catch (const std::exception& thrown) {
        problem = std::string("Ridgeburn has to stop: ") + thrown.what();
        std::fprintf(stderr, "%s\n", problem.c_str());
    }
    SaveData::Finish();
    SoundDevice::Close();
    Stage::Close();
    if (problem.empty()) return 0;
    Desktop::ShowMessage(title, problem);
    return 1;
}
