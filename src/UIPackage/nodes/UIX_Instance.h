// One node of a page: a picture, a text or a button, with a place, a size and a colour of its own, and with
// the nodes below it, which move and fade with it.
//
// A page's definition consists of nodes too; a live page is a copy of them. Places are in the space of the
// parent: the design area for nodes that lie directly on the page.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/ColorTransform.h"
#include "core/Matrix3D.h"
#include "core/Rectangle.h"
#include "level/ObjParameters.h"
#include "level/ParameterOwner.h"

class Canvas;
class DisplayClip;
class UIX_Component;
class UIX_GameObj;
class XmlElement;

// Keep a node beyond the call only as std::weak_ptr, from weak_from_this(): it ends with its page.
class UIX_Instance : public ParameterOwner, public std::enable_shared_from_this<UIX_Instance> {
public:
    using List = std::vector<std::shared_ptr<UIX_Instance>>;
    using Callback = std::function<void(UIX_Instance&)>;
    using RenderFunction = std::function<void(UIX_Instance& node, int frame, const Matrix3D& matrix,
                                              const ColorTransform& tint)>;
    using Colour = Triple;  // multipliers of red, green and blue

    UIX_Instance();

    // From and to an `instance` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;
    // All those directly below a page's or a component's element.
    static List ListFromXML(const XmlElement& parent);

    // Finds the component by componentName.
    void SetComponentFromName();
    List& GetComponentInstances() const;  // what the component, which it must have, consists of

    // A copy for a live page, with nothing below it yet.
    std::shared_ptr<UIX_Instance> Clone() const;

    void AddChildInst(std::shared_ptr<UIX_Instance> child);
    // By the name that it had when it was added; of several, the last. None when there is none.
    UIX_Instance* Child(std::string_view name) const;
    UIX_Instance* Descendant(std::string_view path) const;  // a.b.c
    // The highest z first; those with the same z stay in their order.
    static void SortByZ(List& nodes);
    List GetZSortedInstances() const;

    std::string GetInstanceName() const;
    void SetInstanceName(std::string_view name);
    void SetText(std::string_view text);
    std::string GetText() const;

    // Whose text the node shows: see textparent. None when there are not so many ancestors.
    const UIX_Instance* GetTextParent() const;
    std::string GetButtonText() const;
    double GetButtonTextScale() const;
    int GetTextAlign() const;  // one of TextRenderer's justifications

    void StandLike(const UIX_Instance& other);  // its place, size and rotation
    // Call after changing these three of a node that has been drawn.
    void ClearMatrixCache();
    const Matrix3D& CalcMatrix(const Matrix3D& parentMatrix = {});
    Matrix3D GetWorldPositionMatrix() const;  // as if it had no parent

    // Draws the node alone, where it stood when its page was last laid out, or that far from there.
    void RenderSingleUsingMatrix(double dx = 0, double dy = 0);
    // Its component's sprite, for a render function that draws more over it.
    void RenderPicture(const Matrix3D& matrix, const ColorTransform& tint) const;
    bool HitTestUsingMatrix(double x, double y) const;
    bool HitTestRectUsingMatrix(const Rectangle& area) const;

    // A clip of the display tree, such as an advert, that stands above the picture where the node does, so
    // many pixels off. It is on the stage from the node's next drawing until it is removed.
    void AddClipDisplayChild(std::shared_ptr<DisplayClip> clip, double offsetX, double offsetY);
    void RemoveClipDisplayChild();

    // Starts a press: the node gives way, springs back and then makes its call, 11 updates later.
    void MouseClick() { MouseClick_Mobile(); }
    void MouseClick_Mobile();  // the form for fingers, which all editions get
    void CancelClick() { button_isClicking = false; }
    void UpdateButton();              // before each drawing
    bool UpdateButtonPostRender();    // after it; true when the press is over and the call is due
    void ButtonSetTick(bool ticked);  // shows the child "tick"

    // For the layout editor. Its changes leave the matrix cache alone.
    void MoveBy(double dx, double dy, double dz = 0);
    void RotateBy(double pivotX, double pivotY, double radians);
    void ScaleBy(double dx, double dy);  // in hundredths
    Rectangle GetBoundsRect(const Matrix3D& parentMatrix = {}) const;

