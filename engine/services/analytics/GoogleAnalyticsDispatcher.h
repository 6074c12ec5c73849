#pragma once

#include <cstdint>
#include <string>

#include "engine/framework/game/AbstractGameComponent.h"
#include "engine/framework/utils/StringUtils.h"
#include "platform/core/Event.h"

namespace Engine {

// Hands reports to whoever listens; the game ships without a listener.
class GoogleAnalyticsDispatcher : public AbstractGameComponent {
public:
    struct EventData {
        std::string Name, Value;
    };

    Platform::Event<> DispatchHitsEvent, StartSessionEvent, StopSessionEvent;
    Platform::Event<std::string> LogScreenEvent;
    Platform::Event<std::string, std::string, std::string, std::int64_t> LogEventEvent;  // category, action, label, value
    Platform::Event<std::string, EventData> LogOneEvent;
    Platform::Event<std::string, EventData, EventData> LogTwoEvents;
    Platform::Event<std::string, EventData, EventData, EventData> LogThreeEvents;
    Platform::Event<std::string, bool> LogExceptionEvent;                                 // description, whether the game ends
    Platform::Event<std::string, std::int64_t, std::string, std::string> LogTimingEvent;  // category, interval, name, label
    Platform::Event<std::string, std::string, std::string> LogSocialEvent;                // network, action, target

    void DispatchHits() { DispatchHitsEvent.Raise(); }
    void StartSession() { StartSessionEvent.Raise(); }
    void StopSession() { StopSessionEvent.Raise(); }
    void LogScreen(const std::string& screenName) { LogScreenEvent.Raise(screenName); }
    void LogEvent(const std::string& category, const std::string& action, const std::string& label, std::int64_t value) {
        LogEventEvent.Raise(category, action, label, value);
    }
    // With names and their values, of any kind that has a text.
    template <class A>
    void LogEvent(const std::string& category, const std::string& nameA, const A& a) {
        LogOneEvent.Raise(category, Pair(nameA, a));
    }
    template <class A, class B>
    void LogEvent(const std::string& category, const std::string& nameA, const A& a, const std::string& nameB, const B& b) {
        LogTwoEvents.Raise(category, Pair(nameA, a), Pair(nameB, b));
    }
    template <class A, class B, class C>
    void LogEvent(const std::string& category, const std::string& nameA, const A& a, const std::string& nameB, const B& b,
                  const std::string& nameC, const C& c) {
        LogThreeEvents.Raise(category, Pair(nameA, a), Pair(nameB, b), Pair(nameC, c));
    }
    void LogException(const std::string& description, bool isFatal) { LogExceptionEvent.Raise(description, isFatal); }
    void LogTiming(const std::string& category, std::int64_t interval, const std::string& name, const std::string& label) {
        LogTimingEvent.Raise(category, interval, name, label);
    }
    void LogSocial(const std::string& network, const std::string& action, const std::string& target) {
        LogSocialEvent.Raise(network, action, target);
    }

    COMPONENT(GoogleAnalyticsDispatcher, AbstractGameComponent)

private:
    template <class T>
    static EventData Pair(const std::string& name, const T& value) {
        return {name, StringUtils::TextOf(value)};
    }
};

}  // namespace Engine
