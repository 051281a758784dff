// The flags of the languages, each on a card about its middle.
#pragma once

class Canvas;

namespace Flags {

constexpr int count = 9;

// English, Spanish, German, French, Dutch, Portuguese, Turkish, Swedish, Italian.
void Draw(Canvas& canvas, int frame);

}  // namespace Flags
