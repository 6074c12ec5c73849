#pragma once

#include <memory>
#include <string>

#include "engine/services/persistence/BasePersistable.h"
#include "platform/core/Maths.h"
#include "platform/core/OrderedMap.h"

namespace Engine {

// The same as authored in a canvas: a choice of the first avatars.
struct ClothingItemConfigModel {
    std::string ClothingItemID;     // "ClothesA", "HairB"
    Platform::Color ClothingColor;  // white
    BOOST_DESCRIBE_CLASS(ClothingItemConfigModel, (), (ClothingItemID, ClothingColor), (), ())
};

// A wearable item and its colour.
class ClothingItemConfig : public BasePersistable {
public:
    ClothingItemConfig() = default;
    ClothingItemConfig(std::string clothingItemID, Platform::Color clothingColor)
        : ClothingItemID(std::move(clothingItemID)), ClothingColor(clothingColor) {}
    ClothingItemConfig(const ClothingItemConfigModel& model) : ClothingItemConfig(model.ClothingItemID, model.ClothingColor) {}

    std::string ClothingItemID;
    Platform::Color ClothingColor;

    PERSISTED(ClothingItemConfig, BasePersistable, ClothingItemID, ClothingColor)
    static constexpr Persisted MARKS[] = {{"ClothingItemID", "clothingitemID"}, {"ClothingColor", "color"}};
};

// An avatar: its base model, and what it wears on each body part ("body", "clothes", "head", "hair").
class ClothingData : public BasePersistable {
public:
    explicit ClothingData(std::string baseAvatar = {}) : BaseAvatar(std::move(baseAvatar)) {}

    std::string BaseAvatar;  // "Avatar_Female" or "Avatar_Male"
    Platform::OrderedMap<std::string, std::shared_ptr<ClothingItemConfig>> Clothes;

    void ChangeClothes(const std::string& bodyPartID, const ClothingItemConfig& data);
    void SetBaseAvatar(std::string baseAvatar) { BaseAvatar = std::move(baseAvatar); }

    PERSISTED(ClothingData, BasePersistable, BaseAvatar, Clothes)
    static constexpr Persisted MARKS[] = {{"BaseAvatar", "baseAvatar"}, {"Clothes", "clothes"}};
};

}  // namespace Engine
