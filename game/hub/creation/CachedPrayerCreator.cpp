#include "game/hub/creation/CachedPrayerCreator.h"

#include "game/manager/GameConfig.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Platform::Vector3;

REGISTER_COMPONENT(AbstractPostCreator)
REGISTER_COMPONENT(CachedPrayerCreator)
REGISTER_COMPONENT(PrayerPrefabElements)

void CachedPrayerCreator::CreatePrayerPrefab(float dialogBoxWidth) {
    const Measures measures = Measure(dialogBoxWidth);
    LayOutFrame(measures);
    DrawFrame(measures);
    LayOutPrefab(measures);
}

CachedPrayerCreator::Measures CachedPrayerCreator::Measure(float width) const {
    const float screen = Platform::Graphics::Get().ScreenSize().y;
    const float padding = BORDER_PADDING_FRACTION * screen, description = DESCRIPTION_HEIGHT_FRACTION * screen;
    const float picture = width - 4 * padding, pictureHeight = picture / GameConfig::VaZuridIVEValues.CreationsAspectRatio;
    return {width, 4 * padding + description + pictureHeight, padding, description, {picture, pictureHeight}};
}

void CachedPrayerCreator::LayOutFrame(const Measures& measures) const {
    const auto& [width, height, p, d, picture] = measures;
    Place(*DialogBox, {0, 0}, {width, height});
    Place(*Content, {0, d}, {width, d + picture.y + 3 * p});
    Place(*Paper, {p, 0}, {width - p, 3 * p + picture.y});
    Place(*ImageRect, {p, p}, {p + picture.x, p + picture.y});
    Place(*ProfilePicBackground, {p, height - d}, {p + 1.2f * d, 1.2f * d + height - d});
}

void CachedPrayerCreator::DrawFrame(const Measures& measures) const {
    const Platform::Rect frame = DialogBox->WorldRect();
    Platform::Transform& place = rtCamera->Owner().Transform;
    place.SetPosition(Vector3(frame.Centre() + Platform::Vector2(0, 0.1f * measures.Description), place.Position().z));
    rtCamera->halfHeight = measures.WholeHeight() / 2;
    rtCamera->Target =
        std::make_shared<Platform::RenderTexture>(static_cast<int>(measures.Width), static_cast<int>(measures.WholeHeight()));
    rtCamera->Draw();
}

void CachedPrayerCreator::LayOutPrefab(const Measures& measures) const {
    const auto& [width, height, p, d, picture] = measures;
    const auto place = [](Platform::Component& element, Platform::Vector2 lowerLeft, Platform::Vector2 upperRight) {
        Place(*element.Owner().Rect(), lowerLeft, upperRight);
    };
    PrefabPrayer->DialogBoxImage->Texture = rtCamera->Target;
    PrefabPrayer->LayoutElement->preferredHeight = measures.WholeHeight();
    PrefabPrayer->Owner().Rect()->SetSize({width, measures.WholeHeight()});
    place(*PrefabPrayer->DialogBoxImage, {0, 0}, {width, measures.WholeHeight()});
    place(*PrefabPrayer->PrayerImage, {2 * p, 2 * p + d}, {2 * p + picture.x, d + picture.y + 2 * p});
    const float iconEnd = width - 1.1f * p, iconStart = iconEnd - (d - p);
    place(*PrefabPrayer->FirebugIcon, {iconStart, p}, {iconEnd, d});
    place(*PrefabPrayer->FirebugsCount, {0.72f * width, p}, {iconStart, d});
    constexpr float RIM = 5;
    place(*PrefabPrayer->ProfilePic, {p + RIM, height - d + RIM}, {p + 1.2f * d - RIM, height + 0.2f * d - RIM});
    place(*PrefabPrayer->ReportProfileButton, {p, p}, {p + d, d});
}

}  // namespace Game
