#include "game/quiz/DailyQuestionState.h"

#include "engine/framework/tasks/LoadSceneTask.h"
#include "game/data/definitions/ContentDefines.h"

namespace Game {

REGISTER_GAME_STATE(DailyQuestionState)

// The scene that one comes from ends here: a story would go on behind the question, with its own controls before it.
std::shared_ptr<Engine::TaskChain> DailyQuestionState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = std::make_shared<Engine::TaskChain>(this);
    chain->Add(std::make_shared<Engine::LoadSceneTask>(ContentDefines::SceneNames::OLVANE_MAP));
    chain->Add(ScreenState::GetInitialisationTasks(std::move(initData)));
    return chain;
}

}  // namespace Game
