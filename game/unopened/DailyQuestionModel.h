#pragma once

#include "game/data/definitions/DailyQuestionDefinition.h"

namespace Game {

class GameManager;

// One daily question, put to the current player.
class DailyQuestionModel {
public:
    DailyQuestionModel(GameManager& gameManager, const DailyQuestionDefinition& definition)
        : Definition(definition), gameManager(gameManager) {}

    const DailyQuestionDefinition& Definition;

    const std::string& ID() const { return Definition.ID; }
    const Question& GetQuestion() const { return Definition.TheQuestion; }
    void SelectAnswer() const;  // whichever it is: the next question's turn comes

private:
    GameManager& gameManager;
};

}  // namespace Game
