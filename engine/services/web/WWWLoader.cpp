/*
 * Loads an address in a routine and raises either Loaded or Error at the end.
 */
#include "engine/services/web/WWWLoader.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(WWWLoader)

void WWWLoader::Load(const std::string& url) {
    Www = std::make_shared<Platform::UrlLoader>(url);
    // The routine keeps its own loader, so a later Load that replaces Www doesn't disturb it.
    StartRoutine([this, www = Www] { return Read(www); });
}

Platform::Routine WWWLoader::Read(std::shared_ptr<Platform::UrlLoader> www) {
    const auto done = [www] { return www->Done(); };
    co_await Platform::Until(done);
    www->Error().empty() ? Loaded.Raise(www) : Error.Raise(www->Error());
}

}  // namespace Engine
