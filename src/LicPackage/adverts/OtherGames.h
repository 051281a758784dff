// A panel with some of the maker's other games, chosen anew each time. A click opens a game's page.
#pragma once
#include <string>
#include <vector>

#include "LicPackage/buttons/LicLinks.h"
#include "platform/display/DisplayClip.h"

class OtherGames {
public:
    // Text is a list of four titles; the others are pictures, which tell their titles under the pointer.
    enum class Style { Pictures, TitleScreen, Text, PauseScreen };

    // Only games that have a link are chosen. None when no game has one, and in an edition that allows no
    // such adverts.
    static ClipPtr GetOtherGamesClip(int count = 4, Style style = Style::Pictures);

    // Follows a link from `currentPage`.
    static void DoLink(const std::string& address, const std::string& label);

    // What the panel uses of Lic and Utils; each does as it does there.
    static void Lic_DoLink(const std::string& address, const std::string& page = LicLinks::unknownPage,
                           const std::string& extra = LicLinks::noExtra);
    static void Tracked_Link(const std::string& address, const std::string& page, const std::string& extra);
    static std::vector<int>& ShuffleIntList(std::vector<int>& list, int swaps = 100);

    inline static std::string currentPage;  // as the analytics service is told it

    // Dormant: nothing in the game calls these.
    static int RandBetweenInt(int low, int high);
};
