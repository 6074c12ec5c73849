#include "game/hub/creation/TextTool.h"

#include <algorithm>

#include "engine/framework/utils/NodeUtils.h"
#include "game/hub/creation/PrayerCreationToolController.h"

namespace Game {
namespace {

const Engine::AssetID FONT = "Fonts/UI/toony_loons";

struct TextToolCategoryDesc {
    Platform::FontStyle Look;
    Engine::SpriteAssetID Icon;
};
const TextToolCategoryDesc STYLES[] = {
    {Platform::FontStyle::Normal, Engine::SpriteAssetID("Textures/UI/ui_icons", "ui_type_normal")},
    {Platform::FontStyle::Italic, Engine::SpriteAssetID("Textures/UI/ui_icons", "ui_type_italic")},
    {Platform::FontStyle::BoldItalic, Engine::SpriteAssetID("Textures/UI/ui_icons", "ui_type_bold_italic")}};

constexpr Platform::Color BLACK = {0, 0, 0, 1};
constexpr Platform::Color WORD_COLOURS[] = {
    BLACK, {1, 1, 1, 1}, {1, 0, 0, 1}, {0, 1, 0, 1}, {0, 0, 1, 1}, {1, 235 / 255.0f, 4 / 255.0f, 1}, {0.5f, 0.5f, 0.5f, 1}};

}  // namespace

std::shared_ptr<Engine::TaskChain> TextTool::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCreationTool::GetInitialisationTasks(std::move(initData));
    std::vector<Engine::AssetID> assets = {FONT};
    for (const TextToolCategoryDesc& style : STYLES) assets.push_back(style.Icon);
    chain->Add(CreateLoadAssetsTask(assets));
    return chain;
}

std::shared_ptr<Engine::TaskChain> TextTool::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCreationTool::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ActivateUI(); });
    return chain;
}

void TextTool::ActivateUI() {
    for (const TextToolCategoryDesc& style : STYLES) AddStyle(style.Look, style.Icon);
    if (!layerReactivated) AddWords();
    MarkColour();
    const auto* style = std::ranges::find(STYLES, Words() ? Words()->Style() : Platform::FontStyle::Normal, &TextToolCategoryDesc::Look);
    SelectCategory(style == std::end(STYLES) ? categories.front() : categories[style - STYLES]);
    line = Engine::NodeUtils::GetNamed(RootTransform->Owner(), "WordsField").Get<Platform::InputField>();
    line->SetValue(Words() ? Words()->Text() : "");
    done = Engine::NodeUtils::GetNamed(RootTransform->Owner(), "Done").Get<Platform::Button>();
    AddButtonListener(done.Get(), Platform::Bind(this, [this] { ShowLine(false); }));
    ShowLine(Words() != nullptr);
}

// Whatever their style is.
void TextTool::MarkColour() {
    const auto words = Words();
    const auto* colour = std::ranges::find(WORD_COLOURS, words ? words->Colour() : BLACK);
    if (colour == std::end(WORD_COLOURS)) return;
    for (const Category& category : categories) category->LastSelectedItem = category->items[colour - WORD_COLOURS];
}

void TextTool::ShowLine(bool shown) {
    line->Owner().Parent()->SetActive(shown);
    if (shown) line->StartTyping();
}

void TextTool::AddWords() {
    const auto words = Editor().CreateLayer<TextLayer>();
    Layer = words;
    if (words) words->SetText(GetLoadedObject<Platform::Font>(FONT), FONT, BLACK, "");
}

void TextTool::AddStyle(Platform::FontStyle style, const Engine::AssetID& icon) {
    const Category category = AddCategory(GetLoadedObject<Platform::Sprite>(icon), [this, style] { ChangeFontStyle(style); });
    for (const Platform::Color& colour : WORD_COLOURS) AddColour(category, colour, [this, colour] { ChangeColour(colour); });
}

void TextTool::ChangeFontStyle(Platform::FontStyle style) {
    if (const auto words = Words()) words->SetStyle(style);
}
void TextTool::ChangeColour(Platform::Color colour) {
    if (const auto words = Words()) words->SetColour(colour);
}

void TextTool::GameUpdate(float dt) {
    AbstractCreationTool::GameUpdate(dt);
    const auto words = Words();
    if (!words || !line || !line->Running()) return;
    words->SetText(line->Value());
    done->interactable = words->LayerModified;
}

void TextTool::Deactivate() {
    if (IsActive) ShowLine(false);
    AbstractCreationTool::Deactivate();
}

}  // namespace Game
