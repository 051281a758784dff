#include "render/TexturePackage/GraphicObjects.h"

#include <unordered_map>

#include "core/XmlHelper.h"
#include "platform/Xml.h"

namespace {

// Views of the sprites' own names. The later of two sprites with one name is found.
std::unordered_map<std::string_view, DisplayObj*> dict;

}  // namespace

void GraphicObjects::InitOnce() {
    dict.clear();
    displayObjs.clear();
}

DisplayObj& GraphicObjects::Register(std::unique_ptr<DisplayObj> object) {
    DisplayObj& added = *displayObjs.emplace_back(std::move(object));
    dict.erase(added.origName);
    dict.emplace(added.origName, &added);
    return added;
}

void GraphicObjects::Load(std::string_view layout) {
    InitOnce();
    const XmlDocument document(layout);
    for (const XmlElement& group : document.Root().Children("graphicobjects")) {
        for (const XmlElement& element : group.Children("object")) {
            auto object = std::make_unique<DisplayObj>();
            object->Load(element);
            Register(std::move(object));
        }
    }
}

std::string GraphicObjects::Save() {
    std::string layout = "<data>\n<graphicobjects>\n";
    for (const auto& object : displayObjs) layout += object->Save();
    return layout + "</graphicobjects>\n</data>\n";
}

void GraphicObjects::LoadLabels(std::string_view text) {
    const XmlDocument document(text);
    for (const XmlElement& label : document.Root().Children("label"))
        if (DisplayObj* object = GetDisplayObjByName(XmlHelper::GetAttrString(label.Attribute("origName"))))
            object->labels.push_back({XmlHelper::GetAttrString(label.Attribute("labelName")),
                                      XmlHelper::GetAttrInt(label.Attribute("frameIndex"))});
}

std::string GraphicObjects::SaveLabels() {
    std::string text = "<data>\n";
    for (const auto& object : displayObjs)
        for (const auto& [labelName, frameIndex] : object->labels)
            text += "<label" + XmlHelper::Attr("origName", object->origName) +
                    XmlHelper::Attr("labelName", labelName) + XmlHelper::Attr("frameIndex", frameIndex) +
                    "/>\n";
    return text + "</data>\n";
}

DisplayObj* GraphicObjects::GetDisplayObjByName(std::string_view name) {
    const auto found = dict.find(name);
    return found == dict.end() ? nullptr : found->second;
}

DisplayObj& GraphicObjects::Add(const LibraryClip& clip, const PreparingModifier& rule) {
    auto object = std::make_unique<DisplayObj>();
    object->CreateBitmapsFromClip(clip, rule);
    return Register(std::move(object));
}

DisplayObj& GraphicObjects::AddBitmapFont(const BitmapFont& font, const std::string& name,
                                          const PreparingModifier& rule) {
    auto object = std::make_unique<DisplayObj>();
    object->origName = name;
    object->CreateBitmapFont(font, rule);
    return Register(std::move(object));
}
