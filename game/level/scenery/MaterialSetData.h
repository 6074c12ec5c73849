#pragma once

#include <memory>
#include <string>
#include <vector>

#include "platform/render/Material.h"

namespace Game {

struct MaterialEntity {
    std::shared_ptr<Platform::Material> TargetMaterial;
    int WeightFactor = 0;  // against those of the others

    MaterialEntity Clone() const { return *this; }

    BOOST_DESCRIBE_CLASS(MaterialEntity, (), (TargetMaterial, WeightFactor), (), ())
};

// Materials for things that stand about in numbers, so that no two look quite the same. Written as a JSON file.
class MaterialSetData {
public:
    using MaterialPointer = std::shared_ptr<Platform::Material>;

    // Only the first ones are in use. Setting it adds empty ones at the end, or takes some away.
    int TotalMaterials() const { return totalMaterials; }
    void SetTotalMaterials(int count);

    MaterialPointer GetRandomMaterial() const;                   // by weight; none from an empty set
    const MaterialEntity* GetMaterialEntityAt(int index) const;  // none beyond the end
    void SetMaterialEntityAt(int index, MaterialEntity entity);

    std::string GetSuggestedName() const;  // for its file, after the first material
    static std::string GetSuggestedName(const Platform::Material* material);

    BOOST_DESCRIBE_CLASS(MaterialSetData, (), (), (), (totalMaterials, materialEntities))

private:
    int totalMaterials = 0;
    std::vector<MaterialEntity> materialEntities;
};

}  // namespace Game
