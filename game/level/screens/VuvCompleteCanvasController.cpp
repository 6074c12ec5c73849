#include "game/level/screens/VuvCompleteCanvasController.h"

#include "engine/services/analytics/FaithMetrics.h"
#include "game/data/profile/VornProfile.h"
#include "game/level/player/PlayerAudio.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/manager/GameManager.h"
#include "game/ui/UIDefines.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID VUVCompleteCanvas = "VUV/UI/VUVCompleteCanvas";
}

using namespace Engine;
using Platform::Object;
using Platform::Vector3;

namespace Game {

REGISTER_COMPONENT(VuvCompleteCanvasElements)

static const AssetID MISSED = UIDefines::Material::Red;  // behind what wasn't reached

VuvCompleteCanvasController::VuvCompleteCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::VUVCompleteCanvas, {MISSED}) {
    for (const auto& [objective, icon] : UIDefines::OBJECTIVE_ICONS) furtherAssets.push_back(icon);
}

void VuvCompleteCanvasController::ActivateUI() {
    VUVPlaythroughState& playthrough = *args->VuvPlaythroughState;
    const VUVChapterDefinition& chapter = *playthrough.ChapterDefinition;
    if (!playthrough.GetNextChapter()) {
        AsGameManager(gameManager).Profile().ShowSpireFireBugs = true;
        AsGameManager(gameManager).SaveLocally();
    }
    playthrough.MissionComplete = true;

    elements->storyObjectiveIcon->Sprite = GetLoadedObject<Platform::Sprite>(UIDefines::OBJECTIVE_ICONS.at(chapter.Objective.id));
    elements->razuzaText->SetFormatValues({playthrough.Definition->Name.Value()});
    elements->scrollsElements.ValueText->SetFormatValues({playthrough.NumOrbsCollected(), static_cast<int>(chapter.Orbs.size())});
    elements->storyObjectiveElements.ValueText->SetFormatValues({playthrough.NumObjectivesCompleted(), chapter.Objective.requiredCount});

    const Platform::RectTransform &words = *elements->narrativeContainer, &score = *elements->scoreContainer;
    const auto height = [](const Platform::RectTransform& container) { return container.Owner().Transform.LocalPosition().y; };
    SlideIn(words.Owner(), 0, SPEECH_ANIMATE_ON_TIME, height(words) + words.Size().y / 2);
    SlideIn(score.Owner(), SPEECH_ANIMATE_ON_TIME, SCORE_ANIMATE_ON_TIME,
            height(score) - score.Size().y / 2 - Platform::Graphics::Get().ScreenSize().y);

    constexpr float SHOWN = SPEECH_ANIMATE_ON_TIME + SCORE_ANIMATE_ON_TIME;
    ShowResult(elements->missionCompleteElements, true, SHOWN + SCORE_DELAY);
    ShowResult(elements->scrollsElements, playthrough.HasOrbsStar(), SHOWN + 2 * SCORE_DELAY);
    ShowResult(elements->storyObjectiveElements, playthrough.HasObjectivesStar(), SHOWN + 3 * SCORE_DELAY);
    AddButtonListener(elements->continueButton, [this] { ToDistrictMap(); });
}

// Comes to its place from so far above it.
void VuvCompleteCanvasController::SlideIn(Object& container, float wait, float duration, float height) {
    const Vector3 place = container.Transform.LocalPosition(), start = place + Vector3(0, height, 0);
    container.Transform.SetLocalPosition(start);
    CreateAndRegisterAnimationSequence().Wait(wait).Move(&container, duration, start, place, Ease::GetPowerInOut(2)).Play();
}

void VuvCompleteCanvasController::ShowResult(const ScoreElements& row, bool earned, float delay) {
    if (!earned) {
        row.Background->material = GetLoadedObject<Platform::Material>(MISSED);
        return;
    }
    AnimateStarOn(row, delay);
    if (PlayerAudio* sounds = PlayerAudio::OfTheLevel()) sounds->PlayDelayed(sounds->StarEarned, delay);
}

void VuvCompleteCanvasController::AnimateStarOn(const ScoreElements& row, float delay) {
    constexpr float PAUSE = 0.45f, TURN = 0.75f;  // seconds
    Object& star = row.Star->Owner();
    star.SetActive(true);
    row.InactiveStar->Owner().SetActive(false);
    star.Transform.SetLocalScale(Vector3(0));
    const float angle = star.Transform.LocalEuler().z;
    const auto turn = std::make_shared<AnimationSequence>();
    turn->Wait(PAUSE).RotateZ(&star, TURN, angle, angle + 360, Ease::GetPowerIn(2));
    CreateAndRegisterAnimationSequence()
        .Wait(delay)
        .Parallel({Tween::Scale(&star, SCORE_ELEMENT_ANIM_ON_TIME, 0.0f, 1.0f, Ease::BoingTo), turn})
        .Play();
}

void VuvCompleteCanvasController::ToDistrictMap() {
    const std::string story = args->VuvPlaythroughState->Definition->ID;
    elements->continueButton->interactable = false;
    BubbleEventUp(PlayModuleState::EXIT_VUV);  // this screen may be gone now
    std::make_shared<LogFaithMetricEventTask>(FaithMetricDefines::VUV_COMPLETE, story)->Execute();
}

}  // namespace Game
