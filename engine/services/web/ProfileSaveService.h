#pragma once

#include <memory>

#include "engine/services/users/User.h"
#include "platform/core/DateTime.h"
#include "platform/core/Event.h"

namespace Engine {

// Keeps a copy of registered players' records with the web service, for their other devices. One upload at a time: an older record never
// overtakes a newer one, and none takes the place of what another device has won.
class ProfileSaveService : public Platform::Referable {
public:
    static constexpr const char* LEGACY_USERNAME = "LEGACY_USER";
    static constexpr int MIN_SAVE_INTERVAL = 10;  // seconds, for Save

    void SaveNow(const User& user);
    void Save(const User& user);  // unless the last save was a moment ago

    // What another device has won, when that is found while somebody plays: it waits here for their next start, also without a connection.
    static std::filesystem::path WaitingCopy(const UserDescriptor& account) { return account.CacheDirectory() / "Copy.json"; }

    // Called when nothing is under way: at once, or after the uploads, whatever became of them.
    void WhenDone(Platform::Callback<void()> callback);

private:
    struct Upload {
        std::shared_ptr<UserDescriptor> Account;
        Platform::JsonNode Body;
    };
    void Send();
    void Replace(const Upload& upload);

    // Seconds after which the copy is looked at again. Until then no other device can have won much, and the last record of a game, which
    // has no time for two calls, goes out.
    static constexpr double MOMENT = 300;
    int lookedIn = 0;  // session
    double lookedAt = 0;

    Platform::DateTime lastSave;
    bool sending = false;
    std::shared_ptr<Upload> waiting;  // the newest
    std::vector<Platform::Callback<void()>> done;
};

}  // namespace Engine
