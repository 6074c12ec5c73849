#pragma once

#include "engine/services/persistence/BasePersistable.h"

namespace Engine {

// Paths of the web service. Each is stored with the API's path and the language of the start before it.
class EndPointsPersistable : public BasePersistable {
public:
    void FromJson(const Platform::JsonNode& node) override;
};

// All that the game calls; {0} and {1} are filled by the task that calls.
class Endpoints : public EndPointsPersistable {
public:
    std::string Guest, UserSession, UserRegistration, UserPosts, CommunityPosts, CreatePost, Followers, Following, RezodAvorivo,
        SuggestedPopular, SuggestedLiked, SuggestedActive, User, DonateFirebugs, GetFirebugDonations, FirebugsTransaction, Videos,
        Questions, NewsUpdates, Clothes, UserClothes, ParentDashBoardEvents, ReportPost, Profile, LatestClientVersion, PasswordResets,
        Reward, Outifts, ConsumeReward, LinkAccount;

    PERSISTED(Endpoints, EndPointsPersistable, Guest, UserSession, UserRegistration, UserPosts, CommunityPosts, CreatePost, Followers,
              Following, RezodAvorivo, SuggestedPopular, SuggestedLiked, SuggestedActive, User, DonateFirebugs, GetFirebugDonations,
              FirebugsTransaction, Videos, Questions, NewsUpdates, Clothes, UserClothes, ParentDashBoardEvents, ReportPost, Profile,
              LatestClientVersion, PasswordResets, Reward, Outifts, ConsumeReward, LinkAccount)
};

}  // namespace Engine
