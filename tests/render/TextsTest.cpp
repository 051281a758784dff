#include <algorithm>
#include <numbers>

#include "LoadedArt.h"
#include "platform/Utf8.h"
#include "platform/Xml.h"
#include "render/TextPackage/TextRenderer.h"
#include "render/TextPackage/TextStrings.h"

namespace {

class TextPicture : public LoadedArt {
protected:
    // The part of the picture in which anything was drawn.
    static Rectangle Ink(const Bitmap& picture) {
        int left = picture.width, right = 0, top = picture.height, bottom = 0;
        for (int y = 0; y < picture.height; ++y)
            for (int x = 0; x < picture.width; ++x) {
                if (picture.At(x, y)[0] < 128) continue;
                left = std::min(left, x), right = std::max(right, x + 1);
                top = std::min(top, y), bottom = std::max(bottom, y + 1);
            }
        return {double(left), double(top), double(right - left), double(bottom - top)};
    }
};

}  // namespace

TEST_F(TextPicture, EveryTextOfTheGameHasAllItsCharacters) {
    TextStrings::InitOnce();
    ASSERT_GT(TextStrings::list.size(), 100u);
    DisplayObj* pictures = GraphicObjects::GetDisplayObjByName("titalium_bold_64");
    ASSERT_TRUE(pictures);
    for (const TextString& row : TextStrings::list)
        for (const auto& text : row.texts) {
            ASSERT_TRUE(text && !text->empty()) << row.name;
            for (char16_t unit : DecodeUtf16(*text)) {
                if (unit == ' ') continue;
                EXPECT_TRUE(BitmapFonts::GetFont(0)->GetCharById(unit)) << *text;
                EXPECT_GT(pictures->GetWidth(unit), 8) << *text;
            }
        }
}

TEST_F(TextPicture, StandsCentredOnItsPointAndReadsDownwardWhenTurned) {
    TextStrings::InitOnce();
    const TextString* row = TextStrings::GetTextString("languages");
    ASSERT_TRUE(row);
    for (const auto& text : row->texts) {
        const Rectangle ink = Ink(Picture([&] { TextRenderer::RenderAt(0, 400, 256, *text); }));
        EXPECT_NEAR(ink.x + ink.width / 2, 400, 3) << *text;  // letters keep their own room
    }
    const Rectangle level = Ink(Picture([] { TextRenderer::RenderAt(0, 400, 256, "RIDGEBURN"); }));
    EXPECT_NEAR(level.y + level.height / 2, 256, 2);

    constexpr double down = std::numbers::pi / 2;
    const Rectangle turned = Ink(Picture([] { TextRenderer::RenderAt(0, 400, 256, "RIDGEBURN", down); }));
    EXPECT_NEAR(turned.height, level.width, 2);
    EXPECT_NEAR(turned.width, level.height, 2);
}

TEST(TextTable, FindsTextsByTheirEnglishWording) {
    TextStrings::Load(XmlDocument(R"(<data>
        <textstring name="Back" en="" de="Zurück"/>
        <textstring name="Street" en="Road" de="Große Straße"/>
        <textstring name="Go" de="Los"/>
        <textstring name="GO" en="Go on" de="Weiter"/>
        </data>)"));
    const struct {
        const char *name, *english, *german, *french;
    } cases[] = {
        {"back", "Back", "Zurück", "Back"},           // an empty text means: as the name
        {"STREET", "Road", "Grosse Straße", "Road"},  // only the first ß is replaced
        {"go", "Go on", "Weiter", "Go on"},           // of two rows, the later one
        {"Nowhere", "Nowhere", "Nowhere", "Nowhere"},
    };
    for (const auto& c : cases) {
        TextStrings::currentLanguage = TextStrings::LANGUAGE_EN;
        EXPECT_EQ(TextStrings::GetLocalisedText(c.name), c.english);
        TextStrings::currentLanguage = TextStrings::LANGUAGE_DE;
        EXPECT_EQ(TextStrings::GetLocalisedText(c.name), c.german);
        TextStrings::currentLanguage = TextStrings::LANGUAGE_FR;
        EXPECT_EQ(TextStrings::GetLocalisedText(c.name), c.french);
    }

    struct Label {
        std::string text;
        std::string GetText() const { return text; }
        void SetText(const std::string& other) { text = other; }
    };
    TextStrings::currentLanguage = TextStrings::LANGUAGE_DE;
    Label label{"Back\r\n"};
    TextStrings::ReplaceInstText(&label);
    EXPECT_EQ(label.text, "Zurück");
    TextStrings::ReplaceInstText(&label, "Back");  // a given name must be in small letters
    EXPECT_EQ(label.text, "Back");
    TextStrings::currentLanguage = TextStrings::LANGUAGE_EN;
}
