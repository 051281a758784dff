// The eight layers by which parts of a level are hidden or locked while the rest is worked on, and the panel
// that switches them. Layers count from 0 here and from 1 in the parameter "editor_layer".
#pragma once
#include <array>
#include <string>

#include "platform/display/DisplayClip.h"

struct EditorLayer {
    void UpdateUI() const;

    std::string name;
    bool visible = true;
    bool locked = false;
    bool active = false;  // new entities go here
    ClipPtr clip;
};

class EditorLayers {
public:
    static void InitOnce();

    static const ClipPtr& GetContainer() { return layersClip; }
    static void ToggleUIVisibility() { layersClip->visible = !layersClip->visible; }
    static void UpdateUI();  // the changes below show only after it

    static void ToggleVisibility(int index) { Get(index).visible = !IsVisible(index); }
    static void ToggleLocked(int index) { Get(index).locked = !IsLocked(index); }
    static void SetActive(int index);  // and no other

    static int GetActive();  // from 1, as the parameter has it; 0 when there is none
    static bool IsVisible(int index) { return Get(index).visible; }
    static bool IsLocked(int index) { return Get(index).locked; }
    static bool CanSelect(int index) { return IsVisible(index) && !IsLocked(index); }

private:
    static EditorLayer& Get(int index);  // beyond the ends: the first or the last

    inline static std::array<EditorLayer, 8> layers;
    inline static ClipPtr layersClip;

public:
    // Dormant: nothing in the game calls these.
    static void ToggleActive(int index) { Get(index).active = !Get(index).active; }
    static const std::string& GetName(int index) { return Get(index).name; }
};
