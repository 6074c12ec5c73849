/*
 * Runs the lists of a profile: posts, followers and followed players. Work is queued on task
 * chains, so that objects are made only after the assets and the base's tasks they need. What
 * belongs to a list is kept as a state object, shown on activation and hidden on deactivation,
 * because the lists share one content object. A list keeps what it has built between visits;
 * another player, a follow event or an unfinished attempt makes it build anew.
 */
#include "game/hub/profile/ProfileScreenStates.h"

#include "game/data/tasks/NotificationTasks.h"
#include "game/hub/profile/ContactCards.h"

using Platform::Bind;

namespace Game {

// --- All lists ---

std::shared_ptr<Engine::TaskChain> AbstractProfileScreenState::GetInitialisationTasks(Engine::Data initData) {
    // Has to be read before initData is moved into the base call.
    scrollRect = initData.As<AbstractProfileScreenStateInitArgs>().ScrollRect;
    auto chain = AbstractHUBController::GetInitialisationTasks(std::move(initData));
    // Queued ahead of the function call below, which copies the title bar and needs it loaded.
    chain->Add(CreateLoadAssetsTask({ContactCards::TITLE_BAR}));
    noContentObjectDestroyed += Bind<&AbstractProfileScreenState::RemoveStateObject>(this);
    chain->AddFunctionCallTask([this] {
        Platform::Object& title = InstantiateObject(ContactCards::TITLE_BAR, &Content());
        ContactCards::SetupTitle(title, titleLocalisedID);
        AddStateObject(title);
    });
    return chain;
}

void AbstractProfileScreenState::AddStateObject(Platform::Object& object) {
    stateObjects.push_back(&object);
    // Something that is made while the list is hidden, such as the text after a late answer, stays
    // hidden and doesn't turn up in another list.
    object.SetActive(isShown);
}

void AbstractProfileScreenState::RemoveStateObject(const Platform::RectTransform* object) {
    // Sweeps out references that have become empty as well.
    std::erase_if(stateObjects, [object](const auto& one) { return !one || one->Rect() == object; });
}

void AbstractProfileScreenState::ClearStateObjects() {
    // The member is emptied first, so a RemoveStateObject that a Destroy sets off can't change the
    // vector this loop walks over.
    for (const auto& object : std::exchange(stateObjects, {}))
        if (object) object->Destroy();
}

void AbstractProfileScreenState::ShowStateObjects(bool shown) {
    isShown = shown;
    for (const auto& object : stateObjects)
        if (object) object->SetActive(shown);
}

std::shared_ptr<Engine::TaskChain> AbstractProfileScreenState::GetActivationTasks(Engine::Data activationData) {
    // Set while the chain is being built, not when it runs: subclasses compare the old and new
    // user right after this call returns.
    user = activationData.As<AbstractProfileScreenStateActivateArgs>().User;
    auto chain = AbstractHUBController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ShowStateObjects(true); });
    return chain;
}

void AbstractProfileScreenState::Deactivate() {
    ShowStateObjects(false);
    AbstractHUBController::Deactivate();
}

void AbstractProfileScreenState::ShowNoContent(const std::string& textID) {
    auto chain = CreateNoContentTextTasks(Content(), textID);
    chain->AddFunctionCallTask([this] {
        // The box is looked up only after the tasks for the text have run, as it doesn't exist
        // before them.
        if (Platform::Object* box = NoContentObject()) AddStateObject(*box);
    });
    chain->Execute();
}

// --- Posts ---

std::shared_ptr<Engine::TaskChain> ProfileCreationsState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractProfileScreenState::GetInitialisationTasks(std::move(initData));
    const auto feed = std::make_shared<PostsFeedControllerArgs>();
    feed->ScrollRect = scrollRect;
    feed->OnPostsWiped = Bind(this, [this] { DestroyNoContentObject(); });
    feed->OnPostsDownloaded = Bind(this, [this] {
        hasFailed = false;
        feedController.PostCount() == 0 ? ShowNoContent(WhyNothing("interface.HUB.NO_POSTS")) : DestroyNoContentObject();
    });
    feed->OnPostDownloadFailed = Bind(this, [this] {
        hasFailed = true;
        ShowNoContent(WhyNothing("interface.HUB.FAILED_TO_FIND_POSTS"));
    });
    chain->Add(feedController.GetInitialisationTasks(feed));
    // Comes after the feed's own tasks, which have to provide the holder first.
    chain->AddFunctionCallTask([this] { AddStateObject(*feedController.PostsHolder); });
    return chain;
}

