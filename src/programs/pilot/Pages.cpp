#include "programs/pilot/Pages.h"

#include <cmath>
#include <stdexcept>

#include "UIPackage/UIX.h"
#include "core/Numbers.h"
#include "core/ScreenSize.h"
#include "programs/pilot/Script.h"

namespace {

UIX_Instance* FindNode(const std::string& name) {
    const auto page = UIX::GetPageOnShow();
    return page ? page->pageInstance->Descendant(name) : nullptr;
}

bool IsSeen(const UIX_Instance& node) {
    for (const UIX_Instance* above = &node; above; above = above->parentInst)
        if (!above->visible) return false;
    return true;
}

// Four decimals are as much as anybody wants to write into a script.
std::string Rounded(double value) {
    return NumberToText(std::round(value * 1e4) / 1e4);
}

constexpr struct {
    const char* name;
    std::string (*read)(const UIX_Instance& node);
} nodeReadings[] = {
    {"text", [](const UIX_Instance& node) { return node.GetButtonText(); }},
    {"visible", [](const UIX_Instance& node) { return std::string(IsSeen(node) ? "true" : "false"); }},
    {"frame", [](const UIX_Instance& node) { return NumberToText(node.frame); }},
    {"x", [](const UIX_Instance& node) { return Rounded(node.currentMatrix.m[12]); }},
    {"y", [](const UIX_Instance& node) { return Rounded(node.currentMatrix.m[13]); }},
    // As last drawn, with the press and the fades.
    {"scale",
     [](const UIX_Instance& node) {
         return Rounded(std::hypot(node.currentMatrix.m[0], node.currentMatrix.m[1]));
     }},
    {"alpha", [](const UIX_Instance& node) { return Rounded(node.render_alpha); }},
};

// A node's name, a full stop and what to read of it: buttonPlay.text, icon1.lock.visible.
std::optional<std::string> ReadNode(const std::string& name) {
    const size_t dot = name.rfind('.');
    const UIX_Instance* node = dot == std::string::npos ? nullptr : FindNode(name.substr(0, dot));
    if (!node) return std::nullopt;
    for (const auto& reading : nodeReadings)
        if (name.substr(dot + 1) == reading.name) return reading.read(*node);
    return std::nullopt;
}

const ReadingFamilies nodeFamilies{{"NODE.FIELD", ReadNode}};

Point InWindow(Point place) {
    return {place.x * ScreenSize::fullScreenScale + ScreenSize::fullScreenScaleXOffset,
            place.y * ScreenSize::fullScreenScale + ScreenSize::fullScreenScaleYOffset};
}

}  // namespace

Point PlaceOfButton(const std::string& name) {
    const UIX_Instance* node = FindNode(name);
    if (!node || !node->component || !IsSeen(*node)) throw std::runtime_error("there is no button " + name);
    const UIX_ComponentCollisionItem& shape = node->component->collisions.front();
    const Rectangle& box = shape.rect;
    const Point middle =
        shape.type == "circle" ? shape.circlePos : Point{box.x + box.width / 2, box.y + box.height / 2};
    return InWindow(node->currentMatrix.Apply(middle.x, middle.y));
}

std::vector<ShownText> TextsOfPage() {
    std::vector<ShownText> texts;
    const auto page = UIX::GetPageOnShow();
    if (!page) return texts;
    page->ForEachNode([&texts](const UIX_Instance& node) {
        if (node.component && node.component->ShowsText() && IsSeen(node))
            texts.push_back({InWindow(node.currentMatrix.Apply(0, 0)), node.GetButtonText()});
    });
    return texts;
}
