/*
 * Holds the list of component types, sorted by name, and finds their fields and operations by the
 * names written in files. Bound events and CallOperation use these lookups to turn a name into a
 * call. The readers below turn JSON into C++ values and throw std::runtime_error when the shape is
 * wrong. ReadMembers puts the field's name before such a fault, so a nested fault carries its
 * whole path. References to objects go through FieldReader, which searches the tree of its root.
 */
#include "platform/scene/ComponentType.h"

#include <cxxabi.h>

#include <algorithm>
#include <nlohmann/json.hpp>

#include "platform/core/Log.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {
namespace {

// Built on first use, so that a type constructed during the static initialisation of another
// source file finds the list ready.
std::vector<const ComponentType*>& Types() {
    static std::vector<const ComponentType*> types;
    return types;
}

template <class List>
auto FindNamed(const List& list, std::string_view name) {
    // A linear search that ignores the case of the first letter. The result points into the list
    // and holds only while the list is unchanged.
    const auto found = std::find_if(list.begin(), list.end(), [&](const auto& item) { return Detail::SameField(name, item.Name); });
    return found == list.end() ? nullptr : &*found;
}

}  // namespace

// Keeps what follows the last colon: "Platform::Image" becomes "Image". Without a colon, npos + 1
// wraps to 0 and the whole name stays. The list stores this very address, so a type must outlive
// the lookups.
ComponentType::ComponentType(std::string_view qualifiedName) : Name(qualifiedName.substr(qualifiedName.find_last_of(':') + 1)) {
    if (Find(Name)) Log::Error("Two component types are called " + Name);
    auto& types = Types();
    // upper_bound keeps the list sorted for the binary search in Find and puts an equal name
    // behind the earlier one, which Find goes on returning.
    types.insert(std::upper_bound(types.begin(), types.end(), this, [](auto* a, auto* b) { return a->Name < b->Name; }), this);
}

// Unlike fields and operations, type names must match exactly, first letter included.
const ComponentType* ComponentType::Find(std::string_view name) {
    const auto found =
        std::lower_bound(Types().begin(), Types().end(), name, [](auto* type, std::string_view n) { return type->Name < n; });
    return found != Types().end() && (*found)->Name == name ? *found : nullptr;
}

const std::vector<const ComponentType*>& ComponentType::All() {
    return Types();
}
const ComponentType::Field* ComponentType::FindField(std::string_view name) const {
    return FindNamed(Fields, name);
}
const ComponentType::Operation* ComponentType::FindOperation(std::string_view name) const {
    return FindNamed(Operations, name);
}

// --- BoundEvent ---

void BoundEvent::CallBindings() const {
    // Iterates over a copy, because a called operation may change Bindings. The result of
    // FindOperation is used unchecked, so a binding must name an operation that its target's type
    // has; ReadBoundEvent picks targets by that.
    for (const Binding& binding : std::vector(Bindings))
        if (Component* target = binding.Target.Get()) target->Type().FindOperation(binding.Operation)->Call(*target, "");
}

void BoundEvent::Raise() {
    // Taken before the bindings run: afterwards only this local is used, not the members, which a
    // bound operation may have changed.
    Event<> listeners = Listeners.Snapshot();
    CallBindings();
    listeners.Raise();
}

void BoundEvent::RaiseToAll() {
    Event<> listeners = Listeners.Snapshot();
    CallBindings();
    listeners.RaiseToAll();
}

bool CallOperation(Object& object, const std::string& operation, const std::string& argument) {
    for (Component* component : object.Components())
        if (const auto* found = component->Type().FindOperation(operation)) {
            found->Call(*component, argument);
            // Returns right after the call, since the operation may have changed the component
            // list that the loop walks.
            return true;
        }
    return false;
}

// --- FieldReader ---

Object* FieldReader::FindObject(const std::string& reference) {
    // With "#a/b/c", "a" is searched in the whole tree below root, while "b/c" is then followed
    // strictly from child to child.
    if (!reference.starts_with('#')) throw std::runtime_error("\"" + reference + "\" is no reference; write \"#name\"");
    if (!root) throw std::runtime_error("only scenes and templates can refer to objects");
    if (reference.size() == 1) return self;
    const std::string_view path = std::string_view(reference).substr(1);
    const std::size_t slash = path.find('/');
    Object* found = root->Find(path.substr(0, slash));
    if (found && slash != std::string_view::npos) found = found->At(path.substr(slash + 1));
    if (!found) throw std::runtime_error("there is no object " + reference);
    return found;
}

std::shared_ptr<Resource> FieldReader::LoadResource(const std::string& path) {
    auto resource = Resources::Get().LoadAny(path);
    if (!resource) throw std::runtime_error(path + std::string(MISSING));
    return resource;
}

