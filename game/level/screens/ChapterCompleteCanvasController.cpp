/*
 * Plays the results of a chapter as a chain of animations and then offers the ways on. ActivateUI
 * takes the playthrough from the arguments, fills in the texts, puts the parts into their starting
 * state and begins with AnimateEnvironmentIn. From there each step names the next one as the
 * callback of Play, down to AnimateNavigationIn, which frees the buttons. IsQuiet takes the
 * sounds, the flash and the fireworks out on the way. A button's choice leaves as an event that
 * bubbles up from this screen.
 */
#include "game/level/screens/ChapterCompleteCanvasController.h"

#include "game/level/player/PlayerAudio.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/level/runtime/StoryTutorial.h"
#include "game/level/screens/VuvSelectorController.h"
#include "game/manager/GameManager.h"
#include "game/ui/UIDefines.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID ChapterCompleteCanvas = "VUV/UI/ChapterCompleteCanvas";
}

using namespace Engine;
using Platform::Bind;
using Platform::Object;
using Platform::Vector3;

namespace Game {

REGISTER_COMPONENT(ChapterCompleteCanvasElements)

// --- Life ---

ChapterCompleteCanvasController::ChapterCompleteCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::ChapterCompleteCanvas) {
    // Asked for ahead, because ApplyPlaythroughDataToUI fetches the objective's icon with
    // GetLoadedObject, and which one it needs depends on the chapter.
    for (const auto& [objective, icon] : UIDefines::OBJECTIVE_ICONS) furtherAssets.push_back(icon);
}

void ChapterCompleteCanvasController::ActivateUI() {
    // Comes first, since IsQuiet and the texts below read the chapter from it.
    vuvPlaythroughState = args->VuvPlaythroughState;
    ConnectButtons();
    Platform::Graphics::Get().Settings = {};  // the level may have been a foggy night
    ApplyPlaythroughDataToUI();
    elements->title->SetLocalisedTextID(IsQuiet() ? "interface.CHAPTER_COMPLETE.QUIET_TITLE" : "interface.CHAPTER_COMPLETE.TITLE");
    // Stays off until AnimateTitleIn turns it on.
    elements->title->Owner().SetActive(false);
    const bool goesOn = vuvPlaythroughState->GetNextChapter() != nullptr;
    const bool inTutorial = StoryTutorial::IsActive(AsGameManager(gameManager));
    elements->continueText->SetLocalisedTextID(goesOn ? "interface.CHAPTER_COMPLETE.NEXT_BUTTON"
                                                      : "interface.CHAPTER_COMPLETE.OLNAVE_BUTTON");
    // Without a next chapter the main button already leads out, so a second way out would be no
    // choice. In the tutorial both this one and the retry button are gone, and only the main one
    // is left.
    elements->exitChapterButton->Owner().SetActive(goesOn && !inTutorial);
    elements->retryButton->Owner().SetActive(!inTutorial);
    // They stay locked through the whole celebration, until AnimateNavigationIn has faded them in.
    DisableButtons();
    // Scale 0 hides the shadow until AnimateAvatarIn lets it grow.
    elements->dropShadow->Owner().Transform.SetLocalScale(Vector3(0));
    elements->navigationCanvasGroup->alpha = 0;
    AnimateEnvironmentIn();
    SetupWorld();
}

void ChapterCompleteCanvasController::ConnectButtons() {
    BindButton(elements->retryButton, [this] {
        BubbleEventUp(PlayModuleState::RESTART_REQUESTED);  // this screen may be gone now
        Deactivate();
    });
    BindButton(elements->nextChapterButton, [this] {
        // Both are needed: the caller's leave to go on, and a chapter to go on to. Otherwise the
        // same button leaves.
        const bool goesOn = args->GoToNextStory && vuvPlaythroughState->GetNextChapter();
        BubbleEventUp(goesOn ? PlayModuleState::NEXT_CHAPTER : PlayModuleState::EXIT_VUV);
    });
    BindButton(elements->exitChapterButton, [this] { BubbleEventUp(PlayModuleState::QUIT_VUV); });
    // Not through BindButton, since this tap makes no choice among the ways on; it only changes
    // the pace.
    AddButtonListener(elements->skipArea, [this] { Hurry(); });
}

