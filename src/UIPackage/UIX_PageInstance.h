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

    // Let the whole page fade within 11 updates. After the way out, the next screen comes.
    void StartTransitionOut();
    void StartTransitionIn();

    // Push a drag box, and bring it to a place.
    void FlickDragHorizontal(UIX_Instance& box, double speed, bool add);
    void SetDragBoxPosHorizontal(UIX_Instance& box, double x);

    std::string pageName;
    std::shared_ptr<UIX_Instance> pageInstance;  // the root
    UIX_GameObjects gameObjects;                 // what animates the nodes
    std::function<void()> preUpdateFunction;     // called first in every update

    double mouseX = 0, mouseY = 0;  // in the design area

private:
    enum class DragMode { none, pressed, dragging };
    enum class Fade { none, out, in };

    void Render();
    void PrepareToRender();
    void StartFade(Fade direction);
    bool UpdateFade();
    void UpdateButtonsPostRender();

    void OnMouseMove(double stageX, double stageY);
    void OnMouseDown();
    void OnMouseUp();
    UIX_Instance* FindNodeUnderPointer() const;
    void DragBy(UIX_Instance& box, double distance);
    void UpdateDragMomentum();

    int frameListener = 0;
    std::vector<int> pointerListeners;

    Fade fade = Fade::none;
    double transitionTimer = 0;

    DragMode dragMode = DragMode::none;
    double stageX = 0;  // of the pointer, in pixels
    double dragPressX = 0, dragMoveX = 0, dragMoveVelocityX = 0;
    std::weak_ptr<UIX_Instance> dragMoveInstance;
};
