#include "game/hud/MapNodeButton.h"

#include <glm/gtc/constants.hpp>

#include "game/data/quests/QuestManager.h"
#include "game/manager/GameManager.h"
#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(MapNodeButton)
REGISTER_COMPONENT(RefreshQuests)

void MapNodeButton::Setup(Platform::Callback<void(const QuestPointer&)> clickedCallBack, QuestPointer buttonDefinition,
                          Platform::Object& parent, Platform::Callback<void()> completeRewardCallBack) {
    Owner().SetParent(&parent, Platform::KeepPose::Local);
    Owner().Transform.SetLocalPosition({0, 0, 0});
    pulseTime = Platform::Random::Get().Range(1, 3);
    definitionData = std::move(buttonDefinition);
    if (clickedCallBack) OnClickCallback += std::move(clickedCallBack);
    if (completeRewardCallBack) onCompleteCallback += std::move(completeRewardCallBack);

    const bool complete = definitionData->QuestComplete;
    questButton->Owner().SetActive(!complete);
    questCompleteButton->Owner().SetActive(complete && definitionData->NeedToGiveReward);
    if (complete)
        questCompleteButton->Clicked += Platform::Bind<&MapNodeButton::CollectReward>(this);
    else
        questButton->Clicked += Platform::Bind<&MapNodeButton::ClickButton>(this);
}

// Whoever pays may place all quests anew: that comes last.
void MapNodeButton::CollectReward() {
    definitionData->GivenReward();
    if (onCompleteCallback.Empty()) return;
    questCompleteButton->Clicked.Clear();
    questCompleteButton->Owner().SetActive(false);
    onCompleteCallback.Raise();
}

void MapNodeButton::OnFrame() {
    constexpr float SIZE = 0.4f, SWING = 0.15f;
    currentTimer += Platform::Time::Delta() / pulseTime;
    Owner().Transform.SetLocalScale(Platform::Vector3(SIZE * (1 + SWING * std::sin(glm::two_pi<float>() * currentTimer))));
    if (currentTimer >= 1) currentTimer = 0;
}

void RefreshQuests::Setup(GameManager& gameMan) {
    gameManager = &gameMan;
}

void RefreshQuests::OnFrame() {
    if (gameManager) gameManager->QuestManager->RefreshQuests();
}

}  // namespace Game