void ChapterCompleteCanvasController::BindButton(const Platform::Ref<Platform::Button>& button, std::function<void()> click) {
    AddButtonListener(button, [this, click = std::move(click)] {
        // Locks all three before the action runs, so that a second tap cannot send another event
        // after the first.
        DisableButtons();
        click();
    });
}

void ChapterCompleteCanvasController::SetButtonsInteractable(bool value) {
    for (const auto& button : {elements->retryButton, elements->nextChapterButton, elements->exitChapterButton})
        button->interactable = value;
}

void ChapterCompleteCanvasController::SetupWorld() {
    ChapterCompleteWorldBehaviour& world = *elements->world;
    // The world picks its avatar here; DropIn and Stand need that choice later on.
    world.SetupCharacter(*gameManager.User);
    // The picture is asked for in the size of the place that shows it.
    elements->avatarRender->Texture = world.GetCharacterRenderer(elements->avatarRender->Owner().Rect()->Size());
}

void ChapterCompleteCanvasController::ApplyPlaythroughDataToUI() {
    const VUVChapterDefinition& chapter = *vuvPlaythroughState->ChapterDefinition;
    // Two of five becomes "2/5".
    const auto progress = [](int reached, int all) { return std::to_string(reached) + "/" + std::to_string(all); };
    elements->missionCompleteElements.objectiveValue->text =
        std::to_string(chapter.ExperienceReward) + Localisation::Get().GetTranslation(VuvSelectorController::XP_LOCALISATION_ID);
    elements->orbsCollectedElements.objectiveValue->text =
        progress(vuvPlaythroughState->NumOrbsCollected(), static_cast<int>(chapter.Orbs.size()));
    elements->objectiveElements.objectiveValue->text =
        progress(vuvPlaythroughState->NumObjectivesCompleted(), chapter.Objective.requiredCount);
    // The chapter's objective needs an entry in OBJECTIVE_ICONS, which is also the list that the
    // constructor loads from.
    elements->objectiveElements.icon->Sprite = GetLoadedObject<Platform::Sprite>(UIDefines::OBJECTIVE_ICONS.at(chapter.Objective.id));
}

// --- The celebration ---

PlayerAudio* ChapterCompleteCanvasController::Fanfares() const {
    // Callers test the pointer before they play, so null is enough to silence a quiet chapter.
    return IsQuiet() ? nullptr : PlayerAudio::OfTheLevel();
}

// All of it still comes, but fast.
void ChapterCompleteCanvasController::Hurry() {
    constexpr float HURRIED = 7;
    elements->skipArea->Owner().SetActive(false);
    // GameUpdate multiplies its time step by this, so a slide of 2.25 seconds is over in about
    // 0.32.
    pace = HURRIED;
}

void ChapterCompleteCanvasController::AnimateEnvironmentIn() {
    const auto slide = [](const Platform::Image& image, float seconds, Vector3 from, Vector3 to) {
        // Both ends are offsets from where the image stands at the time of this call, not from
        // where it is when the movement starts.
        const Vector3 place = image.Owner().Transform.LocalPosition();
        return Tween::Move(&image.Owner(), seconds, place + from, place + to, Ease::SineOut);
    };
    const float width = elements->environmentContainer->Size().x;
    const float cityWidth = elements->olvaneCity->Owner().Rect()->Size().x, podiumHeight = elements->podium->Owner().Rect()->Size().y;

    const auto podium = std::make_shared<AnimationSequence>();
    // Must be made before the podium is lowered below, because slide reads its place at once. The
    // other way round it would come to rest one height too low.
    const AnimationPointer rise = slide(*elements->podium, 0.75f, {0, -podiumHeight, 0}, {0, 0, 0});
    podium->Wait(1.25f).Add({rise});
    Platform::Transform& podiumPlace = elements->podium->Owner().Transform;
    // Keeps the podium down during the wait of 1.25 seconds. It then rises for 0.75 and stands
    // after 2 seconds, shortly before the slides end at 2.25.
    podiumPlace.SetLocalPosition(podiumPlace.LocalPosition() - Vector3(0, podiumHeight, 0));

    // The near mountains do not return to their own place: with a width of 1000 they go from 360
    // to 100 left of it, while the far ones end exactly on theirs.
    CreateParallelAnimationSequence()
        .Add({Tween::Fade(&RootTransform->Owner(), 0.5f, 0, 1),
              slide(*elements->mountainsForground, 2.25f, {-0.36f * width, 0, 0}, {-0.1f * width, 0, 0}),
              slide(*elements->mountainsBackground, 2.25f, {0.12f * width, 0, 0}, {0, 0, 0}),
              slide(*elements->olvaneCity, 2.25f, {cityWidth / 6, 0, 0}, {0, 0, 0}), podium})
        .Play(Bind<&ChapterCompleteCanvasController::AnimateAvatarIn>(this));
}

