#pragma once

#include "engine/framework/game/Screen.h"
#include "game/home/selfies/Selfie.h"
#include "game/level/screens/SelfieElements.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID SelfieCanvasAssetID = "Prefabs/UI/Canvas/SelfieCanvas";
inline const Engine::AssetID DisplaySelfieCanvasAssetID = "Prefabs/UI/Canvas/DisplaySelfieCanvas";
}  // namespace Game::UICanvasNames

namespace Game {

// The viewfinder.
class SelfieCanvasController : public Engine::Screen<SelfieCanvasElements> {
public:
    SelfieCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::SelfieCanvasAssetID) {}

    const Platform::Ref<SelfieCanvasElements>& Elements = elements;
    Platform::Event<> OnTakeSelfieClicked, OnCloseClicked;

    void SnapSelfie(Callback onComplete);  // the flash

private:
    void ActivateUI() override;
    void ShowCamera(bool shown);
};

// Shows the photo, and fades. It is activated with the picture.
class DisplaySelfieCanvasController : public Engine::Screen<DisplaySelfieCanvasElements, std::shared_ptr<Platform::Texture>> {
public:
    DisplaySelfieCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::DisplaySelfieCanvasAssetID) {}

    Platform::Event<> OnSelfieDisplayedComplete, OnComplete;  // in this order

private:
    void ActivateUI() override;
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
    void DisplaySelfie();
    void Close();

    std::shared_ptr<Selfie> selfie;
    Platform::Ref<SelfieCanvasController> viewfinder;
    Platform::Ref<DisplaySelfieCanvasController> display;
};

}  // namespace Game
