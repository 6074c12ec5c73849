#include "services/web/WebSession.h"

#include "net/HttpClient.h"

namespace Engine {

WebSession& WebSession::Get() {
    static WebSession session;
    return session;
}

void WebSession::Begin() {
    current = nullptr;
    Platform::HttpClient::Get().ClearCookies();
}

void WebSession::Open(std::shared_ptr<UserDescriptor> account) { current = std::move(account); }

}  // namespace Engine
