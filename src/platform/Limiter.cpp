#include "platform/Limiter.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr float ceiling = 0.95f;

// By which factor a frame may differ from the next: 6 dB down in 8 ms, and up again in 200. That bends no
// wave, and what was loud enough to need it covers it.
constexpr float fall = 1 + 1 / 500.f, rise = 1 + 1 / 12700.f;

}  // namespace

void Limiter::Apply(std::span<float> stereo) {
    std::array<float, 2048> wanted;
    while (!stereo.empty()) {
        const std::span<float> part = stereo.first(std::min(stereo.size(), 2 * wanted.size()));
        float next = 1;
        for (size_t i = part.size() / 2; i-- > 0;) {
            const float peak = std::max({std::abs(part[2 * i]), std::abs(part[2 * i + 1]), ceiling});
            wanted[i] = next = std::min(next * fall, ceiling / peak);
        }
        for (size_t i = 0; i < part.size() / 2; ++i) {
            gain = std::min(gain * rise, wanted[i]);
            part[2 * i] *= gain;
            part[2 * i + 1] *= gain;
        }
        stereo = stereo.subspan(part.size());
    }
}
