/*
 * Leads the camera, the sounds and the projector through a visit to the theatre. Activation
 * connects the bridge's events and then plays either the intro or the return from a film,
 * depending on theaterState. A chosen film moves the camera to the screen in two flights, after
 * which PlayVideo is raised; VideoEnd brings it back in two more. Each flight starts the next
 * stage from its completion callback, and the bridge's events tell the other controllers when a
 * way is done.
 */
#include "game/theatre/TheaterController.h"

#include "engine/services/audio/AudioDefines.h"
#include "engine/ui/tween/AnimationSequence.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/theatre/TheaterBridge.h"
#include "game/tutorial/SimpleTutorialSequenceController.h"
#include "platform/render/Camera.h"
#include "platform/scene/Scenes.h"

using namespace Engine;
using Platform::Bind;
using Platform::Vector3;

namespace Game::Theatre {
namespace {

constexpr float AUDIO_FADE_DURATION = 3;  // seconds, as all durations: round a film
constexpr const char *IS_RUNNING = "projectorIsRunning", *BEAM_IS_OPEN = "beamIsOpen";

}  // namespace

// --- Life ---

std::shared_ptr<TaskChain> TheaterController::GetInitialisationTasks(Data initData) {
    // Without data the state stays as it was.
    if (initData) theaterState = initData.As<TheaterState>();
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] {
        // Searched for when the chain runs, since the scene has to be there. All later steps use
        // the bridge unchecked, so a scene without one stops here.
        theaterBridge = Platform::Scenes::Get().FindFirst<TheaterBridge>();
        if (!theaterBridge) throw std::runtime_error(Platform::Scenes::Get().CurrentName() + " has no TheaterBridge");
    });
    chain->Add(CreateLoadAssetsTask({AudioDefines::Music::OlvaneTheme}));
    return chain;
}

std::shared_ptr<TaskChain> TheaterController::GetActivationTasks(Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    // Volumes and event handlers have to be in place before the camera starts to move and sounds
    // begin.
    chain->AddFunctionCallTask([this] { Setup(); });
    chain->AddFunctionCallTask([this] { SetUpCamera(); });
    return chain;
}

void TheaterController::Setup() {
    constexpr float SFX_VOLUME = 0.3f, MUSIC_VOLUME = 0.2f, MUSIC_INTRO_FADE_DURATION = 0.3f;
    const AssetID& theme = AudioDefines::Music::OlvaneTheme;
    theaterBridge->audioPlayer->SetChannelVolume(AudioChannelType::SFX, SFX_VOLUME);
    // A theme that did not load costs only the music; the rest of the setup goes on.
    if (const auto music = GetLoadedObject<Platform::SoundClip>(theme))
        gameManager.AudioManager->PlayLoopingAudio(AudioChannelType::Music, music, theme.StringID, MUSIC_INTRO_FADE_DURATION, MUSIC_VOLUME);
    theaterBridge->MoveCameraToPlayPos += Bind<&TheaterController::MoveCameraToPlayPos>(this);
    theaterBridge->VideoEnd += Bind<&TheaterController::HandleOnVideoEnd>(this);
}

void TheaterController::Destroy() {
    constexpr float SFX_EXIT_FADE_DURATION = 0.25f;
    // Stopped first, because the callbacks of running tweens use this controller.
    tweens.Stop();
    gameManager.AudioManager->StopAllAudio(AudioChannelType::SFX, SFX_EXIT_FADE_DURATION);
    // Setup turned the effects down to 0.3; that must not outlast the theatre.
    gameManager.AudioManager->Channel(AudioChannelType::SFX).Volume = 1;
    AbstractController::Destroy();
}

// --- Coming in, and coming back from a film ---

void TheaterController::SetUpCamera() {
    theaterState == TheaterState::Intro ? PlayIntro() : ReturnFromVideo();
}

