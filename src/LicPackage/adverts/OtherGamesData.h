// The maker's other games, and where they are played.
#pragma once
#include <string>
#include <string_view>
#include <vector>

class OtherGamesData {
public:
    // What a game's picture shows.
    enum class Emblem { Wheel, Ball, Rocket, Fish, Castle, Gem, Ghost, Bolt, Tree, Bomb, Crown };

    struct Game {
        std::string button;  // its clip in the panels of pictures
        std::string name;    // one word, by which its link is found
        std::string display;
        bool select;  // may be chosen for a panel
        Emblem emblem;
    };
    static std::vector<Game> GetGamesList();

    // Empty for an unknown name, and while the site on which the game is played has no address.
    static std::string GetLink(std::string_view name);
    // Nothing for a name without a link.
    static void DoLinkFromName(std::string_view name);
    static void DoLink(const std::string& address, const std::string& label);
};
