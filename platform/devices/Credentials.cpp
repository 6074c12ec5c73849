/*
 * Keeps one credential for each account id, in the system's keyring if the settings ask for it and
 * it accepts, else in a JSON file. The file is read once, on first need, and then held as a map,
 * which Save writes out whole after a change. Read looks in the map before the keyring, so an
 * entry there hides the keyring's.
 */
#include "platform/devices/Credentials.h"

#include <nlohmann/json.hpp>

#include "platform/core/Files.h"
#include "platform/core/Json.h"
#include "platform/core/Log.h"
#include "platform/devices/Keyring.h"

namespace Platform {
namespace {

std::map<int, std::string> ReadFile(const std::filesystem::path& file) try {
    if (!std::filesystem::exists(file)) return {};
    std::map<int, std::string> credentials;
    const Json all = Json::parse(Files::Read(file));
    for (const auto& [id, credential] : all.items()) credentials[std::stoi(id)] = credential.get<std::string>();
    return credentials;
} catch (const std::system_error&) {
    // The file may be intact and only out of reach for now, so it is neither renamed nor taken as
    // empty.
    throw;
} catch (const std::exception&) {  // its text could quote a secret
    Log::Error("The credentials in " + file.string() + " are damaged");
    // Moves the damaged file aside, so that the next Save doesn't overwrite it.
    std::filesystem::rename(file, file.string() + ".damaged");
    return {};
}

}  // namespace

std::map<int, std::string>& Credentials::Filed() const {
    // If reading throws, filed stays unset and the next call tries again.
    if (!filed) filed = ReadFile(settings.File);
    return *filed;
}

void Credentials::Store(int accountId, const std::string& credential) {
    if (settings.Keyring && Keyring::Store(settings.File, accountId, credential)) {
        // An older entry in the map would hide the credential that the keyring has just taken.
        if (Filed().erase(accountId)) Save();
        return;
    }
    Filed()[accountId] = credential;
    Save();
}

std::optional<std::string> Credentials::Read(int accountId) const try {
    if (const auto found = Filed().find(accountId); found != Filed().end()) return found->second;
    return settings.Keyring ? Keyring::Read(settings.File, accountId) : "";
} catch (const std::system_error& fault) {
    Log::Error(std::string("The credentials can't be read: ") + fault.what());
    return std::nullopt;
}

void Credentials::Delete(int accountId) {
    if (settings.Keyring) Keyring::Delete(settings.File, accountId);
    if (Filed().erase(accountId)) Save();
}

void Credentials::Move(int fromAccountId, int toAccountId) {
    const std::string credential = Read(fromAccountId).value_or("");
    // No credential and one that can't be read both end here, before anything is overwritten or
    // deleted.
    if (credential.empty() || fromAccountId == toAccountId) return;
    // Stores before deleting: if this throws, the credential is still there under the old id.
    Store(toAccountId, credential);
    Delete(fromAccountId);
}

void Credentials::Save() const {
    if (settings.File.empty()) return;
    Json all = Json::object();
    // The callers have gone through Filed first, so the map exists.
    for (const auto& [id, credential] : *filed) all[std::to_string(id)] = credential;
    std::filesystem::create_directories(settings.File.parent_path());
    Files::Write(settings.File, all.dump());
}

}  // namespace Platform
