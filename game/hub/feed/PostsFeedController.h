#pragma once

#include "game/data/profile/VaZuridIVEUser.h"
#include "game/hub/creation/Prayer.h"
#include "platform/screen/ScrollView.h"

namespace Game {

class PrayerViewController;

struct PostsFeedControllerArgs : Engine::Args {
    Platform::Ref<Platform::ScrollView> ScrollRect;  // of the page that the posts are a part of
    Platform::Callback<void()> OnPostsWiped;         // a new look has begun
    // A page of them is there, perhaps an empty one.
    Platform::Callback<void(const std::vector<Platform::Ref<Prayer>>& newPosts)> OnPostsDownloaded;
    Platform::Callback<void()> OnPostDownloadFailed;
};

struct PostViewControllerArgs : Engine::Args {
    explicit PostViewControllerArgs(Post prayerDef) : PrayerDef(std::move(prayerDef)), Picture(PrayerDef->Image.Texture) {}
    Post PrayerDef;
    std::shared_ptr<Platform::Texture> Picture;  // the feed may let go of it
};

// Two columns of posts without an end: of everybody, or of one player. Who comes near their end gets the next page.
class PostsFeedController : public AbstractHUBController {
public:
    static constexpr float MIN_SCROLL_VEL_TO_ALLOW_PRAYER_CLICKS = 100;  // upwards, units a second: a tap only stops it
    static constexpr float PULL_MORE_FRACTION = 0.5f;                    // of a screen that is left below
    static constexpr int MOST_UNSEEN_PAGES = 10;                         // in a row, of posts that can't be shown, until it rests
    static constexpr float REST = 3;                                     // seconds
    static constexpr float NEAR_SCREENS = 1;                             // above and below the window: these posts keep their pictures

    PostsFeedController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractHUBController(gameManager, parent, false) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;
    void GameUpdate(float dt) override;
    void ToOnline() override;
    void ToOffline() override;

    // From the beginning.
    void PopulateNewsFeed();
    void PopulateUserFeed(std::shared_ptr<VaZuridIVEUser> user);
    void Refresh();
    // From the beginning, or the next page.
    void PullNewsfeedPosts(bool carryOnFromLastPull);
    void PullUserPosts(bool carryOnFromLastPull);
    int PostCount() const { return static_cast<int>(posts.size()); }

    Platform::Ref<Platform::Object> PostsHolder;

private:
    using PageTask = std::shared_ptr<Engine::AbstractTask<Posts>>;

    void SetupUI();
    void PopulateFeed(bool carryOnFromLastPull);
    void ClearPrayers();
    bool IsOwnFeed() const;
    bool OwnPostsWait() const;
    bool IsNearEnd() const;
    void SeeWindow();

    std::shared_ptr<Engine::TaskChain> BeginWork();
    void PullFrom(bool carryOnFromLastPull);
    void PullPosts();
    PageTask TaskForPage(bool connected) const;
    void PullFromDevice();
    bool PullOlder();
    void PostDownloadFailed();
    void PostDownloadSuccess(const Posts& pulledPosts);
    Posts NewOnes(const Posts& pulledPosts) const;
    Engine::TaskPointer CreatePostTask(const Post& prayerDef);
    void PostCreationSuccess();
    void PostCreationAborted();

    void OnPrayerSelected(const Post& prayerDef);
    void OnProfileSelected(Engine::BubbleEvent& event);
    bool IsFlung() const { return args->ScrollRect->Velocity.y >= MIN_SCROLL_VEL_TO_ALLOW_PRAYER_CLICKS; }

    std::shared_ptr<PostsFeedControllerArgs> args;
    Platform::Ref<Platform::Object> columns[2];
    std::vector<Platform::Ref<Prayer>> posts, downloadedPosts;  // the latter belong to the page that is being built
    std::weak_ptr<Engine::TaskChain> work;                      // asks for a page, or builds it
    Platform::Ref<PrayerViewController> openPost;
    std::shared_ptr<VaZuridIVEUser> targetUser;  // none: everybody's posts
    Post lastPulled;                             // the next page begins behind it, whether it could be shown or not
    int pulledCount = 0;                         // up to there
    int unseenPages = 0;                         // the last ones
    float rest = 0;                              // seconds until the next page, behind many of those
    int newestPull = 0;                          // what an older one brings comes too late
    bool updatingPosts = true;                   // nothing more is pulled meanwhile, nor after a failure
    bool pulledAllPosts = false;
    bool dontUpdateTillRefresh = false;  // the connection has changed: the device and the service may have different posts
};

}  // namespace Game
