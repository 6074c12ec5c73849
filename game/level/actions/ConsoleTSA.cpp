#include "game/level/actions/ConsoleTSA.h"

#include <algorithm>

#include "engine/framework/events/EventSystem.h"
#include "game/level/fixtures/platforms/AbstractConsole.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/telling/CutsceneTrigger.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

using namespace Platform;
using Engine::GlobalEventSystem;

namespace Game {

REGISTER_COMPONENT(ConsoleTSA)

void ConsoleTSA::OnStart() {
    TileSpecialAction::OnStart();
    TSAType = SpecialActions::Lever;
    if (TargetConsole) CreateContextSensitiveButton(TargetConsole->Owner(), "LadderBubble");
}

void ConsoleTSA::UpdateAvailability() {
    buttonInUse = (TargetConsole && TargetConsole->GetIsOperating()) || cooldownTimer > 0;
}

// Who runs past does it, too, as at a ladder: a cell is crossed before anybody can stop.
bool ConsoleTSA::CheckAvailability() const {
    return IsButtonAvailable() && !Player->IsFloating;
}

void ConsoleTSA::PerformAction(Object&) {
    cooldownTimer = Cooldown;
    if (TargetConsole && TargetConsole->Operate() && PanToCamera && VUVMainCamera::Instance() && !isPanning) PanThere();
}

void ConsoleTSA::OnFrame() {
    TileSpecialAction::OnFrame();
    cooldownTimer = std::max(cooldownTimer - Time::Delta(), 0.0f);
    if (delayTimer >= 0 && (delayTimer -= Time::Delta()) < 0) PanBack();
}

// --- The camera ---

void ConsoleTSA::PanThere() {
    VUVMainCamera& camera = *VUVMainCamera::Instance();
    isPanning = true;
    lastCamera = camera.CurrentCamera;
    camera.Fusion(*PanToCamera, Bind(this, [this] { delayTimer = Delay; }), FusionTime);
    if (!DisableControlOnPanning) return;
    Player->StartWatchingCutscene();
    GlobalEventSystem::Get().HandleEvent(GlobalEventSystem::DISABLE_HUD);
}

// Unless somebody else films by now: the player may have slid into another area.
void ConsoleTSA::PanBack() {
    VUVMainCamera* camera = VUVMainCamera::Instance();
    if (camera && lastCamera && camera->CurrentCamera == PanToCamera)
        camera->Fusion(*lastCamera, Bind<&ConsoleTSA::GiveBack>(this), FusionTime);
    else
        GiveBack();
}

// A cutscene that has begun meanwhile gives all back itself.
void ConsoleTSA::GiveBack() {
    isPanning = false;
    if (std::ranges::any_of(Scenes::Get().FindAll<CutsceneTrigger>(), &CutsceneTrigger::IsPlaying)) return;
    Player->LeavingCutscene();
    GlobalEventSystem::Get().HandleEvent(GlobalEventSystem::ENABLE_HUD);
}

}  // namespace Game
