/*
 * Loads a prompt's picture, fills the screen with its name and question, and takes the player on
 * to the answer. The picture's task is queued ahead of the base screen's, because ActivateUI
 * fetches the sprite as already loaded. The buttons either raise OnClose or go through Respond.
 */
#include "game/quiz/MissionPromptCanvasController.h"

#include "game/data/EntryArgs.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"

namespace Game {

// The picture comes before the screen is shown.
std::shared_ptr<Engine::TaskChain> MissionPromptCanvasController::GetActivationTasks(Engine::Data activationData) {
    // Read here because activationData is moved into the base call further down.
    const auto& background = activationData.As<PromptCanvasControllerArgs>().PromptDefinition->Background;
    auto chain = std::make_shared<Engine::TaskChain>(this);
    if (background) chain->Add(CreateLoadAssetsTask({*background}));
    chain->Add(Screen::GetActivationTasks(std::move(activationData)));
    return chain;
}

void MissionPromptCanvasController::ActivateUI() {
    const PromptsDefinition& prompt = *args->PromptDefinition;
    elements->Title->text = prompt.Name.Value();
    elements->Question->SetFormatValues({prompt.Question.Value()});
    // Without a picture the sprite is null, and the next line then hides the whole object.
    elements->Background->Sprite = prompt.Background ? GetLoadedObject<Platform::Sprite>(*prompt.Background) : nullptr;
    elements->Background->Owner().SetActive(elements->Background->Sprite != nullptr);
    AddButtonListener(elements->CloseButton, [this] { OnClose.Raise(); });
    AddButtonListener(elements->RespondButton, [this] { Respond(); });
}

void MissionPromptCanvasController::Respond() {
    GameManager& game = AsGameManager(gameManager);
    const PromptsDefinition& prompt = *args->PromptDefinition;
    const auto answer =
        std::make_shared<VaZuridIVEArgs>(StoryHUBDestination::ResponsePrayer, prompt.Question.Value(), prompt.ID, args->AddXPReward);
    // The notification goes only when the way out succeeded; otherwise the prompt stays announced.
    if (WaysOut::To(game, "VaZuridIVEState", answer))
        game.Profile().NotificationData.RemoveNotification(NotificationType::Prompt, prompt.ID);
}

}  // namespace Game
