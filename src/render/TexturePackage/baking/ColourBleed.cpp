/*
 * Gives clear texels near the drawn ones an average of their neighbours' colours and leaves alpha
 * as it is, so that no foreign colour mixes in at the edges. BleedColours marks what has alpha as
 * Coloured, collects its rim and grows ring after ring from there.
 */
#include "render/TexturePackage/baking/ColourBleed.h"

#include <array>
#include <cstdint>
#include <vector>

#include "platform/Bitmap.h"

namespace {

constexpr int reach = 4;  // texels: as far as the blocks of a compressed page mix colours

enum State : uint8_t { Clear, Waiting, Coloured };

struct Bleeder {
    Bitmap& picture;
    std::vector<State> states;

    template <class Visit>
    void ForEachNeighbour(int texel, const Visit& visit) const {
        const int w = picture.width, h = picture.height, x = texel % w, y = texel / w;
        // Neighbours wrap round the edges: in a picture 8 wide, the left neighbour of x 0 is x 7.
        const int left = x ? x - 1 : w - 1, right = x + 1 < w ? x + 1 : 0;
        const int above = (y ? y - 1 : h - 1) * w, here = y * w, below = (y + 1 < h ? y + 1 : 0) * w;
        for (int neighbour : {above + left, above + x, above + right, here + left, here + right, below + left,
                              below + x, below + right})
            visit(neighbour);
    }

    void TakeNeighboursColour(int texel) const {
        std::array<int, 3> sum{};
        int count = 0;
        ForEachNeighbour(texel, [&](int neighbour) {
            // Waiting texels of the same ring have no colour of their own yet.
            if (states[size_t(neighbour)] != Coloured) return;
            for (size_t c = 0; c < 3; ++c) sum[c] += picture.pixels[size_t(neighbour) * 4 + c];
            ++count;
        });
        // Whole division: 200 and 101 give 150. Without a coloured neighbour nothing is written or
        // divided.
        for (size_t c = 0; c < 3 && count; ++c)
            picture.pixels[size_t(texel) * 4 + c] = uint8_t(sum[c] / count);
    }

    // The clear texels beside the given ones.
    std::vector<int> NextRing(const std::vector<int>& ring) {
        std::vector<int> next;
        for (int texel : ring)
            ForEachNeighbour(texel, [&](int neighbour) {
                if (states[size_t(neighbour)] != Clear) return;
                // Marked at once, so that a texel beside several texels of the ring is entered
                // only once.
                states[size_t(neighbour)] = Waiting;
                next.push_back(neighbour);
            });
        return next;
    }
};

}  // namespace

void BleedColours(Bitmap& picture) {
    Bleeder bleeder{picture, std::vector<State>(picture.pixels.size() / 4, Clear)};
    for (size_t i = 0; i < bleeder.states.size(); ++i)
        if (picture.pixels[i * 4 + 3]) bleeder.states[i] = Coloured;

    std::vector<int> edge;
    for (int i = 0; i < int(bleeder.states.size()); ++i) {
        if (bleeder.states[size_t(i)] != Coloured) continue;
        bool open = false;
        // Texels without a clear neighbour can't start a ring and are left out.
        bleeder.ForEachNeighbour(i, [&](int n) { open |= bleeder.states[size_t(n)] == Clear; });
        if (open) edge.push_back(i);
    }
    for (int round = 0; round < reach; ++round) {
        edge = bleeder.NextRing(edge);
        for (int texel : edge) bleeder.TakeNeighboursColour(texel);
        // Only after the whole ring has its colours, or the result would depend on the order
        // within the ring.
        for (int texel : edge) bleeder.states[size_t(texel)] = Coloured;
    }
}
