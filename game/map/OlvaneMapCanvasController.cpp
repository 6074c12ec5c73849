#include "game/map/OlvaneMapCanvasController.h"

#include "game/characters/CharacterPackages.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(OlvaneMapElements)

std::shared_ptr<Engine::TaskChain> OlvaneMapCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    chain->AddTaskDelegate(
        [this] { return AsGameManager(gameManager).CharacterPackages->LoadCharacters({gameManager.User->Clothes.BaseAvatar}); });
    chain->AddFunctionCallTask([this] { ShowAvatar(); });
    return chain;
}

void OlvaneMapCanvasController::SetupUI() {
    gameManager.UserRegistered += Platform::Bind<&OlvaneMapCanvasController::ShowRegisterButton>(this);
}

void OlvaneMapCanvasController::ShowAvatar() {
    const Engine::ClothingData& clothes = gameManager.User->Clothes;
    Platform::Object* avatar = AsGameManager(gameManager).CharacterPackages->InstantiateCharacter(clothes.BaseAvatar);
    if (!avatar) return;
    Platform::Object& stage = InstantiateObject(elements->avatarStage->Root());
    avatar->SetParent(&stage, Platform::KeepPose::Local);
    avatar->Get<Home::CharacterVisuals>()->SetFromClothingData(clothes);
    elements->AvatarView->Show(*stage.GetBelow<Platform::Camera>());
}

void OlvaneMapCanvasController::ActivateUI() {
    const auto bubble = [this](const Platform::Ref<Platform::Button>& button, const Engine::NamedEvent<>& event) {
        AddButtonListener(button, [this, event] { BubbleEventUp(event); });
    };
    bubble(elements->StoriesButton, STORIES_CLICKED);
    bubble(elements->RegisterButton, REGISTER_CLICKED);
    bubble(elements->FriendsButton, FRIENDS_CLICKED);
    ShowRegisterButton();
}

void OlvaneMapCanvasController::ShowRegisterButton() {
    elements->RegisterButton->Owner().SetActive(!gameManager.User->IsRegisteredUser());
}

void OlvaneMapCanvasController::GameUpdate(float dt) {
    AbstractCanvasController::GameUpdate(dt);
    elements->FirebugCount->text = std::to_string(gameManager.User->Wallet.Currency);
}

}  // namespace Game
