#pragma once

#include "engine/services/users/User.h"
#include "platform/render/Texture.h"
#include "platform/scene/Routine.h"
#include "platform/screen/Button.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/RawImage.h"
#include "platform/screen/Text.h"

namespace Game {

// One place of the list of players: a player, or the way to a new one.
class UserSelectLayoutElement : public Platform::Component {
public:
    using Click = Platform::Callback<void()>;

    Platform::Ref<Platform::Text> nameText, rankText;
    Platform::Ref<Platform::RawImage> characterPortait;
    Platform::Ref<Platform::Button> playButton, createButton, loginButton, deleteButton, confirmDeleteButton, cancelDeleteButton;
    Platform::Ref<Platform::Object> availableContainer, deleteContainer, emptyContainer;  // a player; the question before it goes; none

    void SetAvailable(const Engine::User& user, std::shared_ptr<Platform::Texture> characterRender);
    void SetEmpty(Click loginClicked, Click createClicked);

    COMPONENT(UserSelectLayoutElement, Platform::Component, nameText, rankText, characterPortait, playButton, createButton, loginButton,
              deleteButton, confirmDeleteButton, cancelDeleteButton, availableContainer, deleteContainer, emptyContainer)
};

class UserSelectElements : public Platform::Component {
public:
    using Click = UserSelectLayoutElement::Click;

    Platform::Ref<UserSelectLayoutElement> userSelectLayoutElementPrefab;  // hidden: what the places are copied from
    Platform::Ref<Platform::HorizontalGroup> layoutGroup;
    Platform::Ref<Platform::Button> parentPageButton;

    void AddUser(const Engine::User& user, std::shared_ptr<Platform::Texture> characterRenderer, Click onPlayClicked,
                 Click onDeleteClicked);
    void CreateEmpty(Click loginClicked, Click createClicked);
    void DestroyContent();
    // Of more than fit on the screen; once the row is as long as its places.
    static Platform::Routine ShowFirst(Platform::Ref<UserSelectElements> screen);

    void OnStart() override;

    COMPONENT(UserSelectElements, Platform::Component, userSelectLayoutElementPrefab, layoutGroup, parentPageButton)

private:
    UserSelectLayoutElement& AddElement();
};

}  // namespace Game
