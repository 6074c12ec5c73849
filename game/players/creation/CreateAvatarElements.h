#pragma once

#include "engine/ui/widgets/LiveView.h"
#include "game/characters/CharacterVisuals.h"
#include "game/players/creation/AvatarRotater.h"
#include "game/ui/RenderSettingsData.h"
#include "platform/render/Camera.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/RawImage.h"

namespace Game {

// One ready-made character on the avatar screen. At most one of those side by side is selected.
class CharacterButton : public Platform::Component {
public:
    Platform::Ref<Home::CharacterVisuals> character;  // the model that it shows; set by the screen
    std::string gender;                               // "m" for a boy
    Engine::ClothingItemConfigModel bodyConfig, clothesConfig, headConfig, hairConfig;
    Platform::Ref<Platform::Button> button;
    Platform::Ref<Platform::Object> tick;
    Platform::Ref<Platform::RawImage> portrait;
    Platform::Ref<Platform::OpacityGroup> picture;  // paler while another one is chosen
    bool selected = false;

    Platform::Event<CharacterButton*> OnSelected;

    void Select();
    void Deselect();
    void DressCharacter() const;

    void OnStart() override;

    COMPONENT(CharacterButton, Platform::Component, gender, bodyConfig, clothesConfig, headConfig, hairConfig, button, tick, portrait,
              picture)
};

class CreateAvatarCanvasElements : public Platform::Component {
public:
    std::shared_ptr<Platform::Template> worldPrefab;
    std::vector<Platform::Ref<CharacterButton>> characterButtons;
    Platform::Ref<Platform::Button> nextButton, backButton, loginButton, parentsButton;
    Platform::Ref<Engine::LiveView> avatarView;

    // Of the picture of the avatar.
    Platform::Event<> OnAvatarDrag, OnAvatarPointerDown, OnAvatarPointerUp;
    void OnAvatarRenderDrag() { OnAvatarDrag.Raise(); }
    void OnAvatarRenderPointerDown() { OnAvatarPointerDown.Raise(); }
    void OnAvatarRenderPointerUp() { OnAvatarPointerUp.Raise(); }

    COMPONENT(CreateAvatarCanvasElements, Platform::Component, worldPrefab, characterButtons, nextButton, backButton, loginButton,
              parentsButton, avatarView, OnAvatarRenderDrag, OnAvatarRenderPointerDown, OnAvatarRenderPointerUp)
};

// The stage on which the avatars stand.
class CreateAvatarWorldElements : public Platform::Component {
public:
    std::vector<Platform::Ref<Home::CharacterVisuals>> characters;
    RenderSettingsData renderSettingsData;  // its light
    Platform::Ref<AvatarRotater> avatarRotater;
    Platform::Ref<Platform::Camera> avatarCamera;
    Platform::Ref<Platform::Camera> portraitCamera;  // off: it takes single pictures of faces

    COMPONENT(CreateAvatarWorldElements, Platform::Component, characters, renderSettingsData, avatarRotater, avatarCamera, portraitCamera)
};

}  // namespace Game
