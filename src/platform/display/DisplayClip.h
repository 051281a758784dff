// A node of the display tree, which is drawn above the GPU's picture (see Display.h): a drawing of its own,
// children in front of it, a timeline, and listeners.
//
//     const ClipPtr button = parent->AddClip("buttonYes", 40, 80);
//     button->DrawFrames(3, DrawYesButton);
//     button->On(EventType::Click, [](DisplayEvent& event) { event.currentTarget->RemoveFromParent(); });
//
// A clip lives while its parent or any ClipPtr holds it. Listeners die with their clip, so they may point to
// it and to its children plainly; one that holds its own clip's ClipPtr would keep it for ever. Fields are
// simply written: the display finds out by itself what has changed.
#pragma once
#include <any>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

#include "core/Signal.h"
#include "platform/Canvas.h"
#include "platform/display/DisplayEvent.h"

class DisplayClip;
class TextField;
struct TextFormat;
using ClipPtr = std::shared_ptr<DisplayClip>;
using WeakClip = std::weak_ptr<DisplayClip>;
using FieldPtr = std::shared_ptr<TextField>;

enum class ClipFilter {
    None,
    Grey,   // each pixel in the grey of its brightness
    Black,  // a silhouette
    Bevel,  // raised, lit from the upper left
};

class DisplayClip : public std::enable_shared_from_this<DisplayClip> {
public:
    // An empty clip. Those with art come from ClipLibrary.
    static ClipPtr Make(std::string name = "");
    DisplayClip() = default;
    DisplayClip(const DisplayClip&) = delete;
    virtual ~DisplayClip();

    std::string name;
    double x = 0, y = 0, scaleX = 1, scaleY = 1;
    double rotation = 0;  // degrees, clockwise
    double alpha = 1;
    bool visible = true;
    ClipFilter filter = ClipFilter::None;
    bool cacheAsBitmap = false;  // keeps `graphics` as pixels: for a costly one behind things that move

    // Behind the children. Blend::Cut makes a hole through which the GPU's picture shows.
    Canvas graphics;
    // When set, it stands for the drawing's ink in measuring and under the pointer, and the drawing is cut to
    // it. Set it on a drawing that changes every frame: measuring takes as long as drawing.
    std::optional<Rectangle> area;

    bool mouseEnabled = true;   // false: the pointer passes through the clip and its children
    bool mouseChildren = true;  // false: what happens to the children happens to the clip
    bool useHandCursor = false;

    // Children, the hindmost first. Adding takes a clip from where it was, so adding again brings it to the
    // front.
    ClipPtr AddChild(ClipPtr child);
    ClipPtr AddChildAt(ClipPtr child, int index);
    ClipPtr AddClip(std::string childName, double atX = 0, double atY = 0);  // a new, empty one
    FieldPtr AddField(std::string childName, const Rectangle& box, const TextFormat& format,
                      std::string_view text = "");
    void RemoveChild(const ClipPtr& child);  // nothing for a stranger
    void RemoveChildren();
    void RemoveFromParent();
    void BringToFront();
    const std::vector<ClipPtr>& Children() const { return children; }
    DisplayClip* Parent() const { return parent; }
    bool IsOnStage() const;

    // The first child of that name; "loaderBar.loadBar" looks deeper. None when there is none.
    ClipPtr Child(std::string_view path) const;
    FieldPtr Field(std::string_view path) const;

    // From the clip's own units to its parent's, and to pixels of the window.
    Matrix GetMatrix() const;
    Matrix GetStageMatrix() const;
    Point LocalToGlobal(Point local) const;
    Point GlobalToLocal(Point global) const;

    // What the clip and its children cover, hidden ones too: in its own units, or through a matrix.
    Rectangle GetBounds(const Matrix& matrix = {}) const;
    // The same in the parent's units, so with the clip's scale.
    double Width() const { return GetBounds(GetMatrix()).width; }
    double Height() const { return GetBounds(GetMatrix()).height; }

    // The timeline counts from 1 and stands still until it is played; then it moves one frame a display frame
    // while the clip is on the stage, and loops. `show` arranges the clip for a frame, at once for the first.
    void SetFrames(int count, std::function<void(DisplayClip& clip, int frame)> show);
    void DrawFrames(int count, std::function<void(Canvas& canvas, int frame)> draw);  // into `graphics`
    void AddLabel(std::string label, int frame);
    void AddStop(int frame);  // playing ends on reaching it
    int CurrentFrame() const { return currentFrame; }
    int TotalFrames() const { return totalFrames; }
    void Stop() { playing = false; }
    // A number is held within the timeline; an unknown label changes nothing.
    void GotoAndStop(int frame);
    void GotoAndPlay(int frame);
    void GotoAndStop(std::string_view label);
    void GotoAndPlay(std::string_view label);
    void AdvanceFrame();

    // Makes it a button that follows the pointer by itself: frame 1 at rest, 2 under the pointer, 3 pressed.
    void MakeSimpleButton();
    // False for text fields and simple buttons, which are not taken apart with their screen.
    bool IsPlainClip() const { return kind == Kind::Clip; }
    bool IsSimpleButton() const { return kind == Kind::SimpleButton; }

    // Returns the number by which Off removes the listener. A listener may remove any listener and any clip.
    int On(EventType type, std::function<void(DisplayEvent& event)> listener);
    void Off(int listener) { listeners.Remove(listener); }
    // To this clip's listeners alone.
    void Send(DisplayEvent& event);

    // What its users keep on a clip: one value of each type, made at the first look.
    template <class Fields>
    Fields& State() {
        std::any& state = states[typeid(Fields)];
        return state.has_value() ? *std::any_cast<Fields>(&state) : state.emplace<Fields>();
    }

    // For the display: the clip without its children.
    virtual const Canvas& OwnDrawing() { return graphics; }
    virtual std::optional<Rectangle> OwnArea() const { return area; }
    Rectangle OwnBounds() const;

protected:
    enum class Kind { Clip, SimpleButton, Text };
    Kind kind = Kind::Clip;

private:
    void ShowFrame(int frame);

    DisplayClip* parent = nullptr;
    std::vector<ClipPtr> children;
    Signal<DisplayEvent&> listeners;
    std::map<std::type_index, std::any> states;

    int currentFrame = 1, totalFrames = 1;
    bool playing = false;
    std::function<void(DisplayClip&, int)> showFrame;
    std::map<std::string, int, std::less<>> labels;
    std::vector<int> stops;

    mutable Rectangle ink;
    mutable uint64_t inkRevision = 0;  // of the drawing when it was measured

public:
    // Dormant: nothing in the game calls these.
    bool IsPlaying() const { return playing; }
};
