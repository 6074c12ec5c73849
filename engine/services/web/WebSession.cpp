#include "engine/services/web/WebSession.h"

#include "platform/net/HttpClient.h"

namespace Engine {

WebSession& WebSession::Get() {
    static WebSession session;
    return session;
}

int WebSession::Begin() {
    current = nullptr;
    Platform::HttpClient::Get().ClearCookies();
    return ++number;
}

void WebSession::Open(int session, std::shared_ptr<UserDescriptor> account) {
    if (session != number) return;
    current = std::move(account);
    Opened.Raise();
}

}  // namespace Engine
