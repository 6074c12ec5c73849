#include "game/hub/VaZuridIVEScreenController.h"

#include "engine/framework/tasks/WaitTasks.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/config/Properties.h"
#include "game/hub/creation/PrayerCreationToolController.h"
#include "game/hub/feed/CommunityFeedController.h"
#include "game/hub/feed/NewPrayerController.h"
#include "game/hub/profile/FindUsersScreenController.h"
#include "game/hub/profile/MyStoryProfileController.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
const Engine::AssetID VaZuridIVE = "Prefabs/UI/Canvas/VaZuridIVECanvas";
}

namespace AnalyticEvents = Engine::AnalyticEvents;
namespace AnalyticPeopleProperties = Engine::AnalyticPeopleProperties;

namespace Game {

REGISTER_COMPONENT(VaZuridIVECanvasElements)

using CreationArgs = PrayerCreationToolControllerArgs;

VaZuridIVEScreenController::VaZuridIVEScreenController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::VaZuridIVE) {
    subControllers = {&CreateController<CommunityFeedController>(), &CreateController<MyStoryProfileController>(),
                      &CreateController<FindUsersScreenController>(), &CreateController<NewPrayerController>(),
                      &CreateController<PrayerCreationToolController>()};
}

// The pages are parts of this canvas: they begin when it is there.
std::shared_ptr<Engine::TaskChain> VaZuridIVEScreenController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    for (AbstractCanvasController* page : subControllers) chain->AddTaskDelegate([page] { return page->GetInitialisationTasks(); });
    return chain;
}

void VaZuridIVEScreenController::SetupUI() {
    AddEventListener(TO_PROFILE, Platform::Bind(this, [this](const std::shared_ptr<MyStoryProfileControllerArgs>& data) {
                         TriggerStateSwitch([=, this] { ToProfile(data); });
                     }));
    AddEventListener(
        TO_STORY_RESPONSE, Platform::Bind(this, [this](const std::shared_ptr<HubPrompt>& prompt) {
            const std::string inspiration = prompt ? prompt->Description : "";
            const int id = prompt ? prompt->ID : -1;
            TriggerStateSwitch([=, this] { ToCreation(std::make_shared<CreationArgs>(PrayerVisibilityType::Private, inspiration, id)); });
        }));
    AddEventListener(CREATE_POST, Platform::Bind(this, [this](const std::shared_ptr<CreationArgs>& data) {
                         TriggerStateSwitch([=, this] { ToCreation(data); });
                     }));
}

void VaZuridIVEScreenController::ActivateUI() {
    for (const auto& withOthers : {elements->News, elements->FindUsers})
        withOthers->Owner().SetActive(Engine::Properties::Get().HasWebService());
    const auto lead = [this](const Platform::Ref<Platform::Button>& tab, void (VaZuridIVEScreenController::*there)()) {
        AddButtonListener(tab, [=, this] { Leave([=, this] { TriggerStateSwitch([=, this] { (this->*there)(); }); }); });
    };
    lead(elements->News, &VaZuridIVEScreenController::ToCommunityFeed);
    lead(elements->Profile, &VaZuridIVEScreenController::ToProfile);
    lead(elements->FindUsers, &VaZuridIVEScreenController::ToFindUsers);
    lead(elements->Creations, &VaZuridIVEScreenController::ToCreation);
    AddButtonListener(elements->ExitButton, [this] { Leave([this] { ToMap(); }); });
}

// --- In and out ---

std::shared_ptr<Engine::TaskChain> VaZuridIVEScreenController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { OpenDestination(); });
    chain->AddFunctionCallTask([this] {
        LogScreenLoaded();
        Engine::AnalyticsHelper::AnalyticEvent(AnalyticEvents::VA_ZURID_IVE_SCREEN_OPENED);
        Engine::AnalyticsClient::Instance().BeginTimer(AnalyticPeopleProperties::MY_STORY_OPENED_TIME, [](double seconds) {
            Engine::AnalyticsClient::Instance().Identify(
                AnalyticEvents::UPDATE_OPERATION_ADD, {{AnalyticPeopleProperties::TIME_SPENT_IN_MY_STORY, std::to_string(seconds / 60)}});
        });
    });
    return chain;
}

