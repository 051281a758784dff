// How the game is played: three pictures to a page, each with a word and two lines below it.
#pragma once

class Canvas;

namespace HelpPages {

constexpr int count = 2;

// About its middle.
void Draw(Canvas& canvas, int page);

}  // namespace HelpPages
