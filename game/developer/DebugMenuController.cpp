/*
 * Fills the full debug menu with commands that change the profile, jump to other states or show
 * single screens, and shows the latest release. SetupUI loads the releases and adds all the lines;
 * ActivateUI binds the exit and release buttons. Commands that leave for the map set the next
 * state, while those that show a screen close this menu first and then start that screen's
 * initialise and activate tasks. Handlers on such a screen destroy it when it is done.
 */
#include "game/developer/DebugMenuController.h"

#include <boost/describe/enum_to_string.hpp>

#include "engine/framework/utils/NodeUtils.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/developer/ScreensToTry.h"
#include "game/home/trophies/TrophyUnlockManager.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/level/screens/VuvCompleteCanvasController.h"
#include "game/manager/GameManager.h"
#include "game/map/OlvaneMapState.h"
#include "game/players/AuthorizationState.h"
#include "game/players/creation/CreateAvatarCanvasController.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Canvas.h"

namespace Game {
namespace {

constexpr int DEZOD_LEVELS = 30;
constexpr int EXPERIENCE = 500;

}  // namespace

REGISTER_COMPONENT(VersionInfoElements)

void DebugMenuController::SetupUI() {
    // Must come before LatestRelease, both here and for the release button in ActivateUI, which
    // reads the same list.
    releases.Load();
    const Engine::ReleaseInfo* latest = releases.LatestRelease();
    // Without a release the label is emptied, so that no text from the prefab stays behind.
    Engine::NodeUtils::GetFirstInChildren<Platform::Text>(elements->releaseInfoButton->Owner())->text =
        latest ? "V" + latest->VersionID.ToText() : "";
    AddCommands();
}

void DebugMenuController::AddCommands() {
    // A function and not a reference, so that the profile is looked up at each click and not held
    // from the time of setup. The lambdas below copy it.
    const auto profile = [this]() -> VornProfile& { return gameManager.Profile(); };
    AddButton("Increase Speed", [=] { profile().AttributeData.AssignAttributePoint(AttributeType::Speedy); });
    AddButton("Decrease Speed", [=] { profile().AttributeData.DecreaseAttributePoint(AttributeType::Speedy); });
    AddButton("Add Attribute Point", [=] { profile().AttributeData.AwardAttributePoints(1); });
    AddButton("Clear Cache", [this] { HandleClearCacheClicked(); });
    AddButton("Clear one time events", [this] { HandleClearOneTimeEventsClicked(); });
    AddButton("Add RewardCache", [=, this] {
        profile().RankData.AddRewardCache();
        GoToMap();
    });
    AddButton("Skip Tutorial", [this] { SkipTutorial(); });
    AddButton("Restart Tutorial", [this] { RestartTutorial(); });
    AddButton("Olvane Map", [this] { GoToMap(); });
    AddButton("Select Avatar Screen", [this] { SelectAvatar(); });
    AddButton("Story Complete Screen", [this] { ShowStoryComplete(); });
    AddButton("Rate", [] {});
    AddToggleButton(
        "Toggle Language", [this] { return ToggleLanguage(); }, "English");
    AddButton("Buy Slingshot", [this] { UnlockSlingShot(); });
    AddButton("Lock Districts", [=] {
        for (const auto& [id, district] : profile().DistrictData.Districts) district->Lock();
    });
    AddButton(
        "Make it Rain!", [this] { HandleAddFirebugsClicked(); }, "Adds firebugs");
    AddButton(
        "Stretch Mind",
        [=, this] {
            // AddXP is followed by a save here, unlike in the cheat menu's command of the same
            // name.
            profile().RankData.AddXP(EXPERIENCE);
            gameManager.Save();
        },
        "Adds Extra_Experience");
    AddButton(
        "Give me everything",
        [this] {
            // No filter is passed, so tools with a price and temporary ones are given too.
            GiveContent();
            gameManager.TrophyManager->UnlockAllTrophies();
        },
        "Gives all content");
    AddToggleButton(
        "Toggle Dezod Level", [this] { return ToggleDezodLevel(); }, "01");
    AddButton(
        "Refresh Daily Quests",
        [this] {
            gameManager.QuestManager->ForceRefreshQuests();
            GoToMap();
        },
        "Refresh Quests");
    // Goes over pointers to the two static lists, so the screens are not copied. That matters
    // below, where each handler keeps a reference to its screen until the click.
    for (const auto* list : {&ScreenToTry::ALL, &ScreenToTry::OTHERS})
        for (const ScreenToTry& screen : *list)
            AddButton(
                screen.Name,
                [this, &screen] {
                    Deactivate();
                    screen.Show(gameManager);
                },
                "Nothing in the game opens it");
}

void DebugMenuController::ActivateUI() {
    // The base binds the exit button; the release button is added to that.
    AbstractDebugMenuController::ActivateUI();
    AddButtonListener(elements->releaseInfoButton, [this] {
        // Each click creates a new controller, which is why VersionInfoController destroys itself
        // on exit instead of just closing.
        CreateController<VersionInfoController>().GetInitialiseAndActivateTasks({}, releases.LatestRelease())->Execute();
    });
}

// Leaves the root active in the end, even if it was inactive before the call.
void DebugMenuController::ForceToTop() {
    SetRootTransformActive(false);
    SetRootTransformActive(true);
}

// --- Commands ---

void DebugMenuController::GoToMap() {
    gameManager.SetNextState<OlvaneMapState>();
}

void DebugMenuController::SkipTutorial() {
    gameManager.Profile().TutorialData.Skip();
    // The profile is marked first, so the tutorial is already skipped there when its manager shuts
    // down and the map comes up.
    gameManager.TutorialManager->Deinitialise();
    GoToMap();
}

void DebugMenuController::RestartTutorial() {
    gameManager.Profile().TutorialData.Restart();
    // The menu closes in the callback of the activation tasks, not at the click.
    gameManager.TutorialManager->GetActivationTasks()->Execute(Platform::Bind(this, [this] { Deactivate(); }));
}

void DebugMenuController::UnlockSlingShot() {
    gameManager.InventoryManager->PurchaseItems(ContentDefines::NameOf(ContentDefines::PlayerInventoryItemTypes::SlingShot), 1);
}

void DebugMenuController::SelectAvatar() {
    Deactivate();  // first: it takes its active children along
    auto& screen = CreateController<CreateAvatarCanvasController>();
    // Handlers are bound to the new screen and not to this menu, which is already inactive by
    // then.
    const auto on = [&](const auto& event, auto handler) { screen.AddEventListener(event, Platform::Bind(&screen, std::move(handler))); };
    on(CreateAvatarCanvasController::AVATAR_SELECTED_EVENT, [this, &screen](const AvatarSelection& chosen) {
        // The avatar is put on the user before the map is requested. Destroy comes last, as the
        // handler belongs to the screen that it removes.
        chosen.Dress(gameManager.User);
        GoToMap();
        screen.Destroy();
    });
    on(AuthorizationState::EXIT_CHARACTER_CREATE, [&screen] { screen.Destroy(); });
    // Neither event can be answered from here, so both go to the state that handles signing in.
    for (const auto& event : {AuthorizationState::MOVE_TO_LOGIN, CreateAvatarCanvasController::PARENTS_CLICKED_EVENT})
        on(event, [this, &screen] {
            gameManager.SetNextState<AuthorizationState>();  // there they lead on
            screen.Destroy();
        });
    // The sorting order is set in the callback, once the screen has been initialised and has its
    // canvas.
    screen.GetInitialiseAndActivateTasks()->Execute(Platform::Bind(
        &screen, [&screen] { screen.RootTransform->Owner().Get<Platform::Canvas>()->sortingOrder = ScreenToTry::OVER_THE_CITY; }));
}

// As after a first chapter in which all lights were found, and nothing else.
void DebugMenuController::ShowStoryComplete() {
    // The first story and its first chapter are taken, so there must be at least one story with
    // one chapter.
    const VUVDefinition& story = *gameManager.GameDefinitions->BPMs.begin()->second;
    const auto playthrough = std::make_shared<VUVPlaythroughState>(story, *story.OrderedChapter.front());
    // Bound by reference, so the assignment reaches the playthrough's own entries.
    for (auto& [id, collected] : playthrough->OrbsCollected) collected = true;
    Deactivate();
    // Created under the current game state, not under this menu as in SelectAvatar, so it does not
    // depend on a menu that has just been closed.
    auto& screen = gameManager.CurrentGameState->CreateController<VuvCompleteCanvasController>();
    screen.AddEventListener(PlayModuleState::EXIT_VUV, Platform::Bind<&VuvCompleteCanvasController::Destroy>(&screen));
    screen.GetInitialiseAndActivateTasks({}, std::make_shared<VuvCompleteCanvasControllerArgs>(playthrough))->Execute();
}

std::string DebugMenuController::ToggleLanguage() {
    Engine::Localisation& texts = Engine::Localisation::Get();
    texts.ToggleLanguage();
    // Labels keep the text they were given, so after the switch each one below each root has to
    // fetch it again.
    for (const Platform::Object* root : Platform::Scenes::Get().AllRoots())
        for (auto* label : root->GetAllBelow<Engine::LocalisedText>()) label->RefreshText();
    // The empty string is what Boost returns for a value that the enum's description does not
    // list.
    return boost::describe::enum_to_string(texts.ActiveLanguage, "");
}

std::string DebugMenuController::ToggleDezodLevel() {
    // From 0 a click leads to 1 and shows "02"; from 28 it leads to 29 and shows "00"; from 29 it
    // wraps to 0 and shows "01".
    dezodLevelIdSuffix = (dezodLevelIdSuffix + 1) % DEZOD_LEVELS;
    const int number = (dezodLevelIdSuffix + 1) % DEZOD_LEVELS;  // levels are counted from 1; the last one ends in 00
    return (number < 10 ? "0" : "") + std::to_string(number);
}

// --- VersionInfoController ---

void VersionInfoController::ActivateUI() {
    elements->text->text = args->GetReleaseNotes();
    AddButtonListener(elements->exitButton, [this] { Destroy(); });
}

}  // namespace Game
