#include "game/hub/feed/PostsFeedController.h"

#include <set>

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/TransactionProcessor.h"
#include "game/data/profile/VornProfile.h"
#include "game/hub/VaZuridIVEScreenController.h"
#include "game/hub/creation/CreatePrayerTask.h"
#include "game/hub/feed/PrayerViewController.h"
#include "game/manager/GameManager.h"
#include "platform/core/OrderedMap.h"
#include "platform/render/Graphics.h"

using Platform::Bind;

namespace Game {

std::shared_ptr<Engine::TaskChain> PostsFeedController::GetInitialisationTasks(Engine::Data initData) {
    args = initData.Shared<PostsFeedControllerArgs>();
    auto chain = AbstractHUBController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void PostsFeedController::SetupUI() {
    using Engine::NodeUtils::GetNamed;
    PostsHolder = &GetNamed(args->ScrollRect->Owner(), "PostsHolder");
    columns[0] = &GetNamed(*PostsHolder, "LeftPosts");
    columns[1] = &GetNamed(*PostsHolder, "RightPosts");
    AddEventListener(REFRESH_REQUEST, Bind<&PostsFeedController::Refresh>(this));
    AddEventListener(Prayer::DISPLAY_PRAYER, Bind<&PostsFeedController::OnPrayerSelected>(this));
    AddEventListener(VaZuridIVEScreenController::TO_PROFILE, Bind<&PostsFeedController::OnProfileSelected>(this));
}

// Posts that were there before are shown again, below whatever the page has put above them meanwhile.
std::shared_ptr<Engine::TaskChain> PostsFeedController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractHUBController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        PostsHolder->SetAsLastSibling();
        for (const auto& post : posts) post->Activate();
        if (!posts.empty()) updatingPosts = false;
    });
    return chain;
}

void PostsFeedController::Deactivate() {
    ++newestPull;
    AbstractHUBController::Deactivate();
}

void PostsFeedController::ToOnline() {
    dontUpdateTillRefresh = true;
    AbstractHUBController::ToOnline();
}
void PostsFeedController::ToOffline() {
    dontUpdateTillRefresh = true;
    AbstractHUBController::ToOffline();
}

// --- What is shown ---

void PostsFeedController::PopulateNewsFeed() {
    targetUser = nullptr;
    PopulateFeed(false);
}
void PostsFeedController::PopulateUserFeed(std::shared_ptr<VaZuridIVEUser> user) {
    targetUser = std::move(user);
    PopulateFeed(false);
}

void PostsFeedController::Refresh() {
    args->OnPostsWiped();
    PopulateFeed(false);
}

void PostsFeedController::PopulateFeed(bool carryOnFromLastPull) {
    updatingPosts = true;
    if (!carryOnFromLastPull) ClearPrayers();
    targetUser ? PullUserPosts(carryOnFromLastPull) : PullNewsfeedPosts(carryOnFromLastPull);
}

void PostsFeedController::PullNewsfeedPosts(bool carryOnFromLastPull) {
    PullFrom(carryOnFromLastPull);
}
void PostsFeedController::PullUserPosts(bool carryOnFromLastPull) {
    if (!carryOnFromLastPull || !dontUpdateTillRefresh) PullFrom(carryOnFromLastPull);
}

void PostsFeedController::PullFrom(bool carryOnFromLastPull) {
    if (!carryOnFromLastPull) {
        lastPulled.reset();
        pulledCount = unseenPages = 0;
        rest = 0;
        pulledAllPosts = dontUpdateTillRefresh = false;
    }
    PullPosts();
}

// With what is still on its way: it would be shown beside the new page.
void PostsFeedController::ClearPrayers() {
    if (const auto old = work.lock(); old && old->IsRunning) old->Abort();
    for (const auto& post : std::exchange(posts, {}))
        if (post) post->Destroy();
}

bool PostsFeedController::IsOwnFeed() const {
    return targetUser && targetUser->ID() == gameManager.User->ID();
}

