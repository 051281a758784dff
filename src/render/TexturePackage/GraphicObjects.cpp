/*
 * Keeps the sprites in a list that owns them and a lookup by name that points into it. Load
 * empties both, makes a sprite of each object in the layout and only then hands out the labels,
 * because these find their sprite by name. Add and AddBitmapFont fill the same list through
 * Register; Create and AddDobjEmptyBitmap append to the list alone, so a name does not find their
 * sprites. Saving walks the list in order and writes the two texts that Load takes.
 */
#include "render/TexturePackage/GraphicObjects.h"

#include <unordered_map>

#include "core/Config.h"
#include "core/Utils.h"
#include "core/XmlHelper.h"
#include "platform/Image.h"
#include "platform/Xml.h"
#include "render/TexturePackage/TexturePageIncludes.h"
#include "render/TexturePackage/baking/BakedFolder.h"

namespace {

constexpr const char* layoutFile = "GraphicObjectsLayout.xml";
constexpr const char* labelsFile = "FrameLabels.xml";

// Views of the sprites' own names. The later of two sprites with one name is found.
std::unordered_map<std::string_view, DisplayObj*> dict;

void LoadLabels(std::string_view text) {
    const XmlDocument document(text);
    for (const XmlElement& label : document.Root().Children("label")) {
        // A label whose sprite is not found is passed over.
        const std::string name = XmlHelper::GetAttrString(label.Attribute("origName"));
        if (DisplayObj* object = GraphicObjects::GetDisplayObjByName(name))
            object->labels.push_back({XmlHelper::GetAttrString(label.Attribute("labelName")),
                                      XmlHelper::GetAttrInt(label.Attribute("frameIndex"))});
    }
}

}  // namespace

void GraphicObjects::InitOnce() {
    // The keys are views of strings inside the sprites, so the lookup must not outlive the list.
    // Every sprite pointer handed out before ends here.
    dict.clear();
    displayObjs.clear();
}

DisplayObj& GraphicObjects::Register(std::unique_ptr<DisplayObj> object) {
    DisplayObj& added = *displayObjs.emplace_back(std::move(object));
    // emplace keeps an entry that exists, so without the erase the older sprite would still be
    // found. The key views the added sprite's own origName, which therefore has to be set before
    // this and stay unchanged. The sprite lives on the heap, so its address holds when the list
    // grows.
    dict.erase(added.origName);
    dict.emplace(added.origName, &added);
    return added;
}

void GraphicObjects::Load() {
    // Without the flag the sprites made so far stay, since nothing is cleared.
    if (!Config::loadTextureFiles) return;
    Load(TexturePageIncludes::GetText(layoutFile), TexturePageIncludes::GetText(labelsFile));
}

void GraphicObjects::Load(std::string_view layout, std::string_view labels) {
    InitOnce();
    const XmlDocument document(layout);
    for (const XmlElement& group : document.Root().Children("graphicobjects")) {
        for (const XmlElement& element : group.Children("object")) {
            auto object = std::make_unique<DisplayObj>();
            object->Load(element);
            Register(std::move(object));
        }
    }
    LoadLabels(labels);
}

void GraphicObjects::Save(BakedFolder& folder) {
    folder.SaveText(layoutFile, GetLayoutText());
    folder.SaveText(labelsFile, GetLabelsText());
}

std::string GraphicObjects::GetLayoutText() {
    std::string layout = "<data>\n<graphicobjects>\n";
    // Empty places are not written, so places can shift on loading: with the second of three
    // empty, the sprite at index 2 comes back at index 1.
    for (const auto& object : displayObjs)
        if (object) layout += object->Save();
    return layout + "</graphicobjects>\n</data>\n";
}

std::string GraphicObjects::GetLabelsText() {
    std::string text = "<data>\n";
    for (const auto& object : displayObjs) {
        if (!object) continue;
        for (const auto& [labelName, frameIndex] : object->labels)
            text += "<label" + XmlHelper::Attr("origName", object->origName) +
                    XmlHelper::Attr("labelName", labelName) + XmlHelper::Attr("frameIndex", frameIndex) +
                    "/>\n";
    }
    return text + "</data>\n";
}

DisplayObj* GraphicObjects::GetDisplayObjByName(std::string_view name) {
    const auto found = dict.find(name);
    return found == dict.end() ? nullptr : found->second;
}

DisplayObj* GraphicObjects::GetDisplayObjByIndex(int index) {
    // The result is also null for a valid index whose place is empty.
    return index >= 0 && index < int(displayObjs.size()) ? displayObjs[index].get() : nullptr;
}

void GraphicObjects::RemoveDisplayObjByName(std::string_view name) {
    // An earlier sprite of the same name does not come back, as Register dropped its entry.
    dict.erase(name);
}

int GraphicObjects::GetFrameIndexLabel(int index, std::string_view label) {
    const DisplayObj* object = GetDisplayObjByIndex(index);
    // The 0 for a missing sprite looks the same as the index of the first frame.
    return object ? object->GetFrameIndexLabel(label) : 0;
}

uint32_t GraphicObjects::GetPixelAt(int index, int frame, int x, int y) {
    DisplayObj* object = GetDisplayObjByIndex(index);
    const ImagePtr bitmap = object ? object->GetBitmapData(frame) : nullptr;
    return bitmap ? bitmap->GetPixel(x, y) : 0;
}

DisplayObj* GraphicObjects::Add(const std::string& clipName, const PreparingModifier& rule,
                                const std::string& instanceName) {
    const std::optional<LibraryClip> clip = findClip(clipName);
    if (!clip) {
        Utils::traceerror("Graphic Objects - can't find obj: ", clipName);
        // The failed sprite still takes a place, so those added later keep the index they would
        // have had.
        displayObjs.emplace_back();
        return nullptr;
    }
    const std::string& name = instanceName.empty() ? clipName : instanceName;
    return &Register(std::make_unique<DisplayObj>(*clip, 1, rule, nullptr, name));
}

void GraphicObjects::Create(const std::string& clipName, const std::function<void(LibraryClip&)>& callback) {
    std::optional<LibraryClip> clip = findClip(clipName);
    if (!clip) return;
    // The callback may change the clip, as it gets this local one before the sprite is made from
    // it.
    if (callback) callback(*clip);
    displayObjs.push_back(std::make_unique<DisplayObj>(*clip, 1, mod_default));
}

void GraphicObjects::AddDobjEmptyBitmap(int width, int height, bool transparent) {
    DisplayObj& object = *displayObjs.emplace_back(std::make_unique<DisplayObj>());
    object.frames.emplace_back().CreateStandalone(
        std::make_shared<Image>(width, height, transparent ? 0 : 0xFF000000));
}

DisplayObj& GraphicObjects::AddBitmapFont(const BitmapFont& font, const std::string& name,
                                          const PreparingModifier& rule) {
    auto object = std::make_unique<DisplayObj>();
    object->origName = name;
    object->CreateBitmapFont(font, rule);
    return Register(std::move(object));
}
