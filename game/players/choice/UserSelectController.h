#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "engine/services/users/UserList.h"

namespace Game {

class UserSelectElements;
class UserSelectWorldBehaviour;

// "Who is playing?": up to three players of this device with their living portraits, and the way to a new one.
class UserSelectController : public Engine::AbstractCanvasController {
public:
    static constexpr int MAX_USERS = 3;

    UserSelectController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    Platform::Event<> ShowParentPage;

    // Lets one entry stay of each account, the one that stands best with the web service, and removes what the others have here.
    static void SanitizeUserList(Engine::UserList& users);

    void RefreshUsers();

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    void LoadLocalUsers();
    Engine::TaskPointer SynchroniseUsers();
    void CreateAndHideWorld();
    void SetupUserSelectList();
    void AddUser(const std::shared_ptr<Engine::User>& user);
    void Clear();

    Platform::Ref<UserSelectElements> elements;
    Platform::Ref<UserSelectWorldBehaviour> world;
    std::vector<std::shared_ptr<Engine::User>> loadedKnownUsers;
};

}  // namespace Game
