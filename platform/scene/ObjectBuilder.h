#pragma once

#include <map>
#include <string>
#include <vector>

#include "platform/core/Json.h"

namespace Platform {

class Component;
class ComponentType;
class Object;

// Builds the objects that a scene or template file describes. docs/scene-files.md explains the format.
//
// Two passes: first all objects and components, then their fields, so that references find what stands further down. Faults are
// gathered, and thrown as one std::runtime_error that names the file and each object.
class ObjectBuilder {
public:
    explicit ObjectBuilder(std::string file) : file(std::move(file)) {}

    Object* Build(const Json& node);
    std::vector<Object*> BuildAll(const Json& nodes);

private:
    struct Filling {
        Object* Target;
        Component* Filled;
        std::string Field;
        const Json* Value;
    };

    Object* Make(const Json& node, Object* parent, int layer);
    Object* MakeFromTemplate(const std::string& path);
    void ReadNode(Object& object, const Json& node, int layer, bool complete);  // false: its template is missing
    void ReadRect(Object& object, const Json& rect);
    void ReadComponents(Object& object, const Json& components);
    void ReadSet(Object& object, const Json& set);
    void ReadProperty(Object& object, const std::string& name, const Json& value);
    void MakeTiles(Object& object, const Json& node, int layer);
    void Fill(Object& root);
    void BindElements(Object& root);
    void Fault(const Object* object, const std::string& what);
    template <class Step>
    void Try(const Object* object, const std::string& where, Step&& step);
    void ThrowFaults(std::vector<Object*> made);

    std::string file;
    std::map<std::string, Object*> ids;
    std::vector<Filling> fillings;
    std::vector<Component*> made;
    std::vector<std::string> faults;
};

}  // namespace Platform
