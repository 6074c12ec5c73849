/*
 * Supplies further entries for the developers to try: films, drawing aids in levels, changes to
 * the player and checks of texts. Each entry in OTHERS pairs a label with a function that receives
 * the GameManager. Entries that need a running level go through InALevel, which opens one if
 * necessary and continues when its state is active. Results that have no screen of their own are
 * told in debug notices through Tell.
 */
#include "engine/framework/debug/TouchDebugger.h"
#include "engine/framework/tasks/FunctionCallTask.h"
#include "engine/framework/tasks/WaitForActiveGameStateTask.h"
#include "engine/framework/utils/Randomizer.h"
#include "engine/services/localisation/Localisation.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "game/characters/CharacterDefines.h"
#include "game/characters/ClothingTasks.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/RecruitTasks.h"
#include "game/developer/CheatMenu.h"
#include "game/developer/ScreensToTry.h"
#include "game/dezod/DezodState.h"
#include "game/dezod/launcher/CelebrationTask.h"
#include "game/dezod/launcher/FirebugLauncherController.h"
#include "game/dezod/level/DezodLevelBehaviour.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/manager/DebugNotifications.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/theatre/PullVideoListTask.h"
#include "game/unopened/LevelGizmoDrawer.h"
#include "game/unopened/LevelGuideDrawer.h"
#include "game/unopened/NotificationHelper.h"
#include "game/unopened/TimelineState.h"
#include "game/unopened/VideoState.h"
#include "platform/scene/Scenes.h"

