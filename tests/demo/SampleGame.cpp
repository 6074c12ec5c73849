/*
 * Builds a small game out of chains of tasks: each override takes its base class's chain and adds
 * its own steps to the end. The manager starts with MorningState, and a button on either state's
 * screen leads to the other state. The screen only reports that the button was pressed; the state
 * that made the screen decides what comes next. The loading controller has its own canvas, which
 * fades in, fills up and fades out.
 */
#include "demo/SampleGame.h"

#include "engine/framework/tasks/WaitTasks.h"
#include "engine/ui/tween/Animations.h"
#include "engine/ui/tween/PlayAnimationTask.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Image.h"

REGISTER_COMPONENT(SampleGameManager)
REGISTER_COMPONENT(SampleMessage)

using namespace Engine;

namespace {

const AssetID LOADING_CANVAS = "Prefabs/SampleLoadingCanvas";

class LostState : public AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;
    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData) override {
        auto chain = AbstractGameState::GetInitialisationTasks(initData);
        chain->Add(CreateLoadAssetsTask({"Prefabs/NowhereCanvas"}));
        return chain;
    }
};

// The screen of either state.
class TimeOfDayController : public AbstractCanvasController {
public:
    static constexpr NamedEvent NEXT{"Next"};

    TimeOfDayController(AbstractGameManager& manager, AbstractController* parent) : AbstractCanvasController(manager, parent) {}

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData) override {
        // The data goes on as a copy, because the canvas's name is still read from it below.
        auto chain = AbstractCanvasController::GetInitialisationTasks(initData);
        const auto canvas = initData.As<AssetID>();
        chain->Add(CreateLoadAssetsTask({canvas}));
        // Comes after the loading task, since the canvas is built from what that task loads. The
        // lambda keeps its own copy of the name, as it runs after this method has returned.
        chain->AddFunctionCallTask([this, canvas] {
            Platform::Object& root = InstantiateRootElement(canvas);
            AddButtonListener(root, "NextButton", Platform::Bind(this, [this] { BubbleEventUp(NEXT); }));
            AddButtonListener(root, "LostButton", Platform::Bind(this, [this] { gameManager.SetNextState<LostState>(); }));
            Platform::Object* greeting = root.Find("Greeting");
            // After 0.4 seconds the greeting grows from nothing to full size within half a second.
            CreateAndRegisterAnimationSequence().Wait(0.4f).Scale(greeting, 0.5f, 0, 1, Ease::BackOut).Play();
        });
        return chain;
    }
};

// Named ahead because MorningState passes it as a template argument before it is defined. The two
// states refer to each other, so one of them has to be.
class EveningState;

template <class TNext>
class TimeOfDayState : public AbstractGameState {
public:
    TimeOfDayState(AbstractGameManager& manager, AbstractController* parent, AssetID canvas)
        : AbstractGameState(manager, parent), canvas(std::move(canvas)) {}

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData) override {
        auto chain = AbstractGameState::GetInitialisationTasks(initData);
        // The canvas's name travels as the controller's initData, where TimeOfDayController reads
        // it back as an AssetID. Both sides have to agree on that type.
        chain->Add(CreateController<TimeOfDayController>().GetInitialiseAndActivateTasks(canvas));
        AddEventListener(TimeOfDayController::NEXT, [this] { SetNextState<TNext>(); });
        return chain;
    }

private:
    AssetID canvas;
};

class MorningState : public TimeOfDayState<EveningState> {
public:
    MorningState(AbstractGameManager& manager, AbstractController* parent) : TimeOfDayState(manager, parent, "Prefabs/StateCanvas") {}
};
class EveningState : public TimeOfDayState<MorningState> {
public:
    EveningState(AbstractGameManager& manager, AbstractController* parent) : TimeOfDayState(manager, parent, "Prefabs/EveningCanvas") {}
};

}  // namespace

// --- SampleGameManager ---

ControllerType SampleGameManager::LoadingControllerType() const {
    return ControllerType::Of<SampleLoadingController>();
}

std::shared_ptr<TaskChain> SampleGameManager::GetBootstrapTasks() {
    auto chain = AbstractGameManager::GetBootstrapTasks();
    // Five waits of 0.1 seconds add about half a second to the start.
    for (int i = 0; i < 5; ++i) chain->Add(std::make_shared<WaitForSecondsTask>(0.1f));
    return chain;
}

void SampleGameManager::OnGameManagerInitialised() {
    SetNextState<MorningState>();
    AbstractGameManager::OnGameManagerInitialised();
}

void SampleGameManager::ShowFault(const std::string&) {
    Platform::Resources::Get().Load<Platform::Template>("Prefabs/SampleFaultCanvas")->Instantiate(GlobalEntities->CanvasParent.Get());
}

// A state that fails gives way to MorningState. When MorningState itself has failed, the answer is
// an empty type, or the game would go back to what has just failed.
ControllerType SampleGameManager::RecoveryState(const ControllerType& failed) {
    return failed == ControllerType::Of<MorningState>() ? ControllerType() : ControllerType::Of<MorningState>();
}

// --- SampleLoadingController ---

std::shared_ptr<TaskChain> SampleLoadingController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractLoadingController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({LOADING_CANVAS}));
    chain->AddFunctionCallTask([this] { InstantiateRootElement(LOADING_CANVAS); });
    return chain;
}

std::shared_ptr<TaskChain> SampleLoadingController::GetActivationTasks(Data activationData) {
    auto chain = AbstractLoadingController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { SetRootTransformActive(true); });
    // The lambda puts off reading RootTransform until the task is asked for, instead of while the
    // chain is put together.
    chain->AddTaskDelegate([this] { return std::make_shared<PlayAnimationTask>(Tween::Fade(&RootTransform->Owner(), 0.15f, 0, 1)); });
    return chain;
}

void SampleLoadingController::UpdateProgress(float progress) {
    float& fill = RootTransform->Owner().Find("Fill")->Get<Platform::Image>()->fillAmount;
    // A reference into the image, so the bar changes at once. It never runs backwards: at 0.6, a
    // report of 0.4 leaves it at 0.6.
    fill = std::max(fill, progress);
}

// With a delay of 0.5 and a fadeTime of 0.3, onFadeStarted is called after 0.5 seconds and
// onComplete after 0.8.
void SampleLoadingController::FadeOut(float delay, float fadeTime, Callback onFadeStarted, Callback onComplete) {
    CreateAndRegisterAnimationSequence()
        .Wait(delay)
        .Call([onFadeStarted] { onFadeStarted(); })
        .Fade(&RootTransform->Owner(), fadeTime, 1, 0)
        .Play(std::move(onComplete));
}
