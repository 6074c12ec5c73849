#include "game/hall/prompts/PromptCanvasController.h"

#include "platform/core/Log.h"

namespace Game::UICanvasNames {
const Engine::AssetID TimelinePromptsCanvas = "Prefabs/UI/Canvas/PromptCanvas";
}

namespace Game {

PromptCanvasController::PromptCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : MissionPromptCanvasController(gameManager, parent, UICanvasNames::TimelinePromptsCanvas) {
    OnClose += Platform::Bind<&PromptCanvasController::ClosePrompt>(this);
}

std::shared_ptr<Engine::TaskChain> PromptCanvasController::GetInitialisationTasks(Engine::Data initData) {
    promptContainerTransform = initData.TryAs<Platform::Object>();
    return MissionPromptCanvasController::GetInitialisationTasks();
}

void PromptCanvasController::SetupUI() {
    Platform::RectTransform& card = *RootTransform;
    card.Owner().SetParent(promptContainerTransform.Get(), Platform::KeepPose::Local);
    card.Owner().Transform.SetLocalScale({1, 1, 1});
    card.SetAnchors({0, 0}, {1, 1});
    card.SetPivot({0, 0});
    card.SetOffsets({35, -100}, {-35, 0});
}

void PromptCanvasController::ActivateUI() {
    if (const auto& background = args->PromptDefinition->Background)
        Platform::Log::Information("definition.Background: " + background->StringID);
    MissionPromptCanvasController::ActivateUI();
}

void PromptCanvasController::ClosePrompt() {
    OnCloseRequested.Raise(Platform::Bind<&PromptCanvasController::HandlePromptClosed>(this));
}

void PromptCanvasController::HandlePromptClosed() {
    OnPromptClosed.Raise();
    Deactivate();
}

}  // namespace Game
