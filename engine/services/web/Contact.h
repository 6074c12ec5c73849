#pragma once

#include <memory>
#include <string>

#include "engine/services/commerce/ClothingData.h"
#include "platform/core/OrderedMap.h"

namespace Engine {

class ContactList;

// Another player of the community.
class Contact : public BasePersistable {
public:
    Contact() = default;
    Contact(int id, std::string name, int profileStickerID) : ID(id), Name(std::move(name)), ProfileStickerID(profileStickerID) {}

    int ID = 0;
    std::string Name;
    int ProfileStickerID = 0;
    bool FollowingUser = false;                          // the player follows them
    bool FollowedByUser = false;                         // they follow the player
    std::shared_ptr<Engine::ClothingData> ClothingData;  // none until it is known

    bool HasClothingData() const { return ClothingData != nullptr; }
    ContactList& Contacts();  // their own followers and followed ones; not stored
    bool operator==(const Contact& other) const { return ID == other.ID; }

    PERSISTED(Contact, BasePersistable, ID, Name, ProfileStickerID, FollowingUser, FollowedByUser, ClothingData)
    static constexpr Persisted MARKS[] = {{"ID", "id"},
                                          {"Name", "displayName"},
                                          {"ProfileStickerID", "stickerId"},
                                          {"FollowingUser", "followedByYou"},
                                          {"FollowedByUser", "followingYou"}};

private:
    std::shared_ptr<ContactList> contacts;
};

// Followers and followed players, by their ids.
class ContactList : public BasePersistable {
public:
    using Contacts = Platform::OrderedMap<int, std::shared_ptr<Contact>>;
    Contacts Followers, Following;
    bool FollowAgain = false;  // with another account, which doesn't know yet whom the player follows

    // An id that is known already is an error.
    void AddFollower(std::shared_ptr<Contact> contact);
    void AddFollowing(std::shared_ptr<Contact> contact);
    void RemoveFollowing(const Contact& contact) { Following.Remove(contact.ID); }
    void ClearFollowers() { Followers.Clear(); }
    void ClearFollowing() { Following.Clear(); }

    PERSISTED(ContactList, BasePersistable, Followers, Following, FollowAgain)
};

}  // namespace Engine
