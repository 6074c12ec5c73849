#pragma once

#include <memory>

#include "platform/scene/SceneFile.h"

namespace Platform {

class AnimatorGraph;
class ClipSet;
struct GltfFile;
struct ResourceFile;

// A ".glb" with the ".clips" and ".animator" files beside it, as a template that files and code use like any other: bones, meshes and
// animator are there before the first hook. docs/animation-files.md explains the files.
class Model : public Template {
public:
    explicit Model(const ResourceFile& file);  // any thread
    ~Model() override;
    void Build();  // the game's thread, before its first use

    const std::shared_ptr<ClipSet>& Clips() const { return clips; }
    std::shared_ptr<Resource> Part(std::string_view name) override;  // a clip

private:
    Object& BuildNode(int index, Object* parent);
    void BuildMeshes();

    std::unique_ptr<GltfFile> file;  // until it is built
    std::shared_ptr<ClipSet> clips;
    std::shared_ptr<AnimatorGraph> graph;
    std::vector<Object*> objects;  // by node, until it is built
};

}  // namespace Platform
