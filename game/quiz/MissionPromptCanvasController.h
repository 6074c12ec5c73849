/*
 * Declares the screen for one question and the arguments it is activated with. The prompt and the
 * reward flag come in with PromptCanvasControllerArgs, and Respond passes both on to the next
 * state.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "game/data/definitions/SmallDefinitions.h"
#include "game/hub/StoryResponseElements.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID TimelineMissionPromptsCanvas = "Prefabs/UI/Canvas/MissionPromptCanvas";
}

namespace Game {

struct PromptCanvasControllerArgs : Engine::Args {
    PromptCanvasControllerArgs(std::shared_ptr<PromptsDefinition> promptDefinition, bool addXPReward)
        : PromptDefinition(std::move(promptDefinition)), AddXPReward(addXPReward) {}
    // Must not be null: it is dereferenced unchecked, first when the activation tasks are built.
    std::shared_ptr<PromptsDefinition> PromptDefinition;
    bool AddXPReward;  // the answer completes the task of the day
};

// A question about a story. It is answered with a picture, in the community.
class MissionPromptCanvasController : public Engine::Screen<PromptResponseCanvasElements, PromptCanvasControllerArgs> {
public:
    MissionPromptCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent,
                                  Engine::AssetID canvas = UICanvasNames::TimelineMissionPromptsCanvas)
        : Screen(gameManager, parent, std::move(canvas)) {}

    // Raised by the close button. Responding leaves through WaysOut instead, so a subscriber hears
    // nothing of it.
    Platform::Event<> OnClose;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

protected:
    void ActivateUI() override;

private:
    void Respond();
};

}  // namespace Game
