#include "game/manager/WaysOut.h"

#include "engine/framework/game/AbstractGameState.h"
#include "game/data/EntryArgs.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/tutorial/TutorialManager.h"

namespace Game {

static constexpr const char* QUESTION = "DailyQuestionState";

// Who plays on after midnight has seen no question of the new day. There is none on a player's first day, and never two in a row.
static bool HasNewQuestion(const GameManager& gameManager) {
    if (!gameManager.User || !TutorialManager::Wanted) return false;
    const VornProfile& profile = gameManager.Profile();
    const bool isNew = profile.InstallDate.Midnight() == Platform::DateTime::Now().Midnight();
    const bool isAsked = gameManager.CurrentGameState && gameManager.CurrentGameState->Name() == QUESTION;
    return !isNew && !isAsked && !profile.TutorialData.IsTutorialActive() && profile.DailyQuestionData.CanShowQuestion();
}

void WaysOut::ToOlvane(Engine::AbstractGameManager& gameManager) {
    gameManager.SetNextState(Engine::GameStateNamed(HasNewQuestion(AsGameManager(gameManager)) ? QUESTION : "OlvaneMapState"));
}
void WaysOut::BackToOlvane(GameManager& gameManager) {
    gameManager.Profile().ShowSpireFireBugs ? ToSpireDistrict(gameManager) : ToOlvane(gameManager);
}
void WaysOut::ToSpireDistrict(Engine::AbstractGameManager& gameManager, std::shared_ptr<VUVPlaythroughState> finished) {
    gameManager.SetNextState(Engine::GameStateNamed("SpireDistrictMapState"),
                             std::make_shared<SpireDistrictMapStateChangeArgs>(std::move(finished)));
}

bool WaysOut::TutorialLeadsToTheSpire(const GameManager& gameManager) {
    return gameManager.TutorialManager->ShowSpireAnimaion;
}

bool WaysOut::To(GameManager& gameManager, const std::string& state, Engine::Data args) {
    if (!Engine::HasGameState(state)) {
        gameManager.ShowMessage("interface.MAP.NOT_OPEN_YET");
        return false;
    }
    gameManager.SetNextState(Engine::GameStateNamed(state), std::move(args));
    return true;
}

// --- By the kind of content ---

using namespace ContentDefines::ContentType;
using WaysOut::To;

// The first chapter that isn't done yet; of a finished story the first one.
static const VUVChapterDefinition& NextChapter(const VornProfile& profile, const VUVDefinition& story) {
    if (VUVState* progress = profile.VUVData.Get(story.ID))
        for (const VUVDefinition::Chapter& chapter : story.OrderedChapter)
            if (!progress->GetPlaythrough(*chapter)->MissionComplete) return *chapter;
    return *story.OrderedChapter.front();
}

static bool ToStory(GameManager& gameManager, const std::string& id) {
    const std::shared_ptr<VUVDefinition>* story = gameManager.GameDefinitions->BPMs.Find(id);
    if (!story || (*story)->OrderedChapter.empty()) return To(gameManager, "DavidUdezuState");
    return To(gameManager, "PlayModuleState", std::make_shared<PlayModuleStateArgs>(**story, NextChapter(gameManager.Profile(), **story)));
}

static bool ToQuiz(GameManager& gameManager, const std::string& id) {
    const GameDefinitions& definitions = *gameManager.GameDefinitions;
    if (!definitions.FactualQuizes.Find(id) && !definitions.ProfilingQuizes.Find(id)) return To(gameManager, "QuizState");
    return To(gameManager, "InstantQuizState", std::make_shared<InstantQuizStateArgs>(id));
}

bool ContentDefines::HandleMoveToContentType(GameManager& gameManager, const std::string& type, const std::string& id) {
    if (type == SHOP) return To(gameManager, "RevivurShopState");
    if (type == PRAYER_PHRASE || type == STICKER)
        return To(gameManager, "VaZuridIVEState", std::make_shared<VaZuridIVEArgs>(StoryHUBDestination::CreatePrayer));
    if (type == VIDEO) return To(gameManager, "VideoSelectorState");
    if (type == XP) return To(gameManager, "ProfileState");
    if (type == BIBLE_STORY) return To(gameManager, "HallOfMemoryState", std::make_shared<TimelineStateArgs>(id));
    if (type == DEZOD_LEVEL) return To(gameManager, "DezodState", std::make_shared<DezodStateArgs>(std::make_shared<Quest>(type, id)));
    if (type == VUV) return ToStory(gameManager, id);
    if (type == PROMPT) return id.empty() ? To(gameManager, "HallOfMemoryState") : To(gameManager, "PromptState", id);
    if (type == TALENTS) return To(gameManager, "AttributeAllocationState");
    if (type == QUIZ) return ToQuiz(gameManager, id);
    return false;
}

// An item opens the choice of its kind, or the place where it is read.
bool ContentDefines::HandleMoveToContent(GameManager& gameManager, const AbstractContentItemDefinition& item) {
    const std::string type = item.ContentType();
    if (type == XP || type == DEZOD_LEVEL) return false;
    return HandleMoveToContentType(gameManager, type, type == VUV || type == QUIZ ? std::string() : item.ID);
}

}  // namespace Game
