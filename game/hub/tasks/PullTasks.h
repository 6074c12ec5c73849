#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/services/web/WebServiceTask.h"
#include "game/data/profile/PrayerDef.h"

// What the community's screens ask for.
namespace Game {

using Post = std::shared_ptr<PrayerDef>;
using Posts = std::vector<Post>;

// A question that the community may answer.
struct HubPrompt : Engine::Args {
    HubPrompt(int id, std::string description, std::string imageUrl)
        : ID(id), Description(std::move(description)), ImageUrl(std::move(imageUrl)) {}
    int ID;
    std::string Description;
    std::string ImageUrl;  // below the service's address
};

// A page of posts, newest first. -1: from the beginning.
class AbstractPullPostsTask : public Engine::WebServiceTask<Posts> {
public:
    static constexpr int POSTS_PER_PAGE = 5;

protected:
    AbstractPullPostsTask(const std::string& endpoint, int postsAfterID, int postsPerPage);
    void HandleResult(const Engine::HttpAnswer& response) override;
};

// Everybody's public posts.
class PullNewsFeedPostsTask : public AbstractPullPostsTask {
public:
    explicit PullNewsFeedPostsTask(int postsAfterID = -1, int postsPerPage = POSTS_PER_PAGE);
};

class PullUserPostsTask : public AbstractPullPostsTask {
public:
    explicit PullUserPostsTask(int userID, int postsAfterID = -1, int postsPerPage = POSTS_PER_PAGE);
};

// The player's own posts, as this device keeps them. They are counted from 0; the page begins behind `postsAfterId`.
class PullLocalUserPostsTask : public Engine::AbstractTask<Posts> {
public:
    static constexpr int POSTS_PER_PAGE = 15;

    explicit PullLocalUserPostsTask(int postsAfterId = -1, int postsPerPage = POSTS_PER_PAGE)
        : postsAfterId(postsAfterId), postsPerPage(postsPerPage) {}

protected:
    void RunTask() override;

private:
    int postsAfterId, postsPerPage;
};

// The questions that this player hasn't answered yet.
class PullHubPromptsTask : public Engine::WebServiceTask<std::vector<std::shared_ptr<HubPrompt>>> {
public:
    PullHubPromptsTask();

    // Whether the service's last list had this question, answered or not.
    static bool HasAsked(const std::string& question);

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;
};

class PullNewsUpdatesTask : public Engine::WebServiceTask<std::vector<std::string>> {
public:
    PullNewsUpdatesTask();

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;
};

}  // namespace Game
