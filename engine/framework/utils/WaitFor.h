#pragma once

#include <memory>

#include "platform/scene/Routine.h"

namespace Engine {

// Ends when the request, the load or the like is done.
template <class Request>
Platform::Routine WaitFor(std::shared_ptr<Request> request) {
    const auto done = [request] { return request->Done(); };
    co_await Platform::Until(done);
}

}  // namespace Engine