void VaZuridIVEScreenController::OpenDestination() {
    switch (args->Destination) {
        case StoryHUBDestination::UserProfile: return TriggerStateSwitch([this] { ToProfile(); });
        case StoryHUBDestination::Followers:
            return TriggerStateSwitch([this] { ToProfile(OwnProfile(true, MyStoryProfileDestination::Followers)); });
        case StoryHUBDestination::CreatePrayer: return TriggerStateSwitch([this] { ToCreation(); });
        case StoryHUBDestination::ResponsePrayer: {
            const auto* question = args->Data.TryAs<std::string>();
            const auto post = std::make_shared<CreationArgs>(PrayerVisibilityType::Private, question ? *question : "", -1, args->QuestID,
                                                             args->AddXPReward);
            const auto later = std::make_shared<Engine::TaskChain>(this);
            later->Add(std::make_shared<Engine::WaitTillEndOfFrameTask>());
            later->AddFunctionCallTask([this, post] { TriggerStateSwitch([=, this] { ToCreation(post); }); });
            return later->Execute();
        }
        default: return TriggerStateSwitch([this] { Engine::Properties::Get().HasWebService() ? ToCommunityFeed() : ToCreation(); });
    }
}

void VaZuridIVEScreenController::ToMap() {
    Engine::AnalyticsClient::Instance().EndTimer(AnalyticPeopleProperties::MY_STORY_OPENED_TIME);
    WaysOut::ToOlvane(gameManager);
}

// --- Pages ---

void VaZuridIVEScreenController::ToCommunityFeed() {
    SwitchSubState<CommunityFeedController>(elements->News);
}
void VaZuridIVEScreenController::ToProfile() {
    ToProfile(OwnProfile(false, MyStoryProfileDestination::Default));
}
void VaZuridIVEScreenController::ToProfile(std::shared_ptr<MyStoryProfileControllerArgs> data) {
    SwitchSubState<MyStoryProfileController>(elements->Profile, std::move(data));
}
void VaZuridIVEScreenController::ToFindUsers() {
    SwitchSubState<FindUsersScreenController>(elements->FindUsers);
}
void VaZuridIVEScreenController::ToCreation() {
    SwitchSubState<NewPrayerController>(elements->Creations);
}
void VaZuridIVEScreenController::ToCreation(std::shared_ptr<PrayerCreationToolControllerArgs> data) {
    SwitchSubState<PrayerCreationToolController>(elements->Creations, std::move(data));
}

std::shared_ptr<MyStoryProfileControllerArgs> VaZuridIVEScreenController::OwnProfile(bool forceRefresh,
                                                                                     MyStoryProfileDestination destination) const {
    return std::make_shared<MyStoryProfileControllerArgs>(std::make_shared<VaZuridIVEUser>(gameManager.User), forceRefresh, destination);
}

// Who is making a picture is asked first.
void VaZuridIVEScreenController::Leave(std::function<void()> go) {
    auto* editor = dynamic_cast<PrayerCreationToolController*>(activeSubController.Get());
    editor && editor->IsActive ? editor->Leave(std::move(go)) : go();
}

void VaZuridIVEScreenController::TriggerStateSwitch(const std::function<void()>& switchFunc) {
    if (!Loading && (!activeSubController || activeSubController->IsActive)) switchFunc();
}

template <class T>
void VaZuridIVEScreenController::SwitchSubState(const Platform::Ref<Platform::Button>& tab, Engine::Data data) {
    UpdateHUBTabs(tab);
    for (AbstractCanvasController* page : subControllers)
        if (dynamic_cast<T*>(page)) return SwitchSubState(*page, std::move(data));
}

void VaZuridIVEScreenController::SwitchSubState(AbstractCanvasController& next, Engine::Data data) {
    if (activeSubController) activeSubController->Deactivate();
    activeSubController = &next;
    Loading = true;
    elements->ExitButton->interactable = false;
    // Also when the page could not open: the way out is never closed for good.
    const auto loaded = Platform::Bind<&VaZuridIVEScreenController::SubstateLoaded>(this);
    next.GetActivationTasks(std::move(data))->Execute(loaded, loaded, loaded);
}

void VaZuridIVEScreenController::SubstateLoaded() {
    Loading = false;
    elements->ExitButton->interactable = true;
}

void VaZuridIVEScreenController::UpdateHUBTabs(const Platform::Ref<Platform::Button>& tab) {
    const auto show = [](const Platform::Ref<Platform::Button>& which, bool on) {
        if (!which) return;
        which->Owner().Find("ImageOn")->SetActive(on);
        which->Owner().Find("ImageOff")->SetActive(!on);
    };
    show(std::exchange(previousSelectedButton, tab), false);
    show(tab, true);
}

}  // namespace Game
