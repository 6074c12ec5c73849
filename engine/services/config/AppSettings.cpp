#include "services/config/AppSettings.h"

#include "core/Files.h"
#include "services/persistence/PersistedRecord.h"

namespace Engine {

PERSISTED_RECORD(AppSettings)

AppSettings::AppSettings() : RootPersistable(Platform::Files::Get().DataFolder / "AppSettings.json") {}

}  // namespace Engine