void TheaterController::PlayIntro() {
    // The flight waits 0.4 * 6 = 2.4 seconds and arrives after 8.4. The splash image stands for 3
    // seconds and fades for 3, so it is gone after 6, while the camera is still under way.
    constexpr float CROWD_FADE_DURATION = 10, FLIGHT_DURATION = 6, FLIGHT_DELAY = 0.4f * FLIGHT_DURATION;
    constexpr float SPLASH_DISPLAY_DURATION = 3, SPLASH_FADE_DURATION = 3;
    theaterBridge->audioPlayer->PlayLoopedSound("Crowd", CROWD_FADE_DURATION);
    // Puts the camera at the start of the flight already, as the flight itself begins only after
    // its delay.
    PutCamera(theaterBridge->introCameraTarget);

    const auto flight = std::make_shared<AnimationSequence>(), splash = std::make_shared<AnimationSequence>();
    flight->Wait(FLIGHT_DELAY).Add({Flight(theaterBridge->introCameraTarget, theaterBridge->selectVideoCameraTarget, FLIGHT_DURATION)});
    splash->Wait(SPLASH_DISPLAY_DURATION).Fade(&theaterBridge->splashImage->Owner(), SPLASH_FADE_DURATION, 1, 0);
    const auto intro = std::make_shared<ParallelAnimationSequence>();
    intro->Add({flight, splash});
    // Runs when the longer of the two sequences is done. Listeners hear of the arrival before the
    // tutorial opens.
    tweens.Play(intro, Bind(this, [this] {
                    theaterBridge->OnIntroAnimComplete();
                    ShowTutorial();
                }));
}

void TheaterController::HandleOnVideoEnd() {
    gameManager.AudioManager->UnPauseLoopingAudioInChannel(AudioChannelType::Music, AUDIO_FADE_DURATION);
    // Has to change before SetUpCamera, which would otherwise play the intro again after the first
    // film.
    theaterState = TheaterState::SelectVideo;
    SetUpCamera();
}

void TheaterController::ReturnFromVideo() {
    constexpr float FIRST_STEP_DURATION = 3;
    AudioPlayerBehaviour& audio = *theaterBridge->audioPlayer;
    audio.PlayLoopedSound("Crowd", AUDIO_FADE_DURATION);
    audio.PlayLoopedSound("Projector", 0);
    audio.PlayOneOffSound("Clapping");
    // The projector is shown running with its beam open, as it was when the film began; the two
    // flights back then switch it off bit by bit.
    theaterBridge->projectorAnimator->Set(IS_RUNNING, true);
    theaterBridge->projectorAnimator->Set(BEAM_IS_OPEN, true);
    tweens.Play(Flight(theaterBridge->playVideoZoomedCameraTarget, theaterBridge->playVideoCameraTarget, FIRST_STEP_DURATION),
                Bind<&TheaterController::ReturnToVideoSelectPos>(this));
}

void TheaterController::ReturnToVideoSelectPos() {
    constexpr float SECOND_STEP_DURATION = 3;
    // The beam closes as the camera leaves the screen, but the projector runs on until the camera
    // is back at the wheel.
    theaterBridge->projectorAnimator->Set(BEAM_IS_OPEN, false);
    tweens.Play(Flight(theaterBridge->playVideoCameraTarget, theaterBridge->selectVideoCameraTarget, SECOND_STEP_DURATION),
                Bind(this, [this] {
                    constexpr float LEVER_OFF_ANGLE = 0;
                    theaterBridge->projectorAnimator->Set(IS_RUNNING, false);
                    SetLeverRotation(LEVER_OFF_ANGLE);
                    theaterBridge->audioPlayer->StopLoopedSound("Projector", 0);
                    // Comes last, so that listeners find the projector and its lever already off.
                    theaterBridge->OnReturnAnimComplete();
                }));
}

// --- To a film ---

void TheaterController::MoveCameraToPlayPos(const TheaterBridge::Callback& callback) {
    constexpr float LEVER_ON_ANGLE = 130, FIRST_STEP_DURATION = 5;
    // Kept in a member because it has to last through both flights: it runs 5 + 5 = 10 seconds
    // later, at the end of ZoomInToVideo.
    cameraZoomEndCalback = callback;
    SetLeverRotation(LEVER_ON_ANGLE);
    theaterBridge->audioPlayer->PlayLoopedSound("Projector", 0);
    tweens.Play(Flight(theaterBridge->selectVideoCameraTarget, theaterBridge->playVideoCameraTarget, FIRST_STEP_DURATION),
                Bind<&TheaterController::ZoomInToVideo>(this));
    theaterBridge->projectorAnimator->Set(IS_RUNNING, true);
    theaterBridge->projectorAnimator->Set(BEAM_IS_OPEN, true);
}

