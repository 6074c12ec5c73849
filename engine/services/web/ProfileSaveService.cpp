/*
 * Uploads the records of registered players, one at a time. SaveNow puts a snapshot into
 * `waiting`, and Send takes it from there, looks at the service's copy where needed and lets
 * Replace overwrite it. Each finished step leads back to Send, which goes on until nothing is
 * waiting and then calls those who asked through WhenDone.
 */
#include "engine/services/web/ProfileSaveService.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/config/Properties.h"
#include "engine/services/web/WebServiceTask.h"
#include "engine/services/web/WebSession.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/scene/Loop.h"

using Platform::DateTime;

namespace Engine {
namespace {

std::optional<DateTime> TimeOf(const Platform::JsonNode& copy) {
    return DateTime::Parse(copy["data"]["TimestampString"].Text());
}

// The player has played on another device meanwhile. Both records stay until the player is next chosen here, and SyncUserTask joins them.
bool HasNews(const HttpAnswer& copy, const UserDescriptor& account) {
    // A copy without a readable time counts as no news and is overwritten.
    const auto time = TimeOf(JsonOrNone(copy));
    return time && *time > account.CopyTime;
}

}  // namespace

void ProfileSaveService::SaveNow(const User& user) {
    if (user.Username().find(LEGACY_USERNAME) != std::string::npos) return;
    // Set before the session is checked, so an attempt without one also holds Save back for 10
    // seconds.
    lastSave = Platform::DateTime::Now();
    if (!WebSession::Get().IsOpenFor(*user.Descriptor)) return WebSession::Get().Want();
    if (!user.IsRegisteredUser()) return;
    // Takes the place of a record that hasn't gone out yet: of three saves during one upload, only
    // the last is sent.
    waiting = std::make_shared<Upload>(Upload{user.Descriptor, Platform::JsonNode::Object({{"data", user.ToJson()}})});
    if (!sending) Send();
}

void ProfileSaveService::Save(const User& user) {
    if (Platform::DateTime::Now() - lastSave >= MIN_SAVE_INTERVAL) SaveNow(user);
}

void ProfileSaveService::Send() {
    const std::shared_ptr<Upload> upload = std::exchange(waiting, nullptr);
    if (!upload || !WebSession::Get().IsOpenFor(*upload->Account)) {
        sending = false;
        // Emptied before the calls, and `sending` is false by now: a callback that asks WhenDone
        // again is called at once and doesn't change the vector under the loop.
        for (const auto& callback : std::exchange(done, {})) callback();
        return;
    }
    sending = true;
    // Replace renews the time: after an upload at second 1000, one at 1200 goes out without a
    // look, and so does the next until 1500.
    if (lookedIn == WebSession::Get().Current() && Platform::Time::Real() - lookedAt < MOMENT) return Replace(*upload);
    const auto looked = Platform::Bind(this, [this, upload](const HttpAnswer& copy) {
        // Another player may have signed in while the answer was on its way.
        if (!WebSession::Get().IsOpenFor(*upload->Account)) return Send();
        if (!HasNews(copy, *upload->Account)) return Replace(*upload);
        Platform::Guard("another device's record", [&] { Platform::Files::Write(WaitingCopy(*upload->Account), copy->Bytes); });
        Send();
    });
    const auto next = Platform::Bind<&ProfileSaveService::Send>(this);
    std::make_shared<WebServiceTask<HttpAnswer>>(Properties::Get().Endpoints.Profile)->Execute(looked, next, next);
}

void ProfileSaveService::Replace(const Upload& upload) {
    lookedIn = WebSession::Get().Current();
    lookedAt = Platform::Time::Real();
    // HasNews wants a later time than this one, so our own copy isn't taken for another device's.
    if (const auto time = TimeOf(upload.Body)) upload.Account->CopyTime = *time;
    // The list tells it to the next start, when the player's file was saved before: this copy would else look like another device's.
    Platform::Guard("what was sent", [] { AbstractGameManager::Current().UserList->Save(); });
    const auto next = Platform::Bind<&ProfileSaveService::Send>(this);
    std::make_shared<WebServiceTask<HttpAnswer>>(Properties::Get().Endpoints.Profile, HttpVerb::Put, true, upload.Body)
        ->Execute(next, next);
}

void ProfileSaveService::WhenDone(Platform::Callback<void()> callback) {
    if (!sending) return callback();
    done.push_back(std::move(callback));
}

}  // namespace Engine
