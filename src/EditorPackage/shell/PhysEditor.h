// The shell of the editor: opens over the running game, keeps the modes, and hands every tick, frame and
// mouse event to the one that is current. A mode includes this header and reaches the whole shell as
// PhysEditor; the bases are its subjects, each with a header of its own.
#pragma once
#include <memory>
#include <vector>

#include "EditorPackage/shell/EditMode_Base.h"
#include "EditorPackage/shell/EditorHud.h"
#include "EditorPackage/shell/EditorLevel.h"
#include "EditorPackage/shell/EditorPieces.h"
#include "EditorPackage/shell/EditorSaving.h"
#include "EditorPackage/shell/EditorUndo.h"
#include "EditorPackage/shell/SharedModeState.h"
#include "EditorPackage/view/EdEntity.h"
#include "EditorPackage/view/EditorDrawing.h"
#include "EditorPackage/view/EditorScene.h"
#include "EditorPackage/view/EditorView.h"
#include "EditorPackage/widgets/EditParamUI/EditParams.h"
#include "EditorPackage/widgets/Menu/MenuBar.h"
#include "shell/KeyReader.h"

class EditMode_Adjust;
class EditMode_Joints;
class EditMode_Library;
class EditMode_Lines;
class EditMode_Map;
class EditMode_Markers;
class EditMode_Multi;
class EditMode_ObjCol;
class EditMode_PickLineForLink;
class EditMode_PickPieceForLink;
class EditMode_Placement;
class EditMode_Road;
class EditMode_UI;
class EditMode_UILibrary;

class PhysEditor : public EditorView,
                   public EditorDrawing,
                   public EditorScene,
                   public EditorLevel,
                   public EditorPieces,
                   public EditorHud,
                   public EditorUndo,
                   public EditorSaving {
public:
    // Lets the game open the editor. The programs that carry it call this before start-up.
    static void Install();

    // Opens on the game's current level, with this place of the world in the top left corner.
    static void InitEditor(double x, double y);
    static void CloseEditor();
    static bool IsOpen() { return editorClip != nullptr; }

    static void UpdateEditor();  // one logic tick: the keys of all modes, then the mode's own

    // Leaves the current mode, also for itself. A number without a mode gives one that does nothing.
    static void SetEditMode(int mode, bool clearPanel = true);
    // Closes the parameter panel, which takes over what is being typed, and forgets all keys.
    static void ClearEditorMode();
    static std::vector<EditMode_Base*> GetModes();
    // The current one. While something is picked for a link, the one that asked for it.
    static int GetEditingMode();

    // Makes a level current, for the game too. The mode is left before; it, or another, is entered after.
    static void GoToLevel(int index, int mode = editMode);

    // Where the parameter panel stands.
    static double GetListBoxXpos() { return editMode == editMode_Road ? 0 : Defs::editor_x; }

    static constexpr int editMode_Placement = 0, editMode_Library = 1, editMode_Commands1 = 4,
                         editMode_Adjust = 5, editMode_Lines = 6, editMode_Joints = 7,
                         editMode_GridCommands = 8, editMode_ObjCol = 9, editMode_Map = 10,
                         editMode_PickPieceForLink = 11, editMode_PickLineForLink = 12, editMode_Multi = 13,
                         editMode_UI = 14, editMode_UILibrary = 15, editMode_Markers = 16, editMode_Road = 17;
    inline static int editMode = 0;
    inline static int oldEditMode = 0;                         // to which a pick returns
    inline static EditMode_Base* currentModeObject = nullptr;  // none while the editor is closed

    // There from the first opening on.
    inline static EditMode_Library* editModeObj_Library = nullptr;
    inline static EditMode_Placement* editModeObj_Placement = nullptr;
    inline static EditMode_Adjust* editModeObj_Adjust = nullptr;
    inline static EditMode_Markers* editModeObj_Markers = nullptr;
    inline static EditMode_Lines* editModeObj_Lines = nullptr;
    inline static EditMode_Map* editModeObj_Map = nullptr;
    inline static EditMode_Joints* editModeObj_Joints = nullptr;
    inline static EditMode_ObjCol* editModeObj_ObjCol = nullptr;
    inline static EditMode_PickPieceForLink* editModeObj_PickPieceForLink = nullptr;
    inline static EditMode_PickLineForLink* editModeObj_PickLineForLink = nullptr;
    inline static EditMode_Multi* editModeObj_Multi = nullptr;
    inline static EditMode_UI* editModeObj_UI = nullptr;
    inline static EditMode_UILibrary* editModeObj_UILibrary = nullptr;
    inline static EditMode_Road* editModeObj_Road = nullptr;

    inline static int updateTimer = 0;  // ticks since the opening

    // Made anew at every opening. Whatever is added to the clip is measured in the view's pixels.
    inline static ClipPtr editorClip;
    inline static std::unique_ptr<MenuBar> menuBar;

private:
    static void InitEditorOnce();
    static void BuildDisplay();
    static void AddGlobalMenu();
    static void OnEnterFrame(DisplayEvent&);
    static void RenderEditor();
};
