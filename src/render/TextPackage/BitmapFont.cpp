#include "render/TextPackage/BitmapFont.h"

#include "core/XmlHelper.h"
#include "platform/Xml.h"

void BitmapFontChar::FromXML(const XmlElement& element) {
    const auto read = [&](const char* name) { return XmlHelper::GetAttrInt(element.Attribute(name)); };
    id = read("id");
    sourceX = read("x");
    sourceY = read("y");
    sourceW = read("width");
    sourceH = read("height");
    offsetX = read("xoffset");
    offsetY = read("yoffset");
    advanceX = read("xadvance");
    channel = read("chnl");
}

void BitmapFont::Create(const XmlElement& metrics, std::optional<LibraryClip> sheet,
                        const std::string& name) {
    const XmlElement common = metrics.FirstChild("common");
    lineHeight = XmlHelper::GetAttrInt(common.Attribute("lineHeight"));
    base = XmlHelper::GetAttrInt(common.Attribute("base"));
    pageW = XmlHelper::GetAttrInt(common.Attribute("scaleW"));
    pageH = XmlHelper::GetAttrInt(common.Attribute("scaleH"));
    origClip = std::move(sheet);
    fontName = name;
    for (const XmlElement& element : metrics.FirstChild("chars").Children("char")) {
        BitmapFontChar& added = chars.emplace_back();
        added.FromXML(element);
        const bool hasPlace = added.id >= 0 && added.id < int(map.size());
        if (hasPlace && !map[size_t(added.id)]) map[size_t(added.id)] = int(chars.size());
    }
}

const BitmapFontChar* BitmapFont::GetCharById(int code) const {
    const int place = code >= 0 && code < int(map.size()) ? map[size_t(code)] : 0;
    return place ? &chars[size_t(place - 1)] : nullptr;
}
