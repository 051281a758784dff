// Opens the edition's links in the browser, and tells the analytics service on which page. A part of Lic. An
// empty address is never opened.
#pragma once
#include <array>
#include <string>

class LicLinks {
public:
    static constexpr const char* unknownPage = "unknown_frompage_DoLink";
    static constexpr const char* noExtra = "DoLink_Extra_Undefined";

    // The editions that are paid for referrals say in the address where it was followed.
    static void DoLink(const std::string& address, const std::string& page = unknownPage,
                       const std::string& extra = noExtra);
    // The address as it is.
    static void Tracked_Link(const std::string& address, const std::string& page, const std::string& extra);

    static bool IsReferringEdition();
    static std::string WithReferral(const std::string& address);
    static std::string WithEditionsReferral(const std::string& address);  // only in a referring edition

    // What the buttons of pages and of clips share.
    static void FollowLogo(const std::string& page);
    static bool IsMoreGamesShown();
    static int DrawMoreGamesCaption();  // at random
    // With the index of the button's caption. One without a caption reports `plainPage` in place of its own.
    static void FollowMoreGames(int index, const std::string& page, const std::string& plainPage);

    static constexpr std::array moreGamesText{
        "More Games",    "Play Games",   "Free Games",    "Other Games",   "Great Games",
        "Sport Games",   "Racing Games", "Driving Games", "Car Games",     "Our Games",
        "Quorvel Games", "Puzzle Games", "Action Games",  "Shooting Games"};
    // What each caption adds to the edition's link.
    inline static std::array<std::string, moreGamesText.size()> moreGamesTextLinks;

    // Dormant: nothing in the game calls these.
    //
    // As DoLink, with `extra` at the end of the address.
    static void DoLinkDrumvaleExtra(const std::string& address,
                                    const std::string& page = "unknown_page_DoLinkDrumvaleExtra",
                                    const std::string& extra = "");

    // The maker's site and its log-in page, unreported.
    static void Link_Quorvel();
    static void Link_QuorvelRegister();
};
