/*
 * Stores, reads and deletes one secret for each pair of place and account through libsecret. The
 * calls are synchronous: they block until the service has answered. An entry is found again by its
 * attributes, so all three functions must pass the same pair.
 */
#include "platform/devices/Keyring.h"

#include <libsecret/secret.h>

#include "platform/core/Log.h"

namespace Platform::Keyring {
namespace {

// Names and types here must match the pairs passed to the calls below, each list of which ends
// with a null pointer. Entries stored under other attribute names would no longer be found.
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
    static bool isDeclined = false;  // who doesn't open a locked keyring isn't asked again
    GError* fault = nullptr;
    const auto how = static_cast<SecretSearchFlags>(SECRET_SEARCH_LOAD_SECRETS | (isDeclined ? 0 : SECRET_SEARCH_UNLOCK));
    GList* found = secret_password_search_sync(&SCHEMA, how, nullptr, &fault, "place", place.c_str(), "account", accountId, nullptr);
    // Has to be asked before Worked, which frees the error.
    const bool isBusy = g_error_matches(fault, G_IO_ERROR, G_IO_ERROR_TIMED_OUT);
    // After a time-out the answer is none, so that the caller doesn't take the credential for
    // missing. Other failures and an empty result count as no credential.
    if (!Worked(fault) || !found) return isBusy ? std::nullopt : std::optional("");

    SecretValue* value = secret_retrievable_retrieve_secret_sync(SECRET_RETRIEVABLE(found->data), nullptr, nullptr);
    // The value holds a reference of its own, so the list and its items can go before it is read.
    g_list_free_full(found, g_object_unref);
    // An item that yields no secret counts as locked. Later reads then leave out the unlock flag,
    // until one yields a secret and sets this back.
    isDeclined = !value;
    if (!value) return std::nullopt;
    const std::string credential = secret_value_get_text(value);
    secret_value_unref(value);
    return credential;
}

bool Delete(const std::string& place, int accountId) {
    GError* fault = nullptr;
    secret_password_clear_sync(&SCHEMA, nullptr, &fault, "place", place.c_str(), "account", accountId, nullptr);
    // Finding nothing to delete sets no error, so that counts as worked too.
    return Worked(fault);
}

}  // namespace Platform::Keyring
