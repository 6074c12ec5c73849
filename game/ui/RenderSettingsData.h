#pragma once

#include "platform/render/RenderSettings.h"

namespace Game {

// Light, fog and sky of a place that is no scene of its own.
struct RenderSettingsData : Platform::RenderSettings {
    void Apply() const;
    void ImportCurrent();

    BOOST_DESCRIBE_CLASS(RenderSettingsData, (Platform::RenderSettings), (), (), ())
};

}  // namespace Game
