#include "platform/render/PictureFile.h"

#include <nlohmann/json.hpp>

#include "platform/core/Log.h"
#include "platform/render/GlDevice.h"
#include "platform/render/Jpeg.h"
#include "platform/render/Material.h"
#include "platform/render/Png.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {
namespace {

// A shipped picture is read again when it is needed again. Should it have gone by then, nothing is seen in its place.
Pixels DecodeAgain(const std::string& file, int width, int height) {
    try {
        Pixels pixels = DecodePicture(Resources::Get().ReadBytes(file).value_or(""));
        if (pixels.Width == width && pixels.Height == height) return pixels;
        throw std::runtime_error("has changed");
    } catch (const std::exception& fault) {
        Log::Error(file + ": " + fault.what());
        return {width, height, std::vector<std::uint8_t>(std::size_t{4} * width * height)};
    }
}

// A small file can unfold to very much.
std::shared_ptr<Resource> DecodeDownloaded(const ResourceFile& file) {
    auto texture = std::make_shared<Texture>(DecodePicture(file.Bytes, MAX_DOWNLOADED_SIDE));
    texture->Source = [bytes = file.Bytes] { return DecodePicture(bytes); };
    return texture;
}

std::shared_ptr<Resource> DecodeTexture(const ResourceFile& file) {
    auto texture = std::make_shared<Texture>(DecodePicture(file.Bytes));
    if (file.File.empty())
        texture->Source = [bytes = file.Bytes] { return DecodePicture(bytes); };
    else
        texture->Source = [path = file.Path + file.File.extension().string(), width = texture->Width(), height = texture->Height()] {
            return DecodeAgain(path, width, height);
        };
    if (const std::string sheet = file.Companion(".sheet"); !sheet.empty()) texture->ReadSheet(sheet);
    return texture;
}

// A material on its way: its textures are found on the game's thread.
struct MaterialFile : Material {
    Json Source;
};

}  // namespace

Pixels DecodePicture(std::string_view bytes, int maxSide) {
    if (bytes.starts_with("\x89PNG")) return DecodePng(bytes, maxSide);
    if (bytes.starts_with("\xFF\xD8")) return DecodeJpeg(bytes, maxSide);
    throw std::runtime_error("is neither PNG nor JPEG");
}

void AddPictureKinds(Resources& resources) {
    resources.AddKind({{".png", ".jpg"}, DecodeTexture, {}});
    resources.AddKind({{".downloaded"}, DecodeDownloaded, {}});
    resources.AddKind({{".material"},
                       [](const ResourceFile& file) {
                           auto material = std::make_shared<MaterialFile>();
                           material->Source = ParseJson(file.Bytes, file.File.filename().string());
                           return material;
                       },
                       [](Resource& resource) {
                           auto& material = static_cast<MaterialFile&>(resource);
                           try {
                               ReadFields<Material>(material, std::exchange(material.Source, nullptr));
                           } catch (const std::exception& fault) {
                               throw std::runtime_error(material.Path + ": " + fault.what());
                           }
                       }});
}

void LetPicturesRest() {
    Resources& resources = Resources::Get();
    for (const std::string& file : resources.Loaded())
        if (const auto picture = resources.Load<Texture>(file.substr(0, file.rfind('.')))) GlDevice::LetGo(*picture);
}

}  // namespace Platform
