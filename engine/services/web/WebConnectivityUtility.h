#pragma once

#include <memory>
#include <string>

#include "platform/core/Event.h"
#include "platform/net/Network.h"

namespace Engine {

// Whether the web service can be reached: asks its machine every few seconds. The game manager drives it.
class WebConnectivityUtility {
public:
    static constexpr float PING_INITIAL_DELAY = 0.5f;  // seconds, as all of these
    static constexpr float PING_DELAY = 10;            // from the end of a ping to the next
    static constexpr float PING_TIMEOUT = 1.5f;

    static WebConnectivityUtility& Instance();

    bool IsOnline = false;
    bool IsKnown = false;                                 // whether there has been an answer, or none, since the start
    Platform::Event<> ToOnlineHandler, ToOfflineHandler;  // only when it changes

    void Initialise(std::string hostname);  // a host, host:port or a whole address
    void Update(float dT);

private:
    void LookUp();
    void Check(float dT);

    std::string hostname;
    std::shared_ptr<const Platform::NameLookup> lookup;
    std::size_t address = 0;  // the one of the host's addresses that is asked
    std::shared_ptr<const Platform::Ping> ping;
    float pingDelay = 0, pingTimeout = 0;  // left
};

}  // namespace Engine
