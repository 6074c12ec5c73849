#include "engine/services/web/Contact.h"

#include "engine/services/persistence/PersistedRecord.h"

namespace Engine {

PERSISTED_RECORD(Contact)
PERSISTED_RECORD(ContactList)

ContactList& Contact::Contacts() {
    if (!contacts) contacts = std::make_shared<ContactList>();
    return *contacts;
}

static void AddTo(ContactList::Contacts& contacts, std::shared_ptr<Contact> contact) {
    const int id = contact->ID;
    if (!contacts.Add(id, std::move(contact)))
        throw std::invalid_argument("The contact " + std::to_string(id) + " is in the list already.");
}

void ContactList::AddFollower(std::shared_ptr<Contact> contact) {
    AddTo(Followers, std::move(contact));
}
void ContactList::AddFollowing(std::shared_ptr<Contact> contact) {
    AddTo(Following, std::move(contact));
}

}  // namespace Engine
