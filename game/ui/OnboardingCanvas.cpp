#include "game/ui/OnboardingCanvas.h"

#include <boost/describe/enum_to_string.hpp>

#include "engine/ui/widgets/LocalisedText.h"
#include "game/ui/OnboardingContinueButton.h"
#include "platform/render/Camera.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/OpacityGroup.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(OnboardingCanvas)

void OnboardingCanvas::OnCreated() {
    Owner().Get<Canvas>()->SetEnabled(false);
    onboardingContainer->alpha = 0;
}

void OnboardingCanvas::Display(OnboardingTypes type, const Object& anchor) {
    worldSpaceAnchor = const_cast<Object*>(&anchor);
    FollowAnchor();
    Show(type);
}
void OnboardingCanvas::Display(OnboardingTypes type, Vector3 position) {
    worldSpaceAnchor = nullptr;
    Place(position);
    Show(type);
}

void OnboardingCanvas::Show(OnboardingTypes type) {
    continueButton->Setup(Bind<&OnboardingCanvas::Close>(this));
    onboardingTextbox->SetLocalisedTextID(std::string("interface.onboarding.") + boost::describe::enum_to_string(type, ""));
    Owner().Get<Canvas>()->SetEnabled(true);
    isDisplaying = true;
}

void OnboardingCanvas::Close() {
    if (!std::exchange(isDisplaying, false)) return;
    Owner().Get<Canvas>()->SetEnabled(false);
    OnClose();
}

void OnboardingCanvas::OnFrame() {
    FollowAnchor();
    if (isDisplaying) onboardingContainer->alpha = Maths::Lerp(onboardingContainer->alpha, 1, Time::Delta());
}

void OnboardingCanvas::FollowAnchor() {
    const Camera* camera = Camera::Main();
    if (worldSpaceAnchor && camera) Place(camera->WorldToScreen(worldSpaceAnchor->Transform.Position()));
}

// All of it stays on the screen.
void OnboardingCanvas::Place(Vector2 point) {
    constexpr float MARGIN = 36;  // pixels
    const Vector2 lower = textboxContainer->Size() * textboxContainer->Pivot() + MARGIN;
    const Vector2 upper = Owner().Rect()->Size() - textboxContainer->Size() * (Vector2(1) - textboxContainer->Pivot()) - MARGIN;
    textboxContainer->Owner().Transform.SetPosition(Vector3(glm::clamp(point, lower, glm::max(lower, upper)), 0));
}

}  // namespace Game
