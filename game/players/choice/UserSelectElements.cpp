/*
 * Fills the row of places on the player choice screen. Each place is cloned from one hidden prefab
 * and then turned into either a player or an offer to create one or sign in. What the buttons
 * finally do comes in as callbacks, while opening and closing the delete question stays within the
 * place. New places join those already there, so the row has to be emptied before it is built
 * again.
 */
#include "game/players/choice/UserSelectElements.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/config/Properties.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/ScrollView.h"

namespace Game {

REGISTER_COMPONENT(UserSelectLayoutElement)
REGISTER_COMPONENT(UserSelectElements)

// --- UserSelectLayoutElement ---

void UserSelectLayoutElement::SetAvailable(const Engine::User& user, std::shared_ptr<Platform::Texture> characterRender) {
    nameText->text = user.DisplayName();
    // The profile must be there and be a VornProfile: a cast to a reference throws std::bad_cast
    // for another type.
    rankText->text = std::to_string(dynamic_cast<const VornProfile&>(*user.Profile).RankData.CurrentRank().NumericRankValue);
    characterPortait->Texture = std::move(characterRender);
    availableContainer->SetActive(true);
    // Only opens the question; the deletion itself hangs on confirmDeleteButton, which AddUser
    // connects.
    deleteButton->Clicked += Platform::Bind(this, [this] { deleteContainer->SetActive(true); });
    cancelDeleteButton->Clicked += Platform::Bind(this, [this] { deleteContainer->SetActive(false); });
}

void UserSelectLayoutElement::SetEmpty(Click loginClicked, Click createClicked) {
    emptyContainer->SetActive(true);
    availableContainer->SetActive(false);
    // Without a web service there is nothing to sign in to, so only creating is offered.
    loginButton->Owner().SetActive(Engine::Properties::Get().HasWebService());
    loginButton->Clicked += std::move(loginClicked);
    createButton->Clicked += std::move(createClicked);
}

// --- UserSelectElements ---

// Later screens ask what came out.
void UserSelectElements::OnStart() {
    GameManager::Current().CheckWebcamPermission({}, true);
    GameManager::Current().CheckInternetConnection({}, true);
}

UserSelectLayoutElement& UserSelectElements::AddElement() {
    Platform::Object& element = userSelectLayoutElementPrefab->Owner().Clone(&layoutGroup->Owner());
    // The copy already counts as a child here, so the first one in an empty row becomes Place1.
    element.Name = "Place" + std::to_string(layoutGroup->Owner().Children().size());
    element.Transform.SetLocalScale({1, 1, 1});
    element.SetActive(true);
    return *element.Get<UserSelectLayoutElement>();
}

void UserSelectElements::AddUser(const Engine::User& user, std::shared_ptr<Platform::Texture> characterRenderer, Click onPlayClicked,
                                 Click onDeleteClicked) {
    UserSelectLayoutElement& element = AddElement();
    element.SetAvailable(user, std::move(characterRenderer));
    element.playButton->Clicked += std::move(onPlayClicked);
    element.confirmDeleteButton->Clicked += std::move(onDeleteClicked);
}

void UserSelectElements::CreateEmpty(Click loginClicked, Click createClicked) {
    AddElement().SetEmpty(std::move(loginClicked), std::move(createClicked));
}

// Takes all children of the row, so the prefab must hang elsewhere, or later places would have
// nothing to be copied from.
void UserSelectElements::DestroyContent() {
    Engine::NodeUtils::DestroyChildren(layoutGroup->Owner());
}

Platform::Routine UserSelectElements::ShowFirst(Platform::Ref<UserSelectElements> screen) {
    co_await Platform::NextFrame();
    // The screen may have gone during the frame of waiting, so the reference is tested only now.
    if (screen) screen->layoutGroup->Owner().GetAbove<Platform::ScrollView>()->SetPosition(0, 0);
}

}  // namespace Game
