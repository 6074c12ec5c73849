#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/framework/events/EventDispatcher.h"
#include "engine/framework/game/ControllerType.h"
#include "engine/framework/game/Scope.h"
#include "engine/framework/input/InputState.h"
#include "engine/framework/tasks/TaskChain.h"
#include "engine/services/assets/Asset.h"
#include "platform/scene/Object.h"

namespace Engine {

class AbstractGameManager;

// A node of the tree that makes up a game state: the state itself, a screen, a world view, a tutorial phase. It is created by type, then
// initialised and activated through task chains, passes input and updates on to its active children, and ends with them.
//
// A controller owns its children. One without a parent belongs to whoever made it, who calls Destroy.
class AbstractController : public AbstractBubbleEventDispatcher {
public:
    static constexpr NamedEvent<AbstractController*> CONTROLLER_ACTIVATED{"ControllerActivated"};  // global
    static constexpr NamedEvent<AbstractController*> CONTROLLER_INITIALISED{"ControllerInitialised"};

    using Callback = Platform::Callback<void()>;

    AbstractController(AbstractGameManager& gameManager, AbstractController* parent);
    ~AbstractController() override;

    bool IsInitialised = false;
    bool IsActive = false;
    Platform::Ref<AbstractController> Parent;
    Engine::Scope Scope;

    Platform::Event<AbstractController*> Activated;  // after Activate, when the activation chain had a result
    Platform::Event<AbstractController*> Deactivated;
    Platform::Event<AbstractController*> Destroyed;

    // --- Creating children; neither initialises nor activates them ---
    static AbstractController& CreateController(const ControllerType& type, AbstractGameManager& gameManager,
                                                AbstractController* parent = nullptr);
    template <class T>
    static T& CreateController(AbstractGameManager& gameManager, AbstractController* parent) {
        return dynamic_cast<T&>(CreateController(ControllerType::Of<T>(), gameManager, parent));
    }
    AbstractController& CreateController(const ControllerType& type) { return CreateController(type, gameManager, this); }
    template <class T>
    T& CreateController() {
        return CreateController<T>(gameManager, this);
    }

    // --- Life. The chains are returned unexecuted; overrides call the base and append their own steps ---
    virtual std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {});
    virtual std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {});
    void Initialise(Callback onComplete = {}, Data initData = {});
    void Activate(Callback onComplete = {}, Data activationData = {});
    std::shared_ptr<TaskChain> GetInitialiseAndActivateTasks(Data initData = {}, Data activateData = {});
    virtual void Deactivate();
    // Its memory stays until the frame's end; references to it read as none when this returns.
    virtual void Destroy();
    // Deactivates the child and lets go of it: it lives on until somebody destroys it, at the latest with this controller.
    void DestroyChildController(AbstractController& controller);
    void RemoveChild(AbstractController& controller);
    void ClearActivationListeners();

    // --- Passed on to the active children ---
    virtual void ProcessInput(InputState& input);
    virtual void GameUpdate(float dt);
    virtual void GameLateUpdate(float dt);
    virtual void DebugDraw();

    // --- Assets and tasks ---
    // Loads when it is executed, and keeps what came.
    TaskPointer CreateLoadAssetsTask(std::vector<AssetID> assets);
    std::shared_ptr<Platform::Resource> GetLoadedObject(const AssetID& assetID) const;
    // As a T; for a component type the one on a loaded template's root.
    template <class T>
    std::shared_ptr<T> GetLoadedObject(const AssetID& assetID) const {
        const auto loaded = GetLoadedObject(assetID);
        if constexpr (std::is_base_of_v<Platform::Component, T>) {
            const Platform::Object* root = RootOf(loaded.get());
            return {loaded, root ? root->Get<T>() : nullptr};
        } else
            return std::dynamic_pointer_cast<T>(loaded);
    }
    std::vector<std::shared_ptr<Platform::Resource>> GetLoadedObjects(const AssetID& assetID) const;
    // Aborted when this controller deactivates, unless it has had its result by then.
    template <class T>
    void AddAbortableTask(const std::shared_ptr<AbstractTask<T>>& task) {
        abortableTasks.push_back(task);
        task->OnResult += Platform::Bind(this, [this, raw = task.get()] { ForgetTask(raw); });
    }
    void RemoveAbortableTask(const ITask& task) { ForgetTask(&task); }

    std::string Name() const { return TypeName(typeid(*this)); }
    std::vector<AbstractController*> ActiveChildren() const;
    const std::vector<AbstractController*>& Children() const { return children; }
    Engine::Scope& RootScope();
    Engine::Scope* ParentScope() { return GetParentScope(); }
    // Of the nearest one above that is of this type, without a type of the next one; none when there is none.
    Engine::Scope* GetParentScope(const ControllerType& type = {});
    template <class T>
    Engine::Scope* GetParentScope() {
        return GetParentScope(ControllerType::Of<T>());
    }

protected:
    AbstractGameManager& gameManager;

private:
    void OnInitialisationEnded();
    void OnActivationEnded();
    void ForgetTask(const ITask* task);
    static const Platform::Object* RootOf(const Platform::Resource* loaded);  // none of what is no template
    // Calls `visit` for the children of this moment that are still there, and active, at their turn.
    template <class Visit>
    void ForEachActiveChild(Visit visit);

    std::vector<AbstractController*> children;
    std::vector<Platform::Ref<AbstractController>> released;  // by DestroyChildController
    std::vector<TaskPointer> abortableTasks;
    AssetMap loadedAssets;
    bool ending = false;
};

}  // namespace Engine
