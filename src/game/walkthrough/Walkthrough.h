// The viewer of walkthroughs has a screen for each level. On it the level holds still with its notes shown,
// and the camera drifts toward the pointer.
#pragma once
#include <memory>
#include <vector>

#include "core/Defs.h"

class DisplayClip;
class Image;

class WalkthroughScreen {
public:
    // Makes that level the current one.
    void MakeScreen(int levelIndex);

    // Starts the current level behind all that is in the clip, whose frames drive it from now on.
    void InitPlayback(const std::shared_ptr<DisplayClip>& clip);
    void StopPlayback();  // harmless when it has stopped

    static constexpr int screenW = Defs::displayarea_w, screenH = Defs::displayarea_h;
    static constexpr int thumbW = 60, thumbH = thumbW * screenH / screenW;

    // The clear pane through which the GPU's picture of the level shows.
    std::shared_ptr<DisplayClip> screenB;
    std::shared_ptr<Image> thumbBD;  // a small picture of the level, once somebody has made one

private:
    static void UpdatePlayback();

    std::weak_ptr<DisplayClip> titleClip;
    int frameListener = 0;
};

class Walkthrough {
public:
    // Both list a new screen for each level. The first makes them all, and leaves the last level current; the
    // second makes only the current level's.
    static void InitScreens();
    static void InitScreen();

    // None outside the viewer.
    static WalkthroughScreen* GetCurrentScreen();

    inline static std::vector<WalkthroughScreen> walkthroughScreens;
};
