#pragma once

#include "engine/framework/game/AbstractController.h"
#include "platform/scene/Object.h"

namespace Game {
class AttributePointData;
}

namespace Game::Dezod {

class FirebugLauncherBehaviour;

// Lets the player aim and shoot, and counts the firebugs. A finger anywhere turns the launcher by going up and down; one that only taps
// shoots.
class FirebugLauncherController : public Engine::AbstractController {
public:
    static constexpr int INVALID_TOUCH_ID = -2;  // -1 is the mouse
    static constexpr float LONGEST_TAP = 0.15f;  // seconds, of a finger that also turns the launcher
    static constexpr float TREMBLING = 0.5f;     // degrees: so little is no turn, and the finger shoots however long it lies there
    static constexpr float DOUBLE_TAP = 0.5f;    // seconds after a button has begun play: another tap was meant for it

    FirebugLauncherController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    bool canShoot = true;  // switched by the tutorial

    // With the number of firebugs that are left.
    Platform::Event<int> OnFirebugsShot, OnFirebugsChanged, OnFirebugRecaptured;
    Platform::Event<> OnFirebugDestroyed, OnFirebugSaved;
    Platform::Event<> OnFirebugsDepleted;  // the last one is lost

    int RemainingFirebugs() const { return firebugsRemaining; }  // without the one that flies
    void LoadFirebugs(int firebugs);
    void IncreaseFirebugs(int firebugs);

    void SetAimAssistActive(bool active);
    void UpdateAimAssist();
    void SetShootAvailable(bool available) { canShoot = available; }
    void HandleComboStarted();
    void HandleComboEnded();
    void HandleGameOver();
    void OnGamePaused() { LetGo(); }
    void OnGameResumed();
    void PlaceAt(Platform::Vector2 leftEdge);

    bool IsHeld() const { return latchedFingerId > INVALID_TOUCH_ID; }

    void Shoot();
    void ShootFirework();

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data launcherTemplate = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data leftEdge = {}) override;
    void Deactivate() override;
    void ProcessInput(Engine::InputState& input) override;

private:
    void HandleFirebugDestroyed();
    void HandleFirebugRecaptured();
    void ProcessTurretRotationInput(Engine::GameTouch& touch, bool isLastOfStep);
    void HandleTurretAngle(float way);
    void HandleTurretShooting();
    void LetGo();
    void SetTurning(bool turns);  // is heard
    void Play(const Engine::AssetID& clip, Platform::Vector3 place);

    Platform::Ref<FirebugLauncherBehaviour> firebugLauncher;
    int latchedFingerId = INVALID_TOUCH_ID;
    Platform::Vector2 lastTouchPosition = {0, 0};
    float turned = 0;                                          // degrees, by the finger that lies there
    double touchStartTime = 0, turnTime = -1, resumeTime = 0;  // of the game's clock
    bool isTurning = false;
    int firebugsRemaining = 0;
    const AttributePointData& attributePointData;
};

}  // namespace Game::Dezod
