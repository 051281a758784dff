// Nodes that bind themselves when their page starts: the links and logos of the edition.
#include "LicPackage/LicDef.h"
#include "UIPackage/definitions/UIX_Component.h"
#include "UIPackage/pages/UIX_PageInstance.h"

namespace {

void Hide(UIX_Instance& node) {
    node.visible = false;
}

void ShowDisclaimer(UIX_Instance& node) {
    node.visible = LicDef::GetCurrentSku().showDisclaimer;
}

constexpr struct {
    std::string_view autoType;
    void (*bind)(UIX_Instance& node);
} binders[] = {
    {"disclaimer", ShowDisclaimer},
    // They stay out of sight until there is something behind them.
    {"moregames", Hide},
    {"sponsorlogo", Hide},
    {"facebook", Hide},
    {"twitter", Hide},
    {"download", Hide},
    {"mobilegames_ios", Hide},
    {"mobilegames_android", Hide},
    {"mobilegames_amazon", Hide},
    {"mobilegames_all", Hide},
    {"highscore", Hide},
    {"submitscore", Hide},
};

}  // namespace

void UIX_PageInstance::InitAutoTypes() {
    for (const auto& node : pageInstance->childInstances)
        for (const auto& [autoType, bind] : binders)
            if (node->component && node->component->autoType == autoType) bind(*node);
}
