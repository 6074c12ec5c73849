#pragma once

#include <boost/describe/enum.hpp>
#include <memory>
#include <optional>
#include <string>

#include "engine/framework/utils/Data.h"
#include "engine/services/assets/Asset.h"
#include "game/data/quests/Quest.h"

// What states are handed by other rooms, which know no more of them than this and their names.
namespace Game {

class AbstractContentItemDefinition;
class Notification;
class QuizDefinition;
class VUVDefinition;
class VUVPlaythroughState;
struct VUVChapterDefinition;

// PlayModuleState: which chapter is to be played.
struct PlayModuleStateArgs : Engine::Args {
    PlayModuleStateArgs(const VUVDefinition& story, const VUVChapterDefinition& chapter, Engine::AssetID currentMusic = {})
        : VuvDefinition(&story), ChapterDefinition(&chapter), CurrentMusic(std::move(currentMusic)) {}
    const VUVDefinition* VuvDefinition;
    const VUVChapterDefinition* ChapterDefinition;
    Engine::AssetID CurrentMusic;  // that plays already, and goes on when the chapter has the same
};

// A state that shows one playable story: which. None does yet.
struct VuvActivationArgs : Engine::Args {
    explicit VuvActivationArgs(const AbstractContentItemDefinition& contentItemDefinition)
        : contentItemDefinition(&contentItemDefinition) {}
    const AbstractContentItemDefinition* contentItemDefinition;
};

// DezodState: the quest whose ContentID is the level to play.
struct DezodStateArgs : Engine::Args {
    explicit DezodStateArgs(std::shared_ptr<Quest> questCanvasArgs) : QuestData(std::move(questCanvasArgs)) {}
    std::shared_ptr<Quest> QuestData;
};

// How a game in the House of Lights has ended, for the district that it leads back to.
enum class DezodReturnState { Win, Loss };
BOOST_DESCRIBE_ENUM(DezodReturnState, Win, Loss)
struct DezodReturningToDistrictArgs : Engine::Args {
    explicit DezodReturningToDistrictArgs(Game::DezodReturnState dezodReturnState) : DezodReturnState(dezodReturnState) {}
    Game::DezodReturnState DezodReturnState;
};

// InstantQuizState: the quiz.
struct InstantQuizStateArgs : Engine::Args {
    explicit InstantQuizStateArgs(std::string contentID) : ContentID(std::move(contentID)) {}
    std::string ContentID;
};

// HallOfMemoryState: the story that the player had in view, if any. Who enters without these gets no experience for an answer there.
struct TimelineStateArgs : Engine::Args {
    explicit TimelineStateArgs(std::string storyID) : StoryId(std::move(storyID)) {}
    std::string StoryId;
};

// VaZuridIVEState: what opens first there.
enum class StoryHUBDestination { Default = 0, UserProfile = 1, Followers = 2, ResponsePrayer = 3, CreatePrayer = 4 };
struct VaZuridIVEArgs : Engine::Args {
    explicit VaZuridIVEArgs(StoryHUBDestination destination, Engine::Data data = {}, std::string questID = {}, bool addXPReward = false)
        : Destination(destination), Data(std::move(data)), QuestID(std::move(questID)), AddXPReward(addXPReward) {}
    StoryHUBDestination Destination;
    Engine::Data Data;
    std::string QuestID;
    bool AddXPReward;  // the post completes the current quest
};

// DistrictMapState: which part of the city is shown.
struct DistrictMapStateChangeArgs : Engine::Args {
    explicit DistrictMapStateChangeArgs(std::string district) : District(std::move(district)) {}
    DistrictMapStateChangeArgs(std::string district, std::shared_ptr<Game::DezodReturningToDistrictArgs> dezodReturningToDistrictArgs)
        : District(std::move(district)), ShowHud(false), DezodReturningToDistrictArgs(std::move(dezodReturningToDistrictArgs)) {}
    std::string District;
    bool ShowHud = true;
    std::optional<float> Delay, FadeTime;  // of the loading screen, seconds; none: the state's own
    std::shared_ptr<Game::DezodReturningToDistrictArgs> DezodReturningToDistrictArgs;  // for who comes from there
};

// SpireDistrictMapState: the chapter that was just finished, or the news that led there; none for somebody who only comes to see the spire.
struct SpireDistrictMapStateChangeArgs : DistrictMapStateChangeArgs {
    explicit SpireDistrictMapStateChangeArgs(std::shared_ptr<VUVPlaythroughState> finished = {})
        : DistrictMapStateChangeArgs("TheSpire"), VuvPlaythroughState(std::move(finished)) {}
    explicit SpireDistrictMapStateChangeArgs(const VUVDefinition& story) : DistrictMapStateChangeArgs("TheSpire"), VuvDefinition(&story) {}
    explicit SpireDistrictMapStateChangeArgs(const QuizDefinition& quiz) : DistrictMapStateChangeArgs("TheSpire"), Quiz(&quiz) {}
    explicit SpireDistrictMapStateChangeArgs(std::shared_ptr<const Game::Notification> notification)
        : DistrictMapStateChangeArgs("TheSpire"), Notification(std::move(notification)) {}

    std::shared_ptr<VUVPlaythroughState> VuvPlaythroughState;
    const VUVDefinition* VuvDefinition = nullptr;
    const QuizDefinition* Quiz = nullptr;
    std::shared_ptr<const Game::Notification> Notification;
};

}  // namespace Game
