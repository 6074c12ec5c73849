/*
 * Names the settings file in the platform's data folder, which the constructor hands to
 * RootPersistable.
 */
#include "engine/services/config/AppSettings.h"

#include "engine/services/persistence/PersistedRecord.h"
#include "platform/core/Files.h"

namespace Engine {

PERSISTED_RECORD(AppSettings)

std::filesystem::path AppSettings::SaveFilepath() {
    return Platform::Files::Get().DataFolder / "AppSettings.json";
}

}  // namespace Engine
