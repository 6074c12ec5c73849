#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/framework/tasks/TaskChain.h"
#include "engine/framework/utils/Singleton.h"

namespace Engine {

using AnalyticsPairs = std::vector<std::pair<std::string, std::string>>;
using AnalyticsParameters = std::map<std::string, std::string>;

// Makes the one and the other.
namespace Pairing {
inline AnalyticsPairs::value_type Of(std::string key, std::string value) {
    return {std::move(key), std::move(value)};
}
AnalyticsParameters CollectionOf(const AnalyticsPairs& pairs);  // throws when a key comes twice
}  // namespace Pairing

// A service that takes reports. The game ships without one, so that no report leaves the device.
class IAnalyticsService {
public:
    virtual ~IAnalyticsService() = default;
    virtual TaskPointer InitializeAsync() = 0;  // none: ready
    virtual void SetSuperProperty(const AnalyticsParameters& properties) = 0;
    virtual void LogEvent(const std::string& eventName, const AnalyticsParameters& parameters) = 0;
};

// One that can be told what not to hear of.
class AnalyticsService : public IAnalyticsService {
public:
    void IgnoreEvents(const std::vector<std::string>& names) { ignoredEvents.insert(ignoredEvents.end(), names.begin(), names.end()); }
    void LogEvent(const std::string& eventName, const AnalyticsParameters& parameters) final;

protected:
    virtual void HandleLogEvent(const std::string& eventName, const AnalyticsParameters& parameters) = 0;

private:
    std::vector<std::string> ignoredEvents;
};

// The one place that features report to. Each report goes to every service at once, and is kept nowhere.
class AnalyticsClient : public Singleton<AnalyticsClient> {
public:
    static constexpr const char* PLACEHOLDER_KEY = "UNDEFINED_KEY_";  // and a number, for a parameter without a key

    std::vector<std::shared_ptr<IAnalyticsService>> Services;
    std::function<void()> StartSessionEvent, StopSessionEvent;

    TaskPointer InitializeAsync() const;  // one service after the other
    void LogEvent(const std::string& eventName, AnalyticsPairs parameters = {});
    void LogEvent(const std::string& eventName, const std::string& key, const std::string& value) { LogEvent(eventName, {{key, value}}); }
    // Something about the player; the operation is one of AnalyticEvents::UPDATE_OPERATION_….
    void Identify(const std::string& updateOperation, AnalyticsPairs parameters);
    void StartSession();
    void StopSession();

    // Named stop-watches. They stand while the game is in the background: what they have counted is paid out there.
    void BeginTimer(const std::string& id, std::function<void(double seconds)> action = {});
    void EndTimer(const std::string& id);
    double GetElapsedTime(const std::string& id) const;  // seconds; 0 when it does not run
    void SuspendTimers();
    void ResumeTimers();
    void HandleFocus(bool focused) { focused ? ResumeTimers() : SuspendTimers(); }
    void HandlePause(bool paused) { paused ? SuspendTimers() : ResumeTimers(); }
    void HandleQuit();

private:
    friend Singleton<AnalyticsClient>;
    AnalyticsClient() = default;
    void Report(const char* kind, const std::string& eventName, AnalyticsPairs& parameters);

    struct Timer {
        double Start = 0;
        std::function<void(double)> Action;
        bool Suspended = false;
    };
    std::map<std::string, Timer> timers;
};

class SendAnalyticsEventTask : public AbstractTask<std::string> {
public:
    explicit SendAnalyticsEventTask(std::string eventName, AnalyticsPairs propertyPairs = {})
        : eventName(std::move(eventName)), propertyPairs(std::move(propertyPairs)) {}

protected:
    void RunTask() override;

private:
    std::string eventName;
    AnalyticsPairs propertyPairs;
};

class AnalyticsIdentifyTask : public AbstractTask<Data> {
public:
    AnalyticsIdentifyTask(std::string updateOperation, AnalyticsPairs propertyPairs)
        : updateOperation(std::move(updateOperation)), propertyPairs(std::move(propertyPairs)) {}

protected:
    void RunTask() override;

private:
    std::string updateOperation;
    AnalyticsPairs propertyPairs;
};

namespace AnalyticsHelper {

// Now, or when the chain gets there.
void AnalyticEvent(const std::string& eventName, AnalyticsPairs propertyPairs = {});
void AnalyticEvent(TaskChain& taskChain, const std::string& eventName, AnalyticsPairs propertyPairs = {});
void IndentifyAnalytics(const std::string& updateOperation, AnalyticsPairs propertyPairs);

}  // namespace AnalyticsHelper

}  // namespace Engine
