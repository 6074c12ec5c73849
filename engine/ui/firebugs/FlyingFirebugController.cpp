/*
 * Sends small lights over the screen, either at once or from a timed queue, and plays a sound when
 * one starts or arrives. Initialisation fetches the sounds; activation takes the arguments, picks
 * the container and builds the pool, which has to exist before SpawnFirebug is called. GameUpdate
 * first spends the frame's time on the queue, then moves the lights and retires those that have
 * arrived. Event handlers can change the state in between, so the loops check it again.
 */
#include "engine/ui/firebugs/FlyingFirebugController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioDefines.h"
#include "platform/screen/Canvas.h"

namespace Engine {

using namespace AudioDefines::SoundFX;

const SpriteAssetID FlyingFirebugController::FIREBUG_SPRITE("Textures/UI/firebug");

FlyingFirebugController::FlyingFirebugController(AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractCanvasController(gameManager, parent) {
    // Without an audio manager the throttler stays empty and Play does nothing.
    if (gameManager.AudioManager) audioThrottler.emplace(*gameManager.AudioManager, SOUND_INTERVAL);
}

std::shared_ptr<TaskChain> FlyingFirebugController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({FirebugArrive, FirebugCollect}));
    chain->AddFunctionCallTask([this] {
        arriveSound = GetLoadedObject<Platform::SoundClip>(FirebugArrive);
        collectSound = GetLoadedObject<Platform::SoundClip>(FirebugCollect);
    });
    return chain;
}

std::shared_ptr<TaskChain> FlyingFirebugController::GetActivationTasks(Data activationData) {
    // Read before activationData is moved into the base call below. Without arguments the defaults
    // apply.
    const auto given = activationData.Shared<FlyingFirebugControllerArgs>();
    args = given ? *given : FlyingFirebugControllerArgs();
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ChooseContainer(); });
    chain->Add(CreateLoadAssetsTask({FIREBUG_SPRITE}));
    chain->AddFunctionCallTask([this] { CreatePool(); });
    return chain;
}

void FlyingFirebugController::ChooseContainer() {
    container = args.Container;
    if (container) return;
    // A root element that is already there is used again.
    if (!RootTransform) CreateEmptyRootElement(FIREBUG_CANVAS_NAME).Owner().Tag = "UnselectableUI";
    container = RootTransform;
}

void FlyingFirebugController::CreatePool() {
    const auto sprite = GetLoadedObject<Platform::Sprite>(FIREBUG_SPRITE);
    // A new activation replaces the pool. The factory reads the container when a light is made, so
    // ChooseContainer has to run earlier in the chain.
    firebugs =
        std::make_unique<PooledList<AnimatedFirebug>>([this, sprite] { return std::make_unique<AnimatedFirebug>(*container, sprite); });
    if (auto* canvas = container->Owner().Get<Platform::Canvas>()) canvas->sortingOrder = SORT_ORDER;
}

// --- Flights ---

void FlyingFirebugController::SpawnFirebug(Position overrideStartPosition, Position overrideEndPosition) {
    firebugs->CreateObj().Setup(overrideStartPosition.value_or(args.StartPosition), overrideEndPosition.value_or(args.EndPosition),
                                args.Duration, args.Scale);
    OnFirebugSpawned.Raise();
    Play(collectSound);
}

void FlyingFirebugController::QueueFirebugsToSpawn(int amount, float interval) {
    // Three with an interval of 0.5 start 0.5, 1 and 1.5 seconds after the last one queued before
    // them.
    if (amount > 0) spawnQueue.insert(spawnQueue.end(), amount, interval);
}

void FlyingFirebugController::PurgeFirebugs() {
    // Empties the pool's active list but leaves the spawn queue as it is.
    if (firebugs) firebugs->Clear([](AnimatedFirebug& firebug) { firebug.Hide(); });
}

void FlyingFirebugController::GameUpdate(float dt) {
    AbstractCanvasController::GameUpdate(dt);
    if (!firebugs || IsGone()) return;
    SpawnFromQueue(dt);
    Fly(dt);
}

// Whoever hears of a firebug may send more, or end this controller.
void FlyingFirebugController::SpawnFromQueue(float dt) {
    // A long frame may start several. With waits of 0.25, 0.25 and 0.25 and a frame of 0.6, two
    // start and the third has 0.15 left to wait.
    while (!spawnQueue.empty() && dt > 0 && !IsGone()) {
        float& wait = spawnQueue.front();
        if (wait > dt) {
            wait -= dt;
            return;
        }
        dt -= wait;
        // Taken out before the spawn, so a handler that queues more finds the queue up to date.
        // The reference to the wait is dead from here on.
        spawnQueue.pop_front();
        SpawnFirebug();
        if (!IsGone() && spawnQueue.empty()) return OnSpawnQueueDepleted.Raise();
    }
}

void FlyingFirebugController::Fly(float dt) {
    // Goes backwards because arrivals leave the list during the loop. A handler may also purge it,
    // so the index is compared with the count again.
    for (int i = ActiveFirebugCount() - 1; i >= 0 && !IsGone(); --i) {
        if (i >= ActiveFirebugCount()) continue;
        AnimatedFirebug& firebug = (*firebugs)[i];
        firebug.GameUpdate(dt);
        if (!firebug.IsComplete()) continue;
        // Retired before the event is raised, so ActiveFirebugCount no longer includes it when a
        // handler asks.
        firebugs->DestroyObj(firebug);
        firebug.Hide();
        Play(arriveSound);
        OnFirebugArrived.Raise();
    }
}

void FlyingFirebugController::Play(const Sound& sound) {
    if (audioThrottler) audioThrottler->Play(AudioChannelType::SFX, sound);
}

}  // namespace Engine
