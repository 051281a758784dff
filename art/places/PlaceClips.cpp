#include "art/Clip.h"

std::span<const Clip> PlaceClips() {
    return {};
}
