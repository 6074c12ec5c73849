/*
 * Plays the effects that a firebug sets off by passing or hitting, and those that begin as soon as
 * their object is created. Contacts go through FirebugOf first, so other colliders set off
 * nothing. The tweened effects keep their animations in a member, and OnStep moves them on by one
 * fixed step for as long as they play.
 */
#include "game/dezod/level/LevelEffects.h"

#include "game/dezod/launcher/FirebugBehaviour.h"
#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;
namespace Ease = Engine::Ease;
namespace Tween = Engine::Tween;

namespace Game::Dezod {

REGISTER_COMPONENT(Cloud)
REGISTER_COMPONENT(FireRingExplosion)
REGISTER_COMPONENT(FreeBallCollectionEffect)
REGISTER_COMPONENT(MasqueDeathExplosion)
REGISTER_COMPONENT(ObjectDestroyFirebug)

void Cloud::OnTriggerEnter2D(Collider2D& other) {
    // The flag is set only if the collider belongs to a firebug, since && stops before the
    // exchange otherwise. Later firebugs find it set and do nothing.
    if (FirebugOf(other) && !std::exchange(triggered, true)) DisperseCloud();
}

void Cloud::DisperseCloud() {
    cloudDisperse->Play();
    cloud->Destroy();
}

void FireRingExplosion::OnTriggerEnter2D(Collider2D& other) {
    if (const FirebugBehaviour* firebug = FirebugOf(other)) CreateEffect(glm::dot(Owner().Transform.Right(), firebug->Direction()));
}

void FireRingExplosion::CreateEffect(float dotProduct) {
    Object& flash = effect->Root().CloneAt(Owner().Transform.Position());
    // A firebug that flies along the ring's right gives a positive product and no turn; one that
    // flies against it, or exactly across, gets the flash turned by 180 degrees about y.
    flash.Transform.SetEuler({0, dotProduct <= 0 ? 180 : 0, 0});
    auto& picture = *flash.GetBelow<SpriteRenderer>();
    // Invisible until the first fade raises it from 0.
    picture.color.A = 0;
    fadeSpriteAnimation = std::make_shared<Engine::AnimationSequence>();
    fadeSpriteAnimation->Add({Tween::Fade(picture, 0.15f, 0, 1, Ease::SineIn), Tween::Fade(picture, 0.15f, 1, 0, Ease::SineOut)});
    fadeSpriteAnimation->Play();
    // The fades need 0.15 + 0.15 = 0.3 seconds, so the copy outlasts its animation, which must not
    // touch a picture that is gone.
    flash.DestroyAfter(0.5f);
}

void FireRingExplosion::OnStep() {
    if (fadeSpriteAnimation && fadeSpriteAnimation->IsPlaying) fadeSpriteAnimation->GameUpdate(Loop::STEP);
}

void FreeBallCollectionEffect::OnCreated() {
    const auto rise = std::make_shared<Engine::AnimationSequence>();
    rise->MoveRelative(&plusOneSprite->Owner(), 1.5f, {0, 0, 1}, Ease::SineIn);
    const auto fade = std::make_shared<Engine::AnimationSequence>();
    // Waiting and fading take 0.75 seconds each, together the 1.5 of the rise: the sprite stays as
    // it is for the first half and has vanished when it arrives.
    fade->Wait(0.75f).FadeTo(*plusOneSprite, 0.75f, 0, Ease::SineOut);
    parallelAnimation = std::make_shared<Engine::ParallelAnimationSequence>();
    parallelAnimation->Add({rise, fade});
    parallelAnimation->Play();
}

void FreeBallCollectionEffect::OnStep() {
    if (parallelAnimation->IsPlaying) parallelAnimation->GameUpdate(Loop::STEP);
}

void MasqueDeathExplosion::OnCreated() {
    for (const Ref<SpriteRenderer>& piece : spriteRenderers) CreateandAddAnimationSequence(*piece);
    for (const Engine::AnimationPointer& animation : animationSequences) animation->Play();
}

void MasqueDeathExplosion::CreateandAddAnimationSequence(SpriteRenderer& piece) {
    constexpr float SECONDS = 0.2f;
    Object* object = &piece.Owner();
    const Vector3 from = object->Transform.LocalPosition();
    // Outwards from the parent's origin: a piece at (0, 3, 0) that draws 2.5 ends at (0, 5.5, 0).
    // A piece must not lie on the origin itself, where there is no direction to normalise.
    const Vector3 to = from + glm::normalize(from) * Random::Get().Range(2, 3);
    const auto turn = static_cast<float>(Random::Get().Between(25, 45));
    auto sequence = std::make_shared<Engine::ParallelAnimationSequence>();
    sequence->Add({Tween::Move(object, SECONDS, from, to, Ease::SineIn), Tween::Scale(object, SECONDS, 1.0f, 0.8f),
                   Tween::Fade(piece, SECONDS, 1, 0), Tween::RotateAxis(object, 2, SECONDS, 0, turn, Ease::BoingTo)});
    animationSequences.push_back(sequence);
}

void MasqueDeathExplosion::OnStep() {
    for (const Engine::AnimationPointer& animation : animationSequences)
        if (animation->IsPlaying) animation->GameUpdate(Loop::STEP);
}

void ObjectDestroyFirebug::OnCollisionEnter2D(const Collision2D& collision) {
    FirebugBehaviour* firebug = FirebugOf(collision.Other);
    if (!firebug) return;
    firebug->Kill();
    // The effect is optional. Its copy appears at this object's place, not the firebug's, and
    // stays for two seconds.
    if (effect) effect->Root().CloneAt(Owner().Transform.Position()).DestroyAfter(2);
}

}  // namespace Game::Dezod
