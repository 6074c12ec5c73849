/*
 * Shows a quest in two steps. Activation reports the opening to analytics, wires both closing
 * buttons and loads a villager's picture; the quest itself arrives later through
 * SetupQuestClicked, which sets the words and passes the quest to OnPlayClicked when it is
 * accepted.
 */
#include "game/unopened/QuestCanvasControllerOld.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/data/definitions/ContentDefines.h"

namespace Game {

QuestCanvasControllerOld::QuestCanvasControllerOld(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::QuestCanvas) {}

std::shared_ptr<Engine::TaskChain> QuestCanvasControllerOld::GetActivationTasks(Engine::Data activationData) {
    Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::MISSION_SCREEN_OPENED);
    return Screen::GetActivationTasks(std::move(activationData));
}

void QuestCanvasControllerOld::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] { Deactivate(); });
    AddButtonListener(elements->CannotAcceptQuestButton, [this] { Deactivate(); });
    ShowVillager();
}

void QuestCanvasControllerOld::ShowVillager() {
    const Engine::SpriteAssetID villager(Quest::GenerateNPCString());
    CreateLoadAssetsTask({villager})->Execute(Platform::Bind(this, [this, villager] {
        // Loading may end after the screen has gone, hence the check.
        if (elements) elements->NPC->Sprite = GetLoadedObject<Platform::Sprite>(villager);
    }));
}

void QuestCanvasControllerOld::SetupQuestClicked(std::shared_ptr<Quest> questData) {
    SetupQuestSpecificUI(*questData);
    // The listener holds a share of the quest, so it stays alive until the button is pressed.
    AddButtonListener(elements->AcceptQuestButton, [this, questData] { OnPlayClicked.Raise(questData); });
}

void QuestCanvasControllerOld::SetupQuestSpecificUI(const Quest& currentQuest) {
    using namespace ContentDefines::ContentType;
    // The second word becomes part of the text's ID: DEZOD_LEVEL gives
    // "interface.Daily_Quest_Dezod_Speech".
    const std::map<std::string, std::string> names = {{QUIZ, "Quiz"}, {PROMPT, "Prompt"}, {DEZOD_LEVEL, "Dezod"}, {VUV, "VUV"}};
    const auto name = names.find(currentQuest.ContentType);
    // For another content type both texts stay as they are, but the accept button still works.
    if (name == names.end()) return;
    elements->DialogueText->SetLocalisedTextID("interface.Daily_Quest_" + name->second + "_Speech");
    elements->PopupDescription->SetLocalisedTextID("interface.Daily_Quest_" + name->second + "_Description");
}

}  // namespace Game
