// Whether what the pages write has room in every language.
#include "AchievementPackage/Achievements.h"
#include "LoadedArt.h"
#include "UIPackage/UIX.h"
#include "core/Config.h"
#include "render/TextPackage/TextRenderer.h"
#include "render/TextPackage/TextStrings.h"

namespace {

// Takes the scale from the first instance whose name matches exactly. With no match it returns 0,
// which the caller must reject, since any width times 0 would fit.
double TextScaleOf(std::string_view component, std::string_view text) {
    for (const auto& node : UIX::GetComponentByName(component)->instances)
        if (node->GetInstanceName() == text) return node->GetButtonTextScale();
    return 0;
}

}  // namespace

using Translations = LoadedArt;

TEST_F(Translations, HaveRoomOnTheStagesAndOnTheResult) {
    const struct {
        const char *component, *node;
        // Compared with width times scale, so at a scale of 0.5 a room of 77 admits an unscaled
        // width of up to 154.
        double room;  // beside the stars, or on the plate
        std::vector<const char*> texts;
    } places[] = {
        {"Component_StageIcon", "text_info1", 77, {"Best: 1st", "Best: 8th"}},
        {"Component_Button_Next", "destination", 222, {"Title page", "Finish", "5: Violet Boulevard"}},
        {"Component_MiddleStar", "caption", 150, {"Your best"}},
        {"Component_ResultPanel", "text2", 330, {"You placed:1st", "You placed:8th"}},
        {"Component_ResultPanel", "text3", 330, {"FAILED TO QUALIFY"}},
        {"Component_SubmitScore", "inputtext", 172, {"WWWWWWWWWWWWWWWW"}},
    };
    UIX::InitOnce();
    TextStrings::InitOnce();
    Config::use_localisation = true;
    for (const auto& [component, node, room, texts] : places) {
        const double scale = TextScaleOf(component, node);
        // A missing node ends the whole test here, while a text that is too wide is only recorded
        // and the remaining languages still run.
        ASSERT_GT(scale, 0) << node;
        for (const char* text : texts)
            for (size_t language = 0; language < TextStrings::languageLabels.size(); ++language) {
                // The text passed in stays the same on each pass; only this shared setting
                // changes, so it must be set before measuring.
                TextStrings::currentLanguage = int(language);
                EXPECT_LE(TextRenderer::GetStringWidth(0, text) * scale, room)
                    << TextStrings::GetLocalisedText(text);
            }
    }
}

TEST_F(Translations, OfAwardsEndBeforeTheirCross) {
    // Both are fixed here, not read from a component: 178 / 0.38 allows an unscaled width of about
    // 468.
    constexpr double scale = 0.38, room = 178;
    TextStrings::InitOnce();
    Achievements::InitOnce();
    Config::use_localisation = true;
    // An empty list would skip the loops and pass without measuring anything.
    ASSERT_GT(Achievements::GetNumAchievements(), 0);
    for (const Achievement& award : Achievements::list)
        for (size_t language = 0; language < TextStrings::languageLabels.size(); ++language) {
            TextStrings::currentLanguage = int(language);
            // The suffix is joined on first, so it counts towards the width and belongs to the
            // string being looked up.
            const std::string title = award.name + " :";
            EXPECT_LE(TextRenderer::GetStringWidth(0, title) * scale, room)
                << TextStrings::GetLocalisedText(title);
        }
}
