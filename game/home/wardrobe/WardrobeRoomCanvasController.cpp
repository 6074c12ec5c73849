#include "game/home/wardrobe/WardrobeRoomCanvasController.h"

#include <algorithm>

#include "game/characters/Avatars.h"
#include "game/home/TouchedObject.h"
#include "game/manager/GameManager.h"
#include "platform/animation/Animator.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/Scenes.h"

namespace Game::UICanvasNames {
const Engine::AssetID WardrobeRoomCanvas = "Prefabs/UI/Canvas/WardrobeRoomCanvas";
}

using Engine::GameTouchState;

namespace Game {

WardrobeRoomCanvasController::WardrobeRoomCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::WardrobeRoomCanvas) {}

// --- Life ---

std::shared_ptr<Engine::TaskChain> WardrobeRoomCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    AddEventListener(CharacterCustomizationController::UPDATE_VISUALS,
                     Platform::Bind<&WardrobeRoomCanvasController::UpdateCharacterVisuals>(this));
    profileSummaryController = &CreateController<ProfileSummaryController>();
    characterCustomizationController = &CreateController<CharacterCustomizationController>();
    chain->Add(profileSummaryController->GetInitialisationTasks());
    chain->AddTaskDelegate([this] { return characterCustomizationController->GetInitialisationTasks(GetCharacter()); });
    return chain;
}

void WardrobeRoomCanvasController::SetupUI() {
    wardrobeRoomBridge = Platform::Scenes::Get().FindFirst<WardrobeRoomBridge>();
    room = Platform::Scenes::Get().FindFirst<WardrobeRoom>();
    room->OnEnterEnd += Platform::Bind<&WardrobeRoomCanvasController::ShowProfile>(this);
    elements->RenderSettingsData.Apply();
    SetUserCharacterActive();
}

std::shared_ptr<Engine::TaskChain> WardrobeRoomCanvasController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { OnCustomizeCharacter(); });
    chain->AddFunctionCallTask([this] { HideProfile(); });
    return chain;
}

void WardrobeRoomCanvasController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] {
        HideProfile();
        room->Exit();
    });
}

// --- The avatar ---

AvatarPair WardrobeRoomCanvasController::GetCharacter() const {
    const WardrobeRoomBridge& bridge = *wardrobeRoomBridge;
    if (Home::IsGirl(*gameManager.User)) return {bridge.FemaleCharacter, bridge.FemaleCharacterReflection};
    return {bridge.MaleCharacter, bridge.MaleCharacterReflection};
}

// The other one is never needed here, and all of its outfits take much room.
void WardrobeRoomCanvasController::SetUserCharacterActive() {
    const WardrobeRoomBridge& bridge = *wardrobeRoomBridge;
    const AvatarPair own = GetCharacter();
    for (const auto& model :
         {bridge.FemaleCharacter, bridge.FemaleCharacterReflection, bridge.MaleCharacter, bridge.MaleCharacterReflection})
        if (std::ranges::find(own, model) == own.end())
            model->Owner().Destroy();
        else
            model->Owner().SetActive(true);
}

void WardrobeRoomCanvasController::UpdateCharacterVisuals() {
    for (const auto& model : GetCharacter()) model->SetFromClothingData(gameManager.User->Clothes);
}

// --- What is seen ---

void WardrobeRoomCanvasController::OnCustomizeCharacter() {
    profileSummaryController->Deactivate();
    characterCustomizationController->Activate();
    elements->SetTitle("interface.CHARACTER_CUSTOMISATION.TITLE");
}

void WardrobeRoomCanvasController::OnProfileSummary() {
    characterCustomizationController->Deactivate();
    profileSummaryController->Activate();
    UpdateCharacterVisuals();
    elements->SetTitle("interface.PROFILE_SUMMARY.TITLE");
}

void WardrobeRoomCanvasController::HideProfile() {
    ShowContent(false);
    draggingFinger.reset();
    wardrobeRoomBridge->CharacterRotater->TweenToResetAngle();
}

void WardrobeRoomCanvasController::ShowProfile() {
    ShowContent(true);
    Wave();
}

void WardrobeRoomCanvasController::Wave() {
    for (const auto& model : GetCharacter())
        if (auto* animator = model->Owner().GetBelow<Platform::Animator>()) animator->SetTrigger("Wave");
}

void WardrobeRoomCanvasController::ShowContent(bool shown) {
    isInputEnabled = shown;
    elements->wardrobeRoomCanvasContent->SetActive(shown);
    characterCustomizationController->Elements().canvas->Owner().SetActive(shown);
}

// --- Turning the avatar ---

void WardrobeRoomCanvasController::ProcessInput(Engine::InputState& input) {
    if (!isInputEnabled) return;
    Screen::ProcessInput(input);
    for (const Engine::GameTouch* touch : input.GameTouches) HandleTouch(*touch);
}

void WardrobeRoomCanvasController::HandleTouch(const Engine::GameTouch& touch) {
    constexpr float TAP_WAY = 16;  // pixels; whoever is only tapped waves, as in the city
    if (draggingFinger == touch.FingerID && !touch.IsDown()) {
        draggingFinger.reset();
        wardrobeRoomBridge->CharacterRotater->PointerUp();
        if (std::abs(touch.TouchPosition.x - draggedFrom) < TAP_WAY) Wave();
    }
    if (draggingFinger || touch.TouchState != GameTouchState::Began) return;
    const auto avatars = Platform::ProjectSettings::Get().LayerMask({"InteractiveObject"});
    if (!TouchedObject(*wardrobeRoomBridge->PlayerHomeCamera, touch.TouchPosition, avatars)) return;
    draggingFinger = touch.FingerID;
    draggedFrom = touch.TouchPosition.x;
    wardrobeRoomBridge->CharacterRotater->PointerDown();
}

}  // namespace Game
