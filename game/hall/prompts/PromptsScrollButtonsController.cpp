#include "game/hall/prompts/PromptsScrollButtonsController.h"

#include <algorithm>
#include <cmath>

#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Button.h"
#include "platform/screen/LayoutGroup.h"

using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(PromptsScrollButtonsController)

void PromptsScrollButtonsController::OnCreated() {
    leftScrollButton->Clicked += Bind<&PromptsScrollButtonsController::OnLeftButtonClick>(this);
    rightScrollButton->Clicked += Bind<&PromptsScrollButtonsController::OnRightButtonClick>(this);
}

void PromptsScrollButtonsController::ResetPromptsPositions() {
    SetScrollPos(maxX);
    lastScrollPos = Owner().Transform.LocalPosition();
}

void PromptsScrollButtonsController::FitRow(const Platform::Object& row) {
    maxX = std::max(row.Get<Platform::HorizontalGroup>()->Preferred(0) - Owner().Rect()->Size().x, 0.0f) / 2;
    minX = -maxX;
    for (const auto& button : {leftScrollButton, rightScrollButton}) button->Owner().SetActive(maxX > 0);
    ResetPromptsPositions();
}

void PromptsScrollButtonsController::SetScrollPos(float x) {
    const Platform::Vector3 position = Owner().Transform.LocalPosition();
    scrollPosTarget = {std::clamp(x, minX, maxX), position.y, position.z};
    isScrolling = true;
}

void PromptsScrollButtonsController::OnLeftButtonClick() {
    SetScrollPos(Owner().Transform.LocalPosition().x - scrollIncrement);
}
void PromptsScrollButtonsController::OnRightButtonClick() {
    SetScrollPos(Owner().Transform.LocalPosition().x + scrollIncrement);
}

void PromptsScrollButtonsController::OnFrame() {
    Platform::Transform& row = Owner().Transform;
    const Platform::Vector3 position = row.LocalPosition();
    leftScrollButton->interactable = std::abs(position.x - minX) > APPROXIMATELY;
    rightScrollButton->interactable = std::abs(position.x - maxX) > APPROXIMATELY;
    if (isScrolling) {
        const bool moved = !Platform::Maths::Approximately(position, lastScrollPos);  // by somebody else
        if (moved || Platform::Maths::Approximately(position.x, scrollPosTarget.x))
            isScrolling = false;
        else
            row.SetLocalPosition(Platform::Maths::Lerp(position, scrollPosTarget, scrollSpeed));
    }
    lastScrollPos = row.LocalPosition();
}

}  // namespace Game
