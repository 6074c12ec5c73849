#pragma once

#include <deque>
#include <optional>

#include "engine/framework/game/AbstractCanvasController.h"
#include "engine/framework/utils/PooledList.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/ui/firebugs/AnimatedFirebug.h"

namespace Engine {

// Positions are those of the screen, in its units.
struct FlyingFirebugControllerArgs : Args {
    explicit FlyingFirebugControllerArgs(Platform::RectTransform* container = nullptr, Platform::Vector3 startPosition = {},
                                         Platform::Vector3 endPosition = {}, float duration = 0, float scale = 1)
        : Container(container), StartPosition(startPosition), EndPosition(endPosition), Duration(duration), Scale(scale) {}
    Platform::Ref<Platform::RectTransform> Container;  // none: a canvas of its own
    Platform::Vector3 StartPosition, EndPosition;
    float Duration;  // seconds of each flight
    float Scale;
};

// Firebugs that change hands fly over the screen, one at a time or in a stream. Its owner counts by the events.
class FlyingFirebugController : public AbstractCanvasController {
public:
    static constexpr const char* FIREBUG_CANVAS_NAME = "FireBugAnimationCanvas";
    static constexpr int SORT_ORDER = 10;
    static constexpr float SOUND_INTERVAL = 0.08f;  // seconds; a burst of firebugs is not a burst of noise
    static const SpriteAssetID FIREBUG_SPRITE;

    FlyingFirebugController(AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnFirebugArrived, OnFirebugSpawned, OnSpawnQueueDepleted;

    int ActiveFirebugCount() const { return firebugs ? firebugs->Count() : 0; }

    using Position = std::optional<Platform::Vector3>;
    void SpawnFirebug(Position overrideStartPosition = {}, Position overrideEndPosition = {});
    void QueueFirebugsToSpawn(int amount, float interval);
    void PurgeFirebugs();  // silently

    // For those that start from now on.
    void SetStartPosition(Platform::Vector3 position) { args.StartPosition = position; }
    void SetEndPosition(Platform::Vector3 position) { args.EndPosition = position; }
    void SetFlightDuration(float duration) { args.Duration = duration; }

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;  // FlyingFirebugControllerArgs
    void GameUpdate(float dt) override;

private:
    using Sound = std::shared_ptr<Platform::SoundClip>;

    void ChooseContainer();
    void CreatePool();
    void SpawnFromQueue(float dt);
    void Fly(float dt);
    void Play(const Sound& sound);

    FlyingFirebugControllerArgs args;
    Platform::Ref<Platform::RectTransform> container;
    std::unique_ptr<PooledList<AnimatedFirebug>> firebugs;
    std::deque<float> spawnQueue;  // seconds that each waits after the one before it
    std::optional<AudioThrottler> audioThrottler;
    Sound arriveSound, collectSound;
};

}  // namespace Engine
