/*
 * Turns the list of drawings and fonts into sprites. Modify extends the shared list in
 * PreparingData and gives each entry its rule; DoPreparingObject then reads that rule, so it must
 * come after. A drawing becomes a sprite, takes its external offsets and lets go of its clip,
 * while a font gets its metrics and, unless baked textures are loaded, a sprite too. Start runs
 * these steps in order and creates the texture pages last.
 */
#include "render/TexturePackage/Preparing.h"

#include <algorithm>
#include <set>
#include <utility>

#include "core/Config.h"
#include "core/ExternalData.h"
#include "core/XmlHelper.h"
#include "platform/Xml.h"
#include "render/TextPackage/BitmapFonts.h"
#include "render/TexturePackage/GraphicObjects.h"
#include "render/TexturePackage/LibraryClip.h"
#include "render/TexturePackage/PreparingData.h"
#include "render/TexturePackage/TexturePageIncludes.h"
#include "render/TexturePackage/TexturePages.h"

namespace {

void PrepareDrawing(const PreparingObject& entry) {
    // Asking findClip first passes over a missing drawing quietly; Add would log an error and
    // leave an empty place in the list.
    if (Config::loadTextureFiles || !GraphicObjects::findClip(entry.name)) return;
    DisplayObj* object = GraphicObjects::Add(entry.name, *entry.modifier);
    Preparing::ApplyExternalOffsets(object);
    Preparing::RemoveUnwantedClip(object);
}

void PrepareFont(const PreparingObject& entry) {
    const XmlDocument document(TexturePageIncludes::GetText(entry.fontXMLClass));
    const XmlElement metrics = document.Root();
    // The glyphs' drawing goes by the font's name with a suffix: titalium_bold_64 looks for
    // titalium_bold_64_clip.
    const BitmapFont& font =
        BitmapFonts::Add(metrics, GraphicObjects::findClip(entry.name + "_clip"), entry.name);
    if (!Config::loadTextureFiles) GraphicObjects::AddBitmapFont(font, entry.name, *entry.modifier);
}

}  // namespace

std::vector<PreparingObject>& Preparing::GetPreparingList() {
    return PreparingData::preparingList;
}

void Preparing::Modify(std::span<const UIGraphic> ofLayout) {
    // Each step may override the one before: the default for what is listed, then the rules of
    // added drawings, and modifyList last, which wins over all. Entries added later bring their
    // own rule and so miss the default.
    for (PreparingObject& entry : GetPreparingList()) entry.modifier = &PreparingData::mod_default;
    AddInUIX(ofLayout);
    AddGameDrawings();
    for (const auto& [name, modifier] : PreparingData::modifyList)
        for (PreparingObject& entry : GetPreparingList())
            if (entry.name == name) entry.modifier = modifier;
}

// Of several components with one drawing, the first decides its scale.
void Preparing::AddInUIX(std::span<const UIGraphic> ofLayout) {
    std::set<std::string> added;
    for (const auto& [name, uiPage] : ofLayout) {
        if (!added.insert(name).second) continue;
        // Page 1 gets the rule with scale 1, any other page the one with scale 1.5.
        const bool inRace = uiPage == 1;
        GetPreparingList().push_back(
            {"gfx", name, inRace ? &PreparingData::mod_hud : &PreparingData::mod_ui, ""});
    }
}

// One that is listed already keeps its rule.
void Preparing::AddGameDrawings() {
    const PreparingModifier& rule = Config::isRoadGame ? PreparingData::mod_hud : PreparingData::mod_side;
    std::vector<PreparingObject>& list = GetPreparingList();
    // The search also sees what AddInUIX and earlier rounds of this loop have added, so a name
    // repeated in gameDrawings is added once.
    for (const std::string& name : PreparingData::gameDrawings)
        if (std::ranges::find(list, name, &PreparingObject::name) == list.end())
            list.push_back({"gfx", name, &rule, ""});
}

void Preparing::DoPreparingObject(const PreparingObject& entry) {
    // Only this exact type stops here. An entry with mod_skipbitmapcreate, whose type is
    // skip_bitmap_create, goes on.
    if (entry.modifier->type == "skip") return;
    if (entry.type == "gfx") PrepareDrawing(entry);
    if (entry.type == "font") PrepareFont(entry);
}

void Preparing::Start(std::span<const UIGraphic> ofLayout) {
    static bool isInitialised = false;
    // The flag is set by the first call, so a later call does nothing even with another layout.
    if (std::exchange(isInitialised, true)) return;
    if (!Config::loadTextureFiles) {
        Modify(ofLayout);
        for (const PreparingObject& entry : GetPreparingList()) DoPreparingObject(entry);
    }
    TexturePages::Create();
}

void Preparing::ApplyExternalOffsets(DisplayObj* object) {
    if (!object) return;
    for (const XmlElement& item : ExternalData::xml_ExportedBitmapsData.Root().Children("item")) {
        if (item.Attribute("clipname").value_or("") != object->origName) continue;
        const auto read = [&](const char* name) { return XmlHelper::GetAttrInt(item.Attribute(name)); };
        DisplayObjFrame* frame = object->GetFrame(read("clipframe"));
        // Data for a frame that the sprite doesn't have is passed over.
        if (!frame) continue;
        // The data set counts in unscaled units and with the opposite sign: an xoff of 10 at a
        // modifierScale of 0.4 becomes -4.
        frame->xoffsetxf = -frame->modifierScale * read("xoffxf");
        frame->xoffset = -frame->modifierScale * read("xoff");
        frame->yoffset = -frame->modifierScale * read("yoff");
    }
}

void Preparing::RemoveUnwantedClip(DisplayObj* object) {
    if (object) object->origClip.reset();
}

void Preparing::RemoveAllUnwantedClips() {
    // The list may hold empty places from an Add that failed; RemoveUnwantedClip passes over them.
    for (const auto& object : GraphicObjects::displayObjs) RemoveUnwantedClip(object.get());
}
