/*
 * Declares the card that shows one player and lets one follow or unfollow them. Place and size
 * come in the arguments of initialisation, the player and the count to light in those of
 * activation. A change of following is told globally with the player's id, which is how lists of
 * cards elsewhere learn that they are out of date.
 */
#pragma once

#include "game/hub/AbstractHUBController.h"
#include "game/hub/profile/MyStoryProfileControllerArgs.h"
#include "game/hub/profile/ProfileDescElements.h"

namespace Game {

// A Ref is all this header holds of it, so the name is enough; code that calls it needs its own
// header.
class ProfilePictureSelectionController;

struct ProfileDescriptionControllerInitArgs : Engine::Args {
    ProfileDescriptionControllerInitArgs(Platform::Object& parent, Platform::Vector2 dimensions, bool compactView)
        : Parent(&parent), Dimensions(dimensions), CompactView(compactView) {}
    Platform::Ref<Platform::Object> Parent;
    Platform::Vector2 Dimensions;
    bool CompactView;  // for lists
};

struct ProfileDescriptionControllerActivationArgs : Engine::Args {
    ProfileDescriptionControllerActivationArgs(std::shared_ptr<VaZuridIVEUser> user, MyStoryProfileDestination destination)
        : User(std::move(user)), Destination(destination) {}
    std::shared_ptr<VaZuridIVEUser> User;
    MyStoryProfileDestination Destination;  // the count that is lit
};

// A player's card: who it is, and whether one follows them. All cards of a player know when that changes.
class ProfileDescriptionController : public AbstractHUBController {
public:
    static constexpr float TAP_TO_UNFOLLOW_DURATION = 3;  // seconds for the second tap
    static constexpr float FADE_IN_DURATION = 1;
    // Both follow events have one type, so Send can be handed either of them and a listener can
    // loop over the pair.
    static constexpr Engine::NamedEvent<int> USER_FOLLOWED{"UserFollowed"};  // global: the id
    static constexpr Engine::NamedEvent<int> USER_UNFOLLOWED{"UserUnfollowed"};
    static constexpr Engine::NamedEvent<> TO_CREATIONS_SCREEN{"ToCreationsScreen"};  // upwards
    static constexpr Engine::NamedEvent<> TO_FOLLOWING_SCREEN{"ToFollowingScreen"};
    static constexpr Engine::NamedEvent<> TO_FOLLOWERS_SCREEN{"ToFollowersScreen"};
    // Lists of contacts draw their cards when it arrives, as a list may be activated before
    // anything is known of its player.
    static constexpr Engine::NamedEvent<> USER_REFRESHED{"UserRefreshed"};  // downwards

    ProfileDescriptionController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractHUBController(gameManager, parent, false) {}

    // Public because the list that made the card hands this player back to it when it activates
    // the card again.
    std::shared_ptr<VaZuridIVEUser> User;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameLateUpdate(float dt) override;
    void RefreshUser();

private:
    void SetupUI();
    void ActivateUI(MyStoryProfileDestination destination);
    void SetupPicture();
    void ShowCounts(MyStoryProfileDestination destination);
    void LightCount(const UserInfoContainer* which);
    bool IsOwn() const;

    bool IsFollowed() const;
    void ShowFollowing();  // as it is
    void ShowButton(const std::string& textID, const char* material);
    void OnFollowButton();
    void FollowProfile();
    void TapToUnfollow();
    void Send(const std::shared_ptr<Engine::AbstractTask<std::shared_ptr<Engine::Contact>>>& task, const Engine::NamedEvent<int>& event);

    std::shared_ptr<ProfileDescriptionControllerInitArgs> args;
    Platform::Ref<ProfileDescElements> elements;
    Platform::Ref<ProfilePictureSelectionController> profilePicController;
    // Goes with the timer below: unfollowing takes two taps, and this tells that the first was
    // made.
    bool tappingToUnfollow = false;
    float tapToUnfollowTimer = 0;
    bool sending = false;  // a request is under way: who taps meanwhile isn't heard
};

}  // namespace Game
