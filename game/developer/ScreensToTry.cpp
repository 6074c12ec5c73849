/*
 * Opens single screens directly, with arguments made up here or taken from the first fitting
 * definition, so that nobody has to play up to them. Each entry in ALL pairs a label with a
 * function that receives the GameManager. Most go through Open, which creates the controller below
 * the current game state, runs its tasks and then lifts its canvas. Where a screen reports by
 * events, the function that opens it also connects them, often to Destroy, because the usual owner
 * of the screen is not there to do it.
 */
#include "game/developer/ScreensToTry.h"

#include "engine/framework/game/AbstractGameState.h"
#include "engine/ui/dialogs/FadeCanvasController.h"
#include "engine/ui/pages/UpdateClientCanvasController.h"
#include "game/data/EntryArgs.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/hub/feed/StoryResponseController.h"
#include "game/hud/QuestTimerCanvasController.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/players/account/SyncUserScreenController.h"
#include "game/players/creation/SelectProfilePictureCanvasController.h"
#include "game/quiz/QuizController.h"
#include "game/rewards/RewardsCanvasController.h"
#include "game/settings/SettingsController.h"
#include "game/ui/HorizontalContentSelectorController.h"
#include "game/unopened/ActionMenuCanvasController.h"
#include "game/unopened/AttributeInformationCanvasController.h"
#include "game/unopened/BiblePlayModuleLauncher.h"
#include "game/unopened/ColourPickerController.h"
#include "game/unopened/ContentGiverCanvasController.h"
#include "game/unopened/ContentSelectorIconsController.h"
#include "game/unopened/DezodRewardsCanvasController.h"
#include "game/unopened/HudTutorialController.h"
#include "game/unopened/NarrativeIntroController.h"
#include "game/unopened/NotificationPanelController.h"
#include "game/unopened/PointyArrowCanvasController.h"
#include "game/unopened/ProfileState.h"
#include "game/unopened/QuestCanvasControllerOld.h"
#include "game/unopened/QuizSelectedController.h"
#include "game/unopened/SmallThingsController.h"
#include "game/unopened/VuvContentSelectorItem.h"
#include "game/unopened/square/SquareState.h"
#include "platform/resources/Resources.h"

namespace Game::UICanvasNames {
const Engine::AssetID AttributePointsCanvas = "Prefabs/UI/Canvas/AttributePointsCanvas";
}

using Engine::AbstractController;
using Platform::Bind;

