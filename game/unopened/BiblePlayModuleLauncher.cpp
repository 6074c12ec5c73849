/*
 * Shows a story before it is played and starts its first chapter. Activation first loads the
 * pictures of the story and its chapters, then the screen fills itself: title and materials come
 * first, then the progress from the player's profile, which takes stars away where something is
 * still missing. The play button hands story and chapter on to the play state.
 */
#include "game/unopened/BiblePlayModuleLauncher.h"

#include "game/data/EntryArgs.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID BiblePlayModuleLauncher = "Prefabs/UI/Canvas/BiblePlayModuleLauncher";
}

namespace Game {

REGISTER_COMPONENT(VuvLauncherCanvasElements)

// --- What is shown ---

void VuvLauncherCanvasElements::SetBackgroundMaterial(bool newContent) const {
    // Background, play button and stars share one material. This has to run before the three
    // setters below, or it would put the material back on stars that TakeStar has cleared.
    background->material = PlayButton->Owner().Get<Platform::Image>()->material = newContent ? blueMaterial : greenMaterial;
    for (const auto& star : {star1, star2, star3}) star->material = background->material;
}

// Clears the materials as well as swapping the sprite, so that a star still to win no longer
// carries the blue or green one.
void VuvLauncherCanvasElements::TakeStar(Platform::Image& star, Platform::Image& circle) const {
    star.Sprite = grayStar;
    star.material = circle.material = {};
}

void VuvLauncherCanvasElements::SetMissionComplete(bool isMissionComplete) const {
    if (!isMissionComplete) TakeStar(*star1, *missionCompleteCircle);
}

void VuvLauncherCanvasElements::SetScrollsCollected(int numScrollsCollected, int totalScrolls) const {
    // With 2 of 3 scrolls the numbers differ, so the star is taken and the text gets 2 and 3; with
    // 3 of 3 it stays.
    if (numScrollsCollected != totalScrolls) TakeStar(*star2, *scrollsCircle);
    scrollsText->SetFormatValues({numScrollsCollected, totalScrolls});
}

void VuvLauncherCanvasElements::SetStoryObjectivesCollected(int numObjectivesCollected, int numObjectives) const {
    if (numObjectivesCollected != numObjectives) TakeStar(*star3, *storyObjectivesCircle);
    storyObjectivesText->SetFormatValues({numObjectivesCollected, numObjectives});
}

// --- BiblePlayModuleLauncher ---

VUVPlaythroughState ProgressIn(const VUVChapterDefinition& chapter, const VornProfile& profile) {
    const VUVDefinition& story = *chapter.ParentDefinition;
    const VUVState* played = profile.VUVData.Get(story.ID);
    // Either the story or the chapter in it may have no saved state; both cases end in the fresh
    // state built below.
    const VUVChapterState* state = played ? played->GetChapter(chapter.Id()) : nullptr;
    return state ? *state->PlaythroughState : VUVPlaythroughState(story, chapter);
}

BiblePlayModuleLauncher::BiblePlayModuleLauncher(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::BiblePlayModuleLauncher) {}

// The pictures come before the screen is shown.
std::shared_ptr<Engine::TaskChain> BiblePlayModuleLauncher::GetActivationTasks(Engine::Data activationData) {
    const auto& story = activationData.As<std::shared_ptr<VUVDefinition>>();
    std::vector<Engine::AssetID> pictures = {story->Thumbnail};
    for (const VUVDefinition::Chapter& chapter : story->OrderedChapter) pictures.push_back(chapter->Objective.Thumbnail());
    auto chain = std::make_shared<Engine::TaskChain>(this);
    chain->Add(CreateLoadAssetsTask(std::move(pictures)), false);
    chain->Add(Screen::GetActivationTasks(std::move(activationData)));
    return chain;
}

void BiblePlayModuleLauncher::ActivateUI() {
    const VUVDefinition& story = **args;
    elements->TitleText->text = story.Name.Value();
    elements->Thumbnail->Sprite = GetLoadedObject<Platform::Sprite>(story.Thumbnail);
    elements->SetBackgroundMaterial(AsGameManager(gameManager).Profile().NotificationData.Get(story.ID) != nullptr);
    // A story without chapters still gets its title and picture, but no progress and no play
    // action.
    if (!story.OrderedChapter.empty()) ShowChapter(*story.OrderedChapter.front());
    AddButtonListener(elements->BackButton, [this] { Deactivate(); });
    AddButtonListener(elements->CloseButton, [this] { BubbleEventUp(CLOSE); });
}

void BiblePlayModuleLauncher::ShowChapter(const VUVChapterDefinition& chapter) {
    GameManager& game = AsGameManager(gameManager);
    const VUVPlaythroughState progress = ProgressIn(chapter, game.Profile());
    elements->ObjectiveThumbnail->Sprite = GetLoadedObject<Platform::Sprite>(chapter.Objective.Thumbnail());
    elements->SetMissionComplete(progress.MissionComplete);
    elements->SetScrollsCollected(progress.NumOrbsCollected(), static_cast<int>(chapter.Orbs.size()));
    elements->SetStoryObjectivesCollected(progress.NumObjectivesCompleted(), chapter.Objective.requiredCount);
    // The chapter is captured by reference, so its definition must outlive the button's listener.
    AddButtonListener(elements->PlayButton, [this, &game, &chapter] {
        WaysOut::To(game, "PlayModuleState", std::make_shared<PlayModuleStateArgs>(**args, chapter));
    });
}

}  // namespace Game
