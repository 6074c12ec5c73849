#include "engine/framework/game/AbstractCanvasController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/game/Guarded.h"
#include "engine/framework/tasks/WaitTasks.h"
#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "platform/render/Graphics.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Button.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Image.h"
#include "platform/screen/OpacityGroup.h"

namespace Engine {

using Platform::Object;

// --- Root ---

void AbstractCanvasController::SetRootElement(Platform::RectTransform* rootTransform) {
    if (!RootTransform) RootTransform = rootTransform;
}

Object& AbstractCanvasController::InstantiateRootElement(const AssetID& assetID, bool rootElementStartsActive) {
    Object& root = InstantiateObject(assetID);
    root.Rect()->SetSize(Platform::Graphics::Get().ScreenSize());
    SetRootElement(root.Rect());
    if (rootElementStartsActive)
        SetRootTransformActive(true);
    else
        RootTransform->Owner().SetActive(false);
    root.SetParent(gameManager.GlobalEntities->CanvasParent.Get(), Platform::KeepPose::Local);
    return root;
}

Platform::RectTransform& AbstractCanvasController::CreateEmptyRootElement(const std::string& name) {
    Object& root = Object::MakeElement(name, gameManager.GlobalEntities->CanvasParent.Get());
    root.Add<Platform::Canvas>();
    SetRootElement(root.Rect());
    return *root.Rect();
}

Object* AbstractCanvasController::FindAndSetRootElement(const std::string& elementName, bool active) {
    auto* parent = dynamic_cast<AbstractCanvasController*>(Parent.Get());
    if (!parent || !parent->RootTransform) return nullptr;
    auto* element = NodeUtils::GetComponentNamed<Platform::RectTransform>(parent->RootTransform->Owner(), elementName);
    if (!element) return nullptr;
    SetRootElement(element);
    SetRootTransformActive(active);
    return &element->Owner();
}

TaskPointer AbstractCanvasController::GetInstantiateCanvasTask(const AssetID& assetID, bool rootElementStartsActive) {
    auto chain = std::make_shared<TaskChain>(this);
    chain->AddFunctionCallTask([this, assetID] { InstantiateRootElement(assetID, false); });
    chain->Add(std::make_shared<WaitTillEndOfFrameTask>());
    const auto ownAlpha = std::make_shared<std::optional<float>>();  // of a canvas that brings a group
    chain->AddFunctionCallTask([this, ownAlpha] {
        Object& root = RootTransform->Owner();
        auto* group = root.Get<Platform::OpacityGroup>();
        if (group) *ownAlpha = group->alpha;
        (group ? *group : root.Add<Platform::OpacityGroup>()).alpha = 0;
        root.SetActive(true);
    });
    chain->Add(std::make_shared<WaitTillEndOfFrameTask>());
    chain->AddFunctionCallTask([this, ownAlpha, rootElementStartsActive] {
        Object& root = RootTransform->Owner();
        auto* group = root.Get<Platform::OpacityGroup>();
        group->alpha = ownAlpha->value_or(1);
        if (!*ownAlpha) group->Destroy();
        for (Platform::Image* image : root.GetAllBelow<Platform::Image>(Object::Include::Shown)) image->SetEnabled(true);
        root.SetActive(rootElementStartsActive);
    });
    return chain;
}

void AbstractCanvasController::SetRootTransformActive(bool enabled) {
    if (!RootTransform) return;
    Object& root = RootTransform->Owner();
    root.SetActive(enabled);
    if (!root.Get<Platform::Canvas>()) return;
    GlobalEventSystem::Get().HandleEvent(enabled ? GlobalEventSystem::UI_CANVAS_ACTIVATED : GlobalEventSystem::UI_CANVAS_DEACTIVATED,
                                         &root);
}

// --- What it makes ---

Object& AbstractCanvasController::InstantiateObject(const AssetID& assetId, Object* parent, bool persistWorldPosition) {
    const auto source = GetLoadedObject<Platform::Template>(assetId);
    if (!source) throw std::runtime_error(Name() + " has not loaded " + assetId.ToString());
    return InstantiateObject(source->Root(), parent, persistWorldPosition);
}

Object& AbstractCanvasController::InstantiateObject(const Object& source, Object* parent, bool persistWorldPosition) {
    Object& object = source.Clone();
    instantiatedObjects.push_back(&object);
    if (parent) object.SetParent(parent, persistWorldPosition ? Platform::KeepPose::World : Platform::KeepPose::Local);
    return object;
}

// --- Buttons ---

void AbstractCanvasController::AddButtonListener(Platform::Button* button, Callback click) {
    if (!button) return;
    // Comparable even when it was made of a lambda, so that it can be taken away again.
    const Callback listener = Platform::Bound<Callback>{Platform::Ref<Platform::Referable>(this), button, std::move(click)};
    if (!listenedToButtons.emplace(button, listener).second)
        throw std::logic_error(Name() + " listens to " + button->Owner().Path() + " already.");
    button->Clicked += listener;
}

void AbstractCanvasController::AddButtonListener(Object& parent, const std::string& name, Callback click) {
    AddButtonListener(NodeUtils::GetComponentNamed<Platform::Button>(parent, name), std::move(click));
}

void AbstractCanvasController::RemoveButtonListener(Platform::Button* button) {
    if (listenedToButtons.erase(button)) button->Clicked.Listeners.Clear();
}

void AbstractCanvasController::RemoveButtonListener(Object& parent, const std::string& name) {
    RemoveButtonListener(NodeUtils::GetComponentNamed<Platform::Button>(parent, name));
}

void AbstractCanvasController::RemoveButtonListeners(Object& parent, const std::vector<std::string>& names) {
    for (const std::string& name : names) RemoveButtonListener(parent, name);
}

// --- Animations ---

AnimationPointer AbstractCanvasController::RegisterAnimation(AnimationPointer animation) {
    animations.push_back(animation);
    return animation;
}

AnimationSequence& AbstractCanvasController::CreateAndRegisterAnimationSequence(bool destroyOnComplete) {
    return static_cast<AnimationSequence&>(*RegisterAnimation(std::make_shared<AnimationSequence>(destroyOnComplete)));
}

ParallelAnimationSequence& AbstractCanvasController::CreateParallelAnimationSequence(bool destroyOnComplete) {
    return static_cast<ParallelAnimationSequence&>(*RegisterAnimation(std::make_shared<ParallelAnimationSequence>(destroyOnComplete)));
}

void AbstractCanvasController::AbortAnimations() {
    for (const AnimationPointer& animation : std::vector(animations)) animation->Abort();
}

void AbstractCanvasController::AbortAnimationsOnElement(const Object& target) {
    for (const AnimationPointer& animation : animations)
        if (auto* timed = dynamic_cast<TimedAnimation*>(animation.get()); timed && timed->TargetObject == &target) timed->Abort();
}

void AbstractCanvasController::LogScreenEvent(const std::string& action, const std::string& label, long value) const {
    const std::string screen = AnalyticEvents::SCREEN + FullTypeName(typeid(*this));
    AnalyticsHelper::AnalyticEvent(screen, {{screen, action}, {label, std::to_string(value)}});
}

// --- Life ---

std::shared_ptr<TaskChain> AbstractCanvasController::GetActivationTasks(Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->OnResult += Platform::Bind<&AbstractCanvasController::ShowRoot>(this);
    return chain;
}

void AbstractCanvasController::ShowRoot() {
    if (isInChargeOfCanvas && RootTransform && !RootTransform->Owner().Active()) SetRootTransformActive(true);
}

void AbstractCanvasController::Deactivate() {
    const bool wasActive = IsActive;
    AbstractController::Deactivate();
    if (!wasActive) return;
    for (const auto& [button, click] : std::exchange(listenedToButtons, {}))
        if (button) button->Clicked -= click;
    if (isInChargeOfCanvas && RootTransform && RootTransform->Owner().Active()) SetRootTransformActive(false);
}

void AbstractCanvasController::Destroy() {
    if (IsGone()) return;
    AbstractController::Destroy();
    DestroyWhatItShows();
}

void AbstractCanvasController::DestroyWhatItShows() {
    animations.clear();
    if (isInChargeOfCanvas && RootTransform) RootTransform->Owner().Destroy();
    for (const auto& object : std::exchange(instantiatedObjects, {}))
        if (object) object->Destroy();
}

AbstractCanvasController::Callback AbstractCanvasController::CloseWith(Platform::Event<>& event) {
    return Platform::Bind(this, [this, &event] {
        event.Raise();
        if (IsGone()) return;
        Deactivate();
        DestroyWhatItShows();
    });
}

void AbstractCanvasController::GameUpdate(float dt) {
    AbstractController::GameUpdate(dt);
    // Those that start now begin with the next step; the list may be emptied meanwhile.
    for (std::size_t i = 0, count = animations.size(); i < std::min(count, animations.size()); ++i) {
        if (!animations[i]->IsPlaying) continue;
        const AnimationPointer animation = animations[i];
        Guarded(*this, [&] { animation->GameUpdate(dt); });
    }
}

}  // namespace Engine
