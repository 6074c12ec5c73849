/*
 * Holds a list of weighted materials, draws one of them at random and suggests a file name for the
 * set. The draw and the access by index go by totalMaterials, so that number must match the length
 * of the list.
 */
#include "game/level/scenery/MaterialSetData.h"

#include <numeric>

#include "platform/core/Random.h"

namespace Game {

void MaterialSetData::SetTotalMaterials(int count) {
    materialEntities.resize(count);
    // Changes together with the vector, as the bounds checks below ask this number and not the
    // vector's size.
    totalMaterials = count;
}

// The last one takes what the others leave, also the turn of one without a material.
MaterialSetData::MaterialPointer MaterialSetData::GetRandomMaterial() const {
    if (totalMaterials == 0) return nullptr;
    const MaterialPointer& last = materialEntities[totalMaterials - 1].TargetMaterial;
    if (totalMaterials == 1) return last;
    const int total = std::accumulate(materialEntities.begin(), materialEntities.end(), 0,
                                      [](int sum, const MaterialEntity& entity) { return sum + entity.WeightFactor; });
    // With weights 2, 3 and 5 a draw of 4 becomes 2 after the first and -1 after the second, so
    // the second is taken.
    int drawn = Platform::Random::Get().Between(1, total + 1);
    for (int i = 0; i < totalMaterials - 1; ++i) {
        drawn -= materialEntities[i].WeightFactor;
        if (drawn <= 0) return materialEntities[i].TargetMaterial ? materialEntities[i].TargetMaterial : last;
    }
    return last;
}

const MaterialEntity* MaterialSetData::GetMaterialEntityAt(int index) const {
    return index < totalMaterials ? &materialEntities[index] : nullptr;
}

void MaterialSetData::SetMaterialEntityAt(int index, MaterialEntity entity) {
    if (index < totalMaterials) materialEntities[index] = std::move(entity);
}

std::string MaterialSetData::GetSuggestedName() const {
    return GetSuggestedName(materialEntities.empty() ? nullptr : materialEntities.front().TargetMaterial.get());
}

// "rock_moss_02" belongs to "material_set_rock_moss".
std::string MaterialSetData::GetSuggestedName(const Platform::Material* material) {
    if (!material) return "material_set";
    const std::string name(material->Name());
    // Without an underscore rfind gives npos, and the whole name is kept.
    return "material_set_" + name.substr(0, name.rfind('_'));
}

}  // namespace Game
