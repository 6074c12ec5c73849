#include "game/hud/ExperienceRewardCanvasController.h"

#include <glm/gtc/constants.hpp>

#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioManager.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/tutorial/TutorialManager.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID ExperienceRewardCanvas = "Prefabs/UI/Canvas/ExperienceRewardCanvas";
}

using namespace Engine;
using Platform::Vector3;

namespace Game {
namespace {

const AssetID FLIGHT = "Audio/SoundFX/UI/Notification_menu_slide_open", GIFTS = "Audio/SoundFX/Player/StarEarned";

constexpr float SATCHEL_SCALE = 2;  // on screen, of its own

}  // namespace

ExperienceRewardCanvasController::ExperienceRewardCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::ExperienceRewardCanvas, {FLIGHT, GIFTS, AudioDefines::SoundFX::FirebugArrive}) {
    if (!dynamic_cast<GameManager*>(&gameManager)) throw std::invalid_argument("Game manager cannot be null");
}

RankData& ExperienceRewardCanvasController::Rank() const {
    return AsGameManager(gameManager).Profile().RankData;
}

void ExperienceRewardCanvasController::Play(const AssetID& sound) const {
    gameManager.AudioManager->PlayOneOffAudio(AudioChannelType::SFX, GetLoadedObject<Platform::SoundClip>(sound));
}

// --- At rest ---

void ExperienceRewardCanvasController::SetupUI() {
    origPosition = elements->satchelObject->Transform.LocalPosition();
    origScale = elements->satchelObject->Transform.LocalScale();
    const auto refresh = Platform::Bind<&ExperienceRewardCanvasController::RefreshUI>(this);
    Rank().OnXpAdded += refresh;
    Rank().OnLevelUp += refresh;
    rewardsHandler = std::make_unique<RewardsHandler>(AsGameManager(gameManager), elements->extraRewardTempObject.Get(),
                                                      *elements->extraRewardContainer);
}

void ExperienceRewardCanvasController::ActivateUI() {
    RefreshUI();
    CheckCacheStatus();
}

void ExperienceRewardCanvasController::RefreshUI() {
    if (!elements) return;
    const RankData& rank = Rank();
    elements->experienceBarFirebugAmount->text = std::to_string(gameManager.User->Wallet.Currency());
    elements->playerLevel->text = std::to_string(rank.CurrentRank().NumericRankValue);
    Platform::Transform& bar = elements->filledExperienceBar->Owner().Transform;
    Vector3 scale = bar.LocalScale();
    scale.x = rank.HasUserReachedHighestRank() ? 1 : rank.NormalisedXPAmount();
    bar.SetLocalScale(scale);
}

void ExperienceRewardCanvasController::OnNextTutorialPhase(int tutorialPhase) {
    if (elements) elements->experienceBarContainer->SetActive(tutorialPhase < 0);
    if (IsActive) CheckCacheStatus();
}

// A cache that is on screen comes again, from its beginning.
void ExperienceRewardCanvasController::Deactivate() {
    Screen::Deactivate();
    if (std::exchange(stage, Stage::Rest) == Stage::Rest) return;
    clickedReward = false;
    AbortAnimations();
    rewardsHandler->ClearExtraRewards();
    if (elements) elements->ResetAnimation();
}

// --- A cache ---

void ExperienceRewardCanvasController::DailyQuestReward() {
    Rank().AddRewardCache();
    CheckCacheStatus();
}

// Who is being led round can't open it, and hears of it afterwards.
void ExperienceRewardCanvasController::CheckCacheStatus() {
    if (stage != Stage::Rest || Rank().AmountRewardCacheAvailable < 1 || AsGameManager(gameManager).TutorialManager->CurrentTutorial())
        return;
    stage = Stage::Flying;
    elements->InitializeAnimation();
    AddButtonListener(elements->satchelButton, [this] { clickedReward = true; });
    FlyIn();
    OnAnimatingCacheStarted.Raise();
}

void ExperienceRewardCanvasController::FlyIn() {
    constexpr float TIME = 1, TURN = -570;
    Platform::Object* satchel = elements->satchelObject.Get();
    CreateParallelAnimationSequence()
        .Scale(satchel, TIME, origScale, SATCHEL_SCALE * origScale)
        .Move(satchel, TIME, origPosition, {0, 0, 100})
        .Rotate(satchel, TIME, {0, 0, 0}, {0, TURN, 0})
        .Play(Platform::Bind(this, [this] {
            stage = Stage::Waiting;
            pulse = 0;
        }));
    Play(FLIGHT);
}

void ExperienceRewardCanvasController::GameUpdate(float dt) {
    Screen::GameUpdate(dt);
    if (stage == Stage::Waiting && !IsGone()) Pulse(dt);
}

void ExperienceRewardCanvasController::Pulse(float dt) {
    constexpr float SWING = 4;
    if (clickedReward && pulse > 0) return Open();
    pulse += dt * glm::pi<float>();
    elements->satchelObject->Transform.SetLocalScale(SATCHEL_SCALE * origScale + Vector3(SWING * std::sin(pulse)));
    if (pulse > glm::two_pi<float>()) pulse -= glm::two_pi<float>();
}

void ExperienceRewardCanvasController::Open() {
    stage = Stage::Opening;
    elements->satchelButton->Owner().SetActive(false);
    elements->AnimateBag->SetEnabled(true);
    CreateAndRegisterAnimationSequence().Wait(2.5f).Play(Platform::Bind(this, [this] {
        elements->AnimateBag->SetEnabled(false);
        ActivateRewardUIElements();
    }));
}

