#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/data/profile/VUVData.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

class VornProfile;

// What was reached in a chapter; in one that was never played, nothing.
VUVPlaythroughState ProgressIn(const VUVChapterDefinition& chapter, const VornProfile& profile);

// A playable story before it is played, with the three stars of its first chapter.
class VuvLauncherCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> background, ObjectiveThumbnail, Thumbnail, star1, star2, star3;
    Platform::Ref<Platform::Image> missionCompleteCircle, scrollsCircle, storyObjectivesCircle;  // behind the signs of what was asked for
    Platform::Ref<Engine::LocalisedText> scrollsText, storyObjectivesText;                       // {0} of {1}
    Platform::Ref<Platform::Button> BackButton, CloseButton, PlayButton;
    Platform::Ref<Platform::Text> TitleText;
    std::shared_ptr<Platform::Material> greenMaterial, blueMaterial;
    std::shared_ptr<Platform::Sprite> grayStar;  // still to win

    void SetBackgroundMaterial(bool newContent) const;
    void SetMissionComplete(bool isMissionComplete) const;
    void SetScrollsCollected(int numScrollsCollected, int totalScrolls) const;
    void SetStoryObjectivesCollected(int numObjectivesCollected, int numObjectives) const;

    COMPONENT(VuvLauncherCanvasElements, Platform::Component, background, ObjectiveThumbnail, Thumbnail, star1, star2, star3,
              missionCompleteCircle, scrollsCircle, storyObjectivesCircle, scrollsText, storyObjectivesText, BackButton, CloseButton,
              PlayButton, TitleText, greenMaterial, blueMaterial, grayStar)

private:
    void TakeStar(Platform::Image& star, Platform::Image& circle) const;
};

// Activated with the story that it shows. The way back hides it; closing bubbles up.
class BiblePlayModuleLauncher : public Engine::Screen<VuvLauncherCanvasElements, std::shared_ptr<VUVDefinition>> {
public:
    static constexpr Engine::NamedEvent CLOSE{"Close"};

    BiblePlayModuleLauncher(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;
    void ShowChapter(const VUVChapterDefinition& chapter);
};

}  // namespace Game
