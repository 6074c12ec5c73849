/*
 * Puts the real game manager together with its companions and content for tests. The constructor
 * builds everything but leaves the manager's object inactive; Start switches it on and runs frames
 * until a state is reached. Play then makes a user current, and FillWallet works on that user, so
 * they are called in this order.
 */
#include "support/PlayedGame.h"

#include "engine/services/audio/AudioManager.h"
#include "engine/services/commerce/CommerceManager.h"
#include "engine/services/devices/PlatformCamera.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "game/characters/CharacterPackages.h"
#include "game/data/definitions/ContentJson.h"
#include "game/data/tasks/ContentTasks.h"
#include "game/level/runtime/AbstractVuvBridge.h"
#include "game/manager/ProfileStickers.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/scene/RegisterComponent.h"
#include "support/Folders.h"

REGISTER_COMPONENT(TestGameManager)

// What players don't notice, authors hear of.
[[maybe_unused]] static const bool STRICT = Game::ContentJson::IsStrict = true;

PlayedGame::PlayedGame(Platform::Display display) {
    settings.Display = display;
    settings.Assets.emplace_back(TestsFolder() + "/../assets");
    Runtime();
    // The texts are shared by the whole process, so they are cleared here and in the destructor,
    // lest one test see those of another.
    Engine::Localisation::Get().Clear();
    // The game gets a copy, so the database among the assets stays out of its reach.
    std::filesystem::copy(TestsFolder() + "/../assets/WorldDefinition.s3db", folder / "data");
    Engine::LocalisationHelpers::LocaliseContentItemsFromSQLite();
    Engine::Localisation::Get().SetLanguage(Engine::Language::English);

    Platform::Object& object = Platform::Object::Make("Gamemanager");
    // Inactive until Start, so that the manager doesn't begin before its companions and `first`
    // are there.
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
    object.Add<Game::ProfileStickers>();
    object.Add<Game::TutorialManager>();
    manager->first = Engine::ControllerType::Of<EmptyState>();
}

PlayedGame::~PlayedGame() {
    Game::AbstractVuvBridge::Register(nullptr);  // of a level that was left in the middle
    Engine::Localisation::Get().Clear();
}

void PlayedGame::Start() {
    manager->Owner().SetActive(true);
    // Ends with a state, with the first fault or after 600 frames. The assertion below leaves only
    // this method, so a test goes on after a failed start unless it checks for that.
    for (int i = 0; i < 600 && !manager->CurrentGameState && manager->faults.empty(); ++i) Frames(1);
    ASSERT_TRUE(manager->CurrentGameState) << (manager->faults.empty() ? "the start takes too long" : manager->faults.front());
}

Game::VornProfile& PlayedGame::Play(std::shared_ptr<Engine::UserDescriptor> descriptor) {
    // Noted now, as the next line fills the descriptor.
    const bool isNew = !descriptor;
    if (isNew) manager->UserList->AddUser(descriptor = manager->UserList->CreateNewUserDescriptor());
    const auto user = std::make_shared<Engine::User>(std::make_shared<Game::VornProfile>(manager->GameDefinitions), descriptor);
    user->Load();
    user->Inventory.LinkToProducts(*manager->CommerceManager);
    // From here on manager->Profile() is that of this user; the lines below rely on it.
    manager->SetCurrentUser(user);
    manager->Profile().VUVData.PopulateProfile(*manager->GameDefinitions);
    std::make_shared<Game::AddDefaultContentTask>()->Execute();
    // Only a new player skips the tutorials; one who returns keeps what was loaded.
    if (isNew) {
        manager->Profile().TutorialData.Skip();
        manager->Profile().OneTimeEventData.AddOneTimeEventID(Engine::OneTimeEventID::UpgradeRoomOnboarding);
    }
    return manager->Profile();
}

void PlayedGame::FillWallet(int firebugs) {
    Engine::Wallet& wallet = manager->User->Wallet;
    // Takes out exactly what is there before adding: with 30 inside and 50 wanted, 30 go and 50
    // come, not 80.
    wallet.RemoveCurrency(wallet.Currency());
    wallet.AddCurrency(firebugs);
}
