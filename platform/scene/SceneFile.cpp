/*
 * Turns JSON files into object trees. A template builds its tree once, while it is loaded, and
 * Instantiate clones that; a scene keeps its JSON and builds new objects at each call of Build.
 * AddSceneKinds tells Resources how to do both.
 */
#include "platform/scene/SceneFile.h"

#include <nlohmann/json.hpp>

#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/scene/ObjectBuilder.h"

namespace Platform {

Template::Template(std::unique_ptr<Json> source) : source(std::move(source)) {}
Template::Template() = default;
// The template owns its tree.
Template::~Template() {
    delete root;
}

// Links parent and child in both directions. Pass no parent just once, for the root, since a
// second such call would replace it.
Object& Template::AddNode(std::string name, Object* parent) {
    Object* node = new Object(std::move(name));
    node->parent = parent;
    if (parent)
        parent->children.push_back(node);
    else
        root = node;
    return *node;
}

// Needs a root, from loading or from AddNode.
Object& Template::Instantiate(Object* parent) const {
    return root->Clone(parent);
}

Object& Template::InstantiateFrom(const std::string& path, Object* parent) {
    const auto found = Resources::Get().Load<Template>(path);
    if (!found) throw std::runtime_error("template " + path + std::string(MISSING));
    return found->Instantiate(parent);
}

SceneFile::SceneFile(std::unique_ptr<Json> source) : source(std::move(source)) {}
SceneFile::~SceneFile() = default;

std::vector<Object*> SceneFile::Build() const {
    const auto objects = source->find("objects");
    if (objects == source->end() || !objects->is_array()) throw std::runtime_error(Path + ": a scene needs a list of \"objects\"");
    // One root holds the file while it is built, so that references find everything.
    return ObjectBuilder(Path).BuildAll(*objects);
}

const Json& SceneFile::Settings() const {
    // Static, so that a reference to it can be returned when the file has no settings.
    static const Json NONE = Json::object();
    const auto settings = source->find("settings");
    return settings == source->end() ? NONE : *settings;
}

void AddSceneKinds(Resources& resources) {
    const auto parse = [](const ResourceFile& file) {
        return std::make_unique<Json>(ParseJson(file.Bytes, file.File.filename().string()));
    };
    resources.AddKind({{".template"},
                       [parse](const ResourceFile& file) { return std::make_shared<Template>(parse(file)); },
                       [](Resource& resource) {
                           auto& made = static_cast<Template&>(resource);
                           made.root = ObjectBuilder(made.Path).Build(*made.source);
                           // From here on the tree stands in for the JSON, which is freed.
                           made.source.reset();
                       }});
    // No second step: the objects are made on demand by Build.
    resources.AddKind({{".scene"}, [parse](const ResourceFile& file) { return std::make_shared<SceneFile>(parse(file)); }, {}});
}

}  // namespace Platform
