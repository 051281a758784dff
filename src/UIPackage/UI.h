// The screens of the game by name, and the way from one to the next.
//
// Every entry makes a new screen object. A screen with a page fades out before it is left, and the next page
// fades in; all others swap at once.
#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "UIPackage/UIScreenInstance.h"

class UI {
public:
    static void InitOnce();

    // Leaves the current screen for another: at once, or when its page has faded out. The latest request
    // counts. The next screen finds the second name in `returnScreenName`, for its way back. A name that no
    // screen has leads to the title.
    static void StartTransition(std::string_view screenName, std::string_view returnName = "");
    // The same at once, without any fade.
    static void StartTransitionImmediate(std::string_view screenName, std::string_view returnName = "");

    // The page calls it when it has faded out.
    static void StartTransitionIn();

    // False for screens that aren't there (yet): buttons that lead to them stay hidden.
    static bool HasScreen(std::string_view screenName);

    // None before the first screen and while the next one is made.
    inline static std::unique_ptr<UIScreenInstance> currentScreen;
    inline static std::string currentScreenName;  // of the screen that was made last
    inline static std::string returnScreenName;
};
