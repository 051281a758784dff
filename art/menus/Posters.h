// The pictures that fill the whole screen behind the menu pages, and the riders before them.
#pragma once
#include <string_view>

class Canvas;

namespace Posters {

constexpr double width = 800, height = 512;

// Every page's background, one a frame.
int Count();
void Draw(Canvas& canvas, int frame);

// Those who come in when a page opens, one a frame. The origin is the point out of which they grow.
int CountRiders();
void DrawRider(Canvas& canvas, int frame);

// Where the title's road begins, and the origin of its rider.
constexpr double horizonX = 556, horizonY = 300;

void DrawTitle(Canvas& canvas);
void DrawStageChoice(Canvas& canvas);
void DrawResult(Canvas& canvas);
void DrawStands(Canvas& canvas);  // the same without its ground and heading
void DrawDefeat(Canvas& canvas);  // behind a lost race
void DrawEmptyStands(Canvas& canvas);
void DrawGarage(Canvas& canvas);
void DrawPractice(Canvas& canvas);
void DrawEndOfRun(Canvas& canvas);
void DrawAwards(Canvas& canvas);
void DrawStats(Canvas& canvas);  // the frame after the awards
void DrawCredits(Canvas& canvas);
void DrawControls(Canvas& canvas);
// With what the arrows to the sides do, and the two keys that each game has for itself.
struct KeyUse {
    std::string_view key;
    const char* use;
};
void DrawControlsWith(Canvas& canvas, const char* leftAndRight, const KeyUse& action, const KeyUse& other);
void DrawQuestion(Canvas& canvas);
void DrawHighScores(Canvas& canvas);
void DrawDifficulty(Canvas& canvas);
void DrawLanguages(Canvas& canvas);
void DrawGifts(Canvas& canvas);
void DrawBikeChoice(Canvas& canvas);
void DrawUnlocked(Canvas& canvas);
void DrawBlast(Canvas& canvas);
void DrawMatchChoice(Canvas& canvas);
void DrawPodium(Canvas& canvas);
void DrawHelp(Canvas& canvas);
void DrawRunExplorer(Canvas& canvas);

}  // namespace Posters
