#pragma once

#include "engine/framework/game/Screen.h"
#include "game/ui/ExperienceBarElements.h"

namespace Game {

class RankData;

// A new rank is celebrated over whatever is on screen. It needs no input, and ends by itself.
class RankedUpController : public Engine::Screen<RankedUpCanvasElements> {
public:
    RankedUpController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    void ActivateUI() override;
    void PlayCelebrationMusic();
    void ShowConfetti();
    void ShowExperience();
    const RankData& Rank() const;
};

}  // namespace Game
