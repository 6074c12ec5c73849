/*
 * Connects a story level to the running game: it keeps the player's progress, counts orbs, sends
 * analytics and gives rewards. Init prepares the scene from the playthrough state, hiding or
 * finishing what was reached before. While the level is played, the handlers write objectives and
 * orbs into that same state and save it. At an area's end the state is merged into the profile,
 * and then either the next scene is announced or the chapter is completed.
 */
#include "game/level/runtime/OlvaneVuvBridge.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/analytics/FaithMetrics.h"
#include "game/characters/Avatars.h"
#include "game/characters/CharacterVisuals.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/ContentTasks.h"
#include "game/data/tasks/NotificationTasks.h"
#include "game/level/actions/InteractableObjectsTSA.h"
#include "game/level/fixtures/gifts/InteractableObject.h"
#include "game/level/goals/Objective.h"
#include "game/level/pickups/Collectable.h"
#include "game/level/pickups/Pickup.h"
#include "game/level/runtime/ActivateSceneObject.h"
#include "game/level/runtime/StoryTutorial.h"
#include "game/level/runtime/VUVAudioManager.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/OrbPickupCanvasController.h"
#include "game/level/telling/AsksFor.h"
#include "game/manager/GameManager.h"
#include "game/rewards/FirebugCollectableController.h"
#include "game/rewards/VUVFirebugCounter.h"
#include "platform/core/Numbers.h"
#include "platform/scene/Scenes.h"

using namespace Engine;
using namespace Engine::AnalyticEvents;
using Engine::AnalyticsHelper::AnalyticEvent;
using Platform::Bind;
using Platform::Scenes;

