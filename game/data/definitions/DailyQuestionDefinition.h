#pragma once

#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/QuizDefinitions.h"

namespace Game {

// A question about the player, with four answers, all of them right.
class DailyQuestionDefinition : public AbstractContentItemDefinition {
public:
    using AbstractContentItemDefinition::AbstractContentItemDefinition;

    Question TheQuestion{"Question", {{"Answer_1", true}, {"Answer_2", true}, {"Answer_3", true}, {"Answer_4", true}}, 0};

    std::string ContentType() const override { return ContentDefines::ContentType::DAILY_QUESTION; }
};

}  // namespace Game
