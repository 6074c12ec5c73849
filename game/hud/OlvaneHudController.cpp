#include "game/hud/OlvaneHudController.h"

#include "engine/framework/game/AbstractGameState.h"
#include "engine/services/config/Properties.h"
#include "game/data/EntryArgs.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/home/trophies/TrophyUnlockManager.h"
#include "game/home/trophies/TrophyUnlockedCanvasController.h"
#include "game/hud/ContentNavigationController.h"
#include "game/hud/ExperienceRewardCanvasController.h"
#include "game/hud/QuestCanvasController.h"
#include "game/hud/QuestTimerCanvasController.h"
#include "game/hud/RankedUpController.h"
#include "game/hud/ReplayTutorialCanvasController.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/players/account/AccountLinkingController.h"
#include "game/rewards/FirebugCollectableController.h"
#include "game/settings/SettingsCanvasController.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/core/Random.h"

namespace Game::UICanvasNames {
const Engine::AssetID OlvaneHudCanvas = "Prefabs/UI/Canvas/OlvaneHudCanvas";
}

using Platform::Bind;

namespace Game {

OlvaneHudController::OlvaneHudController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::OlvaneHudCanvas) {}

GameManager& OlvaneHudController::Game() const {
    return AsGameManager(gameManager);
}

// --- Life ---

// Without one of them the city is still there.
template <class T>
T& OlvaneHudController::AddChildScreen(Engine::TaskChain& chain) {
    T& screen = CreateController<T>();
    chain.Add(screen.GetInitialisationTasks(), false);
    return screen;
}

std::shared_ptr<Engine::TaskChain> OlvaneHudController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    collectableFirebugController = &AddChildScreen<FirebugCollectableController>(*chain);
    contentNavigationController = &AddChildScreen<ContentNavigationController>(*chain);
    settingsController = &AddChildScreen<SettingsCanvasController>(*chain);
    questCanvasControl = &AddChildScreen<QuestCanvasController>(*chain);
    questTimerController = &AddChildScreen<QuestTimerCanvasController>(*chain);
    experienceRewardControl = &AddChildScreen<ExperienceRewardCanvasController>(*chain);
    replayTutorialController = &AddChildScreen<ReplayTutorialCanvasController>(*chain);
    trophyUnockController = &AddChildScreen<TrophyUnlockedCanvasController>(*chain);
    accountLinkingController = &AddChildScreen<AccountLinkingController>(*chain);
    return chain;
}

void OlvaneHudController::SetupUI() {
    elements->Owner().Get<RefreshQuests>()->Setup(Game());
    for (const auto& area : elements->ContentButtons) {
        if (area->contentType == "Register") area->Owner().SetActive(Engine::Properties::Get().HasWebService());  // accounts live there
        area->OnButtonPress += Bind<&OlvaneHudController::ButtonCallack>(this);
        settingsController->OnToggleDescription += Bind<&ContentButton::ToggleDescripion>(area.Get());
    }
    settingsController->OnToggleDescription += Bind<&OlvaneHudElements::ToggleReplayTutorial>(elements.Get());
    SetupQuestNodes();
    AddEventListener(ContentNavigationController::REGISTER, Bind<&OlvaneHudController::OpenRegistration>(this));
    AddEventListener(ContentNavigationController::RECRUIT, Bind<&OlvaneHudController::RecruitFriendClicked>(this));
}

std::shared_ptr<Engine::TaskChain> OlvaneHudController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->Add(collectableFirebugController->GetActivationTasks(), false);
    chain->Add(settingsController->GetActivationTasks(), false);
    chain->AddFunctionCallTask([this] { giftsWait = true; });
    return chain;
}

void OlvaneHudController::ActivateUI() {
    AddButtonListener(elements->CTAButton, [this] { Invite(); });
    AddButtonListener(elements->CTAReplayTutorial, [this] { ReplayTutorialButtonClicked(); });
    AddButtonListener(elements->CTAParentLink, [this] { ParentButtonClicked(); });
    gameManager.UserRegistered += Bind<&OlvaneHudController::SetupCalls>(this);
    SetupCalls();
    LinkScreens();
    TellOfTomorrow(!Game().TutorialManager->CurrentTutorial());
}

