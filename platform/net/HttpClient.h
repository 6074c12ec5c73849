#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "platform/core/Event.h"
#include "platform/core/Single.h"
#include "platform/net/HttpRequest.h"
#include "platform/net/HttpResponse.h"

namespace Platform {

// Sends requests and keeps the cookies that answers set, for this run of the game.
class HttpClient : public Single<HttpClient> {
public:
    using Completion = Callback<void(std::shared_ptr<const HttpResponse>)>;

    virtual ~HttpClient() = default;

    // Answers in place of a machine for addresses that name none, such as "/films?after=0". None: nobody does.
    std::function<std::optional<std::string>(const std::string& address)> AnswerHere;

    // `done` is called in the first phase of a later frame; with none when no answer came: no network, an address that is none, a time-out,
    // an answer that broke off. Redirects are answers like others. Once the owner of `done` is gone, only the call is dropped: the
    // request may have done its work. The request takes the cookies of this moment.
    virtual void Send(HttpRequest request, Completion done) = 0;

    // Before another player signs in. What answers under way still set is dropped, too.
    virtual void ClearCookies() = 0;
};

}  // namespace Platform
