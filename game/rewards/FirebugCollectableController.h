#pragma once

#include <optional>

#include "engine/framework/game/Screen.h"
#include "engine/services/audio/AudioManager.h"
#include "game/data/profile/ActivityData.h"
#include "game/rewards/CollectableFirebugButton.h"

namespace Engine {
class User;
}

namespace Game {

class FirebugCollectableElements : public Platform::Component {
public:
    std::vector<Platform::Ref<CollectableFirebugButton>> firebugCollectables;  // the places, in a fixed order
    Platform::Ref<Platform::Object> tempFirebugRewardImage;                    // copied for each firebug that flies
    Platform::Ref<Platform::RectTransform> collectionPosition;                 // where they fly to
    COMPONENT(FirebugCollectableElements, Platform::Component, firebugCollectables, tempFirebugRewardImage, collectionPosition)
};

// Firebugs that gather on the map over the hours: a tap sends them flying into the wallet. Story levels have one, too, for firebugs that
// come as a reward: activated with false, it places none.
class FirebugCollectableController : public Engine::Screen<FirebugCollectableElements, bool> {
public:
    static constexpr int FIREBUG_AMOUNT = 10;  // for one that is caught

    FirebugCollectableController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    int FirebugAwardAmount = FIREBUG_AMOUNT;
    Platform::Event<> OnCollectFirebug;  // after each payment

    void ShowUI(bool state);
    void OnNextTutorialPhase(int tutorialPhase) { ShowUI(tutorialPhase < 0); }  // below 0: no tutorial runs
    void MoveCollectionPoint(const Platform::RectTransform& newCollectionPoint);
    void ShowFirebugCollectAnimationFromCenter();

private:
    void ActivateUI() override;
    // Whom a flight of firebugs pays, whatever happens meanwhile.
    struct Payment {
        Platform::Ref<FirebugCollectableController> Screen;
        std::shared_ptr<Engine::User> User;
        int Amount;
        std::optional<int> Place;  // that is free then; none for a reward
    };

    std::optional<int> FreePlace() const;
    void CreateFirebugCollectable(int place);
    void OnFirebugClicked(int firebugIndex);
    void StartCollecting(Platform::Vector3 from, std::optional<int> place);
    static Platform::Routine CollectFirebug(Platform::Vector3 from, Payment payment);
    void LetFly(Platform::Vector3 from);
    static void FinishedAnimation(const Payment& payment);

    Platform::Ref<CollectableFirebugData> firebugData;
    std::vector<Platform::Ref<CollectableFirebugButton>> collectableList;  // placed, and not yet caught
    std::shared_ptr<Engine::AudioThrottler> audioThrottler;
};

}  // namespace Game
