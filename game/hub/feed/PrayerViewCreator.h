#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/RawImage.h"

namespace Game {

// A post, large: lays itself out round the picture. All measures are fractions of the screen.
class PrayerViewCreator : public Platform::Component {
public:
    static constexpr float PANEL_PADDING_TOP = 0.1f, PANEL_PADDING_BOTTOM = 0.02f, PANEL_PADDING_LEFTRIGHT = 0.1f;
    static constexpr float MAX_CONTENT_WIDTH_FRACTION = 0.8f;
    static constexpr float IMAGE_HEIGHT_FRACTION = 0.65f, TEXT_HEIGHT_FRACTION = 0.15f;
    static constexpr float PAPER_BORDER_FRACTION = 0.025f;
    static constexpr float MAX_TEXT_SIZE_FRACTION = 0.045f;

    Platform::Ref<Platform::RectTransform> panelRect, contentRect;
    Platform::Ref<Platform::RawImage> image;
    Platform::Ref<Platform::Text> description, createdByText, FirebugsAddText;
    Platform::Ref<Engine::LocalisedText> creatorText, FirebugsCountText, PostDescriptionText;
    Platform::Ref<Platform::Image> profilePicBackground, profilePicPaper, profilePicImage;
    Platform::Ref<Platform::Button> ClickOffArea, DonateFirebugsButton, closeButton, audioButton, reportButton, SelectProfileButton;
    std::shared_ptr<Platform::Material> AlreadyDonatedMaterial;

    void SetupPublic(std::shared_ptr<Platform::Texture> picture, const std::string& creatorName);
    void SetupPrivate(std::shared_ptr<Platform::Texture> picture, const std::string& text, bool audio);
    void SetFirebugs(int firebugsCount, bool canDonate);
    void SetProfilePic(std::shared_ptr<Platform::Sprite> sprite) { profilePicImage->Sprite = std::move(sprite); }
    void SetPostDescriptionID(const std::string& inspiration);  // what the post answers

    COMPONENT(PrayerViewCreator, Platform::Component, panelRect, contentRect, image, description, createdByText, FirebugsAddText,
              creatorText, FirebugsCountText, PostDescriptionText, profilePicBackground, profilePicPaper, profilePicImage, ClickOffArea,
              DonateFirebugsButton, closeButton, audioButton, reportButton, SelectProfileButton, AlreadyDonatedMaterial)

private:
    void Setup(bool isPublic);
    void LayOutHeader(bool isPublic, float margin, float paperWidth);

    std::shared_ptr<Platform::Texture> texture;
    std::string descriptionText;
    bool hasAudio = false;
};

}  // namespace Game
