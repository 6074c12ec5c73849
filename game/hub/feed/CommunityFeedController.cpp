#include "game/hub/feed/CommunityFeedController.h"

#include <algorithm>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "game/hub/PullNewDonationsTask.h"
#include "game/hub/VaZuridIVEScreenController.h"
#include "game/hub/creation/TextPostCreator.h"
#include "game/hub/feed/Gifts.h"
#include "game/manager/GameManager.h"

using Platform::Bind;

namespace Game {

std::shared_ptr<Engine::TaskChain> CommunityFeedController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractMainHUBController::GetInitialisationTasks(std::move(initData));
    chain->AddTaskDelegate([this] {
        const auto feed = std::make_shared<PostsFeedControllerArgs>();
        feed->ScrollRect = scrollRect;
        feed->OnPostsWiped = Bind(this, [this] { DestroyNoContentObject(); });
        feed->OnPostsDownloaded =
            Bind(this, [this] { feedController.PostCount() == 0 ? ShowNoContent("interface.HUB.NO_POSTS") : DestroyNoContentObject(); });
        feed->OnPostDownloadFailed = Bind(this, [this] { ShowNoContent("interface.HUB.FAILED_TO_FIND_POSTS"); });
        return feedController.GetInitialisationTasks(feed);
    });
    return chain;
}

std::shared_ptr<Engine::TaskChain> CommunityFeedController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractMainHUBController::GetActivationTasks(std::move(activationData));
    for (const auto& card : storyResponseControllers)
        if (!card->IsClosed) chain->Add(card->GetActivationTasks(), false);
    chain->Add(feedController.GetActivationTasks());
    chain->AddFunctionCallTask([this] { ActivateUI(); });
    return chain;
}

void CommunityFeedController::ActivateUI() {
    DestroyNoContentObject();  // the next page may come now
    if (feedController.PostCount() == 0) feedController.PopulateNewsFeed();
    if (!std::exchange(pulledCMSContent, true) && Engine::WebConnectivityUtility::Instance().IsOnline) PullCMSContent();
    PullGifts();
    Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::VA_ZURID_IVE_COMMUNITY_FEED_OPENED);
    LogScreenLoaded();
}

void CommunityFeedController::ShowNoContent(const char* textOnline) {
    CreateNoContentTextTasks(scrollRect->content->Owner(), WhyNothing(textOnline))->Execute();
}

// Or what is said in their place.
void CommunityFeedController::PutPostsLast() {
    feedController.PostsHolder->SetAsLastSibling();
    if (NoContentObject()) NoContentObject()->SetAsLastSibling();
}

// --- Above the posts ---

// The page doesn't wait for them: with a slow service its door would stay shut meanwhile. Who leaves it before they are all there gets them
// at the next visit.
void CommunityFeedController::PullCMSContent() {
    auto chain = CreateHUBWebServiceTaskChain();
    const auto prompts = std::make_shared<std::vector<std::shared_ptr<HubPrompt>>>();
    const auto news = std::make_shared<std::vector<std::string>>();
    chain->AddTaskDelegate(
        [prompts] {
            const auto task = std::make_shared<PullHubPromptsTask>();
            task->OnResult += [prompts](const auto& pulled) { *prompts = pulled; };
            return task;
        },
        false);
    chain->AddTaskDelegate([=, this] { return CreatePromptCards(*prompts); }, false);
    chain->AddTaskDelegate(
        [news] {
            const auto task = std::make_shared<PullNewsUpdatesTask>();
            task->OnResult += [news](const auto& pulled) { *news = pulled; };
            return task;
        },
        false);
    chain->AddTaskDelegate([=, this] { return CreateNewsCards(*news); }, false);
    chain->OnAbort += Bind(this, [this] { pulledCMSContent = false; });
    chain->Execute();
}

void CommunityFeedController::PullGifts() {
    auto chain = CreateHUBWebServiceTaskChain();
    chain->Add(std::make_shared<PullNewDonationsTask>(gameManager.User), false);
    chain->AddFunctionCallTask([this] { Gifts::Show(*this); });
    chain->Execute();
}

bool CommunityFeedController::HasCardFor(const HubPrompt& prompt) const {
    return std::ranges::any_of(storyResponseControllers, [&](const auto& card) { return card->PromptID() == prompt.ID; });
}

Engine::TaskPointer CommunityFeedController::CreatePromptCards(const std::vector<std::shared_ptr<HubPrompt>>& prompts) {
    auto chain = std::make_shared<Engine::TaskChain>(this);
    for (const auto& prompt : prompts) {
        if (HasCardFor(*prompt)) continue;
        auto& card = CreateController<StoryResponseController>();
        storyResponseControllers.push_back(&card);
        const auto respond = Bind(this, [this, prompt] { BubbleEventUp(VaZuridIVEScreenController::TO_STORY_RESPONSE, prompt); });
        chain->Add(card.GetInitialiseAndActivateTasks(
                       {}, std::make_shared<StoryResponseControllerArgs>(prompt, respond, &scrollRect->content->Owner())),
                   false);
        chain->AddFunctionCallTask([this] { PutPostsLast(); });
    }
    return chain;
}

Engine::TaskPointer CommunityFeedController::CreateNewsCards(const std::vector<std::string>& news) {
    auto chain = std::make_shared<Engine::TaskChain>(this);
    for (const std::string& text : news) {
        chain->Add(std::make_shared<CreateTextPostTask>(text, scrollRect->content->Owner()), false);
        chain->AddFunctionCallTask([this] { PutPostsLast(); });
    }
    return chain;
}

}  // namespace Game
