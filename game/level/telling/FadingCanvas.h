#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

// A canvas that comes and goes gently, beside its OpacityGroup. Several may share it: it goes when the one that showed it last says so.
class FadingCanvas : public Platform::Component {
public:
    float duration = 0.5f;  // seconds

    void Show(const Platform::Component& by);
    void Hide(const Platform::Component& by);

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(FadingCanvas, Platform::Component, duration)

private:
    Platform::Ref<Platform::Component> shownBy;  // none: it goes
};

}  // namespace Game
