#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

#include "platform/core/MainThread.h"

namespace Platform {

// A few threads for reading and decoding files.
class Workers : public Single<Workers> {
public:
    explicit Workers(int threads = 2);
    ~Workers();

    // Runs `work` on another thread, then `then` on the game's, in the first phase of a later frame, also when `work` has thrown.
    void Run(std::function<void()> work, std::function<void()> then);

private:
    void Serve();

    struct Job {
        std::function<void()> Work, Then;
    };
    std::mutex mutex;
    std::condition_variable wake;
    std::deque<Job> jobs;
    bool ending = false;
    std::vector<std::thread> threads;
};

}  // namespace Platform
