/*
 * Builds the panel of layer switches and keeps its crosses in step with the state of the layers. A
 * click changes the shared array and then redraws all rows. InitOnce has to run before UpdateUI,
 * which reaches into the clip of each layer.
 */
#include "EditorPackage/widgets/EditorLayers.h"

#include <algorithm>

#include "EditorPackage/widgets/Widgets.h"

namespace {

constexpr double rowStep = 20;

void AddSwitch(const ClipPtr& button, void (*change)(int index), int index) {
    Widgets::AddClickButton(button, [=] {
        change(index);
        EditorLayers::UpdateUI();
    });
}

}  // namespace

void EditorLayer::UpdateUI() const {
    clip->Child("buttonVisible.cross")->visible = !visible;
    // This cross shows while the layer is not locked: a cross means that the named state is off.
    clip->Child("buttonLocked.cross")->visible = !locked;
    clip->Child("buttonSelected.cross")->visible = !active;
}

void EditorLayers::InitOnce() {
    layersClip = DisplayClip::Make("layersClip");
    Widgets::StopMouse(*layersClip);
    for (int i = 0; i < int(layers.size()); ++i) {
        const std::string number = std::to_string(i + 1);
        const ClipPtr row = layersClip->AddChild(Widgets::Create("Editor_EditItem_Layer", "LAYER " + number));
        row->y = rowStep * i;
        AddSwitch(row->Child("buttonVisible"), ToggleVisibility, i);
        AddSwitch(row->Child("buttonLocked"), ToggleLocked, i);
        AddSwitch(row->Child("buttonSelected"), SetActive, i);
        Get(i) = {.name = "Layer " + number, .clip = row};
    }
    // Comes after the loop, because each row's assignment resets its layer to inactive.
    SetActive(0);
    UpdateUI();
}

void EditorLayers::UpdateUI() {
    for (const EditorLayer& layer : layers) layer.UpdateUI();
}

void EditorLayers::SetActive(int index) {
    // Get clamps the index, so exactly one layer ends up active; an index of 12 picks the last.
    for (EditorLayer& layer : layers) layer.active = &layer == &Get(index);
}

int EditorLayers::GetActive() {
    const auto found = std::ranges::find(layers, true, &EditorLayer::active);
    return found == layers.end() ? 0 : int(found - layers.begin()) + 1;
}

EditorLayer& EditorLayers::Get(int index) {
    return layers[size_t(std::clamp(index, 0, int(layers.size()) - 1))];
}
