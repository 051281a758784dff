/*
 * Sets up the link buttons and logos on pages made of UIX nodes, by the current edition's record.
 * Ordinary buttons show only when their address isn't empty, while names and logos show without
 * one and then take no press. A press goes through Lic::DoLink when the edition's referral may be
 * added, or through Lic::Tracked_Link when the address must stay unchanged. Null nodes are let
 * pass, so a page may lack a button.
 */
#include "LicPackage/buttons/LicPageButtons.h"

#include "LicPackage/Lic.h"
#include "UIPackage/UIX.h"
#include "core/Services.h"

namespace {

// True when the node is there and shows.
bool ShowIfLinked(UIX_Instance* node, const std::string& address) {
    // The address alone decides, and the node is set both ways, so one hidden earlier shows again
    // once there is a link.
    if (node) node->visible = !address.empty();
    return node && node->visible;
}

// Pages of other companies get no referral.
void BindTracked(UIX_Instance* node, const std::string& address, const std::string& page,
                 const std::string& extra) {
    // The callback holds copies of the address and texts, as it runs after the caller's strings
    // may be gone.
    if (ShowIfLinked(node, address))
        UIX::AddAnimatedButton(node, [=](UIX_Instance&) { Lic::Tracked_Link(address, page, extra); });
}

void ShowName(UIX_Instance* name, const std::string& address, const UIX_Instance::Callback& clicked) {
    if (!name) return;
    name->visible = true;
    // Without an address the name is shown as plain content, with no button made of it.
    if (!address.empty()) UIX::AddAnimatedButton(name, clicked);
}

}  // namespace

void LicPageButtons::UIX_LinkButton(UIX_Instance* node, const std::string& address, const std::string& page,
                                    const std::string& extra, const std::string& caption) {
    if (ShowIfLinked(node, address))
        UIX::AddAnimatedButton(
            node, [=](UIX_Instance&) { Lic::DoLink(address, page, extra); }, caption);
}

void LicPageButtons::UIX_Name(UIX_Instance* node, const std::string& address, const std::string& page,
                              const std::string& extra) {
    ShowName(node, address, [=](UIX_Instance&) { Lic::DoLink(address, page, extra); });
}

void LicPageButtons::UIX_SponsorLogo(UIX_Instance* node, const std::string& page) {
    if (!node) return;
    const LicSku& sku = LicDef::GetCurrentSku();
    node->visible = true;
    // Everything is hidden first, so only the logos named below show, whichever were visible
    // before.
    for (const auto& child : node->childInstances) child->visible = false;
    // linkURL decides whether the logo takes a press, but FollowLogo decides at the press where it
    // leads: to mainLogoLinkURL when that is set.
    if (!sku.mainLogoName.empty())
        ShowName(node->Child(sku.mainLogoName), sku.linkURL,
                 [page](UIX_Instance&) { Lic::FollowLogo(page); });
    // This one edition shows a second logo beside its main one, with an address from Services and
    // not from the edition's record.
    if (sku.id != LicDef::LICENSOR_SORBEND_QUORVEL) return;
    UIX_Name(node->Child("sorbend"), Services::Get("sorbendSite"), Lic::unknownPage, Lic::noExtra);
}

// The page is ignored: a press is reported as "title" and "mainlogo" wherever the logo stands.
// Editions other than these two hide the node.
void LicPageButtons::UIX_SponsorLogoQuorvel(UIX_Instance* node, const std::string&) {
    const int edition = LicDef::GetLicensor();
    const bool isMakers = edition == LicDef::LICENSOR_SORBEND_QUORVEL || edition == LicDef::LICENSOR_QUORVEL;
    if (isMakers)
        UIX_Name(node, Services::Get("makerSite"), "title", "mainlogo");
    else if (node)
        node->visible = false;
}

void LicPageButtons::UIX_MoreGamesButton(UIX_Instance* node, const std::string& page) {
    if (!node) return;
    if (!Lic::IsMoreGamesShown()) {
        node->visible = false;
        return;
    }
    // Only referring editions draw a caption. The others get -1, keep the node's own text and
    // frame, and report "more_games_simple" in place of the page.
    const int index = Lic::IsReferringEdition() ? Lic::DrawMoreGamesCaption() : -1;
    UIX::AddAnimatedButton(node,
                           [=](UIX_Instance&) { Lic::FollowMoreGames(index, page, "more_games_simple"); });
    if (index < 0) return;
    // Text and frame come from the index that the callback holds, so look and link agree: 4 gives
    // "Great Games", frame 4 and the fifth addition to the link. The node's frames must follow the
    // order of moreGamesText.
    node->SetText(Lic::moreGamesText[size_t(index)]);
    node->frame = index;
}

void LicPageButtons::UIX_FacebookButton(UIX_Instance* node, const std::string& page) {
    BindTracked(node, LicDef::GetCurrentSku().facebookLinkURL, page, "facebook");
}

void LicPageButtons::UIX_TwitterButton(UIX_Instance* node, const std::string& page) {
    BindTracked(node, LicDef::GetCurrentSku().twitterLinkURL, page, "twitter");
}

void LicPageButtons::UIX_DownloadForYourSiteButton(UIX_Instance* node, const std::string& page) {
    // "download" is what the log gets; "DOWNLOAD" is the caption handed to UIX.
    UIX_LinkButton(node, LicDef::GetCurrentSku().downloadLinkURL, page, "download", "DOWNLOAD");
}

void LicPageButtons::UIX_WalkthroughButton(UIX_Instance* node) {
    UIX_LinkButton(node, LicDef::GetCurrentSku().walkthroughURL, Lic::unknownPage, Lic::noExtra,
                   "walkthrough");
}

void LicPageButtons::UIX_MobileGamesButton_iOS(UIX_Instance* node, const std::string& page) {
    // The buttons for the three shops report the same "mobilegames", so in the log only the
    // address tells them apart.
    BindTracked(node, LicDef::GetCurrentSku().mobileGamesLinkURL_iOS, page, "mobilegames");
}

void LicPageButtons::UIX_MobileGamesButton_Android(UIX_Instance* node, const std::string& page) {
    BindTracked(node, LicDef::GetCurrentSku().mobileGamesLinkURL_Android, page, "mobilegames");
}

void LicPageButtons::UIX_MobileGamesButton_Amazon(UIX_Instance* node, const std::string& page) {
    BindTracked(node, LicDef::GetCurrentSku().mobileGamesLinkURL_Amazon, page, "mobilegames");
}

// Hidden in every edition; the page is ignored.
void LicPageButtons::UIX_MobileGamesButton_All(UIX_Instance* node, const std::string&) {
    if (node) node->visible = false;
}

// Hidden whatever the edition's record holds, and no press is bound.
void LicPageButtons::UIX_SequelButton(UIX_Instance* node, const std::string&) {
    if (node) node->visible = false;
}

void LicPageButtons::UIX_MobileGamesButtonClicked_All() {
    // Needs no node, and the address comes from Services, so the edition matters only for the
    // referral that DoLink may add.
    Lic::DoLink(Services::GetPage("makerSite", "mobile.php"), "mobile");
}
