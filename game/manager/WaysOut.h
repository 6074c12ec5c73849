#pragma once

#include <memory>
#include <string>

#include "engine/framework/utils/Data.h"

namespace Engine {
class AbstractGameManager;
}

namespace Game {

class AbstractContentItemDefinition;
class GameManager;
class VUVPlaythroughState;

// Where the features lead: they need not know each other for it.
//
// A room opens its doors by registering its state (REGISTER_GAME_STATE) under the name that it has in WaysOut.cpp; what the state is handed
// stands in game/data/EntryArgs.h. Until then the player reads that the place isn't open yet, and stays where they are.
namespace WaysOut {

void ToOlvane(Engine::AbstractGameManager& gameManager);  // the map
// The same for who comes back to the game: if it was closed at the end of a story, the spire gets that story's light first.
void BackToOlvane(GameManager& gameManager);
// While a finished story waits to light the spire, that comes first and leads on to the map. Else the player only looks round there.
void ToSpireDistrict(Engine::AbstractGameManager& gameManager, std::shared_ptr<VUVPlaythroughState> finished = {});
// The tutorial is on its way there: a finished story lights it even if it has done so today.
bool TutorialLeadsToTheSpire(const GameManager& gameManager);

// The state of this name. False when it isn't open yet.
bool To(GameManager& gameManager, const std::string& state, Engine::Data args = {});

}  // namespace WaysOut

namespace ContentDefines {

// To where this kind of content is played, read or made; with an id, to that item. False when the player stays: there is no such kind, or
// its room isn't open yet.
bool HandleMoveToContentType(GameManager& gameManager, const std::string& contentItem, const std::string& contentID = {});
bool HandleMoveToContent(GameManager& gameManager, const AbstractContentItemDefinition& contentItem);

}  // namespace ContentDefines

}  // namespace Game
