#pragma once

#include <optional>
#include <string>

// The system's secret service. Each call says whether it worked; there may be no such service.
namespace Platform::Keyring {

// `place` tells installations on one machine apart.
bool Store(const std::string& place, int accountId, const std::string& credential);
std::optional<std::string> Read(const std::string& place, int accountId);
bool Delete(const std::string& place, int accountId);

}  // namespace Platform::Keyring
