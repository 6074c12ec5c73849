#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/framework/utils/Data.h"

namespace Game {

class VUVPlaythroughState;

// DistrictMapState: which part of the city is shown.
struct DistrictMapStateChangeArgs : Engine::Args {
    explicit DistrictMapStateChangeArgs(std::string district) : District(std::move(district)) {}
    std::string District;
    std::optional<float> Delay, FadeTime;  // of the loading screen, seconds; none: the state's own
};

// SpireDistrictMapState: the chapter that was just finished; none for somebody who only comes to see the spire.
struct SpireDistrictMapStateChangeArgs : DistrictMapStateChangeArgs {
    explicit SpireDistrictMapStateChangeArgs(std::shared_ptr<VUVPlaythroughState> finished = {})
        : DistrictMapStateChangeArgs("TheSpire"), VuvPlaythroughState(std::move(finished)) {}
    std::shared_ptr<VUVPlaythroughState> VuvPlaythroughState;
};

}  // namespace Game
