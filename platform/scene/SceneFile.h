#pragma once

#include <memory>
#include <string>
#include <vector>

#include "platform/core/Json.h"
#include "platform/resources/Resource.h"

namespace Platform {

class Object;
class Resources;

// A loaded object tree that is copied into the scene: a button, a canvas, a tile, a model's outfit. Files end in ".template".
class Template : public Resource {
public:
    explicit Template(std::unique_ptr<Json> source);
    ~Template() override;

    // A copy named like the file's root + "(Clone)"; see Object::Clone.
    Object& Instantiate(Object* parent = nullptr) const;
    // The same of the one with this path. Throws std::runtime_error when it is missing.
    static Object& InstantiateFrom(const std::string& path, Object* parent = nullptr);
    // The tree itself, which is never shown: its nodes can be copied one by one, and read.
    Object& Root() const { return *root; }

protected:
    // For kinds of files that build their tree themselves, from the root down.
    Template();
    Object& AddNode(std::string name, Object* parent);  // none: the root

private:
    friend void AddSceneKinds(Resources&);
    std::unique_ptr<Json> source;
    Object* root = nullptr;
};

// A scene: {"settings": {…}, "objects": […]}. Files end in ".scene". Loaded through Scenes::Load.
class SceneFile : public Resource {
public:
    explicit SceneFile(std::unique_ptr<Json> source);
    ~SceneFile() override;

    // New objects, not yet in the scene. Throws std::runtime_error with all faults of the file.
    std::vector<Object*> Build() const;
    const Json& Settings() const;

private:
    std::unique_ptr<Json> source;
};

void AddSceneKinds(Resources& resources);

}  // namespace Platform
