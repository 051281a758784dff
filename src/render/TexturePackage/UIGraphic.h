// A drawing that a component of the UI layout shows.
#pragma once
#include <string>

struct UIGraphic {
    std::string clipName;
    int uiPage = 0;  // 1 for what the race shows
};
