/*
 * Holds the catalogue of games as a fixed table and turns a game's name into the address of its
 * page. GetGamesList copies the rows into records for the panels, while GetLink searches the same
 * table and then the older names. A click enters at DoLinkFromName, which finds the address and
 * hands it to OtherGames with the name as its label. OtherGames in turn asks GetLink which games
 * can be chosen at all, so the two classes call each other.
 */
#include "LicPackage/adverts/OtherGamesData.h"

#include <algorithm>

#include "LicPackage/adverts/OtherGames.h"
#include "core/Services.h"
#include "core/Utils.h"

namespace {

using enum OtherGamesData::Emblem;

// A game's name is also the word for its page, and its label at the analytics service.
constexpr struct Row {
    // GetLink compares `name` exactly, capitals included, and builds the address from it, so a
    // change to it changes the page that is opened. `display` is only the title shown and can be
    // changed alone.
    std::string_view name, display;
    // A row with false is still copied to the list, so it keeps its number and its button; only
    // the choice for a panel skips it.
    bool select;
    OtherGamesData::Emblem emblem;
    // Rows that leave this out get false and lead to the maker's site.
    bool isPartners = false;  // made by another studio, and played on a portal
} games[] = {
    {"Velmarrow", "Velmarrow", true, Wheel, true},
    {"PenaltyParade", "Penalty Parade", true, Ball},
    {"OrbitOddjobs", "Orbit Oddjobs", true, Rocket},
    {"TidepoolTycoon", "Tidepool Tycoon", false, Fish},
    {"MoatKeeper", "Moat Keeper", true, Castle},
    {"Gemwright", "Gemwright", true, Gem},
    {"AtticWhispers", "Attic Whispers", true, Ghost},
    {"VoltVaulter", "Volt Vaulter", false, Bolt},
    {"TimberTumble", "Timber Tumble", true, Tree},
    {"FuseBoxFive", "Fuse Box Five", true, Bomb},
    {"PaperMonarch", "Paper Monarch", false, Crown},
    {"PradonRacers", "Pradon Racers", true, Wheel},
    {"RooftopRebound", "Rooftop Rebound", true, Ball, true},
    {"CometCourier", "Comet Courier", true, Rocket},
    {"MinnowMarathon", "Minnow Marathon", false, Fish},
    {"TurretTuesday", "Turret Tuesday", true, Castle},
    {"QuartzQuarry", "Quartz Quarry", true, Gem},
    {"LanternLodger", "Lantern Lodger", true, Ghost},
    {"StormStitcher", "Storm Stitcher", true, Bolt},
    {"AcornAirlift", "Acorn Airlift", false, Tree},
    {"ShortWick", "Short Wick", true, Bomb},
    {"DukeOfDice", "Duke of Dice", true, Crown},
    {"GravelGospel", "Gravel Gospel", true, Wheel},
    {"BounceBazaar", "Bounce Bazaar", false, Ball},
    {"MoonmailExpress", "Moonmail Express", true, Rocket, true},
    {"KelpPatrol", "Kelp Patrol", true, Fish},
    {"SiegePicnic", "Siege Picnic", false, Castle},
    {"FacetFactory", "Facet Factory", true, Gem},
    {"BooBoulevard", "Boo Boulevard", true, Ghost},
    {"DynamoDerby", "Dynamo Derby", true, Bolt},
    {"PineconePass", "Pinecone Pass", false, Tree},
    {"KaboomKitchen", "Kaboom Kitchen", true, Bomb},
    {"HeirRaising", "Heir Raising", true, Crown},
    {"HubcapHarbour", "Hubcap Harbour", true, Wheel},
    {"VolleyValley", "Volley Valley", false, Ball},
    {"NebulaNomad", "Nebula Nomad", true, Rocket},
    {"DeepEndDiner", "Deep End Diner", true, Fish, true},
    {"DrawbridgeDash", "Drawbridge Dash", false, Castle},
    {"OstrevanJewels", "Ostrevan Jewels", true, Gem},
    {"SpookShift", "Spook Shift", true, Ghost},
    {"StaticClingHero", "Static Cling Hero", false, Bolt},
    {"SaplingSaga", "Sapling Saga", true, Tree},
    {"PowderParcel", "Powder Parcel", false, Bomb},
    {"ThroneThrower", "Throne Thrower", true, Crown},
};

// They have pages, but no place in the panels.
constexpr std::string_view olderGames[] = {"MudflapAlley", "PuckLuck",    "TinSatellite",
                                           "EelWheel",     "RampartRush", "OpalOrchard",
                                           "CellarSprite", "SparkPark",   "BarkAndBite"};

}  // namespace

std::vector<OtherGamesData::Game> OtherGamesData::GetGamesList() {
    std::vector<Game> list;
    // The button's name comes from the row's place in the table: the list is empty at the first
    // row, so Velmarrow gets "game1" and PenaltyParade "game2". A row put in between would shift
    // the numbers of all later ones, and their titles and links would land on other buttons. The
    // panels' clips must follow the same order.
    for (const Row& row : games)
        list.push_back({"game" + std::to_string(list.size() + 1), std::string(row.name),
                        std::string(row.display), row.select, row.emblem});
    return list;
}

std::string OtherGamesData::GetLink(std::string_view name) {
    const Row* row = std::ranges::find(games, name, &Row::name);
    // For a name not in the table, `row` is the end of the table and must not be read, so later
    // uses test this first.
    const bool isListed = row != std::end(games);
    // The older names serve only to let a name through. They have no row, so their pages are on
    // the maker's site.
    if (!isListed && std::ranges::count(olderGames, name) == 0) return "";
    const std::string word(name);
    // The portal's path has the name in small letters and the maker's query keeps its capitals:
    // Velmarrow asks for "games/velmarrow", PenaltyParade for "games.php?game=PenaltyParade".
    if (isListed && row->isPartners)
        return Services::GetPage("partnerPortal", "games/" + Utils::ToLower(word));
    return Services::GetPage("makerSite", "games.php?game=" + word);
}

void OtherGamesData::DoLinkFromName(std::string_view name) {
    DoLink(GetLink(name), std::string(name));
}

// An empty address is passed on as well; it stays empty through the referral step and is dropped
// in LicLinks::Tracked_Link.
void OtherGamesData::DoLink(const std::string& address, const std::string& label) {
    OtherGames::DoLink(address, label);
}
