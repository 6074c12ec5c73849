/*
 * Turns a WebCall into the HTTP request to send, and checks whether an address lies below the
 * service's own. A body is chosen in a fixed order: the form, the transaction's raw body, then
 * JSON.
 */
#include "engine/services/web/WebServiceTask.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "engine/services/config/Properties.h"

namespace Engine {

Platform::JsonNode JsonOrNone(const HttpAnswer& response) {
    try {
        return response ? Platform::JsonNode::Parse(response->Bytes) : Platform::JsonNode();
    } catch (const std::exception&) {
        // Text that isn't JSON, such as an error page, counts as no answer in JSON; the caller
        // needs no handler for it.
        return {};
    }
}

std::string WebCall::Complete(const std::string& path) {
    return Properties::Get().WebServiceUrl + path;
}

bool WebCall::LeadsToService(const std::string& url) {
    const bool legible = std::ranges::all_of(url, [](unsigned char letter) { return letter > ' ' && letter < 0x7F; });
    // The slash closes the service's address: without it, a longer host name that begins alike
    // would pass.
    return legible && url.starts_with(Complete("/"));
}

Platform::HttpRequest WebCall::Request() const {
    const std::string verb = boost::describe::enum_to_string(Verb, "Get");
    if (Form) return Platform::HttpRequest::WithForm(verb, Url, *Form);
    // With a transaction, Json is left out even when JsonData is empty.
    const Platform::JsonNode& json = Transaction ? Transaction->JsonData : Json;
    Platform::HttpRequest request{verb, Url, {}, {}};
    if (Transaction && Transaction->PostData)
        request.Body = *Transaction->PostData;
    else if (json)
        request = Platform::HttpRequest::WithJson(verb, Url, json.ToText());
    // Has to come last: WithJson replaces the whole request, and headers added earlier would be
    // lost.
    if (Transaction)
        for (const auto& [name, value] : Transaction->PostHeaders.Members()) request.Headers.emplace_back(name, value.Text());
    return request;
}

}  // namespace Engine
