#include "art/places/Roadside.h"

std::span<const Picture> Roadside::Pictures() {
    return {};
}
