// The registry of all definitions. The art build links it, so it needs nothing of the running game.
#include <algorithm>

#include "UIPackage/UIX.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "core/rules/DataRules.h"
#include "platform/Xml.h"
#include "render/TexturePackage/GraphicObjects.h"

namespace {

void LoadGlobals(const XmlElement& root) {
    const XmlElement globals = root.FirstChild("globals");
    // The value is set on every load, so a file without the attribute goes back to 1 and doesn't
    // keep the value of the layout before.
    UIX::transitionDelayMultiplier =
        XmlHelper::GetAttrNumber(globals.Attribute("transitionDelayMultiplier"), 1);
}

std::string SaveGlobals() {
    return "\n<globals" + XmlHelper::Attr("transitionDelayMultiplier", UIX::transitionDelayMultiplier) +
           " />\n\n";
}

}  // namespace

// The text goes through the data rules first; the other Load takes the document as it is.
void UIX::Load(std::string_view layout) {
    Load(DataRules::Read("UIXLayout.xml", XmlDocument(layout)));
}

// Components may stand behind those that use them: they are found when all are read.
void UIX::Load(const XmlDocument& layout) {
    // A problem is reported but doesn't stop the load: the old definitions are still replaced by
    // whatever the document yields.
    if (!layout.Problem().empty()) Utils::traceerror("UIXLayout.xml: ", layout.Problem());
    const XmlElement root = layout.Root();
    LoadGlobals(root);

    // This destroys the old components, so pointers to them from before the load must not be used
    // again.
    components.clear();
    for (const XmlElement& element : root.Children("component"))
        components.emplace_back(std::make_unique<UIX_Component>())->FromXML(element);
    pageDefs.clear();
    for (const XmlElement& element : root.Children("page"))
        pageDefs.emplace_back(std::make_unique<UIX_PageDef>())->FromXML(element);

    // Nodes within components need their pointers as much as those of pages, since Contains and
    // the hit tests follow them.
    for (const auto& component : components)
        for (const auto& instance : component->instances) instance->SetComponentFromName();
    for (const auto& page : pageDefs)
        for (const auto& instance : page->instances) instance->SetComponentFromName();
}

std::string UIX::ToXML() {
    std::string text = "<data>\n" + SaveGlobals();
    // Pages are written before components, which does no harm: Load asks for the elements by name,
    // not by their order.
    for (const auto& page : pageDefs) text += page->ToXML();
    text += "\n";
    for (const auto& component : components) text += component->ToXML();
    return text + "</data>\n";
}

// A clip that several components use is listed once for each of them.
std::vector<UIGraphic> UIX::GetPreparingList() {
    std::vector<UIGraphic> graphics;
    for (const auto& component : components)
        if (!component->clipName.empty()) graphics.push_back({component->clipName, component->uiPage});
    return graphics;
}

// Needs the art to be loaded, and has to run again after each Load, as new components start
// without a sprite.
void UIX::CreateDisplayObjs() {
    for (const auto& component : components)
        if (!component->clipName.empty())
            component->dobj = GraphicObjects::GetDisplayObjByName(component->clipName);
}

// Of several with one name, the last.
UIX_Component* UIX::GetComponentByName(std::string_view name) {
    const auto found = std::find_if(components.rbegin(), components.rend(),
                                    [&](const auto& component) { return component->name == name; });
    return found == components.rend() ? nullptr : found->get();
}

// Of several pages with one name this finds the first, unlike the search for components. An
// unknown name gives null.
UIX_PageDef* UIX::GetPageDefByName(std::string_view name) {
    const auto found = std::ranges::find_if(pageDefs, [&](const auto& page) { return page->name == name; });
    return found == pageDefs.end() ? nullptr : found->get();
}

int UIX::GetPageIndexByName(std::string_view name) {
    for (int index = 0; index < GetNumPageDefs(); ++index)
        if (GetPageDefByIndex(index).name == name) return index;
    // An unknown name gives the same index as the first page, so the result alone doesn't tell
    // whether the page exists.
    return 0;
}
