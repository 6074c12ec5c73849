#pragma once

#include <memory>
#include <string>

#include "engine/framework/game/AbstractGameManager.h"

namespace Engine {
class CommerceManager;
class OneTimeEventManager;
class PlatformCameraComponent;
enum class DebugType;
struct Product;
}  // namespace Engine

namespace Game {

namespace Home {
class CharacterPackages;
}
class DebugNotifications;
class GameDefinitions;
class InventoryManager;
class InventoryProductDefinitionManager;
class ProfileStickers;
class QuestManager;
struct RankDefinition;
class TrophyUnlockManager;
class TutorialManager;
class VornProfile;

// The game's own manager: every feature reaches the player's profile and the game's other managers through it.
class GameManager : public Engine::AbstractGameManager {
public:
    // For what has no controller to ask.
    static GameManager& Current() { return dynamic_cast<GameManager&>(AbstractGameManager::Current()); }
    inline static bool ForDevelopers = false;      // started with --developer on
    static bool IsActive(Engine::DebugType type);  // a kind of debug notices

    std::shared_ptr<Game::GameDefinitions> GameDefinitions;
    std::shared_ptr<Game::QuestManager> QuestManager;
    std::shared_ptr<TrophyUnlockManager> TrophyManager;
    std::shared_ptr<Game::InventoryManager> InventoryManager;
    std::shared_ptr<Game::InventoryProductDefinitionManager> InventoryProductDefinitionManager;
    std::shared_ptr<Engine::OneTimeEventManager> OneTimeEventManager;
    Platform::Ref<Game::ProfileStickers> ProfileStickers;
    Platform::Ref<Home::CharacterPackages> CharacterPackages;
    Platform::Ref<Engine::PlatformCameraComponent> PlatformCamera;
    std::shared_ptr<Game::DebugNotifications> DebugNotifications;
    Platform::Ref<Game::TutorialManager> TutorialManager;

    // Of who plays; throws when nobody does.
    VornProfile& Profile() const;
    // Whether the web service knows who plays by name. It may have lost them, or they have another password by now.
    bool HasAccount() const;
    std::shared_ptr<Engine::User> CreateUser(std::shared_ptr<Engine::UserDescriptor> descriptor) const override;

    // --- What the player has done: counted, and looked at for trophies ---
    void FireBugGamePlayed();
    void VideoWatched();
    void HandleSentPost();
    void QuestCompleted();
    void PersonalityQuizCompleted();
    void FactualQuizCompleted();

    // The product of each id, in order; none where there is no such product.
    using Products = std::vector<std::shared_ptr<Engine::Product>>;
    static Products GetRewards(const std::vector<std::string>& rewards, const Engine::CommerceManager& commerceManager);
    void RankUp(const RankDefinition& rankDefinition);
    void UpdateRewards(const std::string& reward) override;  // an outfit for a friend who was brought along
    void UnlockedGiftRewards();                              // the colours of an early installation

    // Both ask anew when forced.
    using Answer = Platform::Callback<void(bool)>;
    void CheckWebcamPermission(Answer webcamValid, bool forceCheck);
    void CheckInternetConnection(Answer internetValid, bool forceCheck);

    // A message with one button, above everything else. `onClose` comes when the player has pressed it.
    void ShowMessage(const std::string& textID, Platform::Callback<void()> onClose = {});

    void SaveLocally() override;
    void SaveRemotely();
    void Save() override;

    void OnCreated() override;
    void Initialize() override;
    std::shared_ptr<Engine::TaskChain> GetBootstrapTasks() override;
    void OnGameManagerInitialised() override;
    void RegisterUserChangeEvents() override;
    void OnGameStateEnded(Engine::AbstractGameState* state) override;
    std::shared_ptr<Engine::AppSettings> CreateAppSettings() override;
    void ParseGameConfig() override;
    void OnQuit() override;

    COMPONENT(GameManager, AbstractGameManager)

protected:
    Engine::ControllerType LoadingControllerType() const override;
    void DeactivateSplashScreen();  // the logos of the start
    void SetStartingState();        // whoever played last
    void ShowFault(const std::string& trace) override;
    void StartAgain();
    Engine::ControllerType RecoveryState(const Engine::ControllerType& failed) override;

private:
    bool toldOfFailedSave = false;
};

// Controllers of the game see the game's own manager.
inline GameManager& AsGameManager(Engine::AbstractGameManager& gameManager) {
    return static_cast<GameManager&>(gameManager);
}

}  // namespace Game
