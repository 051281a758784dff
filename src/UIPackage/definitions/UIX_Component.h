// What nodes of pages show: a picture, a text or a group of other nodes, with the shapes that take clicks.
#pragma once
#include <string>
#include <vector>

#include "UIPackage/definitions/UIX_ComponentCollisionItem.h"
#include "UIPackage/nodes/UIX_Instance.h"

class DisplayObj;

class UIX_Component {
public:
    using Shapes = std::vector<UIX_ComponentCollisionItem>;

    static constexpr const char *TYPE_NORMAL = "normal", *TYPE_DRAGBOX = "dragbox", *TYPE_TEXT = "text",
                                *TYPE_INPUTTEXT = "inputtext";

    // From and to a `component` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    UIX_Instance::List& GetInstances() { return instances; }
    Shapes& GetCollisions() { return collisions; }
    Shapes CloneCollisions() const { return collisions; }
    void NeedCollision();  // a small one at the origin, unless there is any
    void CopyInCollisions(const Shapes& shapes) { collisions = shapes; }

    bool ShowsText() const { return type == TYPE_TEXT || type == TYPE_INPUTTEXT; }
    // Whether a node of that component lies in this one, however deep. None may lie in itself.
    bool Contains(const UIX_Component& other) const;

    // Whether a point or an area of the design area meets one of the shapes, placed by the matrix.
    bool DoHitTest(double x, double y, const Matrix3D& matrix) const;
    bool DoHitTestRect(const Rectangle& area, const Matrix3D& matrix) const;

    // For the layout editor: the room that it allows for the component, and the outlines of the shapes.
    Rectangle GetBoundingRect() const;
    void RenderCollision(Canvas& target, const Matrix3D& matrix, double dx = 0, double dy = 0,
                         uint32_t colour = UIX_ComponentCollisionItem::outlineColour) const;

    std::string name;
    std::string clipName;        // of the sprite; empty for none
    DisplayObj* dobj = nullptr;  // the sprite, once the art is loaded
    int frame = 0;               // its first frame, counted from 1
    std::string type = TYPE_NORMAL;
    std::string autoType;  // nodes that bind themselves when their page starts
    int uiPage = 0;        // 1 for what the race shows
    Shapes collisions;
    UIX_Instance::List instances;  // drawn in this order
};
