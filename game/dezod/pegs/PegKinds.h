#pragma once

#include "platform/core/Event.h"
#include "platform/physics2d/Collider2D.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Spline.h"
#include "platform/text/TextMesh.h"

// What some pegs do, beside being hit.
namespace Game::Dezod {

class FirebugBehaviour;
class TimedEventDispatcher;

// There for a while, gone for a while.
class PegActiveTimer : public Platform::Component {
public:
    float duration = 1, delay = 0;  // seconds there, and gone, in each round
    float offset = 0;               // seconds, so that several don't blink together

    bool Active = false;
    Platform::Event<> OnActive, OnInactive;

    void OnStart() override;
    void OnStep() override;
    COMPONENT(PegActiveTimer, Platform::Component, duration, delay, offset)

private:
    void Activate() { Switch(true); }
    void Deactivate() { Switch(false); }
    void Switch(bool active);

    float currentTimer = 0;
    Platform::Ref<Platform::SpriteRenderer> spriteRenderer;
    Platform::Ref<Platform::Collider2D> pegCollider;
};

// Shows how long a ticking peg still waits. The player's talent gives more time.
class PegBomb : public Platform::Component {
public:
    Platform::Ref<Platform::TextMesh> timerText;
    Platform::Ref<TimedEventDispatcher> timer;

    void OnCreated() override;
    void OnStep() override;
    COMPONENT(PegBomb, Platform::Component, timerText, timer)

private:
    void UpdateTimerDisplay();
};

// Makes the firebug faster.
class PegSpring : public Platform::Component {
public:
    float bounciness = 1;  // units a second
    std::shared_ptr<Platform::Template> collisionEffect;

    void OnCollisionEnter2D(const Platform::Collision2D& collision) override;
    COMPONENT(PegSpring, Platform::Component, bounciness, collisionEffect)

private:
    Platform::Routine AddVelocity(Platform::Ref<FirebugBehaviour> firebug);
};

// A block of a row along which a firebug can slide. It has two colliders: a trigger that comes first, and a solid one.
class PegSlide : public Platform::Component {
public:
    static constexpr float DOT_PRODUCT_THRESHOLD = 0.8f;  // how nearly the firebug must fly along the row

    Platform::Ref<PegSlide> LeftBlock, RightBlock;
    std::shared_ptr<Platform::PhysicsMaterial2D> bouncePhysics, slidePhysics;
    Platform::Ref<Platform::Collider2D> collider2D;  // the solid one

    bool Collided = false;  // a sliding firebug has passed; it stands in nobody's way any more

    void OnTriggerEnter2D(Platform::Collider2D& other) override;
    void OnCollisionEnter2D(const Platform::Collision2D& collision) override;
    COMPONENT(PegSlide, Platform::Component, LeftBlock, RightBlock, bouncePhysics, slidePhysics, collider2D)

private:
    float AlongRow(const FirebugBehaviour& firebug) const;
    bool WillFirebugSlide(const FirebugBehaviour& firebug) const { return std::abs(AlongRow(firebug)) > DOT_PRODUCT_THRESHOLD; }
    void CalculateDirectionalForce(FirebugBehaviour& firebug) const;

    bool slideable = false;
};

// The firebug that hits it is lost.
class PegDestroyFirebug : public Platform::Component {
public:
    void OnCollisionEnter2D(const Platform::Collision2D& collision) override;
    COMPONENT(PegDestroyFirebug, Platform::Component)
};

// Keeps a way through the level, and tells how long it is.
class PegSpline : public Platform::Component {
public:
    Platform::Ref<Platform::Spline> spline;

    float LengthByPoints() const;   // straight from point to point: quick, and a little short
    float LengthBySamples() const;  // along the curve
    COMPONENT(PegSpline, Platform::Component, spline)
};

// Marks an object as a place for pegs.
class PegInstantiatorBehaviour : public Platform::Component {
public:
    COMPONENT(PegInstantiatorBehaviour, Platform::Component)
};

}  // namespace Game::Dezod