void OlvaneHudController::SetupCalls() {
    const bool registered = Game().HasAccount();
    elements->regsterRewardImage->SetActive(!registered);
    elements->outfitsDisplay->UpdateRewardImages(*gameManager.User);
    elements->CTAParentLink->Owner().SetActive(registered);
    SetCTAButtonState(elements->nodeContainer->Active());  // an account may come while all of it is hidden
}

void OlvaneHudController::Invite() {
    Game().HasAccount() ? RecruitFriendClicked() : OpenRegistration();
}

void OlvaneHudController::OpenRegistration() {
    WaysOut::To(Game(), "RegisterState");
}

void OlvaneHudController::RecruitFriendClicked() {
    WaysOut::To(Game(), "RecruitState");
}

void OlvaneHudController::LinkScreens() {
    const auto turnOff = Bind<&OlvaneHudController::TurnOffUI>(this);
    const auto turnOn = Bind<&OlvaneHudController::TurnOnUI>(this);
    experienceRewardControl->OnAnimatingCacheStarted += turnOff;
    experienceRewardControl->OnAnimatingCacheFinished += turnOn;
    trophyUnockController->OnAnimatingCrystalStarted += turnOff;
    trophyUnockController->OnAnimatingCrystalFinished += turnOn;
    gameManager.User->Wallet.OnCurrencyAmountChanged += Bind<&ExperienceRewardCanvasController::RefreshUI>(experienceRewardControl.Get());
    questCanvasControl->OnPlayClicked += Bind<&OlvaneHudController::SelectQuest>(this);
    accountLinkingController->OnBack += Bind<&OlvaneHudController::CloseParentLinkingPanel>(this);
    accountLinkingController->OnClose += Bind<&OlvaneHudController::CloseParentLinkingPanel>(this);

    auto& nextPhase = Game().TutorialManager->OnNextTutorialPhase;
    nextPhase += Bind<&FirebugCollectableController::OnNextTutorialPhase>(collectableFirebugController.Get());
    nextPhase += Bind<&OlvaneHudController::OnNextTutorialPhase>(this);
    nextPhase += Bind<&ExperienceRewardCanvasController::OnNextTutorialPhase>(experienceRewardControl.Get());
    nextPhase += Bind<&SettingsCanvasController::OnNextTutorialPhase>(settingsController.Get());
    Game().QuestManager->RefreshCallback += Bind<&OlvaneHudController::SetupQuestNodes>(this);
    Game().QuestManager->RefreshCallback += Bind(this, [this] {
        questCanvasControl->Deactivate();  // it asks for yesterday's task
        TellOfTomorrow(false);
        if (experienceRewardControl->IsActive) experienceRewardControl->CheckCacheStatus();  // else when it comes back
    });
}

void OlvaneHudController::ReplayTutorialButtonClicked() {
    ActivateScreen(*replayTutorialController);
}

void OlvaneHudController::ParentButtonClicked() {
    ActivateScreen(*accountLinkingController);
}

void OlvaneHudController::CloseParentLinkingPanel() {
    accountLinkingController->Deactivate();
}

void OlvaneHudController::ActivateScreen(AbstractController& screen) {
    if (!screen.IsActive) screen.GetActivationTasks()->Execute();
}

// --- In its place ---

void OlvaneHudController::HandleSettingsClicked() {
    OpenInstead(*settingsController);
}

void OlvaneHudController::HandleContentNavigation(const std::string& contentType) {
    OpenInstead(*contentNavigationController, std::make_shared<ContentNavigaionArgs>(contentType));
}

void OlvaneHudController::HandleMyStoryClicked() {
    WaysOut::To(Game(), "VaZuridIVEState", std::make_shared<VaZuridIVEArgs>(StoryHUBDestination::CreatePrayer));
}

