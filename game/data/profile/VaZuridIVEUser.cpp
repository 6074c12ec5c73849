#include "game/data/profile/VaZuridIVEUser.h"

#include <random>

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/ContactTasks.h"
#include "game/data/profile/VornProfile.h"
#include "platform/core/FormatText.h"

namespace Game {

static constexpr int STICKERS = 12;

VaZuridIVEUser::VaZuridIVEUser(const std::shared_ptr<Engine::User>& user) : ContactList(Engine::ContactsOf(user)), OriginalUser(user) {}

VaZuridIVEUser::VaZuridIVEUser(const std::shared_ptr<Engine::Contact>& contact)
    : ContactList(contact, &contact->Contacts()), OriginalContact(contact) {
    const auto& player = Engine::AbstractGameManager::Current().User;
    if (player && player->ID() == contact->ID) *this = VaZuridIVEUser(player);
}

VaZuridIVEUser::VaZuridIVEUser(const CreatorData& creator)
    : VaZuridIVEUser(std::make_shared<Engine::Contact>(creator.ID, creator.Name, creator.ProfileStickerID)) {}

// Of others who have chosen none, or one that this game doesn't have, everybody sees the same one.
int VaZuridIVEUser::ProfileStickerID() const {
    if (OriginalUser) return OriginalUser->ProfilePictureID;
    const int chosen = OriginalContact->ProfileStickerID;
    if (chosen > 0 && chosen < STICKERS) return chosen;
    return static_cast<int>(std::minstd_rand(static_cast<unsigned>(OriginalContact->ID))() % STICKERS);
}

void VaZuridIVEUser::SetCounts(int numCreations, int numFollowing, int numFollowers) {
    NumCreations = numCreations;
    NumFollowing = numFollowing;
    NumFollowers = numFollowers;
    HUBInfoPulled = true;
}

void VaZuridIVEUser::CountHere() {
    if (!OriginalUser) return;
    const auto& posts = dynamic_cast<const VornProfile&>(*OriginalUser->Profile).HUBCreations.Creations;
    SetCounts(static_cast<int>(posts.size()), static_cast<int>(ContactList->Following.Size()),
              static_cast<int>(ContactList->Followers.Size()));
}

GetHUBUserTask::GetHUBUserTask(std::shared_ptr<VaZuridIVEUser> hubUser)
    : WebServiceTask(Platform::FormatText(Engine::Properties::Get().Endpoints.User, {hubUser->ID()})), user(std::move(hubUser)) {}

void GetHUBUserTask::HandleResult(const Engine::HttpAnswer& response) {
    const Platform::JsonNode answer = Platform::JsonNode::Parse(response->Bytes);
    const Platform::JsonNode& counts = answer["user"];
    user->CountHere();  // an account may be younger than what who plays has made
    const int here = user->OriginalUser ? user->NumCreations : 0;
    user->SetCounts(std::max(counts["postsCount"].Int(), here), counts["followingCount"].Int(), counts["followersCount"].Int());
    NotifyResult(call.Url);
}

void GetHUBUserTask::HandleFault(const Engine::HttpAnswer& response) {
    user->CountHere();
    WebServiceTask::HandleFault(response);
}

}  // namespace Game
