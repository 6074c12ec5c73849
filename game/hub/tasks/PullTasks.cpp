#include "game/hub/tasks/PullTasks.h"

#include <algorithm>

#include "engine/services/config/Properties.h"
#include "game/data/profile/VornProfile.h"
#include "game/hub/tasks/PostTasks.h"
#include "game/manager/GameManager.h"
#include "platform/core/FormatText.h"
#include "platform/core/Utf8.h"

using Engine::Properties;
using Platform::FormatText;
using Platform::JsonNode;
using Platform::Utf8::Plain;

namespace Game {

// --- Posts ---

static constexpr std::size_t MOST_AT_ONCE = 50;  // of an answer; who sends more than was asked for isn't heard out
static constexpr std::size_t MOST_CARDS = 10;    // questions, or news, above the posts
static constexpr std::size_t LETTERS = 200;      // of a question or of news

static std::string PageOf(const std::string& endpoint, int postsAfterID, int postsPerPage) {
    const std::string page = endpoint + "?" + FormatText(Properties::Fields::PaginationPerPage, {postsPerPage});
    return postsAfterID == -1 ? page : page + FormatText(Properties::Fields::PaginationFromIndex, {postsAfterID});
}

AbstractPullPostsTask::AbstractPullPostsTask(const std::string& endpoint, int postsAfterID, int postsPerPage)
    : WebServiceTask(PageOf(endpoint, postsAfterID, postsPerPage)) {}

// An empty answer: there are no more.
void AbstractPullPostsTask::HandleResult(const Engine::HttpAnswer& response) {
    constexpr std::size_t LARGEST = 4 << 20;  // in bytes, ten times what fifty posts need; once it is read it takes thirty times the room
    const std::string_view text = response->Bytes;
    const bool isCut = text.size() > LARGEST;
    const JsonNode answer = isCut ? JsonNode::ParseStart(text.substr(0, LARGEST)) : JsonNode::Parse(text);
    const std::vector<JsonNode>& replies = answer["posts"].Items();
    Posts posts;
    for (const JsonNode& reply : replies) {
        if (posts.size() == MOST_AT_ONCE) break;
        if (isCut && !posts.empty() && &reply == &replies.back()) break;  // half of it is missing: it comes with the next page
        const auto post = std::make_shared<PrayerDef>();
        post->FromReply(reply);
        if (!post->StoredRemotely()) continue;
        // Photos, and words of one's own, are for their maker alone, whatever a post claims to be.
        if (post->Creator.ID != GameManager().User->ID()) post->Visibility = PrayerVisibilityType::Public;
        CountWaitingGift(*post);
        posts.push_back(post);
    }
    NotifyResult("Posts successfully pulled!", std::move(posts));
}

PullNewsFeedPostsTask::PullNewsFeedPostsTask(int postsAfterID, int postsPerPage)
    : AbstractPullPostsTask(Properties::Get().Endpoints.CommunityPosts, postsAfterID, postsPerPage) {}

PullUserPostsTask::PullUserPostsTask(int userID, int postsAfterID, int postsPerPage)
    : AbstractPullPostsTask(FormatText(Properties::Get().Endpoints.UserPosts, {userID}), postsAfterID, postsPerPage) {}

// Whoever has got an account since, or another one, has made them all the same.
void PullLocalUserPostsTask::RunTask() {
    const Engine::User& player = *GameManager().User;
    const Posts& all = Game::GameManager::Current().Profile().HUBCreations.Creations;
    const int count = static_cast<int>(all.size());
    const int first = std::min(postsAfterId < 0 ? 0 : postsAfterId + 1, count);
    const int last = std::min(first + postsPerPage, count);
    Posts page;
    for (int i = first; i < last; ++i) {
        page.push_back(std::make_shared<PrayerDef>(*all[i]));
        page.back()->SetCreator(player.ID(), player.DisplayName(), player.ProfilePictureID);
    }
    NotifyResult("Local posts pulled", std::move(page));
}

// --- Questions and news ---

static std::vector<std::string> asked;

PullHubPromptsTask::PullHubPromptsTask() : WebServiceTask(Properties::Get().Endpoints.Questions) {}

bool PullHubPromptsTask::HasAsked(const std::string& question) {
    return std::ranges::find(asked, question) != asked.end();
}

void PullHubPromptsTask::HandleResult(const Engine::HttpAnswer& response) {
    const std::vector<int>& answered = Game::GameManager::Current().Profile().HubPromptsData.QuestionIDsRespondedTo;
    std::vector<std::shared_ptr<HubPrompt>> prompts;
    const JsonNode answer = JsonNode::Parse(response->Bytes);
    asked.clear();
    for (const JsonNode& question : answer["questions"].Items()) {
        if (asked.size() == MOST_AT_ONCE) break;
        asked.push_back(Plain(question["title"].Text(), LETTERS));
        if (const int id = question["id"].Int(); std::ranges::find(answered, id) == answered.end() && prompts.size() < MOST_CARDS)
            prompts.push_back(std::make_shared<HubPrompt>(id, asked.back(), question["imageUrl"].Text()));
    }
    NotifyResult("Questions pulled", std::move(prompts));
}

PullNewsUpdatesTask::PullNewsUpdatesTask() : WebServiceTask(Properties::Get().Endpoints.NewsUpdates) {}

void PullNewsUpdatesTask::HandleResult(const Engine::HttpAnswer& response) {
    std::vector<std::string> news;
    const JsonNode answer = JsonNode::Parse(response->Bytes);
    for (const JsonNode& post : answer["posts"].Items())
        if (news.size() < MOST_CARDS) news.push_back(Plain(post["title"].Text(), LETTERS));
    NotifyResult("News pulled", std::move(news));
}

}  // namespace Game
