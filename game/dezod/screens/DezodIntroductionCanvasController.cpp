#include "game/dezod/screens/DezodIntroductionCanvasController.h"

#include "engine/services/analytics/AnalyticEvents.h"
#include "game/dezod/DezodState.h"
#include "game/dezod/rules/GameDefinitions.h"
#include "platform/core/FormatText.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const std::string DezodIntroductionCanvas = "Dezod/UI/DezodIntroductionCanvas";
}

using namespace Engine;

namespace Game::Dezod {

REGISTER_COMPONENT(DezodIntroductionCanvasElements)

DezodIntroductionCanvasController::DezodIntroductionCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::DezodIntroductionCanvas, GameDefinitions::AllIcons()) {}

std::shared_ptr<TaskChain> DezodIntroductionCanvasController::GetActivationTasks(Data levelData) {
    level = levelData.As<DezodLevelData>();
    return Screen::GetActivationTasks(std::move(levelData));
}

void DezodIntroductionCanvasController::ActivateUI() {
    DezodState::Report(AnalyticEvents::MISSION_BRIEFING_SCREEN_OPENED);
    AddButtonListener(elements->PlayButton, [this] {
        DezodState::Report(AnalyticEvents::FIREBUGS_PLAY_BUTTON_CLICKED);
        Deactivate();
    });
    ShowObjective(level.Objective, level.ObjectiveAmount, *elements->objectiveContainer, *elements->objective, *elements->objectiveIcon);
    ShowObjective(level.SpecialObjective, level.SpecialObjectiveAmount, *elements->specialObjectiveContainer, *elements->specialObjective,
                  *elements->specialObjectiveIcon);
    AnimateTitleIn();
}

// What is not known of an event stays empty; the way on is always there.
void DezodIntroductionCanvasController::ShowObjective(EventType type, int amount, Platform::Object& container, Platform::Text& text,
                                                      Platform::Image& icon) {
    const bool exists = type != EventType::None;
    container.SetActive(exists);
    if (!exists) return;
    const EventDescription* event = Definitions->GetEventDefinition(type);
    text.text = event ? Platform::FormatText(event->Description, {amount, amount >= 2 ? "s" : ""}) : "";
    const auto sprite = GameDefinitions::ObjectiveIcons.find(type);
    icon.Owner().SetActive(sprite != GameDefinitions::ObjectiveIcons.end());
    if (icon.Owner().Active()) icon.Sprite = GetLoadedObject<Platform::Sprite>(sprite->second);
}

void DezodIntroductionCanvasController::AnimateTitleIn() {
    elements->PlayButton->interactable = false;
    AnimationSequence& sequence = CreateAndRegisterAnimationSequence();
    const std::initializer_list<Platform::Object*> parts = {&elements->title->Owner(),
                                                            &elements->description->Owner(),
                                                            &elements->objectiveTitle->Owner(),
                                                            &elements->objectiveIcon->Owner(),
                                                            &elements->objective->Owner(),
                                                            &elements->specialObjectiveIcon->Owner(),
                                                            &elements->specialObjective->Owner(),
                                                            &elements->PlayButton->Owner()};
    for (Platform::Object* part : parts) sequence.FadeTo(part, ANIMATION_DURATION, 1);
    sequence.Call([this] { AnimationPlaybuttonIn(); }).Play();
}

void DezodIntroductionCanvasController::AnimationPlaybuttonIn() {
    elements->PlayButton->interactable = true;
    Platform::Object* button = &elements->PlayButton->Owner();
    CreateAndRegisterAnimationSequence().Scale(button, ANIMATION_DURATION, 1, 1.05f).Scale(button, ANIMATION_DURATION, 1.05f, 1).Loop();
}

}  // namespace Game::Dezod
