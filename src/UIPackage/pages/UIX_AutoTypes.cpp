// Nodes that bind themselves when their page starts: the links and logos of the edition.
#include "LicPackage/Lic.h"
#include "UIPackage/definitions/UIX_Component.h"
#include "UIPackage/pages/UIX_PageInstance.h"

namespace {

constexpr struct {
    std::string_view autoType;
    void (*bind)(UIX_Instance* node, const std::string& page);
} binders[] = {
    {"moregames", Lic::UIX_MoreGamesButton},
    {"sponsorlogo", Lic::UIX_SponsorLogo},
    {"facebook", Lic::UIX_FacebookButton},
    {"twitter", Lic::UIX_TwitterButton},
    {"download", Lic::UIX_DownloadForYourSiteButton},
    {"mobilegames_ios", Lic::UIX_MobileGamesButton_iOS},
    {"mobilegames_android", Lic::UIX_MobileGamesButton_Android},
    {"mobilegames_amazon", Lic::UIX_MobileGamesButton_Amazon},
    {"mobilegames_all", Lic::UIX_MobileGamesButton_All},
    {"disclaimer",
     [](UIX_Instance* node, const std::string&) { node->visible = Lic::GetCurrentSku().showDisclaimer; }},
    {"highscore", [](UIX_Instance* node, const std::string&) { Lic::UIX_HighscoreButton(node); }},
    {"submitscore", [](UIX_Instance* node, const std::string&) { Lic::UIX_SubmitScoreButton(node); }},
};

}  // namespace

void UIX_PageInstance::InitAutoTypes() {
    for (const auto& node : pageInstance->childInstances)
        for (const auto& [autoType, bind] : binders)
            if (node->component && node->component->autoType == autoType) bind(node.get(), pageName);
}
