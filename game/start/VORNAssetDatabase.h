#pragma once

#include "engine/services/assets/AssetDatabase.h"

namespace Game {

// Its downloads come from the web service.
class VORNAssetDatabase : public Engine::AssetDatabase {
public:
    COMPONENT(VORNAssetDatabase, AssetDatabase)

protected:
    std::filesystem::path ManifestFilepath() const override;
    std::string AssetServerURL() const override;
    std::string AssetListURL() const override { return "/system/assets/AssetList.json"; }
};

}  // namespace Game
