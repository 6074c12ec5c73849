#include "game/hub/feed/PrayerViewCreator.h"

#include "platform/core/Utf8.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Edge;
using Platform::Vector2;

namespace Game {

REGISTER_COMPONENT(PrayerViewCreator)

void PrayerViewCreator::SetupPublic(std::shared_ptr<Platform::Texture> picture, const std::string& creatorName) {
    texture = std::move(picture);
    creatorText->SetFormatValues({creatorName});
    Setup(true);
}

void PrayerViewCreator::SetupPrivate(std::shared_ptr<Platform::Texture> picture, const std::string& text, bool audio) {
    texture = std::move(picture);
    descriptionText = text;
    hasAudio = audio;
    Setup(false);
}

void PrayerViewCreator::Setup(bool isPublic) {
    const Vector2 screen = Platform::Graphics::Get().ScreenSize();
    const float smaller = std::min(screen.x, screen.y);
    const bool band = isPublic || !descriptionText.empty();

    const Vector2 most(screen.x * MAX_CONTENT_WIDTH_FRACTION, screen.y * (IMAGE_HEIGHT_FRACTION + (band ? 0 : TEXT_HEIGHT_FRACTION)));
    const float aspect = static_cast<float>(texture->Width()) / static_cast<float>(texture->Height());
    const Vector2 picture = aspect > most.x / most.y ? Vector2(most.x, most.x / aspect) : Vector2(most.y * aspect, most.y);

    const float border = smaller * PAPER_BORDER_FRACTION, paper = 2 * border + picture.x;
    const float side = smaller * PANEL_PADDING_LEFTRIGHT, top = smaller * PANEL_PADDING_TOP, bottom = smaller * PANEL_PADDING_BOTTOM;
    const float bandHeight = screen.y * TEXT_HEIGHT_FRACTION;
    const Vector2 panel(2 * side + paper, bottom + top + 3 * border + (band ? bandHeight : 0) + picture.y);
    panelRect->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    panelRect->SetOffsets(panel * -0.5f, panel * 0.5f);

    const auto place = [](Platform::RectTransform& element, Vector2 anchor, Vector2 from, Vector2 to) {
        element.SetAnchors(anchor, anchor);
        element.SetOffsets(from, to);
    };
    place(*contentRect, {0, 0}, {side, bottom}, {panel.x - side, panel.y - top});
    place(*image->Owner().Rect(), {0, 1}, {border, -(border + picture.y)}, {paper - border, -border});
    image->Texture = texture;

    const float below = border, above = border + bandHeight, right = paper - border, textLeft = 2 * border + bandHeight;
    place(*profilePicBackground->Owner().Rect(), {0, 0}, {border, below}, {border + bandHeight, above});
    place(*description->Owner().Rect(), {0, 0}, {border, below}, {right, above});
    place(*createdByText->Owner().Rect(), {0, 0}, {textLeft, below + 0.5f * bandHeight}, {right, above});
    place(*creatorText->Owner().Rect(), {0, 0}, {textLeft, below + 0.1f * bandHeight}, {right, below + 0.5f * bandHeight});
    place(*SelectProfileButton->Owner().Rect(), {0, 0}, {border, below}, {paper, above});
    for (Platform::Text* text : {description.Get(), createdByText.Get(), static_cast<Platform::Text*>(creatorText.Get())}) {
        text->bestFit = true;
        text->maxSize = static_cast<int>(std::ceil(screen.y * MAX_TEXT_SIZE_FRACTION));
    }
    description->text = descriptionText;

    for (Platform::Component* shown :
         {static_cast<Platform::Component*>(profilePicBackground.Get()), static_cast<Platform::Component*>(createdByText.Get()),
          static_cast<Platform::Component*>(creatorText.Get()), static_cast<Platform::Component*>(SelectProfileButton.Get()),
          static_cast<Platform::Component*>(DonateFirebugsButton.Get())})
        shown->Owner().SetActive(isPublic);
    description->Owner().SetActive(!isPublic);
    LayOutHeader(isPublic, side, paper);
}

// Above the picture. What the post answers stands between the buttons.
void PrayerViewCreator::LayOutHeader(bool isPublic, float margin, float paperWidth) {
    const auto place = [margin](Platform::Component& element, Edge side, float inset, float width, float height) {
        element.Owner().Rect()->SetInset(Edge::Top, 0.2f * margin, height);
        element.Owner().Rect()->SetInset(side, inset, width);
    };
    place(*DonateFirebugsButton, Edge::Left, margin, 2.1f * margin, 0.7f * margin);
    place(*audioButton, Edge::Left, margin, 1.05f * margin, 0.7f * margin);
    place(*closeButton, Edge::Right, 0.2f * margin, 0.5f * margin, 0.5f * margin);
    place(*reportButton, Edge::Right, margin, 0.77f * margin, 0.7f * margin);
    const float taken = isPublic ? 2.25f * margin : hasAudio ? 2.05f * margin : 0;
    place(*PostDescriptionText, Edge::Left, margin + taken, paperWidth - (1.77f * margin + taken), 0.7f * margin);
    audioButton->Owner().SetActive(hasAudio);
}

void PrayerViewCreator::SetFirebugs(int firebugsCount, bool canDonate) {
    DonateFirebugsButton->interactable = canDonate;
    FirebugsAddText->Owner().SetActive(canDonate);
    if (!canDonate) DonateFirebugsButton->Owner().Get<Platform::Image>()->material = AlreadyDonatedMaterial;
    FirebugsCountText->SetFormatValues({firebugsCount});
}

// As much of it as there is room for above the picture.
void PrayerViewCreator::SetPostDescriptionID(const std::string& inspiration) {
    Engine::LocalisedText& text = *PostDescriptionText;
    text.Owner().SetActive(!inspiration.empty());
    text.SetFormatValues({inspiration});
    const float room = text.Owner().Rect()->Size().y;
    for (std::size_t letters = Platform::Utf8::CountLetters(inspiration); letters > 0 && text.Layout().Size.y > room; --letters)
        text.SetFormatValues({std::string(Platform::Utf8::First(inspiration, letters)) + "…"});
}

}  // namespace Game
