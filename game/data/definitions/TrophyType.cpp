/*
 * Gives each trophy its name from a table indexed by the enumeration's value. The table and the
 * enumeration must keep the same order, so a new trophy goes to the same place in both.
 */
#include "game/data/definitions/TrophyType.h"

#include <array>

namespace Game::ContentDefines {
namespace {

// As many as the enumeration has: it is too long for a description.
// clang-format off
constexpr std::array TROPHY_NAMES = std::to_array<std::string_view>(
    {"Angel", "BagOfMarbles", "Bandages", "Basket", "BasketOfFish", "Bow", "Bowl", "Bricks", "BronzeNecklace", "CarnelianRing", "CarpentryTools",
     "Carpet", "ChariotWheel", "ClayLamp", "Codex", "Coins", "Comb", "CookingPot", "Cross", "CrownOfThorns", "Dove", "Eagle", "FarmingTools", "Figs",
     "FishingNet", "Flask", "FlatBread", "Grapes", "GrindingStones", "GuardingStone", "Hazozra", "Heart", "Helmet", "Jar", "Kinnor", "OilLamp",
     "Olives", "PapyrusSheet", "Pen", "RomanInscription", "Rope", "Sandal", "Sheep", "ShepherdCane", "Shield", "Shofar", "Sling", "Sparrow",
     "Spindle", "Star", "Synagogue", "Tof", "Tunic", "WaxTablet"});
// clang-format on
static_assert(TROPHY_NAMES.size() == static_cast<std::size_t>(TrophyType::Count));
// Equal length doesn't prove equal order, so one name from the middle is compared too: a name
// misplaced across it shifts index 30 and stops the build.
static_assert(TROPHY_NAMES[static_cast<std::size_t>(TrophyType::Hazozra)] == "Hazozra");

}  // namespace

std::string_view NameOf(TrophyType type) {
    // Count, or a value beyond it, throws std::out_of_range.
    return TROPHY_NAMES.at(static_cast<std::size_t>(type));
}

}  // namespace Game::ContentDefines
