/*
 * Turns the projector's wheel and exchanges its cartridges, as a chain of steps in which the end
 * of each tween calls the next. A new list goes through Begin, RemoveNext once for each old
 * cartridge, ResetForAdding, AddNext once for each new one, Align and End. While moving is set,
 * selection steps are dropped and a new list is kept in waiting, where a later one replaces it.
 * End starts that list or reports that the wheel is at rest.
 */
#include "game/theatre/ProjectorController.h"

#include "engine/ui/tween/AnimationSequence.h"
#include "game/theatre/TheaterBridge.h"

using Platform::Bind;

namespace Game::Theatre {
namespace {

constexpr int MAX_DISPLAY_VIDEOS = 24;
// 24 places of 15 degrees make exactly one turn, so this and MAX_DISPLAY_VIDEOS must change
// together.
constexpr float VIDEO_SPACING = -15;  // degrees: clockwise, as the player sees it
constexpr float WHOLE_TURN = 360;

}  // namespace

std::shared_ptr<Engine::TaskChain> ProjectorController::GetInitialisationTasks(Engine::Data initData) {
    theaterBridge = &initData.As<TheaterBridge>();
    return AbstractController::GetInitialisationTasks(std::move(initData));
}

void ProjectorController::Destroy() {
    tweens.Stop();
    AbstractController::Destroy();
}

// --- The selection ---

void ProjectorController::UpdateSelection(int direction, int steps) {
    constexpr float MOVE_DURATION = 0.25f;  // seconds, however far
    if (moving) return;
    moving = true;
    ScrollWheelTweeningStart.Raise();
    // From 204 degrees, two steps forward lead to 204 + 1 * 2 * -15 = 174.
    TurnTo(Angle() + static_cast<float>(direction * steps) * VIDEO_SPACING, MOVE_DURATION, &ProjectorController::End);
    theaterBridge->audioPlayer->PlayOneOffSound(direction > 0 ? "WheelForward" : "WheelBackward");
}

// --- Another list: all cartridges go, one by one, and the new ones come ---

void ProjectorController::PopulateVideoScrollWheel(int videoCount) {
    waiting = videoCount;
    if (!moving) Begin();
}

void ProjectorController::Begin() {
    constexpr float INITIALISATION_DURATION = 0.5f;  // seconds, as all durations
    moving = true;
    ScrollWheelTweeningStart.Raise();
    // Taking the number also empties waiting; otherwise End would begin the same list again. Both
    // callers make sure that there is one. A list of 30 films gives 24 cartridges.
    newVideoDisplayCount = std::min(*std::exchange(waiting, {}), MAX_DISPLAY_VIDEOS);
    removedVideos = addedVideos = 0;
    TurnBack(INITIALISATION_DURATION, &ProjectorController::RemoveNext);
}

void ProjectorController::RemoveNext() {
    constexpr float REMOVE_DURATION = 0.1f;
    theaterBridge->audioPlayer->StopLoopedSound("WheelReverse", 0);
    // Also the way out when nothing was shown: 0 equals 0 at the first call.
    if (removedVideos == videoDisplayCount) return ResetForAdding();
    Platform::Object& cartridge = CartridgeAt(removedVideos++).Owner();
    cartridge.SetActive(false);
    // Only hidden and taken off the wheel: it stays in videos, and CartridgeAt hands it out again
    // for the next list.
    cartridge.SetParent(nullptr);
    TurnTo(Angle() + VIDEO_SPACING, REMOVE_DURATION, &ProjectorController::RemoveNext);
    theaterBridge->audioPlayer->PlayOneOffSound("WheelBackward");
}

void ProjectorController::ResetForAdding() {
    constexpr float RESET_DURATION = 0.1f;
    videoDisplayCount = 0;
    TurnBack(RESET_DURATION, &ProjectorController::AddNext);
}

void ProjectorController::AddNext() {
    constexpr float ADD_DURATION = 0.1f;
    theaterBridge->audioPlayer->StopLoopedSound("WheelReverse", 0);
    // An empty list ends here with the wheel at 0, since there is no first film to align.
    if (newVideoDisplayCount == 0) return End();
    if (addedVideos == newVideoDisplayCount) return Align();
    // Each cartridge is put upright at the pivot before it is attached, and the wheel then moves
    // on by one place to make room for the next.
    Platform::Object& cartridge = CartridgeAt(addedVideos++).Owner();
    cartridge.SetActive(true);
    cartridge.Transform.SetPosition(theaterBridge->projectorScrollWheelPivot->Transform.Position());
    cartridge.Transform.SetEuler({0, 0, 0});
    cartridge.SetParent(theaterBridge->projectorScrollWheelPivot.Get());
    TurnTo(Angle() + VIDEO_SPACING, ADD_DURATION, &ProjectorController::AddNext);
    theaterBridge->audioPlayer->PlayOneOffSound("WheelForward");
}

void ProjectorController::Align() {
    constexpr float SELECTION_POSITION_ROTATION = 204, ALIGN_FIRST_DURATION = 0.5f;
    // Counts as shown only now that all are on; the next RemoveNext relies on this number.
    videoDisplayCount = newVideoDisplayCount;
    theaterBridge->audioPlayer->PlayLoopedSound("WheelRotate", 0);
    TurnTo(SELECTION_POSITION_ROTATION, ALIGN_FIRST_DURATION, &ProjectorController::End);
}

void ProjectorController::End() {
    theaterBridge->audioPlayer->StopLoopedSound("WheelRotate", 0);
    // Cleared before the waiting list is looked at; Begin sets it again. In that case no
    // completion is raised yet, so listeners may hear two starts before one end.
    moving = false;
    if (waiting) return Begin();
    ScrollWheelTweeningComplete.Raise();
}

// --- Parts ---

VideoCartridge& ProjectorController::CartridgeAt(int index) {
    while (std::ssize(videos) <= index) videos.emplace_back(theaterBridge->cartridge->Owner().Clone().Get<VideoCartridge>());
    // The list only grows, so clones are made just for places that no earlier list has needed.
    return *videos[index];
}

// 0 up to a whole turn.
float ProjectorController::Angle() const {
    const float angle = std::fmod(theaterBridge->projectorScrollWheelPivot->Transform.LocalEuler().z, WHOLE_TURN);
    // fmod keeps the sign, so -15 becomes 345 here.
    return angle < 0 ? angle + WHOLE_TURN : angle;
}

void ProjectorController::TurnTo(float angle, float duration, Step next) {
    constexpr int Z = 2;
    Platform::Object* wheel = theaterBridge->projectorScrollWheelPivot.Get();
    // Starts from the normalised angle, so a target may lie below 0: from 0, one place on is -15,
    // which Angle reads as 345 afterwards.
    tweens.Play(Engine::Tween::RotateAxis(wheel, Z, duration, Angle(), angle), Bind(this, [this, next] { (this->*next)(); }));
}

void ProjectorController::TurnBack(float duration, Step next) {
    // Already at the start, the next step follows at once, without tween or sound. Otherwise the
    // wheel goes up to 360 and not down to 0, against the direction of the places: from 330 it
    // turns 30 degrees back, and Angle then reads 0.
    if (Angle() == 0) return (this->*next)();
    theaterBridge->audioPlayer->PlayLoopedSound("WheelReverse", 0);
    TurnTo(WHOLE_TURN, duration, next);
}

}  // namespace Game::Theatre
