// Two small modes by which another part of the editor lets the user click one line or one object. The panel
// stays open meanwhile. A change of mode by a key ends the pick without an answer.
#pragma once
#include <functional>
#include <string_view>

#include "EditorPackage/shell/EditMode_Base.h"

class EditMode_PickLineForLink : public EditMode_Base {
public:
    // Enters this mode. At the next press the callback gets the line, or none; then the mode from before is
    // back.
    void Pick(std::string_view cursorText, std::function<void(const EdLinePtr&)> callback);

    void EnterMode() override;
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseMove(const EdMouseEvent& event) override;
    void Render() override;
    std::string GetHudName() const override { return "Pick A Line For Linkage"; }
    void AfterUndo() override { hoveredLine = nullptr; }

private:
    std::function<void(const EdLinePtr&)> returnFunction;
    EdLinePtr hoveredLine;
};

class EditMode_PickPieceForLink : public EditMode_Base {
public:
    // The same for an object.
    void Pick(std::string_view cursorText, std::function<void(const EdObjPtr&)> callback);

    void EnterMode() override;
    void OnMouseDown(const EdMouseEvent& event) override;
    void OnMouseMove(const EdMouseEvent& event) override;
    void Render() override;
    std::string GetHudName() const override { return "Pick A Piece For Linkage"; }
    int RenderHud(int x, int y) override;
    void AfterUndo() override { hoveredObj = nullptr; }

private:
    std::function<void(const EdObjPtr&)> returnFunction;
    EdObjPtr hoveredObj;
};
