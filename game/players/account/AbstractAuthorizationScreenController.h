#pragma once

#include <memory>

#include "engine/framework/game/Screen.h"
#include "game/players/account/AuthorizationField.h"
#include "game/players/account/RegistrationScreenElements.h"

namespace Game {

// A form made of fields that are checked together.
class AbstractAuthorizationScreenController : public Engine::Screen<RegistrationScreenElements> {
public:
    using Screen::Screen;

    // On the group of this name below the root, which must be there.
    AuthorizationField& SetupAuthorizationField(const std::string& fieldName, Platform::InputField::Content contentType,
                                                ValidationFunc validationFunc);
    // Checks every field, also after a wrong one.
    bool Validate();

private:
    std::vector<std::unique_ptr<AuthorizationField>> authorizationFields;
};

}  // namespace Game
