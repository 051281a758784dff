// Where the four directions of a pad lead from one node of a page. All are instance names, empty for nowhere.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

class UIX_Instance;
class XmlElement;

struct UIX_DpadControl {
    // From and to a `dpad` element.
    void FromXML(const XmlElement& element);
    std::string ToXML() const;

    std::string from = "", up = "", right = "", down = "", left = "";
    std::function<void(UIX_Instance& focused)> hoverCallback = {};  // never stored

    // Dormant: nothing in the game calls these.
    //
    // Any other number than the four directions counts as up.
    static constexpr int DIR_UP = 0, DIR_RIGHT = 1, DIR_DOWN = 2, DIR_LEFT = 3;
    const std::string& GetByIndex(int direction) const;
};

// The links of one page.
struct UIX_DpadLinks : std::vector<UIX_DpadControl> {
    // The first link from that node; none when it has none. Good until the links change.
    UIX_DpadControl* Find(std::string_view from);
    // A link that isn't one of these changes nothing.
    void Remove(const UIX_DpadControl* link);
};
