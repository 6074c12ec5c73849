/*
 * Publishes posts, gives firebugs to them and reports them, and keeps the payments for gifts in
 * order. Posts and gifts go into a queue of web calls, and their tasks report a result without
 * waiting for the answer. The wallet is charged by comparing that queue with a second list in the
 * profile, which holds the gifts already paid for. The two lists come from different files, so
 * calls are matched by key.
 */
#include "game/hub/tasks/PostTasks.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "engine/framework/utils/FileUtils.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/analytics/FaithMetrics.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/TransactionProcessor.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "platform/core/Files.h"
#include "platform/core/FormatText.h"
#include "platform/render/PictureFile.h"
#include "platform/render/Texture.h"
#include "platform/sound/SoundClip.h"

using Engine::AnalyticsClient;
using Engine::Properties;
using Engine::WebServiceTransaction;
using Platform::DateTime;
using Platform::FormatText;

namespace AnalyticEvents = Engine::AnalyticEvents;
namespace AnalyticPeopleProperties = Engine::AnalyticPeopleProperties;

namespace Game {

static VornProfile& Profile() {
    return Game::GameManager::Current().Profile();
}

// A value without a described name gives an empty text.
static std::string NameOf(PrayerVisibilityType visibility) {
    return boost::describe::enum_to_string(visibility, "");
}

// Resolves a LocalURL against the user's cache directory. If no path can be made of it, the result
// is empty, so callers test for that instead of catching.
std::string PathOfOwnFile(const std::string& localUrl) {
    try {
        return Platform::Files::Inside(Game::GameManager::Current().User->Descriptor->CacheDirectory(), localUrl).string();
    } catch (const std::exception&) {
        return {};
    }
}

// --- PushPostTask ---

void PushPostTask::RunTask() {
    Report();
    // Has to come before Form, which sends the bytes that are read here, and before Keep, which
    // stores the post with its local names.
    WriteFiles();
    // It is queued before it is kept: when the game ends between the two, the community still gets it, and shows it to its maker.
    const std::string& endpoint = Properties::Get().Endpoints.CreatePost;
    // The first argument is the address, the second the identifier. Nothing has to be filled into
    // this address, so it serves as both; a gift passes the filled address and the unfilled one.
    const auto transaction = std::make_shared<WebServiceTransaction>(endpoint, endpoint);
    transaction->FromWWWForm(Form());
    GameManager().WebServiceTransactionProcessor->ProcessTransaction(transaction);
    Keep();
    NotifyResult("Post has been queued to be pushed to the server!", true);
}

void PushPostTask::Report() const {
    const std::string visibility = NameOf(prayerDef->Visibility);
    const std::string inspiration = prayerDef->InspirationID.value_or("");
    AnalyticsClient& analytics = AnalyticsClient::Instance();
    analytics.LogEvent(AnalyticEvents::VA_ZURID_IVE,
                       {{AnalyticEvents::PRAYER_CREATED, visibility}, {AnalyticEvents::PRAYER_INSPIRATION, inspiration}});
    if (!inspiration.empty())
        Engine::AnalyticsHelper::AnalyticEvent(AnalyticEvents::TIMELINE_PROMPT_POSTED, {{AnalyticEvents::PROMPT_ID, inspiration}});
    analytics.LogEvent(AnalyticEvents::POST_CREATED, AnalyticEvents::POST_VISIBILITY, visibility);
    Engine::AnalyticsPairs counts = {{AnalyticPeopleProperties::POSTS_CREATED, "1"}};
    // A public post adds one to both counts, any other only to the posts created.
    if (prayerDef->Visibility == PrayerVisibilityType::Public) counts.emplace_back(AnalyticPeopleProperties::POSTS_SHARED, "1");
    Engine::AnalyticsHelper::IndentifyAnalytics(AnalyticEvents::UPDATE_OPERATION_ADD, counts);
}

// Picture and recording of a post have the same number: the first that is free, here and among the posts of other devices.
void PushPostTask::WriteFiles() {
    const std::filesystem::path cache = GameManager().User->Descriptor->CacheDirectory();
    const HUBCreations& creations = Profile().HUBCreations;
    const auto imageName = [](int number) { return IMAGES_DIR + ("CreationImage_" + std::to_string(number)) + ".png"; };
    const auto audioName = [](int number) { return AUDIO_DIR + ("CreationAudio_" + std::to_string(number)) + ".wav"; };
    const auto isTaken = [&](const std::string& name) { return creations.Names(name) || std::filesystem::exists(cache / name); };
    // If the next number is 7 and only CreationAudio_7.wav exists, picture and recording both take
    // 8, even if the post has no recording.
    int number = creations.NextID();
    while (isTaken(imageName(number)) || isTaken(audioName(number))) ++number;
    // Returns the name relative to the cache, which is what LocalURL holds and PathOfOwnFile
    // resolves again.
    const auto write = [&cache](const std::string& name, const std::string& bytes) {
        const std::filesystem::path file = Platform::Files::Inside(cache, name);
        Engine::FileUtils::CreateDirectories(file);
        Platform::Files::Write(file, bytes);
        return name;
    };
    // Without a texture the picture stays empty, and Form then leaves out its file; the recording
    // below works the same way.
    if (prayerDef->Image.Texture) {
        picture = Platform::EncodePng(prayerDef->Image.Texture->ReadPixels());
        prayerDef->Image.LocalURL = write(imageName(number), picture);
    }
    if (prayerDef->Audio.AudioClip) {
        recording = prayerDef->Audio.AudioClip->ToWav();
        prayerDef->Audio.LocalURL = write(audioName(number), recording);
    }
}

void PushPostTask::Keep() const {
    Profile().HUBCreations.StoreCreation(prayerDef);
    // A PromptID of -1 means that the post answers no prompt.
    if (prayerDef->PromptID != -1) Profile().HubPromptsData.QuestionIDsRespondedTo.push_back(prayerDef->PromptID);
    Game::GameManager::Current().Save();
}

Platform::Form PushPostTask::Form() const {
    Platform::Form form;
    form.AddText("post[visibility]", NameOf(prayerDef->Visibility));
    // A missing inspiration and an empty one are treated alike: the field is left out.
    if (prayerDef->InspirationID && !prayerDef->InspirationID->empty()) form.AddText("post[inspiration_id]", *prayerDef->InspirationID);
    if (prayerDef->Text) form.AddText("post[text]", *prayerDef->Text);
    const Platform::JsonNode& layers = prayerDef->Image.StickerJsonData;
    // This field is sent even if there are no layers, as an empty list.
    form.AddText("post[image[stickerJsonData]]", layers.Items().empty() ? "[]" : layers.ToText(Platform::JsonNode::Style::Spaced));
    if (!picture.empty()) form.AddFile("post[image[file]]", picture);
    if (!recording.empty()) form.AddFile("post[audio[file]]", recording);
    return form;
}

// --- DonateFirebugsToPostTask ---

static bool IsGift(const WebServiceTransaction& transaction) {
    // The identifier is the address before the post's id is filled in, so one comparison finds
    // gifts to any post.
    return transaction.Identifier == Properties::Get().Endpoints.DonateFirebugs;
}

// A gift for a post that the service doesn't know would wait for ever, and every other call behind it.
void DonateFirebugsToPostTask::RunTask() {
    const std::string post = std::to_string(donatedPost->PostID);
    // A second tap ends as a success, before anything is counted, queued or paid.
    if (donatedPost->FirebugDonated) return NotifyResult("Donated to post " + post + " before");
    Engine::Wallet& wallet = GameManager().User->Wallet;
    // The post's id goes into the address of the call, so the post has to be known to the service.
    if (!donatedPost->StoredRemotely() || !wallet.CanAfford(AMOUNT_TO_DONATE))
        return NotifyFault("Not enough currency to donate " + std::to_string(AMOUNT_TO_DONATE) + " to post " + post, {});
    AnalyticsClient& analytics = AnalyticsClient::Instance();
    analytics.LogEvent(AnalyticEvents::VA_ZURID_IVE, AnalyticEvents::PRAYER_DONATED_TO, post);
    std::make_shared<Engine::LogFaithMetricEventTask>(Engine::FaithMetricDefines::DONATED_TO_POST, post)->Execute();
    analytics.LogEvent(AnalyticEvents::POST_DONATED_TO);
    analytics.Identify(AnalyticEvents::UPDATE_OPERATION_ADD, {{AnalyticPeopleProperties::DONATIONS_MADE, "1"}});

    donatedPost->Donate();
    const std::string& endpoint = Properties::Get().Endpoints.DonateFirebugs;
    GameManager().WebServiceTransactionProcessor->ProcessTransaction(
        std::make_shared<WebServiceTransaction>(FormatText(endpoint, {donatedPost->PostID}), endpoint));
    // The price isn't taken directly. This charges for gifts found in the queue, so it has to
    // follow ProcessTransaction, and the save comes after both.
    PayForGifts();
    Game::GameManager::Current().SaveLocally();
    NotifyResult("Donated " + std::to_string(AMOUNT_TO_DONATE) + " firebugs to post " + post);
}

using Calls = std::vector<std::shared_ptr<WebServiceTransaction>>;

// The same call in a list that was read from another file.
static Calls::iterator Find(Calls& calls, const std::shared_ptr<WebServiceTransaction>& call) {
    return std::ranges::find(calls, call->Key(), [](const auto& one) { return one->Key(); });
}

// Brings the wallet in line with the queue: each waiting gift without a record is charged once and
// recorded. If two gifts wait and one is recorded, the amount is taken once, and a second call
// right after takes nothing.
void PayForGifts() {
    constexpr auto LONGEST_WAIT = 30 * DateTime::DAY;  // on another device of the player, for a gift that was paid here
    const Engine::AbstractGameManager& manager = Game::GameManager::Current();
    Calls &waiting = manager.WebServiceTransactionProcessor->Queue->TransactionQueue, &paid = Profile().Transactions.TransactionQueue;
    // A record goes only when it is older than the limit and its gift no longer waits. A gift that
    // is still queued after 31 days keeps its record; without it, the loop below would charge for
    // it again.
    std::erase_if(
        paid, [&](const auto& gift) { return gift->TimeStamp + LONGEST_WAIT < DateTime::Now() && Find(waiting, gift) == waiting.end(); });
    for (const auto& gift : waiting) {
        if (!IsGift(*gift) || Find(paid, gift) != paid.end()) continue;
        manager.User->Wallet.RemoveCurrency(DonateFirebugsToPostTask::AMOUNT_TO_DONATE);
        paid.push_back(gift);
    }
}

// Handles a call that the service turned down. For anything but a gift a message is all; a gift is
// also paid back, provided it was recorded as paid.
void HandleRefusedCall(const std::shared_ptr<WebServiceTransaction>& call) {
    Game::GameManager& manager = Game::GameManager::Current();
    if (!IsGift(*call)) return manager.ShowMessage("interface.HUB.POST_REFUSED");
    Calls& paid = Profile().Transactions.TransactionQueue;
    if (const auto payment = Find(paid, call); payment != paid.end()) {
        // The record goes together with the refund, so a second refusal of the same gift finds no
        // payment and gives nothing back.
        paid.erase(payment);
        // Removing a negative amount puts it back into the wallet.
        manager.User->Wallet.RemoveCurrency(-DonateFirebugsToPostTask::AMOUNT_TO_DONATE);  // it isn't earned a second time
    }
    manager.SaveLocally();
    manager.ShowMessage("interface.HUB.GIFT_REFUSED");
}

// Marks a post whose gift is still in the queue, so that the player can't give to it twice. For
// post 42 it looks for a gift whose address was filled with 42; gifts to other posts have the same
// identifier but another address.
void CountWaitingGift(PrayerDef& post) {
    if (post.FirebugDonated) return;
    const std::string endpoint = FormatText(Properties::Get().Endpoints.DonateFirebugs, {post.PostID});
    const auto& waiting = Game::GameManager::Current().WebServiceTransactionProcessor->Queue->TransactionQueue;
    if (std::ranges::any_of(waiting, [&](const auto& one) { return IsGift(*one) && one->Endpoint == endpoint; })) post.Donate();
}

// --- ReportPostTask ---

ReportPostTask::ReportPostTask(std::shared_ptr<PrayerDef> prayerDef)
    : WebServiceTask(FormatText(Properties::Get().Endpoints.ReportPost, {prayerDef->PostID}), Engine::HttpVerb::Put),
      post(std::move(prayerDef)) {}

void ReportPostTask::HandleResult(const Engine::HttpAnswer& response) {
    // Done only when the service has accepted the report, so after a failure the post can be
    // reported again.
    post->SetFlaggable(false);
    NotifyResult(call.Url, response);
}

void ReportPostTask::HandleFault(const Engine::HttpAnswer& response) {
    // The player gets the message here; the base call then deals with the fault itself.
    Game::GameManager::Current().ShowMessage("interface.CONNECTION.NO_RESPONSE");
    WebServiceTask::HandleFault(response);
}

}  // namespace Game
