#pragma once

#include <unordered_map>
#include <vector>

#include "engine/framework/game/AbstractController.h"
#include "engine/ui/tween/AnimationSequence.h"
#include "platform/scene/RectTransform.h"

namespace Platform {
class Button;
}

namespace Engine {

// A controller that owns one screen canvas: it shows its root when its activation is complete, hides it when it deactivates, and
// destroys what it made.
//
// The usual screen loads its canvas in the initialisation chain, instantiates it and wires its controls there, and adds its opening
// movements to the activation chain. Button listeners last until the next deactivation: a screen that is shown again adds them in its
// activation.
class AbstractCanvasController : public AbstractController {
public:
    // A controller that works on a part of somebody else's canvas is not in charge of it: it never shows, hides or destroys the root.
    AbstractCanvasController(AbstractGameManager& gameManager, AbstractController* parent, bool isInChargeOfCanvas = true)
        : AbstractController(gameManager, parent), isInChargeOfCanvas(isInChargeOfCanvas) {}

    Platform::Ref<Platform::RectTransform> RootTransform;

    void SetRootElement(Platform::RectTransform* rootTransform);  // the first one stays
    Platform::Object& InstantiateRootElement(const AssetID& assetID, bool rootElementStartsActive = false);
    Platform::RectTransform& CreateEmptyRootElement(const std::string& name);
    // Takes an element of the parent controller's root.
    Platform::Object* FindAndSetRootElement(const std::string& elementName, bool active = true);
    // The same as InstantiateRootElement, laid out for a frame before anybody sees it.
    TaskPointer GetInstantiateCanvasTask(const AssetID& assetID, bool rootElementStartsActive = false);
    void SetRootTransformActive(bool enabled = true);

    Platform::Object& InstantiateObject(const AssetID& assetId, Platform::Object* parent = nullptr, bool persistWorldPosition = false);
    Platform::Object& InstantiateObject(const Platform::Object& source, Platform::Object* parent = nullptr,
                                        bool persistWorldPosition = false);

    // One listener a button.
    void AddButtonListener(Platform::Button* button, Callback click);
    void AddButtonListener(Platform::Object& parent, const std::string& name, Callback click);
    void RemoveButtonListener(Platform::Button* button);  // with every other listener of that button
    void RemoveButtonListener(Platform::Object& parent, const std::string& name);
    void RemoveButtonListeners(Platform::Object& parent, const std::vector<std::string>& names);

    // For dialogs: a click that raises the event, then deactivates this and destroys what it shows. It stays its parent's child, and can
    // be activated again.
    Callback CloseWith(Platform::Event<>& event);

    // Registered animations advance with this controller and live as long: one that is done can be played again.
    AnimationSequence& CreateAndRegisterAnimationSequence(bool destroyOnComplete = true);
    ParallelAnimationSequence& CreateParallelAnimationSequence(bool destroyOnComplete = true);
    AnimationPointer RegisterAnimation(AnimationPointer animation);
    void AbortAnimations();
    void AbortAnimationsOnElement(const Platform::Object& target);  // those of single steps; sequences are not searched

    // Reports what the player does with this screen.
    void LogScreenEvent(const std::string& action, const std::string& label = {}, long value = 0) const;
    void LogScreenLoaded() const { LogScreenEvent("Loaded"); }

    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;
    void Deactivate() override;
    void Destroy() override;
    void GameUpdate(float dt) override;

private:
    void ShowRoot();
    void DestroyWhatItShows();

    bool isInChargeOfCanvas;
    std::unordered_map<Platform::Ref<Platform::Button>, Callback> listenedToButtons;
    std::vector<AnimationPointer> animations;
    std::vector<Platform::Ref<Platform::Object>> instantiatedObjects;
};

}  // namespace Engine
