#pragma once

#include <filesystem>
#include <set>

#include "platform/core/JsonNode.h"

// The files of the players in the data folder, each under the player's id: the record, the one before it, pictures and recordings.
namespace Engine::PlayerFiles {

// Before a record is replaced: it is kept beside, for the day when the new one can't be read. Whose record is saved has not left.
void KeepEarlier(const std::filesystem::path& file);

// Missing, empty or damaged: an empty node. Throws std::system_error when the disk can't be read, which says nothing about the file.
Platform::JsonNode Read(const std::filesystem::path& file);

// Puts the earlier record back where the newer one is missing, empty or damaged. A damaged one stays beside with the ending ".damaged".
// Throws as Read does.
void Mend(const std::filesystem::path& file);

void Remove(int userID);
std::set<int, std::greater<>> Owners();  // whose files there are; who came first is first

// Before the list is saved without a player who was deleted, or who goes on under another id. Nobody else's files are ever removed: whom
// the list doesn't name is missing in an older one.
void MarkDeleted(int userID);
void MarkMoved(int userID, int newID);
// At a start, when the game broke off after that: ends it. True when this player has left; of a new id that was never finished nothing
// stays.
bool FinishLeaving(int userID);

}  // namespace Engine::PlayerFiles
