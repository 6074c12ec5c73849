#pragma once

#include <array>
#include <boost/describe/enum.hpp>
#include <optional>
#include <string>
#include <string_view>

// The vocabulary of content: kinds, scenes, items, trophies.
namespace Game::ContentDefines {

namespace ContentType {
inline constexpr const char* BIBLE_STORY = "BibleStory";
inline constexpr const char* VUV = "Vuv";
inline constexpr const char* PRAYER_PHRASE = "PrayerPhrase";
inline constexpr const char* STICKER = "Sticker";
inline constexpr const char* QUIZ = "Quiz";
inline constexpr const char* VIDEO = "Video";
inline constexpr const char* PROMPT = "Prompt";
inline constexpr const char* DAILY_QUESTION = "DailyQuestion";
inline constexpr const char* XP = "XP";
inline constexpr const char* DEZOD_LEVEL = "DezodLevel";
inline constexpr const char* CUSTOMISE_HAIR_COLOUR = "CustomiseHairColour";
inline constexpr const char* CUSTOMISE_CLOTHING_COLOUR = "CustomiseClothingColour";
inline constexpr const char* SHOP = "Shop";
inline constexpr const char* TALENTS = "Talents";
inline constexpr const char* PLAYER_INVENTORY_ITEM = "PlayerInventoryItem";
}  // namespace ContentType

namespace SceneNames {
inline constexpr const char* TROPHY_ROOM = "TrophyRoom";
inline constexpr const char* OLVANE_MAP = "OlvaneMapStateScene";
inline constexpr const char* OLVANE_SHOP = "OlvaneShop";
inline constexpr const char* PLAYER_HOME = "PlayerHome";
inline constexpr const char* HALL_OF_MEMORY = "HallOfMemory";
inline constexpr const char* THEATRE_OF_THE_SAGA = "TheaterOfTheSaga";
inline constexpr const char* COMMUNITY_HUB = "CommunityHub";
}  // namespace SceneNames

namespace QuestType {
inline constexpr const char* MAIN = "Main";
inline constexpr const char* SIDE = "Side";
}  // namespace QuestType

// The tools of story levels. Files and products know them by name.
enum class PlayerInventoryItemTypes {
    SlingShot = 0,
    StrengthChisel = 1,
    GardeningGloves = 2,
    Lantern = 3,
    CloudSandals = 4,
    AnimalFeed = 5,
    WinchHandle = 6,
    Cement = 7,
    Counterweight = 8
};
BOOST_DESCRIBE_ENUM(PlayerInventoryItemTypes, SlingShot, StrengthChisel, GardeningGloves, Lantern, CloudSandals, AnimalFeed, WinchHandle,
                    Cement, Counterweight)

std::string NameOf(PlayerInventoryItemTypes type);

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
