#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/services/users/UserList.h"
#include "game/players/choice/UserSelectElements.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID UserSelectCanvas = "Prefabs/UI/Canvas/Authorization/UserSelectCanvas";
}

namespace Game {

class UserSelectWorldBehaviour;

// "Who is playing?": the players of this device with their living portraits, and the way to a new one while there are fewer than three.
// More come together by signing in, or from a copied folder: nobody is left out.
class UserSelectController : public Engine::Screen<UserSelectElements> {
public:
    static constexpr std::size_t MAX_USERS = 3;

    UserSelectController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::UserSelectCanvas, {USER_SELECT_WORLD_PATH}) {}

    Platform::Event<> ShowParentPage;
    std::function<std::shared_ptr<Engine::User>(const std::shared_ptr<Engine::UserDescriptor>&)> CreateUser;  // set by the state

    // Lets one entry stay of each number, the one that stands best with the web service. Nobody's files go.
    static void SanitizeUserList(Engine::UserList& users);

    void RefreshUsers();

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    void Deactivate() override;

private:
    static constexpr const char* USER_SELECT_WORLD_PATH = "Authorization/Prefabs/UserSelectWorld";

    void SetupUI() override;
    void ActivateUI() override;
    void LoadLocalUsers();
    Engine::TaskPointer SynchroniseUsers();
    void SetupUserSelectList();
    void AddUser(const std::shared_ptr<Engine::User>& user);
    void Clear();

    Platform::Ref<UserSelectWorldBehaviour> world;
    std::vector<std::shared_ptr<Engine::User>> loadedKnownUsers;
    bool diskFails = false;  // so that somebody is missing among them
};

}  // namespace Game
