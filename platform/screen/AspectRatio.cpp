#include "platform/screen/AspectRatio.h"

#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(AspectRatio)

void AspectRatio::SetRatio(float value) {
    ratio = value;
    if (Enabled() && !IsGone()) Owner().Rect()->SetAspectRatio(ratio);
}

void AspectRatio::OnAdded() {
    ScreenPart::OnAdded();
    SetRatio(ratio);
}

void AspectRatio::OnFieldsSet() {
    SetRatio(ratio);
}

// Hidden, it still rules: screens are measured before they are shown.
void AspectRatio::OnRunningChanged() {
    if (!Owner().IsGone()) Owner().Rect()->SetAspectRatio(Enabled() && !IsGone() ? ratio : 0);
}

}  // namespace Platform
