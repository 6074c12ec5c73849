#pragma once

#include "engine/framework/game/Screen.h"
#include "game/ui/ExperienceBarElements.h"

namespace Game {

// The player's name, rank, and the way to the next one.
class ProfileSummaryController : public Engine::Screen<ProfileSummaryCanvasElements> {
public:
    static constexpr Engine::NamedEvent CUSTOMISE_CHARACTER{"CustomizeCharacter"};

    ProfileSummaryController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

protected:
    void ActivateUI() override;
};

}  // namespace Game
