/*
 * Offers up to three pieces of content as buttons and moves the player to the one chosen. The
 * activation data decides where the proposals come from: a fixed list, a story's rewards, a given
 * collection or, without data, the player's inventory. The last two pass through ActionFactory,
 * which puts the highest priority first, and SetupActions gives the first proposal the middle
 * button. Choosing or closing is reported to analytics before the screen goes away.
 */
#include "game/unopened/ActionMenuCanvasController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/definitions/VideoDefinition.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/ui/UIDefines.h"
#include "game/unopened/ActionFactory.h"
#include "platform/render/Graphics.h"

namespace Game::UICanvasNames {
// This file's own constant, visible only here. Including UICanvasNames.h as well would define the
// name twice in one namespace and would not compile.
const Engine::AssetID ActionMenuCanvas = "Prefabs/UI/Canvas/ActionMenuCanvas";
}

namespace Game {

namespace AnalyticEvents = Engine::AnalyticEvents;

namespace {

constexpr int CHOICES = 3;

// Holds the types that this menu can show. Looks() and SetupAction() use at() with them, so a new
// type needs an entry here and in both product tables of UIDefines.
const std::map<std::string, std::string> contentDescriptions = {
    {"Vuv", "interface.ACTION_MENU.VUV_DESCRIPTION"},        {"BibleStory", "interface.ACTION_MENU.BIBLE_STORY_DESCRIPTION"},
    {"Prompt", "interface.ACTION_MENU.PROMPT_DESCRIPTION"},  {"Quiz", "interface.ACTION_MENU.QUIZ_DESCRIPTION"},
    {"Video", "interface.ACTION_MENU.VIDEO_DESCRIPTION"},    {"PrayerPhrase", "interface.ACTION_MENU.PRAYER_PHRASE_DESCRIPTION"},
    {"Sticker", "interface.ACTION_MENU.STICKER_DESCRIPTION"}};

// Lists what SetupAction() will ask GetLoadedObject for, and the constructor hands it to Screen.
// Two types may share a tint, so an id can occur twice.
std::vector<Engine::AssetID> Looks() {
    std::vector<Engine::AssetID> looks;
    for (const auto& [type, description] : contentDescriptions) {
        looks.push_back(UIDefines::PRODUCT_ICONS_COLOURS.at(type));
        looks.push_back(UIDefines::PRODUCT_ICONS.at(type));
    }
    return looks;
}

}  // namespace

ActionMenuCanvasController::ActionMenuCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::ActionMenuCanvas, Looks()) {}

std::shared_ptr<Engine::TaskChain> ActionMenuCanvasController::GetActivationTasks(Engine::Data activationData) {
    // Has to be read before activationData is moved into the base class below. It may be null,
    // which CreateActionsFromArgs() takes to mean the inventory.
    menuArgs = activationData.Shared<ActionMenuArgs>();
    Engine::AnalyticsHelper::AnalyticEvent(AnalyticEvents::ACTION_MENU);
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    // Appended after the tasks of Screen, so the menu counts as seen, and the animation starts,
    // only when those are done.
    chain->AddFunctionCallTask([this] {
        AsGameManager(gameManager).Profile().SeenActionMenu = true;
        LogScreenLoaded();
        AnimateActionsIn();
    });
    return chain;
}

// --- What is proposed ---

void ActionMenuCanvasController::ActivateUI() {
    AddButtonListener(elements->closeButton, [this] {
        ReportChoice("closed");
        Deactivate();
    });
    SetupActions(CreateActionsFromArgs());
}

void ActionMenuCanvasController::SetupActions(const Items& actions) {
    // The order decides who gets which place: one proposal appears in the middle, two in the
    // middle and on the left. Proposals beyond the third are not shown, and a null entry hides its
    // button.
    const std::array buttons = {elements->middleAction, elements->leftAction, elements->rightAction};
    for (std::size_t i = 0; i < buttons.size(); ++i) {
        const bool isThere = i < actions.size() && actions[i];
        buttons[i]->Owner().SetActive(isThere);
        if (isThere) SetupAction(*buttons[i], actions[i]);
    }
}

ActionMenuCanvasController::Items ActionMenuCanvasController::CreateActionsFromArgs() const {
    using enum ActionMenuArgs::ActionMenuType;
    if (!menuArgs) return CreateActionsFromInventory();
    // Preset content skips ActionFactory, so it keeps its order and is not filtered. Its types
    // have to be in contentDescriptions, or SetupAction() throws.
    if (menuArgs->ActionMenu == Preset) return menuArgs->Content;
    if (menuArgs->ActionMenu == Vuv) return CreateActionsFromVuv(*menuArgs->VuvDefinition);
    return CreateActionsFromCollection(menuArgs->Content);
}

ActionMenuCanvasController::Items ActionMenuCanvasController::CreateActionsFromCollection(const Items& collection) {
    ActionFactory factory;
    factory.AddContent(collection);
    return factory.Build(CHOICES);
}