void OlvaneHudController::OpenInstead(AbstractController& screen, Engine::Data activationData) {
    SetRootTransformActive(false);
    screen.Deactivated += Bind<&OlvaneHudController::HandleInsteadClosed>(this);
    screen.GetActivationTasks(std::move(activationData))->Execute({}, Bind(this, [this, &screen](const Engine::Data&) {
                                                                      HandleInsteadClosed(&screen);
                                                                  }));
}

void OlvaneHudController::HandleInsteadClosed(AbstractController* screen) {
    screen->Deactivated -= Bind<&OlvaneHudController::HandleInsteadClosed>(this);
    SetRootTransformActive(true);
}

// --- What is shown ---

void OlvaneHudController::SetUIActive(bool active) {
    settingsController->SetUIActive(active);
    elements->SetUIActive(active, false);
    SetCTAButtonState(active);
    collectableFirebugController->ShowUI(active);
    TellOfTomorrow(active);
}

void OlvaneHudController::SetCTAButtonState(bool state) {
    const bool outfitsLeft = gameManager.User->RecruitFriendRewards.UnlockedOutfits.size() < Engine::RecruitRewards::REWARD_OUTFITS.size();
    elements->CTAButton->Owner().SetActive(state && outfitsLeft && Engine::Properties::Get().HasWebService());
}

void OlvaneHudController::OnNextTutorialPhase(int tutorialPhase) {
    static const std::map<int, std::vector<std::string>> LIT = {
        {2, {"Vuv"}}, {6, {"Dezod"}}, {7, {"Profile"}}, {8, {"Prompt", "Video", "CommunityHub", "Quiz", "Shop"}}};
    const bool show = tutorialPhase < 0;
    elements->SetUIActive(show, true);
    SetCTAButtonState(show);
    if (const auto lit = LIT.find(tutorialPhase); lit != LIT.end())
        for (const auto& area : elements->ContentButtons)
            if (std::ranges::count(lit->second, area->contentType) > 0) area->SetGlowActive(true);
    if (show) ActivateRewardCrystal();
}

// What activities left to be paid.
void OlvaneHudController::RewardOwedXp() {
    VornProfile& profile = Game().Profile();
    if (const int owed = std::exchange(profile.OwedXP, 0); owed > 0) profile.RankData.AddXP(owed);
}

void OlvaneHudController::GameUpdate(float dt) {
    RewardOwedXp();
    if (std::exchange(giftsWait, false)) ShowGifts();
    Screen::GameUpdate(dt);
}

// Under the celebration of a new rank nobody would see or hear the gifts come.
void OlvaneHudController::ShowGifts() {
    if (!IsActive) return;  // the map ends; they come again
    for (AbstractController* screen : gameManager.CurrentGameState->ActiveChildren())
        if (dynamic_cast<RankedUpController*>(screen)) {
            screen->Deactivated += Bind<&OlvaneHudController::ShowGifts>(this);
            return;
        }
    if (TrophiesWait())
        ActivateRewardCrystal();
    else
        ActivateScreen(*experienceRewardControl);
}

// --- Areas ---

void OlvaneHudController::ButtonCallack(const std::string& contentType) {
    if (OnContentNavigation.Empty() || isAnimating) return;
    isAnimating = true;
    OnContentNavigation.Raise(contentType, std::exchange(zoomIn, !zoomIn), Bind<&OlvaneHudController::OnZoomFinished>(this));
    experienceRewardControl->Deactivate();
    TurnOffUI();
}

void OlvaneHudController::OnZoomFinished(const std::string& contentType) {
    const auto finish = Bind<&OlvaneHudController::FinishContentNavigation>(this);
    isAnimating = false;
    if (!zoomIn) {
        contentNavigationController->OnContentFinished += finish;
        for (const auto& area : elements->ContentButtons) area->SetGlowActive(false);
        // Without the popup, straight to the place.
        const auto goOn = Bind(this, [this, contentType](const Engine::Data&) {
            if (!ContentDefines::HandleMoveToContentType(Game(), contentType)) FinishContentNavigation();
        });
        contentNavigationController->GetActivationTasks(std::make_shared<ContentNavigaionArgs>(contentType))->Execute({}, goOn);
    } else {
        contentNavigationController->OnContentFinished -= finish;
        TurnOnUI();
        for (const auto& area : elements->ContentButtons) area->SetGlowActive(area->IsDescriptionActive());
        ActivateScreen(*experienceRewardControl);
    }
}