    // Draw a definition with all that its component consists of; texts show a sample.
    void RenderAtEditor(Canvas& target) const { RenderAtEditorMatrix({}, target); }
    void RenderAtEditorMatrix(const Matrix3D& parentMatrix, Canvas& target) const;
    void RenderInRectangle(Canvas& target, const Rectangle& box) const;  // fitted in, and framed

    // The editor's panel shows twelve fields among the parameters. The first gives all parameters with what
    // these fields hold now. The second changes a parameter and its field; it refuses a name or a text with a
    // comma or an equals sign, which the layout file can't hold.
    ObjParameters GetParametersWithFields();
    bool SetParameter(std::string_view name, std::string_view value);
    Field GetField(std::string_view name) override;

    std::string componentName;
    UIX_Component* component = nullptr;
    ObjParameters objParameters;

    double x = 0, y = 0, z = 0;  // a page's nodes with a lower z lie further in front
    double scaleX = 1, scaleY = 1;
    double rot = 0;    // in degrees
    double frame = 0;  // added to the component's first frame
    double alpha = 1;
    Colour colorMultiply{1, 1, 1};
    bool visible = true;            // hides what lies below it too
    bool blackout = false;          // dark, but not what lies below it
    RenderFunction renderFunction;  // draws in place of the component's sprite
    int textparent = 0;             // the text is that of the ancestor so many levels up

    // How the node comes in when its page starts. With a delay below 0.2 s it begins unseen, while the page
    // still fades in.
    std::string transonType = "none", transonFunc = "InitAppear";
    double transonDelay = 0;
    UIX_GameObj* gameObj = nullptr;  // the driver that it got last

    List childInstances;  // drawn in this order
    UIX_Instance* parentInst = nullptr;
    std::shared_ptr<UIX_Instance> pageDefInstance;  // of which a node directly on a page is a copy

    bool mouseEnabled = false, button_canPress = false;
    Callback button_user_clickCallback, button_user_hoverCallback, button_user_outCallback;
    bool button_useTick = false, button_tickState = false;

    // Of a page's last drawing: what the node has from its ancestors too.
    Matrix3D currentMatrix;
    double render_alpha = 1;
    Colour render_colorMultiply{1, 1, 1};

    // Where the node's fade began and where it ends.
    double transition_startalpha = 0, transition_endalpha = 0;

    // Of a node whose component is a drag box: what was scrolled, and who moves the things in it.
    double dragBox_x = 0, dragBox_minX = 0, dragBox_maxX = 0;
    std::function<void(double change)> dragBox_CB;
    bool dragBox_dragActive = false;

    // What the layout editor keeps of a node.
    int editorLayer = 1;  // counted from 1
    bool editor_selected = false;
    UIX_Instance* topParent = nullptr;  // its ancestor that lies directly on the page, or itself
    bool isTopParent = false;
    Rectangle ownBoundingRectangle{0, 0, 1, 1}, boundingRectangle{0, 0, 1, 1};  // without and with children

private:
    void RenderText(const Matrix3D& matrix, const ColorTransform& tint) const;
    void PlaceClip(const Matrix3D& matrix) const;

    std::shared_ptr<DisplayClip> clipDisplayChild;
    double clipDisplayChildX = 0, clipDisplayChildY = 0;

    std::map<std::string, UIX_Instance*, std::less<>> childInstanceDict;
    Matrix3D cachedMatrix;
    bool matrixIsCached = false;

    bool button_isClicking = false, button_isHovered = false;
    int button_clickTimer = 0;
    struct {
        double scaleX = 1, scaleY = 1;
        Colour colour{1, 1, 1};
    } atRest;  // while the node is drawn pressed or hovered

public:
    // Dormant: nothing in the game calls these.
    void SetColorInt(int red, int green, int blue);  // 0 to 255

    // Between these two the node pulses brightly.
    void MouseOver();
    void MouseOut();

    void ButtonSetHighlight(bool highlighted);  // shows the child "selected"
    bool isHilighted = false;

    void RenderBoundingRect(Canvas& target) const;  // for the layout editor
};
