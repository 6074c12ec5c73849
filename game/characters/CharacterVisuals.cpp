#include "game/characters/CharacterVisuals.h"

#include <algorithm>
#include <stdexcept>

#include "engine/services/commerce/ClothingData.h"
#include "platform/animation/SkinnedMeshRenderer.h"
#include "platform/core/Random.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::Home {

REGISTER_COMPONENT(CharacterVisuals)

namespace {

// The first and the last one come half as often as the others.
BodyPartDictionary::Mesh GetRandomPart(const BodyPartDictionary& meshes) {
    if (meshes.Values.empty()) return nullptr;
    const float last = static_cast<float>(meshes.Values.size() - 1);
    return meshes.Values[static_cast<std::size_t>(Platform::Random::Get().Value() * last + 0.5f)];
}

std::string WithoutClothes(std::string itemID) {
    constexpr std::string_view CLOTHES = "Clothes";
    for (std::size_t at = 0; (at = itemID.find(CLOTHES, at)) != std::string::npos;) itemID.erase(at, CLOTHES.size());
    return itemID;
}

}  // namespace

bool BodyPartDictionary::ContainsKey(std::string_view id) const {
    return std::find(Keys.begin(), Keys.end(), id) != Keys.end();
}

const BodyPartDictionary::Mesh& BodyPartDictionary::operator[](std::string_view id) const {
    const auto found = std::find(Keys.begin(), Keys.end(), id);
    if (found == Keys.end()) throw std::runtime_error("key not found " + std::string(id));
    return Values.at(found - Keys.begin());
}

BodyPartConfig::BodyPartConfig(const CustomizableBodyPart& options) : BodyPartOptions(&options) {
    if (!options.ChangeableMeshes.Values.empty()) ActiveMesh = options.ChangeableMeshes.Values.front();
    if (!options.ColorOptions.empty()) Color = options.ColorOptions.front();
}

// Made at the first question, since a model may be dressed before it is ever shown.
const nlohmann::ordered_map<std::string, BodyPartConfig>& CharacterVisuals::CurrentConfig() {
    if (currentConfig.empty())
        for (const CustomizableBodyPart& part : CustomizableBodyParts)
            if (!currentConfig.emplace(part.BodyPartID, BodyPartConfig(part)).second)
                throw std::runtime_error(CharacterID + " has two body parts [" + part.BodyPartID + "]");
    return currentConfig;
}

void CharacterVisuals::OnCreated() {
    ApplyActiveMeshes();
}

void CharacterVisuals::ApplyActiveMeshes() {
    const auto& config = CurrentConfig();
    for (auto* mesh : Owner().GetAllBelow<Platform::SkinnedMeshRenderer>())
        mesh->SetEnabled(std::any_of(config.begin(), config.end(), [&](const auto& part) { return part.second.ActiveMesh == mesh; }));
}

void CharacterVisuals::RandomizeBodyParts() {
    CurrentConfig();
    for (auto& [id, part] : currentConfig) part.ActiveMesh = GetRandomPart(part.BodyPartOptions->ChangeableMeshes);
    ApplyActiveMeshes();
}

void CharacterVisuals::SetBodyPart(const std::string& bodyPartID, std::string_view meshID) {
    BodyPartConfig& part = ConfigOf(bodyPartID);
    part.ActiveMesh = part.BodyPartOptions->ChangeableMeshes[meshID];
    ApplyActiveMeshes();
}

void CharacterVisuals::SetBodyPartColor(const std::string& bodyPartID, const Platform::Color& color) {
    BodyPartConfig& part = ConfigOf(bodyPartID);
    if (!part.BodyPartOptions->IsColorChangable)
        throw std::runtime_error("Cannot change the color of [" + bodyPartID + "] body part on character: " + CharacterID);
    part.Color = color;
    for (const auto& mesh : part.BodyPartOptions->ChangeableMeshes.Values) mesh->Look.Own().Colors[CUTOUT_SHADER_COLOR_NAME] = color;
}

void CharacterVisuals::SetFromClothingData(const WornItems& clothes) {
    CurrentConfig();
    for (const auto& [bodyPartID, item] : clothes) {
        const auto part = currentConfig.find(bodyPartID);
        if (part == currentConfig.end()) continue;
        const BodyPartDictionary& meshes = part->second.BodyPartOptions->ChangeableMeshes;
        const std::string name = WithoutClothes(item.ClothingItemID);
        const std::string key = meshes.ContainsKey(name) ? name : "Clothes" + name;
        if (!meshes.ContainsKey(key)) continue;
        part->second.ActiveMesh = meshes[key];
        if (part->second.BodyPartOptions->IsColorChangable) SetBodyPartColor(bodyPartID, item.ClothingColor);
    }
    ApplyActiveMeshes();
}

void CharacterVisuals::SetFromClothingData(const Engine::ClothingData& clothes) {
    WornItems items;
    for (const auto& [bodyPartID, item] : clothes.Clothes) items[bodyPartID] = {item->ClothingItemID, item->ClothingColor};
    SetFromClothingData(items);
}

BodyPartConfig& CharacterVisuals::ConfigOf(const std::string& bodyPartID) {
    CurrentConfig();
    const auto part = currentConfig.find(bodyPartID);
    if (part == currentConfig.end()) throw std::runtime_error(CharacterID + " has no body part [" + bodyPartID + "]");
    return part->second;
}

}  // namespace Game::Home
