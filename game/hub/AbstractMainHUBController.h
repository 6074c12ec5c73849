#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "game/hub/AbstractHUBController.h"
#include "platform/screen/Image.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/ScrollView.h"

namespace Game {

// Base of the community's pages. A page is a part of the community's canvas, or has a canvas of its own. When it has a scroll view "Feed",
// pulling that down and letting go asks all that it shows to look again; while anything loads, a bar moves.
class AbstractMainHUBController : public AbstractHUBController {
public:
    static constexpr float PULL_SHOWN_Y_FRACTION = 0.1f;        // of the screen's height, as the next: where the text begins to be seen
    static constexpr float REFRESH_SCREEN_Y_FRACTION = 0.175f;  // how far one has to pull
    static constexpr float RELEASED_Y_FRACTION = 0.01f;
    static constexpr float FADE_LERP_VAL = 0.25f;  // a frame
    static constexpr float ERROR_VAL = 0.001f;

    AbstractMainHUBController(Engine::AbstractGameManager& gameManager, AbstractController* parent, bool seperateCanvas)
        : AbstractHUBController(gameManager, parent), seperateCanvas(seperateCanvas) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    void GameUpdate(float dt) override;
    void GameLateUpdate(float dt) override;

    bool Updating() const { return updateCount > 0; }
    static float LerpAlphaVal(float currentAlpha, float targetAlpha, float fadeVal);

protected:
    // The canvas to load, or the name of the part that the page is.
    virtual std::string ScreenElementName() const = 0;

    Platform::Ref<Platform::ScrollView> scrollRect;

private:
    void SetupPage();
    void SeePull();

    bool seperateCanvas;
    Platform::Ref<Platform::OpacityGroup> scrollbarCanvasGroup;
    Platform::Ref<Engine::LocalisedText> pullToRefreshText;
    float pullToRefreshTextAlpha = 0;
    Platform::Ref<Platform::Image> loaderImg;
    Platform::Ref<Platform::OpacityGroup> loaderImgCanvasGroup;
    float loaderTimer = 0;
    bool contentStartYCached = false;
    float contentStartY = 0;
    int updateCount = 0;
    bool updateQueued = false;  // as soon as the finger lets go
};

}  // namespace Game
