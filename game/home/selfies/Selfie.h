#pragma once

#include <filesystem>
#include <memory>
#include <string>

#include "engine/framework/utils/Data.h"
#include "platform/render/Texture.h"

namespace Engine {
class UserDescriptor;
}
namespace Platform {
class Camera;
}

namespace Game {

// The photo that a player has taken of themselves in one story. A new one takes the place of the old.
class Selfie : public Engine::Args {
public:
    Selfie(std::shared_ptr<const Engine::UserDescriptor> player, std::string id);  // loads what there is

    const std::string Id;  // of the story
    std::shared_ptr<Platform::Texture> Image;
    bool HasPicture = false;  // there was one when this was made

    void Load();
    bool Take(Platform::Camera& camera);  // whether it could be kept
    bool Save() const;

    static std::filesystem::path GetPath(const Engine::UserDescriptor& player);  // the folder of all of them

private:
    std::filesystem::path FilePath() const;

    std::shared_ptr<const Engine::UserDescriptor> player;  // whose id may change, and with it the folder
};

}  // namespace Game
