#pragma once

#include <vector>

#include "game/ui/StateIntroTransitionController.h"
#include "game/unopened/square/TutorialTransitionHandler.h"
#include "platform/screen/Image.h"

namespace Game {

class StateChangeRequestNotifier;

// All that the square's controllers need of its scene.
class CommunityHubBridge : public IStateIntroTransition {
public:
    using Place = Platform::Ref<Platform::Object>;

    // Where the camera stands to look at each place.
    Place hubCamera, easelCamera, bookCamera, boardCamera, bookLeftCamera, bookRightCamera, creationAreaCamera, friendSectionCamera,
        publicSectionCamera, communityBoardCamera;

    // What can be read there, shown while the camera rests at its place.
    Place communityFeedContainer, publicPostContainer, privatePostContainer, findUserContainer, newsContainer, profileContainer;

    std::vector<Platform::Ref<StateChangeRequestNotifier>> stateChangeNotifiers;
    std::vector<TutorialStage> tutorialStages;
    Platform::Ref<Engine::TutorialElements> tutorialPage;
    Platform::Ref<Platform::Image> profilePicture;  // of who plays
    Platform::Ref<Platform::Text> profileName;

    // The ways on from there, and what can be read. Nothing for None, while the camera is on its way.
    void ShowWhatIsAt(CommunityHubStates place);

    COMPONENT(CommunityHubBridge, IStateIntroTransition, hubCamera, easelCamera, bookCamera, boardCamera, bookLeftCamera, bookRightCamera,
              creationAreaCamera, friendSectionCamera, publicSectionCamera, communityBoardCamera, communityFeedContainer,
              publicPostContainer, privatePostContainer, findUserContainer, newsContainer, profileContainer, stateChangeNotifiers,
              tutorialStages, tutorialPage, profilePicture, profileName)
};

}  // namespace Game
