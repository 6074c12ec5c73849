#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/hub/StoryResponseElements.h"
#include "game/hub/tasks/PullTasks.h"

namespace Game {

struct StoryResponseControllerArgs : Engine::Args {
    // Without a parent it is a screen of its own.
    StoryResponseControllerArgs(std::shared_ptr<HubPrompt> prompt, Platform::Callback<void()> onResponseSelected,
                                Platform::Object* parent = nullptr)
        : Prompt(std::move(prompt)), OnResponseSelected(std::move(onResponseSelected)), Parent(parent), StandaloneVersion(!parent) {}
    std::shared_ptr<HubPrompt> Prompt;
    Platform::Callback<void()> OnResponseSelected;
    Platform::Ref<Platform::Object> Parent;
    bool StandaloneVersion;
};

// A question to everybody, among the posts or on a screen of its own. It is handed its arguments when it is activated first, and keeps
// them.
class StoryResponseController : public Engine::AbstractCanvasController {
public:
    using AbstractCanvasController::AbstractCanvasController;

    bool IsClosed = false;  // by the player, for the rest of this visit

    int PromptID() const { return args ? args->Prompt->ID : -1; }
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void MakeCard();
    void LoadPicture();
    void ActivateUI();

    std::shared_ptr<StoryResponseControllerArgs> args;
    Platform::Ref<StoryResponseCreator> creator;
};

}  // namespace Game
