#include "engine/services/users/User.h"

#include "engine/services/persistence/PersistedRecord.h"
#include "platform/core/Guard.h"

namespace Engine {
namespace {

struct DefaultItem {
    const char* BodyPart;
    const char* Item;
    Platform::Color Colour;
};
constexpr DefaultItem DEFAULT_CLOTHES[] = {{"body", "Body_Caucasian", {1, 1, 1, 1}},
                                           {"clothes", "ClothesA", {0.52f, 1, 0, 1}},
                                           {"head", "Head_Caucasian", {1, 1, 1, 1}},
                                           {"hair", "HairA", {0.94f, 0.4f, 0.06f, 1}}};

}  // namespace

PERSISTED_RECORD(RecruitRewards)
PERSISTED_RECORD(User)

void RecruitRewards::UpdateRewards(const std::string& title) {
    if (std::find(UnlockedOutfits.begin(), UnlockedOutfits.end(), title) == UnlockedOutfits.end()) UnlockedOutfits.push_back(title);
}

User::User(std::shared_ptr<BasePersistable> profile, std::shared_ptr<UserDescriptor> descriptor)
    : RootPersistable(descriptor->SaveFilepath()), Descriptor(std::move(descriptor)), Profile(std::move(profile)) {
    Platform::Guard("the player's folder", [this] { std::filesystem::create_directories(Descriptor->CacheDirectory()); });
}

void User::UpdateTimestamp() {
    TimestampString = Platform::DateTime::Now().ToText();
}

void User::Save() {
    UpdateTimestamp();
    Filepath = Descriptor->SaveFilepath();  // the id may have changed
    Save(Filepath);
}

bool User::Load() {
    if (!Load(Filepath)) return false;
    if (Clothes.BaseAvatar.empty()) Clothes.SetBaseAvatar(Gender() == "f" ? "Avatar_Female" : "Avatar_Male");
    for (const DefaultItem& item : DEFAULT_CLOTHES)
        if (!Clothes.Clothes.Contains(item.BodyPart)) Clothes.ChangeClothes(item.BodyPart, {item.Item, item.Colour});
    return true;
}

// File and pictures of the old id stay until the user list names the new one: whatever happens before, the player is still there.
void User::Convert(UserState state, const Platform::JsonNode& data) {
    const int before = ID();
    Descriptor->State = state;
    Descriptor->FromJson(data);
    if (ID() == before) return Save();
    std::filesystem::remove_all(Descriptor->CacheDirectory());
    std::filesystem::copy(UserDescriptor::CacheDirectory(before), Descriptor->CacheDirectory(), std::filesystem::copy_options::recursive);
    Save();
    replacedID = before;
}

void User::ForgetReplacedID() {
    if (!replacedID) return;
    std::filesystem::remove(UserDescriptor::SaveFilepath(*replacedID));
    std::filesystem::remove_all(UserDescriptor::CacheDirectory(*replacedID));
    replacedID.reset();
}

void User::ConvertToRegisteredUser(const Platform::JsonNode& data, const std::string& password) {
    Descriptor->SetPassword(password);
    Convert(UserState::Registered, data);
}

}  // namespace Engine
