// What the filters of clips do to pixels.
#pragma once
#include "platform/display/DisplayClip.h"

void ApplyFilter(ClipFilter filter, Image& image);
