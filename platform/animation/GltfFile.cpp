/*
 * Turns the bytes of a ".glb" into nodes, skins, meshes with their materials, and clips, mirroring
 * the x axis on the way. The constructor leads through it: it parses, reads nodes and skins, then
 * the meshes, whose reach needs the skins, and last the animations, to which the ClipSet adds what
 * the JSON says. Nodes, meshes and skins refer to each other by index, so the lists keep the order
 * of the file. Geometry is either held in memory or wrapped in a StoredMesh that can read it from
 * the file again.
 */
#include "platform/animation/GltfFile.h"

#include <tiny_gltf.h>

#include <cstring>
#include <fstream>
#include <glm/gtc/type_ptr.hpp>
#include <glm/gtx/matrix_decompose.hpp>
#include <nlohmann/json.hpp>
#include <set>

#include "platform/animation/GltfMesh.h"
#include "platform/core/Log.h"
#include "platform/render/DrawList.h"
#include "platform/render/PictureFile.h"
#include "platform/render/StoredMesh.h"

namespace Platform {
namespace {

// Mirroring x keeps the sense of a turn about x and reverses those about y and z. Input and result
// are both in the order x, y, z, w.
Vector4 MirroredTurn(const float* q) {
    return {q[0], -q[1], -q[2], q[3]};
}
// Equals a mirror matrix applied on both sides: the first row and first column change sign, except
// for their common element, which would change twice. A translation of (3, 1, 2) becomes (-3, 1,
// 2).
Matrix4 MirroredMatrix(const float* values) {
    Matrix4 matrix = glm::make_mat4(values);
    for (int i = 1; i < 4; ++i) {
        matrix[0][i] = -matrix[0][i];
        matrix[i][0] = -matrix[i][0];
    }
    return matrix;
}

// Out of the file that has just been parsed.
GltfBytes BytesOf(const tinygltf::Model& model) {
    // Holds the model by reference, so the function may be used only while the model lives.
    return [&model](int buffer, std::size_t from, std::size_t size) {
        const auto start = model.buffers.at(buffer).data.begin() + static_cast<std::ptrdiff_t>(from);
        return std::string(start, start + static_cast<std::ptrdiff_t>(size));
    };
}

GltfValues Read(const tinygltf::Model& model, int accessor) {
    return GltfPlace(model, accessor).Read(BytesOf(model));
}

// Unnamed nodes get a name from their index, such as "Node 7". ReadNode and ReadAnimation both ask
// here, so that a clip's slots fit the names of the nodes.
std::string NameOf(const tinygltf::Model& model, int node) {
    const std::string& name = model.nodes.at(node).name;
    return name.empty() ? "Node " + std::to_string(node) : name;
}

GltfFile::Node ReadNode(const tinygltf::Model& model, int index) {
    const tinygltf::Node& source = model.nodes[index];
    GltfFile::Node node{NameOf(model, index)};
    if (source.extras.Has("bone role")) node.BoneRole = source.extras.Get("bone role").Get<std::string>();
    node.Children = source.children;
    node.Mesh = source.mesh;
    node.Skin = source.skin;
    // tinygltf keeps doubles, the mirroring takes floats. The temporary vector lives until the end
    // of the statement it is used in, so its data() must not be stored.
    const auto floats = [](const std::vector<double>& values) { return std::vector<float>(values.begin(), values.end()); };
    if (source.matrix.size() == 16) {
        Vector3 skew;
        Vector4 perspective;
        // Shear and perspective are dropped, since a node has no place for them.
        glm::decompose(MirroredMatrix(floats(source.matrix).data()), node.Scale, node.Rotation, node.Position, skew, perspective);
    }
    if (source.translation.size() == 3) node.Position = MirroredPoint(floats(source.translation).data());
    if (source.scale.size() == 3) node.Scale = glm::make_vec3(floats(source.scale).data());
    if (source.rotation.size() == 4) {
        const Vector4 turn = MirroredTurn(floats(source.rotation).data());
        // The quaternion's constructor takes w first, while the Vector4 has it last.
        node.Rotation = Quaternion(turn.w, turn.x, turn.y, turn.z);
    }
    return node;
}

// --- Looks and meshes ---

std::shared_ptr<Texture> ReadPicture(const tinygltf::Model& model, int texture) {
    // A negative index means that the material has no picture.
    if (texture < 0) return nullptr;
    const auto& bytes = model.images.at(model.textures.at(texture).source).image;  // still encoded
    return std::make_shared<Texture>(DecodePicture({reinterpret_cast<const char*>(bytes.data()), bytes.size()}));
}

// The colour of a skinned mesh can be chosen; the one in the file is its start.
std::shared_ptr<Material> ReadMaterial(const tinygltf::Model& model, int index, bool skinned) {
    auto look = std::make_shared<Material>(skinned ? Material::Kind::Character : Material::Kind::Lit);
    // A part without a material still gets a look of the right kind, with that kind's own
    // defaults.
    if (index < 0) return look;
    const auto& source = model.materials.at(index).pbrMetallicRoughness;
    const auto part = [&](std::size_t i) { return static_cast<float>(source.baseColorFactor.at(i)); };
    (skinned ? look->Colors["_InputColor"] : look->MainColor) = Color{part(0), part(1), part(2), part(3)};
    look->MainTexture = ReadPicture(model, source.baseColorTexture.index);
    return look;
}

// Puts each vertex into the space of each bone that moves it, where its length is the distance
// from that bone. Bones with a weight of 0 are left out, as they don't move the vertex and would
// only enlarge the result. A bone number outside of the skeleton throws.
float ReachOf(const Mesh& mesh, const RestPose& rest) {
    float reach = 0;
    for (std::size_t i = 0; i < mesh.Skin.size(); ++i)
        for (int k = 0; k < 4; ++k)
            if (mesh.Skin[i].Weights[k] > 0)
                reach =
                    std::max(reach, glm::length(Vector3(rest.ToBones.at(mesh.Skin[i].Bones[k]) * Vector4(mesh.Vertices[i].Position, 1))));
    return reach;
}

// Reads the binary data that stands in the file itself, behind its text.
GltfBytes BytesLater(const std::filesystem::path& file, std::string_view bytes) {
    // A ".glb" has a 12-byte header, an 8-byte chunk head, the text, another 8-byte chunk head and
    // then the binary data; the text's size stands at byte 12. With 1000 bytes of text the data
    // begins at 28 + 1000 = 1028.
    constexpr std::size_t HEADS = 28, TEXT_SIZE = 12;
    std::uint32_t text;
    // Copied, because the address need not be aligned for an integer.
    std::memcpy(&text, bytes.data() + TEXT_SIZE, sizeof text);
    // Keeps the path and the offset but not `bytes`, which may be gone by the time of the call.
    // The buffer's number is ignored, so this suits only files with a single buffer. The file is
    // opened anew for each piece.
    return [file, start = HEADS + text](int, std::size_t from, std::size_t size) {
        std::string part(size, '\0');
        std::ifstream stream(file, std::ios::binary);
        stream.seekg(static_cast<std::streamoff>(start + from));
        if (!stream.read(part.data(), static_cast<std::streamsize>(size))) throw std::runtime_error("can't be read any more");
        return part;
    };
}

// When the file has gone, nothing is to be seen.
std::shared_ptr<Mesh> Stored(Mesh mesh, const GltfMesh& source, const GltfBytes& bytes, const std::string& name) {
    // The number of corners is noted here, before the mesh is moved away below.
    const auto read = [source, bytes, name, corners = mesh.Indices.size()](bool far) {
        try {
            return source.Read(bytes, far);
        } catch (const std::exception& fault) {
            Log::Error(name + ": " + fault.what());
            Mesh nothing;
            // One vertex and as many corners as before, all of them 0: the ranges of the parts
            // stay valid, but each triangle shrinks to a point.
            nothing.Vertices.resize(1);
            nothing.Skin.resize(1);
            nothing.Indices.resize(corners);
            return nothing;
        }
    };
    return std::make_shared<StoredMesh>(std::move(mesh), source.Parts(), read);
}

GltfFile::Skin ReadSkin(const tinygltf::Model& model, const tinygltf::Skin& source) {
    GltfFile::Skin skin{source.joints, std::make_shared<RestPose>()};
    // GltfMesh stores bone numbers in one byte, which reaches from 0 to 255.
    if (skin.Bones.size() > 256) throw std::runtime_error("a skeleton can have 256 bones at most");
    // Bones for which the file has no matrix keep the identity.
    skin.Rest->ToBones.assign(skin.Bones.size(), Matrix4(1));
    if (source.inverseBindMatrices < 0) return skin;
    const GltfValues matrices = Read(model, source.inverseBindMatrices);
    for (std::size_t i = 0; i < std::min(skin.Bones.size(), matrices.Count()); ++i) skin.Rest->ToBones[i] = MirroredMatrix(matrices[i]);
    return skin;
}

// --- Animations ---

// One value over time, with the file's three ways from key to key.
void ReadChannel(AnimationClip& clip, int slot, const tinygltf::Model& model, const tinygltf::AnimationSampler& sampler,
                 ClipSet::Value what) {
    const bool smooth = sampler.interpolation == "CUBICSPLINE", steps = sampler.interpolation == "STEP";
    const bool rotation = what == ClipSet::Value::Rotation;
    const std::vector<float> times = Read(model, sampler.input).Numbers;
    const GltfValues source = Read(model, sampler.output);
    // A cubic spline has three entries for each key, the other ways have one: 5 keys need 15
    // values.
    if (times.empty() || source.Count() < times.size() * (smooth ? 3 : 1)) throw std::runtime_error("an animation lacks keys");
    // Scales are taken as they are, since mirroring an axis doesn't alter the size along it.
    const auto value = [&](std::size_t i) {
        return rotation                           ? MirroredTurn(source[i])
               : what == ClipSet::Value::Position ? Vector4(MirroredPoint(source[i]), 0)
                                                  : Vector4(glm::make_vec3(source[i]), 0);
    };
    // Straight lines between keys can be handed over as the keys themselves; the other two ways
    // are given as a function of time.
    if (!smooth && !steps) {
        std::vector<AnimationClip::Key<Vector4>> keys;
        for (std::size_t key = 0; key < times.size(); ++key) keys.push_back({times[key], value(key)});
        return clip.AddChannel(slot, rotation, keys);
    }
    clip.AddChannel(slot, rotation, [&](float time) {
        // `next` is the first key later than `time`, and `last` the one before it. With keys at 0,
        // 1 and 2, time 1 gives next = 2 and last = 1. Before the first key both are 0, so its
        // value holds there.
        const std::size_t next = std::upper_bound(times.begin(), times.end(), time) - times.begin();
        const std::size_t last = next == 0 ? 0 : next - 1;
        if (steps) return value(last);
        if (next == 0 || next == times.size()) return value(last * 3 + 1);  // slope before, value, slope after
        // A Hermite curve through both values. The slopes are per second and `t` runs from 0 to 1,
        // hence the factor `span`. Between the values 0 and 1 with flat slopes, t = 0.25 gives 3 *
        // 0.0625 - 2 * 0.015625 = 0.15625.
        const float span = times[next] - times[last], t = (time - times[last]) / span, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * value(last * 3 + 1) + (t3 - 2 * t2 + t) * span * value(last * 3 + 2) +
               (3 * t2 - 2 * t3) * value(next * 3 + 1) + (t3 - t2) * span * value(next * 3);
    });
}

void ReadAnimation(ClipSet& set, const tinygltf::Model& model, const tinygltf::Animation& animation, const Json& clips, int root) {
    float length = 0;
    // The animation lasts until the latest key of its samplers, unless the JSON names another
    // length. This has to be settled here, as ClipSet::Read doesn't change the length of a clip
    // that exists.
    for (const auto& sampler : animation.samplers) length = std::max(length, Read(model, sampler.input).Numbers.back());
    if (clips.contains(animation.name)) length = clips[animation.name].value("length", length);
    AnimationClip& clip = set.Add(animation.name, length);
    for (const auto& channel : animation.channels) {
        // Channels without a node and those for morph weights have no slot to go to.
        if (channel.target_node < 0 || channel.target_path == "weights") continue;
        const auto what = channel.target_path == "rotation" ? ClipSet::Value::Rotation
                          : channel.target_path == "scale"  ? ClipSet::Value::Scale
                                                            : ClipSet::Value::Position;
        // An empty name stands for the object that plays, so a single root is moved under whatever
        // name the object has.
        const std::string node = channel.target_node == root ? "" : NameOf(model, channel.target_node);
        ReadChannel(clip, set.SlotOf(node, what), model, animation.samplers.at(channel.sampler), what);
    }
}

tinygltf::Model Parse(std::string_view bytes) {
    tinygltf::TinyGLTF loader;
    // Takes the place of tinygltf's decoding and just keeps the encoded bytes, which ReadPicture
    // decodes for the materials that use them.
    loader.SetImageLoader(
        [](tinygltf::Image* image, int, std::string*, std::string*, int, int, const unsigned char* data, int size, void*) {
            image->image.assign(data, data + size);
            return true;
        },
        nullptr);
    tinygltf::Model model;
    std::string fault, warning;
    if (!loader.LoadBinaryFromMemory(&model, &fault, &warning, reinterpret_cast<const unsigned char*>(bytes.data()),
                                     static_cast<unsigned>(bytes.size())))
        throw std::runtime_error("no readable glTF: " + fault);
    return model;
}

}  // namespace

GltfFile::GltfFile(std::string_view bytes, const Json& clips, const std::filesystem::path& file) : Clips(std::make_shared<ClipSet>()) {
    const tinygltf::Model model = Parse(bytes);
    for (int node = 0; node < static_cast<int>(model.nodes.size()); ++node) Nodes.push_back(ReadNode(model, node));
    // Without a default scene the index is -1, and the first scene is taken.
    if (!model.scenes.empty()) Roots = model.scenes.at(std::max(model.defaultScene, 0)).nodes;
    if (Roots.empty()) throw std::runtime_error("its scene is empty");
    for (const auto& skin : model.skins) Skins.push_back(ReadSkin(model, skin));

    // Reading later needs a file name and exactly one buffer that lies within the file itself, as
    // BytesLater knows no other place.
    const bool readsLater = !file.empty() && model.buffers.size() == 1 && model.buffers[0].uri.empty();
    for (const auto& mesh : model.meshes) {
        const GltfMesh source(model, mesh);
        const bool skinned = source.Skinned();
        const bool stored = readsLater && (skinned || source.Vertices() > DrawList::LARGEST_MERGED);
        // The far triangles are read along only for stored meshes, so the corners that Stored
        // counts include them.
        Mesh read = source.Read(BytesOf(model), stored);
        // Meshes.size() is the index of the mesh in hand only until emplace_back below, so the
        // nodes that use it are looked up first.
        for (Node& node : Nodes)
            if (node.Skin >= 0 && node.Mesh == static_cast<int>(Meshes.size())) node.Reach = ReachOf(read, *Skins.at(node.Skin).Rest);
        Shape& shape = Meshes.emplace_back();
        for (const auto& part : mesh.primitives) shape.Looks.push_back(ReadMaterial(model, part.material, skinned));
        shape.Geometry =
            stored ? Stored(std::move(read), source, BytesLater(file, bytes), file.string()) : std::make_shared<Mesh>(std::move(read));
    }

    // With several roots none of them is the playing object, and -1 matches no channel, so each
    // keeps its name.
    for (const auto& animation : model.animations) ReadAnimation(*Clips, model, animation, clips, Roots.size() == 1 ? Roots[0] : -1);
    std::string missing;
    // An entry with "nodes" can make a clip by itself; any other needs an animation of its name in
    // the model. Checked before Read, which would complain about a missing length instead or add
    // an empty clip.
    for (const auto& [name, entry] : clips.items())
        if (!name.starts_with("//") && !Clips->Find(name) && !entry.contains("nodes")) missing += (missing.empty() ? "" : ", ") + name;
    if (!missing.empty()) throw std::runtime_error("the model has no animations for the clips " + missing);
    Clips->Read(clips);
}

}  // namespace Platform