void ChapterCompleteCanvasController::AnimateAvatarIn() {
    constexpr float DROP = 0.7f;  // seconds
    // The delay does not run on the time that GameUpdate speeds up, so it is divided by the pace
    // to meet the landing: 0.7 seconds become 0.1 after Hurry.
    if (PlayerAudio* sounds = Fanfares()) sounds->PlayDelayed(sounds->LandingImpact, DROP / pace);
    IsQuiet() ? elements->world->Stand() : elements->world->DropIn();
    CreateParallelAnimationSequence()
        .Wait(0.1f)
        .Scale(&elements->dropShadow->Owner(), 0.8f, 0, 1, Ease::SineOut)
        .Play(Bind<&ChapterCompleteCanvasController::AnimateSpire>(this));
}

// The light runs up the spire: its window moves up, and the light moves back in it, so that it stands still.
void ChapterCompleteCanvasController::AnimateSpire() {
    // The mask goes this way and the light goes the same way back, with equal wait and duration,
    // so the two cancel out at every moment. On a screen 1000 high each moves by 590.
    const Vector3 way(0, 0.59f * Platform::Graphics::Get().ScreenSize().y, 0);
    const auto steps = [] { return std::make_shared<AnimationSequence>(); };
    const auto flash = steps(), mask = steps(), light = steps();
    Object& flashing = elements->spireFlash->Owner();
    // In a quiet chapter this sequence stays empty, but it is still added with the others below.
    if (!IsQuiet()) flash->Fade(&flashing, 0.25f, 0, 1, Ease::SineInOut).Fade(&flashing, 1.5f, 1, 0, Ease::SineOut);
    mask->Wait(0.05f).MoveRelative(&elements->spireLightMask->Owner(), 0.25f, way);
    light->Wait(0.05f).MoveRelative(&elements->spireLight->Owner(), 0.25f, -way);
    if (!IsQuiet()) elements->world->IgniteFireworks();
    CreateParallelAnimationSequence().Add({flash, mask, light}).Play(Bind<&ChapterCompleteCanvasController::AnimateTitleIn>(this));
}

void ChapterCompleteCanvasController::AnimateTitleIn() {
    if (PlayerAudio* sounds = Fanfares()) sounds->MissionComplete.PlayAsSFX();
    Object& title = elements->title->Owner();
    // Turned on only now, just as it begins to shrink from 1.24 to its full size of 1.
    title.SetActive(true);
    CreateAndRegisterAnimationSequence()
        .Scale(&title, 0.5f, 1.24f, 1)
        .Play(Bind<&ChapterCompleteCanvasController::AnimateObjectivesIn>(this));
}

void ChapterCompleteCanvasController::AnimateObjectivesIn() {
    // The rows come one after another, a second each, and the last is followed by a second of rest
    // before the stars.
    CreateAndRegisterAnimationSequence()
        .Add({AnimateObjectiveIn(elements->missionCompleteElements), AnimateObjectiveIn(elements->orbsCollectedElements),
              AnimateObjectiveIn(elements->objectiveElements)})
        .Wait(1)
        .Play(Bind<&ChapterCompleteCanvasController::AnimateObjectiveStars>(this));
}

