#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID RecoveryCanvas = "Prefabs/UI/Canvas/RecoveryCanvas";
}

namespace Game {

class RecoveryCanvasElements : public Platform::Component {
public:
    // For a service that sends the details to the parents.
    static constexpr const char* EMAIL_SENT_LOCALISATION_ID = "interface.DETAILS_RECOVER_SENT.DESCRIPTION";
    static constexpr const char* EMAIL_DESCRIPTION_LOCALISATION_ID = "interface.DETAILS_RECOVERY.EMAIL_DESCRIPTION";

    Platform::Ref<Platform::Button> BackButton, ParentsButton;
    COMPONENT(RecoveryCanvasElements, Platform::Component, BackButton, ParentsButton)
};

// For who has forgotten name or password: a parent can look it up on the parents' page.
class RecoveryCanvasController : public Engine::Screen<RecoveryCanvasElements> {
public:
    RecoveryCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::RecoveryCanvas) {}

    Platform::Event<> ShowParentPage;

private:
    void ActivateUI() override;
    void HandleBack();
    void HandleParents();
};

}  // namespace Game
