#pragma once

#include <boost/describe/class.hpp>
#include <stdexcept>
#include <string>
#include <utility>

#include "platform/core/JsonNode.h"
#include "platform/core/Ref.h"

namespace Engine {

struct PersistedTable;

// How a dictionary that is read joins the one that the record holds already. Entries of both keep the current value; records among them
// are read in place.
enum class SetOperator {
    Union,         // entries that only the file has are added
    Intersection,  // and here they are dropped
};

// What a saved record's property needs beside its name; see MARKS below.
struct Persisted {
    const char* Property;
    const char* PersistedFieldName = nullptr;  // its key in the file; none: the property's name
    const char* FormerlyKnownAs = nullptr;     // an older key that is still read
    SetOperator DictionarySetOperator = SetOperator::Union;
};

class BasePersistableException : public std::runtime_error {
public:
    explicit BasePersistableException(const std::string& message, const std::string& recordType = {})
        : std::runtime_error(recordType.empty() ? message : "[" + recordType + "] " + message) {}
};

// Base of everything that is stored or sent as JSON. A record names its persisted members once, and makes their table in its source file:
//
//     class Wallet : public BasePersistable {
//     public:
//         int Currency = 0;
//         PERSISTED(Wallet, BasePersistable, Currency)
//         static constexpr Persisted MARKS[] = {{"Currency", "currency"}};  // only for other keys than the names
//         static constexpr const char* VERSION = "1";                       // only where files of another version must not be read
//     };
//
//     PERSISTED_RECORD(Wallet)  // Wallet.cpp, with PersistedRecord.h
//
// Members can be int, float, double, bool, std::string (optional when it may be absent), DateTime, Color, described enumerations, other
// records, JsonNode, and std::vector and OrderedMap of these. Records can be held by value or by shared_ptr.
class BasePersistable : public Platform::Referable {
public:
    // Writes into the given object, or a new one.
    virtual Platform::JsonNode ToJson(Platform::JsonNode node = {}) const;
    // Reading merges: what the object lacks keeps its value, records and dictionaries are read in place. Throws BasePersistableException.
    virtual void FromJson(const Platform::JsonNode& node);

    // While one lives, a value that can't be read is logged and left out, where it would otherwise end the reading.
    class Lenience {
    public:
        Lenience() : outer(std::exchange(innermost, this)) {}
        ~Lenience() { innermost = outer; }
        Lenience(const Lenience&) = delete;

        mutable bool HasLeftOut = false;  // some value so far

    private:
        Lenience* outer;
    };
    static bool IsLenient() { return innermost; }
    static void LeaveOut(const std::string& fault = {});  // none: nothing to log

    static const PersistedTable& StaticTable();
    virtual const PersistedTable& Table() const = 0;

private:
    inline static Lenience* innermost = nullptr;
};

}  // namespace Engine

#define PERSISTED(Class, Parent, ...)                        \
    using PersistedParent = Parent;                          \
    static const ::Engine::PersistedTable& StaticTable();    \
    const ::Engine::PersistedTable& Table() const override { \
        return Class::StaticTable();                         \
    }                                                        \
    BOOST_DESCRIBE_CLASS(Class, (), (__VA_ARGS__), (), ())