namespace Game {
namespace {

template <class T>
T& Open(AbstractController& parent, const Engine::Data& data = {}, std::function<void(T&)> shown = {}) {
    // The controller exists as soon as this returns, so callers can add listeners to the result at
    // once. Whatever needs the activated screen belongs in shown, which runs after the tasks.
    T& screen = parent.CreateController<T>();
    // The same data goes to initialisation and to activation, so a screen finds it in whichever of
    // the two it reads.
    screen.GetInitialiseAndActivateTasks(data, data)->Execute(Bind(&screen, [&screen, shown] {
        int& order = screen.RootTransform->Owner().template Get<Platform::Canvas>()->sortingOrder;
        // Only ever raises the canvas: one that is already above OVER_THE_CITY keeps its own
        // order.
        order = std::max(order, ScreenToTry::OVER_THE_CITY);
        if (shown) shown(screen);
    }));
    return screen;
}
template <class T>
T& Open(GameManager& game, const Engine::Data& data = {}, std::function<void(T&)> shown = {}) {
    // Makes the screen a child of the current state's controller, so there must be a current
    // state.
    return Open<T>(*game.CurrentGameState, data, std::move(shown));
}

void ShowQuiz(GameManager& game, const QuizPointer& quiz) {
    auto& card = Open<QuizSelectedController>(game, QuizSelectedArgs(quiz));
    // One callback serves both ways back, and each of them destroys the card.
    const auto close = Bind<&AbstractController::Destroy>(&card);
    card.AddEventListener(QuizController::CLOSE, close);
    card.AddEventListener(QuizController::BACK_FROM_QUIZ_SELECTED, close);
    // Captures the game and not the card, and passes on the ID of the quiz that the event brings,
    // not of the one the card was opened with.
    card.AddEventListener(QuizController::QUIZ_PLAY, [&game](const QuizPointer& chosen) {
        ContentDefines::HandleMoveToContentType(game, ContentDefines::ContentType::QUIZ, chosen->ID);
    });
}

void ShowPlainQuest(GameManager& game) {
    Open<QuestCanvasControllerOld>(game, {}, [&game](QuestCanvasControllerOld& screen) {
        // Asked for once the screen is active, as the quest is set on the screen itself. Without
        // an active quest the screen stays as it opened.
        const auto quests = game.QuestManager->GetActiveQuests();
        if (!quests.empty()) screen.SetupQuestClicked(quests.front());
    });
}

void ShowTalent(GameManager& game) {
    // The talent is an object made for this screen alone and handed over as a pointer, so it has
    // to live as long as the screen shows it.
    auto& screen = Open<AttributeInformationCanvasController>(game, &Platform::Object::Make("Talent").Add<AttributeObject>());
    screen.OnCloseInformation += Bind(&screen, [&screen](AttributeObject& talent) {
        // Nothing else here removes the made-up talent, so closing has to destroy both it and the
        // screen.
        talent.Owner().Destroy();
        screen.Destroy();
    });
}

// A question of a story, as the community asks it. The answer is a picture for oneself.
void ShowPromptCard(GameManager& game) {
    // Takes the first prompt of the definitions, so there must be at least one. The text is
    // copied, because the answer callback uses it long after this function has ended.
    const std::string question = game.GameDefinitions->Prompts.begin()->second->Question.Value();
    const auto answer = [&game, question] {
        WaysOut::To(game, "VaZuridIVEState", std::make_shared<VaZuridIVEArgs>(StoryHUBDestination::ResponsePrayer, question));
    };
    Open<StoryResponseController>(game,
                                  std::make_shared<StoryResponseControllerArgs>(std::make_shared<HubPrompt>(-1, question, ""), answer));
}

// The community as a place. A careful one asks before pictures are made there.
void ShowSquare(GameManager& game, bool careful) {
    using enum CommunityFiniteStateMachineCommands;
    const auto args = std::make_shared<SquareState::Args>();
    // The plain square leaves the conditions empty. The careful one ties GotoEasel to the creation
    // area and GotoBookLeft to the book.
    if (careful) args->Conditions = {{GotoEasel, CommunityHubStates::CreationArea}, {GotoBookLeft, CommunityHubStates::Book}};
    game.SetNextState<SquareState>(args);
}

// Who has every sticker that the player lacks.
void ShowContentGiver(GameManager& game) {
    ContentPoint& giver = Platform::Object::Make("Giver").Add<ContentPoint>();
    giver.NPC = Platform::Resources::Get().Load<Platform::Sprite>(
        "Textures/UI/NPC/Villagers/npc_generic_male_citizen_2:npc_generic_male_citizen_2");
    // Collects the IDs of all stickers in the definitions; what the player already owns is not
    // looked at here.
    for (const auto& [id, item] : game.GameDefinitions->VornContent)
        if (item->ContentType() == ContentDefines::ContentType::STICKER) giver.ContentIds.push_back(id);
    Open<ContentGiverCanvasController>(game, &giver);
}

// All of them as cards; each opens its launcher.
class StoryCards : public AbstractController {
public:
    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData) override {
        auto chain = AbstractController::GetActivationTasks(std::move(activationData));
        // The card must be loaded before ShowList runs, which fetches it by the same ID. The chain
        // keeps the two steps in this order.
        chain->Add(CreateLoadAssetsTask({CARD}));
        chain->AddFunctionCallTask([this] { ShowList(); });
        return chain;
    }

private:
    inline static const Engine::AssetID CARD = "Prefabs/UI/Canvas/HorizontalContentSelector/VuvContentSelectorItem";

