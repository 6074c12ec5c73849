#include "game/ui/RenderSettingsData.h"

#include "platform/render/Graphics.h"

namespace Game {

void RenderSettingsData::Apply() const {
    Platform::Graphics::Get().Settings = *this;
}
void RenderSettingsData::ImportCurrent() {
    static_cast<Platform::RenderSettings&>(*this) = Platform::Graphics::Get().Settings;
}

}  // namespace Game
