/*
 * Passes events to the analytics services and times spans under string ids. LogEvent and Identify
 * share Report, which fills in empty keys and offers the event to each service;
 * AnalyticsService::LogEvent drops ignored names before HandleLogEvent. The tasks wrap these
 * calls, so that an event can go out at once or take its turn in a TaskChain. Timers live in a map
 * of their own and tell their action the elapsed time when ended or suspended.
 */
#include "engine/services/analytics/AnalyticsClient.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "platform/core/Log.h"
#include "platform/scene/Loop.h"

namespace Engine {

AnalyticsParameters Pairing::CollectionOf(const AnalyticsPairs& pairs) {
    AnalyticsParameters collection;
    // A repeated key is an error here, whereas in Report the last value wins.
    for (const auto& [key, value] : pairs)
        if (!collection.emplace(key, value).second) throw std::invalid_argument("the key " + key + " comes twice");
    return collection;
}

TaskPointer AnalyticsClient::InitializeAsync() const {
    auto chain = std::make_shared<TaskChain>(nullptr);
    // A service may give no task; the chain is returned even when it stays empty.
    for (const auto& service : Services)
        if (const TaskPointer task = service->InitializeAsync()) chain->Add(task);
    return chain;
}

void AnalyticsClient::LogEvent(const std::string& eventName, AnalyticsPairs parameters) {
    Report("event", eventName, parameters);
}
void AnalyticsClient::Identify(const std::string& updateOperation, AnalyticsPairs parameters) {
    Report("identify event", updateOperation, parameters);
}

void AnalyticsClient::Report(const char* kind, const std::string& eventName, AnalyticsPairs& parameters) {
    Platform::Log::Information(std::string("Analytics ") + kind + ": " + eventName);
    if (eventName.empty()) return Platform::Log::Warning("Analytics call had no event name: " + eventName);
    AnalyticsParameters sent;
    for (std::size_t i = 0; i < parameters.size(); ++i) {
        auto& [key, value] = parameters[i];
        if (key.empty()) {
            Platform::Log::Warning("Analytics call had no event key: " + eventName + " : " + value);
            // The position keeps filled-in keys apart: an empty third key becomes the placeholder
            // followed by 2.
            key = PLACEHOLDER_KEY + std::to_string(i);
        }
        sent[key] = value;
    }
    for (const auto& service : Services) service->LogEvent(eventName, sent);
}

void AnalyticsService::LogEvent(const std::string& eventName, const AnalyticsParameters& parameters) {
    if (std::ranges::find(ignoredEvents, eventName) == ignoredEvents.end()) HandleLogEvent(eventName, parameters);
}

void AnalyticsClient::StartSession() {
    if (StartSessionEvent) StartSessionEvent();
}
void AnalyticsClient::StopSession() {
    if (StopSessionEvent) StopSessionEvent();
}

// --- Timers ---

void AnalyticsClient::BeginTimer(const std::string& id, std::function<void(double)> action) {
    // An id already in use starts afresh, and its former action is dropped uncalled.
    timers[id] = {Platform::Time::Real(), std::move(action)};
}

void AnalyticsClient::EndTimer(const std::string& id) {
    // Read before the extraction, after which the id would give 0.
    const double elapsed = GetElapsedTime(id);
    const auto timer = timers.extract(id);
    // The timer has left the map by now, so its action may begin the same id again. A suspended
    // one has already reported in SuspendTimers and stays silent.
    if (timer && timer.mapped().Action && !timer.mapped().Suspended) timer.mapped().Action(elapsed);
}

double AnalyticsClient::GetElapsedTime(const std::string& id) const {
    const auto timer = timers.find(id);
    return timer == timers.end() ? 0 : Platform::Time::Real() - timer->second.Start;
}

void AnalyticsClient::SuspendTimers() {
    // The flag keeps a second suspension from reporting again; a timer without an action is not
    // marked.
    for (auto& [id, timer] : timers)
        if (timer.Action && !std::exchange(timer.Suspended, true)) timer.Action(GetElapsedTime(id));
}

void AnalyticsClient::ResumeTimers() {
    // Counting starts anew, which leaves out the pause and the time already reported: begun at 10,
    // suspended at 25, resumed at 40 and ended at 50, a timer reports 15 and then 10.
    for (auto& [id, timer] : timers)
        if (std::exchange(timer.Suspended, false)) timer.Start = Platform::Time::Real();
}

void AnalyticsClient::HandleQuit() {
    SuspendTimers();
}

void SendAnalyticsEventTask::RunTask() {
    AnalyticsClient::Instance().LogEvent(eventName, propertyPairs);
    // Follows as soon as the client returns and carries no word on whether a service took the
    // event.
    NotifyResult();
}

void AnalyticsIdentifyTask::RunTask() {
    AnalyticsClient::Instance().Identify(updateOperation, propertyPairs);
    NotifyResult();
}

void AnalyticsHelper::AnalyticEvent(const std::string& eventName, AnalyticsPairs propertyPairs) {
    std::make_shared<SendAnalyticsEventTask>(eventName, std::move(propertyPairs))->Execute();
}
void AnalyticsHelper::AnalyticEvent(TaskChain& taskChain, const std::string& eventName, AnalyticsPairs propertyPairs) {
    // Only queued here; the event is logged when the task runs.
    taskChain.Add(std::make_shared<SendAnalyticsEventTask>(eventName, std::move(propertyPairs)));
}
void AnalyticsHelper::IndentifyAnalytics(const std::string& updateOperation, AnalyticsPairs propertyPairs) {
    std::make_shared<AnalyticsIdentifyTask>(updateOperation, std::move(propertyPairs))->Execute();
}

}  // namespace Engine
