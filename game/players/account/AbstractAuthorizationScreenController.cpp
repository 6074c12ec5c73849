#include "game/players/account/AbstractAuthorizationScreenController.h"

#include "engine/framework/utils/NodeUtils.h"

namespace Game {

AuthorizationField& AbstractAuthorizationScreenController::SetupAuthorizationField(const std::string& fieldName,
                                                                                   Platform::InputField::Content contentType,
                                                                                   ValidationFunc validationFunc) {
    auto& group = *Engine::NodeUtils::GetComponentNamed<Platform::RectTransform>(RootTransform->Owner(), fieldName);
    return *authorizationFields.emplace_back(std::make_unique<AuthorizationField>(group, contentType, std::move(validationFunc)));
}

bool AbstractAuthorizationScreenController::Validate() {
    return std::count_if(authorizationFields.begin(), authorizationFields.end(), [](const auto& field) { return !field->Validate(); }) == 0;
}

}  // namespace Game
