/*
 * Blends light, fog, sky and a list of things from their state at the start into the colours set
 * here, by how far to the right the player has come. OnStart keeps the starting values, OnFrame
 * turns the player's place into a part of the way, and Show writes the blend whenever that part
 * has grown.
 */
#include "game/level/telling/Daybreak.h"

#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/render/Graphics.h"
#include "platform/render/MeshRenderer.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Daybreak)

void Daybreak::OnStart() {
    night.ImportCurrent();
    if (night.Sky && sky) dawn = std::make_shared<Material>(*night.Sky);
    // An entry without a Thing gets a colour too, so that both lists keep the same indices.
    for (const DaybreakColor& each : things) nightColors.push_back(each.Thing ? each.Thing->color : Color());
}

void Daybreak::OnFrame() {
    const float place = VUVManager::Instance()->Player->Owner().Transform.Position().x;
    // From 0 to 100, a player at 25 gives 0.25.
    const float now = std::clamp((place - from) / (to - from), 0.0f, 1.0f);
    if (now <= day) return;
    day = now;
    Show();
}

void Daybreak::Show() const {
    RenderSettings& shown = Graphics::Get().Settings;
    shown.Light = Maths::Lerp(night.Light, light, day);
    shown.AmbientLight = Maths::Lerp(night.AmbientLight, ambientLight, day);
    shown.FogColor = Maths::Lerp(night.FogColor, fogColor, day);
    for (std::size_t i = 0; i < things.size(); ++i)
        if (things[i].Thing) things[i].Thing->color = Maths::Lerp(nightColors[i], things[i].Color, day);
    if (!dawn) return;
    shown.Sky = dawn;
    // dawn began as a copy of the night's sky, so its names are found there. A value that the
    // other sky lacks stays as it was at night.
    for (auto& [name, color] : dawn->Colors)
        if (const auto other = sky->Colors.find(name); other != sky->Colors.end())
            color = Maths::Lerp(night.Sky->Colors.at(name), other->second, day);
    for (auto& [name, number] : dawn->Floats)
        if (const auto other = sky->Floats.find(name); other != sky->Floats.end())
            number = Maths::Lerp(night.Sky->Floats.at(name), other->second, day);
}

}  // namespace Game
