#pragma once

#include "engine/services/persistence/RootPersistable.h"

namespace Engine {

class AbstractGameManager;

// Settings of this device, in "AppSettings.json". The game's own record adds what there is to set.
class AppSettings : public RootPersistable {
public:
    static std::filesystem::path SaveFilepath();

    AppSettings() : RootPersistable(SaveFilepath()) {}
    virtual void ApplySettings(AbstractGameManager&) {}
    PERSISTED(AppSettings, RootPersistable)
};

}  // namespace Engine
