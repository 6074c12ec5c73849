#include "game/players/account/AuthorizationField.h"

#include "engine/framework/utils/NodeUtils.h"

namespace Game {

using Engine::NodeUtils::GetComponentNamed;

AuthorizationField::AuthorizationField(Platform::RectTransform& parent, Platform::InputField::Content contentType,
                                       ValidationFunc validateFunc)
    : Parent(&parent),
      TextField(GetComponentNamed<Platform::Text>(parent.Owner(), "TextBox")),
      EditButton(GetComponentNamed<Platform::Button>(parent.Owner(), "EditButton")),
      ConfirmedIcon(parent.Owner().Find("ConfirmedIcon")),
      FailedIcon(parent.Owner().Find("FailedIcon")),
      ErrorText(GetComponentNamed<Engine::LocalisedText>(parent.Owner(), "ErrorText")),
      Title(GetComponentNamed<Engine::LocalisedText>(parent.Owner(), "Title")),
      ContentType(contentType),
      ValidateFunc(std::move(validateFunc)) {
    Reset();
}

void AuthorizationField::Reset() {
    ErrorText->Owner().SetActive(false);
    FailedIcon->SetActive(false);
    ConfirmedIcon->SetActive(false);
}

bool AuthorizationField::Validate() {
    Reset();
    const ValidationResult result = ValidateFunc(Value);
    if (result.Valid)
        ConfirmedIcon->SetActive(true);
    else
        Error(result.ErrorText);
    return result.Valid;
}

void AuthorizationField::Error(const std::string& errorText) {
    ErrorText->Owner().SetActive(true);
    ErrorText->text = errorText;
    FailedIcon->SetActive(true);
    ConfirmedIcon->SetActive(false);
}

}  // namespace Game
