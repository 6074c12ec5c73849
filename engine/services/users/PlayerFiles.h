#pragma once

#include <filesystem>
#include <set>

#include "platform/core/JsonNode.h"

// The files of the players in the data folder, each under the player's id: the record, the one before it, pictures and recordings.
namespace Engine::PlayerFiles {

// Before a record is replaced: it is kept beside, for the day when the new one can't be read. Whose record is saved has not left.
void KeepEarlier(const std::filesystem::path& file);

// Of a damaged record what comes before the damage; none when it is missing or empty. Throws std::system_error when the disk can't be read,
// which says nothing about the file.
Platform::JsonNode Read(const std::filesystem::path& file);
Platform::JsonNode ReadEarlier(const std::filesystem::path& file);  // the record before this one; none unless it is whole

// A copy beside it with the ending ".damaged", for whoever can still mend it. One that holds more stays.
void KeepDamaged(const std::filesystem::path& file);

// Puts the earlier record back where the newer one is missing, empty or damaged, and keeps the damaged one. False when neither is whole:
// then the one that holds more is there. Throws as Read does.
bool Mend(const std::filesystem::path& file);

void Remove(int userID);
void RemoveMoved(int userID, int newID);  // what could still be mended stays, with the new id
std::set<int, std::greater<>> Owners();   // whose files there are; who came first is first

// Before the list is saved without a player who was deleted, or who goes on under another id. Nobody else's files are ever removed: whom
// the list doesn't name is missing in an older one.
void MarkDeleted(int userID);
void MarkMoved(int userID, int newID);
// At a start, when the game broke off after that: ends it. True when this player has left; of a new id that was never finished nothing
// stays.
bool FinishLeaving(int userID);

}  // namespace Engine::PlayerFiles
