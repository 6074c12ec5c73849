#pragma once

#include <array>

#include "engine/services/assets/Asset.h"
#include "engine/services/commerce/Product.h"
#include "game/hud/ExperienceRewardCanvasElements.h"

namespace Game {

// One gift out of a reward cache: a picture, its name, and for firebugs and experience how much.
class ExtraReward : public Platform::Component {
public:
    using Type = ExperienceRewardCanvasElements::ExtraRewardType;

    static constexpr float SIZE = 128;  // in its row

    struct RewardImages {
        Type contentType = Type::Firebugs;
        Platform::Ref<Platform::Image> contentImage;
        BOOST_DESCRIBE_CLASS(RewardImages, (), (contentType, contentImage), (), ())
    };
    Platform::Ref<Platform::Text> rewardTitle, rewardAmountText;
    std::vector<RewardImages> bonusRewardImages;  // one a type

    Type RewardType = Type::Firebugs;
    std::shared_ptr<Engine::Product> RewardProduct;  // none for amounts
    Engine::AssetID AssetID;                         // of a sticker's or costume's picture
    int RewardAmount = 0;                            // 0 for items

    void Setup(Type type);
    std::string TitleForReward() const;
    void SetupStickerImage(std::shared_ptr<Platform::Sprite> sprite);  // none: there is no picture
    void SetupRewardImageColor(Platform::Color colour);

    void OnStart() override;

    COMPONENT(ExtraReward, Platform::Component, rewardTitle, rewardAmountText, bonusRewardImages)

private:
    Platform::Ref<Platform::Image> activeReward;
};

}  // namespace Game
