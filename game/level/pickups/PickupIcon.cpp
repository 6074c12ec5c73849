/*
 * Makes an icon from its template and lets others set its picture or take it away. The template
 * must hold Background with Icon below it, which OnCreated looks up unchecked.
 */
#include "game/level/pickups/PickupIcon.h"

#include "game/level/actions/Bubble.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Image.h"

namespace Game {

REGISTER_COMPONENT(PickupIcon)

PickupIcon* PickupIcon::Instantiate(Platform::Object* parent, const std::string& name) {
    Platform::Object* icon = Bubble::Make(PATH, parent, name);
    return icon ? icon->Get<PickupIcon>() : nullptr;
}

void PickupIcon::OnCreated() {
    iconImage = Owner().Child("Background")->Child("Icon")->Get<Platform::Image>();
}

void PickupIcon::SetIconImage(std::shared_ptr<Platform::Sprite> sprite) {
    iconImage->Sprite = std::move(sprite);
}

void PickupIcon::FadeOut() {
    // The whole object goes, with no transition.
    Owner().Destroy();
}

}  // namespace Game
