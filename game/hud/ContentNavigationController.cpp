#include "game/hud/ContentNavigationController.h"

#include "engine/services/config/Properties.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "game/data/EntryArgs.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/core/Random.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID ContentNavigation = "Prefabs/UI/Canvas/ContentNavigation";
}

namespace Game {

REGISTER_COMPONENT(ContentNavigationElements)

namespace {

// The areas' names in text ids.
constexpr std::pair<const char*, const char*> AREA_NAMES[] = {{"Vuv", "Spire"},
                                                              {"Quiz", "Guild"},
                                                              {"Video", "Theatre"},
                                                              {"Prompt", "Hall_Of_Memories"},
                                                              {"Profile", "City_Outskirts"},
                                                              {"CommunityHub", "City_Plaza"},
                                                              {"Shop", "Revivur_Shop"},
                                                              {"Talents", "Talent_Shop"},
                                                              {"Dezod", "Shiner_House"},
                                                              {"Register", "Swifts_Tower"}};

std::string NameOfArea(const std::string& key) {
    for (const auto& [area, name] : AREA_NAMES)
        if (key == area) return name;
    return {};
}

}  // namespace

// --- Whoever speaks ---

void ContentNavigationElements::AreaImages::SetActive(bool activeFlag, Platform::Callback<void()> playButtonCallback) {
    npcCharacter->Owner().SetActive(activeFlag);
    startButton->Owner().SetActive(activeFlag);
    if (activeFlag)
        startButton->Clicked += std::move(playButtonCallback);
    else
        startButton->Clicked.Clear();
}

void ContentNavigationElements::AreaImages::OverridePlayAction(Platform::Callback<void()> overrideFunction) {
    startButton->Clicked.Clear();
    startButton->Clicked += std::move(overrideFunction);
}

// --- The popup ---

ContentNavigationController::ContentNavigationController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::ContentNavigation) {}

GameManager& ContentNavigationController::Game() const {
    return AsGameManager(gameManager);
}

void ContentNavigationController::ActivateUI() {
    AddButtonListener(elements->CloseButton, [this] { CloseContent(); });
    AddButtonListener(elements->titleCloseButton, [this] { CloseContent(); });
    AddButtonListener(elements->visitButton, [this] {
        WaysOut::ToSpireDistrict(gameManager);
        Destroy();
    });
    elements->CloseButton->Owner().SetActive(!Game().TutorialManager->CurrentTutorial());  // which leads into it
    elements->visitButton->Owner().SetActive(args->Content == ContentDefines::ContentType::VUV &&
                                             !Game().Profile().TutorialData.IsTutorialActive());
    RefreshUI();
}

void ContentNavigationController::RefreshUI() {
    elements->localisedTitle->SetLocalisedTextID(GetLocalistationID(true));
    elements->descriptionText->SetLocalisedTextID(GetLocalistationID(false));
    for (auto& area : elements->mapAreaImages) {
        const bool active = area.areaID == args->Content;
        if (active) selectedArea = &area;
        area.SetActive(active, Platform::Bind<&ContentNavigationController::PlayContent>(this));
        const bool locked = active && IsLocked();
        if (!active || (area.areaID != "Dezod" && !locked)) continue;
        if (locked) area.OverridePlayAction(Platform::Bind<&ContentNavigationController::CloseContent>(this));
        area.startButton->Owner().GetBelow<Engine::LocalisedText>()->SetLocalisedTextID(locked ? "interface.GENERIC.OK"
                                                                                               : "interface.GENERIC.PLAY");
    }
    elements->leftSpeechTail->SetActive(selectedArea && selectedArea->leftSide);
    elements->rightSpeechTail->SetActive(selectedArea && !selectedArea->leftSide);
}

bool ContentNavigationController::IsLocked() const {
    return args->Content == "Dezod" && !Game().Profile().QuestData.CanPlayDezod;
}

std::string ContentNavigationController::GetLocalistationID(bool title) const {
    const std::string area = NameOfArea(args->Content);
    if (title) return "interface." + area + "_Title";

    std::string form, suffix;
    if (IsLocked())
        form = "_Locked";
    else if (args->Content == "Register")
        form = Game().HasAccount() ? "_Registered" : "_Not_Registered";
    const std::string language = Engine::LocalisationHelpers::GetServerLanguageCode();
    if (Game().Profile().TutorialData.IsTutorialActive() && Game().TutorialManager->CurrentTutorial())
        suffix = "_Tutorial";
    else if (args->Content == "Register" && gameManager.User->IsRegisteredUser() && !Game().HasAccount())
        suffix = "_Again";
    else if (args->Content == "CommunityHub" && !Engine::Properties::Get().HasWebService())
        suffix = "_Alone";
    else if (args->Content == ContentDefines::ContentType::VIDEO && language == "sr")
        suffix = "_Serbian_Override";
    else if (args->Content == ContentDefines::ContentType::VIDEO && language == "pt")
        suffix = "_Portuguese_Override";
    return "interface." + area + form + "_Description" + suffix;
}

void ContentNavigationController::CloseContent() {
    const Platform::Ref<ContentNavigationController> self = this;
    OnContentFinished.Raise();
    if (self && IsActive) Deactivate();
}

void ContentNavigationController::Deactivate() {
    Screen::Deactivate();
    if (selectedArea && elements) selectedArea->SetActive(false);
    selectedArea = nullptr;
}

// --- Play ---

void ContentNavigationController::PlayContent() {
    if (LeaveMap())
        Destroy();
    else
        CloseContent();
}

bool ContentNavigationController::LeaveMap() {
    const std::string& area = args->Content;
    if (area == "CommunityHub")
        return WaysOut::To(Game(), "VaZuridIVEState", std::make_shared<VaZuridIVEArgs>(StoryHUBDestination::Default));
    if (area == "Profile") return WaysOut::To(Game(), "PlayerHomeState");
    if (area == "Register") {
        BubbleEventUp(Game().HasAccount() ? RECRUIT : REGISTER);
        return true;
    }
    if (area == "Dezod") {
        const auto& levels = Game().GameDefinitions->DezodLevels;
        if (IsLocked() || levels.empty()) return false;
        const auto& level = levels[Platform::Random::Get().Index(static_cast<int>(levels.size()))];
        return ContentDefines::HandleMoveToContentType(Game(), ContentDefines::ContentType::DEZOD_LEVEL, level->ID);
    }
    return ContentDefines::HandleMoveToContentType(Game(), area);
}

}  // namespace Game
