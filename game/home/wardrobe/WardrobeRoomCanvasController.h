#pragma once

#include "engine/framework/game/Screen.h"
#include "game/home/RoomElements.h"
#include "game/home/wardrobe/CharacterCustomizationController.h"
#include "game/home/wardrobe/ProfileSummaryController.h"
#include "game/home/wardrobe/WardrobeRoom.h"

namespace Game {

// The wardrobe's screen: the avatar waves, turns with the finger, and is dressed by a screen of its own. Nothing of it is seen outside of
// the room.
class WardrobeRoomCanvasController : public Engine::Screen<WardrobeRoomCanvasElements> {
public:
    WardrobeRoomCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    // One or the other.
    void OnCustomizeCharacter();
    void OnProfileSummary();

    void ProcessInput(Engine::InputState& input) override;

protected:
    void SetupUI() override;
    void ActivateUI() override;

private:
    AvatarPair GetCharacter() const;
    void SetUserCharacterActive();
    void UpdateCharacterVisuals();
    void HideProfile();
    void ShowProfile();
    void ShowContent(bool shown);
    void Wave();
    void HandleTouch(const Engine::GameTouch& touch);

    Platform::Ref<ProfileSummaryController> profileSummaryController;
    Platform::Ref<CharacterCustomizationController> characterCustomizationController;
    Platform::Ref<WardrobeRoom> room;
    Platform::Ref<WardrobeRoomBridge> wardrobeRoomBridge;
    bool isInputEnabled = false;
    std::optional<int> draggingFinger;
    float draggedFrom = 0;
};

}  // namespace Game
