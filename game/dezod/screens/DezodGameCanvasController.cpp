/*
 * Shows the numbers of a running level: the firebugs and what is still missing from the two
 * objectives. SetupUI builds one pop animation for each number, ActivateUI places the canvas and
 * chooses icons for the level, and the Set functions write a number and play its pop. SetupUI has
 * to run before any of them, as they use its animations through pointers.
 */
#include "game/dezod/screens/DezodGameCanvasController.h"

#include "game/dezod/rules/GameDefinitions.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Canvas.h"

namespace Game::UICanvasNames {
const std::string DezodGameCanvas = "Dezod/UI/DezodGameCanvas";
}

using namespace Engine;

namespace Game::Dezod {

REGISTER_COMPONENT(DezodGameCanvasElements)

DezodGameCanvasController::DezodGameCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::DezodGameCanvas, GameDefinitions::AllIcons()) {}

void DezodGameCanvasController::SetupUI() {
    // Builds the animation without playing it: up to the given size and back to 1, half a second
    // in all. The pointer is kept so that the same sequence can be played at each change.
    const auto pop = [this](const Platform::Ref<Platform::Text>& text, float size) {
        constexpr float SECONDS = 0.25f;  // each way
        return &CreateAndRegisterAnimationSequence(false).Scale(&text->Owner(), SECONDS, 1, size).Scale(&text->Owner(), SECONDS, size, 1);
    };
    firebugsAnimation = pop(elements->fireubgsText, 1.25f);
    objectiveAnimation = pop(elements->objective, 1.5f);
    specialObjectiveAnimation = pop(elements->specialObjective, 1.5f);
}

void DezodGameCanvasController::ActivateUI() {
    AddButtonListener(elements->restartButton, [this] { BubbleEventUp(PAUSE); });
    RootTransform->Owner().Get<Platform::Canvas>()->camera = args->GameCamera;
    RootTransform->Owner().Transform.SetPosition(args->Position);
    // Gives null for a kind without an icon, such as None or DestroyCloud. The others can be
    // fetched here because the constructor has passed all icons to the screen for loading.
    const auto iconOf = [this](EventType type) {
        const auto icon = GameDefinitions::ObjectiveIcons.find(type);
        return icon == GameDefinitions::ObjectiveIcons.end() ? nullptr : GetLoadedObject<Platform::Sprite>(icon->second);
    };
    const DezodLevelData& level = args->LevelData;
    elements->objectiveIcon->Sprite = iconOf(level.Objective);
    elements->specialObjectiveIcon->Sprite = iconOf(level.SpecialObjective);
    // A level needn't have both objectives; the display of one that isn't set is hidden.
    if (level.Objective == EventType::None) elements->HideObjective();
    if (level.SpecialObjective == EventType::None) elements->HideSpecialObjective();
}

static void Show(const Platform::Ref<Platform::Text>& text, int number, AnimationSequence& pop) {
    text->text = std::to_string(number);
    pop.Play();
}

void DezodGameCanvasController::SetObjective(int completed, int total) {
    // Shows what is left, not what is done: 2 of 5 completed gives 3.
    Show(elements->objective, total - completed, *objectiveAnimation);
}
void DezodGameCanvasController::SetSpecialObjective(int completed, int total) {
    Show(elements->specialObjective, total - completed, *specialObjectiveAnimation);
}
void DezodGameCanvasController::SetBallsRemaining(int remainingBalls) {
    // Unlike the objectives this is already a remaining number and is shown as it comes.
    Show(elements->fireubgsText, remainingBalls, *firebugsAnimation);
}

}  // namespace Game::Dezod
