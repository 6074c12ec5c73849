#include "game/hub/profile/MyStoryProfileController.h"

#include "engine/services/web/ContactTasks.h"
#include "game/hub/profile/ContactCards.h"
#include "platform/render/Graphics.h"

using Platform::Bind;
using Card = Game::ProfileDescriptionController;

namespace Game {

MyStoryProfileController::MyStoryProfileController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractMainHUBController(gameManager, parent, false),
      profileCreationsState(CreateController<ProfileCreationsState>()),
      profileFollowingState(CreateController<ProfileFollowingState>()),
      profileFollowersState(CreateController<ProfileFollowersState>()),
      profileDescriptionController(CreateController<ProfileDescriptionController>()) {}

std::shared_ptr<Engine::TaskChain> MyStoryProfileController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractMainHUBController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    chain->AddTaskDelegate([this] {
        const Platform::Vector2 screen = Platform::Graphics::Get().ScreenSize();
        Platform::Object& content = scrollRect->content->Owner();
        const Platform::Vector2 card(std::min(ContactCards::RoomIn(content), PROFILE_DESC_WIDTH),
                                     std::min(screen.x, screen.y) * PROFILE_DESC_HEIGHT_FRACTION);
        return profileDescriptionController.GetInitialisationTasks(
            std::make_shared<ProfileDescriptionControllerInitArgs>(content, card, false));
    });
    for (AbstractProfileScreenState* list : {&profileCreationsState, &profileFollowingState, &profileFollowersState})
        chain->AddTaskDelegate(
            [this, list] { return list->GetInitialisationTasks(std::make_shared<AbstractProfileScreenStateInitArgs>(scrollRect)); });
    return chain;
}

void MyStoryProfileController::SetupUI() {
    scrollRect->content->Owner().Get<Platform::VerticalGroup>()->padding.top =
        static_cast<int>(Platform::Graphics::Get().ScreenSize().y * TOP_PADDING_FRACTION);
    AddEventListener(Card::TO_CREATIONS_SCREEN, Bind(this, [this] { ShowList(profileCreationsState); }));
    AddEventListener(Card::TO_FOLLOWING_SCREEN, Bind(this, [this] { ShowList(profileFollowingState); }));
    AddEventListener(Card::TO_FOLLOWERS_SCREEN, Bind(this, [this] { ShowList(profileFollowersState); }));
    AddEventListener(REFRESH_REQUEST, Bind<&MyStoryProfileController::PullUserContacts>(this));
    for (const auto& event : {Card::USER_FOLLOWED, Card::USER_UNFOLLOWED})
        Engine::GlobalEventSystem::Get().AddEventListener(event, Bind<&MyStoryProfileController::SeeFollowing>(this));
}

// The page is there at once, whatever the service does: the counts and the lists follow.
std::shared_ptr<Engine::TaskChain> MyStoryProfileController::GetActivationTasks(Engine::Data activationData) {
    const auto args = activationData.Shared<MyStoryProfileControllerArgs>();
    const bool known = user && user->ID() == args->User->ID() && !args->ForceRefresh && user->HUBInfoPulled && !user->HasFailed;
    if (!known) user = args->User;
    auto chain = AbstractMainHUBController::GetActivationTasks(std::move(activationData));
    chain->Add(profileDescriptionController.GetActivationTasks(
        std::make_shared<ProfileDescriptionControllerActivationArgs>(user, args->Destination)));
    chain->AddFunctionCallTask([=, this] {
        OpenDestination(args->Destination);
        if (!known) PullUserContacts();
        LogScreenLoaded();
    });
    return chain;
}

void MyStoryProfileController::OpenDestination(MyStoryProfileDestination destination) {
    switch (destination) {
        case MyStoryProfileDestination::Following: return ShowList(profileFollowingState);
        case MyStoryProfileDestination::Followers: return ShowList(profileFollowersState);
        default: return ShowList(profileCreationsState);
    }
}

void MyStoryProfileController::ShowList(AbstractProfileScreenState& list) {
    if (list.IsActive) return;
    for (AbstractProfileScreenState* other : {&profileCreationsState, &profileFollowingState, &profileFollowersState})
        if (other != &list) other->Deactivate();
    list.Activate({}, std::make_shared<AbstractProfileScreenStateActivateArgs>(user));
}

void MyStoryProfileController::PullUserContacts() {
    auto chain = CreateHUBWebServiceTaskChain();
    chain->AddTaskDelegate([this, shown = user]() -> Engine::TaskPointer {
        const auto all = std::make_shared<Engine::ParallelTaskChain>(this);
        const auto ask = [&](const auto& task) {
            task->OnFault += [shown] { shown->HasFailed = true; };
            all->Add(task, false);
        };
        shown->HasFailed = !isOnline && !shown->OriginalUser;
        if (!isOnline) {
            shown->CountHere();
            return all;
        }
        ask(std::make_shared<GetHUBUserTask>(shown));
        ask(std::make_shared<Engine::GetFollowersTask>(shown->ID(), shown->ContactList));
        ask(std::make_shared<Engine::GetFollowingContactsTask>(shown->ID(), shown->ContactList));
        return all;
    });
    chain->AddFunctionCallTask([this] { BubbleEventDown(Card::USER_REFRESHED); });
    chain->Execute();
}

// The player follows somebody else, or no longer.
void MyStoryProfileController::SeeFollowing(int id) {
    if (!user) return;
    if (user->OriginalUser) {
        user->NumFollowing = static_cast<int>(user->ContactList->Following.Size());
        profileDescriptionController.RefreshUser();
    } else if (IsActive && user->ID() == id) {
        PullUserContacts();
    }
}

}  // namespace Game
