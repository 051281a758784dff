#include "art/Clip.h"

std::span<const Clip> MenuClips() {
    return {};
}
