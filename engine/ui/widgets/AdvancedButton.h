#pragma once

#include "platform/screen/Button.h"

namespace Engine {

// A button that also tells when it is held down and let go: for walking and jumping.
class AdvancedButton : public Platform::Button {
public:
    Platform::BoundEvent OnButtonDown, OnButtonUp, OnButtonEnter, OnButtonExit;
    Platform::BoundEvent OnButtonPressed, OnButtonReleased;  // in turns: never twice the same

    void OnPointer(const Platform::PointerEvent& event) override;
    void OnRunningChanged() override;  // hidden under the finger, it is let go

    COMPONENT(AdvancedButton, Platform::Button, OnButtonDown, OnButtonUp, OnButtonEnter, OnButtonExit, OnButtonPressed, OnButtonReleased)

private:
    void SetPressed(bool pressed);

    bool isButtonPressed = false;
};

}  // namespace Engine
