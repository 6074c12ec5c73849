/*
 * Turns the web service's answers about followers into changes of a player's ContactList and into
 * results for whoever started the task. Following and unfollowing edit one entry of the list that
 * was taken from the current player when the task was made. The tasks that fetch followers or
 * followed players replace one whole side of the list they were given, while the suggestion tasks
 * change no list and only hand the contacts on. Answers that hold several players are read by
 * ReadContacts.
 */
#include "engine/services/web/ContactTasks.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/config/Properties.h"
#include "platform/core/FormatText.h"
#include "platform/core/Guard.h"
#include "platform/core/Utf8.h"

using Platform::FormatText;
using Platform::JsonNode;

namespace Engine {
namespace {

constexpr std::size_t NAME_LETTERS = 40;

// Throws when the answer is no JSON array; a wrong entry is only left out, so the result may be
// shorter than the array. The order of the answer is kept.
std::vector<ContactPointer> ReadContacts(const HttpAnswer& response) {
    const JsonNode array = JsonNode::Parse(response->Bytes);
    if (!array.IsArray()) throw std::runtime_error("The answer is no list of players");
    std::vector<ContactPointer> contacts;
    for (const JsonNode& item : array.Items())
        Platform::Guard("a list of players", [&] {  // one wrong entry costs the others nothing
            const auto contact = std::make_shared<Contact>();
            contact->FromJson(item);
            contact->Name = Platform::Utf8::Plain(contact->Name, NAME_LETTERS);
            // The lists use the ID as their key, so an entry with 0 or a negative one is left out.
            if (contact->ID > 0) contacts.push_back(contact);
        });
    return contacts;
}

std::shared_ptr<User> WhoPlays() {
    return AbstractGameManager::Current().User;
}

}  // namespace

ContactListPointer ContactsOf(const std::shared_ptr<User>& user) {
    // Shares ownership with the user but points at the member inside it, so no list is copied and
    // a task that holds the pointer edits the player's own. The user must not be null.
    return {user, &user->ContactList};
}

// --- Following ---

ChangeFollowingTask::ChangeFollowingTask(ContactPointer other, HttpVerb verb)
    : WebServiceTask(FormatText(Properties::Get().Endpoints.Followers, {other->ID}), verb),
      contact(std::move(other)),
      list(ContactsOf(WhoPlays())) {}

// The service does what it was asked, also for a player who has left the page: the lists must know.
void ChangeFollowingTask::Abort() {
    // While the call is under way this does nothing, so HandleResult still gets the answer and
    // edits the list.
    if (!IsRunning) WebServiceTask::Abort();
}

void FollowUserTask::HandleResult(const HttpAnswer& response) {
    // A refusal leaves before the analytics and the list are touched.
    if (!response->Okay()) return HandleFault(response);
    AnalyticsClient::Instance().LogEvent(AnalyticEvents::VA_ZURID_IVE, AnalyticEvents::HUB_USER_FOLLOWED, std::to_string(contact->ID));
    AnalyticsHelper::AnalyticEvent(AnalyticEvents::USER_FOLLOWED);
    // Keyed by ID: following somebody who is already in the list replaces the entry and adds no
    // second one.
    list->Following[contact->ID] = contact;
    NotifyResult(call.Url, contact);
}

void UnfollowUserTask::HandleResult(const HttpAnswer&) {
    list->RemoveFollowing(*contact);
    NotifyResult(call.Url, contact);
}

// --- Lists ---

GetContactsTask::GetContactsTask(const std::string& endpoint, int userID, ContactListPointer list, ContactList::Contacts ContactList::*side,
                                 const char* failure)
    : WebServiceTask(FormatText(endpoint, {userID})), list(std::move(list)), side(side), failure(failure) {}

void GetContactsTask::HandleResult(const HttpAnswer& response) {
    // Collected aside first, so that a failure halfway leaves the old side whole. If an ID comes
    // twice, the later entry wins.
    ContactList::Contacts received;
    try {
        if (!response->Okay()) throw std::runtime_error("Status " + std::to_string(response->Status));
        for (const ContactPointer& contact : ReadContacts(response)) received[contact->ID] = contact;
    } catch (const std::exception&) {
        // A bad status and an answer that can't be read both end here, with the text that the
        // derived class gave.
        return NotifyFault(failure, response->Bytes);
    }
    (*list).*side = std::move(received);
    NotifyResult(call.Url, list);
}

// Whoever plays when the task is made counts, not when the answer comes; somebody must be playing,
// as the user is dereferenced.
GetFollowersTask::GetFollowersTask() : GetFollowersTask(WhoPlays()->ID(), ContactsOf(WhoPlays())) {}
GetFollowersTask::GetFollowersTask(int userID, ContactListPointer contactList)
    : GetContactsTask(Properties::Get().Endpoints.Followers, userID, std::move(contactList), &ContactList::Followers,
                      "Error when retrieving contacts who follow a user.") {}

// The endpoint and the member pointer below belong together: with the wrong one, followers would
// land among the followed.
GetFollowingContactsTask::GetFollowingContactsTask() : GetFollowingContactsTask(WhoPlays()->ID(), ContactsOf(WhoPlays())) {}
GetFollowingContactsTask::GetFollowingContactsTask(int userID, ContactListPointer contacts)
    : GetContactsTask(Properties::Get().Endpoints.Following, userID, std::move(contacts), &ContactList::Following,
                      "Error when retrieving contacts who a user is following.") {}

// --- Suggestions ---

void GetSuggestedUsersTask::HandleResult(const HttpAnswer& response) {
    if (!response->Okay()) return NotifyFault("No suggestions", response->Bytes);
    // A vector and not a map by ID, since the order of the answer would be lost there.
    NotifyResult(call.Url, ReadContacts(response));
}

GetMostActiveUsersTask::GetMostActiveUsersTask() : GetSuggestedUsersTask(Properties::Get().Endpoints.SuggestedActive) {}
GetMostLikedUsersTask::GetMostLikedUsersTask() : GetSuggestedUsersTask(Properties::Get().Endpoints.SuggestedLiked) {}
GetMostPopularUsersTask::GetMostPopularUsersTask() : GetSuggestedUsersTask(Properties::Get().Endpoints.SuggestedPopular) {}

}  // namespace Engine
