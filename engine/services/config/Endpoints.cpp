#include "engine/services/config/Endpoints.h"

#include "engine/services/config/Properties.h"
#include "engine/services/localisation/LocalisationHelpers.h"
#include "engine/services/persistence/PersistedRecord.h"

namespace Engine {

PERSISTED_RECORD(Endpoints)

void Endpoints::FromJson(const Platform::JsonNode& node) {
    BasePersistable::FromJson(node);
    const std::string before = Properties::Get().ApiAddress + LocalisationHelpers::GetServerLanguageCode();
    boost::mp11::mp_for_each<boost::describe::describe_members<Endpoints, boost::describe::mod_any_access>>([&](auto member) {
        std::string& path = this->*member.pointer;
        if (!path.empty()) path = before + path;
    });
}

}  // namespace Engine
