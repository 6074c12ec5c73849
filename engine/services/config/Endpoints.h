#pragma once

#include "engine/services/persistence/BasePersistable.h"

namespace Engine {

// The web service's paths. Each is stored with the API's path and the language of the start before it; {0} and {1} are filled by the task
// that calls it.
class Endpoints : public BasePersistable {
public:
    std::string Guest, UserSession, UserRegistration, UserPosts, CommunityPosts, CreatePost, Followers, Following, RezodAvorivo,
        SuggestedPopular, SuggestedLiked, SuggestedActive, User, DonateFirebugs, GetFirebugDonations, FirebugsTransaction, Videos,
        Questions, NewsUpdates, Clothes, UserClothes, ParentDashBoardEvents, ReportPost, Profile, LatestClientVersion, PasswordResets,
        Reward, Outifts, ConsumeReward, LinkAccount;

    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(Endpoints, BasePersistable, Guest, UserSession, UserRegistration, UserPosts, CommunityPosts, CreatePost, Followers, Following,
              RezodAvorivo, SuggestedPopular, SuggestedLiked, SuggestedActive, User, DonateFirebugs, GetFirebugDonations,
              FirebugsTransaction, Videos, Questions, NewsUpdates, Clothes, UserClothes, ParentDashBoardEvents, ReportPost, Profile,
              LatestClientVersion, PasswordResets, Reward, Outifts, ConsumeReward, LinkAccount)
};

}  // namespace Engine
