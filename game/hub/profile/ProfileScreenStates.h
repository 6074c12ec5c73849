/*
 * Lays the lists out as a small hierarchy. The base looks after the title, what is seen and the
 * text for an empty list; one subclass fills it with a feed of posts, another with cards of
 * players. The two lists of players differ only in their title, the contacts they pick and the
 * text for having none. The scroll view comes with initialisation and the user with activation, so
 * one set of lists can serve one player after another.
 */
#pragma once

#include "game/hub/feed/PostsFeedController.h"
#include "game/hub/profile/ProfileDescriptionController.h"
#include "platform/screen/LayoutGroup.h"

// The three lists of a profile. They share one scroll view, and only one of them is seen.
namespace Game {

struct AbstractProfileScreenStateInitArgs : Engine::Args {
    explicit AbstractProfileScreenStateInitArgs(Platform::Ref<Platform::ScrollView> scrollRect) : ScrollRect(std::move(scrollRect)) {}
    Platform::Ref<Platform::ScrollView> ScrollRect;
};

struct AbstractProfileScreenStateActivateArgs : Engine::Args {
    explicit AbstractProfileScreenStateActivateArgs(std::shared_ptr<VaZuridIVEUser> user) : User(std::move(user)) {}
    std::shared_ptr<VaZuridIVEUser> User;
};

class AbstractProfileScreenState : public AbstractHUBController {
public:
    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

protected:
    AbstractProfileScreenState(Engine::AbstractGameManager& gameManager, AbstractController* parent, std::string titleLocalisedID)
        : AbstractHUBController(gameManager, parent, false), titleLocalisedID(std::move(titleLocalisedID)) {}

    // What is seen together with this list.
    void AddStateObject(Platform::Object& object);
    // Takes the rectangle rather than the object, because that is what the event of the destroyed
    // text box hands over.
    void RemoveStateObject(const Platform::RectTransform* object);
    void ClearStateObjects();  // and destroys them
    void ShowNoContent(const std::string& textID);
    // Usable only once GetInitialisationTasks has been called, which sets scrollRect.
    Platform::Object& Content() const { return scrollRect->content->Owner(); }

    // Empty until the first activation, so whatever reads it has to run after one.
    std::shared_ptr<VaZuridIVEUser> user;
    Platform::Ref<Platform::ScrollView> scrollRect;

private:
    void ShowStateObjects(bool shown);

    std::string titleLocalisedID;
    std::vector<Platform::Ref<Platform::Object>> stateObjects;
    // Given to each object that is added, so what is made during initialisation starts hidden.
    bool isShown = false;
};

// What the player has made.
class ProfileCreationsState : public AbstractProfileScreenState {
public:
    ProfileCreationsState(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractProfileScreenState(gameManager, parent, "interface.HUB.CREATIONS"),
          feedController(CreateController<PostsFeedController>()) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    // A reference, so it has to be bound in the constructor; its tasks are added to the chains of
    // this state.
    PostsFeedController& feedController;
    // Set by the feed's callbacks. It makes the next activation try again even if the user seems
    // to have no posts.
    bool hasFailed = false;  // the last look for posts
};

// Players, two in a row.
class AbstractProfileContactListState : public AbstractProfileScreenState {
public:
    static constexpr float PADDING_FRACTION = 0.025f;  // of the width
    static constexpr std::size_t MOST_CARDS = 200;     // anybody can follow somebody with thousands of accounts

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

protected:
    using AbstractProfileScreenState::AbstractProfileScreenState;
    // Hands out the user's own container, not a copy, so it needs an activated user whose contact
    // list is there.
    virtual const Engine::ContactList::Contacts& GetContactsToDisplay() const = 0;
    // Asked for only if the contacts were really fetched; after a failure DisplayContacts picks
    // another text.
    virtual std::string GetNoContactsLocalisedTextID() const = 0;

private:
    void DisplayContacts();
    void ClearContacts();

    Platform::Ref<Platform::GridGroup> contactsGrid;
    std::vector<Platform::Ref<ProfileDescriptionController>> profileDescControllers;
    // Weak, so a finished chain isn't kept alive by it; lock() gives null once the chain is gone.
    std::weak_ptr<Engine::TaskChain> building;  // makes them
    bool isComplete = false;  // who leaves the list while it is built, or before somebody is followed, finds it built anew
};

class ProfileFollowersState : public AbstractProfileContactListState {
public:
    ProfileFollowersState(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractProfileContactListState(gameManager, parent, "interface.HUB.FOLLOWERS") {}

protected:
    // Read from the user at each call, so a contact list that was refreshed in the meantime is
    // used by the next build.
    const Engine::ContactList::Contacts& GetContactsToDisplay() const override { return user->ContactList->Followers; }
    std::string GetNoContactsLocalisedTextID() const override { return "interface.HUB.NO_FOLLOWERS"; }
};

class ProfileFollowingState : public AbstractProfileContactListState {
public:
    ProfileFollowingState(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractProfileContactListState(gameManager, parent, "interface.HUB.FOLLOWING") {}

protected:
    const Engine::ContactList::Contacts& GetContactsToDisplay() const override { return user->ContactList->Following; }
    std::string GetNoContactsLocalisedTextID() const override { return "interface.HUB.NO_FOLLOWING"; }
};

}  // namespace Game
