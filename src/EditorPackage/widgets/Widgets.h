// What all widgets of the editor are made with. Their art is in art/display/editor/.
#pragma once
#include <functional>
#include <string_view>

#include "platform/display/TextField.h"

class Widgets {
public:
    using Action = std::function<void()>;

    static constexpr uint32_t ground = 0x1a0f2b;  // behind the panels

    // A clip of the library. Its field "displayText", if there is a caption for it, lets the mouse through.
    static ClipPtr Create(std::string_view art, std::string_view caption = "");

    // A veil over all that the parent holds. Neither the mouse nor a key passes through it.
    static ClipPtr AddCover(DisplayClip& parent, const Rectangle& area, uint32_t colour, double alpha);

    // Clicks on the clip stay there, so that they don't edit the level too. The second also keeps moves.
    static void StopClicks(DisplayClip& clip);
    static void StopMouse(DisplayClip& clip);

    // The kinds of button: silent; with the click's sound; with sound and three frames.
    static void OnClick(const ClipPtr& button, Action action);
    static void AddClickButton(const ClipPtr& button, Action action, Action left = {});
    static void AddFrameButton(const ClipPtr& button, Action action);
};
