#pragma once

#include "game/hub/AbstractMainHUBController.h"
#include "game/hub/profile/ProfileDescriptionController.h"

namespace Game {

// Players whom one might want to follow: a few of each ranking.
class FindUsersScreenController : public AbstractMainHUBController {
public:
    static constexpr std::size_t MAX_USERS_PER_SECTION = 4;
    static constexpr float BORDER_SIZE_FRACTION = 0.03f;  // of the screen's height

    FindUsersScreenController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractMainHUBController(gameManager, parent, false) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

protected:
    std::string ScreenElementName() const override { return "FindUserCanvas"; }

private:
    using Users = std::vector<std::shared_ptr<Engine::Contact>>;
    struct Ranking {
        const char* TitleID;
        Users Best;
    };

    void ShowUsers();
    void PopulateSuggestedUsers();
    void ClearScreen();
    Engine::TaskPointer SetupSuggestedUsersTasks(const Ranking& ranking);
    void OnUserDownloadFailed();

    std::vector<Platform::Ref<Platform::Object>> sections;
    std::vector<Platform::Ref<ProfileDescriptionController>> profileDescControllers;
    bool hasAllUsers = false;
};

}  // namespace Game
