#include "game/home/selfies/Selfie.h"

#include "engine/services/users/UserDescriptor.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/render/PictureFile.h"

using namespace Platform;

namespace Game {

std::filesystem::path Selfie::GetPath(int userId) {
    return Engine::UserDescriptor::CacheDirectory(userId) / "Selfies";
}

Selfie::Selfie(int userId, std::string id)
    : Id(std::move(id)), filePath(Files::Inside(GetPath(userId), Id + ".jpg")), screenSize(Graphics::Get().ScreenSize()) {
    std::filesystem::create_directories(GetPath(userId));
    Load();
}

void Selfie::Load() {
    if (!std::filesystem::exists(filePath)) return;
    Guard("a selfie", [this] { Image = std::make_shared<Texture>(DecodePicture(Files::Read(filePath))); });
    HasPicture = Image != nullptr;
}

void Selfie::Take(Camera& camera) {
    const auto target = std::make_shared<RenderTexture>(static_cast<int>(screenSize.x), static_cast<int>(screenSize.y));
    const auto before = std::exchange(camera.Target, target);
    camera.Draw();
    camera.Target = before;
    Image = std::make_shared<Texture>(target->ReadPixels());
    Save();
}

void Selfie::Save() const {
    if (Image) Guard("saving a selfie", [this] { Files::Write(filePath, EncodeJpeg(Image->ReadPixels())); });
}

}  // namespace Game
