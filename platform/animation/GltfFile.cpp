#include "platform/animation/GltfFile.h"

#include <tiny_gltf.h>

#include <cstring>
#include <glm/gtc/type_ptr.hpp>
#include <glm/gtx/matrix_decompose.hpp>
#include <nlohmann/json.hpp>
#include <set>

#include "platform/render/PictureFile.h"

namespace Platform {
namespace {

// glTF is right-handed: x changes its sign, and with it the sense of every turn.
Vector3 MirroredPoint(const float* v) {
    return {-v[0], v[1], v[2]};
}
Vector4 MirroredTurn(const float* q) {
    return {q[0], -q[1], -q[2], q[3]};
}
Matrix4 MirroredMatrix(const float* values) {
    Matrix4 matrix = glm::make_mat4(values);
    for (int i = 1; i < 4; ++i) {
        matrix[0][i] = -matrix[0][i];
        matrix[i][0] = -matrix[i][0];
    }
    return matrix;
}

float AsFloat(const unsigned char* at, int type, bool normalized) {
    const auto read = [&]<class T>(T value) {
        std::memcpy(&value, at, sizeof value);
        if constexpr (std::is_integral_v<T>)
            if (normalized) return std::max(static_cast<float>(value) / static_cast<float>(std::numeric_limits<T>::max()), -1.0f);
        return static_cast<float>(value);
    };
    switch (type) {
        case TINYGLTF_COMPONENT_TYPE_FLOAT: return read(0.0f);
        case TINYGLTF_COMPONENT_TYPE_UNSIGNED_BYTE: return read(std::uint8_t{});
        case TINYGLTF_COMPONENT_TYPE_UNSIGNED_SHORT: return read(std::uint16_t{});
        case TINYGLTF_COMPONENT_TYPE_UNSIGNED_INT: return read(std::uint32_t{});
        case TINYGLTF_COMPONENT_TYPE_BYTE: return read(std::int8_t{});
        case TINYGLTF_COMPONENT_TYPE_SHORT: return read(std::int16_t{});
        default: throw std::runtime_error("unknown kind of number");
    }
}

// Some values of one size, as they stand in the file.
struct Values {
    std::vector<float> Numbers;
    int Width = 1;

