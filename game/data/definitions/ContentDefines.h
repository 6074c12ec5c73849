#pragma once

#include <array>
#include <boost/describe/enum.hpp>
#include <optional>
#include <string>

// The vocabulary of content: kinds, scenes, items.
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

// Those of them that the player keeps for good.
enum class EnhancementType { SlingShot = 0, StrengthChisel = 1, GardeningGloves = 2, Lantern = 3, CloudSandals = 4 };

}  // namespace Game::ContentDefines
