#pragma once

#include "platform/core/Event.h"
#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Engine {
class LocalisedText;
}
namespace Platform {
class OpacityGroup;
class RectTransform;
}  // namespace Platform

namespace Game {

class OnboardingContinueButton;

// What a hint is about; the name is the end of its text's id.
enum class OnboardingTypes { none = 0, roman_banner = 1, selfiecam = 2, consumable = 3, enhancements = 4, item_hint = 5, secret_area = 6 };
BOOST_DESCRIBE_ENUM(OnboardingTypes, none, roman_banner, selfiecam, consumable, enhancements, item_hint, secret_area)

// A box with a hint, beside the thing that it is about. Whoever shows it remembers that it was seen.
class OnboardingCanvas : public Platform::Component {
public:
    Platform::Ref<Platform::OpacityGroup> onboardingContainer;
    Platform::Ref<Platform::RectTransform> textboxContainer;
    Platform::Ref<Engine::LocalisedText> onboardingTextbox;
    Platform::Ref<OnboardingContinueButton> continueButton;

    Platform::Event<> OnClose;

    void Display(OnboardingTypes type, const Platform::Object& anchor);  // a thing in the scene, which it follows
    void Display(OnboardingTypes type, Platform::Vector3 position);      // a point of the screen
    void Close();                                                        // as its button does, if it is displayed

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(OnboardingCanvas, Platform::Component, onboardingContainer, textboxContainer, onboardingTextbox, continueButton)

private:
    void Show(OnboardingTypes type);
    void Place(Platform::Vector2 point);
    void FollowAnchor();

    Platform::Ref<Platform::Object> worldSpaceAnchor;
    bool isDisplaying = false;
};

}  // namespace Game
