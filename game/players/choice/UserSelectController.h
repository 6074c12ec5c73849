#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/services/users/UserList.h"
#include "game/players/choice/UserSelectElements.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID UserSelectCanvas = "Prefabs/UI/Canvas/Authorization/UserSelectCanvas";
}

namespace Game {

class UserSelectWorldBehaviour;

// "Who is playing?": up to three players of this device with their living portraits, and the way to a new one.
class UserSelectController : public Engine::Screen<UserSelectElements> {
public:
    static constexpr int MAX_USERS = 3;

    UserSelectController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::UserSelectCanvas, {USER_SELECT_WORLD_PATH}) {}

    Platform::Event<> ShowParentPage;

    // Lets one entry stay of each account, the one that stands best with the web service, and removes what the others have here.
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
