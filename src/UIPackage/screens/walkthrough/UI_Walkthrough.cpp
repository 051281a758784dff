#include "UIPackage/screens/walkthrough/UI_Walkthrough.h"

#include "LicPackage/Lic.h"
#include "UIPackage/UI.h"
#include "UIPackage/clips/Notices.h"
#include "core/Config.h"
#include "core/ScreenSize.h"
#include "core/Utils.h"
#include "game/GameVars.h"
#include "game/walkthrough/Walkthrough.h"
#include "level/Levels.h"
#include "platform/Image.h"
#include "platform/Png.h"
#include "platform/dialogs/FileDialog.h"
#include "platform/display/ClipLibrary.h"
#include "platform/display/TextField.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

constexpr Point firstIcon{145, 90}, iconPitch{150, 130};
constexpr double iconScale = 1.6, lastIconX = Defs::displayarea_w - 200;

struct LevelIcon {
    int levelID = 0;  // the level's index
};

void Watch(int levelIndex) {
    Levels::currentIndex = levelIndex;
    UI::StartTransition("walkthrough_screen");
}

// Those who look for help may see the levels that they haven't opened yet, too.
void levelPressed(DisplayEvent& event) {
    Watch(event.currentTarget->State<LevelIcon>().levelID);
}

void ShowStageCard(Canvas& picture, int levelIndex) {
    picture.Clear();
    DisplayObj* cards = GraphicObjects::GetDisplayObjByName("Menu_StageCard");
    DisplayObjFrame* card = cards ? cards->GetFrame(levelIndex) : nullptr;
    if (!card || !card->GetBitmapData()) return;
    const double scale = card->modifierOneOverScale;
    picture.DrawImage(card->GetBitmapData(),
                      {scale, 0, 0, scale, card->xoffset * scale, card->yoffset * scale});
}

void FillIcon(DisplayClip& icon, int levelIndex, const Level& level) {
    icon.State<LevelIcon>().levelID = levelIndex;
    ShowStageCard(icon.Child("picture")->graphics, levelIndex);
    icon.Field("levelNumber")->SetText(std::to_string(levelIndex + 1));
    icon.Field("textLevelCreator")->SetText(Config::usedebug ? level.creator : "");
    icon.Field("coinpercent")->SetText(std::to_string(level.totalCoins));
    icon.Child("coins")->GotoAndStop(1);
    icon.Child("gold")->GotoAndStop(1);
    icon.Child("gold")->visible = level.rating > 0;
    icon.Child("greystar")->visible = false;
    icon.Child("cup")->visible = level.hasTrophy;
    icon.Child("cup")->GotoAndStop(level.trophyIndex);
}

}  // namespace

void UI_Walkthrough::InitScreen() {
    UI::StartAddButtons();
    titleClip = ClipLibrary::Create("screen_walkthrough");
    ScreenSize::ScaleClip(*titleClip);
    Lic::MainLogoButton(titleClip->Child("mainLogo"));
    Lic::AuthorButton(titleClip->Child("quorvelBtn"));
    UI::AddAnimatedClipButton(titleClip->Child("prevPage"), [this](DisplayEvent&) { PrevPageClicked(); });
    UI::AddAnimatedClipButton(titleClip->Child("nextPage"), [this](DisplayEvent&) { NextPageClicked(); });
    InitPage();
    PopulatePage();
}

void UI_Walkthrough::ExitScreen() {
    UI::RemoveAllButtons();
}

void UI_Walkthrough::InitPage() {
    Point place = firstIcon;
    for (int i = 0; i < numPerPage; ++i) {
        const ClipPtr icon =
            icons.emplace_back(titleClip->AddChild(ClipLibrary::Create("WalkthroughLevelIcon")));
        icon->name = Numbered("icon", i + 1);
        icon->x = place.x;
        icon->y = place.y;
        icon->scaleX = icon->scaleY = iconScale;
        UI::AddAnimatedClipButton(icon, levelPressed, "",
                                  [this](DisplayEvent& event) { levelHovered(event); });
        place.x += iconPitch.x;
        if (place.x > lastIconX) place = {firstIcon.x, place.y + iconPitch.y};
    }
}

void UI_Walkthrough::PopulatePage() {
    const int page = GameVars::currentWalkthroughPage;
    titleClip->Child("prevPage")->visible = page != 0;
    titleClip->Child("nextPage")->visible = page != numPages - 1;
    int levelIndex = page * numPerPage;
    for (const ClipPtr& icon : icons) {
        const Level* level = Levels::GetLevel(levelIndex);
        icon->visible = level != nullptr;
        if (level) FillIcon(*icon, levelIndex, *level);
        ++levelIndex;
    }
}

void UI_Walkthrough::TurnPage(int step) {
    int& page = GameVars::currentWalkthroughPage;
    page = Utils::AddIntAndLoop(0, numPages - 1, page, step);
    PopulatePage();
}

void UI_Walkthrough::levelHovered(DisplayEvent& event) {
    selectedLevel = event.currentTarget->State<LevelIcon>().levelID;
    ShowLevelName(selectedLevel);
}

void UI_Walkthrough::ShowLevelName(int levelIndex) {
    if (const Level* level = Levels::GetLevel(levelIndex))
        titleClip->Field("textLevelName")->SetText(level->displayName);
}

void UI_Walkthrough::ScreenOver(DisplayEvent& event) {
    Levels::currentIndex = event.currentTarget->State<ScreenPicture>().screenIndex;
    ShowLevelName(Levels::currentIndex);
}

void UI_Walkthrough::ScreenClicked(DisplayEvent& event) {
    Watch(event.currentTarget->State<ScreenPicture>().screenIndex);
}

void UI_Walkthrough::SaveScreenshot(int currentScreenshot) {
    constexpr int mostScreenshots = 50;
    const auto& screens = Walkthrough::walkthroughScreens;
    if (currentScreenshot >= mostScreenshots || currentScreenshot >= std::ssize(screens)) return;
    const ImagePtr& thumbnail = screens[size_t(currentScreenshot)].thumbBD;
    if (!thumbnail) return;
    const auto SaveScreenshots_CB = [currentScreenshot](const FileChoice& choice) {
        if (choice.outcome == FileChoice::Outcome::Done) return SaveScreenshot(currentScreenshot + 1);
        Notices::ShowFailure(choice);
    };
    FileDialog::Save(Numbered("screenshot_level_", currentScreenshot + 1) + ".png",
                     EncodePng(thumbnail->ToBitmap()), SaveScreenshots_CB);
}