AnimationPointer ChapterCompleteCanvasController::AnimateObjectiveIn(const Row& row) {
    const auto all = std::make_shared<ParallelAnimationSequence>();
    // The list names its type because images and texts are different classes and meet only in
    // Graphic. The earned star is left out, as AnimateObjectiveStar brings it in later.
    for (Platform::Graphic* part : std::initializer_list<Platform::Graphic*>{row.iconCircle.Get(), row.icon.Get(), row.objectiveValue.Get(),
                                                                             row.incompleteStar.Get()})
        all->Fade(&part->Owner(), 1, 0, 1);
    return all;
}

void ChapterCompleteCanvasController::AnimateObjectiveStars() {
    AnimationSequence& stars = CreateAndRegisterAnimationSequence();
    const auto land = [&](const Row& row) {
        // The sound is called after the star's animation, so it marks the landing. This inner
        // function captures only the screen, because it runs when the locals of this method are
        // long gone.
        stars.Add({AnimateObjectiveStar(row)}).Call([this] {
            if (PlayerAudio* sounds = Fanfares()) sounds->StarEarned.PlayAsSFX();
        });
    };
    // The star for completing the chapter needs no condition; the other two have to be earned.
    land(elements->missionCompleteElements);
    if (vuvPlaythroughState->HasOrbsStar()) land(elements->orbsCollectedElements);
    if (vuvPlaythroughState->HasObjectivesStar()) land(elements->objectiveElements);
    stars.Wait(0.5f).Play(Bind<&ChapterCompleteCanvasController::AnimateNavigationIn>(this));
}

AnimationPointer ChapterCompleteCanvasController::AnimateObjectiveStar(const Row& row) const {
    Object& star = row.star->Owner();
    constexpr float SIZE = 1.5f;
    // Takes effect while the sequence is still being put together, so a star that comes later is
    // at scale 0 until its turn. A quiet one has its final size from the start and only fades in.
    star.Transform.SetLocalScale(Vector3(IsQuiet() ? SIZE : 0));
    if (IsQuiet()) return Tween::Fade(&star, 1, 0, 1);
    const float angle = star.Transform.LocalEuler().z;
    const auto turn = std::make_shared<AnimationSequence>();
    // One full turn ends at the angle it began with. It lasts from 0.3 to 0.8 seconds, within the
    // second that the star takes to grow.
    turn->Wait(0.3f).RotateZ(&star, 0.5f, angle, angle + 360, Ease::GetPowerIn(2));
    const auto all = std::make_shared<ParallelAnimationSequence>();
    all->Add({Tween::Scale(&star, 1, 0, SIZE, Ease::BoingTo), Tween::Fade(&star, 1, 0, 1, Ease::BoingTo), turn});
    return all;
}

void ChapterCompleteCanvasController::AnimateNavigationIn() {
    // Ends the hurry, so the buttons come in at normal speed even after a tap.
    pace = 1;
    // It lies over everything and would take the taps meant for the buttons.
    elements->skipArea->Owner().SetActive(false);
    // An active layout group would set the places of its buttons itself and work against the
    // movement below.
    elements->navigation->SetEnabled(false);
    AnimationSequence& buttons = CreateAndRegisterAnimationSequence();
    for (const auto& button : {elements->retryButton, elements->nextChapterButton}) {
        const Vector3 start = GetNavigationButtonStartPosition(*button);
        button->Owner().Transform.SetLocalPosition(start);
        // Only the height changes: a button 100 high starts at -200 and rises to 0.
        buttons.Move(&button->Owner(), 0.5f, start, {start.x, 0, start.z}, Ease::BackOut);
    }
    buttons.Play();
    // The buttons can be used after this fade of 0.1 seconds, while they are still on their way up
    // for 0.5.
    CreateAndRegisterAnimationSequence().Fade(&elements->navigationCanvasGroup->Owner(), 0.1f, 0, 1).Play(Bind(this, [this] {
        EnableButtons();
    }));
}

Vector3 ChapterCompleteCanvasController::GetNavigationButtonStartPosition(const Platform::Button& button) {
    const Vector3 place = button.Owner().Transform.LocalPosition();
    return {place.x, -2 * button.Owner().Rect()->Size().y, place.z};
}

}  // namespace Game
