#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

// A card of the content selector. It can be chosen, or is still locked.
class ContentSelectorItem : public Platform::Component {
public:
    Platform::Ref<Platform::Button> Button;
    Platform::Ref<Platform::Image> background;
    Platform::Ref<Platform::Text> title, lowerFullWidthText;  // above and below the description
    Platform::Ref<Engine::LocalisedText> description, requiredRank;
    Platform::Ref<Platform::Object> newIcon, lockedContainer, availableContainer;
    std::shared_ptr<Platform::Material> newMaterial, availableMaterial, unavailableMaterial;  // of the background

    void SetAvailable(const std::string& titleText, const std::string& descriptorGroup, bool newContent);
    void SetUnavailable();

    COMPONENT(ContentSelectorItem, Platform::Component, Button, background, title, lowerFullWidthText, description, requiredRank, newIcon,
              lockedContainer, availableContainer, newMaterial, availableMaterial, unavailableMaterial)
};

}  // namespace Game
