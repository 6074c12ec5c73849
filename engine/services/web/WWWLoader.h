#pragma once

#include <memory>
#include <string>

#include "platform/net/UrlLoader.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/Routine.h"

namespace Engine {

// Reads what an address holds, over several frames, and tells of it.
class WWWLoader : public Platform::Component {
public:
    std::shared_ptr<Platform::UrlLoader> Www;  // the latest load

    Platform::Event<std::shared_ptr<Platform::UrlLoader>> Loaded;
    Platform::Event<std::string> Error;

    void Load(const std::string& url);

    COMPONENT(WWWLoader, Platform::Component)

private:
    Platform::Routine Read(std::shared_ptr<Platform::UrlLoader> www);
};

}  // namespace Engine
