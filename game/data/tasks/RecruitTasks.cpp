/*
 * Calls the web service about recruited friends, their rewards and linked accounts. Each
 * constructor settles the address and, where one is named, the HTTP verb; HandleResult then turns
 * the answer into the task's result or a fault. AccountLinkingTask has no handler of its own and
 * relies on that of its base.
 */
#include "game/data/tasks/RecruitTasks.h"

#include <algorithm>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/config/Properties.h"
#include "game/manager/GameManager.h"
#include "platform/core/FormatText.h"
#include "platform/net/Url.h"

using Engine::HttpAnswer;
using Engine::HttpVerb;
using Platform::FormatText;
using Platform::JsonNode;

namespace Game {
namespace {

constexpr int MOST_AT_ONCE = 10;

const Engine::Endpoints& Paths() {
    return Engine::Properties::Get().Endpoints;
}

}  // namespace

// Both values become part of the URL, so they are encoded: a slash or a question mark in the code
// would otherwise change the path.
AccountLinkingTask::AccountLinkingTask(const std::string& userId, const std::string& code)
    : WebServiceTask(FormatText(Paths().LinkAccount, {Platform::Url::Encode(userId), Platform::Url::Encode(code)}), HttpVerb::Put) {}

ConsumeRewardCacheTask::ConsumeRewardCacheTask() : WebServiceTask(Paths().ConsumeReward, HttpVerb::Post) {}

void ConsumeRewardCacheTask::HandleResult(const HttpAnswer& response) {
    if (!response->Okay()) return NotifyFault("The reward cache was not taken.", response->Bytes);
    // The 0 carries no information; that a result comes at all is the message.
    NotifyResult(call.Url, 0);
}

GetOutfitUserTask::GetOutfitUserTask() : WebServiceTask(FormatText(Paths().User, {GameManager().User->ID()})) {}

void GetOutfitUserTask::HandleResult(const HttpAnswer& response) {
    const JsonNode body = JsonNode::Parse(response->Bytes);
    const JsonNode& user = body["user"];
    OutfitInformation information;
    for (const JsonNode& item : user["items"].Items()) information.awardedOutfits.push_back(item["title"].Text());
    // An answer of 14 becomes 10 and a negative one 0, so whoever shows the caches can count on 0
    // to MOST_AT_ONCE.
    information.amountRewardCaches = std::clamp(user["rewards_cache"].Int(), 0, MOST_AT_ONCE);  // the others come with the next visit
    NotifyResult("Outfit Task", information);
}

RecruitFriendRewardTask::RecruitFriendRewardTask() : WebServiceTask(Paths().Reward, HttpVerb::Post) {}

void RecruitFriendRewardTask::HandleResult(const HttpAnswer& response) {
    if (!response->Okay()) return NotifyFault("Error when retrieving the recruit reward. ", response->Bytes);
    const JsonNode body = JsonNode::Parse(response->Bytes);
    const JsonNode& item = body["item"];
    // Comes after the check above, so a refused request is not counted as a generated code.
    Engine::AnalyticsHelper::AnalyticEvent(Engine::AnalyticEvents::GENERATED_FRIEND_REWARD_CODE);
    // Code "AB12" and title "Pirate" give "AB12-Pirate".
    NotifyResult(call.Url, item["code"].Text() + "-" + item["outfit"]["title"].Text());
}

UnlockedOutfitsTask::UnlockedOutfitsTask() : WebServiceTask(Paths().Outifts) {}

void UnlockedOutfitsTask::HandleResult(const HttpAnswer& response) {
    if (!response->Okay()) return NotifyFault("Error when retrieving outfits!", response->Bytes);
    // Hands on the text of the JSON root, without looking into its fields.
    NotifyResult(call.Url, JsonNode::Parse(response->Bytes).Text());
}

}  // namespace Game
