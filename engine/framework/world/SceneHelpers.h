#pragma once

#include <memory>
#include <string>

#include "engine/framework/world/GameEntity.h"
#include "platform/animation/Animator.h"
#include "platform/render/Camera.h"
#include "platform/render/Material.h"
#include "platform/scene/BoundEvent.h"
#include "platform/scene/Object.h"

// Small components that scenes attach to their objects.
namespace Engine {

// Sorting and material of the renderer beside it, set when the object is created.
class RendererOptions : public Platform::Component {
public:
    int sortingOrder = 0;
    std::string sortingLayer = "Default";
    std::shared_ptr<Platform::Material> material;

    void OnCreated() override;
    COMPONENT(RendererOptions, Platform::Component, sortingOrder, sortingLayer, material)
};

// From one point to another.
struct Line {
    Platform::Vector3 p0, p1;
};

// Keeps a camera and the quad that shows its render texture matched.
class TextureRenderCamera : public Platform::Component {
public:
    Platform::Ref<Platform::Object> targetQuad;

    void SetTexture(std::shared_ptr<Platform::RenderTexture> texture);
    void OnStart() override;
    COMPONENT(TextureRenderCamera, Platform::Component, targetQuad)

private:
    void Resize();
};

// Renders a tinted material once into a new texture, hands it over and ends. Needs a child "Plane" and a TextureRenderCamera below.
class TextureRenderer : public GameEntity {
public:
    using CreatedCallbackDef = Platform::Callback<void(std::shared_ptr<Platform::RenderTexture>)>;

    void Setup(std::shared_ptr<Platform::Material> material, Platform::Color tint, int width, int height, CreatedCallbackDef created);
    void OnCreated() override;
    COMPONENT(TextureRenderer, GameEntity)

private:
    Platform::Routine Render(CreatedCallbackDef created);

    Platform::Ref<Platform::Object> plane;
    Platform::Ref<TextureRenderCamera> textureRendererCamera;
    std::shared_ptr<Platform::RenderTexture> renderTexture;
};

// Circles its start point, from the top, clockwise.
class SpriteMover : public GameEntity {
public:
    float duration = 20;  // seconds a turn

    void OnInitialise() override { position = Owner().Transform.Position(); }
    void OnGameUpdate(float dt) override;
    COMPONENT(SpriteMover, GameEntity, duration)

private:
    float timer = 0;
    Platform::Vector3 position = {0, 0, 0};
};

enum class MoveType { Invalid = -1, Linear = 0, Circular = 1 };
BOOST_DESCRIBE_ENUM(MoveType, Invalid, Linear, Circular)

class ObjectMover : public Platform::Component {
public:
    MoveType moveType = MoveType::Invalid;
    Platform::Vector3 linearVelocity = {0, 0, 0};  // units per frame
    float circleRadius = 2;
    float rotationsPerSecond = 1;

    void OnStart() override { startPosition = Owner().Transform.Position(); }
    void OnFrame() override;
    COMPONENT(ObjectMover, Platform::Component, moveType, linearVelocity, circleRadius, rotationsPerSecond)

private:
    float timer = 0;
    Platform::Vector3 startPosition = {0, 0, 0};
};

// Draws over what other cameras have drawn.
class OlvaneCamera : public Platform::Component {
public:
    void OnBeforeDraw() override { Owner().Get<Platform::Camera>()->clear = Platform::Camera::Clearing::Depth; }
    COMPONENT(OlvaneCamera, Platform::Component)
};

// The camera of the rooms in which things are looked at from near by.
class TrophyRoomCamera : public Platform::Component {
public:
    Platform::Ref<Platform::Object> modelDisplayPosition;  // where the chosen thing is shown
    Platform::Ref<Platform::Camera> CameraComponent;       // its own

    bool AnimationActive() const;  // its way into the room is not over yet

    void OnStart() override { CameraComponent = Owner().Get<Platform::Camera>(); }
    COMPONENT(TrophyRoomCamera, Platform::Component, modelDisplayPosition)
};

// Plays an animator's trigger "play". The clip has an event at its end that calls InvokeCompletionEvent.
class SimpleAnimation : public Platform::Component {
public:
    Platform::Ref<Platform::Animator> animator;
    Platform::BoundEvent onComplete;

    void PlayAnimation() { animator->SetTrigger("play"); }
    void InvokeCompletionEvent() { onComplete.Raise(); }
    COMPONENT(SimpleAnimation, Platform::Component, animator, onComplete, PlayAnimation, InvokeCompletionEvent)
};

// Sets a trigger of the animator beside it when its object is created.
class AwakeAnimationTrigger : public Platform::Component {
public:
    std::string trigger;
    void OnCreated() override { Owner().Get<Platform::Animator>()->SetTrigger(trigger); }
    COMPONENT(AwakeAnimationTrigger, Platform::Component, trigger)
};

// A trigger that is due when a movement has come so far.
struct CoefficientTriggerMap {
    float Coefficient = 0;
    std::string TriggerName;
    BOOST_DESCRIBE_CLASS(CoefficientTriggerMap, (), (Coefficient, TriggerName), (), ())
};

// Hands out in steps a way that was given at once.
class LinearSlider {
public:
    void Slide(Platform::Vector3 amount, float duration);
    Platform::Vector3 Update(float dt);

private:
    Platform::Vector3 slideAmount = {0, 0, 0}, slideDir = {0, 0, 0};
    float speed = 0;
};

}  // namespace Engine
