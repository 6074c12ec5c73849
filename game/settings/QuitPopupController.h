#pragma once

#include <functional>

#include "engine/framework/game/AbstractCanvasController.h"

namespace Game {

// What the answers do; both are needed.
struct QuitPopupArgs : Engine::Args {
    QuitPopupArgs(std::function<void()> quit, std::function<void()> cancel) : Quit(std::move(quit)), Cancel(std::move(cancel)) {}
    std::function<void()> Quit, Cancel;
};

// "Do you want to stop?" Each answer closes the popup; its owner may show it again.
class QuitPopupController : public Engine::AbstractCanvasController {
public:
    QuitPopupController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    bool ActiveInHierarchy() const { return container && container->Shown(); }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ConnectButtons();
    void CloseThen(const std::function<void()>& action);

    std::shared_ptr<QuitPopupArgs> args;
    Platform::Ref<Platform::Object> container;
};

}  // namespace Game
