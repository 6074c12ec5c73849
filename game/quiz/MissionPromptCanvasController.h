#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/data/definitions/SmallDefinitions.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

struct PromptCanvasControllerArgs : Engine::Args {
    PromptCanvasControllerArgs(std::shared_ptr<PromptsDefinition> promptDefinition, bool addXPReward)
        : PromptDefinition(std::move(promptDefinition)), AddXPReward(addXPReward) {}
    std::shared_ptr<PromptsDefinition> PromptDefinition;
    bool AddXPReward;  // the answer completes the task of the day
};

class PromptResponseCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> Background;
    Platform::Ref<Platform::Text> Title, Question;
    Platform::Ref<Platform::Button> RespondButton, CloseButton;
    COMPONENT(PromptResponseCanvasElements, Platform::Component, Background, Title, Question, RespondButton, CloseButton)
};

// A question about a story. It is answered with a picture, in the community.
class MissionPromptCanvasController : public Engine::Screen<PromptResponseCanvasElements, PromptCanvasControllerArgs> {
public:
    MissionPromptCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnClose;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;
    void Respond();
};

}  // namespace Game
