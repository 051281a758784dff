// The road editor has no entities on layers: the first four rows of the panel switch parts of its view.
#pragma once
#include "EditorPackage/widgets/EditorLayers.h"

struct RoadLayers {
    static bool ShowGuides() { return EditorLayers::IsVisible(0); }
    static bool ShowPreview() { return EditorLayers::IsVisible(1); }
    static bool ShowKeyHelp() { return EditorLayers::IsVisible(2); }
    static bool ShowSelection() { return EditorLayers::IsVisible(3); }  // else the map
};
