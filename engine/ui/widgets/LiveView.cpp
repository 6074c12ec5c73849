/*
 * Joins a camera to the raw image beside it through one shared picture.
 */
#include "engine/ui/widgets/LiveView.h"

#include "platform/render/Graphics.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/RawImage.h"

namespace Engine {

REGISTER_COMPONENT(LiveView)

void LiveView::OnCreated() {
    if (source) Show(*source);
}

// The object must have a RawImage. Each call makes a new picture.
void LiveView::Show(Platform::Camera& camera) {
    const auto picture = Platform::Graphics::Get().MakePicture({width, height});
    camera.Target = picture;
    Owner().Get<Platform::RawImage>()->Texture = picture;
}

}  // namespace Engine
