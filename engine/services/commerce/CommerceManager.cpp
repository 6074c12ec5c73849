/*
 * Keeps products by id and also sorted into groups, which come into being with their first
 * product. Lookups give null for an unknown id.
 */
#include "engine/services/commerce/CommerceManager.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(CommerceManager)

std::shared_ptr<Product> CommerceManager::GetProductByID(const std::string& id) const {
    const auto* product = products.Find(id);
    return product ? *product : nullptr;
}

std::shared_ptr<ProductGroup> CommerceManager::GetProductGroupByID(const std::string& id) const {
    const auto* group = productGroups.Find(id);
    return group ? *group : nullptr;
}

std::vector<std::shared_ptr<Product>> CommerceManager::GetProducts(const std::vector<std::string>& productIDs) const {
    std::vector<ProductPointer> found;
    // Unknown ids are left out, so the result can be shorter than the request; its order follows
    // the request.
    for (const std::string& id : productIDs)
        if (const ProductPointer product = GetProductByID(id)) found.push_back(product);
    return found;
}

void CommerceManager::AddProduct(const ProductPointer& product, const std::string& group) {
    auto& members = productGroups[group];
    // The lookup has just put an empty pointer there for a new group.
    if (!members) members = std::make_shared<ProductGroup>();
    // The product refers to its group weakly while the group owns the product, so the two don't
    // keep each other alive.
    product->ProductGroups.emplace(group, members);
    members->Products.emplace(product->ID, product);
    products.Add(product->ID, product);
}

void CommerceManager::AddClothingProduct(const std::string& id, const std::string& name) {
    if (GetProductByID(id)) throw std::logic_error("There is a product " + id + " already.");
    AddProduct(std::make_shared<Product>(Product{id, name, name, 0, "clothing", "", {}}), "clothing");
}

}  // namespace Engine
