#include "game/level/screens/VuvSelectorController.h"

#include <algorithm>

#include "game/data/profile/VornProfile.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/level/screens/VUVSelectorCanvasController.h"
#include "game/level/screens/VUVSelectorModuleCanvasController.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/ui/UIDefines.h"
#include "platform/render/PictureFile.h"

using namespace Engine;
using Platform::Bind;

namespace Game {
namespace {

constexpr const char* TUTORIAL_STORY = "tutorial_vuv";
const Platform::Color REACHED = {250 / 255.0f, 175 / 255.0f, 59 / 255.0f, 1}, NOT_REACHED = {0.5f, 0.5f, 0.5f, 1};

std::vector<const VUVDefinition*> StoriesOf(const GameDefinitions& definitions) {
    std::vector<const VUVDefinition*> stories;
    for (const auto& [id, story] : definitions.BPMs)
        if (id != TUTORIAL_STORY) stories.push_back(story.get());
    return stories;
}

std::string Progress(int reached, int all) {
    return std::to_string(reached) + "/" + std::to_string(all);
}

}  // namespace

VuvSelectorController::VuvSelectorController(AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractController(gameManager, parent), Bpms(StoriesOf(*Game().GameDefinitions)), VuvData(Game().Profile().VUVData) {}

GameManager& VuvSelectorController::Game() const {
    return AsGameManager(gameManager);
}

// --- Life ---

std::shared_ptr<TaskChain> VuvSelectorController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    vuvSelectorCanvasController = &CreateController<VUVSelectorCanvasController>();
    chain->Add(vuvSelectorCanvasController->GetInitialisationTasks(std::make_shared<VuvSelectorCanvasArgs>(
        Bind<&VuvSelectorController::Deactivate>(this), Bind<&VuvSelectorController::HandlePageSnapped>(this))));
    vuvSelectorModuleCanvasController = &CreateController<VUVSelectorModuleCanvasController>();
    chain->Add(vuvSelectorModuleCanvasController->GetInitialisationTasks(std::make_shared<VuvSelectorModuleCanvasArgs>(
        Bpms, Bind<&VuvSelectorController::HandleVuvChapterCloseButtonClick>(this),
        Bind<&VuvSelectorController::HandleVuvChapterBackButtonClick>(this), Bind<&VuvSelectorController::HandleMoveToVuv>(this))));
    chain->AddFunctionCallTask(Platform::LetPicturesRest);  // those of all chapters: with the stories' own they are 50 MB

    std::vector<AssetID> pictures;
    for (const VUVDefinition* story : Bpms) pictures.push_back(story->Thumbnail);
    for (const auto& [objective, icon] : UIDefines::OBJECTIVE_ICONS) pictures.push_back(icon);
    chain->Add(CreateLoadAssetsTask(std::move(pictures)));
    chain->AddFunctionCallTask([this] { SetupModules(); });
    return chain;
}

std::shared_ptr<TaskChain> VuvSelectorController::GetActivationTasks(Data activationData) {
    auto chain = AbstractController::GetActivationTasks(activationData);
    AddEventListener(CLOSE_BUBBLE_EVENT, Bind<&VuvSelectorController::Deactivate>(this));
    chain->Add(vuvSelectorCanvasController->GetActivationTasks());
    if (!Bpms.empty()) chain->AddFunctionCallTask([this] { HandlePageSnapped(*Bpms.front()); });
    if (const auto* story = activationData.TryAs<std::shared_ptr<VUVDefinition>>())
        chain->OnResult += Bind(this, [this, opened = *story] { HandleVuvModuleClick(*opened); });
    return chain;
}

// --- The row of stories ---

void VuvSelectorController::SetupModules() {
    std::vector<const VUVDefinition*> stories = Bpms;
    std::stable_sort(stories.begin(), stories.end(), [](const auto* a, const auto* b) { return a->Difficulty < b->Difficulty; });
    const int count = static_cast<int>(stories.size());
    for (int i = 0; i < count; ++i) {
        VUVItemScaling& scaling = *SetupModule(*stories[i]).itemScaling;
        scaling.ItemCount = count;
        scaling.Initialize(i, *vuvSelectorCanvasController->Elements->scrollRect);
    }
    vuvSelectorCanvasController->ArrangeModules(count);
    const auto next = std::ranges::find_if_not(stories, [this](const auto* story) { return IsPlayed(*story); });
    if (next != stories.end() && !Game().Profile().TutorialData.IsTutorialActive())  // whose hand points at the first one
        vuvSelectorCanvasController->GlideTo(static_cast<int>(next - stories.begin()));
}

VuvModuleItemElements& VuvSelectorController::SetupModule(const VUVDefinition& story) {
    VuvModuleItemElements& item = vuvSelectorCanvasController->CreateModule(story);
    item.playButton->Clicked += Bind(this, [this, &story] { HandleVuvModuleClick(story); });
    item.thumbnail->Sprite = GetLoadedObject<Platform::Sprite>(story.Thumbnail);
    for (const VUVDefinition::Chapter& chapter : story.OrderedChapter)
        SetStars(*chapter, StateOf(*chapter), vuvSelectorCanvasController->CreateStar(*item.starsContainer));
    item.difficulty->SetLocalisedTextID(boost::describe::enum_to_string(story.Difficulty, ""));
    return item;
}

void VuvSelectorController::HandlePageSnapped(const VUVDefinition& story) {
    vuvSelectorCanvasController->SetTitle(story.Name.Value());
}

// --- The chapters of a story ---

void VuvSelectorController::HandleVuvModuleClick(const VUVDefinition& story) {
    vuvSelectorCanvasController->Deactivate();
    vuvSelectorModuleCanvasController->Activate(Bind(this, [this, &story] {
        vuvSelectorModuleCanvasController->SetTitle(story.Name.Value());
        const VUVChapterDefinition* previous = nullptr;
        int index = 0;
        for (const VUVDefinition::Chapter& chapter : story.OrderedChapter) {
            SetupChapterItem(*chapter, previous, index++);
            previous = chapter.get();
        }
    }));
}

void VuvSelectorController::SetupChapterItem(const VUVChapterDefinition& chapter, const VUVChapterDefinition* previousChapter,
                                             int chapterIndex) {
    VuvChapterItemElements& item = vuvSelectorModuleCanvasController->CreateItem(chapter);
    const VUVChapterState* state = StateOf(chapter);
    const VUVPlaythroughState* playthrough = state ? state->PlaythroughState.get() : nullptr;

    const auto addIcon = [&](std::shared_ptr<Platform::Sprite> VuvChapterItemIconElements::*own, bool reached,
                             std::string caption) -> auto& {
        VuvChapterItemIconElements& icon = vuvSelectorModuleCanvasController->CreateIcon(item);
        if (own) icon.icon->Sprite = icon.*own;
        icon.iconBackground->color = reached ? REACHED : NOT_REACHED;
        icon.caption->text = std::move(caption);
        return icon;
    };
    addIcon(&VuvChapterItemIconElements::missionSprite, IsMissionCompleted(chapter, state),
            std::to_string(chapter.ExperienceReward) + Localisation::Get().GetTranslation(XP_LOCALISATION_ID));
    addIcon(&VuvChapterItemIconElements::orbSprite, IsOrbsCompleted(chapter, state),
            Progress(playthrough ? playthrough->NumOrbsCollected() : 0, static_cast<int>(chapter.Orbs.size())));
    addIcon(nullptr, IsObjectivesCompleted(chapter, state),
            Progress(playthrough ? playthrough->NumObjectivesCompleted() : 0, chapter.Objective.requiredCount))
        .icon->Sprite = GetIcon(chapter.Objective.id);

    const bool unlocked = IsUnlocked(previousChapter, chapterIndex, VuvData.Get(chapter.ParentDefinition->ID));
    item.headline->SetFormatValues({chapterIndex + 1});
    item.background->material = unlocked ? item.backgroundTint : Platform::Graphic::DefaultMaterial();
    item.playButton->Owner().Get<Platform::Image>()->material = unlocked ? item.buttonTint : Platform::Graphic::DefaultMaterial();
    item.playButton->interactable = unlocked;
    item.lock->SetActive(!unlocked);
    SetStars(chapter, state, item);
}

std::shared_ptr<Platform::Sprite> VuvSelectorController::GetIcon(const std::string& objectiveId) const {
    const auto found = UIDefines::OBJECTIVE_ICONS.find(objectiveId);
    return found == UIDefines::OBJECTIVE_ICONS.end() ? nullptr : GetLoadedObject<Platform::Sprite>(found->second);
}

void VuvSelectorController::HandleVuvChapterBackButtonClick() {
    vuvSelectorModuleCanvasController->Deactivate();
    vuvSelectorCanvasController->Activate();
}

void VuvSelectorController::HandleVuvChapterCloseButtonClick() {
    WaysOut::ToOlvane(gameManager);
}

void VuvSelectorController::HandleMoveToVuv(const VUVChapterDefinition& chapter) {
    gameManager.SetNextState(GameStateNamed("PlayModuleState"), std::make_shared<PlayModuleStateArgs>(*chapter.ParentDefinition, chapter));
}

// --- Progress ---

const VUVChapterState* VuvSelectorController::StateOf(const VUVChapterDefinition& chapter) const {
    const VUVState* story = VuvData.Get(chapter.ParentDefinition->ID);
    return story ? story->GetChapter(chapter.Id()) : nullptr;
}

bool VuvSelectorController::IsPlayed(const VUVDefinition& story) const {
    return std::ranges::all_of(story.OrderedChapter,
                               [this](const auto& chapter) { return IsMissionCompleted(*chapter, StateOf(*chapter)); });
}

bool VuvSelectorController::IsMissionCompleted(const VUVChapterDefinition&, const VUVChapterState* state) {
    return state && state->PlaythroughState->MissionComplete;
}
bool VuvSelectorController::IsOrbsCompleted(const VUVChapterDefinition& chapter, const VUVChapterState* state) {
    return state && state->PlaythroughState->NumOrbsCollected() >= static_cast<int>(chapter.Orbs.size());
}
bool VuvSelectorController::IsObjectivesCompleted(const VUVChapterDefinition& chapter, const VUVChapterState* state) {
    return state && state->PlaythroughState->NumObjectivesCompleted() >= chapter.Objective.requiredCount;
}

bool VuvSelectorController::IsUnlocked(const VUVChapterDefinition* previousChapter, int chapterIndex, const VUVState* currentState) {
    if (chapterIndex == 0) return true;
    return currentState && previousChapter && IsMissionCompleted(*previousChapter, currentState->GetChapter(previousChapter->Id()));
}

void VuvSelectorController::SetStars(const VUVChapterDefinition& chapter, const VUVChapterState* state, IStarsView& starsView) {
    starsView.SetStars(IsMissionCompleted(chapter, state), IsOrbsCompleted(chapter, state), IsObjectivesCompleted(chapter, state));
}

}  // namespace Game