namespace Game {
namespace {

// Timers go by the name of the event that began them, so BeginTimer must have been called with the
// same name.
std::string SecondsSince(const char* timer) {
    return Platform::NumberText(AnalyticsClient::Instance().GetElapsedTime(timer));
}
std::string YesOrNo(bool value) {
    return value ? "True" : "False";
}

}  // namespace

// Passing true to the base makes HasOlvane answer yes. The game manager is held by reference and
// has to outlive the bridge, while the playthrough is shared.
OlvaneVuvBridge::OlvaneVuvBridge(Game::GameManager& gameManager, std::shared_ptr<VUVPlaythroughState> playthrough)
    : AbstractVuvBridge(true), gameManager(gameManager), playthroughState(std::move(playthrough)) {}

// --- The scene begins ---

void OlvaneVuvBridge::Init() {
    VUVManager& level = *VUVManager::Instance();
    // Has to be set before the base's Init, which ends in HandleAreaStart, where the orb count is
    // written to this canvas.
    orbPickupCanvasController = level.OrbPickupCanvas;
    SetupFirebugs();
    AbstractVuvBridge::Init();
    // Follows the base's Init, so listeners are attached before things reached earlier are
    // switched off.
    SetupPersistentCollectables();
    VUVAudioManager::Instance().SetAudioManager(gameManager.AudioManager.Get());
    // The sounds are tied to the level's camera until Destroy resets the group.
    gameManager.AudioManager->AudioGroup->Follow(VUVMainCamera::Instance()->Owner());
}

void OlvaneVuvBridge::SetupFirebugs() {
    auto& firebugs = AbstractController::CreateController<FirebugCollectableController>(gameManager, nullptr);
    // The controller is known both to the bridge, which ends it, and to the level's manager. The
    // counter on the screen gets it in the callback handed to Execute.
    firebugCollectableController = &firebugs;
    VUVManager::Instance()->FirebugCollectableController = &firebugs;
    firebugs.GetInitialiseAndActivateTasks({}, false)->Execute(
        Bind(&firebugs, [&firebugs] { VUVManager::Instance()->FirebugCounterDisplay->SetCollector(firebugs); }));
}

// What the player has reached before is not there again, unless something follows from it: doors have to be opened each time, and lambs
// called.
void OlvaneVuvBridge::SetupPersistentCollectables() {
    // An orb without an entry and one whose entry is false both count as not collected.
    const auto collected = [&](const std::string& orb) {
        const bool* flag = playthroughState->OrbsCollected.Find(orb);
        return flag && *flag;
    };
    for (auto* item : Scenes::Get().FindAll<Collectable>()) item->Owner().SetActive(!collected(item->id));
    for (auto* objective : Scenes::Get().FindAll<Objective>()) {
        const auto* pickup = objective->Owner().Get<Pickup>();
        // A pickup with listeners on its taken event stays active even when its objective has been
        // reached.
        const bool opensTheWay = pickup && !pickup->taken.Empty();
        objective->Owner().SetActive(opensTheWay || !IsReached(objective->objectiveIndex));
    }
    for (auto* gift : Scenes::Get().FindAll<InteractableObjectsTSA>()) {
        const auto& thing = gift->interactableObject;
        // Left as they are: gifts without an objective, those whose done event has listeners, and
        // those not reached yet. The others lose their button and show themselves as done.
        if (!thing || thing->objective.empty() || !thing->done.Empty() || !IsReached(thing->index)) continue;
        gift->ManualButtonDisable = true;
        thing->ShowDone();
    }
    SilenceRequests();
}

bool OlvaneVuvBridge::IsReached(int objective) const {
    const std::vector<bool>& reached = playthroughState->Objective;
    // Indices outside the list count as not reached. With three entries, objective 3 is still open
    // and is not read past the end.
    return objective >= 0 && objective < static_cast<int>(reached.size()) && reached[objective];
}

// Switches off the lines whose objectives are all reached. It runs when the scene is set up and
// again after each objective that counts, and it never switches a line back on. A line with an
// empty list is switched off too, as all_of is true for no elements.
void OlvaneVuvBridge::SilenceRequests() {
    for (auto* line : Scenes::Get().FindAll<AsksFor>())
        if (std::all_of(line->objectives.begin(), line->objectives.end(), [this](int index) { return IsReached(index); }))
            line->Owner().SetActive(false);
}

Platform::Object& OlvaneVuvBridge::CreatePlayerAvatar() {
    Platform::Object& avatar = InstantiateAvatar(!Home::IsGirl(*gameManager.User));
    avatar.Get<Home::CharacterVisuals>()->SetFromClothingData(gameManager.User->Clothes);
    return avatar;
}

void OlvaneVuvBridge::HandleAreaStart(const std::string& areaName) {
    const std::string& story = playthroughState->Definition->ID;
    // Begins with the orbs collected so far, so that later pickups count on from there.
    orbPickupCanvasController->SetNumber(playthroughState->NumOrbsCollected());
    AnalyticEvent(VUV_CHAPTER_START, {{VUV_PROPERTY_ID, story}, {VUV_CHAPTER_NAME, areaName}});
    // HandleMissionComplete reads this timer for the time taken. A new area begins it anew.
    AnalyticsClient::Instance().BeginTimer(VUV_CHAPTER_START);
    AnalyticEvent(VUV_AREA_START, {{story, areaName}});
}

void OlvaneVuvBridge::HandleLoadingScreenFadeComplete() {
    // Each of them is told, but only those set to LoadingComplete switch anything on.
    for (auto* waiting : Scenes::Get().FindAll<ActivateSceneObject>()) waiting->HandleLoadingComplete();
}

// --- The player reaches something ---

void OlvaneVuvBridge::HandleObjectiveTriggerActivated(const std::string& objective, int index) {
    // Only the chapter's required objectives count: with a requiredCount of 3 these are 0 to 2.
    // Triggers without a name are ignored.
    if (objective.empty() || index < 0 || index >= playthroughState->ChapterDefinition->Objective.requiredCount) return;
    std::vector<bool>& reached = playthroughState->Objective;
    // With two entries and index 3 the list grows to four; the new entry 2 stays false.
    if (index >= static_cast<int>(reached.size())) reached.resize(index + 1);  // the chapter has grown since it was played
    reached[index] = true;
    // Needs the flag set just before, since it asks IsReached.
    SilenceRequests();
    Save();
}

void OlvaneVuvBridge::HandleCollectedItem(const std::string& id) {
    playthroughState->OrbsCollected[id] = true;
    orbPickupCanvasController->OrbCollected();
    // Saved with each orb, so leaving the level early does not lose it.
    Save();
}

void OlvaneVuvBridge::HandleProgressEvent(int index) {
    AnalyticEvent(VUV_PROGRESS_TRACKER_REACHED, {{VUV_PROPERTY_ID, CurrentScene}, {VUV_PROGRESS_TRACKER_INDEX, std::to_string(index)}});
}

void OlvaneVuvBridge::HandleCutsceneStarted(const std::string& cutscene) {
    AnalyticEvent(VUV_CUTSCENE_START, {{VUV_CUTSCENE_NAME, cutscene}});
    AnalyticsClient::Instance().BeginTimer(VUV_CUTSCENE_START);
}

void OlvaneVuvBridge::HandleCutsceneComplete(const std::string& cutscene) {
    AnalyticEvent(VUV_CUTSCENE_END, {{VUV_CUTSCENE_NAME, cutscene}, {TIME_TAKEN, SecondsSince(VUV_CUTSCENE_START)}});
}

void OlvaneVuvBridge::Save() {
    gameManager.SaveLocally();
}

// --- The area ends ---

// Its listeners may replace this bridge.
void OlvaneVuvBridge::HandleAreaComplete(const std::string& requestedNextScene) {
    // An area ends once. Later reports, also those from EndSession, stop here, so nothing is
    // merged or rewarded twice.
    if (std::exchange(areaEnded, true)) return;
    // Keeps the bridge alive to the end of this method if a listener lets go of it.
    const auto keep = shared_from_this();
    // A copy, because the argument is a reference and its owner may vanish while the area is being
    // ended.
    const std::string nextScene = requestedNextScene;
    AbstractVuvBridge::HandleAreaComplete(nextScene);
    const VUVState* story = gameManager.Profile().VUVData.Get(playthroughState->Definition->ID);
    // The merge comes before HandleMissionComplete, so that its save and its look at the rewards
    // find the new progress in the profile.
    story->GetChapter(playthroughState->ChapterDefinition->Id())->Merge(*playthroughState);
    DestroyFirebugCollectibleController();
    // An empty name means that no scene follows. AreaComplete is not raised then; MissionComplete
    // is raised instead.
    if (nextScene.empty()) return HandleMissionComplete();
    AreaComplete.Raise(nextScene);
}

void OlvaneVuvBridge::HandleMissionComplete() {
    const VUVDefinition& story = *playthroughState->Definition;
    // Asked once, before anything is announced, as the listeners may move the tutorial on. The
    // event and the rewards below thus rest on the same answer.
    const bool inFirstTutorialPhases = StoryTutorial::IsInFirstPhases(gameManager);

    AnalyticEvent(VUV_SCREEN, {{VUV_COMPLETE, story.ID}});
    AnalyticEvent(VUV_CHAPTER_COMPLETE, {{VUV_PROPERTY_ID, story.ID},
                                         {VUV_CHAPTER_NAME, playthroughState->ChapterDefinition->Id()},
                                         {ORBS_COUNT, YesOrNo(playthroughState->HasOrbsStar())},
                                         {STORY_OBJECTIVE, YesOrNo(playthroughState->HasObjectivesStar())},
                                         {TIME_TAKEN, SecondsSince(VUV_CHAPTER_START)}});
    std::make_shared<SendParentDashboardEventTask>("Vuv", story.Name.Value())->Execute();
    if (inFirstTutorialPhases) GlobalEventSystem::Get().HandleEvent(VUV_CHAPTER_COMPLETE_EVENT);
    MissionComplete.Raise();
    // During the first tutorial phases no rewards are given here.
    if (!inFirstTutorialPhases) GiveRewards();
    Save();
}

// After a story's last chapter.
void OlvaneVuvBridge::GiveRewards() {
    const VUVDefinition& story = *playthroughState->Definition;
    // Nothing is given if the story's reward was received before, if another chapter follows, or
    // if the mission is not complete.
    if (gameManager.Profile().VUVData.Get(story.ID)->ReceivedReward || playthroughState->GetNextChapter() ||
        !playthroughState->MissionComplete)
        return;
    const Products rewards = GetRewards(story.Rewards);
    // Empty if the story has no rewards or the player owns them all; then no purchase is started.
    if (rewards.empty()) return;
    std::make_shared<BuyProductsTask>(rewards)->Execute([](const Products& bought) {
        // Each product that was bought gets a notification of its own.
        for (const auto& product : bought) std::make_shared<AddNotificationTask>(Notification(*product))->Execute();
    });
}

OlvaneVuvBridge::Products OlvaneVuvBridge::GetRewards(const std::vector<std::string>& rewards) const {
    Products missing = gameManager.CommerceManager->GetProducts(rewards);
    // What the inventory already has is taken out: of rewards A and B, with A owned, only B is
    // left.
    std::erase_if(missing, [&](const auto& product) { return gameManager.User->Inventory.GetItemByID(product->ID) != nullptr; });
    return missing;
}

// --- Its end ---

void OlvaneVuvBridge::DestroyFirebugCollectibleController() {
    // Called at the area's end and from Destroy. The check covers a bridge that ends before
    // SetupFirebugs has run.
    if (firebugCollectableController) firebugCollectableController->Destroy();
}

void OlvaneVuvBridge::Destroy() {
    DestroyFirebugCollectibleController();
    gameManager.AudioManager->AudioGroup->Reset();  // else it would go with the level's camera
    // Comes last, as it unregisters the bridge and marks it as gone.
    AbstractVuvBridge::Destroy();
}

}  // namespace Game
