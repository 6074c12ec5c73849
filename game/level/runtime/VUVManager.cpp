#include "game/level/runtime/VUVManager.h"

#include "game/level/grid/Tilemap.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/AbstractVuvBridge.h"
#include "game/level/runtime/VUVAudioManager.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVStartupObject.h"
#include "game/level/screens/OrbPickupCanvasController.h"
#include "game/level/telling/NarrativeManager.h"
#include "game/rewards/VUVFirebugCounter.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {

static Ref<VUVManager> current;

REGISTER_COMPONENT(VUVManager)

VUVManager* VUVManager::Instance() {
    return current.Get();
}

void VUVManager::OnCreated() {
    current = this;
    FirebugCounterDisplay = Template::InstantiateFrom(FIREBUG_COUNTER_PATH).GetBelow<VUVFirebugCounter>();
    UserInput = std::make_shared<Game::UserInput>();
    if (Object* player = Scenes::Get().FindTagged("Player")) Player = player->Get<PlayerController>();
    Tilemap = std::make_shared<Game::Tilemap>();
    NarrativeManager = std::make_shared<Game::NarrativeManager>();
    OrbPickupCanvas = std::make_shared<OrbPickupCanvasController>();
    SetDebugMode(isDebugMode);
    mainCamera->SetStartCamera(*startCamera);
    if (!startupObject) return;
    startupObject->Owner().SetActive(true);
    AbstractVuvBridge& bridge = AbstractVuvBridge::Instance();
    bridge.RegisterLoadingScreenFadeCallbacks(Bind<&VUVStartupObject::StartFadeInAnimation>(startupObject.Get()));
    bridge.RegisterGameStartCallbacks(Bind<&VUVStartupObject::StartCameraAnimation>(startupObject.Get()));
    if (!bridge.HasOlvane()) startupObject->StartCameraAnimation();
}

// They are made when somebody wants them.
static void Show(Ref<Object>& tool, const char* path, bool shown) {
    if (shown && !tool) tool = &Template::InstantiateFrom(path);
    if (tool) tool->SetActive(shown);
}

void VUVManager::SetDebugMode(bool value) {
    isDebugMode = value;
    ShowFPS(value);
    Show(debugButtons, DEBUG_BUTTONS_PATH, value);
}
void VUVManager::ShowFPS(bool value) {
    Show(fpsCounter, FPS_COUNTER_PATH, value);
}

void VUVManager::OnStart() {
    if (VUVAudioManager& sounds = VUVAudioManager::Instance(); !sounds.AudioManager) sounds.InitAsTrueManager(Owner());
    if (!startupObject) Player->StartGame();
    AbstractVuvBridge::Instance().NotifyVuvSceneLoaded(Scenes::Get().CurrentName());
}

void VUVManager::OnFrame() {
    UserInput->Update();
    VUVAudioManager::Instance().Update(Time::Delta());
    VUVAudioManager::Instance().SetPaused(Loop::Get().TimeScale() == 0);
}

void VUVManager::OnStep() {
    const float dt = Time::Delta();
    UserInput->GameUpdate(dt);
    TimerManager.Update(dt);
    NarrativeManager->FixedUpdate(dt);
    OrbPickupCanvas->FixedUpdate(dt);
}

void VUVManager::OnDestroyed() {
    if (current == this) current = nullptr;
    NarrativeManager->Destroy();
    OrbPickupCanvas->Destroy();
    VUVAudioManager::Instance().StopAll();
}

}  // namespace Game
