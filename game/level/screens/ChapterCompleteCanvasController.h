#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/data/profile/VUVData.h"
#include "game/level/screens/ChapterCompleteWorldBehaviour.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/Mask.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/RawImage.h"

namespace Game {

class PlayerAudio;

struct ChapterCompleteCanvasControllerArgs : Engine::Args {
    ChapterCompleteCanvasControllerArgs(std::shared_ptr<VUVPlaythroughState> playthrough, bool goToNextStory)
        : VuvPlaythroughState(std::move(playthrough)), GoToNextStory(goToNextStory) {}
    std::shared_ptr<VUVPlaythroughState> VuvPlaythroughState;
    bool GoToNextStory;  // there may be a way to the next chapter
};

// One line of the results.
struct ChapterCompleteObjectiveElements {
    Platform::Ref<Platform::Image> star, incompleteStar, icon, iconCircle;
    Platform::Ref<Platform::Text> objectiveValue;
    BOOST_DESCRIBE_CLASS(ChapterCompleteObjectiveElements, (), (star, incompleteStar, icon, iconCircle, objectiveValue), (), ())
};

class ChapterCompleteCanvasElements : public Platform::Component {
public:
    ChapterCompleteObjectiveElements missionCompleteElements, orbsCollectedElements, objectiveElements;
    Platform::Ref<Platform::RectTransform> environmentContainer;
    Platform::Ref<Platform::Image> sky, mountainsForground, mountainsBackground, olvaneCity, podium;
    Platform::Ref<Platform::Mask> spireLightMask;
    Platform::Ref<Platform::Image> spireLight, spireFlash;
    Platform::Ref<Engine::LocalisedText> title;
    Platform::Ref<Platform::RawImage> avatarRender;
    Platform::Ref<Platform::Image> dropShadow;
    Platform::Ref<Platform::HorizontalGroup> navigation;
    Platform::Ref<Platform::OpacityGroup> navigationCanvasGroup;
    Platform::Ref<Platform::Button> retryButton;
    Platform::Ref<Engine::LocalisedText> continueText;
    Platform::Ref<Platform::Button> nextChapterButton, exitChapterButton;
    Platform::Ref<ChapterCompleteWorldBehaviour> world;
    Platform::Ref<Platform::Button> skipArea;  // over everything, until the buttons are there

    COMPONENT(ChapterCompleteCanvasElements, Platform::Component, missionCompleteElements, orbsCollectedElements, objectiveElements,
              environmentContainer, sky, mountainsForground, mountainsBackground, olvaneCity, podium, spireLightMask, spireLight,
              spireFlash, title, avatarRender, dropShadow, navigation, navigationCanvasGroup, retryButton, continueText, nextChapterButton,
              exitChapterButton, world, skipArea)
};

// The reward for everything: the city rises, the player's avatar drops in, the spire lights up, and star after star lands. A tap brings it
// to its end at once. After a sad chapter all of it comes quietly, and only the spire's light burns.
class ChapterCompleteCanvasController : public Engine::Screen<ChapterCompleteCanvasElements, ChapterCompleteCanvasControllerArgs> {
public:
    ChapterCompleteCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    void GameUpdate(float dt) override { Screen::GameUpdate(dt * pace); }

private:
    void ActivateUI() override;
    using Row = ChapterCompleteObjectiveElements;

    void ConnectButtons();
    void SetupWorld();
    void ApplyPlaythroughDataToUI();
    void DisableButtons() { SetButtonsInteractable(false); }
    void EnableButtons() { SetButtonsInteractable(true); }
    void SetButtonsInteractable(bool value);
    void BindButton(const Platform::Ref<Platform::Button>& button, std::function<void()> click);
    void Hurry();  // a child wants to go on
    bool IsQuiet() const { return vuvPlaythroughState->ChapterDefinition->EndsQuietly; }
    PlayerAudio* Fanfares() const;  // none when it is quiet

    // One after another: each begins the next when it is over.
    void AnimateEnvironmentIn();
    void AnimateAvatarIn();
    void AnimateSpire();
    void AnimateTitleIn();
    void AnimateObjectivesIn();
    void AnimateObjectiveStars();
    void AnimateNavigationIn();
    static Engine::AnimationPointer AnimateObjectiveIn(const Row& row);
    Engine::AnimationPointer AnimateObjectiveStar(const Row& row) const;
    static Platform::Vector3 GetNavigationButtonStartPosition(const Platform::Button& button);

    std::shared_ptr<VUVPlaythroughState> vuvPlaythroughState;
    float pace = 1;  // of all that moves here
};

}  // namespace Game
