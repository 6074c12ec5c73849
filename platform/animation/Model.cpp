/*
 * Turns a read glTF file into a tree of objects with meshes, skeletons and either an animator or a
 * clip player. The constructor only reads and parses; Build then makes the objects, and only after
 * them the meshes and skeletons, which refer to nodes by index through `objects`. Clips and graph
 * outlive the build, while the file and the index are dropped at its end.
 */
#include "platform/animation/Model.h"

#include <nlohmann/json.hpp>

#include "platform/animation/Animator.h"
#include "platform/animation/ClipPlayer.h"
#include "platform/animation/GltfFile.h"
#include "platform/animation/SkinnedMeshRenderer.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"

namespace Platform {
namespace {

// The first look goes into the renderer's own place and the others behind it in `moreLooks`, in
// the file's order. A shape without looks leaves the renderer's look as it was.
void SetShape(MeshRenderer& renderer, const GltfFile::Shape& shape) {
    renderer.Geometry = shape.Geometry;
    if (!shape.Looks.empty()) renderer.Look = shape.Looks.front();
    for (std::size_t i = 1; i < shape.Looks.size(); ++i) renderer.moreLooks.emplace_back(shape.Looks[i]);
}

}  // namespace

// Empty companion texts count as absent: without clip settings an empty JSON object is passed on,
// and without an animator text `graph` stays null, which Build takes as the sign to use a
// ClipPlayer. The graph is made last because it needs the clips.
Model::Model(const ResourceFile& source) {
    const std::string clipText = source.Companion(".clips"), animatorText = source.Companion(".animator");
    file = std::make_unique<GltfFile>(source.Bytes, clipText.empty() ? Json::object() : ParseJson(clipText, "its .clips"), source.File);
    clips = file->Clips;
    if (!animatorText.empty()) graph = std::make_shared<AnimatorGraph>(ParseJson(animatorText, "its .animator"), clips);
}

Model::~Model() = default;

std::shared_ptr<Resource> Model::Part(std::string_view name) {
    return clips->Find(name);
}

// Runs once: at its end it gives up the file that it reads from.
void Model::Build() {
    // Nodes that no root leads to keep a null pointer here, so the loops below have to test for
    // it.
    objects.resize(file->Nodes.size());
    // A single root node becomes the template's root itself. With several, or none, an object with
    // the model's name is put above them, so that there is one root in any case.
    if (file->Roots.size() == 1) {
        BuildNode(file->Roots[0], nullptr);
    } else {
        Object& root = AddNode(std::string(Name()), nullptr);
        for (const int node : file->Roots) BuildNode(node, &root);
    }
    BuildMeshes();

    if (graph) {
        auto& animator = Root().Add<Animator>();
        animator.graph = graph;
        // Objects and nodes share their index, which is how a bone's role finds its object.
        for (std::size_t i = 0; i < objects.size(); ++i)
            if (objects[i] && !file->Nodes[i].BoneRole.empty()) animator.bones.push_back({file->Nodes[i].BoneRole, objects[i]});
    } else if (!clips->Names().empty()) {
        Root().Add<ClipPlayer>().clips = clips;
    }
    objects.clear();
    file.reset();
}

// Builds a node and then its children, depth first. The object is entered under its node's index,
// so that skins, meshes and bone roles can find it later.
Object& Model::BuildNode(int index, Object* parent) {
    const GltfFile::Node& node = file->Nodes.at(index);
    Object& object = AddNode(node.Name, parent);
    object.Transform.SetLocalPosition(node.Position);
    object.Transform.SetLocalRotation(node.Rotation);
    object.Transform.SetLocalScale(node.Scale);
    objects[index] = &object;
    for (const int child : node.Children) BuildNode(child, &object);
    return object;
}

// Needs the whole tree, since a skin may name bones anywhere in it. Skeletons are made first, in
// the order of the skins, so that a node's skin number is also an index into `skeletons`.
void Model::BuildMeshes() {
    std::vector<Skeleton*> skeletons;
    for (const GltfFile::Skin& skin : file->Skins) {
        Skeleton& skeleton = *skeletons.emplace_back(&Root().Add<Skeleton>());
        skeleton.rest = skin.Rest;
        // The order must stay that of the skin: Skeleton pairs bone i with the rest pose's matrix
        // i.
        for (const int bone : skin.Bones) skeleton.bones.emplace_back(objects.at(bone));
    }
    for (std::size_t i = 0; i < objects.size(); ++i) {
        const GltfFile::Node& node = file->Nodes[i];
        // A negative mesh number means that the node shows nothing, just as a negative skin number
        // below means that its mesh follows no bones.
        if (!objects[i] || node.Mesh < 0) continue;
        const GltfFile::Shape& shape = file->Meshes.at(node.Mesh);
        if (node.Skin < 0) {
            SetShape(objects[i]->Add<MeshRenderer>(), shape);
            continue;
        }
        auto& renderer = objects[i]->Add<SkinnedMeshRenderer>();
        SetShape(renderer, shape);
        renderer.skeleton = skeletons.at(node.Skin);
        renderer.reach = node.Reach;
    }
}

}  // namespace Platform
