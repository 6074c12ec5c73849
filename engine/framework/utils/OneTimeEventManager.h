#pragma once

#include <functional>

#include "engine/framework/utils/OneTimeEventID.h"

namespace Engine {

// The active player's record of what has happened once; the profile brings it.
class IOneTimeEventRecord {
public:
    virtual ~IOneTimeEventRecord() = default;
    virtual bool HasOneTimeEventID(OneTimeEventID id) const = 0;
    virtual void AddOneTimeEventID(OneTimeEventID id) = 0;
};

// Answers for whoever plays at the moment of the call.
class OneTimeEventManager {
public:
    OneTimeEventManager(std::function<IOneTimeEventRecord&()> activeRecord, std::function<void()> save)
        : activeRecord(std::move(activeRecord)), save(std::move(save)) {}

    bool HasEventBeenRecorded(OneTimeEventID id) const { return activeRecord().HasOneTimeEventID(id); }
    // False when it has been recorded before; else it is recorded and saved.
    bool RecordEvent(OneTimeEventID id) {
        if (HasEventBeenRecorded(id)) return false;
        activeRecord().AddOneTimeEventID(id);
        save();
        return true;
    }

private:
    std::function<IOneTimeEventRecord&()> activeRecord;
    std::function<void()> save;
};

}  // namespace Engine
