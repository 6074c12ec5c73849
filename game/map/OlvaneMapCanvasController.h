#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "engine/ui/widgets/LiveView.h"
#include "game/characters/CharacterVisuals.h"
#include "platform/render/Camera.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Game {

class OlvaneMapElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> StoriesButton, RegisterButton, FriendsButton;
    Platform::Ref<Platform::Text> FirebugCount;
    Platform::Ref<Engine::LiveView> AvatarView;
    std::shared_ptr<Platform::Template> avatarStage;  // a camera, and one avatar for each gender
    COMPONENT(OlvaneMapElements, Platform::Component, StoriesButton, RegisterButton, FriendsButton, FirebugCount, AvatarView, avatarStage)
};

// A picture of the city with the player in it.
class OlvaneMapCanvasController : public Engine::AbstractCanvasController {
public:
    static constexpr Engine::NamedEvent STORIES_CLICKED{"StoriesClicked"};
    static constexpr Engine::NamedEvent REGISTER_CLICKED{"RegisterClicked"};
    static constexpr Engine::NamedEvent FRIENDS_CLICKED{"FriendsClicked"};

    OlvaneMapCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;

private:
    void SetupUI();
    void ShowAvatar();
    void ConnectButtons();
    void ShowRegisterButton();

    Platform::Ref<OlvaneMapElements> elements;
};

}  // namespace Game
