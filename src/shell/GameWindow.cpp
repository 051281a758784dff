#include "shell/GameWindow.h"

#include <cstdio>
#include <stdexcept>

#include "game/SaveData.h"
#include "platform/Files.h"
#include "platform/SoundDevice.h"
#include "platform/Stage.h"
#include "shell/Preloader.h"

int GameWindow::Run(int width, int height, double largestZoom) {
    try {
        if (!SaveData::Claim())
            throw std::runtime_error("another one is running with the progress in " + Files::HomeFolder());
        if (!Stage::Open("Ridgeburn", width, height, largestZoom)) throw std::runtime_error(Stage::Problem());
        Preloader::Start();
        Stage::Run();
        SoundDevice::Close();
        Stage::Close();
        return 0;
    } catch (const std::exception& problem) {
        std::fprintf(stderr, "Ridgeburn has to stop: %s\n", problem.what());
        return 1;
    }
}
