#include "game/hud/QuestCanvasController.h"

#include <boost/algorithm/string/erase.hpp>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/data/definitions/ContentDefines.h"
#include "platform/render/Texture.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(QuestCanvasElements)

QuestCanvasController::QuestCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::QuestCanvas) {}

std::shared_ptr<Engine::TaskChain> QuestCanvasController::GetActivationTasks(Engine::Data activationData) {
    const auto* quest = activationData.TryAs<std::shared_ptr<Quest>>();
    if (!quest || !*quest) throw std::invalid_argument("The quest screen needs its quest.");
    Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::MISSION_SCREEN_OPENED);
    return Screen::GetActivationTasks(std::move(activationData));
}

void QuestCanvasController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] { Deactivate(); });
    AddButtonListener(elements->CannotAcceptQuestButton, [this] { Deactivate(); });
    AddButtonListener(elements->AcceptQuestButton, [this, quest = *args] { OnPlayClicked.Raise(quest); });
    ShowVillager();
    SetupQuestSpecificUI();
}

// The picture may come when somebody else already asks.
void QuestCanvasController::ShowVillager() {
    elements->NPC->SetEnabled(false);
    const std::shared_ptr<Quest> quest = *args;
    if (!quest->ImageName) return;
    const Engine::SpriteAssetID villager(*quest->ImageName);
    CreateLoadAssetsTask({villager})->Execute(Platform::Bind(this, [this, quest, villager] {
        if (!elements || *args != quest) return;
        elements->NPC->Sprite = GetLoadedObject<Platform::Sprite>(villager);
        elements->NPC->SetEnabled(elements->NPC->Sprite != nullptr);
    }));
}

void QuestCanvasController::SetupQuestSpecificUI() {
    const Quest& quest = **args;
    const auto show = [this](const std::string& speech, const std::string& description) {
        elements->DialogueText->SetLocalisedTextID(speech);
        elements->PopupDescription->SetLocalisedTextID(description);
    };
    const auto showTask = [&](const std::string& name) { show("interface.Speech_" + name, "interface.Description_" + name); };

    if (quest.ContentType == ContentDefines::ContentType::QUIZ)
        showTask(boost::erase_all_copy(quest.ContentID, "profiling_"));
    else if (quest.ContentType == ContentDefines::ContentType::PROMPT)
        showTask(
            quest.ContentID.substr(0, std::max<int>(0, static_cast<int>(quest.ContentID.size()) - 3)));  // all of a story have one text
    else if (quest.ContentType == ContentDefines::ContentType::DEZOD_LEVEL)
        show("interface.Daily_Quest_Dezod_Speech", "interface.Daily_Quest_Dezod_Description");
    else if (quest.ContentType == ContentDefines::ContentType::VUV)
        showTask(quest.ContentID);
}

}  // namespace Game
