#include "game/rewards/CollectableFirebugButton.h"

#include <glm/gtc/constants.hpp>

#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(CollectableFirebugButton)

void CollectableFirebugButton::Setup(Platform::Callback<void(int)> clickedCallBack, int spawnedIndex) {
    firebugButton->Clicked += Platform::Bind<&CollectableFirebugButton::ClickButton>(this);
    OnClickCallback += std::move(clickedCallBack);
    index = spawnedIndex;
    pulseTime = Platform::Random::Get().Range(1, 3);
    origScale = Owner().Transform.LocalScale();
}

void CollectableFirebugButton::ClickButton() {
    OnClickCallback.Raise(index);
    Owner().Destroy();
}

void CollectableFirebugButton::Deactivate() {
    firebugButton->Clicked.Clear();
    Owner().SetActive(false);
}

void CollectableFirebugButton::OnFrame() {
    constexpr float SWING = 0.15f;  // of its size
    currentTimer += Platform::Time::Delta() / pulseTime;
    Owner().Transform.SetLocalScale(origScale * (1 + SWING * std::sin(glm::two_pi<float>() * currentTimer)));
    if (currentTimer >= 1) currentTimer = 0;
}

}  // namespace Game
