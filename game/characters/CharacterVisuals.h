#pragma once

#include <nlohmann/ordered_map.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "engine/services/commerce/ClothingData.h"
#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Engine {
class ClothingData;
}
namespace Platform {
class SkinnedMeshRenderer;
}

namespace Game::Home {

// The meshes that one body part can show, by id and in the order of their buttons.
class BodyPartDictionary {
public:
    using Mesh = Platform::Ref<Platform::SkinnedMeshRenderer>;

    std::vector<std::string> Keys;
    std::vector<Mesh> Values;

    bool ContainsKey(std::string_view id) const;
    const Mesh& operator[](std::string_view id) const;  // throws std::runtime_error for an unknown id

    BOOST_DESCRIBE_CLASS(BodyPartDictionary, (), (Keys, Values), (), ())
};

// What a model offers for one body part.
struct CustomizableBodyPart {
    std::string BodyPartID;  // "body", "clothes", "head", "hair"
    BodyPartDictionary ChangeableMeshes;
    bool IsColorChangable = false;
    std::vector<Platform::Color> ColorOptions;  // the first one is the start colour

    BOOST_DESCRIBE_CLASS(CustomizableBodyPart, (), (BodyPartID, ChangeableMeshes, IsColorChangable, ColorOptions), (), ())
};

// What one body part wears now.
struct BodyPartConfig {
    BodyPartConfig() = default;
    explicit BodyPartConfig(const CustomizableBodyPart& options);

    const CustomizableBodyPart* BodyPartOptions = nullptr;
    BodyPartDictionary::Mesh ActiveMesh;  // none: nothing is shown
    Platform::Color Color = {0, 0, 0, 0};
};

using WornItems = nlohmann::ordered_map<std::string, Engine::ClothingItemConfigModel>;  // by body part

// Dresses a character model: of each body part one mesh is shown, in a colour where the part can be coloured. It works on hidden models,
// too. Skinned meshes that belong to no body part are never seen.
class CharacterVisuals : public Platform::Component {
public:
    static constexpr const char* CUTOUT_SHADER_COLOR_NAME = "_InputColor";

    std::string CharacterID;
    std::vector<CustomizableBodyPart> CustomizableBodyParts;

    const nlohmann::ordered_map<std::string, BodyPartConfig>& CurrentConfig();

    // These three throw std::runtime_error for a body part, mesh or colour that the model lacks.
    void SetBodyPart(const std::string& bodyPartID, std::string_view meshID);
    void SetBodyPartColor(const std::string& bodyPartID, const Platform::Color& color);
    void RandomizeBodyParts();  // meshes only
    // Skips what the model lacks, and leaves alone what is not named.
    void SetFromClothingData(const WornItems& clothes);
    void SetFromClothingData(const Engine::ClothingData& clothes);

    void ApplyActiveMeshes();

    void OnCreated() override;

    COMPONENT(CharacterVisuals, Component, CharacterID, CustomizableBodyParts)

private:
    BodyPartConfig& ConfigOf(const std::string& bodyPartID);

    nlohmann::ordered_map<std::string, BodyPartConfig> currentConfig;
};

}  // namespace Game::Home
