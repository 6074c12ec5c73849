#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/data/quests/Quest.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID QuestCanvas = "Prefabs/UI/Canvas/QuestCanvas";
}

namespace Game {

class QuestCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> NPC;
    Platform::Ref<Platform::Button> AcceptQuestButton, CannotAcceptQuestButton, CloseButton;
    Platform::Ref<Platform::Text> PopupTitle;
    Platform::Ref<Engine::LocalisedText> PopupDescription, DialogueText;
    COMPONENT(QuestCanvasElements, Platform::Component, NPC, AcceptQuestButton, CannotAcceptQuestButton, CloseButton, PopupTitle,
              PopupDescription, DialogueText)
};

// Somebody of the city asks for a daily quest: activated with that quest.
class QuestCanvasController : public Engine::Screen<QuestCanvasElements, std::shared_ptr<Quest>> {
public:
    QuestCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<const std::shared_ptr<Quest>&> OnPlayClicked;  // the player wants to go there

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;
    void ShowVillager();
    void SetupQuestSpecificUI();
};

}  // namespace Game
