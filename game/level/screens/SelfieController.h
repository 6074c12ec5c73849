#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/home/selfies/Selfie.h"
#include "game/level/screens/SelfieElements.h"

namespace Game {

// A screen that moves while the level's time stands.
class TimelessCanvasController : public Engine::AbstractCanvasController {
public:
    TimelessCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

protected:
    void PlayTimeless(Engine::AnimationPointer animation, Callback onComplete);

private:
    Platform::Routine Advance(Engine::AnimationPointer animation);
};

// The viewfinder.
class SelfieCanvasController : public TimelessCanvasController {
public:
    using TimelessCanvasController::TimelessCanvasController;

    Platform::Ref<SelfieCanvasElements> Elements;
    Platform::Event<> OnTakeSelfieClicked, OnCloseClicked;

    void SnapSelfie(Callback onComplete);  // the flash

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI();
    void ShowCamera(bool shown);
};

// Shows the photo, and fades. It is activated with the picture.
class DisplaySelfieCanvasController : public TimelessCanvasController {
public:
    using TimelessCanvasController::TimelessCanvasController;

    Platform::Event<> OnComplete;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void Display(std::shared_ptr<Platform::Texture> picture);
    Platform::Ref<DisplaySelfieCanvasElements> elements;
};

// The camera in a level. While it is open, the level's time stands. It is activated with the story's Selfie.
class SelfieController : public Engine::AbstractController {
public:
    static constexpr Engine::NamedEvent TAKE_SELFIE{"TakeSelfie"};

    using AbstractController::AbstractController;

    bool ReEnableHudOnDeactivate = true;
    Platform::Event<> OnClose;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void Open();
    void HandleTakeSelfieClicked();
    void HandleSelfieTaken();
    void Close();

    std::shared_ptr<Selfie> selfie;
    Platform::Ref<SelfieCanvasController> viewfinder;
    Platform::Ref<DisplaySelfieCanvasController> display;
};

}  // namespace Game
