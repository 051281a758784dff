// What several modes have in common.
#pragma once
#include <cstddef>
#include <cstdint>
#include <string>

#include "core/Point.h"
#include "level/ObjParameters.h"

class EditableObjectBase;
class PhysObj;

class ModeTools {
public:
    static constexpr uint32_t viewColour = 0x445566;  // behind everything

    static void RenderLevelView();  // on the ground and the grids

    // Shows the hint at the cursor, empty for now.
    static void ShowEmptyCursorText();

    // The HUD's lines "ScrollPos: x y" and "CursorPos: x y".
    static std::string GetScrollText();
    static std::string GetCursorText(Point place);

    // At zoom 1. False for a joint that stands nowhere.
    static bool CentreViewOn(const EditableObjectBase& entity);

    // With what a new object of that definition begins: its defaults, or the model's parameters if there is
    // one, on the active layer.
    static ObjParameters GetNewParameters(const PhysObj& definition,
                                          const std::optional<ObjParameters>& model = {});

    // The next and the previous definition for each of the shell's pieces.
    static void IncCurrentPiece();
    static void DecCurrentPiece();
};

// Makes all that a held key or a drag changes one step of undo.
class UndoGesture {
public:
    // Call before every change: the first takes the snapshot, and so does the next one after U or another
    // edit.
    void BeforeChange();
    void End() { step = 0; }
    bool HasChanged() const;

private:
    size_t step = 0;  // its number in the history, counted from 1
};
