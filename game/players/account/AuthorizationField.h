#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/InputField.h"

namespace Game {

struct ValidationResult {
    bool Valid;
    std::string ErrorText;  // translated; empty when valid
};
// The value is none until the player has typed one.
using ValidationFunc = std::function<ValidationResult(const std::optional<std::string>&)>;

// One line of a form with its title, what was typed, and what is right or wrong with it. Its parts are found by their names.
class AuthorizationField {
public:
    AuthorizationField(Platform::RectTransform& parent, Platform::InputField::Content contentType, ValidationFunc validateFunc);

    Platform::Ref<Platform::RectTransform> Parent;
    Platform::Ref<Platform::Text> TextField;
    Platform::Ref<Platform::Button> EditButton;
    Platform::Ref<Platform::Object> ConfirmedIcon, FailedIcon;
    Platform::Ref<Engine::LocalisedText> ErrorText, Title;
    Platform::InputField::Content ContentType;
    ValidationFunc ValidateFunc;
    std::optional<std::string> Value;

    bool IsPassword() const { return ContentType == Platform::InputField::Content::Password; }
    void Reset();
    bool Validate();
    void Error(const std::string& errorText);
};

}  // namespace Game
