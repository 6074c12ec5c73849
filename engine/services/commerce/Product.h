#pragma once

#include <map>
#include <memory>
#include <string>

namespace Engine {

struct Product;

struct ProductGroup {
    std::string ID, Name;
    std::map<std::string, std::shared_ptr<Product>> Products;  // by id
};

// Something that a player can own: a story, a quiz, a piece of clothing.
struct Product {
    std::string ID;
    std::string Name, Description;
    int Price = 0;          // firebugs
    std::string Type;       // the content's type, or "clothing"
    std::string ContentID;  // of the content item that it stands for
    std::map<std::string, std::weak_ptr<ProductGroup>> ProductGroups;
    bool IsUsedUp = false;  // by using it, so it matters how many there are
};

}  // namespace Engine
