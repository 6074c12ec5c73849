#pragma once

#include "game/level/actions/TileSpecialAction.h"

namespace Game {

class AbstractConsole;
class VUVCamera;

// Pulls a lever, and shows what that moves.
class ConsoleTSA : public TileSpecialAction {
public:
    Platform::Ref<AbstractConsole> TargetConsole;
    Platform::Ref<VUVCamera> PanToCamera;  // films what moves; none: the player stays in view
    float FusionTime = 1;                  // seconds there, and back
    float Delay = 2;                       // seconds in between
    bool DisableControlOnPanning = true;
    float Cooldown = 1;  // seconds until it can be pulled again

    void PerformAction(Platform::Object& parent) override;
    void UpdateAvailability() override;
    bool CheckAvailability() const override;

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(ConsoleTSA, TileSpecialAction, TargetConsole, PanToCamera, FusionTime, Delay, DisableControlOnPanning, Cooldown)

private:
    void PanThere();
    void PanBack();
    void GiveBack();

    Platform::Ref<VUVCamera> lastCamera;  // where it pans back to
    bool isPanning = false;
    float delayTimer = -1;  // seconds until it pans back; below 0: not yet, or it has
    float cooldownTimer = 0;
};

}  // namespace Game
