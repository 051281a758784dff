// A live page: a tree of nodes, copied from a page's definition, that animates and draws itself and takes the
// pointer. Buttons act when the pointer is released over them.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "UIPackage/UIX_GameObjects.h"
#include "UIPackage/UIX_Instance.h"

class UIX_PageDef;

class UIX_PageInstance : public std::enable_shared_from_this<UIX_PageInstance> {
public:
    void CreateFromPageDef(const UIX_PageDef& page);

    // The node of that name that lies directly on the page, or with "a.b" the child b of a. None when there
    // is none.
    UIX_Instance* Child(std::string_view name) const;

    // Adds a node in front of all others.
    UIX_Instance& AddDynamicInstance(const std::string& componentName, const std::string& instanceName);

    // From Start to Stop the page updates and draws itself once a display frame. UIX::StartPage calls it.
    void Start();
    void Stop();

    bool IsRunning() const { return moveListener != 0; }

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

    std::string pageName;
    const std::shared_ptr<UIX_Instance> pageInstance = std::make_shared<UIX_Instance>();  // the root
    UIX_GameObjects gameObjects;              // what animates the nodes
    std::function<void()> preUpdateFunction;  // called first in every update

    double mouseX = 0, mouseY = 0;  // in the design area

private:
    enum class DragMode { none, pressed, dragging };

    template <class Visitor>
    static void VisitBelow(const UIX_Instance& parent, const Visitor& visit) {
        for (const auto& child : parent.childInstances) {
            visit(*child);
            VisitBelow(*child, visit);
        }
    }

    void Render();
    void LayOut();
    void StartFade(bool in);
    bool UpdateFade();
    void PressButtons();

    void OnMouseMove();
    void OnMouseDown();
    void OnMouseUp();
    void TakeMousePosition();
    UIX_Instance* FindNodeUnderMouse() const;
    void DragBy(UIX_Instance& box, double distance);
    void UpdateDragMomentum();

    int frameListener = 0;
    int moveListener = 0, downListener = 0, upListener = 0;

    bool isFading = false;
    bool fadesOut = false;
    double transitionTimer = 0;  // from 0 to 1

    DragMode dragMode = DragMode::none;
    double dragPressX = 0;         // in the design area
    double lastStageX = 0;         // these three in pixels
    double dragMoveX = 0;          // the last move
    double dragMoveVelocityX = 0;  // an update, after the release
    UIX_Instance* dragMoveInstance = nullptr;
};
