/*
 * Turns JSON text into a tree of JsonNode values and back. Parse and ParseStart let a Reader take
 * the parser's events, which put values into the innermost open array or object and leave the
 * finished tree in Root. On a fault Parse lets the exception through, while ParseStart keeps what
 * was built until then. Write walks the tree recursively, and Set and Add turn an empty node into
 * the container they need.
 */
#include "platform/core/JsonNode.h"

#include <algorithm>
#include <nlohmann/json.hpp>
#include <unordered_map>

namespace Platform {
namespace {

// Printable ASCII without quotes or backslashes is copied as it is; the rest goes through the
// library, which escapes what it must and leaves other UTF-8 letters readable.
void WriteText(std::string& out, const std::string& text) {
    const bool plain = std::all_of(text.begin(), text.end(), [](char c) { return c >= ' ' && c <= '~' && c != '"' && c != '\\'; });
    // What is no UTF-8 is replaced: a file with it could never be read again.
    if (plain)
        out.append(1, '"').append(text).append(1, '"');
    else
        out += nlohmann::json(text).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
}

}  // namespace

// Builds the tree from the parser's events. `open` holds the containers not yet closed; while
// `tooDeep` is above 0, keys and values are dropped and brackets are merely counted, so that the
// closing ones still match.
class JsonNode::Reader : public nlohmann::json_sax<nlohmann::json> {
public:
    JsonNode Root;

    void Read(std::string_view text) {
        if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
        // The parser would call a blank text a fault; here Root simply stays none.
        if (!TrimBlanks(text).empty()) nlohmann::json::sax_parse(text, this);
    }
    // A text that breaks off behind a key leaves a member without a value: of {"a":1,"b": only a
    // remains. A null that was read is a Literal and stays.
    void DropKeyWithoutValue() {
        if (!open.empty() && open.back()->IsObject() && !open.back()->members.empty() && !open.back()->members.back().Value)
            open.back()->members.pop_back();
    }

    bool null() override { return Put(Literal("null")); }
    bool boolean(bool value) override { return Put(Literal(value ? "true" : "false")); }
    bool number_integer(number_integer_t value) override { return Put(Literal(std::to_string(value))); }
    bool number_unsigned(number_unsigned_t value) override { return Put(Literal(std::to_string(value))); }
    // Takes the spelling instead of the value, so 7.50 stays 7.50. Whole numbers beyond 64 bits
    // arrive here too and keep their digits.
    bool number_float(number_float_t, const string_t& spelled) override { return Put(Literal(spelled)); }
    bool string(string_t& value) override { return Put(JsonNode(std::move(value))); }
    bool binary(binary_t&) override { return false; }
    bool start_object(std::size_t) override { return Open(JsonNode::Object()); }
    bool start_array(std::size_t) override { return Open(JsonNode::Array()); }
    bool key(string_t& value) override {
        // The value stays none until the next event fills it through Place.
        if (!tooDeep) open.back()->members.push_back({std::move(value), {}});
        return true;
    }
    bool end_object() override {
        // Must come before end_array, which takes this object off `open`. Nothing inside it is
        // open any more, so its members may move.
        if (!tooDeep) MergeRepeated(open.back()->members);
        return end_array();
    }
    bool end_array() override {
        tooDeep ? void(--tooDeep) : open.pop_back();
        return true;
    }
    bool parse_error(std::size_t, const std::string&, const nlohmann::detail::exception& fault) override {
        // Throwing leaves the parser at once, with the tree built so far still in the Reader.
        throw std::runtime_error(fault.what());
    }

private:
    bool Put(JsonNode node) {
        if (!tooDeep) Place() = std::move(node);
        return true;
    }
    bool Open(JsonNode node) {
        // The root container is level 1, so 200 levels are kept and the 201st is counted instead
        // of opened. In an array it leaves no item; in an object its key stays, with none as the
        // value.
        if (tooDeep || open.size() == MAX_DEPTH) {
            ++tooDeep;
            return true;
        }
        JsonNode& place = Place();
        place = std::move(node);
        open.push_back(&place);
        return true;
    }
    JsonNode& Place() {
        if (open.empty()) return Root;
        // An array grows by a new item; an object fills the member whose key came last.
        return open.back()->IsArray() ? open.back()->items.emplace_back() : open.back()->members.back().Value;
    }

