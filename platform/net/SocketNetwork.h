#pragma once

#include <chrono>

#include "platform/net/Network.h"

namespace Platform {

// A ping is a timed connection: raw ones need rights that a game hasn't. Its port has to be one that the service listens at.
class SocketNetwork : public Network {
public:
    SocketNetwork();
    ~SocketNetwork() override;

    std::shared_ptr<const NameLookup> Resolve(std::string_view address) override;
    std::shared_ptr<const Ping> StartPing(std::string_view address) override;

private:
    using Clock = std::chrono::steady_clock;
    struct Names;
    struct Lookup {
        std::shared_ptr<NameLookup> Answer;
        std::shared_ptr<Names> Found;
        Clock::time_point Start;
    };
    struct Connection {
        std::shared_ptr<Ping> Answer;
        int Socket;
        Clock::time_point Start;
    };

    void Poll();
    static bool Answered(const Lookup& lookup);
    static bool Answered(const Connection& connection);

    std::vector<Lookup> lookups;
    std::vector<Connection> connections;
};

}  // namespace Platform
