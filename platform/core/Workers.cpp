/*
 * Hands jobs from Run to a fixed set of threads through one locked queue; each thread loops in
 * Serve and sends the follow-up back through MainThread.
 */
#include "platform/core/Workers.h"

#include "platform/core/Guard.h"

namespace Platform {

Workers::Workers(int count) {
    for (int i = 0; i < count; ++i) threads.emplace_back([this] { Serve(); });
}

Workers::~Workers() {
    {
        std::lock_guard lock(mutex);
        ending = true;
    }
    wake.notify_all();
    for (std::thread& thread : threads) thread.join();
}

void Workers::Run(std::function<void()> work, std::function<void()> then) {
    MainThread::Get().BeginWork(MainThread::Kind::Local);
    std::lock_guard lock(mutex);
    jobs.push_back({std::move(work), std::move(then)});
    wake.notify_one();
}

void Workers::Serve() {
    while (true) {
        Job job;
        {
            std::unique_lock lock(mutex);
            wake.wait(lock, [this] { return ending || !jobs.empty(); });
            // Tested before the queue is read: a job under way is finished, the waiting ones are
            // dropped.
            if (ending) return;
            job = std::move(jobs.front());
            jobs.pop_front();
        }
        Guard("work beside the game", job.Work);  // a disk may fail at any file
        // Frees what the work has captured on this thread, before its follow-up is posted.
        job.Work = nullptr;
        MainThread::Get().Post(std::move(job.Then));
        MainThread::Get().EndWork(MainThread::Kind::Local);
    }
}

}  // namespace Platform
