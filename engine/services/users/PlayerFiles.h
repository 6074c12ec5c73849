#pragma once

#include <filesystem>
#include <set>

// The files of the players in the data folder, each under the player's id: the record, the one before it, pictures and recordings.
namespace Engine::PlayerFiles {

// Before a record is replaced: it is kept beside, for the day when the new one can't be read.
void KeepEarlier(const std::filesystem::path& file);

// Puts the earlier record back where the newer one is missing, empty or damaged. A damaged one stays beside with the ending ".damaged".
void Mend(const std::filesystem::path& file);

void Remove(int userID);
std::set<int, std::greater<>> Owners();  // whose files there are; who came first is first

}  // namespace Engine::PlayerFiles
