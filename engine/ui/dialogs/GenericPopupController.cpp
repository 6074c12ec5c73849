/*
 * Lays out a popup from its args: FitPanel writes the title and the text and sizes the panel to
 * them, then AddButtons puts a button for each option in a centred row. Heights and text sizes are
 * reckoned from the screen's height, while anchors are fractions of the parent element. The
 * prefab's own anchors decide how much room the title and the options get.
 */
#include "engine/ui/dialogs/GenericPopupController.h"

#include "engine/framework/utils/ActionExtensions.h"
#include "engine/framework/utils/NodeUtils.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/SizeFitter.h"

namespace Engine {
namespace {

using Platform::Object;
using Platform::RectTransform;
using Platform::Vector2;

constexpr float MAX_BUTTON_WIDTH_FRACTION = 0.3f;
constexpr float BUTTON_GAP_FRACTION = 0.05f;
// Of the screen's height.
constexpr float TITLE_TEXT_MAX_FRACTION = 0.07f;
constexpr float CONTENT_TEXT_MAX_FRACTION = 0.045f;
constexpr float BUTTON_TEXT_MAX_FRACTION = 0.0625f;
constexpr float SHORT_CONTENT_FRACTION = 0.2f;
constexpr float TINT = 0.25f;  // how much of an option's colour its button takes on: a strong one would glare among the others

float ScreenHeight() {
    return Platform::Graphics::Get().ScreenSize().y;
}

Platform::Text& SetText(Platform::Text& label, const std::string& text, float largestFraction) {
    label.text = text;
    // The cast drops the fraction: on a screen 1080 high, a title's limit of 75.6 becomes 75.
    label.maxSize = static_cast<int>(ScreenHeight() * largestFraction);
    return label;
}

// With offsets of zero, the element fills just the part of its parent that lies between the two
// anchors.
void Place(RectTransform& element, Vector2 anchorMin, Vector2 anchorMax) {
    element.SetOffsets({0, 0}, {0, 0});
    element.SetAnchors(anchorMin, anchorMax);
}

}  // namespace

REGISTER_COMPONENT(GenericPopupElements)

void GenericPopupController::SetupUI() {
    FitPanel();
    AddButtons();
}

// The panel is as high as its title, its text and its buttons need, in the middle of the screen; a short text has a narrower one.
void GenericPopupController::FitPanel() {
    RectTransform& panel = *elements->Panel;
    const RectTransform& options = *elements->Options;
    Platform::Text& title = SetText(*elements->Title, args->Title, TITLE_TEXT_MAX_FRACTION);
    Platform::Text& content = SetText(*elements->Content, args->Content, CONTENT_TEXT_MAX_FRACTION);
    const float height = ScreenHeight();

    // On a screen 1080 high, a text below 216 is short. A left anchor of 0.1 then becomes 0.2 and
    // the right one 0.8, whatever it was before, so the panel is centred.
    if (content.PreferredHeight() < height * SHORT_CONTENT_FRACTION) {
        const float left = panel.AnchorMin().x + 0.1f;
        panel.SetAnchors({left, 0.5f}, {1 - left, 0.5f});
    }
    const float titlePart = title.Owner().Rect()->AnchorMax().y - title.Owner().Rect()->AnchorMin().y;
    const float optionsPart = options.AnchorMax().y - options.AnchorMin().y;
    // The height is asked for again, as a narrower panel may break the text into more lines. The
    // text gets at most what title and options leave of the screen: with parts of 0.15 and 0.2 and
    // a height of 1080, that is 702. The panel then comes to 702 + 378 = 1080 and can't outgrow
    // the screen.
    const float contentHeight = std::min(content.PreferredHeight(), (1 - titlePart - optionsPart) * height);
    const float panelHeight = contentHeight + (titlePart + optionsPart) * height;
    // With both vertical anchors at the middle, the offsets alone make the height: 600 reaches
    // from -300 to 300.
    panel.SetAnchors({panel.AnchorMin().x, 0.5f}, {panel.AnchorMax().x, 0.5f});
    panel.SetOffsets({0, -panelHeight / 2}, {0, panelHeight / 2});

    // A fitter that sets the text's size itself would work against the anchors given below.
    if (auto* fitter = content.Owner().Get<Platform::SizeFitter>()) fitter->Destroy();
    RectTransform& text = *content.Owner().Rect();
    // The text lies between the options below and the title above: with the parts 0.15 and 0.2,
    // from 0.2 to 0.85 of the panel.
    Place(text, {text.AnchorMin().x, optionsPart}, {text.AnchorMax().x, 1 - titlePart});
}

void GenericPopupController::AddButtons() {
    // A float, so that 1 / count keeps its fraction.
    const float count = static_cast<float>(args->Options.size());
    const float gaps = (count - 1) * BUTTON_GAP_FRACTION;
    const float width = std::min(1 / count - gaps, MAX_BUTTON_WIDTH_FRACTION);
    // Halves what the row leaves free: two buttons of 0.3 and a gap of 0.05 take 0.65, so the
    // first begins at 0.175 and the second at 0.525.
    float left = (1 - (width * count + gaps)) / 2;
    for (const GenericPopupInitArgs::Option& option : args->Options) {
        Object& button = InstantiateObject(ButtonAssetID, &elements->Options->Owner());
        button.Name = option.Text;
        // Starts from white and goes a quarter of the way: pure red gives (1, 0.75, 0.75).
        button.Get<Platform::Image>()->material.Own().MainColor = Platform::Maths::Lerp({1, 1, 1, 1}, option.Colour, TINT);
        Place(*button.Rect(), {left, 0}, {left + width, 1});
        SetText(*NodeUtils::GetFirstInChildren<Platform::Text>(button), option.Text, BUTTON_TEXT_MAX_FRACTION);
        // The action is copied into the handler, which runs long after this loop and its reference
        // to the option are gone.
        button.Get<Platform::Button>()->Clicked += Platform::Bind(this, [this, action = option.Action] {
            // The action comes first, while the popup is still active; Deactivate follows for
            // every option, whatever its action does short of throwing.
            ActionExtensions::SafeInvoke(action);
            Deactivate();
        });
        left += width + BUTTON_GAP_FRACTION;
    }
}

}  // namespace Engine
