/*
 * Keeps the table that turns a frame number into the function that paints that page's background,
 * and clips the canvas to the page before calling it.
 */
#include "art/menus/Posters.h"

#include <iterator>

#include "platform/Canvas.h"

namespace {

// The place in this list is the frame number, 0 to 22, so a new poster goes at the end.
constexpr void (*posters[])(Canvas&){
    Posters::DrawTitle,     Posters::DrawStageChoice, Posters::DrawResult,     Posters::DrawGarage,
    Posters::DrawPractice,  Posters::DrawEndOfRun,    Posters::DrawHelp,       Posters::DrawCredits,
    Posters::DrawControls,  Posters::DrawQuestion,    Posters::DrawHighScores, Posters::DrawDifficulty,
    Posters::DrawLanguages, Posters::DrawGifts,       Posters::DrawBikeChoice, Posters::DrawUnlocked,
    Posters::DrawBlast,     Posters::DrawMatchChoice, Posters::DrawPodium,     Posters::DrawAwards,
    Posters::DrawStats,     Posters::DrawRunExplorer, Posters::DrawDefeat};

}  // namespace

int Posters::Count() {
    return int(std::size(posters));
}

void Posters::Draw(Canvas& canvas, int frame) {
    canvas.Rect(0, 0, width, height);
    canvas.Clip();
    posters[frame](canvas);
}
