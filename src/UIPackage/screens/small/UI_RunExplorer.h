// For developers: the runs in the run storage, to look through, to delete, and to save as the runs file.
#pragma once
#include <string>
#include <vector>

#include "UIPackage/UIScreenInstance.h"

class PlayerRecording;
struct ColorTransform;

class UI_RunExplorer : public UIScreenInstance {
public:
    void InitScreen() override;

    // As they are drawn: one for each run that has room on the page, and then their average, if that has room
    // too. None without such runs.
    std::vector<std::string> GetLines() const;

private:
    enum class Mode { AllRuns, OneLevel };

    // The first of the runs that are shown.
    std::vector<const PlayerRecording*> GetCurrentDisplayList(size_t most) const;
    void RenderLists(const ColorTransform& tint) const;

    void Refresh();
    void SaveAll() const;
    void SelectNext();
    void DeleteSelected();
    void ShowAllRuns();
    void ShowNextLevel();

    // Holds the buttons that ask the server, and gives what frees them. That may outlive the screen.
    std::function<void()> HoldButtons();

    const std::shared_ptr<bool> canPress = std::make_shared<bool>(true);
    size_t currentIndex = 0;  // in the list that is shown
    Mode mode = Mode::AllRuns;
    int levelIndex = 0;

public:
    // Dormant: nothing in the game calls these.
    //
    // For a button that stands for a touch layout.
    static void buttonLayoutPressed(int layoutIndex);
};
