#pragma once

#include <memory>
#include <string>

#include "game/level/fixtures/BillboardObject.h"
#include "platform/render/Texture.h"

namespace Platform {
class Image;
}

namespace Game {

// The picture of something to pick up, where it is missing.
class PickupIcon : public BillboardObject {
public:
    static constexpr const char* PATH = "VUV/UI/PickupIcon";

    // None when there is no such template.
    static PickupIcon* Instantiate(Platform::Object* parent = nullptr, const std::string& name = {});

    void SetIconImage(std::shared_ptr<Platform::Sprite> sprite);
    void FadeOut();

    void OnCreated() override;

    COMPONENT(PickupIcon, BillboardObject)

private:
    Platform::Ref<Platform::Image> iconImage;
};

}  // namespace Game
