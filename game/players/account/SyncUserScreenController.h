#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"
#include "platform/screen/InputField.h"
#include "platform/screen/Text.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID SyncUserCanvas = "Prefabs/UI/Canvas/SyncUserCanvas";
}

namespace Game {

class SyncUserScreenElements : public Platform::Component {
public:
    Platform::Ref<Platform::InputField> username, password;
    Platform::Ref<Platform::Button> syncButton, backButton;
    Platform::Ref<Platform::Text> errorText;
    Platform::Ref<Platform::Object> working;
    COMPONENT(SyncUserScreenElements, Platform::Component, username, password, syncButton, backButton, errorText, working)
};

// The shortest form to bring an account to this device: two fields and a button. Its back button deactivates it.
class SyncUserScreenController : public Engine::Screen<SyncUserScreenElements> {
public:
    static constexpr Engine::NamedEvent USER_SYNC_COMPLETED{"UserSyncCompleted"};

    SyncUserScreenController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::SyncUserCanvas) {}

    void Deactivate() override;

private:
    void ActivateUI() override;
    void HandleSyncClicked();
    void OnSynced();
    void OnSyncFailed(const Engine::Data& data);
    void SetFormEnabled(bool value);
};

}  // namespace Game
