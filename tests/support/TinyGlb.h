/*
 * Builds the file in memory in two halves that grow together: `data` takes the raw numbers, `json`
 * describes them. Add and AddBytes both go through AddView, which returns the index that meshes,
 * skin and animation then use to refer to the numbers. Bytes fills everything in first and wraps
 * both halves in the binary container last, when their lengths are known.
 */
#pragma once

#include <cstdint>
#include <cstring>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

// Writes a small glTF binary: a figure with an arm, a hand and a sleeve on both, and the clip "Raise", which turns the arm up in a second.
class TinyGlb {
public:
    // `way`: from key to key, in the file's words.
    std::string Bytes(const std::string& way = "LINEAR") {
        const int places = Add({0, 0, 0, 2, 0, 0, 0, 1, 0}, "VEC3"), normals = Add({0, 0, 1, 0, 0, 1, 0, 0, 1}, "VEC3");
        // Four joint slots a vertex, with the full weight on the first: vertices 0 and 2 follow
        // joint 0, the arm, and vertex 1 at x = 2 follows joint 1, the hand.
        const int joints = AddBytes({0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0}), weights = Add({1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0}, "VEC4");
        // Column by column, so the shift stands in the last four numbers. The arm rests at x = 1
        // and the hand at 1 + 1 = 2, hence -1 and -2.
        const int back = Add({1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -1, 0, 0, 1,  // from the model to the arm …
                              1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -2, 0, 0, 1},
                             "MAT4");
        const int times = Add({0, 1}, "SCALAR");
        // Quaternions as x, y, z, w: no turn, then 90 degrees about z. `still` is four zeros, a
        // tangent without motion.
        const std::vector<float> from = {0, 0, 0, 1}, to = {0, 0, 0.70710678f, 0.70710678f}, still(4);
        std::vector<float> keys;
        // A cubic spline wants an incoming tangent, the value and an outgoing tangent for each
        // key, so two keys become six quaternions; the other ways take just two.
        for (const auto& key : way == "CUBICSPLINE" ? std::vector{still, from, still, still, to, still} : std::vector{from, to})
            keys.insert(keys.end(), key.begin(), key.end());
        const int turns = Add(keys, "VEC4");
        json["asset"] = {{"version", "2.0"}};
        json["scene"] = 0;
        json["scenes"] = {{{"nodes", {0}}}};
        // Skin, children and animation refer to nodes by their place in this list: 1 is the arm, 2
        // the hand. A node put in between shifts them all.
        json["nodes"] = {{{"name", "Figure"}, {"children", {1, 3, 4}}},
                         {{"name", "Arm"}, {"translation", {1, 0, 0}}, {"children", {2}}},
                         {{"name", "Hand"}, {"translation", {1, 0, 0}}, {"extras", {{"bone role", "LeftHand"}}}},
                         {{"name", "Sleeve"}, {"mesh", 0}, {"skin", 0}},
                         {{"name", "Plate"}, {"mesh", 1}}};
        const nlohmann::json solid = {{"POSITION", places}, {"NORMAL", normals}};
        nlohmann::json skinned = solid;
        skinned["COLOR_0"] = Add({1, 1, 1, 1, 1, 1, 1, 0.5, 1, 1, 1, 0}, "VEC4");
        skinned["JOINTS_0"] = joints;
        skinned["WEIGHTS_0"] = weights;
        json["materials"] = {{{"pbrMetallicRoughness", {{"baseColorFactor", {1, 0.5, 0, 1}}}}}};
        const nlohmann::json far = {{"far", Add({0, 1, 2}, "SCALAR")}};
        json["meshes"] = {{{"primitives", {{{"attributes", skinned}, {"material", 0}, {"extras", far}}}}},
                          {{"primitives", {{{"attributes", solid}, {"material", 0}}}}}};
        json["skins"] = {{{"joints", {1, 2}}, {"inverseBindMatrices", back}}};
        json["animations"] = {{{"name", "Raise"},
                               {"samplers", {{{"input", times}, {"output", turns}, {"interpolation", way}}}},
                               {"channels", {{{"sampler", 0}, {"target", {{"node", 1}, {"path", "rotation"}}}}}}}};
        // Comes after the last Add, since the length must cover everything appended.
        json["buffers"] = {{{"byteLength", data.size()}}};

        std::string text = json.dump();
        // Chunks must end on a multiple of four, and JSON is padded with spaces: 1001 characters
        // become 1004.
        text.resize((text.size() + 3) / 4 * 4, ' ');
        // 28 is the file header of 12 bytes plus two chunk headers of 8. The length of "BIN\0" is
        // given because the string would otherwise end before its zero.
        return "glTF" + Number(2) + Number(static_cast<std::uint32_t>(28 + text.size() + data.size())) +
               Number(static_cast<std::uint32_t>(text.size())) + "JSON" + text + Number(static_cast<std::uint32_t>(data.size())) +
               std::string("BIN\0", 4) + data;
    }

private:
    static std::string Number(std::uint32_t value) { return {reinterpret_cast<const char*>(&value), 4}; }

    // Counts elements, not floats: nine floats as "VEC3" are three. A type that isn't in the table
    // throws.
    int Add(const std::vector<float>& values, const std::string& type) {
        static const std::map<std::string, std::size_t> WIDTHS = {{"SCALAR", 1}, {"VEC3", 3}, {"VEC4", 4}, {"MAT4", 16}};
        return AddView(values.data(), values.size() * 4, 5126, values.size() / WIDTHS.at(type), type);
    }
    int AddBytes(const std::vector<std::uint8_t>& values) { return AddView(values.data(), values.size(), 5121, values.size() / 4, "VEC4"); }
    int AddView(const void* bytes, std::size_t size, int component, std::size_t count, const std::string& type) {
        // The offset is the size of `data` before the append below, so this order must stay.
        json["bufferViews"].push_back({{"buffer", 0}, {"byteOffset", data.size()}, {"byteLength", size}});
        json["accessors"].push_back(
            {{"bufferView", json["bufferViews"].size() - 1}, {"componentType", component}, {"count", count}, {"type", type}});
        data.append(static_cast<const char*>(bytes), size);
        return static_cast<int>(json["accessors"].size()) - 1;
    }

    nlohmann::json json;
    std::string data;
};
