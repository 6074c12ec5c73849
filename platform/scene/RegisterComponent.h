/*
 * Turns the members that a class lists with Boost.Describe into a table through which files can
 * fill, copy and call it without knowing the class. REGISTER_COMPONENT runs Describe once per
 * component type, and Describe stores small functions made for the exact type of each field.
 * Reading goes through ReadValue, which picks its branch by type at compile time and hands
 * described records to ReadRecord, which calls ReadValue again for each member named in the file.
 * CopyFields has to run before Remap, since Remap replaces the references that the copy brought
 * over. Records that are no components enter through ReadFields.
 */
#pragma once

// Included only by source files: builds the table of a component type's fields and operations from its COMPONENT line, and fills other
// described records from their files.

#include <boost/describe/bases.hpp>
#include <boost/describe/enum.hpp>
#include <boost/describe/enum_from_string.hpp>
#include <boost/describe/members.hpp>
#include <boost/mp11/algorithm.hpp>
#include <functional>
#include <stdexcept>

#include "platform/core/Curve.h"
#include "platform/core/Log.h"
#include "platform/core/Maths.h"
#include "platform/resources/Resource.h"
#include "platform/scene/BoundEvent.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/FieldReader.h"
#include "platform/scene/Object.h"

namespace Platform::Detail {

// The traits from here on sort field types at compile time. They match the bare type only, so a
// const or a reference has to be stripped first, as Describe does with remove_reference_t.
template <class T>
struct IsRef : std::false_type {};
template <class T>
struct IsRef<Ref<T>> : std::true_type {
    using Target = T;
};
template <class T>
struct IsList : std::false_type {};
template <class T>
struct IsList<std::vector<T>> : std::true_type {
    using Item = T;
};
// A holder of a resource, such as MaterialSlot, is written like the resource.
template <class T>
concept IsSlot = requires {
    typename T::Held;
};
template <class T>
struct IsNamedList : std::false_type {};
// Only maps with std::string keys count, because the keys are the member names in the file.
template <class T>
struct IsNamedList<std::map<std::string, T>> : std::true_type {
    using Item = T;
};
template <class T>
struct IsResource : std::false_type {};
// A shared_ptr to something that is no Resource answers false and would fall through to the record
// branch. The target has to be a complete type here, or is_base_of can't judge it.
template <class T>
struct IsResource<std::shared_ptr<T>> : std::is_base_of<Resource, T> {
    using Target = T;
};

// The copy of an object or component while its tree is being copied, else none.
Object* TwinOf(const Object& object);
Component* TwinOf(const Component& component);

std::string ShortName(const char* mangled);

// What a value looks like in a file: for messages and docs.
template <class T>
std::string KindName() {
    // The order of the branches matters: bool is an integral type, too, and would otherwise be
    // called a whole number. Lists, maps and slots recurse, so std::vector<float> gives "list of
    // number" and a map from names to Vector2 gives "by name: [x, y]".
    if constexpr (std::is_same_v<T, bool>)
        return "true or false";
    else if constexpr (std::is_enum_v<T>)
        return "name of " + ShortName(typeid(T).name());
    else if constexpr (std::is_integral_v<T>)
        return "whole number";
    else if constexpr (std::is_floating_point_v<T>)
        return "number";
    else if constexpr (std::is_same_v<T, std::string>)
        return "text";
    else if constexpr (std::is_same_v<T, Vector2>)
        return "[x, y]";
    else if constexpr (std::is_same_v<T, Vector3>)
        return "[x, y, z]";
    else if constexpr (std::is_same_v<T, Color>)
        return "colour";
    else if constexpr (std::is_same_v<T, Curve>)
        return "curve";
    else if constexpr (std::is_same_v<T, BoundEvent>)
        return "operations to call";
    else if constexpr (IsRef<T>::value)
        return "reference to " + ShortName(typeid(typename IsRef<T>::Target).name());
    else if constexpr (IsSlot<T>)
        return KindName<std::shared_ptr<typename T::Held>>();
    else if constexpr (IsResource<T>::value)
        return "path of " + ShortName(typeid(typename IsResource<T>::Target).name());
    else if constexpr (IsList<T>::value)
        return "list of " + KindName<typename IsList<T>::Item>();
    else if constexpr (IsNamedList<T>::value)
        return "by name: " + KindName<typename IsNamedList<T>::Item>();
    else
        return "record " + ShortName(typeid(T).name());
}

bool IsNull(const Json& value);
bool IsText(const Json& value);
bool ReadBool(const Json& value);
double ReadNumber(const Json& value);
long ReadInteger(const Json& value);
std::string ReadText(const Json& value);
void ReadFloats(const Json& value, float* out, int count);
Color ReadColor(const Json& value);
Curve ReadCurve(const Json& value);
BoundEvent ReadBoundEvent(const Json& value, FieldReader& reader);
void ReadItems(const Json& value, const std::function<void(const Json& item)>& read);
// `read` answers whether it knows the name.
void ReadMembers(const Json& value, const std::function<bool(const std::string& name, const Json& item)>& read);
bool SameField(std::string_view written, std::string_view field);  // in any case of the first letter

// Declared ahead because ReadRecord and ReadValue call each other, which lets records and lists
// nest to any depth.
template <class T>
void ReadValue(T& out, const Json& value, FieldReader& reader);
template <class T>
bool BindReferences(T& out, Object& root, const std::string& name);

// Data members of every access level, those of described base classes included. A derived type's
// table is therefore complete in itself, and nobody has to walk up to the base for the remaining
// fields.
template <class T>
using FieldsOf = boost::describe::describe_members<T, boost::describe::mod_any_access | boost::describe::mod_inherited>;

// Members that the file doesn't name are not touched, so defaults set by the record's own
// initialisers survive.
template <class Record>
void ReadRecord(Record& out, const Json& value, FieldReader& reader) {
    if (IsText(value)) {  // "#Node": binds all its references by name below that node
        Object* root = reader.FindObject(ReadText(value));
        // The answers are dropped on purpose of the short form: a reference without a matching
        // node stays none, one that is already set is kept, and fields of other types don't
        // change.
        boost::mp11::mp_for_each<FieldsOf<Record>>([&](auto member) { BindReferences(out.*member.pointer, *root, member.name); });
        return;
    }
    ReadMembers(value, [&](const std::string& name, const Json& item) {
        bool known = false;
        // mp_for_each can't be left early, so `known` makes the remaining members pass by once one
        // has matched.
        boost::mp11::mp_for_each<FieldsOf<Record>>([&](auto member) {
            if (known || !SameField(name, member.name)) return;
            known = true;
            ReadValue(out.*member.pointer, item, reader);
        });
        // False tells ReadMembers that the record has no such member.
        return known;
    });
}

// Overwrites `out` with what the file says, by the same order of types as KindName; a new kind of
// field needs a branch in both. What matches no branch is taken for a described record.
template <class T>
void ReadValue(T& out, const Json& value, FieldReader& reader) {
    if constexpr (std::is_same_v<T, bool>) {
        out = ReadBool(value);
    } else if constexpr (std::is_enum_v<T>) {
        const std::string name = ReadText(value);
        // Enumerators are matched by their exact spelling, and the enum has to be described for
        // Boost to know its names.
        if (!boost::describe::enum_from_string(name.c_str(), out))
            throw std::runtime_error("\"" + name + "\" is no " + ShortName(typeid(T).name()));
    } else if constexpr (std::is_integral_v<T>) {
        out = static_cast<T>(ReadInteger(value));
    } else if constexpr (std::is_floating_point_v<T>) {
        out = static_cast<T>(ReadNumber(value));
    } else if constexpr (std::is_same_v<T, std::string>) {
        out = ReadText(value);
    } else if constexpr (std::is_same_v<T, Vector2>) {
        // Writes y through the pointer to x, so the coordinates of the vectors have to stay
        // adjacent floats in this order.
        ReadFloats(value, &out.x, 2);
    } else if constexpr (std::is_same_v<T, Vector3>) {
        ReadFloats(value, &out.x, 3);
    } else if constexpr (std::is_same_v<T, Color>) {
        out = ReadColor(value);
    } else if constexpr (std::is_same_v<T, Curve>) {
        out = ReadCurve(value);
    } else if constexpr (std::is_same_v<T, BoundEvent>) {
        out = ReadBoundEvent(value, reader);
    } else if constexpr (IsRef<T>::value) {
        using Target = typename IsRef<T>::Target;
        // Cleared first, so that an explicit null in the file removes a reference that a default
        // or an earlier read has set.
        out = nullptr;
        if (IsNull(value)) return;
        const std::string reference = ReadText(value);
        Object* object = reader.FindObject(reference);
        if constexpr (std::is_same_v<Target, Object>) {
            out = object;
        } else {
            out = object->Get<Target>();
            // The node exists but lacks the component: this is an error, unlike null, which is a
            // valid way to say none.
            if (!out) throw std::runtime_error(object->Name + " has no " + ShortName(typeid(Target).name()));
        }
    } else if constexpr (IsSlot<T>) {
        // Read as a plain resource pointer first, so a slot obeys the same rules for null, paths
        // and wrong types as the resource itself.
        std::shared_ptr<typename T::Held> held;
        ReadValue(held, value, reader);
        out = T(held);
    } else if constexpr (IsResource<T>::value) {
        using Target = typename IsResource<T>::Target;
        out = nullptr;
        if (IsNull(value)) return;
        const std::string path = ReadText(value);
        const auto resource = reader.LoadResource(path);
        // The cast yields none when the file holds another kind of resource; then the part with
        // the resource's own name gets a try before the error.
        out = std::dynamic_pointer_cast<Target>(resource);
        if (!out) out = std::dynamic_pointer_cast<Target>(resource->Part(resource->Name()));  // a picture's only sprite is named like it
        if (!out) throw std::runtime_error(path + " is no " + ShortName(typeid(Target).name()));
    } else if constexpr (IsList<T>::value) {
        // A list in the file replaces the old one and doesn't add to it: a default of three items
        // and a file with one leave one.
        out.clear();
        ReadItems(value, [&](const Json& item) {
            // Each item starts from its default value, so members that a record in the list leaves
            // out don't take over those of the item before.
            typename IsList<T>::Item read{};
            ReadValue(read, item, reader);
            out.push_back(std::move(read));
        });
    } else if constexpr (IsNamedList<T>::value) {
        out.clear();
        ReadMembers(value, [&](const std::string& name, const Json& item) {
            // The entry is created under its name and then filled in place; any name is accepted,
            // hence the constant true.
            ReadValue(out[name], item, reader);
            return true;
        });
    } else {
        ReadRecord(out, value, reader);
    }
}

// Fills a reference that is still none from the first node of that name below root. False when it stays none.
template <class T>
bool BindReferences(T& out, Object& root, const std::string& name) {
    // Types that are no reference have nothing to bind and count as done, which lets ReadRecord
    // call this for all members alike.
    if constexpr (IsRef<T>::value) {
        using Target = typename IsRef<T>::Target;
        if (out) return true;
        for (Object* child : root.Children()) {
            std::string other = name;
            // The same name with its first letter in the other case: a member `label` also finds a
            // node "Label", and the reverse. Within one child the member's own spelling goes
            // first, but an earlier child's other spelling still beats a later child's exact one.
            other[0] = static_cast<char>(std::isupper(static_cast<unsigned char>(name[0])) ? std::tolower(name[0]) : std::toupper(name[0]));
            Object* found = child->Find(name);
            if (!found) found = child->Find(other);
            if (!found) continue;
            if constexpr (std::is_same_v<Target, Object>)
                out = found;
            else
                out = found->Get<Target>();
            // A node of the right name without the wanted component doesn't end the search; the
            // next child of root is tried.
            if (out) return true;
        }
        return false;
    }
    return true;
}

// After a copy, points references at the copied tree. A target that has a twin is replaced by it,
// while one outside the tree has none and stays shared with the original. Events, lists and
// described records are searched inside.
template <class T>
void RemapValue(T& value) {
    if constexpr (IsRef<T>::value) {
        if (auto* target = value.Get())
            if (auto* twin = TwinOf(*target)) value = dynamic_cast<typename IsRef<T>::Target*>(twin);
    } else if constexpr (std::is_same_v<T, BoundEvent>) {
        value.ForEachTarget([](Ref<Component>& target) { RemapValue(target); });
    } else if constexpr (IsList<T>::value) {
        for (auto& item : value) RemapValue(item);
    } else if constexpr (boost::describe::has_describe_members<T>::value && !std::is_enum_v<T>) {
        boost::mp11::mp_for_each<FieldsOf<T>>([&](auto member) { RemapValue(value.*member.pointer); });
    }
}

// Finds out which hooks a type overrides, without making one. The type of &T::OnStart names the
// class that declares the function, so it is a pointer to a member of Component only if neither T
// nor a base between them declares its own. An inherited override therefore counts as well.
template <class T>
unsigned HooksOf() {
    using Plain = void (Component::*)();
    unsigned hooks = 0;
    if (!std::is_same_v<decltype(&T::OnStart), Plain>) hooks |= ComponentType::Start;
    if (!std::is_same_v<decltype(&T::OnStep), Plain>) hooks |= ComponentType::Step;
    if (!std::is_same_v<decltype(&T::OnFrame), Plain>) hooks |= ComponentType::Frame;
    if (!std::is_same_v<decltype(&T::OnLate), Plain>) hooks |= ComponentType::Late;
    return hooks;
}

// Looks at direct bases only and leaves none for a type that derives straight from Component;
// longer chains arise because each base has a table with its own Base.
template <class T>
const ComponentType* BaseOf() {
    const ComponentType* base = nullptr;
    boost::mp11::mp_for_each<boost::describe::describe_bases<T, boost::describe::mod_any_access>>([&](auto described) {
        using Base = typename decltype(described)::type;
        if constexpr (!std::is_same_v<Base, Component>) base = &ComponentType::Of<Base>();
    });
    return base;
}

template <class T>
void Describe(ComponentType& type) {
    type.Base = BaseOf<T>();
    type.Hooks = HooksOf<T>();
    // An abstract type can't be made, so its Make is not set here; its table still serves as the
    // Base of others.
    if constexpr (!std::is_abstract_v<T>) type.Make = []() -> Component* { return new T; };

    boost::mp11::mp_for_each<FieldsOf<T>>([&](auto member) {
        using Member = decltype(member);
        using Value = std::remove_reference_t<decltype(std::declval<T&>().*Member::pointer)>;
        ComponentType::Field field{member.name, KindName<Value>(), nullptr, nullptr};
        // The lambda captures nothing: which member it means is part of the type Member. The cast
        // is unchecked, so the component passed in has to be a T.
        field.Read = [](Component& component, const Json& value, FieldReader& reader) {
            ReadValue(static_cast<T&>(component).*Member::pointer, value, reader);
        };
        // Stays null for other types, which tells references apart from plain fields in the table.
        if constexpr (IsRef<Value>::value)
            field.BindByName = [](Component& component, Object& root, const std::string& name) {
                return BindReferences(static_cast<T&>(component).*Member::pointer, root, name);
            };
        type.Fields.push_back(std::move(field));
    });
    // Plain assignment member by member, so copied references still point at the original's
    // targets until Remap has run.
    type.CopyFields = [](Component& to, const Component& from) {
        boost::mp11::mp_for_each<FieldsOf<T>>(
            [&](auto member) { static_cast<T&>(to).*member.pointer = static_cast<const T&>(from).*member.pointer; });
    };
    type.Remap = [](Component& copy) {
        boost::mp11::mp_for_each<FieldsOf<T>>([&](auto member) { RemapValue(static_cast<T&>(copy).*member.pointer); });
    };

    using Functions = boost::describe::describe_members<T, boost::describe::mod_any_access | boost::describe::mod_inherited |
                                                               boost::describe::mod_function>;
    // The functions a class describes become operations that can be called by name with a text.
    // One without parameters ignores the text; any other has to accept a std::string, or this
    // doesn't compile.
    boost::mp11::mp_for_each<Functions>([&](auto member) {
        using Member = decltype(member);
        ComponentType::Operation operation{member.name, nullptr};
        operation.Call = [](Component& component, const std::string& argument) {
            T& self = static_cast<T&>(component);
            if constexpr (std::is_invocable_v<decltype(Member::pointer), T&>)
                (self.*Member::pointer)();
            else
                (self.*Member::pointer)(argument);
        };
        type.Operations.push_back(std::move(operation));
    });
}

}  // namespace Platform::Detail

namespace Platform {

// Fills a record that lists its members with BOOST_DESCRIBE_CLASS from a file's {…}: a material, a data asset, settings. Members left
// out keep their values. Throws std::runtime_error with the name of the member.
template <class Record>
void ReadFields(Record& out, const Json& value) {
    FieldReader reader;
    Detail::ReadRecord(out, value, reader);
}

}  // namespace Platform

// Defines StaticType, so it belongs in exactly one source file per class, with a name that has no
// namespace in front because it is pasted into a variable's name. The local static builds the
// table at the first call, whichever source file asks first, and the variable at the end makes
// sure of one call at start-up.
#define REGISTER_COMPONENT(Class)                               \
    const ::Platform::ComponentType& Class::StaticType() {      \
        static const ::Platform::ComponentType& type = *[] {    \
            auto* made = new ::Platform::ComponentType(#Class); \
            ::Platform::Detail::Describe<Class>(*made);         \
            return made;                                        \
        }();                                                    \
        return type;                                            \
    }                                                           \
    [[maybe_unused]] static const auto& registered##Class = Class::StaticType();
