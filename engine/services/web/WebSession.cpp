/*
 * Numbers the sessions, so that a late answer can be told from a current one. Begin counts up and
 * forgets cookies and player; Open and Lose ignore any number but the latest.
 */
#include "engine/services/web/WebSession.h"

#include "engine/services/web/WebConnectivityUtility.h"
#include "platform/net/HttpClient.h"
#include "platform/scene/Loop.h"

namespace Engine {

WebSession& WebSession::Get() {
    static WebSession session;
    return session;
}

void WebSession::Want() {
    // As begun starts at -PAUSE, even a call at time 0 passes: 0 + 60 >= 60.
    if (WebConnectivityUtility::Instance().IsOnline && Platform::Time::Real() - begun >= PAUSE) Wanted.Raise();
}

int WebSession::Begin() {
    begun = Platform::Time::Real();
    current = nullptr;
    Platform::HttpClient::Get().ClearCookies();
    return ++number;
}

void WebSession::Open(int session, std::shared_ptr<UserDescriptor> account) {
    if (session != number) return;
    if (refused == account) refused = nullptr;
    current = std::move(account);
    Opened.Raise();
}

void WebSession::Lose(int session) {
    // Several calls may be refused in one session: the first clears current, the others stop here.
    if (session != number || !current) return;
    current = nullptr;
    Want();
}

}  // namespace Engine
