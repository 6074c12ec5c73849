#include "engine/framework/game/AbstractController.h"

#include <algorithm>

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/game/Guarded.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "platform/core/Log.h"
#include "platform/scene/SceneFile.h"

namespace Engine {

AbstractController::AbstractController(AbstractGameManager& gameManager, AbstractController* parent) : gameManager(gameManager) {
    if (!parent) return;
    Parent = parent;
    parent->children.push_back(this);
    eventSystem.SetBubbleUpAction(parent->eventSystem.AsTarget());
}

AbstractController::~AbstractController() {
    for (AbstractController* child : children) delete child;
}

AbstractController& AbstractController::CreateController(const ControllerType& type, AbstractGameManager& gameManager,
                                                         AbstractController* parent) {
    return *type.Create(gameManager, parent);
}

// --- Life ---

std::shared_ptr<TaskChain> AbstractController::GetInitialisationTasks(Data) {
    auto chain = std::make_shared<TaskChain>(this);
    chain->TaskName = Name() + ".GetInitialisationTasks";
    chain->AddFunctionCallTask([] {});
    chain->OnResult += Platform::Bind<&AbstractController::OnInitialisationEnded>(this);
    chain->OnFault += Platform::Bind<&AbstractController::OnInitialisationEnded>(this);
    return chain;
}

void AbstractController::OnInitialisationEnded() {
    GlobalEventSystem::Get().HandleEvent(CONTROLLER_INITIALISED, this);
    IsInitialised = true;
}

std::shared_ptr<TaskChain> AbstractController::GetActivationTasks(Data) {
    auto chain = std::make_shared<TaskChain>(this);
    chain->TaskName = Name() + ".GetActivationTasks";
    chain->AddFunctionCallTask([] {});
    chain->OnResult += Platform::Bind<&AbstractController::OnActivationEnded>(this);
    chain->OnFault += Platform::Bind<&AbstractController::OnActivationEnded>(this);
    return chain;
}

void AbstractController::OnActivationEnded() {
    IsActive = true;
    GlobalEventSystem::Get().HandleEvent(CONTROLLER_ACTIVATED, this);
    if (Parent && IsActive) Parent->eventSystem.AddBubbleDownAction(eventSystem.AsTarget());
}

void AbstractController::Initialise(Callback onComplete, Data initData) {
    GetInitialisationTasks(std::move(initData))->Execute(std::move(onComplete));
}

void AbstractController::Activate(Callback onComplete, Data activationData) {
    GetActivationTasks(std::move(activationData))->Execute(Platform::Bind(this, [this, onComplete] {
        Activated.Raise(this);
        onComplete();
    }));
}

std::shared_ptr<TaskChain> AbstractController::GetInitialiseAndActivateTasks(Data initData, Data activateData) {
    auto chain = std::make_shared<TaskChain>(this);
    chain->Add(GetInitialisationTasks(std::move(initData)));
    chain->AddTaskDelegate([this, activateData] { return GetActivationTasks(activateData); });
    return chain;
}

void AbstractController::Deactivate() {
    if (!IsActive) return;
    IsActive = false;
    for (const TaskPointer& task : std::exchange(abortableTasks, {})) task->Abort();
    if (Parent) Parent->eventSystem.RemoveBubbleDownAction(eventSystem.AsTarget());
    ForEachActiveChild([](AbstractController& child) { child.Deactivate(); });
    Deactivated.Raise(this);
}

void AbstractController::Destroy() {
    if (std::exchange(ending, true)) return;
    if (IsActive) Deactivate();
    for (AbstractController* child : std::vector(children)) Guarded(*child, [child] { child->Destroy(); });
    children.clear();  // one that is left ends further up in this very call, and frees itself
    for (const auto& child : std::exchange(released, {}))
        if (child) child->Destroy();
    if (Parent) Parent->RemoveChild(*this);
    Destroyed.Raise(this);
    MarkGone();
    gameManager.Bury(*this);
}

void AbstractController::DestroyChildController(AbstractController& controller) {
    if (controller.IsActive) controller.Deactivate();
    if (std::erase(children, &controller)) released.push_back(&controller);
}

void AbstractController::RemoveChild(AbstractController& controller) {
    std::erase(children, &controller);
    std::erase(released, Platform::Ref<AbstractController>(&controller));
    controller.Parent = nullptr;
}

void AbstractController::ClearActivationListeners() {
    Activated.Clear();
    Deactivated.Clear();
}

// --- Passing on ---

template <class Visit>
void AbstractController::ForEachActiveChild(Visit visit) {
    for (AbstractController* child : std::vector(children))
        if (child->IsActive && !child->IsGone()) Guarded(*child, [&] { visit(*child); });
}

void AbstractController::ProcessInput(InputState& input) {
    ForEachActiveChild([&](AbstractController& child) { child.ProcessInput(input); });
}

// Children that were active when the pass began are updated, even if an earlier one has ended them since.
void AbstractController::GameUpdate(float dt) {
    for (AbstractController* child : ActiveChildren()) Guarded(*child, [&] { child->GameUpdate(dt); });
}

void AbstractController::GameLateUpdate(float dt) {
    ForEachActiveChild([dt](AbstractController& child) { child.GameLateUpdate(dt); });
}

void AbstractController::DebugDraw() {
    ForEachActiveChild([](AbstractController& child) { child.DebugDraw(); });
}

std::vector<AbstractController*> AbstractController::ActiveChildren() const {
    std::vector<AbstractController*> active;
    std::copy_if(children.begin(), children.end(), std::back_inserter(active),
                 [](const AbstractController* child) { return child->IsActive; });
    return active;
}

Engine::Scope& AbstractController::RootScope() {
    return Parent ? Parent->RootScope() : Scope;
}

Engine::Scope* AbstractController::GetParentScope(const ControllerType& type) {
    AbstractController* above = Parent.Get();
    while (above && type && above->Name() != type.Name()) above = above->Parent.Get();
    return above ? &above->Scope : nullptr;
}

// --- Assets and tasks ---

TaskPointer AbstractController::CreateLoadAssetsTask(std::vector<AssetID> assets) {
    const auto load = [this](std::vector<AssetID> some) {
        auto task = std::make_shared<LoadAssetsTask>(std::move(some));
        task->OnResult += Platform::Bind(this, [this](const AssetMap& loaded) { loadedAssets.insert(loaded.begin(), loaded.end()); });
        return task;
    };
    const auto isOnlySeenOrHeard = [](const AssetID& asset) { return asset.IsSprite() || asset.StringID.starts_with("Audio/"); };
    const auto needed = std::stable_partition(assets.begin(), assets.end(), isOnlySeenOrHeard);
    auto chain = std::make_shared<TaskChain>(this);
    chain->Add(load({needed, assets.end()}));
    for (auto asset = assets.begin(); asset != needed; ++asset) {
        const auto task = load({*asset});
        task->OnFault += [raw = task.get()] { Platform::Log::Error(raw->FaultTrace); };
        chain->Add(task, false);
    }
    return chain;
}

std::vector<std::shared_ptr<Platform::Resource>> AbstractController::GetLoadedObjects(const AssetID& assetID) const {
    const auto found = loadedAssets.find(assetID);
    return found == loadedAssets.end() ? std::vector<std::shared_ptr<Platform::Resource>>() : found->second->LoadedObjs;
}

std::shared_ptr<Platform::Resource> AbstractController::GetLoadedObject(const AssetID& assetID) const {
    const auto found = loadedAssets.find(assetID);
    return found == loadedAssets.end() ? nullptr : found->second->LoadedObj();
}

const Platform::Object* AbstractController::RootOf(const Platform::Resource* loaded) {
    const auto* source = dynamic_cast<const Platform::Template*>(loaded);
    return source ? &source->Root() : nullptr;
}

void AbstractController::ForgetTask(const ITask* task) {
    std::erase_if(abortableTasks, [task](const TaskPointer& one) { return one.get() == task; });
}

}  // namespace Engine
