// A button of the menus' family as a clip, for UI::AddAnimatedClipButton.
#pragma once
#include <string>

#include "art/menus/Buttons.h"
#include "platform/display/DisplayClip.h"

// About its middle. It has "buttonAnimation" with its three labels, the caption in "buttonName" and, when
// asked for, a "tick" at its right end.
ClipPtr AddAnimatedButton(DisplayClip& parent, std::string name, Point middle, const Buttons::Look& look,
                          bool withTick = false);
