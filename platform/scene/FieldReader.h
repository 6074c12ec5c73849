#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "platform/core/Json.h"

namespace Platform {

class Component;
class Object;
class Resource;

// Turns the references in a file's fields into objects and resources. Faults throw std::runtime_error; the loader adds file and object.
class FieldReader {
public:
    FieldReader() = default;  // for resources, which refer to no objects
    FieldReader(Object& root, Object& self) : root(&root), self(&self) {}
    virtual ~FieldReader() = default;

    // "#" is the object itself, "#x" the node with id x, else the first one named x in the file.
    virtual Object* FindObject(const std::string& reference);
    // By resource path; sprites as "sheet:sprite". Throws when it is missing.
    std::shared_ptr<Resource> LoadResource(const std::string& path);

private:
    Object* root = nullptr;
    Object* self = nullptr;
};

}  // namespace Platform
