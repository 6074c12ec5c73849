#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LiveView.h"
#include "game/characters/CharacterVisuals.h"
#include "game/ui/UICanvasNames.h"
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
class OlvaneMapCanvasController : public Engine::Screen<OlvaneMapElements> {
public:
    static constexpr Engine::NamedEvent STORIES_CLICKED{"StoriesClicked"};
    static constexpr Engine::NamedEvent REGISTER_CLICKED{"RegisterClicked"};
    static constexpr Engine::NamedEvent FRIENDS_CLICKED{"FriendsClicked"};

    OlvaneMapCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::OlvaneMapCanvas) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    void GameUpdate(float dt) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void ShowAvatar();
    void ShowRegisterButton();
};

}  // namespace Game
