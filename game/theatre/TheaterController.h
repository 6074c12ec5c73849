#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/theatre/TweenRunner.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID TOTSTutorialCanvas_1 = "Prefabs/UI/Canvas/TOTSTutorialCanvas_1";
inline const Engine::AssetID TOTSTutorialCanvas_2 = "Prefabs/UI/Canvas/TOTSTutorialCanvas_2";
}  // namespace Game::UICanvasNames

namespace Game::Theatre {

class TheaterBridge;

// Everything that happens in the scene: the camera's flights, the lever, music and noises, and the first visit's hints.
class TheaterController : public Engine::AbstractController {
public:
    enum class TheaterState { Intro = 0, SelectVideo = 1 };

    TheaterController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractController(gameManager, parent), tweens(gameManager) {}

    TheaterBridge* Bridge() const { return theaterBridge.Get(); }  // once the scene is there

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;  // a TheaterState, or none
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Destroy() override;

    // The angle nearest to `from` that looks the same as `to`.
    static float GetShortRouteAngle(float from, float to);

private:
    using Pose = Platform::Ref<Platform::Object>;

    void Setup();
    void SetUpCamera();
    void PlayIntro();
    void ReturnFromVideo();
    void ReturnToVideoSelectPos();
    void MoveCameraToPlayPos(const Platform::Callback<void()>& callback);
    void ZoomInToVideo();
    void HandleOnVideoEnd();
    void SetLeverRotation(float leverAngle);
    void PutCamera(const Pose& pose);
    Engine::AnimationPointer Flight(const Pose& from, const Pose& to, float duration) const;
    void ShowTutorial();

    Platform::Ref<TheaterBridge> theaterBridge;
    TheaterState theaterState = TheaterState::Intro;
    Platform::Callback<void()> cameraZoomEndCalback;
    TweenRunner tweens;
};

}  // namespace Game::Theatre
