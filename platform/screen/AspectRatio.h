#pragma once

#include "platform/screen/ScreenPart.h"

namespace Platform {

// Makes its element the largest centred rectangle of this shape inside the parent, at once.
class AspectRatio : public ScreenPart {
public:
    void SetRatio(float value);  // width / height

    void OnAdded() override;
    void OnFieldsSet() override;
    void OnRunningChanged() override;

    COMPONENT(AspectRatio, ScreenPart, ratio)

private:
    float ratio = 1;
};

}  // namespace Platform
