#include "game/map/OlvaneMapState.h"

#include "engine/framework/tasks/LoadSceneTask.h"
#include "engine/framework/tasks/TimeLimitTask.h"
#include "engine/services/assets/UnloadUnusedAssetsTask.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioTasks.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/TransactionProcessor.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/tasks/RecruitTasks.h"
#include "game/hud/OlvaneHudController.h"
#include "game/manager/GameManager.h"
#include "game/map/OlvaneMapCanvasController.h"

namespace Game {

REGISTER_GAME_STATE(OlvaneMapState)

std::shared_ptr<Engine::TaskChain> OlvaneMapState::GetInitialisationTasks(Engine::Data initData) {
    constexpr bool NEEDED = false;  // the city opens without it
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    if (Engine::WebConnectivityUtility::Instance().IsOnline) chain->Add(AskForAwards());
    chain->Add(CreateLoadAssetsTask({Engine::AudioDefines::Music::OlvaneTheme}), NEEDED);
    chain->AddTaskDelegate(
        [this] {
            const auto theme = GetLoadedObject<Platform::SoundClip>(Engine::AudioDefines::Music::OlvaneTheme);
            return std::make_shared<Engine::PlayLoopingAudioTask>(theme, Engine::AudioChannelType::Music);
        },
        NEEDED);
    chain->Add(std::make_shared<Engine::LoadSceneTask>(ContentDefines::SceneNames::OLVANE_MAP));
    mapCanvas = &CreateController<OlvaneMapCanvasController>();
    chain->Add(mapCanvas->GetInitialisationTasks());
    hud = &CreateController<OlvaneHudController>();
    chain->Add(hud->GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> OlvaneMapState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(mapCanvas->GetActivationTasks());
    chain->Add(hud->GetActivationTasks());
    chain->AddFunctionCallTask([this] {
        hud->OnContentNavigation += Platform::Bind<&OlvaneMapCanvasController::OnZoomContent>(mapCanvas.Get());
        CheckFireBugs();
    });
    return chain;
}

void OlvaneMapState::ReleaseLeftovers() {
    std::make_shared<Engine::UnloadUnusedAssetsTask>()->Execute();
}

// --- What friends who were brought along have earned the player ---

// Without an answer it comes at a later visit.
Engine::TaskPointer OlvaneMapState::AskForAwards() {
    constexpr float LONGEST_WAIT = 5;  // seconds
    const auto awards = std::make_shared<GetOutfitUserTask>();
    awards->OnResult += Platform::Bind<&OlvaneMapState::HandleAwards>(this);
    return std::make_shared<Engine::TimeLimitTask>(awards, LONGEST_WAIT);
}

void OlvaneMapState::HandleAwards(const OutfitInformation& awarded) {
    for (const std::string& outfit : awarded.awardedOutfits) gameManager.UpdateRewards(outfit);
    AddRewardCaches(awarded.amountRewardCaches);
}

// The caches are the player's at once. The service is told of each in the player's own queue, and counts those that still wait there.
void OlvaneMapState::AddRewardCaches(int amountCaches) {
    GameManager& game = AsGameManager(gameManager);
    Engine::VornWebServiceTransactionProcessor& calls = *game.WebServiceTransactionProcessor;
    const std::string& consume = Engine::Properties::Get().Endpoints.ConsumeReward;
    amountCaches -= std::ranges::count(calls.Queue->TransactionQueue, consume, &Engine::WebServiceTransaction::Identifier);
    if (amountCaches < 1) return;
    for (int i = 0; i < amountCaches; ++i) game.Profile().RankData.AddRewardCache();
    game.Save();  // before the service forgets them
    for (int i = 0; i < amountCaches; ++i) calls.ProcessTransaction(std::make_shared<Engine::WebServiceTransaction>(consume, consume));
}

// A finished story wakes them.
void OlvaneMapState::CheckFireBugs() {
    VornProfile& profile = AsGameManager(gameManager).Profile();
    if (std::exchange(profile.ShowSpireFireBugs, false)) profile.QuestData.ActivateFirebugs(true);
}

}  // namespace Game
