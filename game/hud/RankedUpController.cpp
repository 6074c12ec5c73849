#include "game/hud/RankedUpController.h"

#include "engine/services/audio/AudioManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

namespace Game::UICanvasNames {
const Engine::AssetID RankedUpCanvas = "Prefabs/UI/Canvas/RankedUpCanvas";
}

using namespace Engine;
using Platform::Object;

namespace Game {

RankedUpController::RankedUpController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::RankedUpCanvas) {}

const RankData& RankedUpController::Rank() const {
    return AsGameManager(gameManager).Profile().RankData;
}

void RankedUpController::ActivateUI() {
    PlayCelebrationMusic();
    ShowConfetti();
    const int rank = Rank().CurrentRank().NumericRankValue;
    Object &badge = elements->levelIndicator->Owner(), &words = elements->textContainer->Owner(),
           &title = elements->rankTitleContainer->Owner();
    elements->ExperienceIndicator->fillAmount = elements->ExperienceTrueIndicator->fillAmount = 0;
    for (const auto& group : {elements->levelIndicator, elements->textContainer, elements->rankTitleContainer}) group->alpha = 0;
    elements->RankTitle->text = Platform::FormatText(elements->RankTitle->text, {rank});

    const auto appear = std::make_shared<AnimationSequence>();
    appear->Fade(&badge, 0.5f, 0, 1).Call([this] { ShowExperience(); });
    CreateAndRegisterAnimationSequence()
        .Fade(&words, 1, 0, 1, Ease::SineIn)
        .Wait(2)
        .Call([this, rank] { elements->SetLevel(rank); })
        .Parallel(
            {Tween::Fade(&title, 0.5f, 0, 1), Tween::Fade(&words, 0.25f, 1, 0), Tween::Scale(&badge, 0.5f, 0, 1, Ease::BoingTo), appear})
        .Wait(2.5f)
        .Scale(&badge, 0.35f, 1, 0, Ease::BoingFrom)
        .Play(Platform::Bind<&RankedUpController::Destroy>(this));
}

void RankedUpController::PlayCelebrationMusic() {
    if (elements->celebrationMusic) gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, elements->celebrationMusic);
}

// It has a stage of its own, so that it is seen before the screen.
void RankedUpController::ShowConfetti() {
    Object& stage = InstantiateObject(elements->confettiEffectPrefab->Root());
    elements->Confetti->Show(*stage.GetBelow<Platform::Camera>());
}

void RankedUpController::ShowExperience() {
    const RankData& rank = Rank();
    if (rank.HasUserReachedHighestRank())
        elements->SetExperience(0, 1);
    else
        elements->SetExperience(rank.ExperienceThroughRank(), rank.AmountBetweenCurrentRankAndNextRank());
}

}  // namespace Game