void OlvaneHudController::FinishContentNavigation() {
    isAnimating = true;
    OnContentNavigation.Raise("", std::exchange(zoomIn, !zoomIn), Bind<&OlvaneHudController::OnZoomFinished>(this));
    contentNavigationController->Deactivate();
}

// --- Quests ---

// An index counts among the places that were free at that quest's turn: the same quests come to the same places.
void OlvaneHudController::SetupQuestNodes() {
    for (const auto& node : elements->nodePositions)
        if (!node->Children().empty()) node->Children().front()->Destroy();
    auto freeNodes = elements->nodePositions;
    for (const auto& quest : Game().QuestManager->GetActiveQuests())
        if (!freeNodes.empty()) PlaceQuest(quest, freeNodes);
}

void OlvaneHudController::PlaceQuest(const std::shared_ptr<Quest>& quest, std::vector<Platform::Ref<Platform::Object>>& freeNodes) {
    const int count = static_cast<int>(freeNodes.size());
    if (quest->NodeIndex < 0 || quest->NodeIndex >= count) quest->NodeIndex = Platform::Random::Get().Index(count);
    const auto place = freeNodes.begin() + quest->NodeIndex;
    Platform::Object& node = InstantiateObject(elements->questButton->Owner());
    node.SetActive(true);
    node.Get<MapNodeButton>()->Setup(Bind<&OlvaneHudController::QuestButtonClicked>(this), quest, **place,
                                     Bind<&ExperienceRewardCanvasController::DailyQuestReward>(experienceRewardControl.Get()));
    freeNodes.erase(place);
}

void OlvaneHudController::QuestButtonClicked(const std::shared_ptr<Quest>& quest) {
    if (questCanvasControl->IsActive) return;
    // Without the villager's words, straight to the task.
    const auto goOn = Bind(this, [this, quest](const Engine::Data&) { SelectQuest(quest); });
    questCanvasControl->GetActivationTasks(quest)->Execute({}, goOn);
}

void OlvaneHudController::SelectQuest(const std::shared_ptr<Quest>& quest) {
    if (!ContentDefines::HandleMoveToContentType(Game(), quest->ContentType, quest->ContentID)) questCanvasControl->Deactivate();
}

// Once today's quests are done and paid.
void OlvaneHudController::TellOfTomorrow(bool active) {
    const auto isOpen = [](const auto& quest) { return !quest->QuestComplete || quest->NeedToGiveReward; };
    const auto& quests = Game().QuestManager->GetActiveQuests();
    if (active && !quests.empty() && std::ranges::none_of(quests, isOpen))
        ActivateScreen(*questTimerController);
    else
        questTimerController->Deactivate();
}

// --- Trophies ---

bool OlvaneHudController::TrophiesWait() const {
    return Game().TrophyManager->ShowTrophyAwardScreen() && !Game().TutorialManager->CurrentTutorial();
}

void OlvaneHudController::ActivateRewardCrystal() {
    if (!TrophiesWait()) return;
    experienceRewardControl->Deactivate();
    trophyUnockController->Deactivated += Bind<&OlvaneHudController::HandleTrophiesSeen>(this);
    trophyUnockController->GetActivationTasks(Game().TrophyManager->GetRecentlyAwardedTrophies())
        ->Execute({}, Bind<&OlvaneHudController::HandleTrophiesSeen>(this));  // whatever goes wrong there, the caches still come
}

void OlvaneHudController::HandleTrophiesSeen() {
    trophyUnockController->Deactivated -= Bind<&OlvaneHudController::HandleTrophiesSeen>(this);
    if (!IsActive) return;  // the map ends; they come again
    Game().TrophyManager->ClearRecentlyAwardedTrophies();
    Game().Save();
    ActivateScreen(*experienceRewardControl);
}

}  // namespace Game
