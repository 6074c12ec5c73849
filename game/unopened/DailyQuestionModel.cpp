/*
 * Records in the current player's profile that the daily question has been answered.
 */
#include "game/unopened/DailyQuestionModel.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

namespace Game {

void DailyQuestionModel::SelectAnswer() const {
    gameManager.Profile().DailyQuestionData.AnswerSelected();
}

}  // namespace Game
