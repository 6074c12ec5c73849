#pragma once

// Included only by source files.

#include <array>
#include <boost/describe/enum_from_string.hpp>
#include <boost/describe/members.hpp>
#include <boost/mp11/algorithm.hpp>
#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/framework/tasks/TaskChain.h"
#include "engine/framework/utils/Data.h"
#include "engine/services/assets/Asset.h"
#include "platform/core/Curve.h"
#include "platform/core/JsonNode.h"
#include "platform/core/OrderedMap.h"

// Reads content files into records. The members of a record are the keys of the file. To players an unknown key means nothing, and a
// missing or misshapen one an empty text or list, 0 or false; only a choice among names must be there. Tests are strict: an unknown key is
// an error, and so is a missing one, unless its member is std::optional.
//
//     struct ObjectiveDef {
//         std::string id;
//         std::optional<int> requiredCount;
//         BOOST_DESCRIBE_CLASS(ObjectiveDef, (), (id, requiredCount), (), ())
//     };
//     const auto objective = ContentJson::Read<ObjectiveDef>(file);
namespace Game::ContentJson {

using Platform::JsonNode;

inline bool IsStrict = false;

// Faults name the place where they are found.
template <class Function>
void At(const std::string& place, Function read) {
    try {
        read();
    } catch (const std::exception& fault) {
        throw std::runtime_error(place + ": " + fault.what());
    }
}

template <class T>
inline constexpr bool MAY_LACK = false;
template <class T>
inline constexpr bool MAY_LACK<std::optional<T>> = true;

// Fills each kind of member. Numbers and flags may be written as texts.
class Reader {
public:
    static void Fill(std::string& out, const JsonNode& node);
    static void Fill(bool& out, const JsonNode& node);  // any text but "false" is true
    static void Fill(Platform::Curve& out, const JsonNode& node);
    static void Fill(JsonNode& out, const JsonNode& node) { out = node; }

    template <Platform::NumberType T>
    static void Fill(T& out, const JsonNode& node) {
        const auto number = Platform::ParseNumber<T>(node.Text());
        if (!number) Complain("\"" + node.Text() + "\" is no " + (std::integral<T> ? "whole number" : "number"), IsStrict);
        out = number.value_or(T());
    }
    template <class T>
    static void Fill(std::optional<T>& out, const JsonNode& node) {
        Fill(out.emplace(), node);
    }
    template <class T>
    static void Fill(std::shared_ptr<T>& out, const JsonNode& node) {
        out = std::make_shared<T>();
        Fill(*out, node);
    }
    template <class T>
    static void Fill(std::vector<T>& out, const JsonNode& node) {
        if (!node.IsArray()) Complain("expected a list", IsStrict);
        out.clear();
        for (const JsonNode& item : node.Items()) At(std::to_string(out.size() + 1), [&] { Fill(out.emplace_back(), item); });
    }
    template <class T, std::size_t COUNT>
    static void Fill(std::array<T, COUNT>& out, const JsonNode& node) {
        if (node.Items().size() != COUNT) throw std::runtime_error("expected " + std::to_string(COUNT) + " values in [ ]");
        for (std::size_t i = 0; i < COUNT; ++i) Fill(out[i], node.Items()[i]);
    }
    template <class T>
    static void Fill(Platform::OrderedMap<std::string, T>& out, const JsonNode& node) {
        if (!node.IsObject()) throw std::runtime_error("expected {…}");
        for (const auto& [key, value] : node.Members()) At(key, [&, &key = key, &value = value] { Fill(out[key], value); });
    }
    // An enumeration or a record.
    template <class T>
    static void Fill(T& out, const JsonNode& node) {
        if constexpr (std::is_enum_v<T>) {
            if (!boost::describe::enum_from_string(node.Text().c_str(), out))
                throw std::runtime_error("\"" + node.Text() + "\" is no " + Engine::TypeName(typeid(T)));
        } else {
            FillRecord(out, node);
        }
    }

    // Throws, or logs it, once.
    static void Complain(const std::string& fault, bool isError);

private:
    template <class Record>
    static void FillRecord(Record& out, const JsonNode& node) {
        using namespace boost::describe;
        using Members = describe_members<Record, mod_public | mod_inherited>;
        if (!node.IsObject()) throw std::runtime_error("expected {…}");
        for (const auto& [key, value] : node.Members()) {
            if (value.IsNull()) continue;
            bool known = false;
            boost::mp11::mp_for_each<Members>([&, &key = key, &value = value](auto member) {
                if (key != member.name) return;
                known = true;
                At(key, [&] { Fill(out.*member.pointer, value); });
            });
            if (!known) Complain("\"" + key + "\" is unknown", IsStrict);
        }
        boost::mp11::mp_for_each<Members>([&](auto member) {
            using Member = std::remove_cvref_t<decltype(out.*member.pointer)>;
            if (const JsonNode& value = node[member.name]; !MAY_LACK<Member> && (!value || value.IsNull()))
                Complain("there is no \"" + std::string(member.name) + "\"", IsStrict || std::is_enum_v<Member>);
        });
    }
};

template <class T>
T Read(const JsonNode& node) {
    T content;
    Reader::Fill(content, node);
    return content;
}

std::string LoadText(const std::string& path);
// The same of a shipped file. Faults name its path.
template <class T>
T ReadFile(const std::string& path) {
    T content;
    At(path, [&] { Reader::Fill(content, JsonNode::Parse(LoadText(path))); });
    return content;
}

bool IsText(const Engine::Asset& asset);
// The content of a loaded text resource. Faults name its path.
JsonNode Parse(const Engine::Asset& asset);

// Loads a resource, then hands its content over.
std::shared_ptr<Engine::TaskChain> LoadTask(const Engine::AssetID& id, std::function<void(const JsonNode&)> parse);

}  // namespace Game::ContentJson
