#pragma once

#include <memory>

#include "engine/framework/utils/Data.h"
#include "game/data/quests/Quest.h"

// What states are handed by other rooms, which know no more of them than this and their names.
namespace Game {

// DezodState: the quest whose ContentID is the level to play.
struct DezodStateArgs : Engine::Args {
    explicit DezodStateArgs(std::shared_ptr<Quest> questCanvasArgs) : QuestData(std::move(questCanvasArgs)) {}
    std::shared_ptr<Quest> QuestData;
};

}  // namespace Game