void ExperienceRewardCanvasController::ActivateRewardUIElements() {
    constexpr float TIME = 0.5f;
    stage = Stage::Opened;
    Platform::Object* satchel = elements->satchelObject.Get();
    elements->rewardItems->SetActive(true);
    ShowRewards();
    CreateParallelAnimationSequence()
        .Scale(satchel, TIME, satchel->Transform.LocalScale(), Vector3(0))
        .Move(satchel, TIME, {0, 0, 0}, {0, 200, 0})
        .Play(Platform::Bind(this, [this] {
            elements->satchelImage->SetActive(true);
            elements->satchelObject->SetActive(false);
        }));
    Play(GIFTS);
}

// --- What is in it ---

void ExperienceRewardCanvasController::ShowRewards() {
    rewardsHandler->GenerateRewards();
    const std::size_t count = rewardsHandler->ExtraRewards().size();
    for (const auto& arrow : {elements->leftArrowButton, elements->rightArrowButton})
        arrow->Owner().SetActive(count > MAX_ONSCREEN_EXTRA_REWARDS);
    elements->bonusRewardTitle->SetLocalisedTextID(count > 0 ? "interface.REWARD_BONUS_TITLE" : "interface.REWARD_NO_BONUS_TITLE");
    AddButtonListener(elements->leftArrowButton, [this] { Scroll(-1); });
    AddButtonListener(elements->rightArrowButton, [this] { Scroll(1); });
    AddButtonListener(elements->claimButton, [this] { Claim(); });
    gameManager.TriggerRoutine([this] { return ShowFirstGifts(this); });
    AssetLoadTask();
}

// Once the row is as long as its gifts: before, it has no beginning to go to.
Platform::Routine ExperienceRewardCanvasController::ShowFirstGifts(Platform::Ref<ExperienceRewardCanvasController> screen) {
    co_await Platform::NextFrame();
    if (screen && screen->elements) screen->elements->extraRewardView->SetPosition(0, 0);
}

void ExperienceRewardCanvasController::AssetLoadTask() {
    const StickerCatalogue& stickers = AsGameManager(gameManager).GameDefinitions->StickerCatalogue;
    std::vector<AssetID> pictures;
    for (const auto& reward : rewardsHandler->ExtraRewards()) {
        if (const auto* picture = reward->RewardType == ExtraReward::Type::Sticker ? stickers.Get(reward->RewardProduct->ID) : nullptr)
            reward->AssetID = *picture;
        if (!reward->AssetID.StringID.empty()) pictures.push_back(reward->AssetID);
    }
    SetupRewardIcons();
    if (!pictures.empty())
        CreateLoadAssetsTask(pictures)->Execute(Platform::Bind<&ExperienceRewardCanvasController::SetupRewardIcons>(this));
}

// Again when the pictures have come.
void ExperienceRewardCanvasController::SetupRewardIcons() {
    using namespace ContentDefines::ContentType;
    elements->firebugAmount->text = std::to_string(rewardsHandler->FirebugsAwarded);
    elements->experienceAmount->text = std::to_string(RewardsHandler::REWARD_EXPERIENCE);
    for (const auto& reward : rewardsHandler->ExtraRewards()) {
        if (reward->RewardType == ExtraReward::Type::Sticker || reward->RewardType == ExtraReward::Type::Costume)
            reward->SetupStickerImage(GetLoadedObject<Platform::Sprite>(reward->AssetID));
        else if (reward->RewardType == ExtraReward::Type::Colour)
            TintIcon(*reward, CUSTOMISE_CLOTHING_COLOUR);
        else if (reward->RewardType == ExtraReward::Type::HairColour)
            TintIcon(*reward, CUSTOMISE_HAIR_COLOUR);
    }
}

void ExperienceRewardCanvasController::TintIcon(ExtraReward& reward, const char* contentType) const {
    const auto* colours = AsGameManager(gameManager).GameDefinitions->VornContentByType.Find(contentType);
    if (!colours) return;
    for (const ContentPointer& item : *colours)
        if (const auto* colour = dynamic_cast<const ColorCustomizationDefinition*>(item.get());
            colour && colour->ID == reward.RewardProduct->ID)
            return reward.SetupRewardImageColor(colour->NormalizedColor());
}

// By a whole window.
void ExperienceRewardCanvasController::Scroll(int direction) {
    const auto hidden = static_cast<float>(rewardsHandler->ExtraRewards().size()) - MAX_ONSCREEN_EXTRA_REWARDS;
    Platform::ScrollView& view = *elements->extraRewardView;
    view.SetPosition(0, std::clamp(view.Position(0) + static_cast<float>(direction) * MAX_ONSCREEN_EXTRA_REWARDS / hidden, 0.0f, 1.0f));
}

// Once, however fast somebody taps.
void ExperienceRewardCanvasController::Claim() {
    if (stage != Stage::Opened) return;
    stage = Stage::Rest;
    Play(AudioDefines::SoundFX::FirebugArrive);
    rewardsHandler->AddRewardsToProfile(Platform::Bind<&ExperienceRewardCanvasController::HandleRewardsCacheFinished>(this));
}

void ExperienceRewardCanvasController::HandleRewardsCacheFinished() {
    clickedReward = false;
    AbortAnimations();
    elements->ResetAnimation();
    OnAnimatingCacheFinished.Raise();
    if (IsGone()) return;
    RefreshUI();
    CheckCacheStatus();
}

}  // namespace Game
