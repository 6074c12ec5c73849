#pragma once

#include <concepts>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "platform/core/Numbers.h"

namespace Platform {

template <class T>
struct NamedValue {
    std::string Key;
    T Value;

    bool operator==(const NamedValue&) const = default;
};

// A value of a saved record or of what the web service sends. Other than Json it keeps every literal as it was spelled (7.50 stays
// 7.50), reads a text like a literal, and writes numbers as texts.
//
//     JsonNode body = JsonNode::Object({{"guest", JsonNode::Object({{"gender", "f"}, {"age", 7}})}});
//     int age = body["guest"]["age"].Int();
class JsonNode {
public:
    enum class Type { None, Literal, Text, Array, Object };
    enum class Style { Compact, Spaced };  // Spaced: ", " between values, "[ " and " ]" round arrays
    using Member = NamedValue<JsonNode>;

    static constexpr int MAX_DEPTH = 200;

    JsonNode() = default;  // none: what a missing key gives
    JsonNode(std::string text) : type(Type::Text), text(std::move(text)) {}
    JsonNode(std::string_view text) : JsonNode(std::string(text)) {}
    JsonNode(const char* text) : JsonNode(std::string(text)) {}
    template <NumberType T>
    JsonNode(T number) : JsonNode(NumberText(number)) {}
    JsonNode(bool) = delete;  // records and requests spell it differently

    static JsonNode Literal(std::string spelled);  // a bare number, true, false or null
    static JsonNode Array(std::vector<JsonNode> items = {});
    static JsonNode Object(std::vector<Member> members = {});

    // None for an empty text. Throws std::runtime_error for what is no JSON. What lies deeper than MAX_DEPTH is left out.
    static JsonNode Parse(std::string_view text);
    // Of a damaged text what comes before the damage.
    static JsonNode ParseStart(std::string_view text);
    std::string ToText(Style style = Style::Compact) const;

    Type Kind() const { return type; }
    const char* KindName() const;
    explicit operator bool() const { return type != Type::None; }
    bool IsArray() const { return type == Type::Array; }
    bool IsObject() const { return type == Type::Object; }
    bool IsNull() const { return type == Type::Literal && text == "null"; }

    // What a text or literal says; 0 and "" where it says nothing of the kind.
    const std::string& Text() const { return text; }
    int Int() const { return ParseNumber<int>(text).value_or(0); }
    float Float() const { return ParseNumber<float>(text).value_or(0); }

    const std::vector<JsonNode>& Items() const& { return items; }
    const std::vector<Member>& Members() const& { return members; }
    std::vector<JsonNode> Items() && { return std::move(items); }  // of a passing node, as in a loop over what Parse returns
    std::vector<Member> Members() && { return std::move(members); }
    const JsonNode& operator[](std::string_view key) const;  // none when there is no such member
    JsonNode* Find(std::string_view key);

    // A member that is there already keeps its place. Sets and adds on none make it an object or an array.
    JsonNode& Set(std::string_view key, JsonNode value);
    JsonNode& Add(JsonNode item);

    bool operator==(const JsonNode& other) const;

private:
    class Reader;
    void Write(std::string& out, Style style) const;

    Type type = Type::None;
    std::string text;
    std::vector<JsonNode> items;
    std::vector<Member> members;  // in the order in which they were set
};

}  // namespace Platform
