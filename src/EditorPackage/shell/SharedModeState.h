// The little that the shell reads or writes of single modes. Each of these modes derives from its struct, so
// that the shell knows none of their classes.
#pragma once
#include <string>

// Of the Lines mode.
struct LineSelection {
    // Selects the first line on a visible layer whose area holds the place, or none. An "outline" and ground
    // have only their edges; what no line holds may be earth, which is that of the ground above. A path has
    // its edges, too, and goes first: most lie across something with an area.
    static void Lines_SelectLineByArea(double x, double y);
    static void ClearLineSelection() { currentLineIndex = currentPointIndex = -1; }

    inline static int currentLineIndex = -1, currentPointIndex = -1;
    inline static bool addlineActive = false;
    inline static std::string subMode = "null";
};

// Of the road editor.
struct RoadEditorCamera {
    static double GetCameraZ() { return cameraZ; }

    inline static double cameraZ = 0;
};

// What the road editor places: the library hands it over.
struct RoadPlacement {
    static void PickSinglePlacementObject(const std::string& name) { currentPlacementObject = name; }

    inline static std::string currentPlacementObject;  // the name of a definition; empty for none
};

// Of the layout editor.
struct LayoutEditorPage {
    inline static int currentPageIndex = 0;
};
