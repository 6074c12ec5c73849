#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "platform/screen/Button.h"
#include "platform/screen/InputField.h"

namespace Game {

// The shortest form to bring an account to this device: two fields and a button. Its back button deactivates it.
class SyncUserScreenController : public Engine::AbstractCanvasController {
public:
    static constexpr Engine::NamedEvent USER_SYNC_COMPLETED{"UserSyncCompleted"};

    SyncUserScreenController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    void SetupUI();
    void HandleSyncClicked();
    void OnSynced();
    void OnSyncFailed(const Engine::Data& data);
    void SetFormEnabled(bool value);

    Platform::Ref<Platform::InputField> username, password;
    Platform::Ref<Platform::Button> syncButton;
    Platform::Ref<Platform::Text> errorText;
    Platform::Ref<Platform::Object> working;
};

}  // namespace Game