// The service doesn't know all of them yet.
bool PostsFeedController::OwnPostsWait() const {
    const auto isPost = [](const auto& call) { return call->Identifier == Engine::Properties::Get().Endpoints.CreatePost; };
    return std::ranges::any_of(gameManager.WebServiceTransactionProcessor->Queue->TransactionQueue, isPost);
}

void PostsFeedController::GameUpdate(float dt) {
    AbstractHUBController::GameUpdate(dt);
    SeeWindow();
    rest = std::max(0.0f, rest - dt);
    const bool hasMore = (isOnline || IsOwnFeed()) && !pulledAllPosts;
    if (hasMore && !updatingPosts && rest == 0 && IsNearEnd()) PopulateFeed(true);
}

bool PostsFeedController::IsNearEnd() const {
    const Platform::ScrollView& view = *args->ScrollRect;
    return view.Position(1) * view.content->Size().y < PULL_MORE_FRACTION * Platform::Graphics::Get().ScreenSize().y;
}

void PostsFeedController::SeeWindow() {
    const Platform::Rect window = args->ScrollRect->Owner().Rect()->WorldRect();
    const float room = window.Size().y * NEAR_SCREENS;
    for (const auto& post : posts) {
        const Platform::Rect place = post->RootTransform->WorldRect();
        post->SetNear(place.Max.y > window.Min.y - room && place.Min.y < window.Max.y + room);
    }
}

// --- Pages ---

std::shared_ptr<Engine::TaskChain> PostsFeedController::BeginWork() {
    auto chain = CreateHUBWebServiceTaskChain();
    work = chain;
    return chain;
}

void PostsFeedController::PullPosts() {
    const int pull = ++newestPull;
    const auto go = Bind(this, [=, this](bool connected) {
        if (pull != newestPull) return;
        const bool reachable = isOnline && connected;
        if (!reachable && !IsOwnFeed()) return args->OnPostDownloadFailed();
        auto chain = BeginWork();
        chain->AddTaskDelegate([=, this]() -> Engine::TaskPointer {  // only now it is certain who plays
            const PageTask page = TaskForPage(reachable);
            page->OnResult += Bind(this, [=, this](const Posts& pulledPosts) {
                if (pull == newestPull) PostDownloadSuccess(pulledPosts);
            });
            page->OnFault += Bind(this, [=, this] {
                if (pull == newestPull) PostDownloadFailed();
            });
            return page;
        });
        chain->Execute();
    });
    AsGameManager(gameManager).CheckInternetConnection(go, true);
}

// What the player has made is on the device, too, whatever is wrong with the service.
void PostsFeedController::PostDownloadFailed() {
    const bool hasOwn = IsOwnFeed() && !lastPulled && !AsGameManager(gameManager).Profile().HUBCreations.Creations.empty();
    hasOwn ? PullFromDevice() : args->OnPostDownloadFailed();
}

void PostsFeedController::PullFromDevice() {
    const auto own = std::make_shared<PullLocalUserPostsTask>(pulledCount - 1);
    own->OnResult += Bind<&PostsFeedController::PostDownloadSuccess>(this);
    own->Execute();
}

// Behind the service's last post: it knows only what was made with this account, and a guest gets another one on a new computer, say.
bool PostsFeedController::PullOlder() {
    if (!IsOwnFeed()) return false;
    const Posts& own = AsGameManager(gameManager).Profile().HUBCreations.Creations;
    const auto isOlder = [self = gameManager.User->ID()](const Post& post) { return post->Creator.ID >= 0 && post->Creator.ID != self; };
    const auto older = std::find_if(own.begin() + std::min<std::ptrdiff_t>(pulledCount, std::ssize(own)), own.end(), isOlder);
    if (older == own.end()) return false;
    pulledCount = static_cast<int>(older - own.begin());
    PullFromDevice();
    return true;
}

// What began with the device's own posts goes on with them.
PostsFeedController::PageTask PostsFeedController::TaskForPage(bool connected) const {
    const bool fromDevice = lastPulled ? !lastPulled->StoredRemotely() : IsOwnFeed() && OwnPostsWait();
    if (!connected || fromDevice) return std::make_shared<PullLocalUserPostsTask>(pulledCount - 1);
    const int after = lastPulled ? lastPulled->PostID : -1;
    if (!targetUser) return std::make_shared<PullNewsFeedPostsTask>(after);
    return std::make_shared<PullUserPostsTask>(targetUser->ID(), after);
}

