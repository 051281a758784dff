// Makes nodes of a page into the edition's logos and link buttons. A part of Lic. A logo or a name shows
// whose game this is and needs no link for it; every other button hides when the edition has no such link, so
// one layout serves all editions. None does anything for a node that the page lacks.
#pragma once
#include <string>

class UIX_Instance;

class LicPageButtons {
public:
    // The logo or name of whoever has a part in the game. Without an address it takes no press.
    static void UIX_Name(UIX_Instance* node, const std::string& address, const std::string& page,
                         const std::string& extra);
    // Of its children, only the edition's logo shows.
    static void UIX_SponsorLogo(UIX_Instance* node, const std::string& page);
    // The maker's logo beside score and cash, in the editions that carry the maker's name.
    static void UIX_SponsorLogoQuorvel(UIX_Instance* node, const std::string& page);

    static void UIX_MoreGamesButton(UIX_Instance* node, const std::string& page);
    static void UIX_FacebookButton(UIX_Instance* node, const std::string& page);
    static void UIX_TwitterButton(UIX_Instance* node, const std::string& page);
    static void UIX_DownloadForYourSiteButton(UIX_Instance* node, const std::string& page);

    static void UIX_MobileGamesButton_iOS(UIX_Instance* node, const std::string& page);
    static void UIX_MobileGamesButton_Android(UIX_Instance* node, const std::string& page);
    static void UIX_MobileGamesButton_Amazon(UIX_Instance* node, const std::string& page);
    // No edition shows this one.
    static void UIX_MobileGamesButton_All(UIX_Instance* node, const std::string& page);

    // Any other link, followed with DoLink. A caption that isn't empty becomes the node's text.
    static void UIX_LinkButton(UIX_Instance* node, const std::string& address, const std::string& page,
                               const std::string& extra, const std::string& caption = "");

    // Dormant: nothing in the game calls these.
    static void UIX_WalkthroughButton(UIX_Instance* node);
    static void UIX_SequelButton(UIX_Instance* node, const std::string& page);  // no edition shows it

    // Opens what UIX_MobileGamesButton_All would lead to.
    static void UIX_MobileGamesButtonClicked_All();
};
