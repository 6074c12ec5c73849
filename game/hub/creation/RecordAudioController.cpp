#include "game/hub/creation/RecordAudioController.h"

#include <algorithm>

#include "game/hub/creation/DoubleClick.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/sound/Microphone.h"
#include "platform/sound/SoundClip.h"

using Platform::Microphone;

namespace Game {

static void Enable(Platform::Button& button, bool enabled) {
    button.interactable = enabled;
    button.Owner().Get<Platform::OpacityGroup>()->alpha = enabled ? 1 : RecordAudioController::INACTIVE_BUTTON_ALPHA;
}

void RecordAudioController::ActivateUI() {
    recordingDuration = args->Recorded ? args->Recorded->Length() : 0;
    if (args->Recorded) Hold(args->Recorded);
    elements->DescriptionText->SetFormatValues({MaxAudioDuration()});
    ShowBusy(false);
    AddButtonListener(elements->RecordButton, [this] { OnStartRecording(); });
    AddButtonListener(elements->StopButton, [this] { OnStop(); });
    AddButtonListener(elements->PlayButton, [this] { OnPlay(); });
    AddButtonListener(elements->DoneButton, [this] { OnSubmit(); });
    AddButtonListener(elements->ClickOffArea, [this, opening = DoubleClick()] {
        if (opening.IsOver()) OnSubmit();
    });
}

void RecordAudioController::ShowBusy(bool busy) {
    Enable(*elements->RecordButton, !busy);
    Enable(*elements->StopButton, busy);
    Enable(*elements->PlayButton, !busy && audioSource && audioSource->Clip());
}

// The microphone may be missing, or forbidden to the game: then all stays as it was.
void RecordAudioController::OnStartRecording() {
    const auto& values = GameConfig::VaZuridIVEValues;
    const auto microphones = Microphone::Get().Names();
    if (microphones.empty()) return;
    const auto clip = Microphone::Get().Record(microphones.front(), static_cast<int>(MaxAudioDuration()), values.AudioFrequency);
    if (!clip) return;
    Hold(clip);
    recordingDuration = 0;
    recording = true;
    ShowBusy(true);
}

void RecordAudioController::Hold(std::shared_ptr<Platform::SoundClip> clip) {
    if (!audioSource) {
        audioSource = &Platform::Object::Make("AudioRecording").Add<Platform::SoundSource>();
        audioSource->ofChannel = true;  // heard even when the player has turned the effects off
    }
    audioSource->SetClip(std::move(clip));
}

void RecordAudioController::OnPlay() {
    audioSource->Start();
    playing = true;
    ShowBusy(true);
}

void RecordAudioController::OnStop() {
    StopRecording();
    StopPlayback();
    ShowBusy(false);
}

void RecordAudioController::StopRecording() {
    if (!std::exchange(recording, false)) return;
    Microphone::Get().End();
    KeepWhatWasSaid();
}

void RecordAudioController::StopPlayback() {
    if (std::exchange(playing, false) && audioSource) audioSource->Stop();
}

// The clip was made for the longest message of all.
void RecordAudioController::KeepWhatWasSaid() {
    Platform::Samples said = audioSource->Clip()->Samples();
    said.Values.resize(Microphone::Get().Position());
    audioSource->SetClip(said.Values.empty() ? nullptr : std::make_shared<Platform::SoundClip>("Recording", std::move(said)));
}

// Microphone and source also end by themselves, at the end of the clip.
void RecordAudioController::GameLateUpdate(float dt) {
    Screen::GameLateUpdate(dt);
    const auto& values = GameConfig::VaZuridIVEValues;
    if (recording) {
        const Microphone& microphone = Microphone::Get();
        recordingDuration = static_cast<float>(microphone.Position()) / values.AudioFrequency;
        if (!microphone.Recording()) OnStop();
    } else if (playing && !audioSource->Playing()) {
        OnStop();
    }
    elements->Fill->fillAmount = std::min(recordingDuration / MaxAudioDuration(), 1.0f);
}

void RecordAudioController::OnSubmit() {
    StopRecording();
    StopPlayback();
    args->OnDone(audioSource ? audioSource->Clip() : nullptr);
    Destroy();
}

void RecordAudioController::Deactivate() {
    StopRecording();
    StopPlayback();
    if (audioSource) audioSource->Owner().Destroy();
    Screen::Deactivate();
}

}  // namespace Game
