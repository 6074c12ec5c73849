#pragma once

#include "platform/screen/Text.h"

namespace Game {

class GameManager;

// How long it is until there are new tasks.
class QuestRefreshTimeController : public Platform::Component {
public:
    Platform::Ref<Platform::Text> refreshDescription;

    void Setup(GameManager& manager);
    void OnFrame() override;

    COMPONENT(QuestRefreshTimeController, Platform::Component, refreshDescription)

private:
    Platform::Ref<GameManager> gameManager;
};

}  // namespace Game
