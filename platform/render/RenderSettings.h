#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <memory>

#include "platform/core/Json.h"
#include "platform/core/Maths.h"
#include "platform/render/Material.h"

namespace Platform {

enum class FogMode { Linear, Exponential, ExponentialSquared };
BOOST_DESCRIBE_ENUM(FogMode, Linear, Exponential, ExponentialSquared)

// Light, fog and sky of a scene: its file's "settings", as one record.
struct RenderSettings {
    bool Fog = false;
    Color FogColor = {0.78f, 0.91f, 0.94f, 1};
    Platform::FogMode FogMode = FogMode::Linear;
    float FogDensity = 0.01f;                    // of the exponential modes
    float FogStart = 20, FogEnd = 120;           // of the linear mode, in units from the camera
    Color AmbientLight = {0.5f, 0.5f, 0.5f, 1};  // what reaches the side away from the light; 0.5 grey is the usual soft shade
    Color Light;                                 // of the one lamp
    Vector3 LightFrom = {-0.5f, 0.8f, -0.6f};    // the way to it: the upper left
    std::shared_ptr<Material> Sky;               // none: cameras show their background

    BOOST_DESCRIBE_CLASS(RenderSettings, (), (Fog, FogColor, FogMode, FogDensity, FogStart, FogEnd, AmbientLight, Light, LightFrom, Sky),
                         (), ())
};

// Throws std::runtime_error that names the member.
RenderSettings ReadRenderSettings(const Json& settings);

}  // namespace Platform
