#pragma once

#include "engine/framework/game/Screen.h"
#include "game/hud/OlvaneHudElements.h"

namespace Game {

class AccountLinkingController;
class ContentNavigationController;
class ExperienceRewardCanvasController;
class FirebugCollectableController;
class QuestCanvasController;
class QuestTimerCanvasController;
class ReplayTutorialCanvasController;
class SettingsCanvasController;
class TrophyUnlockedCanvasController;

// From which district the player comes, if any.
struct OlvaneHudControllerArgs : Engine::Args {
    OlvaneHudControllerArgs() = default;
    explicit OlvaneHudControllerArgs(std::string districtID) : ShowMapButton(true), DistrictID(std::move(districtID)) {}

    bool ShowMapButton = false;
    std::string DistrictID;
};

// What lies over the map: its areas' buttons, the quests of the day, and the screens that open there. An area is entered in three steps:
// the camera glides there, its popup opens, and Play leads on; closed, the camera glides back.
class OlvaneHudController : public Engine::Screen<OlvaneHudElements, OlvaneHudControllerArgs> {
public:
    OlvaneHudController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    // To an area, or back. The answer comes when the camera has arrived.
    using ZoomCallback = Platform::Callback<void(const std::string&)>;
    Platform::Event<const std::string&, bool, const ZoomCallback&> OnContentNavigation;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;

    void OnNextTutorialPhase(int tutorialPhase);  // below 0: no tutorial runs

    // For a canvas that has further buttons. The first two open a screen in place of this one, which comes back when that is closed.
    Platform::Event<> OnMapClicked;
    void HandleSettingsClicked();
    void HandleContentNavigation(const std::string& contentType);
    void HandleMyStoryClicked();
    void HandleMapClicked() { OnMapClicked.Raise(); }

private:
    template <class T>
    T& AddChildScreen(Engine::TaskChain& chain);
    void SetupUI() override;
    void ActivateUI() override;
    void LinkScreens();
    void TurnOffUI() { SetUIActive(false); }
    void TurnOnUI() { SetUIActive(true); }
    void SetUIActive(bool active);
    void SetupCalls();
    void Invite();  // a guest to an account, others to their friends
    void OpenRegistration();
    void RecruitFriendClicked();
    void ReplayTutorialButtonClicked();
    void ParentButtonClicked();
    void CloseParentLinkingPanel();
    void SetCTAButtonState(bool state);
    void RewardOwedXp();

    // --- Areas ---
    void ButtonCallack(const std::string& contentType);
    void OnZoomFinished(const std::string& contentType);
    void FinishContentNavigation();

    // --- Quests ---
    void SetupQuestNodes();
    void PlaceQuest(const std::shared_ptr<Quest>& quest, std::vector<Platform::Ref<Platform::Object>>& freeNodes);
    void QuestButtonClicked(const std::shared_ptr<Quest>& quest);
    void SelectQuest(const std::shared_ptr<Quest>& quest);
    void TellOfTomorrow(bool active);

    // --- New trophies come before the rest ---
    bool TrophiesWait() const;
    void ActivateRewardCrystal();
    void HandleTrophiesSeen();
    void ShowGifts();

    void ActivateScreen(AbstractController& screen);
    void OpenInstead(AbstractController& screen, Engine::Data activationData = {});
    void HandleInsteadClosed(AbstractController* screen);
    GameManager& Game() const;

    Platform::Ref<FirebugCollectableController> collectableFirebugController;
    Platform::Ref<ContentNavigationController> contentNavigationController;
    Platform::Ref<SettingsCanvasController> settingsController;
    Platform::Ref<QuestCanvasController> questCanvasControl;
    Platform::Ref<QuestTimerCanvasController> questTimerController;
    Platform::Ref<ExperienceRewardCanvasController> experienceRewardControl;
    Platform::Ref<ReplayTutorialCanvasController> replayTutorialController;
    Platform::Ref<TrophyUnlockedCanvasController> trophyUnockController;
    Platform::Ref<AccountLinkingController> accountLinkingController;
    bool zoomIn = true;  // where the next move of the camera leads
    bool isAnimating = false;
    bool giftsWait = false;  // trophies and bags that the player comes home with
};

}  // namespace Game
