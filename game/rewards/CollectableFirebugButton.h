#pragma once

#include "platform/core/Event.h"
#include "platform/screen/Button.h"

namespace Game {

// A firebug that waits on the map to be caught. It pulses.
class CollectableFirebugButton : public Platform::Component {
public:
    Platform::Ref<Platform::Button> firebugButton;
    Platform::Event<int> OnClickCallback;

    int FirebugIndex() const { return index; }  // of its place

    void Setup(Platform::Callback<void(int)> clickedCallBack, int spawnedIndex);
    void ClickButton();
    void Deactivate();

    void OnFrame() override;

    COMPONENT(CollectableFirebugButton, Platform::Component, firebugButton)

private:
    int index = 0;
    float currentTimer = 0, pulseTime = 1;  // of a pulse; seconds that it takes
    Platform::Vector3 origScale = {1, 1, 1};
};

}  // namespace Game
