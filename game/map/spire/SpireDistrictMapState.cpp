#include "game/map/spire/SpireDistrictMapState.h"

#include "engine/ui/firebugs/FlyingFirebugController.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/map/citizens/CitizenRewardsController.h"
#include "game/map/citizens/FirebugGiftController.h"
#include "game/map/spire/DistictWorldController.h"
#include "game/map/spire/DistrictDarknessOverlayCanvasController.h"
#include "game/map/spire/DistrictVisitCanvasController.h"
#include "game/map/spire/SpireAnimationController.h"
#include "game/map/spire/SpireLightBeamController.h"

namespace Game {

using Platform::Bind;

REGISTER_GAME_STATE(SpireDistrictMapState)

// From a bar with the kinds of content, if there is one.
static constexpr Engine::NamedEvent TIMELINE_CLICKED{"TimelineClicked"}, VIDEOS_CLICKED{"VideosClicked"};

std::shared_ptr<Engine::TaskChain> SpireDistrictMapState::GetInitialisationTasks(Engine::Data initData) {
    args = initData.Shared<SpireDistrictMapStateChangeArgs>();
    if (!args) args = std::make_shared<SpireDistrictMapStateChangeArgs>();
    auto chain = DistrictMapState::GetInitialisationTasks(args);
    spireAnimationController = &districtWorldController->CreateController<SpireAnimationController>();
    spireLightBeamsController = &districtWorldController->CreateController<SpireLightBeamController>();
    chain->Add(spireLightBeamsController->GetInitialisationTasks());
    if (AsGameManager(gameManager).Profile().ShowSpireFireBugs) chain->Add(spireAnimationController->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> SpireDistrictMapState::GetActivationTasks(Engine::Data activationData) {
    AddEventListener(TIMELINE_CLICKED, Bind<&SpireDistrictMapState::HandleTimlineClicked>(this));
    AddEventListener(VIDEOS_CLICKED, Bind<&SpireDistrictMapState::HandleVideosClicked>(this));
    auto chain = DistrictMapState::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { SetupUi(); });
    chain->Add(spireLightBeamsController->GetActivationTasks());
    VornProfile& profile = AsGameManager(gameManager).Profile();
    if (!profile.ShowSpireFireBugs) {
        auto& visit = CreateController<DistrictVisitCanvasController>();
        visit.OnClose += Bind<&SpireDistrictMapState::ToOlvaneMap>(this);
        chain->Add(visit.GetInitialiseAndActivateTasks());
        auto& gifts = CreateController<FirebugGiftController>();
        AddEventListener(CitizenRewardsController::GENEROUS_CITIZEN_CLICKED, Bind<&FirebugGiftController::Receive>(&gifts));
        chain->Add(gifts.GetInitialiseAndActivateTasks(flyingFirebugController.Get()));
        return chain;
    }
    chain->Add(GetSpireAnimationTasks());

    // At once, not as steps: whoever leaves in the middle keeps all that was won. Who leaves before lighting it comes here again.
    if (args->VuvPlaythroughState) profile.VUVData.Get(args->VuvPlaythroughState->Definition->ID)->HasGivenRewards();
    profile.QuestData.ActivateFirebugs(true);
    return chain;
}

void SpireDistrictMapState::SetupUi() {
    spireAnimationController->AddEventListener(
        SpireAnimationController::REQUEST_LIGHT_INCREASE,
        Bind<&DistrictDarknessOverlayCanvasController::IncreaseLight>(darknessOverlayCanvasController.Get()));
}

std::shared_ptr<Engine::TaskChain> SpireDistrictMapState::GetSpireAnimationTasks() {
    auto chain = spireAnimationController->GetActivationTasks();
    chain->OnResult += Bind(this, [this] {
        districtWorldController->SetCameraControllerEnabled(false);
        districtWorldController->EnableGenerousCitizens(false);
    });
    return chain;
}

void SpireDistrictMapState::SetupWorldToggle(AbstractController& controller) {
    controller.Activated += Bind(this, [this] { SetWorldEnabled(false); });
    controller.Deactivated += Bind(this, [this] { SetWorldEnabled(true); });
}

void SpireDistrictMapState::HandleTimlineClicked() {
    ContentDefines::HandleMoveToContentType(AsGameManager(gameManager), ContentDefines::ContentType::BIBLE_STORY);
}

void SpireDistrictMapState::HandleVideosClicked() {
    GameManager& game = AsGameManager(gameManager);
    game.Profile().LastVideoWatchedDate = Platform::DateTime::Now();
    ContentDefines::HandleMoveToContentType(game, ContentDefines::ContentType::VIDEO);
}

}  // namespace Game
