/*
 * Loads the trophy models, shares the trophies out among the shelves and gives each shelf a
 * controller that turns it. One DisplayRowArgs per shelf links the steps: CreateTrophyAssets fills
 * its list, then the shelf's controller places what is in it. Zoom events of the trophies switch
 * the background and, for those made of parts, the count of parts.
 */
#include "game/home/trophies/TrophyDisplayController.h"

#include "engine/services/config/Properties.h"
#include "game/data/definitions/GameDefines.h"
#include "game/data/definitions/TrophyType.h"
#include "game/data/profile/VornProfile.h"
#include "game/home/trophies/TrophyUnlockManager.h"
#include "game/manager/GameManager.h"
#include "platform/scene/SceneFile.h"

namespace Game {

using ContentDefines::TrophyType;

namespace {

// Used for loading and for fetching alike, so both ask for the same asset. The prefab must bear
// the enumerator's name.
Engine::AssetID ModelOf(TrophyType type) {
    return GameDefines::Root_Trophy_Prefab_Path + std::string(NameOf(type));
}

}  // namespace

std::shared_ptr<Engine::TaskChain> TrophyDisplayController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    std::vector<Engine::AssetID> models;
    // Covers each value below Count, whether or not the trophy will be shown, since the choice is
    // made only at activation.
    for (int type = 0; type < static_cast<int>(TrophyType::Count); ++type) models.push_back(ModelOf(static_cast<TrophyType>(type)));
    chain->Add(CreateLoadAssetsTask(std::move(models)));
    return chain;
}

std::shared_ptr<Engine::TaskChain> TrophyDisplayController::GetActivationTasks(Engine::Data activationData) {
    trophyRoomBridge = &activationData.As<TrophyRoomBridge>();
    HideObjectZoomBackground();
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    std::vector<std::shared_ptr<DisplayRowArgs>> rows;
    for (const auto& origin : trophyRoomBridge->layerOriginTransforms) {
        rows.push_back(std::make_shared<DisplayRowArgs>());
        rows.back()->DisplayParent = origin;
        rows.back()->TrophyCamera = trophyRoomBridge->TrophyCamera;
    }
    // Must stand before the shelves' own tasks, which place what this one has created. The lambda
    // copies the pointers, not the arguments, so both work on the same lists.
    chain->AddFunctionCallTask([this, rows] { CreateTrophyAssets(rows); });
    for (const auto& row : rows) {
        displayRowControllers.push_back(&CreateController<DisplayRowController>());
        chain->Add(displayRowControllers.back()->GetActivationTasks(row));
    }
    return chain;
}

// The first shelf is filled before the second one begins.
void TrophyDisplayController::CreateTrophyAssets(const std::vector<std::shared_ptr<DisplayRowArgs>>& rows) {
    const int known = AsGameManager(gameManager).Profile().TrophyData.GetTrophiesCount();
    std::vector<TrophyType> types;
    // The profile's count limits the values tried from 0 upward, and Count limits it in turn, so a
    // larger number in the profile can't lead past the last type.
    for (int i = 0; i < std::min(known, static_cast<int>(TrophyType::Count)); ++i)
        if (CanBeWon(static_cast<TrophyType>(i))) types.push_back(static_cast<TrophyType>(i));
    // Rounds up: 10 trophies on 3 shelves give (10 + 2) / 3 = 4, so the shelves get 4, 4 and 2.
    // Without trophies it is 0, but the loop that divides by it doesn't run.
    const std::size_t perShelf = (types.size() + rows.size() - 1) / rows.size();
    // A null result is added as well, and the shelf's controller leaves a gap for it.
    for (std::size_t i = 0; i < types.size(); ++i) rows[i / perShelf]->TrophyObjects.push_back(CreateTrophyAsset(types[i]));
}

// The lamp is for an account of one's own.
bool TrophyDisplayController::CanBeWon(TrophyType type) const {
    // Types other than the lamp pass at once. Without the web service the lamp is shown only if it
    // has already been unlocked.
    if (type != TrophyType::ClayLamp || Engine::Properties::Get().HasWebService()) return true;
    const TrophyInfo* lamp = AsGameManager(gameManager).TrophyManager->GetTrophyInformation(type);
    return lamp && lamp->TrophyUnlocked;
}

// None when the player's list lacks it: its place stays empty.
TrophyObject* TrophyDisplayController::CreateTrophyAsset(TrophyType type) {
    GameManager& game = AsGameManager(gameManager);
    const TrophyInfo* info = game.TrophyManager->GetTrophyInformation(type);
    if (!info) return nullptr;
    auto* trophy = GetLoadedObject<Platform::Template>(ModelOf(type))->Instantiate().Get<TrophyObject>();
    // Setup comes before the trophy joins the list from which ProcessInput passes touches on.
    trophy->Setup(type, *info);
    trophies.push_back(trophy);

    trophy->OnZoomIn += Platform::Bind<&TrophyDisplayController::ShowObjectZoomBackground>(this);
    trophy->OnZoomOut += Platform::Bind<&TrophyDisplayController::HideObjectZoomBackground>(this);
    // Only some models carry this component; their count of parts then appears and goes with the
    // same zoom events as the background.
    if (auto* parts = trophy->Owner().Get<MultiPartTrophyObject>()) {
        parts->UpdateDisplay(game.Profile().TrophyData.GetTrophyPartsCollected(info->TrophyID));
        trophy->OnZoomIn += Platform::Bind<&MultiPartTrophyObject::ShowPartsCount>(parts);
        trophy->OnZoomOut += Platform::Bind<&MultiPartTrophyObject::HidePartsCount>(parts);
    }
    return trophy;
}

void TrophyDisplayController::AllowDisplayInput(bool state) {
    // Reaches the shelves only; the trophies' own rotators still get their input through
    // ProcessInput.
    for (const auto& row : displayRowControllers) row->AllowUserInput(state);
}

void TrophyDisplayController::ProcessInput(Engine::InputState& input) {
    AbstractController::ProcessInput(input);
    for (const auto& trophy : trophies)
        if (trophy) trophy->Rotator().ProcessInput(input, *trophyRoomBridge->TrophyCamera->CameraComponent);
}

}  // namespace Game
