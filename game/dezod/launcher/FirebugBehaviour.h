#pragma once

#include <array>

#include "platform/core/Event.h"
#include "platform/physics2d/Body2D.h"
#include "platform/physics2d/Collider2D.h"
#include "platform/physics2d/Collision2D.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/scene/Object.h"
#include "platform/scene/SceneFile.h"
#include "platform/sound/SoundClip.h"

namespace Game::Dezod {

// The ball of the game. The simulation lets it fly and bounce; this keeps its speed within bounds, knows where it is going, and ends its
// flight: when nobody sees it any more, or after a while without a hit.
class FirebugBehaviour : public Platform::Component {
public:
    static constexpr float MAX_VELOCITY = 30, MIN_VELOCITY = 20;  // units a second
    static constexpr float FIREBUG_LIFE_TIME = 10;                // seconds without a combo

    Platform::Ref<Platform::SpriteRenderer> spriteRenderer;
    std::shared_ptr<Platform::Template> deathEffect;
    std::shared_ptr<Platform::SoundClip> deathAudio;

    Platform::Vector3 EstimatedDirection = {0, 0, 0};  // where it flies, of length 1; zero while somebody holds it
    bool IsAlive = true;
    Platform::Event<> OnLost;  // once; not when it is collected

    Platform::Vector3 Direction() const { return velocity > 0 ? EstimatedDirection : Platform::Vector3(0); }

    void AddVelocity(float velocityAdd);  // along the estimated direction; 30 or more is ignored
    void ChangeDirection(Platform::Vector3 direction);
    void SetDirection(Platform::Vector3 direction) { EstimatedDirection = glm::normalize(direction); }
    void ResetRotation() { rigidbody2d->SetRotation(0); }
    void Deactivate();  // somebody holds it
    void HandleComboStarted() { SetTimingOut(false); }
    void HandleComboEnded() { SetTimingOut(true); }

    void SelfDestruct();
    void Kill() { SelfDestruct(); }
    void Collect();  // at the game's end: it is not lost
    void CreateDeathEffect() const;
    void CreateSelfDestructAudio() const;

    void OnCreated() override { rigidbody2d = Owner().Get<Platform::Body2D>(); }
    void OnStep() override;
    void OnCollisionEnter2D(const Platform::Collision2D& collision) override;
    COMPONENT(FirebugBehaviour, Platform::Component, spriteRenderer, deathEffect, deathAudio)

private:
    void SetTimingOut(bool timingOut);
    void CheckVelocity();
    void CheckSelfDestruct();
    void RecordBounce(Platform::Object& object);
    bool CheckForBounceStuck() const;
    void End();

    Platform::Ref<Platform::Body2D> rigidbody2d;
    bool active = false;                                                // it flies
    float velocity = 0;                                                 // as it was last pushed; the simulation's own may differ
    std::array<Platform::Ref<Platform::Object>, 5> previousCollisions;  // the latest first
    bool shouldBeTimingOut = true;
    float selfDestructTimer = 0;  // seconds
};

// The firebug that a collider belongs to, or none.
inline FirebugBehaviour* FirebugOf(const Platform::Collider2D& collider) {
    return collider.Owner().Get<FirebugBehaviour>();
}

}  // namespace Game::Dezod
