/*
 * Sends the calls that still wait and ends once the processor rests, or at once if nothing is
 * under way.
 */
#include "engine/services/web/SendWaitingCallsTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/web/TransactionProcessor.h"
#include "engine/services/web/WebConnectivityUtility.h"

namespace Engine {

void SendWaitingCallsTask::RunTask() {
    VornWebServiceTransactionProcessor& calls = *GameManager().WebServiceTransactionProcessor;
    if (WebConnectivityUtility::Instance().IsOnline) calls.SendNext();
    if (!calls.IsSending()) return NotifyResult();
    calls.Rested += Platform::Bind(this, [this] {
        // Rested may be raised again after the task has ended.
        if (IsRunning) NotifyResult();
    });
}

}  // namespace Engine