std::shared_ptr<Engine::TaskChain> ProfileCreationsState::GetActivationTasks(Engine::Data activationData) {
    // Copied now, since the base call overwrites user.
    const auto previous = user;
    auto chain = AbstractProfileScreenState::GetActivationTasks(std::move(activationData));
    // Compares ids, so a new object for the same player keeps the posts that are loaded.
    const bool samePlayer = previous && previous->ID() == user->ID();
    // Tells whether an empty feed is worth another look. With no posts loaded, NumCreations 0, the
    // info pulled, the last look successful and the text in place, it is false and nothing is
    // asked again. With NumCreations 2 it is true, and the feed is loaded.
    const bool isUnsure = hasFailed || user->NumCreations > 0 || !user->HUBInfoPulled || !NoContentObject();
    const bool reload = !samePlayer || (feedController.PostCount() == 0 && isUnsure);
    chain->Add(feedController.GetActivationTasks());
    chain->AddFunctionCallTask([this, reload] {
        if (reload || feedController.PostCount() > 0) DestroyNoContentObject();
        if (reload) feedController.PopulateUserFeed(user);
    });
    return chain;
}

// --- Players ---

std::shared_ptr<Engine::TaskChain> AbstractProfileContactListState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractProfileScreenState::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] {
        const float width = Content().Rect()->Size().x, padding = width * PADDING_FRACTION;
        // For a width of 1000 the padding is 25, and the last argument is {25, 12.5}.
        contactsGrid = &ContactCards::MakeGrid(Content(), "ContactsGrid", width, padding, {padding, padding / 2});
        AddStateObject(contactsGrid->Owner());
        AddEventListener(ProfileDescriptionController::USER_REFRESHED, Bind<&AbstractProfileContactListState::DisplayContacts>(this));
        // The id isn't looked at: any change of following makes the list stale. The cards stay as
        // they are until the next activation builds them again.
        for (const auto& event : {ProfileDescriptionController::USER_FOLLOWED, ProfileDescriptionController::USER_UNFOLLOWED})
            Engine::GlobalEventSystem::Get().AddEventListener(event, Bind(this, [this] { isComplete = false; }));
    });
    return chain;
}

// A player of whom nothing is known yet is being asked about: USER_REFRESHED comes.
std::shared_ptr<Engine::TaskChain> AbstractProfileContactListState::GetActivationTasks(Engine::Data activationData) {
    const auto previous = user;
    auto chain = AbstractProfileScreenState::GetActivationTasks(std::move(activationData));
    // Compares the objects, not the ids, so a new object for the same player also clears the
    // cards. It happens before the chain runs, so cards of the previous player don't come into
    // view.
    if (user != previous) ClearContacts();
    chain->AddFunctionCallTask([this] {
        // A complete list only wakes its cards. An incomplete one is built if the player's info
        // has come or failed to come; otherwise it waits for USER_REFRESHED.
        if (isComplete)
            for (const auto& card : profileDescControllers)
                card->Activate(
                    {}, std::make_shared<ProfileDescriptionControllerActivationArgs>(card->User, MyStoryProfileDestination::Default));
        else if (user->HUBInfoPulled || user->HasFailed)
            DisplayContacts();
    });
    return chain;
}

void AbstractProfileContactListState::ClearContacts() {
    // The build is stopped before its cards are destroyed, because its remaining tasks still refer
    // to them.
    if (const auto old = building.lock(); old && old->IsRunning) old->Abort();
    isComplete = false;
    DestroyNoContentObject();
    for (const auto& card : std::exchange(profileDescControllers, {}))
        if (card) card->Destroy();
}

// Each card is drawn before its follower stops being news.
void AbstractProfileContactListState::DisplayContacts() {
    ClearContacts();
    const Engine::ContactList::Contacts& contacts = GetContactsToDisplay();
    if (contacts.Empty()) {
        // An empty list counts as complete too, so the next visit keeps the text instead of
        // building again.
        isComplete = true;
        return ShowNoContent(user->HasFailed ? WhyNothing("interface.HUB.FAILED_TO_FIND_USERS") : GetNoContactsLocalisedTextID());
    }
    const auto chain = std::make_shared<Engine::TaskChain>(this);
    building = chain;
    chain->UseRoutine = true;  // there may be many
    for (const auto& [id, contact] : contacts) {
        // The limit holds for cards only. With 250 contacts, 200 cards are made, but the news of
        // all 250 is removed.
        if (profileDescControllers.size() < MOST_CARDS) {
            auto& card = CreateController<ProfileDescriptionController>();
            profileDescControllers.push_back(&card);
            chain->Add(ContactCards::AddCard(card, *contactsGrid, contact));
        }
        chain->Add(std::make_shared<RemoveNotificationTask>(NotificationType::NewFollower, std::to_string(id)), false);
    }
    AddAbortableTask<Engine::Data>(chain);
    // Set at the very end, so a build that is aborted leaves the list incomplete and the next
    // activation starts over.
    chain->Execute(Bind(this, [this] { isComplete = true; }));
}

}  // namespace Game
