#include "UIPackage/screens/matches/UI_MatchComplete.h"

#include <algorithm>

#include "UIPackage/UIX.h"
#include "level/Levels.h"
#include "shell/Game.h"

namespace {

constexpr int levelsInCup = 3, starsInLevel = 5, cupsOnPage = 4;

constexpr struct {
    const char *title, *hint;
} cups[] = {
    {"BRONZE CUP COMPLETE", "GET 10 STARS TO UNLOCK SILVER CUP"},
    {"SILVER CUP COMPLETE", "GET 10 STARS TO UNLOCK GOLD CUP"},
    {"GOLD CUP COMPLETE", "GET 10 STARS TO WIN THE GOLD CUP"},
};

int CurrentCup() {
    const int cup = Levels::currentIndex / levelsInCup;
    return cup > 0 && cup < std::ssize(cups) ? cup : 0;
}

}  // namespace

void UI_MatchComplete::InitScreen() {
    PlayMenuMusic();
    StartPage();
    AddScreenButton("buttonPlay", "shop");

    const int cup = CurrentCup();
    int stars = 0;
    for (int box = 0; box < levelsInCup; ++box) stars += FillLevel(box, cup * levelsInCup + box);
    for (int i = 1; i <= cupsOnPage; ++i) {
        SetFrame(Numbered("cup", i), cup);
        Show(Numbered("cup", i), Game::newMatchUnlocked && !Game::newMatchFailedToUnlock);
    }
    if (Game::newMatchUnlocked) {
        Write("text2", cups[cup].title);
        Show("text3", Levels::currentIndex != std::ssize(Levels::list) - 1);
    }
    if (Game::newMatchFailedToUnlock) {
        Write("text1", "CUP NOT COMPLETED");
        Write("text2", cups[cup].hint);
        Show("text3", false);
    }
    Write("text4", "STARS: " + std::to_string(stars) + "/" + std::to_string(levelsInCup * starsInLevel));

    for (int line = 0; line < 4; ++line)
        pageInst->gameObjects.AddInstance(Child(Numbered("text", line + 1)))
            .InitTeletype(UIX_GameObj::EDGE_NONE, line);
    pageInst->gameObjects.Update();
}

int UI_MatchComplete::FillLevel(int box, int levelIndex) {
    const std::string name = Numbered("level", box + 1);
    const Level* level = Levels::GetLevel(levelIndex);
    Show(name, level != nullptr);
    SetFrame(name + ".bg", levelIndex);
    Show(name + ".newicon", false);
    Show(name + ".lock", false);
    // The rating is the best place, 0 for a win and huge while there is none.
    const int stars = level ? starsInLevel - std::clamp(level->rating, 0, starsInLevel) : 0;
    for (int star = 1; star <= starsInLevel; ++star)
        SetFrame(Numbered(name + ".star", star), star <= stars ? 1 : 0);
    return stars;
}
