/*
 * Components and one plain helper that size, render or move scene objects. TextureRenderer works
 * in three steps: OnCreated finds the plane and the camera and switches the camera off, Setup fits
 * them with material and texture, and the routine draws a frame, hands the texture over and
 * destroys the object. The movers set positions themselves, while LinearSlider only returns steps
 * for its caller to apply.
 */
#include "engine/framework/world/SceneHelpers.h"

#include <glm/gtc/constants.hpp>

#include "platform/render/Renderer.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

using namespace Platform;

REGISTER_COMPONENT(RendererOptions)
REGISTER_COMPONENT(TextureRenderCamera)
REGISTER_COMPONENT(TextureRenderer)
REGISTER_COMPONENT(SpriteMover)
REGISTER_COMPONENT(ObjectMover)
REGISTER_COMPONENT(OlvaneCamera)
REGISTER_COMPONENT(TrophyRoomCamera)
REGISTER_COMPONENT(SimpleAnimation)
REGISTER_COMPONENT(AwakeAnimationTrigger)

void RendererOptions::OnCreated() {
    auto* renderer = Owner().Get<Renderer>();
    if (!renderer) return;
    renderer->sortingLayer = sortingLayer;
    renderer->sortingOrder = sortingOrder;
    // Without a material the renderer keeps its own.
    if (material) renderer->Look = material;
}

void TextureRenderCamera::OnStart() {
    Resize();
}

void TextureRenderCamera::SetTexture(std::shared_ptr<RenderTexture> texture) {
    Owner().Get<Camera>()->Target = std::move(texture);
    Resize();
}

void TextureRenderCamera::Resize() {
    const Camera& camera = *Owner().Get<Camera>();
    if (!targetQuad || !camera.Target) return;
    const float aspect = static_cast<float>(camera.Target->Width()) / static_cast<float>(camera.Target->Height());
    // The height is twice the half height and the width follows the texture: 200 by 100 pixels and
    // a half height of 5 give a quad of 20 by 10.
    targetQuad->Transform.SetLocalScale({aspect * 2 * camera.halfHeight, 2 * camera.halfHeight, 1});
}

void TextureRenderer::OnCreated() {
    plane = Owner().Child("Plane");
    const auto cameras = Owner().GetAllBelow<TextureRenderCamera>(Object::Include::Shown);
    if (!plane || cameras.empty()) throw std::logic_error(Owner().Path() + " needs a child \"Plane\" and a TextureRenderCamera.");
    textureRendererCamera = cameras.front();
    // Off until Render, so that this camera does not draw before Setup has given it a target.
    textureRendererCamera->Owner().SetActive(false);
}

void TextureRenderer::Setup(std::shared_ptr<Material> material, Color tint, int width, int height, CreatedCallbackDef created) {
    renderTexture = std::make_shared<RenderTexture>(width, height);
    // Changes the shared material itself, so whoever else uses it gets the tint too.
    material->MainColor = tint;
    plane->Get<Renderer>()->Look = material;
    textureRendererCamera->Owner().Get<Camera>()->Target = renderTexture;
    StartRoutine([this, created] { return Render(created); });
}

Routine TextureRenderer::Render(CreatedCallbackDef created) {
    textureRendererCamera->Owner().SetActive(true);
    // The texture holds the picture only once the frame has been drawn.
    co_await EndOfFrame();
    created(renderTexture);
    Owner().Destroy();
}

void SpriteMover::OnGameUpdate(float dt) {
    // An angle in radians: with a duration of 20, 5 seconds add a quarter turn.
    timer += glm::two_pi<float>() / duration * dt;
    Owner().Transform.SetPosition(position + Vector3(std::sin(timer), std::cos(timer), 0));
}

void ObjectMover::OnFrame() {
    if (moveType == MoveType::Linear) Owner().Transform.SetPosition(Owner().Transform.Position() + linearVelocity);
    if (moveType != MoveType::Circular) return;
    timer += Time::Delta() * glm::two_pi<float>() * rotationsPerSecond;
    // Starts towards +x and turns towards +y: at one rotation a second and a radius of 2, a
    // quarter second leads from (2, 0) to (0, 2).
    Owner().Transform.SetPosition(startPosition + Vector3(std::cos(timer), std::sin(timer), 0) * circleRadius);
}

bool TrophyRoomCamera::AnimationActive() const {
    const auto* animator = Owner().Get<Animator>();
    return animator && animator->NormalisedTime() < 1;
}

void LinearSlider::Slide(Vector3 amount, float duration) {
    const float length = glm::length(amount);
    // A zero way has no direction, and dividing by its length would fail; a slide under way goes
    // on unchanged.
    if (length == 0) return;
    slideAmount = amount;
    slideDir = amount / length;
    speed = length / duration;
}

Vector3 LinearSlider::Update(float dt) {
    Vector3 step = slideDir * speed * dt;
    // The last step is whatever is left, so the steps add up to the amount: 10 units in 2 seconds,
    // at 0.5 seconds an update, give four steps of 2.5 and then zero.
    if (glm::length(slideAmount) <= speed * dt) step = slideAmount;
    slideAmount -= step;
    return step;
}

}  // namespace Engine
