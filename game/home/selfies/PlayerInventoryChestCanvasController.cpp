#include "game/home/selfies/PlayerInventoryChestCanvasController.h"

#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game::UICanvasNames {
const Engine::AssetID InventoryChestCanvas = "Prefabs/UI/Canvas/InventoryChestCanvas";
}

namespace Game {

REGISTER_COMPONENT(InventoryChestCanvasElements)

void InventoryChestCanvasElements::OnCreated() {
    InventoryCanvasElements::OnCreated();
    closeButton->Clicked += Platform::Bind(this, [this] { OnCloseButtonPressed.Raise(); });
}

PlayerInventoryChestCanvasController::PlayerInventoryChestCanvasController(Engine::AbstractGameManager& gameManager,
                                                                           AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::InventoryChestCanvas) {}

void PlayerInventoryChestCanvasController::SetupUI() {
    room = Platform::Scenes::Get().FindFirst<SelfieRoom>();
    room->OnInventoryChestClicked += Platform::Bind(this, [this] { SetInventoryVisible(!room->InventoryChest->IsLidOpen()); });
    elements->OnCloseButtonPressed += Platform::Bind(this, [this] { SetInventoryVisible(false); });
    elements->AddInventorySlots();
    elements->UpdateContent(AsGameManager(gameManager), [](InventoryItemView::ItemType) {});  // here they are only looked at
}

void PlayerInventoryChestCanvasController::SetInventoryVisible(bool isVisible) {
    if (isVisible == room->InventoryChest->IsLidOpen()) return;
    elements->SetAnimationState(true);
    elements->titleBar->SetActive(isVisible);
    room->InventoryChest->SetLidOpen(isVisible);
    const float duration = InventoryCanvasElements::ANIMATION_DURATION, target = isVisible ? 1 : 0;
    auto& movement = CreateParallelAnimationSequence();
    movement.FadeTo(&elements->content->Owner(), duration, target, Engine::Ease::SineInOut);
    movement.ScaleY(&elements->slotsContainer->Owner(), duration, 1 - target, target, Engine::Ease::SineInOut);
    movement.Play(Platform::Bind(this, [this] { elements->HandleStateChange(); }));
    room->ZoomCamera();
}

}  // namespace Game
