#pragma once

#include <string_view>

// For those few who must know each trophy: one more compiles only them anew.
namespace Game::ContentDefines {

// clang-format off
enum class TrophyType {
    Angel, BagOfMarbles, Bandages, Basket, BasketOfFish, Bow, Bowl, Bricks, BronzeNecklace, CarnelianRing, CarpentryTools, Carpet, ChariotWheel,
    ClayLamp, Codex, Coins, Comb, CookingPot, Cross, CrownOfThorns, Dove, Eagle, FarmingTools, Figs, FishingNet, Flask, FlatBread, Grapes,
    GrindingStones, GuardingStone, Hazozra, Heart, Helmet, Jar, Kinnor, OilLamp, Olives, PapyrusSheet, Pen, RomanInscription, Rope, Sandal, Sheep,
    ShepherdCane, Shield, Shofar, Sling, Sparrow, Spindle, Star, Synagogue, Tof, Tunic, WaxTablet, Count
};
// clang-format on
// "Angel"; trophies are found by these names.
std::string_view NameOf(TrophyType type);

}  // namespace Game::ContentDefines
