/*
 * Chooses by a member's type, at compile time, how it is turned into JSON and back. MakeTable
 * walks the described members of a record and puts a Getter and a Setter for each into the table,
 * through which BasePersistable::ToJson and FromJson call them. Lists and dictionaries pass on
 * their elements one by one, and a record inside leads back to its own ToJson or FromJson. A
 * Setter's false leaves the property as it was, while a collection of the wrong shape throws.
 */
#pragma once

// Included only by the source files of records: writes and reads each kind of member, and builds the table of a record type.

#include <boost/describe/enum_to_string.hpp>
#include <boost/describe/members.hpp>
#include <boost/mp11/algorithm.hpp>
#include <memory>
#include <optional>
#include <typeinfo>

#include "engine/framework/utils/ColorUtils.h"
#include "engine/framework/utils/Data.h"
#include "engine/framework/utils/EngineUtils.h"
#include "engine/framework/utils/JsonUtils.h"
#include "engine/services/persistence/PersistedTable.h"
#include "platform/core/Log.h"
#include "platform/core/Maths.h"
#include "platform/core/OrderedMap.h"

namespace Engine::Persistence {

using Platform::JsonNode;

template <class T>
concept Record = std::is_base_of_v<BasePersistable, T>;

template <class T>
struct RecordPointer : std::false_type {};
template <Record T>
struct RecordPointer<std::shared_ptr<T>> : std::true_type {};
template <Record T>
struct RecordPointer<std::unique_ptr<T>> : std::true_type {};

template <class T>
struct List : std::false_type {};
template <class T>
struct List<std::vector<T>> : std::true_type {};

template <class T>
struct Dictionary : std::false_type {};
template <class K, class V>
struct Dictionary<Platform::OrderedMap<K, V>> : std::true_type {};

// --- Scalars: always texts ---

std::string BoolText(bool value);
std::optional<bool> ParseBool(std::string_view text);
Platform::Color ParseColour(const std::string& text);  // black for what is no colour

// An enumerator that isn't described is written as empty text.
template <class T>
std::string ScalarText(const T& value) {
    if constexpr (std::is_same_v<T, bool>)
        return BoolText(value);
    else if constexpr (std::is_same_v<T, std::string>)
        return value;
    else if constexpr (std::is_same_v<T, Platform::DateTime>)
        return value.ToText();
    else if constexpr (std::is_same_v<T, Platform::Color>)
        return Platform::NumberText(ColorUtils::ColourToInt(value));
    else if constexpr (std::is_enum_v<T>)
        return boost::describe::enum_to_string(value, "");
    else {
        static_assert(std::is_same_v<T, int> || std::is_same_v<T, float> || std::is_same_v<T, double>, "no kind that records can hold");
        return Platform::NumberText(value);
    }
}

// None means that the text can't be read as T. Strings and colours never give none: a string takes
// the text as it is, and ParseColour falls back to 0.
template <class T>
std::optional<T> ParseScalar(const std::string& text) {
    if constexpr (std::is_same_v<T, bool>)
        return ParseBool(text);
    else if constexpr (std::is_same_v<T, std::string>)
        return text;
    else if constexpr (std::is_same_v<T, Platform::DateTime>)
        return JsonUtils::FormatDateTimeFromString(text);
    else if constexpr (std::is_same_v<T, Platform::Color>)
        return ParseColour(text);
    else if constexpr (std::is_enum_v<T>) {
        T value{};
        return EngineUtils::ParseEnum(text, value) ? std::optional(value) : std::nullopt;
    } else
        return Platform::ParseNumber<T>(text);
}

// --- Elements of lists and dictionaries ---

template <class T>
JsonNode SerialiseCollectionElement(const T& element) {
    if constexpr (RecordPointer<T>::value) {
        // Callers skip an empty node, so a list of a, null, b is saved as a, b.
        if (!element) return {};
        using Declared = typename T::element_type;
        // Through the reference, typeid tells the object's real type. Reading would make a plain
        // Declared from the node, without the members of a derived type, so only exact matches are
        // written.
        const BasePersistable& record = *element;
        if (typeid(record) == typeid(Declared)) return record.ToJson();
        Platform::Log::Error("Polymorphism is not supported when persisting Collections of elements: a " + TypeName(typeid(record)) +
                             " among " + TypeName(typeid(Declared)) + " is left out");
        return {};
    } else if constexpr (Record<T>) {
        return element.ToJson();
    } else {
        static_assert(!std::is_same_v<T, Platform::Color>, "colours are only kept as properties");
        return ScalarText(element);
    }
}

void ReadRecord(BasePersistable& record, const JsonNode& node);  // throws for what is no object

// More forgiving than a property, which can keep its old value. None for a record that can't be made from nothing.
template <class T>
std::optional<T> InstanciateValue(const JsonNode& node) {
    if constexpr (RecordPointer<T>::value) {
        using Declared = typename T::element_type;
        if constexpr (std::is_default_constructible_v<Declared>) {
            T element(new Declared());
            ReadRecord(*element, node);
            return element;
        } else {
            // Callers take none as no element: such records don't get into a list, and in a
            // dictionary they can only be read in place.
            return std::nullopt;
        }
    } else if constexpr (Record<T>) {
        T element;
        ReadRecord(element, node);
        return element;
    } else if constexpr (std::is_same_v<T, bool>) {
        // Apart from "false" in upper or lower case, only empty text gives false; "0" gives true.
        return ParseBool(node.Text()).value_or(!node.Text().empty());
    } else if constexpr (std::is_arithmetic_v<T>) {
        // An unreadable number becomes 0, so the others keep their places: "1", "x", "3" gives 1,
        // 0, 3. A Lenience still hears of it.
        const std::optional<T> number = ParseScalar<T>(node.Text());
        if (!number) BasePersistable::LeaveOut();
        return number.value_or(0);
    } else {
        return ParseScalar<T>(node.Text());
    }
}

// A fault in one element ends the reading, unless that is lenient: then it costs only the element.
template <class Work>
void ReadElement(Work&& work) {
    try {
        work();
    } catch (const std::exception& fault) {
        if (!BasePersistable::IsLenient()) throw;
        BasePersistable::LeaveOut(std::string("A saved element is left out: ") + fault.what());
    }
}

[[noreturn]] void RefuseCollection(const char* collection, const JsonNode& node, const std::type_info& property,
                                   const BasePersistable& record);

template <class T>
bool DeserialiseArray(std::vector<T>& list, const JsonNode& node, const BasePersistable& record) {
    if (node.Text() == "null") return false;
    if (!node.IsArray() && node.Text() != "False") RefuseCollection("List", node, typeid(list), record);
    // Filled apart, so that an element that throws leaves the old list whole. On success the old
    // elements are replaced, not joined; an empty array clears the list.
    std::vector<T> read;
    for (const JsonNode& item : node.Items())
        ReadElement([&] {
            if (auto element = InstanciateValue<T>(item)) read.push_back(std::move(*element));
        });
    list = std::move(read);
    return true;
}

template <class K, class V>
bool DeserialiseDictionary(Platform::OrderedMap<K, V>& current, const JsonNode& node, SetOperator setOperator,
                           const BasePersistable& record) {
    if (node.Text() == "null") return false;
    if (!node.IsArray()) RefuseCollection("Dictionary", node, typeid(current), record);
    // Holds the keys read so far, to notice doubles, and the values that wait until all elements
    // are through.
    Platform::OrderedMap<K, std::optional<V>> read;  // none: read in place
    for (const JsonNode& item : node.Items())
        ReadElement([&] {
            const std::optional<K> key = InstanciateValue<K>(item["key"]);
            // The node itself is tested as well, since for a number InstanciateValue gives 0
            // rather than none.
            if (!key || !item["key"]) throw std::runtime_error("\"" + item["key"].Text() + "\" is no key");
            if (read.Contains(*key)) throw std::runtime_error("the key " + item["key"].Text() + " comes twice");
            V* known = current.Find(*key);
            if constexpr (RecordPointer<V>::value || Record<V>) {
                if (known) {
                    BasePersistable* inPlace = nullptr;
                    if constexpr (Record<V>)
                        inPlace = known;
                    else
                        inPlace = known->get();
                    // FromJson sees the present values here, as a record like Tally::Part needs in
                    // order to keep the larger numbers. These changes stay even if a later element
                    // throws.
                    if (inPlace) inPlace->FromJson(item["value"]);
                    read.Add(*key, std::nullopt);
                    // Leaves only the lambda of this element; the loop goes on.
                    return;
                }
            }
            if (auto value = InstanciateValue<V>(item["value"])) read.Add(*key, std::move(value));
        });
    // With a, b in the record and b, c in the file, Union gives a, b, c and Intersection a, b.
    // What only the record has is kept in both cases.
    if (setOperator == SetOperator::Union)
        for (auto& [key, value] : read)
            if (value) current.Add(key, std::move(*value));
    return true;
}

// --- Properties ---

template <class T>
JsonNode SerialiseProperty(const T& value) {
    if constexpr (std::is_same_v<T, JsonNode>) {
        return value;
    } else if constexpr (std::is_same_v<T, std::optional<std::string>>) {
        return value ? JsonNode(*value) : JsonNode();
    } else if constexpr (RecordPointer<T>::value) {
        // ToJson is virtual, so a derived object is written by its own table here, unlike in a
        // collection.
        return value ? value->ToJson() : JsonNode();
    } else if constexpr (Record<T>) {
        return value.ToJson();
    } else if constexpr (List<T>::value) {
        JsonNode array = JsonNode::Array();
        for (const auto& element : value)
            if (JsonNode item = SerialiseCollectionElement(element)) array.Add(std::move(item));
        return array;
    } else if constexpr (Dictionary<T>::value) {
        // Stored as an array of pairs: 3 with "a" becomes [{"key": "3", "value": "a"}]. A null
        // element takes its key along.
        JsonNode array = JsonNode::Array();
        for (const auto& [key, element] : value)
            if (JsonNode item = SerialiseCollectionElement(element))
                array.Add(JsonNode::Object({{"key", ScalarText(key)}, {"value", std::move(item)}}));
        return array;
    } else {
        return ScalarText(value);
    }
}

// False also keeps FromJson from counting the key as read, so a former key may still fill the
// property.
template <class T>
bool DeserialiseProperty(T& property, const JsonNode& node, const PersistedPropertyInfo& info, const BasePersistable& record) {
    if constexpr (Dictionary<T>::value) {
        return DeserialiseDictionary(property, node, info.DictionarySetOperator, record);
    } else if constexpr (List<T>::value) {
        return DeserialiseArray(property, node, record);
    } else if constexpr (std::is_same_v<T, JsonNode>) {
        if (node.IsObject() || node.IsArray()) property = node;
        return node.IsObject() || node.IsArray();
    } else if constexpr (RecordPointer<T>::value) {
        if (!node.IsObject()) return false;
        // An object that is there already is read in place, so other holders of a shared_ptr see
        // the change. Where there is none and the type can't be made from nothing, the result is
        // false.
        if constexpr (std::is_default_constructible_v<typename T::element_type>)
            if (!property) property.reset(new typename T::element_type());
        if (property) property->FromJson(node);
        return property != nullptr;
    } else if constexpr (Record<T>) {
        if (node.IsObject()) property.FromJson(node);
        return node.IsObject();
    } else if constexpr (std::is_same_v<T, std::optional<std::string>>) {
        if (node.IsObject() || node.IsArray()) return false;
        property = node.Text();
        return true;
    } else {
        if (node.IsObject() || node.IsArray()) return false;
        auto value = ParseScalar<T>(node.Text());
        // Assigned only when it could be read: 5 stays 5 for "x", where a list element would
        // become 0.
        if (value) property = std::move(*value);
        return value.has_value();
    }
}

// --- The table of a record type ---

template <class T>
PersistedTable MakeTable(const std::string& recordType) {
    PersistedTable table{recordType};
    // The name is looked up in base classes too: a record without a VERSION of its own takes its
    // parent's. The same goes for MARKS.
    if constexpr (requires { T::VERSION; }) table.Version = T::VERSION;
    boost::mp11::mp_for_each<boost::describe::describe_members<T, boost::describe::mod_public>>([&](auto member) {
        using Member = decltype(member);
        PersistedPropertyInfo info{member.name, member.name};
        if constexpr (requires { T::MARKS; })
            for (const Persisted& mark : T::MARKS) {
                // A mark whose name fits no property of this class has no effect.
                if (info.PropertyName != mark.Property) continue;
                if (mark.PersistedFieldName) info.PersistedName = mark.PersistedFieldName;
                if (mark.FormerlyKnownAs) info.FormerlyPersistedName = mark.FormerlyKnownAs;
                info.DictionarySetOperator = mark.DictionarySetOperator;
            }
        // Getter and Setter are plain function pointers, so these lambdas capture nothing; the
        // member comes in through the type Member. The cast holds for derived records too, which
        // take over these entries as they are.
        info.Getter = [](const BasePersistable& record) { return SerialiseProperty(static_cast<const T&>(record).*Member::pointer); };
        info.Setter = [](BasePersistable& record, const JsonNode& value, const PersistedPropertyInfo& property) {
            return DeserialiseProperty(static_cast<T&>(record).*Member::pointer, value, property, record);
        };
        table.Add(std::move(info));
    });
    // Counted before the loop because Add grows the vector. That can invalidate iterators, so the
    // end of the own part is worked out anew on each turn.
    const std::size_t own = table.Properties.size();
    // The parent's table already holds what it inherits, so one step covers the whole chain. A
    // property of the same name replaces the inherited one, but different names with one key make
    // Add throw.
    for (const PersistedPropertyInfo& inherited : T::PersistedParent::StaticTable().Properties) {
        const auto end = table.Properties.begin() + static_cast<std::ptrdiff_t>(own);
        const bool replaced = std::any_of(table.Properties.begin(), end,
                                          [&](const PersistedPropertyInfo& info) { return info.PropertyName == inherited.PropertyName; });
        if (!replaced) table.Add(inherited);
    }
    return table;
}

}  // namespace Engine::Persistence

// The table is made at the first call, and the parent's during it, so the order in which source
// files are initialised doesn't matter. #Class gives the name as written, such as "Tally::Part",
// for messages.
#define PERSISTED_RECORD(Class)                                                                        \
    const ::Engine::PersistedTable& Class::StaticTable() {                                             \
        static const ::Engine::PersistedTable table = ::Engine::Persistence::MakeTable<Class>(#Class); \
        return table;                                                                                  \
    }
