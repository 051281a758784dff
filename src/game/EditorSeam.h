// All that the game knows of the editor. The programs that carry one put it into `editor` before start-up;
// in the others there is none, and nothing of it is linked.
#pragma once
#include <string_view>

class EditorSeam {
public:
    virtual ~EditorSeam() = default;

    // Opens on the current level, with this place of the world in the top left corner. From then on it draws
    // itself, and takes the logic ticks while the level state is the editor's.
    virtual void InitEditor(double x, double y) = 0;
    virtual void UpdateEditor() = 0;

    // Notes how the data sets stand, so that closing the window asks when any was changed and not saved. Call
    // before changing one; the editor does so itself.
    virtual void WatchChanges() = 0;

    // Turns the open editor to a page of the UI layout.
    virtual void EditPage(std::string_view pageName) = 0;

    // Where along the road the editor's camera stands.
    virtual double GetRoadCameraZ() const = 0;

    inline static EditorSeam* editor = nullptr;
};
