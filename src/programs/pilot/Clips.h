// What a script can know of the display tree. It names a clip by the end of its path: buttonYes, or
// Editor_ModalBox.buttonYes. Of several, the frontmost that is seen counts.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "core/Point.h"

// Places are in pixels of the window.
struct ShownText {
    Point place;
    std::string text;
};

// The middle of a clip that is seen.
std::optional<Point> PlaceOfClip(const std::string& name);

std::vector<ShownText> TextsOfClips();