void TheaterController::ZoomInToVideo() {
    constexpr float SECOND_STEP_DURATION = 5;
    // Music, projector and crowd get 3 seconds to fade within a flight of 5, so it is quiet before
    // the film starts.
    gameManager.AudioManager->PauseLoopingAudioInChannel(AudioChannelType::Music, AUDIO_FADE_DURATION);
    theaterBridge->audioPlayer->StopLoopedSound("Projector", AUDIO_FADE_DURATION);
    theaterBridge->audioPlayer->StopLoopedSound("Crowd", AUDIO_FADE_DURATION);
    tweens.Play(Flight(theaterBridge->playVideoCameraTarget, theaterBridge->playVideoZoomedCameraTarget, SECOND_STEP_DURATION),
                Bind(this, [this] {
                    // What the chooser handed over runs before PlayVideo is raised, so its work is
                    // done when the listeners start the film.
                    cameraZoomEndCalback();
                    theaterBridge->OnPlayVideo();
                }));
}

void TheaterController::SetLeverRotation(float leverAngle) {
    constexpr float LEVER_DURATION = 0.25f;
    Platform::Object& lever = *theaterBridge->playLever;
    // Starts from the lever's present angle, so it doesn't jump if it is not at rest. Nothing
    // waits for this tween; the flights go on beside it.
    tweens.Play(Tween::Rotate(&lever, LEVER_DURATION, lever.Transform.LocalEuler(), {leverAngle, 0, 0}, Ease::SineInOut));
    theaterBridge->audioPlayer->PlayOneOffSound("PlayLever");
}

// --- The camera ---

void TheaterController::PutCamera(const Pose& pose) {
    Platform::Transform& camera = Platform::Camera::Main()->Owner().Transform;
    camera.SetPosition(pose->Transform.Position());
    camera.SetRotation(pose->Transform.Rotation());
}

// The flight begins at from, wherever the camera is. Callers therefore pass the target at which
// the last flight ended, or the camera would jump. Moving and turning share duration and easing,
// so that they end together.
AnimationPointer TheaterController::Flight(const Pose& from, const Pose& to, float duration) const {
    Platform::Object* camera = &Platform::Camera::Main()->Owner();
    const Vector3 start = from->Transform.LocalEuler(), aim = to->Transform.LocalEuler();
    // Each axis takes its own short way; the end angles may leave the range of 0 to 360 for it.
    const Vector3 end = {GetShortRouteAngle(start.x, aim.x), GetShortRouteAngle(start.y, aim.y), GetShortRouteAngle(start.z, aim.z)};
    const auto flight = std::make_shared<ParallelAnimationSequence>();
    flight->Add({Tween::Move(camera, duration, from->Transform.Position(), to->Transform.Position(), Ease::SineInOut),
                 Tween::Rotate(camera, duration, start, end, Ease::SineInOut)});
    return flight;
}

float TheaterController::GetShortRouteAngle(float from, float to) {
    const float way = to - from;
    // Takes off whole turns until the way is at least -180 and less than 180. From 350 to 10 the
    // way is -340, floor(-160 / 360) is -1, and the result is 370: 20 degrees on instead of 340
    // back. Exactly half a turn goes backwards.
    return from + way - 360 * std::floor((way + 180) / 360);
}

// --- The first visit ---

void TheaterController::ShowTutorial() {
    TutorialData& seen = AsGameManager(gameManager).Profile().TutorialData;
    if (seen.TOTSTutorialComplete) return;
    auto& tutorial = CreateController<SimpleTutorialSequenceController>();
    // Marked only at completion, so a tutorial that was broken off comes again with the next
    // intro. The handler keeps a reference into the profile, which has to outlive the tutorial.
    tutorial.OnTutorialCompleted += Bind(this, [&seen] { seen.TOTSTutorialComplete = true; });
    tutorial.GetInitialiseAndActivateTasks(std::vector{UICanvasNames::TOTSTutorialCanvas_1, UICanvasNames::TOTSTutorialCanvas_2})
        ->Execute();
}

}  // namespace Game::Theatre
