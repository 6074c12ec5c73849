#include "game/home/selfies/Selfie.h"

#include "engine/framework/utils/FileUtils.h"
#include "engine/services/users/UserDescriptor.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/render/PictureFile.h"

using namespace Platform;

namespace Game {

Selfie::Selfie(std::shared_ptr<const Engine::UserDescriptor> player, std::string id) : Id(std::move(id)), player(std::move(player)) {
    Load();
}

std::filesystem::path Selfie::GetPath(const Engine::UserDescriptor& player) {
    return player.CacheDirectory() / "Selfies";
}

std::filesystem::path Selfie::FilePath() const {
    return Files::Inside(GetPath(*player), Id + ".jpg");
}

void Selfie::Load() {
    Guard("a selfie", [this] {
        if (!std::filesystem::exists(FilePath())) return;  // which fails, too, where nothing may be read
        const std::string file = Files::Read(FilePath());
        Image = std::make_shared<Texture>(DecodePicture(file));
        Image->Source = [file] { return DecodePicture(file); };
    });
    HasPicture = Image != nullptr;
}

bool Selfie::Take(Camera& camera) {
    const Vector2 screenSize = Graphics::Get().ScreenSize();
    const auto target = std::make_shared<RenderTexture>(static_cast<int>(screenSize.x), static_cast<int>(screenSize.y));
    const auto before = std::exchange(camera.Target, target);
    camera.Draw();
    camera.Target = before;
    Image = std::make_shared<Texture>(target->ReadPixels());
    return Save();
}

bool Selfie::Save() const {
    if (!Image) return false;
    bool saved = false;
    Guard("saving a selfie", [&] {
        Engine::FileUtils::CreateDirectories(FilePath());
        Files::Write(FilePath(), EncodeJpeg(Image->ReadPixels()));
        saved = true;
    });
    return saved;
}

}  // namespace Game
