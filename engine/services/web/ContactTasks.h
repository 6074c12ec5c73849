#pragma once

#include <memory>
#include <vector>

#include "engine/services/users/User.h"
#include "engine/services/web/Contact.h"
#include "engine/services/web/WebServiceTask.h"

namespace Engine {

using ContactPointer = std::shared_ptr<Contact>;
using ContactListPointer = std::shared_ptr<ContactList>;

ContactListPointer ContactsOf(const std::shared_ptr<User>& user);  // the player's own list; keeps the player alive

// The player follows another one, or no longer; their lists follow suit once the service agrees.
class ChangeFollowingTask : public WebServiceTask<ContactPointer> {
public:
    void Abort() override;

protected:
    ChangeFollowingTask(ContactPointer other, HttpVerb verb);

    ContactPointer contact;
    ContactListPointer list;  // of the player who asked
};

class FollowUserTask : public ChangeFollowingTask {
public:
    explicit FollowUserTask(ContactPointer contactToFollow) : ChangeFollowingTask(std::move(contactToFollow), HttpVerb::Post) {}

protected:
    void HandleResult(const HttpAnswer& response) override;
};

class UnfollowUserTask : public ChangeFollowingTask {
public:
    explicit UnfollowUserTask(ContactPointer contactToRemove) : ChangeFollowingTask(std::move(contactToRemove), HttpVerb::Delete) {}

protected:
    void HandleResult(const HttpAnswer& response) override;
};

// Fills one side of a contact list; an answer that is none leaves it as it was.
class GetContactsTask : public WebServiceTask<ContactListPointer> {
protected:
    GetContactsTask(const std::string& endpoint, int userID, ContactListPointer list, ContactList::Contacts ContactList::*side,
                    const char* failure);
    void HandleResult(const HttpAnswer& response) override;

private:
    ContactListPointer list;
    ContactList::Contacts ContactList::*side;
    const char* failure;
};

class GetFollowersTask : public GetContactsTask {
public:
    GetFollowersTask();  // of who plays
    GetFollowersTask(int userID, ContactListPointer contactList);
};

class GetFollowingContactsTask : public GetContactsTask {
public:
    GetFollowingContactsTask();  // of who plays
    GetFollowingContactsTask(int userID, ContactListPointer contacts);
};

// Players worth following, best first.
class GetSuggestedUsersTask : public WebServiceTask<std::vector<ContactPointer>> {
public:
    using WebServiceTask::WebServiceTask;

protected:
    void HandleResult(const HttpAnswer& response) override;
};
class GetMostActiveUsersTask : public GetSuggestedUsersTask {
public:
    GetMostActiveUsersTask();
};
class GetMostLikedUsersTask : public GetSuggestedUsersTask {
public:
    GetMostLikedUsersTask();
};
class GetMostPopularUsersTask : public GetSuggestedUsersTask {
public:
    GetMostPopularUsersTask();
};

}  // namespace Engine
