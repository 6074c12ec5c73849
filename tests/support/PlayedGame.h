#pragma once

#include "engine/services/audio/AudioManager.h"
#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/devices/PlatformCamera.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "game/characters/CharacterPackages.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/ContentTasks.h"
#include "game/level/runtime/AbstractVuvBridge.h"
#include "game/manager/GameManager.h"
#include "game/tutorial/TutorialManager.h"
#include "support/TinyGame.h"

// The game's own manager, without its screens.
class TestGameManager : public Game::GameManager {
public:
    Engine::ControllerType first;
    std::vector<std::string> faults;

    void OnGameManagerInitialised() override {
        SetNextState(first);
        AbstractGameManager::OnGameManagerInitialised();
    }

    COMPONENT(TestGameManager, GameManager)

protected:
    Engine::ControllerType LoadingControllerType() const override { return Engine::ControllerType::Of<TinyLoadingController>(); }
    void ShowFault(const std::string& trace) override { faults.push_back(trace); }
};

// The real game with all of its content, and a new player in it.
class PlayedGame : public TinyWorld {
protected:
    class EmptyState : public Engine::AbstractGameState {
    public:
        using AbstractGameState::AbstractGameState;
    };

    PlayedGame() {
        settings.Assets.emplace_back(TESTS_FOLDER "/../assets");
        Runtime();
        Engine::Localisation::Get().Clear();
        std::filesystem::copy(TESTS_FOLDER "/../assets/WorldDefinition.s3db", folder / "data");
        Engine::LocalisationHelpers::LocaliseContentItemsFromSQLite();
        Engine::Localisation::Get().SetLanguage(Engine::Language::English);

        Platform::Object& object = Platform::Object::Make("Gamemanager");
        object.SetActive(false);
        manager = &object.Add<TestGameManager>();
        auto& entities = object.Add<Engine::GlobalEntities>();
        entities.UtilsParent = &Platform::Object::Make("Utils");
        entities.CanvasParent = &Platform::Object::Make("Screens");
        object.Add<Engine::AssetDatabase>();
        object.Add<Engine::InputManager>();
        object.Add<Engine::AudioManager>();
        object.Add<Engine::CommerceManager>();
        object.Add<Game::Home::CharacterPackages>();
        object.Add<Engine::PlatformCameraComponent>();
        object.Add<Game::TutorialManager>();
        manager->first = Engine::ControllerType::Of<EmptyState>();
    }
    ~PlayedGame() override {
        Game::AbstractVuvBridge::Register(nullptr);  // of a level that was left in the middle
        Engine::Localisation::Get().Clear();
    }

    // Through the whole start, into an empty state.
    void Start() {
        manager->Owner().SetActive(true);
        for (int i = 0; i < 600 && !manager->CurrentGameState && manager->faults.empty(); ++i) Frames(1);
        ASSERT_TRUE(manager->CurrentGameState) << (manager->faults.empty() ? "the start takes too long" : manager->faults.front());
    }

    // Who plays from now on, with what everybody owns. `descriptor` none: a new player.
    Game::VornProfile& Play(std::shared_ptr<Engine::UserDescriptor> descriptor = {}) {
        if (!descriptor) manager->UserList->AddUser(descriptor = manager->UserList->CreateNewUserDescriptor());
        const auto user = std::make_shared<Engine::User>(std::make_shared<Game::VornProfile>(manager->GameDefinitions), descriptor);
        user->Load();
        user->Inventory.LinkToProducts(*manager->CommerceManager);
        manager->SetCurrentUser(user);
        manager->Profile().VUVData.PopulateProfile(*manager->GameDefinitions);
        std::make_shared<Game::AddDefaultContentTask>()->Execute();
        return manager->Profile();
    }

    Platform::Ref<TestGameManager> manager;
};
