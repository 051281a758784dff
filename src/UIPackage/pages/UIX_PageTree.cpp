// How a live page is built from its definition.
#include <algorithm>

#include "UIPackage/UIX.h"
#include "core/Utils.h"
#include "platform/Xml.h"

namespace {

bool StandsInItself(const UIX_Instance& node) {
    for (const UIX_Instance* above = node.parentInst; above; above = above->parentInst)
        if (above->component == node.component) return true;
    return false;
}

// Copies what the node's component consists of, and so on down to the last picture.
void AddComponentInstances(UIX_Instance& node) {
    if (!node.GetTextParent()) Utils::traceerror("textparent leads off the page: ", node.GetInstanceName());
    if (!node.component) return;
    if (StandsInItself(node)) {
        Utils::traceerror("a component lies in itself: ", node.componentName);
        return;
    }
    for (const auto& definition : node.component->instances) {
        node.AddChildInst(definition->Clone());
        AddComponentInstances(*node.childInstances.back());
    }
}

}  // namespace

UIX_Instance& UIX_PageInstance::AddCopyOf(const std::shared_ptr<UIX_Instance>& definition) {
    pageInstance->AddChildInst(definition->Clone());
    UIX_Instance& node = *pageInstance->childInstances.back();
    node.pageDefInstance = definition;
    AddComponentInstances(node);
    return node;
}

void UIX_PageInstance::CreateFromPageDef(UIX_PageDef& page) {
    pageName = page.name;
    UIX_Instance::SortByZ(page.instances);
    for (const auto& definition : page.instances) AddCopyOf(definition);
}

void UIX_PageInstance::CreateFromComponentDef(UIX_Component& component) {
    pageInstance->component = &component;
    UIX_Instance::SortByZ(component.instances);
    for (const auto& definition : component.instances) AddCopyOf(definition);
}

UIX_Instance& UIX_PageInstance::AddDynamicInstanceFromXML(std::string_view element,
                                                          std::string_view instanceName) {
    const auto definition = std::make_shared<UIX_Instance>();
    definition->FromXML(XmlDocument(element).Root());
    definition->SetComponentFromName();
    if (!instanceName.empty()) definition->SetInstanceName(instanceName);
    return AddCopyOf(definition);
}

UIX_Instance* UIX_PageInstance::Child(std::string_view name) const {
    return std::ranges::count(name, '.') > 1 ? nullptr : pageInstance->Descendant(name);
}
