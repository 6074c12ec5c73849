#include "platform/render/RenderSettings.h"

#include "platform/scene/RegisterComponent.h"

namespace Platform {

RenderSettings ReadRenderSettings(const Json& settings) {
    RenderSettings read;
    ReadFields(read, settings);
    return read;
}

}  // namespace Platform
