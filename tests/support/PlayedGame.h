#pragma once

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "support/TinyGame.h"

// The game's own manager, without its screens.
class TestGameManager : public Game::GameManager {
public:
    Engine::ControllerType first;
    std::vector<std::string> faults;

    void OnGameManagerInitialised() override {
        SetNextState(first);
        AbstractGameManager::OnGameManagerInitialised();
    }

    COMPONENT(TestGameManager, GameManager)

protected:
    Engine::ControllerType LoadingControllerType() const override { return Engine::ControllerType::Of<TinyLoadingController>(); }
    void ShowFault(const std::string& trace) override { faults.push_back(trace); }
};

// The real game with all of its content, and a new player in it.
class PlayedGame : public TinyWorld {
protected:
    class EmptyState : public Engine::AbstractGameState {
    public:
        using AbstractGameState::AbstractGameState;
    };

    explicit PlayedGame(Platform::Display display = Platform::Display::None);
    ~PlayedGame() override;

    // Through the whole start, into an empty state.
    void Start();

    // Who plays from now on, with what everybody owns. `descriptor` none: a new player, who has been shown round.
    Game::VornProfile& Play(std::shared_ptr<Engine::UserDescriptor> descriptor = {});
    void FillWallet(int firebugs);  // with just so many

    Platform::Ref<TestGameManager> manager;
};
