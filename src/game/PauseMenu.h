// The page over a race that is held: go on, begin again or leave.
//
// While it is up the level neither moves nor draws.
#pragma once
#include <memory>

class UIX_PageInstance;

class PauseMenu {
public:
    static void Pause();
    static void Unpause();
    static bool IsPaused() { return pageInst != nullptr; }

private:
    inline static std::shared_ptr<UIX_PageInstance> pageInst;
};
