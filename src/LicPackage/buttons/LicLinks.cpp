/*
 * Takes an address, adds a referral where the edition calls for one, opens it in the browser and
 * logs it. DoLink does the first step and leaves the rest to Tracked_Link, which is also the way
 * in for links that must stay as they are. FollowLogo and FollowMoreGames pick a link from the
 * current edition's record and end in DoLink.
 */
#include "LicPackage/buttons/LicLinks.h"

#include "LicPackage/LicDef.h"
#include "LicPackage/Tracking.h"
#include "core/Services.h"
#include "core/Utils.h"
#include "platform/Desktop.h"

bool LicLinks::IsReferringEdition() {
    const int edition = LicDef::GetLicensor();
    return edition == LicDef::LICENSOR_QUORVEL || edition == LicDef::LICENSOR_DRUMVALE ||
           edition == LicDef::LICENSOR_DRUMVALE_ONSITE;
}

std::string LicLinks::WithReferral(const std::string& address) {
    // Empty has to stay empty: with a referral added, the address would pass the check in
    // Tracked_Link and be opened.
    if (address.empty()) return "";
    const bool hasQuery = address.find('?') != std::string::npos;
    // An address that already has a query, such as "games.php?game=MoatKeeper", takes
    // referralStringAnd; one like "login.php" takes referralString.
    return address + std::string(hasQuery ? LicDef::referralStringAnd : LicDef::referralString);
}

std::string LicLinks::WithEditionsReferral(const std::string& address) {
    return IsReferringEdition() ? WithReferral(address) : address;
}

void LicLinks::DoLink(const std::string& address, const std::string& page, const std::string& extra) {
    Tracked_Link(WithEditionsReferral(address), page, extra);
}

void LicLinks::Tracked_Link(const std::string& address, const std::string& page, const std::string& extra) {
    if (address.empty()) return;
    Desktop::OpenLink(address);
    Tracking::LogLink(address, page, extra);
}

void LicLinks::DoLinkDrumvaleExtra(const std::string& address, const std::string& page,
                                   const std::string& extra) {
    if (address.empty()) return;
    // The log gets the bare address, while the browser gets the referral and then `extra` at the
    // very end.
    Tracking::LogLink(address, page, extra);
    Desktop::OpenLink(WithEditionsReferral(address) + extra);
}

void LicLinks::Link_Quorvel() {
    Desktop::OpenLink(Services::GetPage("makerSite", "?gamereferral=" + std::string(LicDef::referralName)));
}

void LicLinks::Link_QuorvelRegister() {
    Desktop::OpenLink(Services::GetPage("makerSite", "login.php"));
}

void LicLinks::FollowLogo(const std::string& page) {
    const LicSku& sku = LicDef::GetCurrentSku();
    // The caller's page counts only for a separate logo link; the edition's general link is always
    // reported as "title" and "mainlogo".
    if (sku.mainLogoLinkURL.empty())
        DoLink(sku.linkURL, "title", "mainlogo");
    else
        DoLink(sku.mainLogoLinkURL, page);
}

bool LicLinks::IsMoreGamesShown() {
    const LicSku& sku = LicDef::GetCurrentSku();
    return sku.id != LicDef::LICENSOR_DRUMVALE_ONSITE && sku.showMoreGamesButton && !sku.linkURL.empty();
}

int LicLinks::DrawMoreGamesCaption() {
    // The top of the range is the last index: 14 captions give 0 to 13.
    return Utils::RandBetweenInt(0, int(moreGamesText.size()) - 1);
}

void LicLinks::FollowMoreGames(int index, const std::string& page, const std::string& plainPage) {
    const std::string& link = LicDef::GetCurrentSku().linkURL;
    // Covers the -1 of a button without a caption, and keeps other wrong indexes out of the two
    // arrays.
    if (index < 0 || index >= int(moreGamesText.size())) return DoLink(link, plainPage);
    // The caption's part is joined on before DoLink adds the referral, so a '?' in it is seen when
    // the referral's form is chosen.
    DoLink(link + moreGamesTextLinks[size_t(index)], page, moreGamesText[size_t(index)]);
}
