/*
 * Asks the profile which part of the trophy this place gives next, shows only that one, and
 * unlocks it when the player enters the sensor. The trophy's enum name is its key in the profile.
 */
#include "game/level/pickups/TrophyPickup.h"

#include <boost/describe/enum_to_string.hpp>

#include "game/data/profile/VornProfile.h"
#include "game/level/sensors/StaticSensor.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(TrophyPickup)

static std::string NameOf(TrophyData::MultiPartTrophyIds id) {
    return boost::describe::enum_to_string(id, "");
}

void TrophyPickup::OnStart() {
    const Object* game = Scenes::Get().Find("Gamemanager");
    if (!game) return;  // a level by itself has no profile
    trophyData = &game->Get<GameManager>()->Profile().TrophyData;
    sensor->OnPlayerEnterEvent += Bind<&TrophyPickup::OnPlayerEnter>(this);
    const int partNum = trophyData->GetNextTrophyPartForVUV(NameOf(trophyId), trophyInstanceId);
    // Parts count from 1, so number 2 shows parts[1].
    for (int i = 0; i < static_cast<int>(parts.size()); ++i) parts[i]->SetActive(i + 1 == partNum);
    // A number below 0 or beyond the list leaves nothing to give here.
    if (partNum < 0 || partNum > static_cast<int>(parts.size())) Owner().Destroy();
}

void TrophyPickup::OnPlayerEnter() {
    // Entering again must not unlock another part.
    if (std::exchange(triggered, true)) return;
    trophyData->UnlockMultiPartTrophy(NameOf(trophyId), trophyInstanceId);
}

}  // namespace Game
