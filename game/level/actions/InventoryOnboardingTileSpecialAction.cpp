#include "game/level/actions/InventoryOnboardingTileSpecialAction.h"

#include "game/level/screens/PlayerInventoryCanvasController.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(InventoryOnboardingTileSpecialAction)

void InventoryOnboardingTileSpecialAction::OnCreated() {
    inventoryOnboardingCanvas->OnClose += Bind<&InventoryOnboardingTileSpecialAction::StartSelfieCamOnBoarding>(this);
    selfieCamonOnboardingCanvas->OnClose += Bind<&InventoryOnboardingTileSpecialAction::HandleClose>(this);
}

void InventoryOnboardingTileSpecialAction::PerformAction(Platform::Object&) {
    inventoryOnboardingCanvas->Display(onboardingType, inventoryIconAnchor->Transform.Position());
}

void InventoryOnboardingTileSpecialAction::StartSelfieCamOnBoarding() {
    selfieCamonOnboardingCanvas->Display(OnboardingTypes::selfiecam, selfieIconAnchor->Transform.Position());
    auto* bar = InventoryBar();
    if (!bar) return;
    bar->SetInventoryVisible(true, false);
    bar->OnCameraClicked += Bind<&OnboardingCanvas::Close>(selfieCamonOnboardingCanvas.Get());  // the hand points there
}

void InventoryOnboardingTileSpecialAction::HandleClose() {
    if (auto* bar = InventoryBar()) bar->SetInventoryVisible(false, false);
    Finish();
}

}  // namespace Game
