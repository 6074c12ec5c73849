#pragma once

#include <boost/describe/enum.hpp>
#include <memory>
#include <optional>
#include <string>

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/services/web/WebServiceTransaction.h"
#include "engine/services/web/WebSession.h"
#include "platform/core/JsonNode.h"
#include "platform/net/HttpClient.h"

namespace Engine {

enum class HttpVerb { Get = 0, Post = 1, Put = 2, Delete = 3 };
BOOST_DESCRIBE_ENUM(HttpVerb, Get, Post, Put, Delete)

using HttpAnswer = std::shared_ptr<const Platform::HttpResponse>;

// What a refusal says; none when it says nothing in JSON.
Platform::JsonNode JsonOrNone(const HttpAnswer& response);

// The request of a web task: where to, and with which body.
struct WebCall {
    std::string Url;
    HttpVerb Verb = HttpVerb::Get;
    Platform::JsonNode Json;
    std::optional<Platform::Form> Form;                  // wins over Json
    std::shared_ptr<WebServiceTransaction> Transaction;  // brings a body of its own

    static std::string Complete(const std::string& path);  // below the web service's address
    static bool LeadsToService(const std::string& url);    // also when its path came from strangers: no other machine is asked
    Platform::HttpRequest Request() const;
};

// A call to the game's web service. An answer with an error status, and none at all, is a fault; a derived task reads its result from any
// other answer in HandleResult, and may take it for a fault, too.
//
// Paths come from Endpoints, where the address of the service is not yet part of them.
template <class T>
class WebServiceTask : public AbstractTask<T> {
public:
    explicit WebServiceTask(const std::string& path) : call{WebCall::Complete(path)} {}
    // formatUrl false: `url` is a complete address.
    WebServiceTask(const std::string& url, HttpVerb verb, bool formatUrl = true, Platform::JsonNode json = {})
        : call{formatUrl ? WebCall::Complete(url) : url, verb, std::move(json)} {}
    WebServiceTask(const std::string& url, HttpVerb verb, bool formatUrl, Platform::Form form)
        : call{formatUrl ? WebCall::Complete(url) : url, verb, {}, std::move(form)} {}
    explicit WebServiceTask(std::shared_ptr<WebServiceTransaction> transaction)
        : call{WebCall::Complete(transaction->Endpoint), HttpVerb::Post, {}, {}, transaction} {}

protected:
    void RunTask() override {
        const int session = WebSession::Get().Current();
        Platform::HttpClient::Get().Send(call.Request(), Platform::Bind(this, [this, session](const HttpAnswer& answer) {
                                             constexpr int UNAUTHORISED = 401;
                                             if (answer && answer->Status == UNAUTHORISED) WebSession::Get().Lose(session);
                                             HandleResponse(answer);
                                         }));
    }

    virtual void HandleResult(const HttpAnswer& response) {
        if constexpr (std::is_same_v<T, HttpAnswer>)
            this->NotifyResult(call.Url, response);
        else
            this->NotifyResult(call.Url);
    }
    virtual void HandleFault(const HttpAnswer& response) {  // none: no answer came
        if (!response) return this->NotifyFault("No response", call.Url);
        this->NotifyFault(std::to_string(response->Status) + " " + response->Message + " - " + call.Url, response);
    }

    WebCall call;

private:
    // An answer that nobody can read ends the task like any other fault. The log-in page of somebody's network is none, nor is the way to
    // it: the service has heard nothing.
    void HandleResponse(const HttpAnswer& response) {
        const std::shared_ptr<ITask> keep = this->self;
        const bool page = response && (response->Redirect() || (response->Okay() && response->Bytes.starts_with('<')));
        try {
            if (page) return HandleFault(nullptr);
            response && !response->Error() ? HandleResult(response) : HandleFault(response);
        } catch (const std::exception& fault) {
            if (!this->IsRunning) throw;
            this->NotifyFault(std::string("Task execution failed: ") + fault.what(), response);
        }
    }
};

// Gives the answer's text.
class TextWebServiceTask : public WebServiceTask<std::string> {
public:
    using WebServiceTask::WebServiceTask;

protected:
    void HandleResult(const HttpAnswer& response) override { NotifyResult(call.Url, response->Bytes); }
};

}  // namespace Engine
