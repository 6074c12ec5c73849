/*
 * Holds the two steps of signing in. CreateUserTask makes a user from an avatar, saves it and
 * hands it on as its result, without making it current. LoadUserTask makes a given user current
 * and then runs a chain that readies the profile, reporting success or a fault when the chain
 * ends.
 */
#include "shell/SignInTasks.h"

#include <algorithm>

#include "data/tasks/ContentTasks.h"
#include "framework/tasks/TaskChain.h"
#include "services/commerce/CommerceManager.h"
#include "shell/GameManager.h"

namespace Game {
namespace {

// The search is for "female" because "male" is part of that word too. Letter case is ignored, and
// an ID without the word gives "m".
bool IsFemale(std::string characterID) {
    std::transform(characterID.begin(), characterID.end(), characterID.begin(), [](unsigned char c) { return std::tolower(c); });
    return characterID.find("female") != std::string::npos;
}

// They are made anew, as the stories are now.
void RemoveUnplayed(VUVData& stories) {
    // The loop walks a copy, since removing entries from the collection being walked could break
    // the iteration.
    const VUVData saved = stories;
    for (const auto& [id, state] : saved.BPMs)
        if (state->PlayedCount == 0) stories.BPMs.Remove(id);
}

}  // namespace

void CreateUserTask::RunTask() {
    Game::GameManager& manager = Game::GameManager::Current();
    const auto descriptor = manager.UserList->CreateNewUserDescriptor();
    const auto user = manager.CreateUser(descriptor);
    user->Clothes.SetBaseAvatar(avatarSelection.CharacterID);
    descriptor->SetGender(IsFemale(avatarSelection.CharacterID) ? "f" : "m");
    manager.UserList->AddUser(descriptor);
    user->Clothes.ChangeClothes("body", avatarSelection.Body);
    user->Clothes.ChangeClothes("clothes", avatarSelection.Clothes);
    user->Clothes.ChangeClothes("head", avatarSelection.Head);
    user->Clothes.ChangeClothes("hair", avatarSelection.Hair);
    user->Save();
    manager.UserList->Save();
    NotifyResult("User Created.", user);
}

void LoadUserTask::RunTask() {
    // This comes before PrepareProfile, which asks the manager for its profile as it builds the
    // chain.
    GameManager().SetCurrentUser(user);
    PrepareProfile()->Execute(
        Platform::Bind(this, [this] { NotifyResult("User Loaded."); }),
        Platform::Bind(this, [this](const Engine::Data& data) { NotifyFault("User could not be logged in.", data); }));
}

Engine::TaskPointer LoadUserTask::PrepareProfile() const {
    auto chain = std::make_shared<Engine::TaskChain>();
    Game::GameManager& manager = Game::GameManager::Current();
    VornProfile& profile = manager.Profile();
    chain->Add(std::make_shared<AddDefaultContentTask>());
    chain->AddFunctionCallTask([this, &manager] { user->Inventory.LinkToProducts(*manager.CommerceManager); }, true, 0,
                               "LinkCommerceToInventory");
    // Unplayed entries go before the next step populates the profile from the definitions; in the
    // other order, fresh entries with a count of 0 would be removed again.
    chain->AddFunctionCallTask([&profile] { RemoveUnplayed(profile.VUVData); });
    chain->AddFunctionCallTask([&manager, &profile] { profile.VUVData.PopulateProfile(*manager.GameDefinitions); }, true, 0,
                               "PopulateProfileWithBPMs");
    chain->AddFunctionCallTask(
        [&manager, &profile] { profile.RankData.OnLevelUp += Platform::Bind<&Game::GameManager::RankUp>(&manager); });
    return chain;
}

}  // namespace Game
