/*
 * Loads the scenes of a chapter and hands each a new bridge, then turns what the bridge reports
 * into bubbling events or further loads. Activation has to come first, since it stores the
 * playthrough that loading, restarting and the choice of music read. The first scene is loaded as
 * part of the activation chain, while later ones go through LoadScene, which wraps the same tasks
 * in a loading screen and handles failure.
 */
#include "game/level/runtime/PlayModuleController.h"

#include "engine/framework/tasks/FunctionCallTask.h"
#include "engine/framework/tasks/LoadSceneTask.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/analytics/FaithMetrics.h"
#include "engine/services/audio/AudioManager.h"
#include "game/level/player/UIInput.h"
#include "game/level/runtime/OlvaneVuvBridge.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/OrbPickupCanvasController.h"
#include "game/level/telling/NarrativeManager.h"
#include "game/manager/GameManager.h"
#include "game/manager/VornAppSettings.h"
#include "game/manager/WaysOut.h"
#include "game/start/LoadingController.h"
#include "platform/core/Log.h"
#include "platform/scene/Scenes.h"

using namespace Engine;
using Platform::Bind;

namespace Game {

// --- The chapter begins ---

std::shared_ptr<TaskChain> PlayModuleController::GetInitialisationTasks(Data initData) {
    if (const Callback* action = initData.TryAs<Callback>()) onAreaLoadedAction = *action;
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<TaskChain> PlayModuleController::GetActivationTasks(Data activationData) {
    // This refers into activationData, so what is needed from it is copied before the data is
    // moved to the base class below.
    const auto& args = activationData.As<PlayModuleControllerArgs>();
    playthroughState = args.PlaythroughState;
    currentMusic = args.CurrentMusic;
    const VUVDefinition& story = *playthroughState->Definition;
    const VUVChapterDefinition& chapter = *playthroughState->ChapterDefinition;

    AnalyticsHelper::AnalyticEvent(AnalyticEvents::VUV_SCREEN, {{AnalyticEvents::VUV_START, story.ID}});
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    // The music of the whole story is loaded here because PlayVUVMusic fetches its clip with
    // GetLoadedObject, in later areas too.
    chain->Add(CreateLoadAssetsTask(story.GetAllMusicIDs()));
    // What every level makes by itself. Without one of them it doesn't even begin.
    chain->Add(CreateLoadAssetsTask({VUVManager::FIREBUG_COUNTER_PATH, UIInput::UI_PATH, OrbPickupCanvasController::CANVAS_FILEPATH,
                                     NarrativeManager::CANVAS_FILEPATH}));
    chain->Add(GetSceneLoadTasks(chapter.CutsceneSceneName.empty() ? chapter.SceneName : chapter.CutsceneSceneName, false));
    // The first bridge starts without a chapter, as SetupBridge has no earlier bridge to copy it
    // from. It is set here, once the scene is loaded.
    chain->AddFunctionCallTask([this, &chapter] { bridge->SetChapter(&chapter); });
    chain->Add(std::make_shared<LogFaithMetricEventTask>(FaithMetricDefines::VUV_STARTED, story.ID));
    return chain;
}

// --- Scenes ---

std::shared_ptr<TaskChain> PlayModuleController::GetSceneLoadTasks(const std::string& sceneName, bool displayLoadingScreen) {
    constexpr float LOADING_SCREEN_DELAY = 3, LOADING_SCREEN_FADE_TIME = 1;  // seconds
    auto load = std::make_shared<TaskChain>(this);
    load->TaskName = "Load " + sceneName;
    load->AddFunctionCallTask([this] { SetupBridge(); });
    load->Add(std::make_shared<Engine::LoadSceneTask>(sceneName));
    load->AddFunctionCallTask([this] {
        BubbleEventUp(ON_SCENE_LOADED_EVENT);
        PlayVUVMusic();
        MuteAmbientSounds();
    });
    // Activation leaves here: its scene gets no loading screen from this controller.
    if (!displayLoadingScreen) return load;

    auto& screen = CreateController<LoadingController>();
    auto chain = std::make_shared<TaskChain>(this);
    chain->Add(screen.GetInitialiseAndActivateTasks());
    chain->Add(load);
    // The completion goes to FadeOut, so the chain waits for the fade before the next step
    // destroys the screen, which these steps hold by reference.
    chain->Add(std::make_shared<FunctionCallTask>([this, &screen](FunctionCallTask::Completion faded) {
        screen.FadeOut(LOADING_SCREEN_DELAY, LOADING_SCREEN_FADE_TIME, Bind<&PlayModuleController::NotifyLoadingScreenFadeStarted>(this),
                       faded);
    }));
    chain->AddFunctionCallTask([&screen] { screen.Destroy(); });
    return chain;
}

// Never an endless loading screen: what can't be shown leads back to the map.
void PlayModuleController::LoadScene(const std::string& sceneName, Callback onLoaded) {
    // The failure handler takes a raw pointer, because a shared one kept in the chain's own
    // handler would keep the chain alive in a cycle.
    const auto chain = GetSceneLoadTasks(sceneName, true);
    chain->Execute(std::move(onLoaded), Bind(this, [this, raw = chain.get()] {
                       Platform::Log::Error("The story can't go on: " + raw->FaultTrace);
                       AsGameManager(gameManager).ShowMessage("interface.GENERIC.SOMETHING_WENT_WRONG");
                       WaysOut::ToOlvane(gameManager);
                   }));
}

void PlayModuleController::Restart(Callback onTaskCompletedAction) {
    // Takes the level's scene even if the chapter opened with a cutscene scene, so a restart skips
    // that opening.
    LoadScene(playthroughState->ChapterDefinition->SceneName, std::move(onTaskCompletedAction));
}

void PlayModuleController::ChangeArea(const std::string& nextScene) {
    if (playthroughState->ChapterDefinition->CutsceneSceneName.empty()) BubbleEventUp(DEACTIVATE_LISTENERS);
    // The listener cleans up through the current bridge, so this has to precede LoadScene, whose
    // first task replaces that bridge.
    BubbleEventUp(EXIT_VUV_ON_CUTSCENE_END);
    LoadScene(nextScene, onAreaLoadedAction);
}

void PlayModuleController::MuteAmbientSounds() const {
    // A scene without an object of this name is left as it is. With one, the setting decides both
    // ways, so sounds may also be switched on.
    if (Platform::Object* sounds = Platform::Scenes::Get().Find("Ambient Sounds"))
        sounds->SetActive(dynamic_cast<const VornAppSettings&>(*gameManager.AppSettings).SFXEnabled);
}

// --- The bridge ---

// Each scene gets a bridge of its own, before it is loaded.
void PlayModuleController::SetupBridge() {
    // Read before DestroyBridge clears the pointer, so that the chapter carries over from scene to
    // scene.
    const VUVChapterDefinition* chapter = bridge ? bridge->CurrentChapter : nullptr;
    DestroyBridge();
    bridge = std::make_shared<OlvaneVuvBridge>(AsGameManager(gameManager), playthroughState);
    bridge->SetChapter(chapter);
    bridge->LoadSceneRequested += Bind(this, [this](const std::string& scene) {
        if (!scene.empty()) LoadScene(scene, {});
    });
    bridge->AreaComplete += Bind<&PlayModuleController::ChangeArea>(this);
    bridge->MissionComplete += Bind(this, [this] { BubbleEventUp(MISSION_COMPLETE); });
    AbstractVuvBridge::Register(bridge);
}

void PlayModuleController::DestroyBridge() {
    if (bridge) bridge->Destroy();
    bridge = nullptr;
}

void PlayModuleController::NotifyLoadingScreenFadeStarted() {
    if (bridge) bridge->NotifyLoadingScreenFadeStarted();
}
void PlayModuleController::NotifyOnObjectivesTouchAreaClicked() {
    if (bridge) bridge->NotifyOnObjectivesTouchAreaClicked();
}

void PlayModuleController::Destroy() {
    DestroyBridge();
    AbstractController::Destroy();
}

// --- Music ---

void PlayModuleController::StopMusic(Callback onAudioStopped) {
    // Forgetting the track lets PlayVUVMusic start the same one again later, instead of taking it
    // to be still playing.
    currentMusic = {};
    gameManager.AudioManager->StopAllAudio(AudioChannelType::Music, MUSIC_FADE_TIME, std::move(onAudioStopped));
}

void PlayModuleController::PlayVUVMusic() {
    constexpr float VOLUME = 0.5f;
    // The lookup uses the chapter's level scene, whichever scene has just been loaded. A restart
    // therefore finds the same track and lets it play on.
    const AssetID music = playthroughState->Definition->GetMusicID(playthroughState->ChapterDefinition->SceneName).value_or(AssetID());
    if (music == currentMusic) return;
    StopMusic();
    gameManager.AudioManager->PlayLoopingAudio(AudioChannelType::Music, GetLoadedObject<Platform::SoundClip>(music), music.StringID,
                                               MUSIC_FADE_TIME, VOLUME);
    currentMusic = music;
}

}  // namespace Game
