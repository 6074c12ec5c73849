/*
 * Tells the general asset database where its manifest lies in the data folder, and takes the
 * server's address from the properties at each call.
 */
#include "game/start/VORNAssetDatabase.h"

#include "engine/services/config/Properties.h"
#include "platform/core/Files.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(VORNAssetDatabase)

std::filesystem::path VORNAssetDatabase::ManifestFilepath() const {
    return Platform::Files::Get().DataFolder / "AssetManifest.json";
}
std::string VORNAssetDatabase::AssetServerURL() const {
    return Engine::Properties::Get().WebServiceUrl;
}

}  // namespace Game
