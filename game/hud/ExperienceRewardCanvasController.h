#pragma once

#include <memory>

#include "engine/framework/game/Screen.h"
#include "game/hud/RewardsHandler.h"

namespace Game {

class RankData;

// The player's rank, experience and firebugs on the map. Caches of rewards that wait are opened here, one after another: a satchel flies
// in, pulses until it is tapped, and shows what is in it. A cache counts as waiting until its contents have been claimed.
class ExperienceRewardCanvasController : public Engine::Screen<ExperienceRewardCanvasElements> {
public:
    static constexpr int MAX_ONSCREEN_EXTRA_REWARDS = 4;  // more are reached with arrows

    ExperienceRewardCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnAnimatingCacheStarted, OnAnimatingCacheFinished;

    void RefreshUI();
    void CheckCacheStatus();                      // opens the next one that waits
    void DailyQuestReward();                      // a cache more
    void OnNextTutorialPhase(int tutorialPhase);  // below 0: no tutorial runs

    void Deactivate() override;
    void GameUpdate(float dt) override;

private:
    enum class Stage { Rest, Flying, Waiting, Opening, Opened };

    void SetupUI() override;
    void ActivateUI() override;
    void FlyIn();
    void Pulse(float dt);
    void Open();
    void ActivateRewardUIElements();
    void ShowRewards();
    static Platform::Routine ShowFirstGifts(Platform::Ref<ExperienceRewardCanvasController> screen);
    void AssetLoadTask();
    void SetupRewardIcons();
    void TintIcon(ExtraReward& reward, const char* contentType) const;
    void Scroll(int direction);
    void Claim();
    void HandleRewardsCacheFinished();
    void Play(const Engine::AssetID& sound) const;
    RankData& Rank() const;

    std::unique_ptr<RewardsHandler> rewardsHandler;
    Platform::Vector3 origPosition = {0, 0, 0}, origScale = {1, 1, 1};  // of the satchel
    Stage stage = Stage::Rest;
    bool clickedReward = false;
    float pulse = 0;  // radians
};

}  // namespace Game