    std::size_t Count() const { return Numbers.size() / static_cast<std::size_t>(Width); }
    const float* operator[](std::size_t i) const { return Numbers.data() + i * static_cast<std::size_t>(Width); }
};

Values Read(const tinygltf::Model& model, int index) {
    const tinygltf::Accessor& accessor = model.accessors.at(index);
    const tinygltf::BufferView& view = model.bufferViews.at(accessor.bufferView);
    const auto& bytes = model.buffers.at(view.buffer).data;
    const int size = tinygltf::GetComponentSizeInBytes(accessor.componentType), stride = accessor.ByteStride(view);
    Values values{{}, tinygltf::GetNumComponentsInType(accessor.type)};
    const std::size_t start = view.byteOffset + accessor.byteOffset;
    if (size <= 0 || values.Width <= 0 || stride <= 0 ||
        start + accessor.count * static_cast<std::size_t>(stride) > bytes.size() + stride - size * values.Width)
        throw std::runtime_error("its data is cut off");
    values.Numbers.reserve(accessor.count * values.Width);
    for (std::size_t i = 0; i < accessor.count; ++i)
        for (int part = 0; part < values.Width; ++part)
            values.Numbers.push_back(AsFloat(&bytes[start + i * stride + part * size], accessor.componentType, accessor.normalized));
    return values;
}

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
    const auto floats = [](const std::vector<double>& values) { return std::vector<float>(values.begin(), values.end()); };
    if (source.matrix.size() == 16) {
        Vector3 skew;
        Vector4 perspective;
        glm::decompose(MirroredMatrix(floats(source.matrix).data()), node.Scale, node.Rotation, node.Position, skew, perspective);
    }
    if (source.translation.size() == 3) node.Position = MirroredPoint(floats(source.translation).data());
    if (source.scale.size() == 3) node.Scale = glm::make_vec3(floats(source.scale).data());
    if (source.rotation.size() == 4) {
        const Vector4 turn = MirroredTurn(floats(source.rotation).data());
        node.Rotation = Quaternion(turn.w, turn.x, turn.y, turn.z);
    }
    return node;
}

// --- Looks and meshes ---

std::shared_ptr<Texture> ReadPicture(const tinygltf::Model& model, int texture) {
    if (texture < 0) return nullptr;
    const auto& bytes = model.images.at(model.textures.at(texture).source).image;  // still encoded
    return std::make_shared<Texture>(DecodePicture({reinterpret_cast<const char*>(bytes.data()), bytes.size()}));
}

// The colour of a skinned mesh can be chosen; the one in the file is its start.
std::shared_ptr<Material> ReadMaterial(const tinygltf::Model& model, int index, bool skinned) {
    auto look = std::make_shared<Material>(skinned ? Material::Kind::Character : Material::Kind::Lit);
    if (index < 0) return look;
    const auto& source = model.materials.at(index).pbrMetallicRoughness;
    const auto part = [&](std::size_t i) { return static_cast<float>(source.baseColorFactor.at(i)); };
    (skinned ? look->Colors["_InputColor"] : look->MainColor) = Color{part(0), part(1), part(2), part(3)};
    look->MainTexture = ReadPicture(model, source.baseColorTexture.index);
    return look;
}

void AddPrimitive(Mesh& mesh, const tinygltf::Model& model, const tinygltf::Primitive& primitive) {
    if (primitive.mode != TINYGLTF_MODE_TRIANGLES && primitive.mode != -1) throw std::runtime_error("only triangles can be drawn");
    const auto attribute = [&](const char* name) {
        const auto found = primitive.attributes.find(name);
        return found == primitive.attributes.end() ? Values() : Read(model, found->second);
    };
    const Values places = attribute("POSITION"), normals = attribute("NORMAL"), pictures = attribute("TEXCOORD_0"),
                 tints = attribute("COLOR_0"), bones = attribute("JOINTS_0"), weights = attribute("WEIGHTS_0");
    const auto first = static_cast<std::uint32_t>(mesh.Vertices.size());
    mesh.Vertices.reserve(first + places.Count());
    if (bones.Count()) mesh.Skin.reserve(first + places.Count());
    for (std::size_t i = 0; i < places.Count(); ++i) {
        Vertex vertex;
        vertex.Position = MirroredPoint(places[i]);
        if (normals.Count()) vertex.Normal = MirroredPoint(normals[i]);
        if (pictures.Count()) vertex.UV = {pictures[i][0], 1 - pictures[i][1]};
        if (tints.Count()) vertex.Tint = {tints[i][0], tints[i][1], tints[i][2], tints.Width > 3 ? tints[i][3] : 1};
        mesh.Vertices.push_back(vertex);
        if (!bones.Count()) continue;
        BoneWeights& skin = mesh.Skin.emplace_back();
        for (int k = 0; k < 4; ++k) {
            skin.Bones[k] = static_cast<std::uint8_t>(bones[i][k]);
            skin.Weights[k] = weights[i][k];
        }
    }

    std::vector<std::uint32_t> corners;
    if (primitive.indices >= 0)
        for (const float corner : Read(model, primitive.indices).Numbers) corners.push_back(static_cast<std::uint32_t>(corner));
    else
        for (std::uint32_t corner = 0; corner < places.Count(); ++corner) corners.push_back(corner);
    const auto start = static_cast<std::uint32_t>(mesh.Indices.size());
    mesh.Indices.reserve(start + corners.size());
    for (std::size_t i = 0; i + 2 < corners.size(); i += 3)
        for (const std::uint32_t corner : {corners[i], corners[i + 2], corners[i + 1]}) {
            if (corner >= places.Count()) throw std::runtime_error("a triangle has a corner too many");
            mesh.Indices.push_back(first + corner);
        }
    mesh.Parts.push_back({start, static_cast<std::uint32_t>(mesh.Indices.size()) - start});
}

GltfFile::Shape ReadMesh(const tinygltf::Model& model, const tinygltf::Mesh& source) {
    GltfFile::Shape shape{std::make_shared<Mesh>(), {}};
    for (const tinygltf::Primitive& primitive : source.primitives) {
        AddPrimitive(*shape.Geometry, model, primitive);
        shape.Looks.push_back(ReadMaterial(model, primitive.material, primitive.attributes.contains("JOINTS_0")));
    }
    return shape;
}

GltfFile::Skin ReadSkin(const tinygltf::Model& model, const tinygltf::Skin& source) {
    GltfFile::Skin skin{source.joints, std::make_shared<RestPose>()};
    if (skin.Bones.size() > 256) throw std::runtime_error("a skeleton can have 256 bones at most");
    skin.Rest->ToBones.assign(skin.Bones.size(), Matrix4(1));
    if (source.inverseBindMatrices < 0) return skin;
    const Values matrices = Read(model, source.inverseBindMatrices);
    for (std::size_t i = 0; i < std::min(skin.Bones.size(), matrices.Count()); ++i) skin.Rest->ToBones[i] = MirroredMatrix(matrices[i]);
    return skin;
}

// --- Animations ---

// The keys of one value over time, with the file's three ways from key to key.
std::function<Vector4(float)> ReadKeys(const tinygltf::Model& model, const tinygltf::AnimationSampler& sampler, ClipSet::Value what) {
    const bool smooth = sampler.interpolation == "CUBICSPLINE", steps = sampler.interpolation == "STEP";
    const std::vector<float> times = Read(model, sampler.input).Numbers;
    const Values source = Read(model, sampler.output);
    if (times.empty() || source.Count() < times.size() * (smooth ? 3 : 1)) throw std::runtime_error("an animation lacks keys");
    std::vector<Vector4> values;  // when smooth: slope before, value, slope after
    for (std::size_t i = 0; i < source.Count(); ++i)
        values.push_back(what == ClipSet::Value::Rotation   ? MirroredTurn(source[i])
                         : what == ClipSet::Value::Position ? Vector4(MirroredPoint(source[i]), 0)
                                                            : Vector4(glm::make_vec3(source[i]), 0));
    return [=](float time) -> Vector4 {
        const auto value = [&](std::size_t key) { return values[smooth ? key * 3 + 1 : key]; };
        const std::size_t next = std::upper_bound(times.begin(), times.end(), time) - times.begin();
        if (next == 0 || next == times.size()) return value(next == 0 ? 0 : next - 1);
        if (steps) return value(next - 1);
        const float span = times[next] - times[next - 1], t = (time - times[next - 1]) / span;
        Vector4 to = value(next);
        if (smooth) {
            const float t2 = t * t, t3 = t2 * t;
            return (2 * t3 - 3 * t2 + 1) * value(next - 1) + (t3 - 2 * t2 + t) * span * values[next * 3 - 1] + (3 * t2 - 2 * t3) * to +
                   (t3 - t2) * span * values[next * 3];
        }
        if (what == ClipSet::Value::Rotation && glm::dot(value(next - 1), to) < 0) to = -to;
        return value(next - 1) + (to - value(next - 1)) * t;
    };
}

void ReadAnimation(ClipSet& set, const tinygltf::Model& model, const tinygltf::Animation& animation, const Json& clips, int root) {
    float length = 0;
    for (const auto& sampler : animation.samplers) length = std::max(length, Read(model, sampler.input).Numbers.back());
    if (clips.contains(animation.name)) length = clips[animation.name].value("length", length);
    AnimationClip& clip = set.Add(animation.name, length);
    for (const auto& channel : animation.channels) {
        if (channel.target_node < 0 || channel.target_path == "weights") continue;
        const auto what = channel.target_path == "rotation" ? ClipSet::Value::Rotation
                          : channel.target_path == "scale"  ? ClipSet::Value::Scale
                                                            : ClipSet::Value::Position;
        const std::string node = channel.target_node == root ? "" : NameOf(model, channel.target_node);
        clip.AddChannel(set.SlotOf(node, what), what == ClipSet::Value::Rotation,
                        ReadKeys(model, animation.samplers.at(channel.sampler), what));
    }
}

tinygltf::Model Parse(std::string_view bytes) {
    tinygltf::TinyGLTF loader;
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

GltfFile::GltfFile(std::string_view bytes, const Json& clips) : Clips(std::make_shared<ClipSet>()) {
    const tinygltf::Model model = Parse(bytes);
    for (int node = 0; node < static_cast<int>(model.nodes.size()); ++node) Nodes.push_back(ReadNode(model, node));
    if (!model.scenes.empty()) Roots = model.scenes.at(std::max(model.defaultScene, 0)).nodes;
    if (Roots.empty()) throw std::runtime_error("its scene is empty");
    for (const auto& mesh : model.meshes) Meshes.push_back(ReadMesh(model, mesh));
    for (const auto& skin : model.skins) Skins.push_back(ReadSkin(model, skin));

    for (const auto& animation : model.animations) ReadAnimation(*Clips, model, animation, clips, Roots.size() == 1 ? Roots[0] : -1);
    std::string missing;
    for (const auto& [name, entry] : clips.items())
        if (!name.starts_with("//") && !Clips->Find(name) && !entry.contains("nodes")) missing += (missing.empty() ? "" : ", ") + name;
    if (!missing.empty()) throw std::runtime_error("the model has no animations for the clips " + missing);
    Clips->Read(clips);
}

}  // namespace Platform
