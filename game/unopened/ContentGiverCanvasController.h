#pragma once

#include "engine/framework/game/Screen.h"
#include "game/map/citizens/DistrictPoints.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutGroup.h"

namespace Game {

class ContentGiverCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> CanvasBgImage, NPC;
    Platform::Ref<Platform::Button> AcceptContentButton, CloseButton, ClosePopupButton;
    Platform::Ref<Platform::HorizontalGroup> RewardsScrollableContent;
    Platform::Ref<Platform::Button> Reward;
    Platform::Ref<Platform::Object> PopupContainer, PurchaseFailedContainer;
    COMPONENT(ContentGiverCanvasElements, Platform::Component, CanvasBgImage, NPC, AcceptContentButton, CloseButton, ClosePopupButton,
              RewardsScrollableContent, Reward, PopupContainer, PurchaseFailedContainer)
};

// Somebody of a district gives content that the player lacks: activated with that ContentPoint. Nothing leads there but the developers'
// menu.
class ContentGiverCanvasController : public Engine::Screen<ContentGiverCanvasElements> {
public:
    ContentGiverCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> UpdateWorldContentPoints;  // the player has claimed it

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;
    void ClaimRewards();

    Platform::Ref<ContentPoint> contentPoint;
};

}  // namespace Game
