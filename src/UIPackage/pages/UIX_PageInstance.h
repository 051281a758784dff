// A live page: a tree of nodes, copied from a page's definition, that animates and draws itself and takes the
// pointer. Buttons act when the pointer is released over them, after a press anywhere on the page.
#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "UIPackage/animation/UIX_GameObjects.h"
#include "UIPackage/definitions/UIX_DpadControl.h"
#include "UIPackage/nodes/UIX_Instance.h"
#include "UIPackage/pages/UIX_InputText.h"

class UIX_PageDef;

// How the layout editor looks at a page.
struct UIX_EditorView {
    Canvas& canvas;
    Point scroll = {};
    std::function<bool(int layerIndex)> isLayerVisible = {};  // counted from 0; without it, all are
};

class UIX_PageInstance : public std::enable_shared_from_this<UIX_PageInstance> {
public:
    // Both put the definition's own list in the order of z. For a component, the root shows it.
    void CreateFromPageDef(UIX_PageDef& page);
    void CreateFromComponentDef(UIX_Component& component);

    // The node of that name that lies directly on the page, or with "a.b" the child b of a. None when there
    // is none.
    UIX_Instance* Child(std::string_view name) const;
    UIX_Instance::List GetZSortedInstances() const { return pageInstance->GetZSortedInstances(); }

    // Adds a node in front of all others, from the text of an `instance` element, and gives the live node.
    // With an empty name it keeps that of the element.
    UIX_Instance& AddDynamicInstanceFromXML(std::string_view element, std::string_view instanceName = "");

    // From Start to Stop the page updates and draws itself once a display frame. UIX::StartPage calls it.
    void Start();
    void Stop();

    bool IsRunning() const { return moveListener != 0; }

    // The button that a click at this place of the design area would press; none where there is none.
    UIX_Instance* FindButtonAt(Point place) const;

    // Only the pointer, for a page that somebody else draws.
    void StartMouseHandlers();
    void StopMouseHandlers();

    void Update();
    // Draws over a picture that is under way, and presses the buttons.
    void RenderWithoutReset();

    // Starts the animations with which the nodes come in.
    void InitTimelines();
    // Binds the nodes whose components say what they are for.
    void InitAutoTypes();

    // Calls with every node of the page, parents before what lies below them.
    template <class Visitor>
    void ForEachNode(const Visitor& visit) const {
        VisitBelow(*pageInstance, visit);
    }

    // Let the whole page fade within 11 updates. After the way out, the next screen comes.
    void StartTransitionOut();
    void StartTransitionIn();

    // Push a drag box, and bring it to a place.
    void FlickDragHorizontal(UIX_Instance& box, double speed, bool add);
    void SetDragBoxPosHorizontal(UIX_Instance& box, double x);

    // Empties a field and lets the player type into it, until Enter, Escape or a click on a button.
    void StartInput(UIX_Instance& field);
    void StopInput() { isInputtingText = false; }

    // Where a pad would lead from node to node. The page only keeps the links and the selection.
    void SetDpadControls(const std::string& from, const std::string& up, const std::string& right,
                         const std::string& down, const std::string& left);
    void SetDpadHoverCallback(std::string_view from, UIX_Instance::Callback hovered);
    void SetDpadSelection(std::string_view name) { dPadCurrent = name; }
    UIX_DpadControl* GetDPadControl(std::string_view from) { return dPadControls.Find(from); }
    void RemoveDpadControl(const UIX_DpadControl* link) { dPadControls.Remove(link); }

    // For the layout editor, which builds a page anew for every look and never starts it. Places every node
    // and finds its bounds; the definitions learn their places too, for the tests of a selection box.
    void UpdateEditor();
    // The same, and draws the nodes with the outlines of their shapes. The key G puts the code that would
    // let the page's named nodes come in on the clipboard.
    void RenderEditor(const UIX_EditorView& view);

    std::string pageName;
    const std::shared_ptr<UIX_Instance> pageInstance = std::make_shared<UIX_Instance>();  // the root
    UIX_GameObjects gameObjects;              // what animates the nodes
    std::function<void()> preUpdateFunction;  // called first in every update

    double mouseX = 0, mouseY = 0;  // in the design area

    UIX_DpadLinks dPadControls;
    std::string dPadCurrent;  // the selected node

private:
    enum class Fade { out, in };
    enum class DragMode { none, pressed, dragging };

    template <class Visitor>
    static void VisitBelow(const UIX_Instance& parent, const Visitor& visit) {
        for (const auto& child : parent.childInstances) {
            visit(*child);
            VisitBelow(*child, visit);
        }
    }

    UIX_Instance& AddCopyOf(const std::shared_ptr<UIX_Instance>& definition);
    void Render();
    void RenderNodes();
    void LayOut();
    void StartFade(Fade direction);
    bool UpdateFade();
    void PressButtons();

    void OnMouseMove();
    void OnMouseDown();
    void OnMouseUp();
    void TakeMousePosition();
    void DragBy(UIX_Instance& box, double distance);
    void UpdateDragMomentum();

    Canvas* renderBD = nullptr;  // what the page is drawn into, if not by the GPU
    bool isInputtingText = false;
    bool hasBeenDrawn = false;
    std::optional<UIX_InputText> inputText;  // stays until the next begins, for it may end itself

    int frameListener = 0;
    int moveListener = 0, downListener = 0, upListener = 0;

    bool transitionFlag = false;  // it fades
    Fade transitionDir = Fade::out;
    double transitionTimer = 0;  // from 0 to 1

    DragMode dragMode = DragMode::none;
    double dragInititialPressX = 0;  // in the design area
    double dragMoveStartX = 0;       // these three in pixels
    double dragMoveX = 0;            // the last move
    double dragMoveVelocityX = 0;    // an update, after the release
    UIX_Instance* dragMoveInstance = nullptr;

public:
    // Dormant: nothing in the game calls these.
    //
    // Starts the animations that the timelines of the page's definition list.
    void InitTimelinesOld();

    std::vector<UIX_Instance*> GetDragBoxList() const;

    // From now on the page is drawn into the canvas, which must outlive it, instead of by the GPU.
    void StartEditor(Canvas& target) { renderBD = &target; }

    std::string dpadPrevious;  // for the node that was selected before
};
