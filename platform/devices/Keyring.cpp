#include "platform/devices/Keyring.h"

#include <libsecret/secret.h>

#include <memory>

#include "platform/core/Log.h"

namespace Platform::Keyring {
namespace {

const SecretSchema SCHEMA = {"game.Account",
                             SECRET_SCHEMA_NONE,
                             {{"place", SECRET_SCHEMA_ATTRIBUTE_STRING}, {"account", SECRET_SCHEMA_ATTRIBUTE_INTEGER}, {nullptr, {}}},
                             0,
                             nullptr,
                             nullptr,
                             nullptr,
                             nullptr,
                             nullptr,
                             nullptr,
                             nullptr};

// False when the call failed.
bool Worked(GError* fault) {
    if (!fault) return true;
    Log::Information(std::string("No keyring: ") + fault->message);
    g_error_free(fault);
    return false;
}

}  // namespace

bool Store(const std::string& place, int accountId, const std::string& credential) {
    GError* fault = nullptr;
    const std::string label = "Game account " + std::to_string(accountId);
    secret_password_store_sync(&SCHEMA, SECRET_COLLECTION_DEFAULT, label.c_str(), credential.c_str(), nullptr, &fault, "place",
                               place.c_str(), "account", accountId, nullptr);
    return Worked(fault);
}

std::optional<std::string> Read(const std::string& place, int accountId) {
    GError* fault = nullptr;
    const std::unique_ptr<gchar, void (*)(gchar*)> credential(
        secret_password_lookup_sync(&SCHEMA, nullptr, &fault, "place", place.c_str(), "account", accountId, nullptr), secret_password_free);
    if (!Worked(fault) || !credential) return std::nullopt;
    return credential.get();
}

bool Delete(const std::string& place, int accountId) {
    GError* fault = nullptr;
    secret_password_clear_sync(&SCHEMA, nullptr, &fault, "place", place.c_str(), "account", accountId, nullptr);
    return Worked(fault);
}

}  // namespace Platform::Keyring
