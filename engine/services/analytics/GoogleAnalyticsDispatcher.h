#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/framework/game/AbstractGameComponent.h"
#include "platform/core/Event.h"

namespace Engine {

// Hands reports to whoever listens; the game ships without a listener.
class GoogleAnalyticsDispatcher : public AbstractGameComponent {
public:
    struct EventData {
        std::string Name, Value;
    };

    Platform::Event<> DispatchHits, StartSession, StopSession;
    Platform::Event<std::string> LogScreen;
    Platform::Event<std::string, std::string, std::string, std::int64_t> LogEvent;   // category, action, label, value
    Platform::Event<std::string, std::vector<EventData>> LogEvents;                  // category, up to three pairs
    Platform::Event<std::string, bool> LogException;                                 // description, whether the game ends
    Platform::Event<std::string, std::int64_t, std::string, std::string> LogTiming;  // category, interval, name, label
    Platform::Event<std::string, std::string, std::string> LogSocial;                // network, action, target

    COMPONENT(GoogleAnalyticsDispatcher, AbstractGameComponent)
};

}  // namespace Engine
