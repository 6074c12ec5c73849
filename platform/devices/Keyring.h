#pragma once

#include <optional>
#include <string>

// The system's secret service. There may be none. What changes it says whether that worked.
namespace Platform::Keyring {

// `place` tells installations on one machine apart.
bool Store(const std::string& place, int accountId, const std::string& credential);
std::optional<std::string> Read(const std::string& place, int accountId);  // "" when there is none; none while it is locked away
bool Delete(const std::string& place, int accountId);

}  // namespace Platform::Keyring
