#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/theatre/TweenRunner.h"

namespace Game::Theatre {

class TheaterBridge;
class VideoCartridge;

// The projector's wheel: one cartridge for each film of the list, 24 at most. Films that are no longer wanted are spun off, the new ones
// on; a step of the selection turns it by one place.
class ProjectorController : public Engine::AbstractController {
public:
    ProjectorController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractController(gameManager, parent), tweens(gameManager) {}

    Platform::Event<> ScrollWheelTweeningStart, ScrollWheelTweeningComplete;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;  // the TheaterBridge
    void Destroy() override;

    // In the middle of a movement the newest list waits for its end.
    void PopulateVideoScrollWheel(int videoCount);
    void UpdateSelection(int direction, int steps);  // 1: towards later films, -1: back. Ignored while the wheel moves
    bool IsTweening() const { return moving; }

private:
    using Step = void (ProjectorController::*)();

    void Begin();
    void RemoveNext();
    void ResetForAdding();
    void AddNext();
    void Align();
    void End();
    VideoCartridge& CartridgeAt(int index);
    float Angle() const;
    void TurnTo(float angle, float duration, Step next);
    void TurnBack(float duration, Step next);  // to where the first cartridge goes on and off

    Platform::Ref<TheaterBridge> theaterBridge;
    TweenRunner tweens;
    std::vector<Platform::Ref<VideoCartridge>> videos;  // made so far, in order; those that are not shown wait
    int videoDisplayCount = 0, newVideoDisplayCount = 0;
    int removedVideos = 0, addedVideos = 0;
    std::optional<int> waiting;  // a list that came in the middle
    bool moving = false;
};

}  // namespace Game::Theatre