namespace Detail {

// Set by Object::CopyTree and reset by ForgetTwins, so it is null except while a copy is being
// made.
Object* TwinOf(const Object& object) {
    return object.twin;
}
Component* TwinOf(const Component& component) {
    return component.twin;
}

std::string ShortName(const char* mangled) {
    int status = 0;
    // The demangler allocates its result with malloc, hence the free below. On failure it returns
    // null and the mangled text is used. "N8Platform5ImageE" gives "Platform::Image", then
    // "Image".
    char* name = abi::__cxa_demangle(mangled, nullptr, nullptr, &status);
    std::string text = name ? name : mangled;
    std::free(name);
    return text.substr(text.find_last_of(':') + 1);
}

// Only the first letter may differ in case: "SpriteRenderer" matches spriteRenderer,
// "spriterenderer" does not. The checks on size and emptiness come first because they guard the
// access to [0].
bool SameField(std::string_view written, std::string_view field) {
    return written.size() == field.size() && !field.empty() && std::tolower(written[0]) == std::tolower(field[0]) &&
           written.substr(1) == field.substr(1);
}

bool IsNull(const Json& value) {
    return value.is_null();
}
bool IsText(const Json& value) {
    return value.is_string();
}
bool ReadBool(const Json& value) {
    if (!value.is_boolean()) throw std::runtime_error("expected true or false");
    return value.get<bool>();
}
double ReadNumber(const Json& value) {
    if (!value.is_number()) throw std::runtime_error("expected a number");
    return value.get<double>();
}
// A number written as 3.0 is stored as floating point and refused here; ReadNumber takes both 3
// and 3.0.
long ReadInteger(const Json& value) {
    if (!value.is_number_integer()) throw std::runtime_error("expected a whole number");
    return value.get<long>();
}
std::string ReadText(const Json& value) {
    if (!value.is_string()) throw std::runtime_error("expected a text");
    return value.get<std::string>();
}
// The length must match exactly, and `out` must have room for `count` values. Entries before a
// faulty one are already written when it throws.
void ReadFloats(const Json& value, float* out, int count) {
    if (!value.is_array() || value.size() != static_cast<std::size_t>(count))
        throw std::runtime_error("expected " + std::to_string(count) + " numbers in [ ]");
    for (int i = 0; i < count; ++i) out[i] = static_cast<float>(ReadNumber(value[i]));
}
Color ReadColor(const Json& value) {
    if (value.is_string()) return Color::FromHex(value.get<std::string>());
    float parts[4] = {1, 1, 1, 1};
    // Three numbers leave alpha at its default of 1: [0.2, 0.4, 0.6] is opaque. Any other length
    // is checked against 4, so the message then asks for 4 numbers.
    ReadFloats(value, parts, value.size() == 3 ? 3 : 4);
    return {parts[0], parts[1], parts[2], parts[3]};
}
Curve ReadCurve(const Json& value) {
    if (!value.is_array()) throw std::runtime_error("expected [[time, value], …]");
    // Keys are passed on in the order of the file; nothing is sorted here.
    std::vector<Curve::Key> keys;
    for (const Json& key : value) {
        float pair[2];
        ReadFloats(key, pair, 2);
        keys.push_back({pair[0], pair[1]});
    }
    return Curve(std::move(keys));
}

void ReadItems(const Json& value, const std::function<void(const Json& item)>& read) {
    if (!value.is_array()) throw std::runtime_error("expected a list");
    for (const Json& item : value) read(item);
}
void ReadMembers(const Json& value, const std::function<bool(const std::string& name, const Json& item)>& read) {
    if (!value.is_object()) throw std::runtime_error("expected {\"name\": value, …}");
    for (const auto& [name, item] : value.items()) {
        bool known = false;
        try {
            known = read(name, item);
        } catch (const std::exception& fault) {
            throw std::runtime_error(name + ": " + fault.what());
        }
        // Thrown outside the try, so the name appears once; callers further out still put theirs
        // in front.
        if (!known) throw std::runtime_error("unknown field " + name);
    }
}

BoundEvent ReadBoundEvent(const Json& value, FieldReader& reader) {
    if (!value.is_array()) throw std::runtime_error("expected [\"#node.Operation\", …]");
    BoundEvent event;
    for (const Json& item : value) {
        const std::string text = ReadText(item);
        // The last dot separates the operation, so object names may contain dots:
        // "#door.left.Open" is Open on "#door.left".
        const std::size_t dot = text.find_last_of('.');
        if (dot == std::string::npos) throw std::runtime_error("\"" + text + "\": write \"#node.Operation\"");
        Object* object = reader.FindObject(text.substr(0, dot));
        const std::string operation = text.substr(dot + 1);
        const auto& components = object->Components();
        // The first component with the operation is bound for good, so the object's components
        // must already exist when the event is read.
        const auto found = std::find_if(components.begin(), components.end(),
                                        [&](const Component* component) { return component->Type().FindOperation(operation); });
        if (found == components.end()) throw std::runtime_error(object->Name + " has no operation " + operation);
        event.Bindings.push_back({*found, operation});
    }
    return event;
}

}  // namespace Detail
}  // namespace Platform
