// The adverts for the maker's other games, from their upper left corners.
#include "art/Figures.h"
#include "art/display/game/editions/GameEmblems.h"
#include "art/menus/Buttons.h"
#include "art/menus/PosterBrushes.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"

using Brushes::Align;

namespace {

// BuildList and BuildPrequel draw their cards 10 units smaller than this, which leaves room for
// the outline and the shadow.
constexpr double boxWidth = 240, boxHeight = 230;  // of an advert on a page
constexpr Point pitch{120, 115};                   // of the pictures
// A picture takes its colour by its index, and after the seventh the colours start again.
constexpr std::array grounds{0xe8467cu, 0x2f8fd0u, 0x7a4ad0u, 0x12a6a6u, 0xff7a1cu, 0x3f5bdfu, 0xb65cffu};

// A card with rays about its middle.
void DrawCard(Canvas& canvas, const Rectangle& box, uint32_t ground) {
    // The shadow goes first, 4 units right and down, so the card leaves just its right and lower
    // edges showing.
    Figures::Box(canvas, box.x + 4, box.y + 4, box.width, box.height, Palette::ink, 2.5);
    Figures::Box(canvas, box.x, box.y, box.width, box.height, ground, 2.5);
    // The rays are cut off at the edges of the card. Without Restore that would also cut off what
    // is drawn later, such as the headings.
    canvas.Save();
    canvas.Rect(box.x, box.y, box.width, box.height);
    canvas.Clip();
    PosterBrushes::Rays(canvas, {box.x + box.width / 2, box.y + box.height / 2}, Palette::paper, 10, 0.16);
    canvas.Restore();
}

void AddPicture(DisplayClip& panel, const OtherGamesData::Game& game, int index, int columns) {
    // The index fills the rows from left to right. With 6 columns index 7 is in column 1 of row 1,
    // at {120, 115}; with 2 columns it is in column 1 of row 3, at {120, 345}.
    const ClipPtr button = panel.AddClip(game.button, index % columns * pitch.x, index / columns * pitch.y);
    // The emblem is copied because the function runs after the game has gone out of reach. The
    // frames change the size of the emblem and leave the card as it is.
    button->DrawFrames(3, [emblem = game.emblem, index](Canvas& canvas, int frame) {
        constexpr double sizes[] = {1.2, 1.35, 1.1};
        DrawCard(canvas, {4, 4, 106, 101}, grounds[size_t(index) % grounds.size()]);
        // This is about the middle of the card, whose box starts at 4, 4. The card has to be drawn
        // before it.
        canvas.Translate(57, 54);
        canvas.Scale(sizes[frame - 1], sizes[frame - 1]);
        DrawEmblem(canvas, emblem);
    });
    // The strip ends at 85 + 20 = 105, level with the foot of the card, and is as wide as the
    // card.
    const ClipPtr name = button->AddClip("nameHolder", 4, 85);
    name->AddField("nameText", {0, 0, 106, 20},
                   {&Brushes::LabelFont(), 16, Palette::paper, TextAlign::Centre}, game.display)
        ->background = Palette::ink;
}

// The number of rows follows from the length of the list of games.
void BuildPictures(DisplayClip& panel, int columns) {
    int index = 0;
    for (const OtherGamesData::Game& game : OtherGamesData::GetGamesList())
        AddPicture(panel, game, index++, columns);
}

void BuildList(DisplayClip& panel) {
    DrawCard(panel.graphics, {3, 3, boxWidth - 10, boxHeight - 10}, 0x3d2178);
    Brushes::Write(panel.graphics, Brushes::DisplayFont(), "MORE GAMES", 116, 38,
                   {.size = 28, .colour = Palette::gold, .align = Align::Centre, .ink = 2.5});
    // The list has four rows whatever the number of games, and their names are left for later. The
    // middles lie at 70, 112, 154 and 196.
    for (int i = 0; i < 4; ++i) {
        const ClipPtr row = panel.AddClip("game" + std::to_string(i + 1), 116, 70 + i * 42);
        Buttons::Draw(row->graphics, {"", 194, 31});
        // The row's origin is its middle, so the field starts at -97, half its width to the left.
        row->AddField("nameText", {-97, -17, 194, 31},
                      {&Brushes::LabelFont(), 23, Palette::ink, TextAlign::Centre});
    }
}

void BuildPrequel(DisplayClip& advert) {
    Canvas& canvas = advert.graphics;
    DrawCard(canvas, {3, 3, boxWidth - 10, boxHeight - 10}, grounds[0]);
    Brushes::Write(canvas, Brushes::DisplayFont(), "VELMARROW", 114, 42,
                   {.size = 31, .align = Align::Centre, .ink = 2.5, .drop = 2});
    Brushes::Write(canvas, Brushes::LabelFont(), "WHERE THE RACE BEGAN", 116, 208,
                   {.size = 23, .colour = Palette::gold, .align = Align::Centre, .ink = 2.2, .spacing = 1});
    // The words are written first, since the move and the scale would carry them along. At 2.1
    // times its size the emblem is about 126 units across and fits between the two lines.
    canvas.Translate(124, 118);
    canvas.Scale(2.1, 2.1);
    DrawEmblem(canvas, OtherGamesData::Emblem::Wheel);
}

const ClipBuilders panels{
    {"otherGamesClip", [](DisplayClip& panel) { BuildPictures(panel, 2); }},
    {"otherGamesClip_TitleScreen", [](DisplayClip& panel) { BuildPictures(panel, 6); }},
    {"otherGamesClip_PauseScreen", [](DisplayClip& panel) { BuildPictures(panel, 4); }},
    {"otherGamesTextClip", BuildList},
    {"PrequelAd", BuildPrequel},
};

}  // namespace
