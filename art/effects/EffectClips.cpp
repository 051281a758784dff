#include "art/Clip.h"

std::span<const Clip> EffectClips() {
    return {};
}
