// What nodes of pages show: a picture, a text or a group of other nodes, with the shapes that take clicks.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "UIPackage/UIX_ComponentCollisionItem.h"

class DisplayObj;
class UIX_Instance;
class XmlElement;
struct Matrix3D;

class UIX_Component {
public:
    static constexpr const char *TYPE_NORMAL = "normal", *TYPE_DRAGBOX = "dragbox", *TYPE_TEXT = "text",
                                *TYPE_INPUTTEXT = "inputtext";

    // From and to a `component` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    // Whether a point of the design area lies in one of the shapes, placed by the matrix.
    bool DoHitTest(double x, double y, const Matrix3D& matrix) const;

    std::string name;
    std::string clipName;        // of the sprite; empty for none
    DisplayObj* dobj = nullptr;  // the sprite, once the art is loaded
    int frame = 1;               // its first frame, counted from 1
    std::string type = TYPE_NORMAL;
    std::string autoType;  // nodes that bind themselves when their page starts
    int uiPage = 0;        // 1 for what the race shows
    std::vector<UIX_ComponentCollisionItem> collisions;
    std::vector<std::shared_ptr<UIX_Instance>> instances;  // drawn in this order
};
