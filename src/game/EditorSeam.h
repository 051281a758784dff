// All that the game knows of the editor. The programs that carry one put it into `editor` before start-up;
// in the others there is none, and nothing of it is linked.
#pragma once

class EditorSeam {
public:
    virtual ~EditorSeam() = default;

    // The level editor: opens over the current level, then takes the logic ticks and draws the frames while
    // the level is in the editor state.
    virtual void OpenLevelEditor() = 0;
    virtual void Update() = 0;
    virtual void Render() = 0;

    // Where along the road the editor's camera stands.
    virtual double GetRoadCameraZ() const = 0;

    inline static EditorSeam* editor = nullptr;
};
