/*
 * Shows a peg's state through its sprite, and hits or near misses through effects, scale and
 * rotation. The sprite switchers react to events of the dispatcher and of PegHealth, and set the
 * picture through PegBehaviour. The animations are sequences that the components keep and move
 * forward themselves in OnStep, so they stand still when no steps come. Bounce and near miss take
 * their size from PegBehaviour's OriginalScale, which Initialize must have set by then.
 */
#include "game/dezod/pegs/PegLooks.h"

#include <algorithm>

#include "game/dezod/launcher/FirebugBehaviour.h"
#include "game/dezod/pegs/ObjectiveEventDispatcher.h"
#include "game/dezod/pegs/PegAudio.h"
#include "game/dezod/pegs/PegHealth.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(PegObjectiveSwitcher)
REGISTER_COMPONENT(PegSpriteSwitcher)
REGISTER_COMPONENT(PegCollisionEffect)
REGISTER_COMPONENT(PegCollisionAnimationEffect)
REGISTER_COMPONENT(PegNearMiss)

// --- Orange ---

void PegObjectiveSwitcher::OnCreated() {
    peg = Owner().Get<PegBehaviour>();
    // Kept now, before the dispatcher can change the picture, because RemoveObjective has no other
    // source for it.
    originalSprite = peg->GetSprite();
    auto* dispatcher = Owner().Get<ObjectiveEventDispatcher>();
    dispatcher->OnActivated += Bind<&PegObjectiveSwitcher::SetAsObjective>(this);
    dispatcher->OnDeactivated += Bind<&PegObjectiveSwitcher::RemoveObjective>(this);
}

void PegObjectiveSwitcher::SetAsObjective() {
    peg->SetSprite(objectiveSprite);
}
void PegObjectiveSwitcher::RemoveObjective() {
    peg->SetSprite(originalSprite);
}

// --- Damage ---

void PegSpriteSwitcher::OnCreated() {
    peg = Owner().Get<PegBehaviour>();
    // One past the last entry, so that the first lost life shows the last sprite: with three
    // sprites the index goes 3, 2, 1, 0 and then stays at 0. Until SetIndex has run, CurrentSprite
    // has no entry to return.
    spritesIndex = static_cast<int>(sprites.size());
    Owner().Get<PegHealth>()->OnHealthDecreased += Bind<&PegSpriteSwitcher::DecreaseState>(this);
}

void PegSpriteSwitcher::SetIndex(int index) {
    // Without sprites the upper bound below would be -1, and std::clamp must not get an upper
    // bound under its lower one.
    if (sprites.empty()) return;
    spritesIndex = std::clamp(index, 0, static_cast<int>(sprites.size()) - 1);
    peg->SetSprite(CurrentSprite());
}

// --- Hits ---

void PegCollisionEffect::OnCollisionEnter2D(const Collision2D& collision) {
    if (!FirebugOf(collision.Other) || !collisionEffect) return;
    // The contact point has only two coordinates; the depth comes from the peg, so the effect
    // appears in its plane.
    Object& effect = collisionEffect->Root().CloneAt({collision.Point, Owner().Transform.Position().z});
    // The normal lies in the plane, so the z axis can serve as the up direction without ever being
    // parallel to it.
    effect.Transform.SetRotation(Maths::LookRotation(Vector3(-collision.Normal, 0), {0, 0, 1}));
    effect.DestroyAfter(destroyDuration);
}

void PegCollisionAnimationEffect::OnStart() {
    collisionAnimation = std::make_shared<Engine::AnimationSequence>(false);
    animationType == AnimationType::Bounce ? CreateBounce() : CreateShake();
}

void PegCollisionAnimationEffect::CreateBounce() {
    // A size, not a share of the peg's own size.
    constexpr float PRESSED = 0.75f;
    const float size = Owner().Get<PegBehaviour>()->OriginalScale.x;
    collisionAnimation->Scale(&Owner(), 0.05f, size, PRESSED, Engine::Ease::SineIn)
        .Scale(&Owner(), 0.15f, PRESSED, size, Engine::Ease::BoingTo);
}

void PegCollisionAnimationEffect::CreateShake() {
    constexpr float STEP = 0.03f, SWING = 5;  // seconds, degrees
    const float angle = Owner().Transform.Euler().z;
    // The sequence is given both ends of each turn, so every swing has to begin where the one
    // before it ended. A peg resting at 30 degrees goes to 35 first, then to 25.
    const auto swing = [&](float from, float to) { collisionAnimation->RotateZ(&Owner(), STEP, from, to, Engine::Ease::SineInOut); };
    swing(angle, angle + SWING);
    swing(angle + SWING, angle - SWING);
    for (int i = 0; i < 4; ++i) {
        swing(angle - SWING, angle + SWING);
        swing(angle + SWING, angle - SWING);
    }
}

void PegCollisionAnimationEffect::PlayAnimation() {
    collisionAnimation->Play();
}

void PegCollisionAnimationEffect::OnCollisionEnter2D(const Collision2D& collision) {
    // The sequence is null until OnStart has built it; a hit before that is passed over.
    if (FirebugOf(collision.Other) && collisionAnimation) PlayAnimation();
}

void PegCollisionAnimationEffect::OnStep() {
    if (collisionAnimation->IsPlaying) collisionAnimation->GameUpdate(Loop::STEP);
}

// --- Near misses ---

void PegNearMiss::OnCreated() {
    peg = Owner().GetAbove<PegBehaviour>();
    // Any collision of the peg counts as a touch, not only one with a firebug.
    peg->OnCollided += Bind(this, [this] { touched = true; });
}

void PegNearMiss::OnTriggerEnter2D(Collider2D& other) {
    // Each approach starts afresh; a touch from here until the exit rules out the near miss.
    if (FirebugOf(other)) touched = false;
}

void PegNearMiss::OnTriggerExit2D(Collider2D& other) {
    constexpr float SECONDS = 0.12f, LARGER = 1.15f, VOLUME = 0.25f;
    const auto* health = peg->Owner().Get<PegHealth>();
    const bool isThere = peg->Owner().Get<Collider2D>()->Enabled();  // blinking ones aren't always
    // A dead peg that still waits for its removal doesn't react, nor does one whose collider is
    // switched off. Pegs without health can always be alive for this test.
    if (!FirebugOf(other) || touched || !isThere || (health && !health->IsAlive())) return;
    const float size = peg->OriginalScale.x;
    // A new sequence replaces one that may still be running. It starts from the original size, not
    // the current one, so quick repeats don't add up: size 1 goes to 1.15 and back in 0.24
    // seconds.
    start = std::make_shared<Engine::AnimationSequence>();
    start->Scale(&peg->Owner(), SECONDS, size, size * LARGER, Engine::Ease::SineOut).Scale(&peg->Owner(), SECONDS, size * LARGER, size);
    start->Play();
    if (const auto* audio = peg->Owner().Get<PegAudioPlayer>()) audio->PlayAudio("near", VOLUME);
}

void PegNearMiss::OnStep() {
    if (start && start->IsPlaying) start->GameUpdate(Loop::STEP);
}

}  // namespace Game::Dezod
