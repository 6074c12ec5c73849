#pragma once

#include "game/hub/AbstractMainHUBController.h"
#include "game/hub/profile/ProfileScreenStates.h"

namespace Game {

// A player, and what they have made, whom they follow, and who follows them.
class MyStoryProfileController : public AbstractMainHUBController {
public:
    static constexpr float PROFILE_DESC_HEIGHT_FRACTION = 0.225f;  // of the screen's smaller side
    static constexpr float PROFILE_DESC_WIDTH = 1200;              // units at most
    static constexpr float TOP_PADDING_FRACTION = 0.04f;           // of its height

    MyStoryProfileController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

protected:
    std::string ScreenElementName() const override { return "MyStoryProfileCanvas"; }

private:
    void SetupUI();
    void ShowList(AbstractProfileScreenState& list);
    void OpenDestination(MyStoryProfileDestination destination);
    void PullUserContacts();
    void SeeFollowing(int id);

    std::shared_ptr<VaZuridIVEUser> user;
    AbstractProfileScreenState &profileCreationsState, &profileFollowingState, &profileFollowersState;
    ProfileDescriptionController& profileDescriptionController;
};

}  // namespace Game
