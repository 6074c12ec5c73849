#include "game/hub/profile/FindUsersScreenController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/web/ContactTasks.h"
#include "game/hub/profile/ContactCards.h"
#include "platform/render/Graphics.h"

using Platform::Bind;

namespace Game {

std::shared_ptr<Engine::TaskChain> FindUsersScreenController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractMainHUBController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({ContactCards::TITLE_BAR}));
    chain->AddFunctionCallTask(
        [this] { AddEventListener(REFRESH_REQUEST, Bind<&FindUsersScreenController::PopulateSuggestedUsers>(this)); });
    return chain;
}

std::shared_ptr<Engine::TaskChain> FindUsersScreenController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractMainHUBController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ShowUsers(); });
    return chain;
}

void FindUsersScreenController::ShowUsers() {
    if (!hasAllUsers) PopulateSuggestedUsers();
    for (const auto& card : profileDescControllers)
        card->Activate({}, std::make_shared<ProfileDescriptionControllerActivationArgs>(card->User, MyStoryProfileDestination::Default));
    Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::VA_ZURID_IVE_DISCOVER_FEED_OPENED);
    LogScreenLoaded();
}

// The sections come in this order, whichever answer is first.
void FindUsersScreenController::PopulateSuggestedUsers() {
    hasAllUsers = false;
    ClearScreen();
    const auto rankings = std::make_shared<std::array<Ranking, 3>>(std::array<Ranking, 3>{
        {{"interface.HUB.POPULAR_USERS", {}}, {"interface.HUB.ACTIVE_USERS", {}}, {"interface.HUB.LIKED_USERS", {}}}});
    auto chain = CreateHUBWebServiceTaskChain();
    chain->AddTaskDelegate([rankings] {
        const std::shared_ptr<Engine::GetSuggestedUsersTask> tasks[] = {std::make_shared<Engine::GetMostPopularUsersTask>(),
                                                                        std::make_shared<Engine::GetMostActiveUsersTask>(),
                                                                        std::make_shared<Engine::GetMostLikedUsersTask>()};
        const auto all = std::make_shared<Engine::ParallelTaskChain>(nullptr);
        for (std::size_t i = 0; i < rankings->size(); ++i) {
            tasks[i]->OnResult += [rankings, i](const Users& users) { (*rankings)[i].Best = users; };
            all->Add(tasks[i]);
        }
        return all;
    });
    for (std::size_t i = 0; i < rankings->size(); ++i)
        chain->AddTaskDelegate([=, this] { return SetupSuggestedUsersTasks((*rankings)[i]); });
    chain->Execute(Bind(this, [this] { hasAllUsers = true; }), Bind<&FindUsersScreenController::OnUserDownloadFailed>(this));
}

void FindUsersScreenController::ClearScreen() {
    DestroyNoContentObject();
    for (const auto& card : std::exchange(profileDescControllers, {}))
        if (card) card->Destroy();
    for (const auto& section : std::exchange(sections, {}))
        if (section) section->Destroy();
}

Engine::TaskPointer FindUsersScreenController::SetupSuggestedUsersTasks(const Ranking& ranking) {
    Platform::Object& content = scrollRect->content->Owner();
    const float border = Platform::Graphics::Get().ScreenSize().y * BORDER_SIZE_FRACTION, padding = std::ceil(border);
    content.Get<Platform::VerticalGroup>()->spacing = border;
    sections.push_back(&InstantiateObject(ContactCards::TITLE_BAR, &content));
    ContactCards::SetupTitle(*sections.back(), ranking.TitleID);
    const auto& grid = ContactCards::MakeGrid(content, "SuggestedUsersGrid", ContactCards::RoomIn(content), padding, {padding, padding});
    sections.push_back(&grid.Owner());

    const auto chain = std::make_shared<Engine::TaskChain>(this);
    for (std::size_t i = 0; i < std::min(ranking.Best.size(), MAX_USERS_PER_SECTION); ++i) {
        auto& card = CreateController<ProfileDescriptionController>();
        profileDescControllers.push_back(&card);
        chain->Add(ContactCards::AddCard(card, grid, ranking.Best[i]));
    }
    return chain;
}

void FindUsersScreenController::OnUserDownloadFailed() {
    ClearScreen();
    CreateNoContentTextTasks(scrollRect->content->Owner(), WhyNothing("interface.HUB.FAILED_TO_FIND_USERS"))->Execute();
}

}  // namespace Game
