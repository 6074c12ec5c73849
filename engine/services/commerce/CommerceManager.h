#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/framework/game/AbstractGameComponent.h"
#include "engine/services/commerce/Product.h"
#include "platform/core/OrderedMap.h"

namespace Engine {

// The catalogue of what can be owned, built anew at every start.
class CommerceManager : public AbstractGameComponent {
public:
    using ProductPointer = std::shared_ptr<Product>;

    ProductPointer GetProductByID(const std::string& id) const;
    std::vector<ProductPointer> GetProducts(const std::vector<std::string>& productIDs) const;  // those that are there
    std::shared_ptr<ProductGroup> GetProductGroupByID(const std::string& id) const;

    // The first product of an id stays.
    void AddProduct(const ProductPointer& product, const std::string& group);
    // A piece of clothing; its id must not be registered yet.
    void AddClothingProduct(const std::string& id, const std::string& name);

    COMPONENT(CommerceManager, AbstractGameComponent)

private:
    Platform::OrderedMap<std::string, std::shared_ptr<ProductGroup>> productGroups;
    Platform::OrderedMap<std::string, ProductPointer> products;
};

}  // namespace Engine