    // The last value of a repeated key counts, in the place of the first.
    void MergeRepeated(std::vector<Member>& members) {
        // Sorted views find out whether a key repeats at all, so that objects without repeats skip
        // the map. The views point into `members` and mustn't be used once those have moved.
        keys.assign(members.size(), {});
        std::transform(members.begin(), members.end(), keys.begin(), [](const Member& member) { return std::string_view(member.Key); });
        std::sort(keys.begin(), keys.end());
        if (std::adjacent_find(keys.begin(), keys.end()) == keys.end()) return;
        std::vector<Member> merged;
        std::unordered_map<std::string, std::size_t> places;
        for (Member& member : members) {
            // The map copies the key before the member is moved. For a=1, b=2, a=3 the places are
            // a: 0 and b: 1; the second a finds 0 and puts 3 there, giving a=3, b=2.
            const auto [known, isNew] = places.try_emplace(member.Key, merged.size());
            if (isNew)
                merged.push_back(std::move(member));
            else
                merged[known->second].Value = std::move(member.Value);
        }
        members = std::move(merged);
    }

    std::vector<JsonNode*> open;  // from the root inwards; none of them moves while one inside it is open
    std::size_t tooDeep = 0;      // levels below MAX_DEPTH, which are left out
    std::vector<std::string_view> keys;
};

// The spelling isn't checked, and Write puts it out without quotes: it must be valid JSON by
// itself.
JsonNode JsonNode::Literal(std::string spelled) {
    JsonNode node(std::move(spelled));
    node.type = Type::Literal;
    return node;
}

JsonNode JsonNode::Array(std::vector<JsonNode> items) {
    JsonNode node;
    node.type = Type::Array;
    node.items = std::move(items);
    return node;
}

JsonNode JsonNode::Object(std::vector<Member> members) {
    JsonNode node;
    node.type = Type::Object;
    node.members = std::move(members);
    return node;
}

JsonNode JsonNode::Parse(std::string_view text) {
    Reader reader;
    reader.Read(text);
    return std::move(reader.Root);
}

// "[1,2," gives an array of 1 and 2: containers that were still open count as they stand.
JsonNode JsonNode::ParseStart(std::string_view text) {
    Reader reader;
    try {
        reader.Read(text);
    } catch (const std::exception&) {
        reader.DropKeyWithoutValue();
    }
    return std::move(reader.Root);
}

std::string JsonNode::ToText(Style style) const {
    std::string out;
    Write(out, style);
    return out;
}

void JsonNode::Write(std::string& out, Style style) const {
    const char* separator = style == Style::Spaced ? ", " : ",";
    // Spaced gives "[ 1, 2 ]", but "[]" for an empty array.
    const char* blank = style == Style::Spaced && !items.empty() ? " " : "";
    switch (type) {
        // None reads back as the literal null, which is another kind.
        case Type::None: out += "null"; break;
        case Type::Literal: out += text; break;
        case Type::Text: WriteText(out, text); break;
        case Type::Array:
            out.append("[").append(blank);
            for (const JsonNode& item : items) {
                if (&item != &items.front()) out += separator;
                item.Write(out, style);
            }
            out.append(blank).append("]");
            break;
        case Type::Object:
            out += '{';
            for (const Member& member : members) {
                if (&member != &members.front()) out += separator;
                WriteText(out, member.Key);
                out += ':';
                member.Value.Write(out, style);
            }
            out += '}';
            break;
    }
}

const char* JsonNode::KindName() const {
    // In the order of Type, whose values are the indices.
    constexpr const char* NAMES[] = {"None", "Literal", "Text", "Array", "Object"};
    return NAMES[static_cast<int>(type)];
}

const JsonNode& JsonNode::operator[](std::string_view key) const {
    // One shared empty node stands for whatever is missing, so lookups can be chained: a missing
    // key inside a missing key still gives none.
    static const JsonNode NONE;
    const JsonNode* found = const_cast<JsonNode*>(this)->Find(key);
    return found ? *found : NONE;
}

// Searches in order and gives null when nothing matches, as for nodes that are no objects. The
// pointer holds until members are added or moved.
JsonNode* JsonNode::Find(std::string_view key) {
    const auto found = std::find_if(members.begin(), members.end(), [&](const Member& member) { return member.Key == key; });
    return found == members.end() ? nullptr : &found->Value;
}

JsonNode& JsonNode::Set(std::string_view key, JsonNode value) {
    if (type == Type::None) type = Type::Object;
    // Texts, literals and arrays are refused rather than turned into objects.
    if (type != Type::Object) throw std::logic_error(std::string(KindName()) + " takes no member " + std::string(key));
    if (JsonNode* known = Find(key))
        *known = std::move(value);
    else
        members.push_back({std::string(key), std::move(value)});
    return *this;
}

JsonNode& JsonNode::Add(JsonNode item) {
    if (type == Type::None) type = Type::Array;
    if (type != Type::Array) throw std::logic_error(std::string(KindName()) + " takes no items");
    items.push_back(std::move(item));
    return *this;
}

// Compares spelling and order: 7.5 differs from 7.50, the text "7" from the literal 7, and two
// objects with their members in another order from each other.
bool JsonNode::operator==(const JsonNode& other) const {
    return type == other.type && text == other.text && items == other.items && members == other.members;
}

}  // namespace Platform
