#include "art/places/Clouds.h"

std::span<const Picture> Clouds::Pictures() {
    return {};
}
