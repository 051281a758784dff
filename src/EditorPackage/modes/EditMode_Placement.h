// A simple placer that no key leads to: each click stamps the shell's pieces into the level, and with 1 held
// snaps them to the corners of their neighbours. P takes the piece under the mouse.
#pragma once
#include "EditorPackage/modes/ModeTools.h"
#include "EditorPackage/shell/EditMode_Base.h"

class EditMode_Placement : public EditMode_Base {
public:
    void EnterMode() override {}
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseUp(const EdMouseEvent&) override {}
    void OnMouseMove(const EdMouseEvent&) override {}
    void OnMouseWheel(int delta) override;
    void Update() override;
    void Render() override;
    std::string GetHudName() const override { return "Placement"; }
    int RenderHud(int x, int y) override;

private:
    void PickPiece() const;

    UndoGesture turning;
};