ActionMenuCanvasController::Items ActionMenuCanvasController::CreateActionsFromInventory() const {
    constexpr int VIDEOS = 20;
    Items owned;
    for (const auto& entry : gameManager.User->Inventory.Items)
        if (const auto* item = AsGameManager(gameManager).GameDefinitions->VornContent.Find(entry->ID)) owned.push_back(*item);
    for (int i = 0; i < VIDEOS; ++i) owned.push_back(std::make_shared<VideoDefinition>("dummy_video", "dummy_video_path"));
    return CreateActionsFromCollection(owned);
}

// To read, to answer and to think about: the first of each that the story gives.
ActionMenuCanvasController::Items ActionMenuCanvasController::CreateActionsFromVuv(const VUVDefinition& story) const {
    namespace ContentType = ContentDefines::ContentType;
    // The outer loop runs over the types, so the order of the rewards does not matter between
    // types: a prompt, a quiz and a second quiz give the first quiz, then the prompt. The break
    // leaves only the inner loop, which limits each type to one and the whole to three.
    Items actions;
    for (const char* type : {ContentType::BIBLE_STORY, ContentType::QUIZ, ContentType::PROMPT})
        for (const std::string& id : story.Rewards) {
            const auto* item = AsGameManager(gameManager).GameDefinitions->VornContent.Find(id);
            if (!item || (*item)->ContentType() != type) continue;
            actions.push_back(*item);
            break;
        }
    return actions;
}

void ActionMenuCanvasController::SetupAction(ActionElements& element, const ContentPointer& item) {
    const std::string type = item->ContentType();
    // Switched on again because DisableButtons() may have switched it off for an earlier choice.
    element.button->interactable = true;
    // The item is captured by value, since the list of actions no longer exists when the button is
    // pressed.
    AddButtonListener(element.button, [this, item] { HandleActionSelected(item); });
    const auto colour = GetLoadedObject<Platform::Material>(UIDefines::PRODUCT_ICONS_COLOURS.at(type));
    element.backgroundCircle->material = element.innerCircle->material = colour;
    element.Icon->Sprite = GetLoadedObject<Platform::Sprite>(UIDefines::PRODUCT_ICONS.at(type));
    element.title->SetLocalisedTextID(contentDescriptions.at(type), {item->Name.Value()});
}

// --- What is chosen ---

void ActionMenuCanvasController::HandleActionSelected(const ContentPointer& item) {
    // Comes first so that a second press cannot report and start another move while this one is
    // under way.
    DisableButtons();
    ReportChoice(item->ContentType(), item->ID);
    // Moving to the content may destroy this screen. The Ref then tests false, and Deactivate() is
    // not called on an object that is gone.
    const Platform::Ref<ActionMenuCanvasController> self = this;
    ContentDefines::HandleMoveToContent(AsGameManager(gameManager), *item);
    if (self) Deactivate();
}

void ActionMenuCanvasController::DisableButtons() {
    for (const auto& action : {elements->middleAction, elements->leftAction, elements->rightAction}) action->button->interactable = false;
}

void ActionMenuCanvasController::ReportChoice(const std::string& choice, const std::string& id) const {
    const bool tutorial = AsGameManager(gameManager).Profile().TutorialData.IsTutorialActive();
    Engine::AnalyticsPairs report = {{"choice", choice}, {"tutorial", tutorial ? "True" : "False"}};
    // Closing the menu passes no id, so the report then has only the choice and the tutorial flag.
    if (!id.empty()) report.emplace_back("id", id);
    Engine::AnalyticsHelper::AnalyticEvent(AnalyticEvents::ACTION_MENU_CHOICES, std::move(report));
}

// They come up from below the screen, the middle one first.
void ActionMenuCanvasController::AnimateActionsIn() {
    constexpr float ICON_ANIMATION_DURATION = 1, DESCRIPTION_ANIMATION_DURATION = 1.5f, ICON_ANIMATION_WAIT_DURATION = 0.5f,
                    ANIMATION_DELAY_DURATION = 0.25f;  // seconds
    const Platform::Vector3 below = {0, -2 * Platform::Graphics::Get().ScreenSize().y, 0};
    const auto rise = [&](const Platform::Ref<Platform::RectTransform>& part, float wait, float duration) {
        Platform::Object& object = part->Owner();
        const Platform::Vector3 place = object.Transform.LocalPosition();
        // Moved down at once, before the wait begins; otherwise the part would be seen in its
        // final place and then jump.
        object.Transform.SetLocalPosition(place + below);
        CreateAndRegisterAnimationSequence().Wait(wait).Move(&object, duration, place + below, place, Engine::Ease::BackOut).Play();
    };
    float delay = 0;
    for (const auto& action : {elements->middleAction, elements->leftAction, elements->rightAction}) {
        // The icon starts half a second after its description but moves for half a second less, so
        // both arrive together: 0.5 + 1 = 0 + 1.5 for the middle. As the delay is added to both
        // the wait and the duration, the left action arrives at 2 seconds and the right at 2.5.
        rise(action->actionIconContainer, delay + ICON_ANIMATION_WAIT_DURATION, delay + ICON_ANIMATION_DURATION);
        rise(action->actionDiscriptorContainer, delay, delay + DESCRIPTION_ANIMATION_DURATION);
        delay += ANIMATION_DELAY_DURATION;
    }
}

}  // namespace Game
