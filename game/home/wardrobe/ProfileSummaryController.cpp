#include "game/home/wardrobe/ProfileSummaryController.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

namespace Game::UICanvasNames {
const Engine::AssetID ProfileSummaryCanvas = "Prefabs/UI/Canvas/ProfileSummaryCanvas";
}

namespace Game {

ProfileSummaryController::ProfileSummaryController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::ProfileSummaryCanvas) {}

void ProfileSummaryController::ActivateUI() {
    AddButtonListener(elements->CharacterCustomizeButton, [this] { BubbleEventUp(CUSTOMISE_CHARACTER); });
    const RankData& rank = AsGameManager(gameManager).Profile().RankData;
    elements->userName->text = gameManager.User->DisplayName();
    if (rank.CurrentRank().NextRank)
        elements->SetExperience(rank.ExperienceThroughRank(), rank.AmountBetweenCurrentRankAndNextRank());
    else
        elements->SetMaxLevel();
    elements->SetLevel(rank.CurrentRank().NumericRankValue);
}

}  // namespace Game
