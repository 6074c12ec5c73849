#include "game/hub/AbstractMainHUBController.h"

#include <cmath>
#include <numbers>

#include "engine/framework/utils/MathUtils.h"
#include "engine/framework/utils/NodeUtils.h"
#include "platform/render/Graphics.h"
#include "platform/screen/ScrollBar.h"

namespace Game {

using Engine::NodeUtils::GetComponentNamed;

std::shared_ptr<Engine::TaskChain> AbstractMainHUBController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractHUBController::GetInitialisationTasks(std::move(initData));
    if (seperateCanvas) chain->Add(CreateLoadAssetsTask({ScreenElementName()}));
    chain->AddFunctionCallTask([this] { SetupPage(); });
    return chain;
}

void AbstractMainHUBController::SetupPage() {
    if (seperateCanvas)
        InstantiateRootElement(ScreenElementName());
    else if (!FindAndSetRootElement(ScreenElementName(), false))
        throw std::runtime_error("The community has no page " + ScreenElementName());

    Platform::Object& root = RootTransform->Owner();
    scrollRect = GetComponentNamed<Platform::ScrollView>(root, "Feed");
    if (scrollRect) {
        if (scrollRect->verticalBar) scrollbarCanvasGroup = scrollRect->verticalBar->Owner().Get<Platform::OpacityGroup>();
        if (scrollbarCanvasGroup) scrollbarCanvasGroup->alpha = 0;
        pullToRefreshText = GetComponentNamed<Engine::LocalisedText>(scrollRect->Owner(), "PullDownText");
    }
    loaderImg = GetComponentNamed<Platform::Image>(seperateCanvas ? root : *root.Parent(), "LoaderBar");
    loaderImgCanvasGroup = loaderImg ? loaderImg->Owner().Get<Platform::OpacityGroup>() : nullptr;
    if (loaderImgCanvasGroup) loaderImgCanvasGroup->alpha = 0;

    updateCount = 0;
    updateQueued = false;
    AddEventListener(UPDATE_STARTED, Platform::Bind(this, [this] { ++updateCount; }));
    AddEventListener(UPDATE_ENDED, Platform::Bind(this, [this] { --updateCount; }));
}

// --- Pull down to look again ---

void AbstractMainHUBController::GameUpdate(float dt) {
    AbstractHUBController::GameUpdate(dt);
    if (scrollRect && scrollRect->content) SeePull();
}

void AbstractMainHUBController::SeePull() {
    const float contentY = scrollRect->content->Owner().Transform.Position().y;
    if (!std::exchange(contentStartYCached, true)) contentStartY = contentY;
    const float drop = (contentStartY - contentY) / Platform::Graphics::Get().ScreenSize().y;
    pullToRefreshTextAlpha = Engine::MathUtils::Interpclamp(0, 1, drop, PULL_SHOWN_Y_FRACTION, REFRESH_SCREEN_Y_FRACTION);
    if (drop > REFRESH_SCREEN_Y_FRACTION) {
        if (!Updating()) updateQueued = true;
    } else if (drop <= RELEASED_Y_FRACTION && std::exchange(updateQueued, false)) {
        BubbleEventDown(REFRESH_REQUEST);
    }
}

// --- What fades ---

float AbstractMainHUBController::LerpAlphaVal(float currentAlpha, float targetAlpha, float fadeVal) {
    const float alpha = std::lerp(currentAlpha, targetAlpha, fadeVal);
    return std::abs(alpha - targetAlpha) < ERROR_VAL ? targetAlpha : alpha;
}

void AbstractMainHUBController::GameLateUpdate(float dt) {
    AbstractHUBController::GameLateUpdate(dt);
    constexpr float QUARTER_TURN = std::numbers::pi_v<float> / 2;
    loaderTimer = Updating() ? loaderTimer + 0.05f : 0;
    if (loaderTimer > QUARTER_TURN) loaderTimer = -QUARTER_TURN;
    if (loaderImg && Updating()) loaderImg->fillAmount = std::sin(loaderTimer) * 0.5f + 0.5f;

    const auto fade = [](const Platform::Ref<Platform::OpacityGroup>& group, bool shown) {
        if (group) group->alpha = LerpAlphaVal(group->alpha, shown ? 1.0f : 0.0f, FADE_LERP_VAL);
    };
    fade(loaderImgCanvasGroup, Updating());
    fade(scrollbarCanvasGroup, !Updating());
    if (pullToRefreshText) pullToRefreshText->color.A = LerpAlphaVal(pullToRefreshText->color.A, pullToRefreshTextAlpha, FADE_LERP_VAL);
}

}  // namespace Game
