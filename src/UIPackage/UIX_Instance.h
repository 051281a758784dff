// One node of a page: a picture, a text or a button, with a place, a size and a colour of its own, and with
// the nodes below it, which move and fade with it.
//
// A page's definition consists of nodes too; a live page is a copy of them. Places are in the space of the
// parent: the design area for nodes that lie directly on the page.
#pragma once
#include <array>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/ColorTransform.h"
#include "core/Matrix3D.h"
#include "level/ObjParameters.h"

class UIX_Component;
class XmlElement;

// Keep a node beyond the call only as std::weak_ptr, from weak_from_this(): it ends with its page.
class UIX_Instance : public std::enable_shared_from_this<UIX_Instance> {
public:
    using Callback = std::function<void(UIX_Instance&)>;
    using RenderFunction = std::function<void(UIX_Instance& node, int frame, const Matrix3D& matrix,
                                              const ColorTransform& tint)>;

    UIX_Instance();

    // From and to an `instance` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;
    // All those directly below a page's or a component's element.
    static std::vector<std::shared_ptr<UIX_Instance>> ListFromXML(const XmlElement& parent);

    // Finds the component by componentName.
    void SetComponentFromName();

    // A copy for a live page, with nothing below it yet.
    std::shared_ptr<UIX_Instance> Clone() const;

    void AddChildInst(std::shared_ptr<UIX_Instance> child);
    // None when no child has that name. Of several with one name, the last.
    UIX_Instance* Child(std::string_view name) const;

    std::string GetInstanceName() const;
    void SetText(std::string_view text);
    std::string GetText() const;

    // Whose text the node shows: see textparent. None when there are not so many ancestors.
    const UIX_Instance* GetTextParent() const;
    std::string GetButtonText() const;

    void SetColorInt(int red, int green, int blue);  // 0 to 255

    // Call after changing the place, the size or the rotation of a node that has been drawn.
    void ClearMatrixCache();
    const Matrix3D& CalcMatrix(const Matrix3D& parentMatrix);

    // Draws the node alone, where it stood when its page was last laid out.
    void RenderSingleUsingMatrix();
    bool HitTestUsingMatrix(double x, double y) const;

    // Starts a press: the node gives way, springs back and then makes its call, 11 updates later.
    void MouseClick();
    void UpdateButton();            // before each drawing
    bool UpdateButtonPostRender();  // after it; true when the press is over and the call is due

    std::string componentName;
    UIX_Component* component = nullptr;
    ObjParameters objParameters;

    double x = 0, y = 0, z = 0;  // a page's nodes with a lower z lie further in front
    double scaleX = 1, scaleY = 1;
    double rot = 0;    // in degrees
    double frame = 0;  // added to the component's first frame
    double alpha = 1;
    std::array<double, 3> colorMultiply{1, 1, 1};
    bool visible = true;            // hides what lies below it too
    bool blackout = false;          // dark, but not what lies below it
    RenderFunction renderFunction;  // draws in place of the component's sprite

    // The text is that of the ancestor so many levels up.
    int textparent = 0;

    // How the node comes in when its page starts. With a delay below 0.2 s it begins unseen, while the page
    // still fades in.
    std::string transonType = "none", transonFunc = "InitAppear";
    double transonDelay = 0;

    std::vector<std::shared_ptr<UIX_Instance>> childInstances;  // drawn in this order
    UIX_Instance* parentInst = nullptr;

    bool mouseEnabled = false, button_canPress = false;
    Callback button_user_clickCallback;
    bool button_useTick = false, button_tickState = false;

    // Of a page's last drawing: what the node has from its ancestors too.
    Matrix3D currentMatrix;
    double render_alpha = 1;
    std::array<double, 3> render_colorMultiply{1, 1, 1};

    // Where the node's fade began and where it ends.
    double transition_startalpha = 0, transition_endalpha = 0;

    // Of a node whose component is a drag box: what was scrolled, and who moves the things in it.
    double dragBox_x = 0, dragBox_minX = 0, dragBox_maxX = 0;
    std::function<void(double change)> dragBox_CB;
    bool dragBox_dragActive = false;

private:
    void RenderText(const ColorTransform& tint) const;

    bool matrixIsCached = false;
    bool button_isClicking = false;
    int button_clickTimer = 0;
    double restScaleX = 1, restScaleY = 1;  // while a press changes them
};
