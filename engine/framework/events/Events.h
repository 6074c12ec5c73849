#pragma once

#include <string>

#include "engine/framework/utils/Data.h"

namespace Engine {

struct BaseEvent {
    using IsNoData = void;  // a listener that takes data gets that of the event, never the event
    explicit BaseEvent(std::string eventType, Engine::Data data = {}) : EventType(std::move(eventType)), Data(std::move(data)) {}
    std::string EventType;
    Engine::Data Data;
};

// Travels through a tree, toward the root or toward the children, until a listener stops it.
struct BubbleEvent : BaseEvent {
    explicit BubbleEvent(std::string eventType, bool bubbleUp = true, Engine::Data data = {})
        : BaseEvent(std::move(eventType), std::move(data)), BubbleUp(bubbleUp) {}
    void StopBubbling() { KeepBubbling = false; }
    bool KeepBubbling = true;
    bool BubbleUp;
};

// Reaches every listener of its name.
struct GlobalEvent : BaseEvent {
    using BaseEvent::BaseEvent;
};

}  // namespace Engine
