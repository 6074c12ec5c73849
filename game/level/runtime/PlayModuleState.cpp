/*
 * Takes one chapter from its start to the way out, by creating the level controller, the HUD, the
 * objective card and the celebration and answering the events that bubble up from them.
 * Initialisation creates these controllers and then adds the listeners; activation starts the
 * playthrough that the later steps share. Play begins in OnObjectivesTouchAreaClicked, for the
 * first area and for later ones. A completed mission leads to the celebration or, early in the
 * tutorial, straight to FinishPlaythrough, which chooses between the two destinations.
 */
#include "game/level/runtime/PlayModuleState.h"

#include "engine/services/audio/AudioManager.h"
#include "engine/ui/dialogs/FadeCanvasController.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/data/tasks/NotificationTasks.h"
#include "game/home/selfies/Selfie.h"
#include "game/home/trophies/TrophyUnlockManager.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/OlvaneVuvBridge.h"
#include "game/level/runtime/PlayModuleController.h"
#include "game/level/runtime/StoryTutorial.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/ChapterCompleteCanvasController.h"
#include "game/level/screens/VUVObjectiveCanvasController.h"
#include "game/level/screens/VuvHudController.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"

using namespace Engine;
using Platform::Bind;

namespace Game {

REGISTER_GAME_STATE(PlayModuleState)

PlayModuleState::PlayModuleState(AbstractGameManager& gameManager, AbstractController* parent) : AbstractGameState(gameManager, parent) {
    // The same 3 and 1 seconds that PlayModuleController uses for the loading screens of later
    // scenes.
    LoadingScreenDelay = 3;
    LoadingScreenFadeTime = 1;
}

GameManager& PlayModuleState::Game() const {
    return AsGameManager(gameManager);
}

// --- The chapter begins ---

std::shared_ptr<TaskChain> PlayModuleState::GetInitialisationTasks(Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    playModuleController = &CreateController<PlayModuleController>();
    // The explicit Callback matters: the controller looks for that type with TryAs and goes on
    // without an action if it finds another.
    chain->Add(playModuleController->GetInitialisationTasks(Callback(Bind<&PlayModuleState::OnObjectivesTouchAreaClicked>(this))));
    playHUDController = &CreateController<VuvHudController>();
    chain->Add(playHUDController->GetInitialisationTasks());
    chapterCompleteCanvasController = &CreateController<ChapterCompleteCanvasController>();
    chain->Add(chapterCompleteCanvasController->GetInitialisationTasks());
    vuvObjectiveCanvasController = &CreateController<VUVObjectiveCanvasController>();
    chain->Add(vuvObjectiveCanvasController->GetInitialisationTasks());
    chain->AddFunctionCallTask([this] { AddBubbleEventListeners(); });
    return chain;
}

void PlayModuleState::AddBubbleEventListeners() {
    AddEventListener(SelfieController::TAKE_SELFIE, Bind<&PlayModuleState::HandleTakeSelfie>(this));
    AddEventListener(EXIT_VUV, Bind<&PlayModuleState::FinishPlaythrough>(this));
    AddEventListener(PlayModuleController::EXIT_VUV_ON_CUTSCENE_END, Bind<&PlayModuleState::CutSceneTriggeredVUVEndingCleanup>(this));
    AddEventListener(QUIT_VUV, Bind<&PlayModuleState::ToOlvane>(this));
    AddEventListener(AREA_COMPLETE, Bind<&PlayModuleState::HandleSpireDistrict>(this));
    AddEventListener(PlayModuleController::MISSION_COMPLETE, Bind<&PlayModuleState::HandleMissionComplete>(this));
    AddEventListener(RESTART_REQUESTED, Bind<&PlayModuleState::RestartCurrentModule>(this));
    AddEventListener(NEXT_CHAPTER, Bind<&PlayModuleState::HandleMoveToNextChapter>(this));
    AddEventListener(PlayModuleController::DEACTIVATE_LISTENERS, Bind<&PlayModuleState::HandleDeactivateListeners>(this));
    AddEventListener(PlayModuleController::ON_SCENE_LOADED_EVENT, Bind<&PlayModuleState::EquipPlayer>(this));
}

std::shared_ptr<TaskChain> PlayModuleState::GetActivationTasks(Data activationData) {
    activationData.As<PlayModuleStateArgs>();
    // Kept for the life of the state, since a restart passes the same arguments to the next one.
    // It has to be taken before activationData is moved below.
    args = activationData.Shared<PlayModuleStateArgs>();
    const VUVDefinition& story = *args->VuvDefinition;
    const VUVChapterDefinition& chapter = *args->ChapterDefinition;
    const VUVState* stored = Game().Profile().VUVData.Get(story.ID);  // none before the first play
    // Stays null on the first play of a story, and goes to the objective card like that.
    const VUVChapterState* chapterState = stored ? stored->GetChapter(chapter.Id()) : nullptr;
    selfie = std::make_shared<Selfie>(Game().User->Descriptor, story.ID);

    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(std::make_shared<RemoveNotificationTask>(NotificationType::Vuv, story.ID));
    chain->AddFunctionCallTask(
        [this, &story, &chapter] { vuvPlaythroughState = Game().Profile().VUVData.StartNewPlaythrough(story, chapter); });
    // A delegate builds its tasks when the chain gets there. Built right away, the arguments would
    // hold an empty playthrough, because the step above sets it only while the chain runs.
    chain->AddTaskDelegate([this] {
        return playModuleController->GetActivationTasks(
            std::make_shared<PlayModuleControllerArgs>(vuvPlaythroughState, args->CurrentMusic));
    });
    chain->AddTaskDelegate([this] { return playHUDController->GetActivationTasks(selfie); });
    chain->AddTaskDelegate([this, chapterState, &chapter] {
        return vuvObjectiveCanvasController->GetActivationTasks(std::make_shared<VUVObjectiveCanvasArgs>(
            chapterState, chapter, Bind<&PlayModuleState::OnObjectivesTouchAreaClicked>(this), StoryTutorial::IsInFirstPhases(Game())));
    });
    return chain;
}

// Each scene has a player of its own.
void PlayModuleState::EquipPlayer() {
    // Runs on the scene-loaded event, so a scene needs a VUVManager with a player by then. The
    // player gets plain pointers to the profile's attributes and the inventory and doesn't own
    // them.
    PlayerController& player = *VUVManager::Instance()->Player;
    player.AttributeData = &Game().Profile().AttributeData;
    player.PlayerInventory = Game().InventoryManager.get();
    Game().InventoryManager->SubscribeToTileChangeEvent(player.OnGridTileChange);
}

void PlayModuleState::OnLoadingScreenFadeStarted() {
    playModuleController->NotifyLoadingScreenFadeStarted();
}

void PlayModuleState::OnLoadingScreenFadeComplete() {
    AbstractGameState::OnLoadingScreenFadeComplete();
    if (OlvaneVuvBridge* bridge = playModuleController->Bridge()) bridge->HandleLoadingScreenFadeComplete();
}

void PlayModuleState::OnObjectivesTouchAreaClicked() {
    // Bound for the case that the HUD is inactive: OnLevelLoad then follows as the callback of
    // Activate instead of being called directly.
    const auto begin = Bind<&VuvHudController::OnLevelLoad>(playHUDController.Get());
    if (playHUDController->IsActive)
        playHUDController->OnLevelLoad();
    else
        playHUDController->Activate(begin, selfie);  // an earlier area has put it away
    playModuleController->NotifyOnObjectivesTouchAreaClicked();
    // Needs a bridge, so this method may run only after the scene tasks have set one up.
    playModuleController->Bridge()->StartCutsceneIfAny();
}

void PlayModuleState::HandleTakeSelfie() {
    if (!selfie->Take(VUVMainCamera::Instance()->Lens())) Game().ShowMessage("interface.GENERIC.SAVE_FAILED");
}

// --- The chapter is complete ---

void PlayModuleState::HandleMissionComplete() {
    vuvPlaythroughState->NotifyComplete();
    playHUDController->Deactivate();
    Game().QuestManager->CompleteCurrentQuest(args->VuvDefinition->ID);
    // Without a next chapter the story is at its end, and the flag is saved at once rather than
    // with the way out.
    if (!vuvPlaythroughState->GetNextChapter()) {
        Game().Profile().ShowSpireFireBugs = true;
        Game().SaveLocally();
    }
    // The first phases of the tutorial leave here, with neither a celebration nor the experience
    // added below.
    if (StoryTutorial::IsInFirstPhases(Game())) return FinishPlaythrough();
    CelebrateBehindFade();
    Game().Profile().OwedXP += args->ChapterDefinition->ExperienceReward;
}

void PlayModuleState::CelebrateBehindFade() {
    auto& fade = CreateController<FadeCanvasController>();
    // Runs once the fade covers the screen, so the player doesn't see the level's camera stop or
    // the celebration open. The fade is held by reference and destroys itself as the last step,
    // after fading out.
    const auto covered = Bind(this, [this, &fade] {
        VUVMainCamera::Instance()->SetRendering(false);
        OpenChapterCompleteController();
        fade.FadeOut(Bind<&FadeCanvasController::Destroy>(&fade));
    });
    fade.GetInitialiseAndActivateTasks({}, std::make_shared<FadeCanvasControllerArgs>())->Execute(Bind(&fade, [&fade, covered] {
        fade.FadeIn(covered);
    }));
}

void PlayModuleState::OpenChapterCompleteController() {
    chapterCompleteCanvasController->Activate({}, std::make_shared<ChapterCompleteCanvasControllerArgs>(vuvPlaythroughState, true));
}

// --- Play goes on ---

void PlayModuleState::RestartCurrentModule() {
    StoryTutorial::IsActive(Game()) ? RestartTutorialLevel() : RestartReloadScene();
}

// The state stays, and with it the tutorial's phase.
void PlayModuleState::RestartTutorialLevel() {
    // The callback is bound to this state, not to the HUD. When the scene is loaded it looks up
    // playHUDController anew and so finds the one created below, not the one destroyed here.
    playModuleController->Restart(Bind<&PlayModuleState::OnObjectivesTouchAreaClicked>(this));
    playHUDController->Destroy();
    playHUDController = &CreateController<VuvHudController>();
    playHUDController->GetInitialiseAndActivateTasks({}, selfie)->Execute();
    chapterCompleteCanvasController->Destroy();
    chapterCompleteCanvasController = &CreateController<ChapterCompleteCanvasController>();
    // Only initialised, unlike the HUD: it is activated when the mission is complete.
    chapterCompleteCanvasController->Initialise();
}

void PlayModuleState::RestartReloadScene() {
    playHUDController->Destroy();
    chapterCompleteCanvasController->Destroy();
    // The same arguments lead through a new activation, which starts a new playthrough; the
    // tutorial's restart keeps the current one.
    gameManager.SetNextState<PlayModuleState>(args);
    Game().InventoryManager->CleanupOnVUVFinish();
}

void PlayModuleState::HandleMoveToNextChapter() {
    // There must be a next chapter, as the result is used unchecked. The current music goes along
    // so that a track shared by both chapters plays on without a break.
    const VUVChapterDefinition& next = *vuvPlaythroughState->GetNextChapter();
    SetNextState<PlayModuleState>(
        std::make_shared<PlayModuleStateArgs>(*next.ParentDefinition, next, playModuleController->CurrentMusic()));
}

void PlayModuleState::HandleDeactivateListeners() {
    playHUDController->Deactivate();
}

// --- The story is left ---

void PlayModuleState::FinishPlaythrough() {
    // Relies on the profile having an entry for the story by now, which it may lack before the
    // first play.
    const bool isLitToday = Game().Profile().VUVData.Get(args->VuvDefinition->ID)->ReceivedReward;
    const bool lightWaits = WaysOut::TutorialLeadsToTheSpire(Game()) || (StoryTutorial::KnowsTheSpire(Game()) && !isLitToday);
    // The spire is reached only if the light waits, no chapter follows and the mission is
    // complete. After the second of three chapters, GetNextChapter finds the third and the way
    // leads to ToOlvane. After the third it does so too if the reward was received before and the
    // tutorial doesn't lead to the spire. ToOlvane cleans up by itself, so the cleanup below isn't
    // run twice.
    if (!lightWaits || vuvPlaythroughState->GetNextChapter() || !vuvPlaythroughState->MissionComplete) return ToOlvane();
    EndingCleanup();
    HandleSpireDistrict();
}

void PlayModuleState::HandleSpireDistrict() {
    WaysOut::ToSpireDistrict(gameManager, vuvPlaythroughState);
}

void PlayModuleState::ToOlvane() {
    EndingCleanup();
    WaysOut::ToOlvane(gameManager);
}

void PlayModuleState::EndingCleanup() {
    // Holds the bridge until the end of the method, even if the controller lets go of it during
    // the steps below.
    const std::shared_ptr<AbstractVuvBridge> bridge = playModuleController->Bridge()->shared_from_this();
    playModuleController->Bridge()->DestroyFirebugCollectibleController();
    // Trophies are judged before the playthrough is told of the quit and before the inventory is
    // cleaned up.
    Game().TrophyManager->CheckTrophyUnlocks(*vuvPlaythroughState);
    bridge->HandleReturnToOlvane();
    CleanupAudio();
    vuvPlaythroughState->NotifyQuit();
    playHUDController->Deactivate();
    Game().InventoryManager->CleanupOnVUVFinish();
}

// The same for one area of several.
void PlayModuleState::CutSceneTriggeredVUVEndingCleanup() {
    playModuleController->Bridge()->DestroyFirebugCollectibleController();
    Game().TrophyManager->CheckTrophyUnlocks(*vuvPlaythroughState);
    CleanupAudio();
    // The HUD loses only its listeners here and isn't deactivated, and the bridge isn't told of a
    // return, since another area follows.
    playHUDController->RemoveHudEventListeners();
    vuvPlaythroughState->NotifyQuit();
    Game().InventoryManager->CleanupOnVUVFinish();
}

void PlayModuleState::CleanupAudio() {
    constexpr float EFFECTS_FADE_TIME = 0.1f;  // seconds
    // Goes through the controller rather than the audio manager, so that its record of the current
    // track is cleared as well.
    playModuleController->StopMusic();
    gameManager.AudioManager->StopAllAudio(AudioChannelType::SFX, EFFECTS_FADE_TIME);
}

}  // namespace Game
