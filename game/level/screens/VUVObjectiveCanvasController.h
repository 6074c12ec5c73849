#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/data/profile/VUVData.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Text.h"

namespace Game {

struct VUVObjectiveCanvasArgs : Engine::Args {
    using Action = Platform::Callback<void()>;
    VUVObjectiveCanvasArgs(const VUVChapterState* chapterState, const VUVChapterDefinition& chapterDefinition,
                           Action onTouchAreaClickedAction, bool isTutorialActive)
        : ChapterState(chapterState),
          ChapterDefinition(&chapterDefinition),
          OnTouchAreaClickedAction(std::move(onTouchAreaClickedAction)),
          IsTutorialActive(isTutorialActive) {}
    const VUVChapterState* ChapterState;  // none: never played
    const VUVChapterDefinition* ChapterDefinition;
    Action OnTouchAreaClickedAction;  // play begins
    bool IsTutorialActive;            // it begins at once, without the card
};

struct VUVObjectiveItemElements {
    Platform::Ref<Platform::Image> icon;
    Platform::Ref<Platform::Text> progress;
    BOOST_DESCRIBE_CLASS(VUVObjectiveItemElements, (), (icon, progress), (), ())
};

class VUVObjectiveCanvasElements : public Platform::Component {
public:
    VUVObjectiveItemElements objectiveItemLeft, objectiveItemMiddle, objectiveItemRight;
    std::shared_ptr<Platform::Sprite> orb;
    Platform::Ref<Platform::Button> touchArea;
    Platform::Ref<Platform::OpacityGroup> canvasGroup;
    COMPONENT(VUVObjectiveCanvasElements, Platform::Component, objectiveItemLeft, objectiveItemMiddle, objectiveItemRight, orb, touchArea,
              canvasGroup)
};

// The card before a chapter: what there is to earn and to find in it, and what the player has already. A tap anywhere begins play.
class VUVObjectiveCanvasController : public Engine::AbstractCanvasController {
public:
    static constexpr float FADE_DURATION = 0.75f;  // seconds
    static constexpr float FADE_IN_DELAY = 2.75f;  // until the loading screen is nearly gone

    VUVObjectiveCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    static bool IsMissionCompleted(const VUVChapterDefinition& chapter, const VUVChapterState* chapterState);
    void HandleGameStart(bool withCard);  // once
    void FadeIn(float delay, Callback fadeFinishedCallback = {});
    void FadeOut(float delay, Callback fadeFinishedCallback = {});

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;

private:
    void SetupUI();
    void ShowControls(bool shown) const;
    void StartFade(float delay, Callback onFinished);

    std::shared_ptr<VUVObjectiveCanvasArgs> args;
    Platform::Ref<VUVObjectiveCanvasElements> elements;
    float fadeTimer = 0, delayTimer = 0;   // seconds left
    bool fadeIn = false, fadeOut = false;  // under way; the first counts when both are
    Callback fadeFinishedCallback;
    bool gameStarted = false;
};

}  // namespace Game
