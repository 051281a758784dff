#include "art/Clip.h"

std::span<const Clip> BikeClips() {
    return {};
}
