#pragma once

#include <vector>

#include "game/data/profile/TrophyData.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class StaticSensor;

// A part of a trophy that is put together from several; each place gives one, once.
class TrophyPickup : public Platform::Component {
public:
    Platform::Ref<StaticSensor> sensor;
    TrophyData::MultiPartTrophyIds trophyId = TrophyData::MultiPartTrophyIds::coins;
    std::vector<Platform::Ref<Platform::Object>> parts;  // what part 1, 2, … looks like
    int trophyInstanceId = 0;                            // which of the trophy's places this is

    void OnPlayerEnter();

    void OnStart() override;

    COMPONENT(TrophyPickup, Platform::Component, sensor, trophyId, parts, trophyInstanceId)

private:
    Platform::Ref<TrophyData> trophyData;
    bool triggered = false;
};

}  // namespace Game
