#include "game/hub/profile/ProfileDescriptionController.h"

#include "engine/services/config/Properties.h"
#include "engine/services/web/ContactTasks.h"
#include "game/data/profile/VornProfile.h"
#include "game/hub/VaZuridIVEScreenController.h"
#include "game/hub/profile/ProfilePictureSelectionController.h"
#include "game/manager/GameManager.h"
#include "game/manager/ProfileStickers.h"

using Engine::GlobalEventSystem;
using Platform::Bind;

namespace Game {
namespace {

constexpr const char* PROFILE_DESC = "Prefabs/UI/HUB/ProfileDesc";
constexpr const char* BLUE = "Materials/UI/Tint/Blue";
constexpr const char* RED = "Materials/UI/Tint/Red";
constexpr const char* GREEN = "Materials/UI/Tint/Green";
constexpr const char* LIGHT_ORANGE = "Materials/UI/Tint/LightOrange";

}  // namespace

std::shared_ptr<Engine::TaskChain> ProfileDescriptionController::GetInitialisationTasks(Engine::Data initData) {
    args = initData.Shared<ProfileDescriptionControllerInitArgs>();
    auto chain = AbstractHUBController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({PROFILE_DESC, BLUE, RED, GREEN, LIGHT_ORANGE}));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void ProfileDescriptionController::SetupUI() {
    Platform::Object& card = InstantiateObject(PROFILE_DESC, args->Parent.Get());
    SetRootElement(card.Rect());
    elements = card.Get<ProfileDescElements>();
    elements->LayOut(args->Dimensions, args->CompactView);
    elements->ExtraInfoText->Owner().SetActive(false);
    CreateAndRegisterAnimationSequence().Fade(&card, FADE_IN_DURATION, 0, 1).Play();

    AddEventListener(USER_REFRESHED, Bind<&ProfileDescriptionController::RefreshUser>(this));
    for (const auto& event : {USER_FOLLOWED, USER_UNFOLLOWED})
        GlobalEventSystem::Get().AddEventListener(event, Bind(this, [this](int id) {
                                                      if (User && User->ID() == id) ShowFollowing();
                                                  }));
}

std::shared_ptr<Engine::TaskChain> ProfileDescriptionController::GetActivationTasks(Engine::Data activationData) {
    const auto given = activationData.Shared<ProfileDescriptionControllerActivationArgs>();
    User = given->User;
    auto chain = AbstractHUBController::GetActivationTasks(std::move(activationData));
    if (IsOwn() && !args->CompactView && !profilePicController) {
        profilePicController = &CreateController<ProfilePictureSelectionController>();
        chain->Add(profilePicController->GetInitialisationTasks());
    }
    chain->AddFunctionCallTask([this, given] { ActivateUI(given->Destination); });
    return chain;
}

bool ProfileDescriptionController::IsOwn() const {
    return User->ID() == gameManager.User->ID();
}

// --- Who it is ---

void ProfileDescriptionController::ActivateUI(MyStoryProfileDestination destination) {
    const NotificationData& news = AsGameManager(gameManager).Profile().NotificationData;
    const bool own = IsOwn(), compact = args->CompactView;
    SetupPicture();
    const bool isNewFollower = news.Get(NotificationType::NewFollower, std::to_string(User->ID())) != nullptr;
    elements->Paper->material = isNewFollower ? GetLoadedObject<Platform::Material>(LIGHT_ORANGE) : Platform::Graphic::DefaultMaterial();
    const bool followersAreSeen = destination == MyStoryProfileDestination::Followers;
    elements->Notification->SetActive(own && !compact && !followersAreSeen &&
                                      !news.GetNotificationsOfType(NotificationType::NewFollower).empty());
    RefreshUser();
    ShowCounts(destination);
    AddButtonListener(elements->SelectProfileButton.Get(), [this] {
        BubbleEventUp(VaZuridIVEScreenController::TO_PROFILE,
                      std::make_shared<MyStoryProfileControllerArgs>(User, true, MyStoryProfileDestination::Default));
    });

    const bool followsPlayer = compact && User->OriginalContact && User->OriginalContact->FollowedByUser;
    elements->ExtraInfoText->Owner().SetActive(followsPlayer);
    if (followsPlayer) elements->ExtraInfoText->SetFormatValues({User->Displayname()});
    elements->FollowOrEditButton->Owner().SetActive(!own);
    if (own) return;
    ShowFollowing();
    AddButtonListener(elements->FollowOrEditButton.Get(), [this] { OnFollowButton(); });
}

void ProfileDescriptionController::SetupPicture() {
    const bool choosing = IsOwn() && !args->CompactView;
    elements->EditImage->SetActive(choosing);
    elements->ProfilePic->interactable = true;  // greyed it would look ill
    if (!choosing) return;
    AddButtonListener(elements->ProfilePic.Get(), [this] {
        if (profilePicController->IsActive) return;
        profilePicController->Deactivated.Clear();
        profilePicController->Deactivated += Bind(this, [this] {
            Parent->BubbleEventDown(USER_REFRESHED);  // it is also on the posts
        });
        profilePicController->Activate();
    });
}

// Counts that nobody has told yet are no zeros.
void ProfileDescriptionController::RefreshUser() {
    elements->Pic->Sprite = AsGameManager(gameManager).ProfileStickers->GetStickerOrFirst(User->ProfileStickerID());
    const auto show = [this](const Platform::Ref<UserInfoContainer>& place, int count) {
        place->Count->SetFormatValues({User->HUBInfoPulled ? std::to_string(count) : "–"});
    };
    elements->ProfileName->SetFormatValues({User->Displayname()});
    show(elements->Creations, User->NumCreations);
    show(elements->Following, User->NumFollowing);
    show(elements->Followers, User->NumFollowers);
}

void ProfileDescriptionController::ShowCounts(MyStoryProfileDestination destination) {
    const bool shown = !args->CompactView && (isOnline || IsOwn());
    const bool hasOthers = Engine::Properties::Get().HasWebService();
    using Destination = MyStoryProfileDestination;
    struct Way {
        const Platform::Ref<UserInfoContainer>& Count;
        const Engine::NamedEvent<>& Event;
        bool Lit;
    };
    for (const Way& way :
         {Way{elements->Creations, TO_CREATIONS_SCREEN, destination == Destination::Default || destination == Destination::Creations},
          Way{elements->Following, TO_FOLLOWING_SCREEN, destination == Destination::Following},
          Way{elements->Followers, TO_FOLLOWERS_SCREEN, destination == Destination::Followers}}) {
        way.Count->Owner().SetActive(shown && (hasOthers || way.Count == elements->Creations));
        way.Count->SetActive(way.Lit);
        if (!shown) continue;
        AddButtonListener(way.Count->Button(), [this, count = way.Count, event = way.Event] {
            LightCount(count.Get());
            if (count == elements->Followers) elements->Notification->SetActive(false);  // they are seen now
            BubbleEventUp(event);
        });
    }
}

void ProfileDescriptionController::LightCount(const UserInfoContainer* which) {
    for (const auto& count : {elements->Creations, elements->Following, elements->Followers}) count->SetActive(count.Get() == which);
}

// --- Following ---

// The player's own list knows it best: a card may be older.
bool ProfileDescriptionController::IsFollowed() const {
    return gameManager.User->ContactList.Following.Contains(User->ID());
}

void ProfileDescriptionController::ShowButton(const std::string& textID, const char* material) {
    elements->ButtonText().SetLocalisedTextID(textID);
    elements->FollowOrEditButton->Owner().Get<Platform::Image>()->material = GetLoadedObject<Platform::Material>(material);
}

void ProfileDescriptionController::ShowFollowing() {
    tappingToUnfollow = false;
    IsFollowed() ? ShowButton("interface.HUB.FOLLOWING", GREEN) : ShowButton("interface.HUB.FOLLOW", BLUE);
}

void ProfileDescriptionController::OnFollowButton() {
    if (sending) return;
    IsFollowed() ? TapToUnfollow() : FollowProfile();
}

void ProfileDescriptionController::FollowProfile() {
    Send(std::make_shared<Engine::FollowUserTask>(User->OriginalContact), USER_FOLLOWED);
}

// The second tap in time means it.
void ProfileDescriptionController::TapToUnfollow() {
    tapToUnfollowTimer = 0;
    if (tappingToUnfollow) return Send(std::make_shared<Engine::UnfollowUserTask>(User->OriginalContact), USER_UNFOLLOWED);
    tappingToUnfollow = true;
    ShowButton("interface.HUB.UNFOLLOW", RED);
}

void ProfileDescriptionController::Send(const std::shared_ptr<Engine::AbstractTask<std::shared_ptr<Engine::Contact>>>& task,
                                        const Engine::NamedEvent<int>& event) {
    sending = true;
    task->OnResult += [event, id = User->ID(), &game = AsGameManager(gameManager)] {
        game.SaveLocally();
        GlobalEventSystem::Get().HandleEvent(event, id);
    };
    auto chain = CreateHUBWebServiceTaskChain();
    chain->Add(task);
    const auto ended = Bind(this, [this] {
        sending = false;
        ShowFollowing();
    });
    chain->OnFault += Bind(this, [this] { AsGameManager(gameManager).ShowMessage("interface.CONNECTION.NO_RESPONSE"); });
    chain->Execute(ended, ended, ended);
}

void ProfileDescriptionController::GameLateUpdate(float dt) {
    AbstractHUBController::GameLateUpdate(dt);
    if (!elements || !tappingToUnfollow || sending) return;
    tapToUnfollowTimer += dt;
    if (tapToUnfollowTimer >= TAP_TO_UNFOLLOW_DURATION) ShowFollowing();
}

}  // namespace Game
