#pragma once

#include <memory>

#include "engine/framework/game/Screen.h"
#include "game/hub/creation/RecordAudioElements.h"
#include "game/manager/GameConfig.h"
#include "platform/sound/SoundSource.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID RecordAudioCanvas = "Prefabs/UI/Canvas/RecordAudioCanvas";
}

namespace Game {

struct RecordAudioControllerArgs : Engine::Args {
    std::shared_ptr<Platform::SoundClip> Recorded;                          // before, to listen to or to replace
    Platform::Callback<void(std::shared_ptr<Platform::SoundClip>)> OnDone;  // none when nothing was recorded
};

// The player speaks, listens to it, and hands it back. It is there for one use.
class RecordAudioController : public Engine::Screen<RecordAudioElements, RecordAudioControllerArgs> {
public:
    static constexpr float INACTIVE_BUTTON_ALPHA = 0.4f;

    RecordAudioController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::RecordAudioCanvas) {}

    static float MaxAudioDuration() { return GameConfig::VaZuridIVEValues.AudioRecordingDuration; }  // seconds

    void GameLateUpdate(float dt) override;
    void Deactivate() override;

private:
    void ActivateUI() override;
    void OnStartRecording();
    void OnPlay();
    void OnStop();
    void OnSubmit();
    void StopRecording();
    void StopPlayback();
    void Hold(std::shared_ptr<Platform::SoundClip> clip);
    void KeepWhatWasSaid();
    void ShowBusy(bool busy);

    bool recording = false, playing = false;
    float recordingDuration = 0;                       // seconds
    Platform::Ref<Platform::SoundSource> audioSource;  // from the first clip on
};

}  // namespace Game
