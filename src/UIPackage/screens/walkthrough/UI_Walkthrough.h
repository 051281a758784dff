// The first screen of the viewer of walkthroughs: the levels, nine to a page.
#pragma once
#include <vector>

#include "UIPackage/UIScreenInstance.h"

struct DisplayEvent;

class UI_Walkthrough : public UIScreenInstance {
public:
    void InitScreen() override;
    void ExitScreen() override;

    static constexpr int numPages = 4, numPerPage = 9;

private:
    void InitPage();
    void PopulatePage();
    void TurnPage(int step);
    void PrevPageClicked() { TurnPage(-1); }
    void NextPageClicked() { TurnPage(1); }
    void levelHovered(DisplayEvent& event);
    void ShowLevelName(int levelIndex);

    std::vector<std::shared_ptr<DisplayClip>> icons;
    int selectedLevel = 0;

public:
    // Dormant: nothing in the game calls these.
    //
    // Offers the levels' thumbnails to be saved, one after the other, until one is missing or isn't saved.
    static void SaveScreenshots() { SaveScreenshot(0); }

    // Listeners for a picture of a level that carries its index: clip.State<ScreenPicture>().
    struct ScreenPicture {
        int screenIndex = 0;
    };
    void ScreenOver(DisplayEvent& event);
    static void ScreenClicked(DisplayEvent& event);

private:
    static void SaveScreenshot(int currentScreenshot);
};
