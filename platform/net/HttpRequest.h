#pragma once

#include <string>

#include "platform/net/Form.h"
#include "platform/net/HttpHeaders.h"

namespace Platform {

struct HttpRequest {
    std::string Verb;  // "Get", "Post", "Put" or "Delete"
    std::string Url;   // http or https
    HttpHeaders Headers;
    std::string Body;
    bool Cookies = true;  // sends those that match, and keeps those that the answer sets

    static HttpRequest WithJson(std::string verb, std::string url, std::string json) {
        return {std::move(verb), std::move(url), {{"Content-Type", "application/json"}}, std::move(json)};
    }
    static HttpRequest WithForm(std::string verb, std::string url, const Form& form) {
        return {std::move(verb), std::move(url), form.Headers(), form.Body()};
    }
};

}  // namespace Platform
