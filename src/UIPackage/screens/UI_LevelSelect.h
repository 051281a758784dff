// The twelve stages: which are open, how well the player did there, and the way into the next race.
#pragma once
#include "UIPackage/UIScreenInstance.h"

class Level;

class UI_LevelSelect : public UIScreenInstance {
public:
    void InitScreen() override;

private:
    void UIX_InitPage();
    void UIX_PopulatePage();
    void FillIcon(int levelIndex);
    void ShowWayAhead();

public:
    // Dormant: nothing in the game calls these.
    //
    // Lights the markers along the way that the run has taken, a step a call. As the page's preUpdateFunction
    // it ends by itself.
    void Update();

    // For buttons that turn to another mission.
    void UIX_PrevPageClicked() { TurnPage(-1); }
    void UIX_NextPageClicked() { TurnPage(1); }

    // The number behind the name of the level's last CarStartPoint; 0 when it has none.
    static int GetLevelCarIndex(const Level& level);

private:
    void TurnPage(int step);
    void LightMarker(std::string_view markers, double share);

    // How far the way is lit.
    size_t currentPathNode = 0;  // stages of the run that are done
    int currentNode = 0;
    double nodeMoveTimer = 0;  // from 0 to 1 along a stage
    int pauseTimer = 0;        // calls that are left at the end of one
};
