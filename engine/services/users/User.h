#pragma once

#include <array>
#include <memory>
#include <optional>
#include <set>
#include <string>

#include "engine/services/commerce/ClothingData.h"
#include "engine/services/commerce/Inventory.h"
#include "engine/services/commerce/Wallet.h"
#include "engine/services/persistence/RootPersistable.h"
#include "engine/services/users/UserDescriptor.h"
#include "engine/services/web/Contact.h"

namespace Engine {

// Outfits that came from friends who were brought along.
class RecruitRewards : public BasePersistable {
public:
    static constexpr std::array DEFAULT_UNLOCKS = {"A", "B", "C"};  // everybody's
    static constexpr std::array REWARD_OUTFITS = {"Gladiator", "Samurai", "Action", "Nomad", "Highlander"};
    static constexpr int NUM_OUTFITS = DEFAULT_UNLOCKS.size() + REWARD_OUTFITS.size();

    std::vector<std::string> UnlockedOutfits;
    void UpdateRewards(const std::string& title);  // each once

    PERSISTED(RecruitRewards, BasePersistable, UnlockedOutfits)
    static constexpr Persisted MARKS[] = {{"UnlockedOutfits", "unlockedOutfits"}};
};

// Everything a player owns and has done, in a file of its own.
class User : public RootPersistable {
public:
    // The profile is the game's own record. The descriptor is the one of the user list: what changes here changes there.
    User(std::shared_ptr<BasePersistable> profile, std::shared_ptr<UserDescriptor> descriptor);

    std::shared_ptr<UserDescriptor> Descriptor;
    RecruitRewards RecruitFriendRewards;
    std::shared_ptr<BasePersistable> Profile;
    Engine::Inventory Inventory;
    Engine::Wallet Wallet;
    int ProfilePictureID = 0;
    ClothingData Clothes;
    Engine::ContactList ContactList;
    int LoginAmount = 0;
    std::optional<std::string> TimestampString;  // of the last save
    bool IsDamaged = false;                      // only a part of the file, and of the one before, could be read

    int ID() const { return Descriptor->UserID; }
    std::string Username() const { return Descriptor->Username.value_or(""); }
    std::string DisplayName() const;  // who has no name yet is a guest, in the language of today
    const std::string& Gender() const { return Descriptor->Gender; }
    UserState State() const { return Descriptor->State; }
    bool IsOfflineUser() const { return Descriptor->IsOfflineUser(); }
    bool IsGuestUser() const { return Descriptor->IsGuestUser(); }
    bool IsRegisteredUser() const { return Descriptor->IsRegisteredUser(); }
    bool IsOnlineUser() const { return Descriptor->IsOnlineUser(); }

    void Login() { ++LoginAmount; }
    void UpdateTimestamp();
    void SetProfilePictureID(int id) { ProfilePictureID = id; }

    // `data` is what the web service answered. File, pictures and credential follow the new id.
    void ConvertToGuestUser(const Platform::JsonNode& data);
    void ConvertToRegisteredUser(const Platform::JsonNode& data, const std::string& password);

    void SyncUser(const Platform::JsonNode& data, const std::string& password) { Descriptor->ConvertToRegisteredUser(data, password); }

    // File and pictures of the id before: removed by the user list once that names the new one.
    void ForgetReplacedID();

    using RootPersistable::Load;
    using RootPersistable::Save;
    void Save() override;
    bool Load() override;                                    // whatever can be read of the file; fills what the avatar lacks
    void FromJson(const Platform::JsonNode& node) override;  // whose record it ever was: the player keeps the own id

    PERSISTED(User, RootPersistable, Descriptor, RecruitFriendRewards, Profile, Inventory, Wallet, ProfilePictureID, Clothes, ContactList,
              LoginAmount, TimestampString)

private:
    bool HasLost(const Platform::JsonNode& record) const;
    void Recover(const Platform::JsonNode& record);
    void Become(const UserDescriptor& converted);
    void CheckFolder() const;
    std::optional<int> replacedID;
    std::set<std::string> fileTimes;  // each TimestampString that its file has had since it was first read
};

}  // namespace Engine
