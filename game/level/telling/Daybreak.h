#pragma once

#include <memory>
#include <vector>

#include "game/ui/RenderSettingsData.h"
#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class MeshRenderer;
}

namespace Game {

// Something far away that takes the colour of the new day.
struct DaybreakColor {
    Platform::Ref<Platform::MeshRenderer> Thing;
    Platform::Color Color;

    BOOST_DESCRIBE_CLASS(DaybreakColor, (), (Thing, Color), (), ())
};

// The sun comes up while the player goes on, and doesn't sink for who turns back: light and sky of the scene's file change into these.
class Daybreak : public Platform::Component {
public:
    float from = 0, to = 100;  // places of the player, to the right
    Platform::Color light, ambientLight, fogColor;
    std::shared_ptr<Platform::Material> sky;
    std::vector<DaybreakColor> things;

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(Daybreak, Platform::Component, from, to, light, ambientLight, fogColor, sky, things)

private:
    void Show() const;

    RenderSettingsData night;
    std::shared_ptr<Platform::Material> dawn;  // the sky between the two; their files stay as they are
    std::vector<Platform::Color> nightColors;  // of the things
    float day = 0;                             // 0 to 1
};

}  // namespace Game
