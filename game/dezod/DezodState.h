#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "game/data/EntryArgs.h"

namespace Game {
class DezodTutorialData;
}

namespace Game::Dezod {

class DezodGameController;

// One level of the House of Lights. Who wins is paid here, before the card that says so can be closed with the game.
class DezodState : public Engine::AbstractGameState {
public:
    // What its screens ask for.
    static constexpr Engine::NamedEvent WON{"won"};  // once a game
    static constexpr Engine::NamedEvent RESTART{"restart"};
    static constexpr Engine::NamedEvent NEXT_TUTORIAL{"NextTutorial"};
    static constexpr Engine::NamedEvent<DezodReturnState> RETURN_TO_OLVANE{"ReturnToOlvane"};

    DezodState(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    static std::string LevelName;  // of the level that is played, or was last
    // Tells an event of this level.
    static void Report(const std::string& event);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    void Restart();
    void HandleTutorialLevelComplete() { Restart(); }  // the profile knows that it is another level
    void BackToDistrict(DezodReturnState result);
    void PayForWin();

    std::shared_ptr<DezodStateArgs> args;
    Platform::Ref<DezodGameController> dezodGameController;
    const DezodTutorialData& dezodTutorialData;
    bool left = false;
};

}  // namespace Game::Dezod
