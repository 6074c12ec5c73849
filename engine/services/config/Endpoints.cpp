/*
 * Puts the API's address and the server's code for the active language before each path of the
 * endpoint list, then lets the base class read the finished list.
 */
#include "engine/services/config/Endpoints.h"

#include "engine/services/config/Properties.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/services/persistence/PersistedRecord.h"

namespace Engine {

PERSISTED_RECORD(Endpoints)

void EndPointsPersistable::FromJson(const Platform::JsonNode& node) {
    // Joined once, while reading: ApiAddress must be set before, and a later change of language
    // leaves the stored paths as they are.
    const std::string before = Properties::Get().ApiAddress + LocalisationHelpers::GetServerLanguageCode();
    Platform::JsonNode paths = Platform::JsonNode::Object();
    for (const auto& [name, path] : node.Members()) paths.Set(name, before + path.Text());
    BasePersistable::FromJson(paths);
}

}  // namespace Engine
