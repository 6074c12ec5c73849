/*
 * Finds the host's addresses, then pings one of them at a time and raises an event when the
 * outcome differs from the last. Update does nothing before Initialise; it goes to LookUp while
 * there are no addresses and to Check afterwards. Both wait on pingDelay, which stands still while
 * a ping is under way.
 */
#include "engine/services/web/WebConnectivityUtility.h"

namespace Engine {

WebConnectivityUtility& WebConnectivityUtility::Instance() {
    static WebConnectivityUtility instance;
    return instance;
}

void WebConnectivityUtility::Initialise(std::string name) {
    hostname = std::move(name);
    IsOnline = IsKnown = false;
    lookup = Platform::Network::Get().Resolve(hostname);
    address = 0;
    ping = nullptr;
    pingDelay = PING_INITIAL_DELAY;
    pingTimeout = PING_TIMEOUT;
}

void WebConnectivityUtility::Update(float dT) {
    if (!lookup) return;
    if (!ping) pingDelay -= dT;
    if (lookup->Addresses.empty())
        LookUp();
    else if (pingDelay <= 0)
        Check(dT);
}

// A tablet may find its network long after the start.
void WebConnectivityUtility::LookUp() {
    if (!lookup->Done) return;
    IsKnown = true;
    if (pingDelay > 0) return;
    lookup = Platform::Network::Get().Resolve(hostname);
    pingDelay = PING_DELAY;
}

void WebConnectivityUtility::Check(float dT) {
    if (ping) {
        pingTimeout -= dT;
    } else {
        ping = Platform::Network::Get().StartPing(lookup->Addresses[address]);
        // The frame that starts a ping already counts: with a dT of 0.1, 1.4 seconds are left.
        pingTimeout = PING_TIMEOUT - dT;
    }
    if (!ping->Done && pingTimeout > 0) return;

    const bool online = ping->Done && ping->Milliseconds >= 0;
    // The next attempt asks another address: of three, index 2 is followed by (2 + 1) % 3 = 0. An
    // address that answers is kept.
    if (!online) address = (address + 1) % lookup->Addresses.size();
    ping = nullptr;
    pingDelay = PING_DELAY;
    IsKnown = true;
    // A first ping that fails leaves false as it was: IsKnown is set, but no event comes.
    if (std::exchange(IsOnline, online) == online) return;
    (online ? ToOnlineHandler : ToOfflineHandler).Raise();
}

}  // namespace Engine
