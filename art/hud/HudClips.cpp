#include "art/Clip.h"

std::span<const Clip> HudClips() {
    return {};
}
