// What the window shows while one screen makes room for the next.
#include "online/WholeGame.h"
#include "render/gpu.h"
#include "shell/Game.h"

namespace {

class ScreenPictures : public WholeGame {
protected:
    static bool IsBlack() {
        const Bitmap picture = Stage::Picture();
        // A pixel has four bytes. The fourth is left out of the test, so an opaque black pixel
        // still counts as black.
        for (size_t i = 0; i < picture.pixels.size(); i += 4)
            if (picture.pixels[i] || picture.pixels[i + 1] || picture.pixels[i + 2]) return false;
        return true;
    }
    static int CountBlackPictures(int frames) {
        int black = 0;
        for (int i = 0; i < frames; ++i) {
            Stage::RunFrame();
            black += IsBlack();
        }
        return black;
    }
};

}  // namespace

TEST_F(ScreenPictures, NoneIsBlackBetweenARaceAndWhatFollows) {
    Start();
    ASSERT_TRUE(Reaches("title"));
    Stage::RunFrame();
    // The repeated gamescreen covers going from one race straight into another. A race is left by
    // its own call, the other screens by a plain transition.
    for (const char* screen : {"gamescreen", "gamescreen", "levelcomplete", "gamescreen", "title"}) {
        if (UI::currentScreenName == "gamescreen")
            Game::LeaveLevel(screen);
        else
            UI::StartTransitionImmediate(screen);
        EXPECT_EQ(CountBlackPictures(5), 0) << screen;
        EXPECT_EQ(UI::currentScreenName, screen);
    }

    // With nothing to draw, all pictures must be black. This proves that the count can find black
    // ones, without which the zeros above would mean little.
    UI::StartTransitionImmediate(std::nullopt, {});  // nothing is left to show
    Stage::RunFrame();
    gpu::SetVisible(false);
    EXPECT_EQ(CountBlackPictures(3), 3);
}
