/*
 * Holds the one registered bridge and connects it to the scene. When the level reports that it has
 * loaded, the bridge takes the scene's name, attaches its handlers to whatever in the scene can
 * report something, and then starts the area. From there the scene's events arrive at the virtual
 * handlers, most of which derived bridges fill in. Destroy ends this and frees the registration if
 * it is still its own.
 */
#include "game/level/runtime/AbstractVuvBridge.h"

#include "game/level/fixtures/gifts/InteractableObject.h"
#include "game/level/goals/AreaCompleteDispatcher.h"
#include "game/level/goals/EndTutorialArea.h"
#include "game/level/goals/Objective.h"
#include "game/level/goals/VUVProgressTracker.h"
#include "game/level/pickups/Collectable.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/StandaloneVuvBridge.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/OrbPickupCanvasController.h"
#include "game/level/telling/CutsceneTrigger.h"
#include "game/level/telling/NarrativeManager.h"
#include "platform/resources/Resources.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"

using Platform::Bind;
using Platform::Scenes;

namespace Game {
namespace {

// A static inside the function is made at first use, so it is ready even if something asks for it
// during static initialisation.
std::shared_ptr<AbstractVuvBridge>& Registered() {
    static std::shared_ptr<AbstractVuvBridge> instance;
    return instance;
}

}  // namespace

// Makes a standalone bridge when none is registered. That also happens after DestroyInstance, so
// asking for the instance is not a way to test whether there is one.
AbstractVuvBridge& AbstractVuvBridge::Instance() {
    if (!Registered()) Register(std::make_shared<StandaloneVuvBridge>());
    return *Registered();
}

void AbstractVuvBridge::Register(std::shared_ptr<AbstractVuvBridge> newInstance) {
    Registered() = std::move(newInstance);
}
void AbstractVuvBridge::DestroyInstance() {
    Register(nullptr);
}

void AbstractVuvBridge::NotifyVuvSceneLoaded(const std::string& currentScene) {
    // This pointer keeps the bridge alive through Init, even if another one is registered
    // meanwhile.
    const auto bridge = Instance().shared_from_this();
    // Has to be set before Init, which passes it on to HandleAreaStart.
    bridge->CurrentScene = currentScene;
    bridge->Init();
}

void AbstractVuvBridge::Init() {
    const auto areaComplete = Bind<&AbstractVuvBridge::HandleAreaComplete>(this);
    const auto objectiveReached = Bind<&AbstractVuvBridge::HandleObjectiveTriggerActivated>(this);
    const Scenes& scene = Scenes::Get();
    for (auto* end : scene.FindAll<AreaCompleteDispatcher>()) end->AreaComplete += areaComplete;
    // The end of a tutorial goes to the same handler as the end of an area.
    for (auto* end : scene.FindAll<EndTutorialArea>()) end->TutorialComplete += areaComplete;
    for (auto* marker : scene.FindAll<VUVProgressTracker>())
        marker->ProgressTrackerEvent += Bind<&AbstractVuvBridge::HandleProgressEvent>(this);
    for (auto* item : scene.FindAll<Collectable>()) item->Collected += Bind<&AbstractVuvBridge::HandleCollectedItem>(this);
    for (auto* objective : scene.FindAll<Objective>()) objective->Completed += objectiveReached;
    for (auto* person : scene.FindAll<InteractableObject>()) person->HandleComplete += objectiveReached;
    for (auto* cutscene : scene.FindAll<CutsceneTrigger>()) {
        cutscene->CutsceneStarted += Bind<&AbstractVuvBridge::HandleCutsceneStarted>(this);
        cutscene->CutsceneComplete += Bind<&AbstractVuvBridge::HandleCutsceneComplete>(this);
        // One such cutscene is enough. It is only noted here; StartCutsceneIfAny starts it.
        HasCutsceneOnStart |= cutscene->StartMethod == CutsceneTrigger::StartMethods::OnStart;
    }
    // Comes last, so that the handlers are attached before the area begins.
    HandleAreaStart(CurrentScene);
}

void AbstractVuvBridge::Destroy() {
    // Unregistering may drop the last other owner, and the members are still needed after that.
    const auto keep = shared_from_this();
    // A bridge registered since then stays. Registered is asked rather than Instance, which would
    // make a new bridge if there were none.
    if (Registered() == keep) DestroyInstance();
    if (!IsGone()) MarkGone();  // from now on its listeners are silent
}

void AbstractVuvBridge::StartCutsceneIfAny() {
    for (auto* cutscene : Scenes::Get().FindAll<CutsceneTrigger>())
        if (cutscene->StartMethod == CutsceneTrigger::StartMethods::OnStart) cutscene->TriggerCutsceneToStart();
}

// Stops the playing only; the next scene's name is not used here. Overrides that do more can call
// this for the common part.
void AbstractVuvBridge::HandleAreaComplete(const std::string&) {
    const VUVManager& level = *VUVManager::Instance();
    level.Player->DisableControls();
    level.OrbPickupCanvas->HideCanvas();
    level.NarrativeManager->EndNarrative();
}

// Whose own model is damaged plays with the other one.
Platform::Object& AbstractVuvBridge::InstantiateAvatar(bool male) {
    const auto load = [](bool boy) {
        const std::string model = boy ? "Male_Avatar" : "Female_Avatar";
        return Platform::Resources::Get().Load<Platform::Template>("Characters/Avatars/" + model + "/Prefab");
    };
    // The other model is loaded only if the first load gave nothing.
    const auto own = load(male), avatar = own ? own : load(!male);
    if (!avatar) throw std::runtime_error("There is no avatar");
    return avatar->Instantiate();
}

}  // namespace Game
