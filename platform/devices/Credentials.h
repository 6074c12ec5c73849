#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>

#include "platform/core/Single.h"

namespace Platform {

struct CredentialSettings {
    bool Keyring = false;        // the system's own store of secrets; the file takes what that one can't
    std::filesystem::path File;  // read and written by its owner only; empty: kept for this run
};

// The players' credentials, one text for each account id. Nowhere else are they written down: guests sign in with passwords that only
// this store knows.
class Credentials : public Single<Credentials> {
public:
    explicit Credentials(CredentialSettings settings = {}) : settings(std::move(settings)) {}
    virtual ~Credentials() = default;

    virtual void Store(int accountId, const std::string& credential);
    virtual std::optional<std::string> Read(int accountId) const;  // "" when there is none; none when it can't be read just now
    virtual void Delete(int accountId);
    void Move(int fromAccountId, int toAccountId);

private:
    std::map<int, std::string>& Filed() const;  // throws std::system_error while the file can't be read: it is not to be replaced
    void Save() const;

    CredentialSettings settings;
    mutable std::optional<std::map<int, std::string>> filed;  // what the keyring did not take; newer than what that holds
};

}  // namespace Platform
