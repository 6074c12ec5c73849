/*
 * Listens to the global pointer from its start and plays a sound effect for a clicked control. The
 * audio manager is taken from the object that owns this component.
 */
#include "shell/ClickSounds.h"

#include <algorithm>

#include "scene/RegisterComponent.h"
#include "screen/Pointer.h"
#include "screen/Selectable.h"
#include "screen/Toggle.h"
#include "services/audio/AudioManager.h"
#include "ui/widgets/Dressing.h"

namespace Game {
namespace {

// By their names: "BackButton", "closeButton", "QuitExitButton".
bool LeadsBack(std::string name) {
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
    const auto* control = element.Get<Platform::Selectable>();
    // Plain objects and disabled controls stay silent. A control with its own ButtonAudioPlayer is
    // skipped too, or two sounds would answer one click.
    if (!control || !control->IsInteractable() || element.Get<Engine::ButtonAudioPlayer>()) return;
    // A toggle keeps its sound whatever its name; names decide between the other two.
    const auto& sound = element.Get<Platform::Toggle>() ? toggle : LeadsBack(element.Name) ? back : button;
    Owner().Get<Engine::AudioManager>()->PlayOneOffAudio(Engine::AudioChannelType::SFX, sound);
}

}  // namespace Game
