#include "art/menus/options/HelpPages.h"

#include <array>

#include "art/Figures.h"
#include "art/menus/Panels.h"
#include "art/menus/PosterBrushes.h"
#include "art/menus/Vista.h"

using namespace PosterBrushes;

namespace {

void Road(Canvas& canvas, int stage, double swing) {
    canvas.Save();
    canvas.Translate(0, -14);
    Vista::DrawBackdrop(canvas, stages[size_t(stage)], 420, 0.53);
    Vista::DrawRoad(canvas, stages[size_t(stage)].place,
                    {.end = swing, .swing = -swing, .width = 330, .bottom = 120});
    canvas.Restore();
}

void Steer(Canvas& canvas) {
    Road(canvas, 0, 60);
    BikeAt(canvas, {-34, 88}, {.lean = 0.8, .turn = 10, .scale = 92});
}

void Nitro(Canvas& canvas) {
    Road(canvas, 4, 0);
    for (int i = 0; i < 14; ++i) {
        canvas.Save();
        canvas.Rotate(i * 0.449 + 0.2);
        Brushes::Shape(canvas, {{64 + i % 3 * 12.0, 0}, {170, -6}, {170, 6}},
                       i % 2 ? Palette::skyBlue : Palette::paper);
        canvas.Restore();
    }
    BikeAt(canvas, {-24, 86}, {.tuck = 1, .wheelie = 22, .turn = 32, .scale = 84});
}

void Overtake(Canvas& canvas) {
    Road(canvas, 1, -30);
    BikeAt(canvas, {-14, 22}, {.paint = Palette::bikePaints[3], .scale = 34, .line = 1.3});
    BikeAt(canvas, {-52, 58}, {.turn = 8, .paint = Palette::bikePaints[1], .scale = 62, .line = 1.1});
    BikeAt(canvas, {46, 90}, {.lean = -0.3, .tuck = 0.6, .turn = -10, .scale = 88});
}

void Qualify(Canvas& canvas) {
    Spotlight(canvas, 0x7a4ad0);
    for (const auto& [x, high, place] :
         {std::tuple{-72.0, 58.0, "2"}, {60.0, 44.0, "3"}, {-6.0, 78.0, "1"}}) {
        Figures::Box(canvas, x - 33, 100 - high, 66, high, Palette::paper, 2.5);
        Brushes::Write(canvas, Brushes::DisplayFont(), place, x - 3, 132 - high,
                       {.size = 34, .colour = Palette::ink, .align = Brushes::Align::Centre});
    }
    canvas.Translate(-6, -28);
    canvas.Scale(0.56, 0.56);
    Panels::DrawTrophy(canvas, 0);
}

void Spend(Canvas& canvas) {
    Spotlight(canvas, 0x35b08a);
    for (int mark = 0; mark < 10; ++mark) {
        canvas.Save();
        canvas.Translate(-76 + mark * 16, 70);
        Panels::DrawUpgradeMark(canvas, mark < 6 ? 1 : 0);
        canvas.Restore();
    }
    BikeAt(canvas, {0, 42}, {.tuck = 1, .turn = 82, .pivot = 0.7, .scale = 76});
    Brushes::Disc(canvas, 76, -60, 24, Palette::gold, 2.5);
    Brushes::Write(canvas, Brushes::DisplayFont(), "$", 74, -47,
                   {.size = 38, .colour = Palette::ink, .align = Brushes::Align::Centre});
}

void Choose(Canvas& canvas) {
    Road(canvas, 8, 0);
    for (const double side : {-1, 1}) {
        canvas.Save();
        canvas.Translate(side * 62 + 4, -36);
        canvas.Rotate(-side * 0.6);
        canvas.Scale(-side * 26, 26);
        Brushes::Shape(canvas, {{-1.1, 0}, {0, -1}, {0, -0.4}, {1.1, -0.4}, {1.1, 0.4}, {0, 0.4}, {0, 1}},
                       side < 0 ? Palette::skyBlue : Palette::gold, 0.12);
        canvas.Restore();
    }
    BikeAt(canvas, {0, 90}, {.scale = 84});
}

constexpr struct {
    void (*draw)(Canvas&);
    std::string_view word;
    std::array<std::string_view, 2> lines;
} lessons[HelpPages::count][3] = {
    {{Steer, "STEER", {"LEAN INTO THE BENDS", "AND KEEP OFF THE VERGE"}},
     {Nitro, "NITRO", {"FILL THE GAUGE,", "THEN LET IT BURN"}},
     {Overtake, "OVERTAKE", {"PASS THE RIVALS", "WITHOUT TOUCHING THEM"}}},
    {{Qualify, "QUALIFY", {"THE FIRST THREE PLACES", "OPEN THE NEXT STAGE"}},
     {Spend, "UPGRADE", {"PRIZES BUY SPEED,", "TURBO AND HANDLING"}},
     {Choose, "CHOOSE", {"FINISH LEFT OR RIGHT", "TO PICK THE NEXT ROAD"}}},
};

}  // namespace

void HelpPages::Draw(Canvas& canvas, int page) {
    constexpr double width = 228, height = 320, pitch = 246;
    for (int i = 0; i < 3; ++i) {
        const auto& lesson = lessons[page][i];
        canvas.Save();
        canvas.Translate((i - 1) * pitch, 0);
        Window(canvas, width, height, [&] {
            canvas.Save();
            canvas.Translate(7, -56);
            lesson.draw(canvas);
            canvas.Restore();
            Figures::Box(canvas, -width, 44, width * 2, height, Palette::ink);
        });
        Brushes::Write(canvas, Brushes::DisplayFont(), lesson.word, -12, 84,
                       {.size = 32, .colour = Palette::gold, .align = Brushes::Align::Centre});
        for (size_t line = 0; line < lesson.lines.size(); ++line)
            Brushes::Write(canvas, Brushes::LabelFont(), lesson.lines[line], -14 - double(line) * 3,
                           114 + double(line) * 24,
                           {.size = 20, .align = Brushes::Align::Centre, .spacing = 0.4});
        canvas.Restore();
    }
}
