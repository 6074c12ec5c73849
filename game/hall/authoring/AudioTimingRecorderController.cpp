/*
 * Lets an author play a story's narration and mark the time at which the shown page ends. It keeps
 * no times itself: the player is reached through the parent and the pages through the bridge.
 * Playback and page changes come back through HandlePlayback, which switches the buttons and then
 * the texts. A recorded time goes to the parent, which passes it to the display and to the
 * recorder.
 */
#include "game/hall/authoring/AudioTimingRecorderController.h"

#include <cmath>

#include "game/hall/HallOfMemoryBridge.h"
#include "game/hall/TimelineEventDetailsController.h"
#include "game/hall/authoring/TimelineAudioTimesRecordButton.h"
#include "game/hall/narration/StoryAudioPlayer.h"
#include "game/hall/scroll/StoryDataDisplay.h"
#include "game/hall/scroll/StoryDisplayScroll.h"
#include "platform/core/Numbers.h"
#include "platform/screen/Text.h"

using Platform::Bind;

namespace Game {

StoryAudioPlayer& AudioTimingRecorderController::Player() const {
    // The cast throws std::bad_cast if the parent is another kind of controller.
    return dynamic_cast<TimelineEventDetailsController&>(*Parent).StoryAudioPlayer();
}
StoryDataDisplay& AudioTimingRecorderController::Display() const {
    return *hallOfMemoryBridge->displayScroll->storyDataDisplay;
}

std::shared_ptr<Engine::TaskChain> AudioTimingRecorderController::GetInitialisationTasks(Engine::Data initData) {
    // Stored here because the activation task and the buttons dereference it later.
    hallOfMemoryBridge = &initData.As<HallOfMemoryBridge>();
    return AbstractCanvasController::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> AudioTimingRecorderController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        hallOfMemoryBridge->timingRecorderControls->SetActive(true);
        ListenToButtons();
        Player().OnPlaybackStartedCallback += Bind(this, [this] { HandlePlayback(true); });
        Player().OnPlaybackStoppedCallback += Bind(this, [this] { HandlePlayback(false); });
        Display().OnPageChange += Bind(this, [this] { HandlePlayback(false); });
        // No callback has come yet, so this puts the buttons into the state for silence.
        HandlePlayback(false);
    });
    return chain;
}

void AudioTimingRecorderController::ListenToButtons() {
    const HallOfMemoryBridge& bridge = *hallOfMemoryBridge;
    AddButtonListener(bridge.timingRecordButton.Get(), [this] { Record(); });
    AddButtonListener(bridge.timingResetButton.Get(), [this] { Reset(); });
    AddButtonListener(bridge.playPageAudioButton.Get(), [this] { Player().PlayAudio(); });
    AddButtonListener(bridge.back5Button.Get(), [this] { PlayFrom(Player().CurrentTime() - SKIP_TIME); });
    AddButtonListener(bridge.forward5Button.Get(), [this] { PlayFrom(Player().CurrentTime() + SKIP_TIME); });
    AddButtonListener(bridge.skipToPageEndButton.Get(), [this] {
        // With a page end at 42 seconds, playback goes on from 39. An end of 0 means that none is
        // recorded; then the clip's length counts, and a clip of 90 seconds is played from 87.
        const float end = Display().PageAudioEndTime();
        PlayFrom((end > 0 ? end : Player().AudioClipLength()) - SKIP_TO_END_TIME);
    });
}

void AudioTimingRecorderController::PlayFrom(float time) {
    // A target outside the recording is ignored, not clamped: going back 5 seconds from second 4
    // gives -1, and nothing changes.
    if (time > 0 && time < Player().AudioClipLength()) Player().PlayAudio(time);
}

// The page that is heard ends here.
void AudioTimingRecorderController::Record() {
    // To a tenth of a second, so 12.34 becomes 12.3. Read before StopAudio, so the result does not
    // depend on what stopping does to the position.
    const float time = std::round(Player().CurrentTime() * 10) / 10;
    Player().StopAudio();
    dynamic_cast<TimelineEventDetailsController&>(*Parent).RecordPagingAudioTime(time);
    RefreshTexts();
}

// The page goes on to the end of the recording, until its own end is recorded.
void AudioTimingRecorderController::Reset() {
    Player().StopAudio();
    Display().UpdateTimings(0);
    RefreshTexts();
}

void AudioTimingRecorderController::HandlePlayback(bool plays) {
    const HallOfMemoryBridge& bridge = *hallOfMemoryBridge;
    bridge.playPageAudioButton->Owner().SetActive(!plays);
    bridge.timingRecordButton->Owner().SetActive(plays);
    // The last page needs no mark, as it runs to the end of the clip. On page 4 of 4 the button is
    // visible during playback but cannot be pressed.
    const bool records = plays && Display().CurrentPageNum() < Display().TotalPages();
    bridge.timingRecordButton->interactable = records;
    bridge.timingRecordButton->Owner().Get<TimelineAudioTimesRecordButton>()->SetIsRecording(records);
    // In a clip of 3 seconds or less, the jump from its end would land at or before 0, which
    // PlayFrom ignores.
    bridge.skipToPageEndButton->interactable = plays && Player().AudioClipLength() > SKIP_TO_END_TIME;
    bridge.forward5Button->interactable = bridge.back5Button->interactable = plays;
    RefreshTexts();
}

void AudioTimingRecorderController::RefreshTexts() {
    // Without pages there is no number or time to show, so the texts stay as they are.
    if (Display().TotalPages() == 0) return;
    const HallOfMemoryBridge& bridge = *hallOfMemoryBridge;
    const float end = Display().PageAudioEndTime();
    bridge.pageIndexText->text = std::to_string(Display().CurrentPageNum()) + "/" + std::to_string(Display().TotalPages());
    // Shows how long the page is read, not when it ends: from 12.3 to 20.7 gives +8.4. Without a
    // recorded end it is hidden below and toEnd is shown instead.
    bridge.timingText->text = "+" + Platform::NumberText(std::round((end - Display().PageAudioStartTime()) * 10) / 10);
    bridge.timingText->Owner().SetActive(end > 0);
    bridge.toEnd->SetActive(end <= 0);
}

}  // namespace Game