    void ShowList() {
        const auto args = std::make_shared<HorizontalContentSelectorArgsOf<VuvContentSelectorItem>>();
        args->Title = "interface.VUV_SELECTOR.TITLE";
        args->ContentPageOptionPrefab = GetLoadedObject<Platform::Template>(CARD);
        for (const auto& [id, story] : AsGameManager(gameManager).GameDefinitions->BPMs) args->Content.push_back(story);
        // Closing the selector destroys this controller, not just the selector that it opened.
        args->OnCloseClicked = close;
        // Called for a card when the selector has created it. The content holds nothing but
        // stories, so the cast back to VUVDefinition finds one.
        args->OnContentItemCreated = Bind(this, [this](const ContentPointer& story, VuvContentSelectorItem& item) {
            Fill(item, std::dynamic_pointer_cast<VUVDefinition>(story));
        });
        Open<HorizontalContentSelectorController>(*this, args);
    }

    void Fill(VuvContentSelectorItem& card, const std::shared_ptr<VUVDefinition>& story) {
        const VornProfile& profile = AsGameManager(gameManager).Profile();
        card.Owner().Name = story->ID;
        // A story counts as available when the player's notification data has an entry under its
        // ID.
        card.SetAvailable(story->Name.Value(), profile.NotificationData.Get(story->ID) != nullptr);
        card.SetDifficulty(story->Difficulty);
        // Ends here for a story whose release lies ahead: such a card gets the date, but no stars
        // and no reaction to a click.
        if (story->ReleaseDate > Platform::DateTime::Now()) return card.SetUnreleased(story->ReleaseDate);
        // Looks at the first chapter only, so a story needs at least one, and progress in later
        // chapters does not show on the card.
        const VUVPlaythroughState progress = ProgressIn(*story->OrderedChapter.front(), profile);
        // The order is mission, orbs, objectives: a finished mission with the orbs but without the
        // objectives gives true, true, false.
        card.SetStars({progress.MissionComplete, progress.HasOrbsStar(), progress.HasObjectivesStar()});
        // The callback holds the story by shared pointer, so it remains valid for a later click.
        // Closing the launcher closes the cards as well.
        card.Button->Clicked += Bind(
            this, [this, story] { Open<BiblePlayModuleLauncher>(*this, story).AddEventListener(BiblePlayModuleLauncher::CLOSE, close); });
    }

    // Shared by the selector and the launchers, so leaving either of them ends the whole
    // controller.
    const Callback close = Bind(this, [this] { Destroy(); });
};

// A screen that shows the player's unspent points. The number is read once on activation and does
// not follow later changes.
class TalentPoints : public Engine::Screen<AttributePointsCanvasElements> {
public:
    TalentPoints(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::AttributePointsCanvas) {}

private:
    void ActivateUI() override {
        elements->pointsToSpendText->text = std::to_string(AsGameManager(gameManager).Profile().AttributeData.UnspentAttributePoints);
    }
};

void ChoosePicture(GameManager& game) {
    auto& screen = Open<SelectProfilePictureCanvasController>(game);
    screen.AddEventListener(SelectProfilePictureCanvasController::PROFILE_PICTURE_SELECTED, Bind(&screen, [&](int picture) {
                                // The choice is stored on the user before the screen that reported
                                // it is destroyed.
                                game.User->SetProfilePictureID(picture);
                                screen.Destroy();
                            }));
}

void BringAccount(GameManager& game) {
    auto& screen = Open<SyncUserScreenController>(game);
    // The screen goes away only when the sync reports that it is complete; no other event is
    // connected here.
    screen.AddEventListener(SyncUserScreenController::USER_SYNC_COMPLETED, Bind<&AbstractController::Destroy>(&screen));
}

void ShowSummary(GameManager& game) {
    Open<ProfileSummaryController>(game).AddEventListener(ProfileSummaryController::CUSTOMISE_CHARACTER,
                                                          [&game] { game.SetNextState<ProfileState>(); });
}

}  // namespace

