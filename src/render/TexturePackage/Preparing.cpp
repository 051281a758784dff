#include "render/TexturePackage/Preparing.h"

#include <algorithm>
#include <set>

#include "core/Config.h"
#include "platform/Xml.h"
#include "render/TextPackage/BitmapFonts.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/TexturePageIncludes.h"

namespace {

std::optional<LibraryClip> FindClip(const std::string& name) {
    return GraphicObjects::findClip ? GraphicObjects::findClip(name) : std::nullopt;
}

void PrepareDrawing(const PreparingObject& entry) {
    if (Config::loadTextureFiles) return;
    if (const auto clip = FindClip(entry.name)) GraphicObjects::Add(*clip, *entry.modifier);
}

void PrepareFont(const PreparingObject& entry) {
    const XmlDocument metrics(TexturePageIncludes::GetText(entry.fontXMLClass));
    const BitmapFont& font = BitmapFonts::Add(metrics.Root(), FindClip(entry.name + "_clip"), entry.name);
    if (!Config::loadTextureFiles) GraphicObjects::AddBitmapFont(font, entry.name, *entry.modifier);
}

}  // namespace

std::vector<PreparingObject>& Preparing::GetPreparingList() {
    return PreparingData::preparingList;
}

void Preparing::Modify(std::span<const UIGraphic> ofLayout) {
    for (PreparingObject& entry : GetPreparingList()) entry.modifier = &PreparingData::mod_default;
    AddInUIX(ofLayout);
    if (!Config::isRoadGame) AddSideViewSprites();
    for (const auto& [name, modifier] : PreparingData::ModifyList())
        for (PreparingObject& entry : GetPreparingList())
            if (entry.name == name) entry.modifier = modifier;
}

// Of several components with one drawing, the first decides its scale.
void Preparing::AddInUIX(std::span<const UIGraphic> ofLayout) {
    std::set<std::string> added;
    for (const auto& [name, uiPage] : ofLayout) {
        if (!added.insert(name).second) continue;
        const bool inRace = uiPage == 1;
        GetPreparingList().push_back(
            {"gfx", name, inRace ? &PreparingData::mod_hud : &PreparingData::mod_ui, ""});
    }
}

// One that is listed already is that game's own version of a drawing, and keeps its rule.
void Preparing::AddSideViewSprites() {
    std::vector<PreparingObject>& list = GetPreparingList();
    for (const std::string& name : PreparingData::sideViewList)
        if (std::ranges::find(list, name, &PreparingObject::name) == list.end())
            list.push_back({"gfx", name, &PreparingData::mod_side, ""});
}

void Preparing::DoPreparingObject(const PreparingObject& entry) {
    if (entry.modifier->type == "skip") return;
    if (entry.type == "gfx") PrepareDrawing(entry);
    if (entry.type == "font") PrepareFont(entry);
}
