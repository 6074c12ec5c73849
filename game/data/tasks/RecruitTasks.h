#pragma once

#include <string>
#include <vector>

#include "engine/services/web/WebServiceTask.h"

namespace Game {

// What friends who were brought along have earned the player.
struct OutfitInformation {
    std::vector<std::string> awardedOutfits;  // titles
    int amountRewardCaches = 0;
};

// Links the player to a parent's account, by the code that the parent was given.
class AccountLinkingTask : public Engine::WebServiceTask<std::string> {
public:
    AccountLinkingTask(const std::string& userId, const std::string& code);
};

// One reward cache has been received.
class ConsumeRewardCacheTask : public Engine::WebServiceTask<int> {
public:
    ConsumeRewardCacheTask();

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;
};

class GetOutfitUserTask : public Engine::WebServiceTask<OutfitInformation> {
public:
    GetOutfitUserTask();

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;
};

// Gives the code for a friend, a hyphen, and the outfit that it unlocks.
class RecruitFriendRewardTask : public Engine::WebServiceTask<std::string> {
public:
    RecruitFriendRewardTask();

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;
};

// Outfits that the service knows. It says no more of them yet than that the call went well.
class UnlockedOutfitsTask : public Engine::WebServiceTask<std::string> {
public:
    UnlockedOutfitsTask();

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;
};

}  // namespace Game
