/*
 * Gives clicks their sound: the pointer's Clicked event leads to Play, which passes over what
 * cannot be used or has its own sound, and picks the clip by the control's kind and name.
 */
#include "game/start/ClickSounds.h"

#include <algorithm>

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/ui/widgets/Dressing.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Pointer.h"
#include "platform/screen/Selectable.h"
#include "platform/screen/Toggle.h"

namespace Game {
namespace {

// By their names: "BackButton", "closeButton", "QuitExitButton".
bool LeadsBack(std::string name) {
    // Changes a copy, since the name is passed by value. The unsigned char keeps tolower defined
    // for bytes above 127.
    std::transform(name.begin(), name.end(), name.begin(), [](unsigned char letter) { return std::tolower(letter); });
    const auto contains = [&](const char* word) { return name.find(word) != std::string::npos; };
    return contains("back") || contains("close") || contains("cancel") || contains("exit");
}

}  // namespace

REGISTER_COMPONENT(ClickSounds)

void ClickSounds::OnStart() {
    Platform::Pointer::Get().Clicked += Platform::Bind<&ClickSounds::Play>(this);
}

void ClickSounds::Play(Platform::Object& element) {
    if (!Engine::AbstractGameManager::Current().IsInitialised) return;  // a start that has failed is told in silence
    const auto* control = element.Get<Platform::Selectable>();
    if (!control || !control->IsInteractable() || element.Get<Engine::ButtonAudioPlayer>()) return;
    // The kind counts before the name: a toggle called "closeToggle" sounds like a toggle.
    const auto& sound = element.Get<Platform::Toggle>() ? toggle : LeadsBack(element.Name) ? back : button;
    Owner().Get<Engine::AudioManager>()->PlayOneOffAudio(Engine::AudioChannelType::SFX, sound);
}

}  // namespace Game
