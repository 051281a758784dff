// A bitmap font: where its characters lie on their sheet and how far each moves the pen. The pictures are the
// frames of the sprite of the font's name, one for each character code.
#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "render/TexturePackage/LibraryClip.h"

class XmlElement;

// A character; sizes in pixels at scale 1.
struct BitmapFontChar {
    void FromXML(const XmlElement& element);

    int32_t id = 0;                                              // its code
    int32_t sourceX = 0, sourceY = 0, sourceW = 0, sourceH = 0;  // on the sheet
    int32_t offsetX = 0, offsetY = 0;                            // from the pen
    int32_t advanceX = 0;                                        // from this pen to the next
    int32_t channel = 0;
};

class BitmapFont {
public:
    // Reads a metrics file. Only the art build has the sheet.
    void Create(const XmlElement& metrics, std::optional<LibraryClip> sheet, const std::string& name);

    // None when the font lacks the character.
    const BitmapFontChar* GetCharById(int code) const;

    int32_t lineHeight = 0, base = 0;
    int32_t pageW = 0, pageH = 0;  // size of the sheet
    std::vector<BitmapFontChar> chars;
    std::optional<LibraryClip> origClip;
    std::string fontName;

private:
    std::array<int, 256> map{};  // places in `chars`, from 1; 0 for none
};
