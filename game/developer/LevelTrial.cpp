/*
 * Starts the game in the place that LevelTrial::Chapter names. Begin first finds out what kind of
 * place it is: a district, then a level of lights, then a chapter of a story, and at last a story
 * made up around the scene. Only then does it create and load a new user, and the place opens when
 * that user is loaded.
 */
#include "game/developer/LevelTrial.h"

#include "engine/framework/game/AbstractGameState.h"
#include "game/data/EntryArgs.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/data/profile/VornProfile.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/players/SignInTasks.h"
#include "platform/resources/Resources.h"

namespace Game {

std::string LevelTrial::Chapter;

// A level of no story, such as one to practise in, is played as a story of its own.
static const VUVDefinition& StoryOfOneLevel(const std::string& scene) {
    // Static, so that the returned reference and the chapter taken from it stay valid after the
    // call. Another call parses into the same object.
    static VUVDefinition story("trial_vuv", "");
    story.ParseConfig(
        Platform::JsonNode::Parse(R"({ "difficulty": "Easy", "thumbnail": "Textures/VUV/Thumbnails/tutorial_vuv", "chapters": [{
        "sceneName": ")" + scene + R"(", "music": "DesertRoad", "thumbnail": "Textures/VUV/Thumbnails/vuv_tutorial_area1",
        "orbs": ["orb_1", "orb_2", "orb_3"], "objective": { "id": "fed_citizen", "requiredCount": 3 }, "experienceReward": 0 }] })"));
    return story;
}

static std::shared_ptr<PlayModuleStateArgs> FindChapter(const GameDefinitions& definitions) {
    for (const auto& [id, story] : definitions.BPMs)
        if (const auto* chapter = story->GetChapter(LevelTrial::Chapter)) return std::make_shared<PlayModuleStateArgs>(*story, *chapter);
    const VUVDefinition& story = StoryOfOneLevel(LevelTrial::Chapter);
    return std::make_shared<PlayModuleStateArgs>(story, *story.OrderedChapter.front());
}

// A level of the House of Lights; those of its tutorial come when the player has got so far.
static std::function<void(GameManager&)> FindDezodLevel() {
    const std::string& level = LevelTrial::Chapter;
    // An empty function means that this is no such level, and FindBeginning then goes on to the
    // stories.
    if (!level.starts_with("dezod_") || !Platform::Resources::Get().Exists("Scenes/" + level)) return {};
    return [level](GameManager& gameManager) {
        // Phases are completed until the tutorial stands at this level. A level that the tutorial
        // does not name runs the loop until the tutorial is over.
        DezodTutorialData& progress = gameManager.Profile().DezodTutorialData;
        while (progress.IsTutorialActive() && progress.GetDezodTutorialSceneName() != level) progress.CompletePhase();
        // Stays false when the loop had nothing to complete, as for the level where a new player's
        // tutorial begins.
        progress.InstructionalPhaseCompleted = progress.PhasesComplete > 0;
        gameManager.SetNextState(Engine::GameStateNamed("DezodState"), std::make_shared<DezodStateArgs>(std::make_shared<Quest>(
                                                                           ContentDefines::ContentType::DEZOD_LEVEL, level)));
    };
}

static std::function<void(GameManager&)> FindBeginning(const GameDefinitions& definitions) {
    if (definitions.Districts.Find(LevelTrial::Chapter)) return [](GameManager& gameManager) { WaysOut::ToSpireDistrict(gameManager); };
    if (const auto dezod = FindDezodLevel()) return dezod;
    return [chapter = FindChapter(definitions)](GameManager& gameManager) { gameManager.SetNextState<PlayModuleState>(chapter); };
}

static AvatarSelection SomeAvatar() {
    AvatarSelection avatar;
    avatar.CharacterID = "Avatar_Female";
    return avatar;
}

void LevelTrial::Begin(GameManager& gameManager) {
    if (Chapter.empty()) return;
    const auto play = [&gameManager, begin = FindBeginning(*gameManager.GameDefinitions)] {
        // Comes after loading, so that the profile changed is the new user's, and before the state
        // that is to find the tutorial skipped.
        gameManager.Profile().TutorialData.Skip();
        begin(gameManager);
    };
    std::make_shared<CreateUserTask>(SomeAvatar())->Execute([play](const std::shared_ptr<Engine::User>& user) {
        std::make_shared<LoadUserTask>(user)->Execute(play);
    });
}

}  // namespace Game
