/*
 * Tells the asset database where its manifest lies, in the platform's data folder, and which
 * server to use, taken from the configured properties.
 */
#include "shell/VORNAssetDatabase.h"

#include "core/Files.h"
#include "scene/RegisterComponent.h"
#include "services/config/Properties.h"

namespace Game {

REGISTER_COMPONENT(VORNAssetDatabase)

std::filesystem::path VORNAssetDatabase::ManifestFilepath() const {
    return Platform::Files::Get().DataFolder / "AssetManifest.json";
}
std::string VORNAssetDatabase::AssetServerURL() const {
    return Engine::Properties::Get().WebServiceUrl;
}

}  // namespace Game
