#include "game/hud/ExtraReward.h"

#include "engine/services/localisation/Localisation.h"
#include "platform/core/Random.h"
#include "platform/core/Utf8.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/LayoutElement.h"

namespace Game {

REGISTER_COMPONENT(ExtraReward)

namespace {

using Type = ExtraReward::Type;

struct Amount {
    int Value;
    const char* Colour;
};
constexpr std::array AMOUNTS = {Amount{100, "#1F1A18"}, Amount{150, "#2459C4"}, Amount{200, "#2E7D3A"}};

struct Title {
    Type RewardType;
    const char *First, *Second;  // lines; the second may be none
    const char* Group;
};
constexpr std::array TITLES = {Title{Type::Firebugs, "interface.Shiner_House_Info_Text", nullptr, ""},
                               Title{Type::Extra_Experience, "interface.QUEST.XP_POPUP_TITLE", nullptr, ""},
                               Title{Type::Sticker, "interface.Reward_Sticker", nullptr, ""},
                               Title{Type::Colour, "interface.UI_COSTUME", "interface.UI_COLOUR", ""},
                               Title{Type::HairColour, "interface.CHARACTER_CUSTOMISATION.HAIR_TITLE", "interface.UI_COLOUR", ""},
                               Title{Type::Prompt, "interface.RewardCache_Prompt", nullptr, ""},
                               Title{Type::ProfilingQuiz, "interface.EXTRA_REWARD_PERSONALITY", nullptr, ""},
                               Title{Type::AnimalFeed, "interface.Animal_Feed", nullptr, ""},
                               Title{Type::Counterweight, "consumable.counterweight", nullptr, "DisplayName"},
                               Title{Type::Cement, "consumable.cement", nullptr, "DisplayName"},
                               Title{Type::Costume, "interface.Reward_Costume", nullptr, ""}};

bool IsAmount(Type type) {
    return type == Type::Firebugs || type == Type::Extra_Experience;
}

}  // namespace

void ExtraReward::Setup(Type type) {
    RewardType = type;
    RewardAmount = 0;
    if (IsAmount(type)) {
        const Amount& amount = AMOUNTS[Platform::Random::Get().Index(static_cast<int>(AMOUNTS.size()))];
        RewardAmount = amount.Value;
        rewardAmountText->color = Platform::Color::FromHex(amount.Colour);
    }
    rewardAmountText->Owner().SetActive(IsAmount(type));
    rewardAmountText->text = std::to_string(RewardAmount);
    rewardTitle->text = TitleForReward();
    for (const RewardImages& picture : bonusRewardImages) {
        const bool isIt = picture.contentType == type;
        picture.contentImage->Owner().SetActive(isIt);
        if (isIt) activeReward = picture.contentImage;
    }
}

void ExtraReward::OnStart() {
    if (auto* size = Owner().Get<Platform::LayoutElement>()) size->preferredWidth = size->preferredHeight = SIZE;
}

std::string ExtraReward::TitleForReward() const {
    const auto title = std::ranges::find(TITLES, RewardType, &Title::RewardType);
    if (title == TITLES.end()) return {};
    const auto text = [&](const char* id) { return Engine::Localisation::Get().GetTranslation(id, title->Group); };
    return Platform::Utf8::ToUpper(title->Second ? text(title->First) + "\n" + text(title->Second) : text(title->First));
}

void ExtraReward::SetupStickerImage(std::shared_ptr<Platform::Sprite> sprite) {
    if (!activeReward) return;
    activeReward->Sprite = std::move(sprite);
    activeReward->SetEnabled(activeReward->Sprite != nullptr);
}

void ExtraReward::SetupRewardImageColor(Platform::Color colour) {
    if (activeReward) activeReward->color = colour;
}

}  // namespace Game
