#pragma once

#include <condition_variable>
#include <functional>
#include <mutex>
#include <vector>

#include "platform/core/Single.h"

namespace Platform {

// Where other threads hand their results to the game: what is posted runs on the game's thread, in the first phase of the next frame,
// in the order of posting.
class MainThread : public Single<MainThread> {
public:
    void Post(std::function<void()> work);

    // Runs what has been posted until now; the loop calls it.
    void RunPosted();

    // Work that other threads have under way. Driven by hand, a frame first waits for the local kind (files, decoding); while the
    // outside kind (a request to a service) is under way, frames keep to real time. Call Begin on the game's thread, End on any.
    enum class Kind { Local, Outside };
    void BeginWork(Kind kind);
    void EndWork(Kind kind);
    void WaitForLocalWork();
    bool OutsideWorkPending();

private:
    std::mutex mutex;
    std::condition_variable localDone;
    std::vector<std::function<void()>> posted;
    int pending[2] = {0, 0};
};

}  // namespace Platform
