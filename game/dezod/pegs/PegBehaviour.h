#pragma once

#include "platform/core/Event.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/SceneFile.h"

namespace Game::Dezod {

class PegHealth;

// The body of every peg: its picture, how it comes and goes, and what happens to it. Other components on its object give it its kind.
class PegBehaviour : public Platform::Component {
public:
    static constexpr float DEAD_ALPHA = 0.5f;

    Platform::Ref<Platform::SpriteRenderer> spriteRenderer;
    std::shared_ptr<Platform::Template> pegEffect;  // particles at each lost life and at its end

    Platform::Vector3 OriginalScale = {1, 1, 1};
    Platform::Event<> OnCollided;    // whatever hits it
    Platform::Event<> OnOverlapped;  // whatever enters its trigger
    Platform::Event<> OnDeath;       // its object is about to be destroyed

    bool IsDestructable() const { return bool(pegHealth); }

    void Initialize();
    void Show();
    void Hide(bool quickHide);
    void Kill(float delay);

    std::shared_ptr<Platform::Sprite> GetSprite() const { return spriteRenderer->Sprite; }
    void SetSprite(std::shared_ptr<Platform::Sprite> sprite) { spriteRenderer->Sprite = std::move(sprite); }
    void SetAlpha(float alpha) { spriteRenderer->color.A = alpha; }
    void CreatePegEffect();

    void OnCollisionEnter2D(const Platform::Collision2D&) override { OnCollided.Raise(); }
    void OnTriggerEnter2D(Platform::Collider2D&) override { OnOverlapped.Raise(); }
    COMPONENT(PegBehaviour, Platform::Component, spriteRenderer, pegEffect)

private:
    Platform::Routine DelayedKill(float delay);
    Platform::Routine ShrinkAway();
    void End();

    Platform::Ref<PegHealth> pegHealth;
};

}  // namespace Game::Dezod
