#include "game/level/actions/ConsoleTSA.h"

#include "engine/framework/events/EventSystem.h"
#include "game/level/fixtures/platforms/AbstractConsole.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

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

void ConsoleTSA::PerformAction(Object&) {
    cooldownTimer = Cooldown;
    if (TargetConsole && TargetConsole->Operate() && PanToCamera && VUVMainCamera::Instance()) PanThere();
}

void ConsoleTSA::OnFrame() {
    TileSpecialAction::OnFrame();
    cooldownTimer = std::max(cooldownTimer - Time::Delta(), 0.0f);
    if (delayTimer <= 0) return;
    delayTimer -= Time::Delta();
    if (delayTimer <= 0) PanBack();
}

// --- The camera ---

void ConsoleTSA::PanThere() {
    VUVMainCamera& camera = *VUVMainCamera::Instance();
    lastCamera = camera.CurrentCamera;
    camera.Fusion(*PanToCamera, Bind(this, [this] { delayTimer = Delay; }), FusionTime);
    if (!DisableControlOnPanning) return;
    Player->StartWatchingCutscene();
    GlobalEventSystem::Get().HandleEvent(GlobalEventSystem::DISABLE_HUD);
}

void ConsoleTSA::PanBack() {
    const auto onBack = Bind(this, [this] {
        Player->LeavingCutscene();
        GlobalEventSystem::Get().HandleEvent(GlobalEventSystem::ENABLE_HUD);
    });
    VUVMainCamera* camera = VUVMainCamera::Instance();
    camera&& lastCamera ? camera->Fusion(*lastCamera, onBack, FusionTime) : onBack.Call();
}

}  // namespace Game
