#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game {

class FirebugCollectionTutorialElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> button;
    Platform::Ref<Platform::Object> tapToContinue;
    COMPONENT(FirebugCollectionTutorialElements, Platform::Component, button, tapToContinue)
};

// Tells once that the firebugs round the spire can be caught. A tap closes it.
class FirebugCollectionTutorialCanvasController : public Engine::Screen<FirebugCollectionTutorialElements> {
public:
    FirebugCollectionTutorialCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

private:
    void ActivateUI() override;
    void CreateTooltipAnimation(Platform::Object& element);

    Engine::AssetID voiceoverAssetID;
};

}  // namespace Game
