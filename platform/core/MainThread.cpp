/*
 * Queues work from other threads for the game's thread and counts what is still under way. One
 * mutex guards the queue and both counts; BeginWork and EndWork must come in pairs, or
 * WaitForLocalWork won't return.
 */
#include "platform/core/MainThread.h"

#include "platform/core/Guard.h"

namespace Platform {

void MainThread::Post(std::function<void()> work) {
    std::lock_guard lock(mutex);
    posted.push_back(std::move(work));
}

void MainThread::RunPosted() {
    std::vector<std::function<void()>> work;
    {
        std::lock_guard lock(mutex);
        work.swap(posted);
    }
    // Runs without the lock, so work may post again; that waits for the next call.
    for (const auto& one : work) Guard("a posted completion", one);
}

void MainThread::BeginWork(Kind kind) {
    std::lock_guard lock(mutex);
    ++pending[static_cast<int>(kind)];
}

void MainThread::EndWork(Kind kind) {
    std::lock_guard lock(mutex);
    if (--pending[static_cast<int>(kind)] == 0) localDone.notify_all();
}

void MainThread::WaitForLocalWork() {
    std::unique_lock lock(mutex);
    localDone.wait(lock, [this] { return pending[static_cast<int>(Kind::Local)] == 0; });
}

bool MainThread::OutsideWorkPending() {
    std::lock_guard lock(mutex);
    return pending[static_cast<int>(Kind::Outside)] > 0;
}

}  // namespace Platform
