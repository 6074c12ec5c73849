#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "game/data/profile/VUVData.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

struct VuvCompleteCanvasControllerArgs : Engine::Args {
    explicit VuvCompleteCanvasControllerArgs(std::shared_ptr<VUVPlaythroughState> vuvPlaythroughState)
        : VuvPlaythroughState(std::move(vuvPlaythroughState)) {}
    std::shared_ptr<VUVPlaythroughState> VuvPlaythroughState;
};

// One line of the results.
struct ScoreElements {
    Platform::Ref<Engine::LocalisedText> ValueText;
    Platform::Ref<Platform::Image> Background, Star, InactiveStar;
    BOOST_DESCRIBE_CLASS(ScoreElements, (), (ValueText, Background, Star, InactiveStar), (), ())
};

class VuvCompleteCanvasElements : public Platform::Component {
public:
    ScoreElements scrollsElements, missionCompleteElements, storyObjectiveElements;
    Platform::Ref<Platform::Image> storyObjectiveIcon;
    Platform::Ref<Engine::LocalisedText> razuzaText;  // {0}: the story
    Platform::Ref<Platform::RectTransform> narrativeContainer, scoreContainer;
    Platform::Ref<Platform::Button> continueButton;

    COMPONENT(VuvCompleteCanvasElements, Platform::Component, scrollsElements, missionCompleteElements, storyObjectiveElements,
              storyObjectiveIcon, razuzaText, narrativeContainer, scoreContainer, continueButton)
};

// The results of a whole story: Razuza's words slide in from above, the stars from below. Stories end with the results of their last
// chapter instead (ChapterCompleteCanvasController); developers can open this one.
class VuvCompleteCanvasController : public Engine::Screen<VuvCompleteCanvasElements, VuvCompleteCanvasControllerArgs> {
public:
    static constexpr float SPEECH_ANIMATE_ON_TIME = 1, SCORE_ANIMATE_ON_TIME = 1, SCORE_DELAY = 0.5f,
                           SCORE_ELEMENT_ANIM_ON_TIME = 1.5f;  // seconds

    VuvCompleteCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    void ActivateUI() override;
    void SlideIn(Platform::Object& container, float wait, float duration, float height);
    void ShowResult(const ScoreElements& row, bool earned, float delay);
    void AnimateStarOn(const ScoreElements& row, float delay);
    void ToDistrictMap();
};

}  // namespace Game