namespace Game {
namespace {

// In a notice; a tap shows the text.
void Tell(const std::string& title, const std::string& text = {}) {
    GameManager::Current().DebugNotifications->AddNotification(title, text);
}

// --- Films ---

void ShowFilm(GameManager& game) {
    // Shared by both callbacks, since an empty list and a failed request end in the same notice.
    const auto tellOfNone = [] { Tell("No films came", "Start the game with --service."); };
    std::make_shared<Theatre::PullVideoListTask>(0)->Execute(
        [&game, tellOfNone](const std::shared_ptr<Theatre::VideoResponse>& films) {
            if (films->Videos.empty()) return tellOfNone();
            const auto film = std::make_shared<Theatre::VideoPlayerArgs>();
            // Only the first film of the list is played. The emptiness test above must stay before
            // this, as front() needs an element.
            film->VideoId = films->Videos.front()->Id;
            film->VideoFilename = films->Videos.front()->VideoUrl;
            game.SetNextState<Theatre::VideoState>(std::make_shared<Theatre::VideoStateChangeArgs>(film));
        },
        [tellOfNone](const Engine::Data&) { tellOfNone(); });
}

// --- Levels ---

// In the one that is played, or else in one that is opened for it.
template <class State>
void InALevel(GameManager& game, const char* kind, const char* id, std::function<void()> then) {
    // The id counts only when a level has to be opened: if a state of the right type is already
    // current, that level stays, whichever it is. The wait runs in both cases, so what follows has
    // a single way in.
    if (!dynamic_cast<State*>(game.CurrentGameState.Get())) ContentDefines::HandleMoveToContentType(game, kind, id);
    std::make_shared<Engine::WaitForActiveGameStateTask<State>>()->Execute(std::move(then));
}
void InALevelOfLights(GameManager& game, std::function<void()> then) {
    InALevel<Dezod::DezodState>(game, ContentDefines::ContentType::DEZOD_LEVEL, "dezod_level_01", std::move(then));
}

void DrawLevelFrame() {
    // The result is used without a test, so a level must be in the scene. The entry ensures this
    // by coming through InALevelOfLights.
    auto& level = *Platform::Scenes::Get().FindFirst<Dezod::DezodLevelBehaviour>();
    Platform::Object::Make("Frame for those who draw levels", &level.Owner()).Add<Dezod::LevelGizmoDrawer>();
}

void DrawStoryGuides() {
    Platform::Object::Make("Guides for those who draw levels").Add<LevelGuideDrawer>();
}

// Searches depth first and returns the first match, or nullptr when there is none. A child is
// tested before its own children, and its whole branch before the next sibling. The parent itself
// is not tested.
template <class T>
T* FindBelow(const Engine::AbstractController& parent) {
    for (Engine::AbstractController* child : parent.Children()) {
        if (auto* found = dynamic_cast<T*>(child)) return found;
        if (auto* found = FindBelow<T>(*child)) return found;
    }
    return nullptr;
}

// Needs a launcher somewhere below the current state, because the pointer found is used at once.
// That is why its entry waits for a level first.
void ShootFireworks(const GameManager& game) {
    std::make_shared<Dezod::CelebrationTask>(*FindBelow<Dezod::FirebugLauncherController>(*game.CurrentGameState))->Execute();
}

// --- The player ---

// And shows it before the mirror.
void WhitenHair(GameManager& game) {
    const char* hair = CharacterDefines::AvatarBodyPartsNames::HAIR;
    // Asks for the hair item that the player already wears, so the item must exist in the clothes.
    // The move to the mirror waits for the task's callback.
    std::make_shared<Home::ChangeClothesTask>(hair, game.User->Clothes.Clothes[hair]->ClothingItemID)->Execute([&game] {
        ContentDefines::HandleMoveToContentType(game, ContentDefines::ContentType::XP);
    });
}

void AskForOutfits() {
    std::make_shared<UnlockedOutfitsTask>()->Execute([](const std::string&) { Tell("The service has outfits"); },
                                                     [](const Engine::Data&) { Tell("No outfits came"); });
}

void TellWhatIsNew(const GameManager& game) {
    const NotificationData& news = game.Profile().NotificationData;
    const auto tell = [](const char* place, bool isNew) { Tell(std::string(isNew ? "News" : "No news") + " for " + place); };
    tell("the spire", NotificationHelper::NotificationsExistForSpireButton(news));
    tell("my story", NotificationHelper::NotificationExistsForMyStory(news));
}

// --- Texts ---

// Those that a player would read in English, in all other languages.
int ListMissingTexts() {
    // Goes through the languages by making each one active in turn, since the texts are read from
    // the shared Localisation object. The count is per language: an id without a text in three
    // languages adds 3 and writes three lines to the log.
    Engine::Localisation& texts = Engine::Localisation::Get();
    const Engine::Language before = texts.ActiveLanguage;
    int missing = 0;
    // Takes the languages from the described enumerators, so one that is added and described there
    // is checked without a change here.
    boost::mp11::mp_for_each<boost::describe::describe_enumerators<Engine::Language>>([&](auto language) {
        texts.SetLanguage(language.value);
        for (const auto& [group, all] : texts.GetAllLocalisation())
            for (const auto& [id, text] : all) {
                if (!text.empty() && text != Engine::LocalisationConstants::NO_TRANSLATION_IN_THIS_LANGUAGE) continue;
                ++missing;
                Engine::LocalisationHelpers::WriteToLocalisationLogFile(std::string(language.name) + ": " + id + " " + group);
            }
    });
    // Puts back the language that was active before; otherwise the game would go on in the last
    // one checked.
    texts.SetLanguage(before);
    Engine::LocalisationHelpers::SaveLocalisationLog();
    return missing;
}

void TellOfMissingTexts() {
    std::make_shared<Engine::FunctionCallTaskOf<int>>(ListMissingTexts)->Execute([](int missing) {
        Tell("Missing texts: " + std::to_string(missing), std::string("See ") + Engine::LocalisationConstants::LOCALISATION_LOG_PATH);
    });
}

void ShowAnyScreen(GameManager& game) {
    Engine::ActionRandomizer screens;
    // ALL is read when the entry is chosen, not while OTHERS is built, so it does not matter which
    // of the two lists is constructed first. The captured screen refers to an element of ALL and
    // outlives the loop.
    for (const ScreenToTry& screen : ScreenToTry::ALL) screens.Add([&] { screen.Show(game); }, 1);
    screens.Randomize();
}

}  // namespace

const std::vector<ScreenToTry> ScreenToTry::OTHERS = {
    {"Any Screen", ShowAnyScreen},
    {"Wardrobe", [](GameManager& game) { ContentDefines::HandleMoveToContentType(game, ContentDefines::ContentType::XP); }},
    {"Timeline", [](GameManager& game) { game.SetNextState<TimelineState>(); }},
    {"Film", ShowFilm},
    {"Cheat Menu", [](GameManager& game) { game.SetNextState<CheatMenuState>(); }},
    {"Level Frame", [](GameManager& game) { InALevelOfLights(game, DrawLevelFrame); }},
    {"Story Guides",
     [](GameManager& game) {
         InALevel<PlayModuleState>(game, ContentDefines::ContentType::VUV, "jesus_feeds_a_crowd_vuv", DrawStoryGuides);
     }},
    {"Fireworks", [](GameManager& game) { InALevelOfLights(game, [&game] { ShootFireworks(game); }); }},
    {"Touch Mark", [](GameManager&) { Platform::Scenes::Get().FindFirst<Engine::TouchDebugger>()->AddTouch(); }},
    {"White Hair", WhitenHair},
    {"Outfits", [](GameManager&) { AskForOutfits(); }},
    {"What Is New", [](GameManager& game) { TellWhatIsNew(game); }},
    {"Missing Texts", [](GameManager&) { TellOfMissingTexts(); }},
};

}  // namespace Game
