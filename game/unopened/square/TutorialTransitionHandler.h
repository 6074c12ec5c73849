#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/ui/pages/TutorialElements.h"
#include "game/unopened/square/CommunityHubStateCameraTransition.h"

namespace Game {

// A place that is explained, and with which words.
struct TutorialStage {
    Platform::Ref<Platform::Object> cameraTransform;
    std::string tutorialTextLocalisationID;
    BOOST_DESCRIBE_CLASS(TutorialStage, (), (cameraTransform, tutorialTextLocalisationID), (), ())
};

// One of them: the camera glides there, then the words are shown until they are tapped away.
class TutorialSectionView : public Platform::Referable {
public:
    TutorialSectionView(std::unique_ptr<CommunityHubStateCameraTransition> cameraTransition, Platform::Object& canvas,
                        Engine::TutorialElements& elements, std::string textID);

    Platform::Event<> OnSectionComplete;

    void Play();

private:
    void Complete();

    std::unique_ptr<CommunityHubStateCameraTransition> cameraTransition;
    Platform::Ref<Platform::Object> canvas;
    Platform::Ref<Engine::TutorialElements> elements;
    std::string textID;
    bool isPlaying = false;
};

// Explains one place after the other.
class TutorialTransitionHandler : public Platform::Referable {
public:
    TutorialTransitionHandler(Engine::AbstractGameManager& gameManager, Platform::Object& target, const std::vector<TutorialStage>& stages,
                              Platform::Object& canvas, Engine::TutorialElements& elements);

    Platform::Event<> OnComplete;

    void Begin() { PlayNext(); }

private:
    void PlayNext();

    std::vector<std::unique_ptr<TutorialSectionView>> sections;
    std::size_t played = 0;
};

}  // namespace Game
