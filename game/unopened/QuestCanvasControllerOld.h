#pragma once

#include "game/hud/QuestCanvasController.h"

namespace Game {

// A plain form of the daily quest: the words say only what kind of task it is. Nothing leads there but the developers' menu.
class QuestCanvasControllerOld : public Engine::Screen<QuestCanvasElements> {
public:
    QuestCanvasControllerOld(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<const std::shared_ptr<Quest>&> OnPlayClicked;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    void SetupQuestClicked(std::shared_ptr<Quest> questData);  // while it is shown

private:
    void ActivateUI() override;
    void ShowVillager();
    void SetupQuestSpecificUI(const Quest& currentQuest);
};

}  // namespace Game
