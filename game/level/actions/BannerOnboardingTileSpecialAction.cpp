#include "game/level/actions/BannerOnboardingTileSpecialAction.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(BannerOnboardingTileSpecialAction)

void BannerOnboardingTileSpecialAction::OnCreated() {
    onboardingCanvas->OnClose += Platform::Bind<&BannerOnboardingTileSpecialAction::HandleClose>(this);
}

void BannerOnboardingTileSpecialAction::ShowOthers(bool shown) const {
    for (const auto& other : toDeactivateDuring)
        if (other) other->SetActive(shown);
}

void BannerOnboardingTileSpecialAction::PerformAction(Platform::Object&) {
    ShowOthers(false);
    onboardingCanvas->Display(onboardingType, *onboardingCanvasAnchor);
}

void BannerOnboardingTileSpecialAction::HandleClose() {
    ShowOthers(true);
    Finish();
    onboardingCanvas->Owner().Destroy();
}

}  // namespace Game
