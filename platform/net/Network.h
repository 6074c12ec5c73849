#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/core/Single.h"

namespace Platform {

// Questions to the network. Their answers come with later frames; whoever drops one drops the question.
struct NameLookup {
    bool Done = false;
    std::vector<std::string> Addresses;  // each with its port, as a ping takes it; empty when there is no such name, or no network
};
struct Ping {
    bool Done = false;
    int Milliseconds = -1;  // -1: no reply
};

// Whether other machines can be reached.
class Network : public Single<Network> {
public:
    virtual ~Network() = default;

    // Takes a host, host:port or a whole web address. Answers within two seconds.
    virtual std::shared_ptr<const NameLookup> Resolve(std::string_view address) = 0;
    // Answers within five seconds.
    virtual std::shared_ptr<const Ping> StartPing(std::string_view address) = 0;
};

}  // namespace Platform
