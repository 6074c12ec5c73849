/*
 * Fills the scene's one tutorial card with this place's picture and words when a sensor reports
 * the player, and hides it on the exit event. Show and Hide get this component as the one that
 * asks.
 */
#include "game/level/telling/TutorialTrigger.h"

#include "game/level/sensors/StaticSensor.h"
#include "game/level/telling/FadingCanvas.h"
#include "game/level/telling/NarrativeManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Image.h"
#include "platform/screen/Pointer.h"
#include "platform/screen/Text.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(TutorialTrigger)

void TutorialTrigger::OnCreated() {
    tutorialCanvas = Scenes::Get().Find("TutorialCanvas");
    // Fails while the scene is being set up, naming the object, rather than when a player first
    // comes by.
    if (!tutorialCanvas) throw std::runtime_error("The scene of " + Owner().Path() + " has no TutorialCanvas");
    for (StaticSensor* sensor : Owner().GetAllBelow<StaticSensor>()) {
        sensor->OnPlayerEnterEvent += Bind<&TutorialTrigger::OnPlayerEnter>(this);
        sensor->OnPlayerExitEvent += Bind<&TutorialTrigger::OnPlayerExit>(this);
    }
}

void TutorialTrigger::OnPlayerEnter() {
    if (!tutorialCanvas) return;
    const bool keys = !Pointer::Get().HasMetFinger();
    Object& icon = *tutorialCanvas->At("Container/Icon");
    // Picture and words fall back separately: a place with only KeyText shows the ordinary picture
    // with it.
    icon.Get<Image>()->Sprite = keys && KeyImage ? KeyImage : TutorialImage;
    // Set anew on each entry, because the card is shared and may still have another place's flips.
    icon.Transform.SetLocalScale({ImageFlipLeftRight ? -1 : 1, ImageFlipUpDown ? -1 : 1, 1});
    tutorialCanvas->At("Container/Text")->Get<Text>()->text = NarrativeData::Translated(keys && !KeyText.empty() ? KeyText : TutorialText);
    tutorialCanvas->Get<FadingCanvas>()->Show(*this);
}

void TutorialTrigger::OnPlayerExit() {
    if (tutorialCanvas) tutorialCanvas->Get<FadingCanvas>()->Hide(*this);
}

}  // namespace Game