// The functions run when an entry is chosen, so definitions and state are looked up then and not
// while the list is built. The two quiz cards take the first quiz of their kind, so each kind
// needs one. Settings Alone does not go through Open, so its canvas is not lifted here.
const std::vector<ScreenToTry> ScreenToTry::ALL = {
    {"Quiz Card", [](GameManager& game) { ShowQuiz(game, game.GameDefinitions->FactualQuizes.begin()->second); }},
    {"Personality Card", [](GameManager& game) { ShowQuiz(game, game.GameDefinitions->ProfilingQuizes.begin()->second); }},
    {"Story Cards", [](GameManager& game) { game.CurrentGameState->CreateController<StoryCards>().Activate(); }},
    {"Tour", [](GameManager& game) { Open<HudTutorialController>(game, std::make_shared<HudTutorialControllerArgs>()); }},
    {"Arrow",
     [](GameManager& game) {
         // The target is given by name and not as a pointer, so both strings have to match the
         // names used in the scene.
         const auto spire = std::make_shared<ComponentGrabber<Platform::Button>>("OlvaneHudCanvas", "SpireButton");
         Open<PointyArrowCanvasController>(game, std::make_shared<PointyArrowArgs>(spire, 0.2f, 90.0f));
     }},
    {"Intro",
     [](GameManager& game) {
         Open<NarrativeIntroController>(game);
         // Raised by hand, as no loading screen runs before the intro here. It has to follow Open,
         // so that the controller already exists when the event goes out.
         game.CurrentGameState->BubbleEventUp(NarrativeIntroController::LOADING_SCREEN_COMPLETE);
     }},
    {"Action Menu", [](GameManager& game) { Open<ActionMenuCanvasController>(game); }},
    {"Notification Panel", [](GameManager& game) { Open<NotificationPanelController>(game); }},
    {"Content Icons", [](GameManager& game) { Open<ContentSelectorIconsController>(game); }},
    {"Quest Timer", [](GameManager& game) { Open<QuestTimerCanvasController>(game); }},
    {"Plain Quest", ShowPlainQuest},
    {"Mission Rewards",
     [](GameManager& game) { Open<Dezod::DezodRewardsCanvasController>(game, {}, [](auto& screen) { screen.AddXPReward(); }); }},
    {"Content Giver", ShowContentGiver},
    {"Talent", ShowTalent},
    {"Colour Picker", [](GameManager& game) { Open<ColourPickerController>(game); }},
    {"Prompt Card", ShowPromptCard},
    {"Square", [](GameManager& game) { ShowSquare(game, false); }},
    {"Careful Square", [](GameManager& game) { ShowSquare(game, true); }},
    {"Claim Firebugs",
     [](GameManager& game) {
         Open<RewardsCanvasController>(game, std::make_shared<RewardsScreenArgs>("Ana has sent you some firebugs!", 12));
     }},
    {"New Version", [](GameManager& game) { Open<Engine::UpdateClientCanvasController>(game); }},
    {"White Screen", [](GameManager& game) { Open<Engine::WhiteCanvasController>(game); }},
    {"Settings Alone",
     [](GameManager& game) { game.CurrentGameState->CreateController<SettingsController>().GetInitialiseAndActivateTasks()->Execute(); }},
    {"Profile Picture", ChoosePicture},
    {"Bring Account", BringAccount},
    {"Profile Summary", ShowSummary},
    {"Talent Points", [](GameManager& game) { Open<TalentPoints>(game); }},
    {"Small Things", [](GameManager& game) { Open<SmallThingsController>(game); }},
};

}  // namespace Game
