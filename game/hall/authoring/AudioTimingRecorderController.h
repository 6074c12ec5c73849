#pragma once

#include "engine/framework/game/AbstractCanvasController.h"

namespace Game {

class HallOfMemoryBridge;
class StoryAudioPlayer;
class StoryDataDisplay;

// For authors who have a new recording of a story: they hear it page by page and press a button where each page ends. The times are written
// into the shipped pages at once. Only there in a game started with --developer on. Initialised with the bridge; its parent is the panel of
// the open story.
class AudioTimingRecorderController : public Engine::AbstractCanvasController {
public:
    static constexpr float SKIP_TIME = 5;         // seconds
    static constexpr float SKIP_TO_END_TIME = 3;  // before the page's end

    AudioTimingRecorderController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent, false) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ListenToButtons();
    void HandlePlayback(bool plays);
    void RefreshTexts();
    void Record();
    void Reset();
    void PlayFrom(float time);

    StoryAudioPlayer& Player() const;
    StoryDataDisplay& Display() const;

    Platform::Ref<HallOfMemoryBridge> hallOfMemoryBridge;
};

}  // namespace Game
