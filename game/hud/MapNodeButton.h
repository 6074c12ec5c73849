#pragma once

#include "game/data/quests/Quest.h"
#include "platform/core/Event.h"
#include "platform/screen/Button.h"

namespace Game {

class GameManager;

// A daily quest on the map. It pulses, whatever becomes of the quest: open, done with a reward to collect, or done and paid.
class MapNodeButton : public Platform::Component {
public:
    using QuestPointer = std::shared_ptr<Quest>;

    Platform::Ref<Platform::Button> questButton, questCompleteButton;
    Platform::Event<const QuestPointer&> OnClickCallback;
    Platform::Event<> onCompleteCallback;  // the reward was collected

    void Setup(Platform::Callback<void(const QuestPointer&)> clickedCallBack, QuestPointer buttonDefinition, Platform::Object& parent,
               Platform::Callback<void()> completeRewardCallBack);
    void ClickButton() { OnClickCallback.Raise(definitionData); }
    void CollectReward();

    void OnFrame() override;

    COMPONENT(MapNodeButton, Platform::Component, questButton, questCompleteButton)

private:
    QuestPointer definitionData;
    float currentTimer = 0, pulseTime = 1;  // of a pulse; seconds that it takes
};

// On the map's canvas: a new day brings new quests while the map is open.
class RefreshQuests : public Platform::Component {
public:
    Platform::Ref<GameManager> gameManager;

    void Setup(GameManager& gameMan);
    void OnFrame() override;

    COMPONENT(RefreshQuests, Platform::Component)
};

}  // namespace Game
