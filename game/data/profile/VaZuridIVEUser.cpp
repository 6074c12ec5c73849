#include "game/data/profile/VaZuridIVEUser.h"

#include <random>

#include "engine/services/config/Properties.h"
#include "engine/services/web/ContactTasks.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "platform/core/FormatText.h"

namespace Game {
namespace {

constexpr int STICKERS = 12;

// The one that a player has chosen, as on their posts. For a number that no picture has, everybody sees the same one.
int StickerOf(const Engine::Contact& contact) {
    if (contact.ProfileStickerID >= 0 && contact.ProfileStickerID < STICKERS) return contact.ProfileStickerID;
    return static_cast<int>(std::minstd_rand(static_cast<unsigned>(contact.ID))() % STICKERS);
}

}  // namespace

VaZuridIVEUser::VaZuridIVEUser(const std::shared_ptr<Engine::User>& user)
    : ProfileStickerID(user->ProfilePictureID), ContactList(Engine::ContactsOf(user)), OriginalUser(user) {}

VaZuridIVEUser::VaZuridIVEUser(const std::shared_ptr<Engine::Contact>& contact)
    : ProfileStickerID(StickerOf(*contact)), ContactList(contact, &contact->Contacts()), OriginalContact(contact) {}

VaZuridIVEUser::VaZuridIVEUser(int userID, const std::string& displayname, int profileStickerID)
    : VaZuridIVEUser(std::make_shared<Engine::Contact>(userID, displayname, profileStickerID)) {}

void VaZuridIVEUser::SetCounts(int numCreations, int numFollowing, int numFollowers) {
    NumCreations = numCreations;
    NumFollowing = numFollowing;
    NumFollowers = numFollowers;
    HUBInfoPulled = true;
}

GetHUBUserTask::GetHUBUserTask(std::shared_ptr<VaZuridIVEUser> hubUser)
    : WebServiceTask(Platform::FormatText(Engine::Properties::Get().Endpoints.User, {hubUser->ID()})), user(std::move(hubUser)) {}

void GetHUBUserTask::HandleResult(const Engine::HttpAnswer& response) {
    const Platform::JsonNode answer = Platform::JsonNode::Parse(response->Bytes);
    const Platform::JsonNode& counts = answer["user"];
    user->SetCounts(counts["postsCount"].Int(), counts["followingCount"].Int(), counts["followersCount"].Int());
    NotifyResult(call.Url);
}

void GetHUBUserTask::HandleFault(const Engine::HttpAnswer& response) {
    Game::GameManager& manager = AsGameManager(GameManager());
    const bool playsHere = manager.User && manager.User->ID() == user->ID();
    const int posts = playsHere ? static_cast<int>(manager.Profile().HUBCreations.Creations.size()) : 0;
    user->SetCounts(posts, static_cast<int>(user->ContactList->Following.Size()), static_cast<int>(user->ContactList->Followers.Size()));
    WebServiceTask::HandleFault(response);
}

}  // namespace Game
