/*
 * Ends at once without a player, with a session that is already theirs or without a connection;
 * otherwise it asks for a sign-in and ends when Opened is raised.
 */
#include "engine/services/web/WaitForSessionTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/web/WebConnectivityUtility.h"
#include "engine/services/web/WebSession.h"

namespace Engine {

void WaitForSessionTask::RunTask() {
    WebSession& session = WebSession::Get();
    const auto player = GameManager().User;
    if (!player || session.IsOpenFor(*player->Descriptor) || !WebConnectivityUtility::Instance().IsOnline) return NotifyResult();
    session.Opened += Platform::Bind(this, [this] {
        // Opened may be raised again later, and a task that has ended must not report a second
        // result.
        if (IsRunning) NotifyResult();
    });
    session.Want();
}

}  // namespace Engine
