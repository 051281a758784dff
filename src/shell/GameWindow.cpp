#include "shell/GameWindow.h"

#include <cstdio>

#include "platform/Stage.h"
#include "shell/Preloader.h"

int GameWindow::Run(int width, int height, double largestZoom) {
    if (!Stage::Open("Ridgeburn", width, height, largestZoom)) {
        std::fprintf(stderr, "Ridgeburn can't open its window: %s\n", Stage::Problem().c_str());
        return 1;
    }
    Preloader::Start();
    Stage::Run();
    Stage::Close();
    return 0;
}
