#include <span>

#include "UIPackage/UIX.h"
#include "core/Config.h"
#include "core/Utils.h"
#include "platform/Files.h"
#include "programs/check_data/Checks.h"
#include "programs/check_data/PageNodes.h"

namespace {

const DataSet::Names nodeParameters{"uix_instancename", "uix_text", "uix_textscale", "uix_textalign"};
const DataSet::Names entryEdges{"none", "inplace", "top", "right", "bottom", "left"};
const DataSet::Names entryAnimations{"InitAppear", "InitTeletype"};

void CheckNode(const DataSet& data, const XmlElement& node, const DataSet::Names& components) {
    data.NeedOneOf(node, "component", components, "component");
    data.NeedNumbers(node, "pos", 3);
    data.NeedNumbers(node, "scale", 2);
    data.NeedNumber(node, "alpha");
    data.NeedOneOf(node, "transonType", entryEdges, "entry animation");
    data.NeedOneOf(node, "transonFunc", entryAnimations, "entry animation");
    Utils::GetParams(data.NeedText(node, "params"));
    for (const std::string& name : Utils::paramNames)
        if (!nodeParameters.contains(name)) data.Complain(node, "a text must not hold a comma: " + name);
}

const UIX_Instance* Find(const UIX_Instance::List& nodes, std::string_view name) {
    for (const auto& node : nodes)
        if (node->GetInstanceName() == name) return node.get();
    return nullptr;
}

void NeedNode(const DataSet& data, const UIX_PageDef& page, const std::string& name,
              std::string_view children) {
    const UIX_Instance* node = Find(page.instances, name);
    if (!node) return data.Warn(page.name + " has no " + name);
    if (children.empty() || !node->component) return;
    for (const std::string& child : Utils::Split(children, ' '))
        if (!Find(node->component->instances, child)) data.Warn(page.name + " has no " + name + "." + child);
}

void NeedNodes(const DataSet& data, std::span<const PageNode> wanted) {
    for (const auto& [pageName, node, children, copies] : wanted) {
        const UIX_PageDef* page = UIX::GetPageDefByName(pageName);
        if (!page) {
            data.Complain("there is no " + std::string(pageName));
            continue;
        }
        if (copies == 0) NeedNode(data, *page, std::string(node), children);
        for (int i = 1; i <= copies; ++i)
            NeedNode(data, *page, std::string(node) + std::to_string(i), children);
    }
}

}  // namespace

void CheckLayout(const DataSet& data) {
    const DataSet::Names components = data.NeedNames("component");
    data.NeedNames("page");
    for (const char* kind : {"component", "page"})
        for (const XmlElement& row : data.Rows(kind))
            for (const XmlElement& node : row.Children("instance")) CheckNode(data, node, components);
    for (const XmlElement& component : data.Rows("component"))
        if (component.Attribute("clip").value_or("") != "") NeedSprite(data, component);

    UIX::Load(Files::Read(data.GetPath()).value_or(""));
    for (const auto& component : UIX::components)
        if (component->Contains(*component)) data.Complain(component->name + " lies in itself");
    NeedNodes(data, pageNodes);
    if (Config::isRoadGame) NeedNodes(data, roadPageNodes);
}