void PostsFeedController::PostDownloadSuccess(const Posts& pulledPosts) {
    if (pulledPosts.empty() && PullOlder()) return;
    auto chain = BeginWork();
    const Posts newOnes = NewOnes(pulledPosts);
    pulledAllPosts = newOnes.empty();
    if (!pulledPosts.empty()) lastPulled = pulledPosts.back();
    pulledCount += static_cast<int>(pulledPosts.size());
    for (const Post& post : newOnes) chain->AddTaskDelegate([this, post] { return CreatePostTask(post); }, false);
    const auto aborted = Bind<&PostsFeedController::PostCreationAborted>(this);
    chain->Execute(Bind<&PostsFeedController::PostCreationSuccess>(this), aborted, aborted);
}

// Nobody sees a post twice, whatever the answer holds.
Posts PostsFeedController::NewOnes(const Posts& pulledPosts) const {
    std::set<int> shown;
    for (const auto& post : posts) shown.insert(post->PrayerID());
    shown.erase(-1);  // the player's own, which the service doesn't have yet
    Platform::OrderedMap<std::string, Post> pending;
    for (const Post& post : pulledPosts) {
        if (shown.contains(post->PostID)) continue;
        const CreatedAtData& at = post->CreatedAt;
        const std::string picture = post->Image.ImageURL.empty() ? post->Image.LocalURL.value_or("") : post->Image.ImageURL;
        pending[Platform::FormatText("{0} {1}{2}{3}{4}", {post->PostID, at.Day, at.Hour, at.Minute, picture})] = post;
    }
    Posts newOnes;
    for (const auto& [key, post] : pending) newOnes.push_back(post);
    return newOnes;
}

Engine::TaskPointer PostsFeedController::CreatePostTask(const Post& prayerDef) {
    const auto& column = columns[(posts.size() + downloadedPosts.size()) % 2];
    const auto task = std::make_shared<CreatePrayerTask>(prayerDef, *column, *this);
    task->OnResult += Bind(this, [this, pull = newestPull](const Platform::Ref<Prayer>& post) {
        if (pull == newestPull)
            downloadedPosts.push_back(post);
        else
            post->Destroy();
    });
    return task;
}

// Posts that can't be shown, whoever sent them and how many, don't hide what is older.
void PostsFeedController::PostCreationSuccess() {
    if (downloadedPosts.empty() && !pulledAllPosts) {
        if (++unseenPages < MOST_UNSEEN_PAGES) return PullPosts();
        rest = REST;
    }
    unseenPages = 0;
    updatingPosts = false;
    const auto newPosts = std::exchange(downloadedPosts, {});
    posts.insert(posts.end(), newPosts.begin(), newPosts.end());
    posts.empty() && lastPulled ? args->OnPostDownloadFailed() : args->OnPostsDownloaded(newPosts);
}

void PostsFeedController::PostCreationAborted() {
    for (const auto& post : std::exchange(downloadedPosts, {}))
        if (post) post->Destroy();
}

// --- Taps ---

void PostsFeedController::OnPrayerSelected(const Post& prayerDef) {
    if (IsFlung()) return;
    if (openPost) openPost->Destroy();  // who taps twice wants to see it once
    auto& view = CreateController<PrayerViewController>();
    openPost = &view;
    view.OnDonated += Bind(this, [this, prayerDef] {
        for (const auto& post : posts)
            if (post && post->PrayerID() == prayerDef->PostID) post->UpdateFirebugsCount();
    });
    view.GetInitialiseAndActivateTasks({}, std::make_shared<PostViewControllerArgs>(prayerDef))->Execute();
}

void PostsFeedController::OnProfileSelected(Engine::BubbleEvent& event) {
    if (IsFlung()) event.StopBubbling();
}

}  // namespace Game
