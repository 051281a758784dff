// The screens of the game by name, and the way from one to the next.
//
// Every entry makes a new screen object. A screen with a page fades out before it is left, and the next page
// fades in; all others swap at once. UI also makes buttons and dialogs of clips: see clips/.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>

#include "UIPackage/UIScreenInstance.h"
#include "UIPackage/clips/ClipButtons.h"
#include "UIPackage/clips/ClipDialogs.h"
#include "UIPackage/clips/ClipMuteButtons.h"

struct UIScreen {
    std::string_view name;
    std::unique_ptr<UIScreenInstance> (*theClass)();
    std::string_view page = "";
};

class UI : public ClipButtons, public ClipMuteButtons, public ClipDialogs {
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

    // A new screen that has started, but is neither the current one nor on the stage.
    static std::unique_ptr<UIScreenInstance> TransitionMakeInstance(std::string_view screenName);

    // Stops the current screen and takes its clip off the stage. It stays the current one.
    static void StopCurrent();
    // Stops a clip, and stops and takes out all clips within it. Text fields and simple buttons stay.
    static void StopAllClips(DisplayClip& clip);

    static const std::span<const UIScreen> screenTemplates;

    // None before the first screen and while the next one is made.
    inline static std::unique_ptr<UIScreenInstance> currentScreen;
    inline static std::string currentScreenName;  // of the screen that was made last
    inline static std::string returnScreenName;

    // While set, screens without a page are left with a wipe from the old picture to the new one.
    inline static bool useFullTransition = false;
    inline static bool isInTransition = false;  // the wipe is playing

    // Dormant: nothing in the game calls these.
    //
    // These two leave the current screen for none, and call when it has gone.
    using Completion = std::function<void()>;
    static void StartTransition(std::nullopt_t, Completion gone);
    static void StartTransitionImmediate(std::nullopt_t, Completion gone);

    // Asks for the screen in the clip's fourth frame from now. Nothing happens while another such wait runs.
    static void WaitAndStartTransition(const ClipPtr& clip, std::string_view screenName);

    // A second screen in front of the current one.
    static void StartOverlay(std::string_view screenName);
    static void RemoveOverlay();

    // Remember a clip as the one of the screen that was made last, and forget it. Both hand it back.
    static ClipPtr AddScreen(const ClipPtr& clip);
    static ClipPtr RemoveScreen(const ClipPtr& clip);
    inline static WeakClip lastScreenClip;

    // For the options button of a score panel that is a clip. There are no options: it prints a debug line.
    static void Generic_OptionsClicked(DisplayEvent& event);
};
