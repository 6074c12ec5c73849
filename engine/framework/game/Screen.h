#pragma once

#include "engine/framework/game/AbstractCanvasController.h"

namespace Engine {

// The part of a Screen that is the same for all.
class AbstractScreen : public AbstractCanvasController {
public:
    static constexpr float FADE_TIME = 0.25f;  // seconds

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;

    // The click lasts until the next deactivation, and is silent once this is gone: a plain lambda will do. A second one takes the place
    // of the first.
    void AddButtonListener(const Platform::Ref<Platform::Button>& button, Callback click);
    using AbstractCanvasController::AddButtonListener;

protected:
    AbstractScreen(AbstractGameManager& gameManager, AbstractController* parent, AssetID canvas, std::vector<AssetID> furtherAssets)
        : AbstractCanvasController(gameManager, parent), canvas(std::move(canvas)), furtherAssets(std::move(furtherAssets)) {}

    virtual void SetupUI() {}     // the canvas is there: at the initialisation, and after CloseWith at the next activation
    virtual void ActivateUI() {}  // it is about to be shown: at each activation

    // The whole canvas, in FADE_TIME.
    void FadeIn() { Fade(0, 1, {}); }
    void FadeOut(Callback onComplete) { Fade(1, 0, std::move(onComplete)); }

    AssetID canvas;  // what GetInitialisationTasks loads; a screen that learns it from its initData sets it first
    std::vector<AssetID> furtherAssets;

private:
    void MakeCanvas();
    void Fade(float from, float to, Callback onComplete);
    virtual void TakeElements(Platform::Object& root) = 0;
    virtual void TakeArgs(const Data& data) = 0;
    virtual bool HasArgs() const = 0;
};

// The one form of a screen: a canvas that is loaded by its name, with a holder of its controls on its root.
//
//     class ParentPageCanvasController : public Engine::Screen<ParentPageCanvasElements> {
//     public:
//         ParentPageCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
//             : Screen(gameManager, parent, UICanvasNames::ParentPageCanvas) {}
//     protected:
//         void ActivateUI() override { AddButtonListener(elements->CloseButton, [this] { Deactivate(); }); }
//     };
//
// - Controls are found in one way: as fields of the holder, `elements->CloseButton`. The canvas fills them in; nobody looks up names.
// - Buttons are listened to in one way: AddButtonListener in ActivateUI. Leaving the screen takes the listeners away, and the next
//   showing adds them again. What isn't a button of the canvas (a toggle, an event of the holder, a line that is made from a template)
//   is listened to where it is made, with +=, once.
// - A canvas that depends on something is chosen in the constructor. Further assets that SetupUI needs stand behind its name.
// - Who has more steps overrides GetInitialisationTasks or GetActivationTasks, and appends them to the chain of this class.
template <class TElements, class TArgs = void>
class Screen : public AbstractScreen {
public:
    Screen(AbstractGameManager& gameManager, AbstractController* parent, AssetID canvas, std::vector<AssetID> furtherAssets = {})
        : AbstractScreen(gameManager, parent, std::move(canvas), std::move(furtherAssets)) {}

protected:
    Platform::Ref<TElements> elements;
    // What the initialisation or the activation was given, whichever came last: a record of Args, or a plain value. Who gives none gets
    // the default ones; where there are no default ones, the activation refuses.
    std::shared_ptr<TArgs> args;

private:
    void TakeElements(Platform::Object& root) final {
        elements = root.Get<TElements>();
        if (!elements) throw std::runtime_error(canvas.ToString() + " has no " + TypeName(typeid(TElements)));
    }
    void TakeArgs(const Data& data) final {
        if constexpr (std::is_base_of_v<Args, TArgs>) {
            if (data.Is<TArgs>()) args = data.Shared<TArgs>();
        } else if constexpr (!std::is_void_v<TArgs>) {
            if (data.Is<TArgs>()) args = std::make_shared<TArgs>(data.As<TArgs>());
        }
        if constexpr (std::is_default_constructible_v<TArgs>)
            if (!args) args = std::make_shared<TArgs>();
    }
    bool HasArgs() const final { return std::is_void_v<TArgs> || args; }
};

}  // namespace Engine
