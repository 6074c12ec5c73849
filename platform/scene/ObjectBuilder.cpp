#include "platform/scene/ObjectBuilder.h"

#include <nlohmann/json.hpp>
#include <set>

#include "platform/core/Log.h"
#include "platform/resources/Resources.h"
#include "platform/resources/TextAsset.h"
#include "platform/scene/FieldReader.h"
#include "platform/scene/Object.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"

namespace Platform {
namespace {

Vector2 ReadVector2(const Json& value) {
    Vector2 read(0);
    Detail::ReadFloats(value, &read.x, 2);
    return read;
}
Vector3 ReadVector3(const Json& value) {
    Vector3 read(0);
    Detail::ReadFloats(value, &read.x, 3);
    return read;
}

// What a template brings along below follows, unless it has a layer of its own.
void MoveToLayer(Object& object, int from, int to) {
    if (object.Layer != from) return;
    object.Layer = to;
    for (Object* child : object.Children()) MoveToLayer(*child, from, to);
}

class FileReader : public FieldReader {
public:
    FileReader(Object& root, Object& self, const std::map<std::string, Object*>& ids) : FieldReader(root, self), ids(ids) {}

    Object* FindObject(const std::string& reference) override {
        if (const auto found = ids.find(reference.substr(reference.starts_with('#') ? 1 : 0)); found != ids.end()) return found->second;
        return FieldReader::FindObject(reference);
    }

private:
    const std::map<std::string, Object*>& ids;
};

}  // namespace

Object* ObjectBuilder::Build(const Json& node) {
    Object* root = Make(node, nullptr, 0);
    Fill(*root);
    ThrowFaults({root});
    return root;
}

std::vector<Object*> ObjectBuilder::BuildAll(const Json& nodes) {
    // One root holds the file's objects while they are built, so that references find everything.
    Object holder("");
    for (const Json& node : nodes) holder.children.push_back(Make(node, &holder, 0));
    Fill(holder);
    std::vector<Object*> roots = std::exchange(holder.children, {});
    for (Object* root : roots) {
        root->parent = nullptr;
        root->Transform.Changed();
    }
    ThrowFaults(roots);
    return roots;
}

void ObjectBuilder::Fault(const Object* object, const std::string& what) {
    std::string path = object ? object->Path() : "";
    path.erase(0, path.find_first_not_of('/'));  // the holder of a scene's roots has no name
    faults.push_back(path.empty() ? what : path + ": " + what);
}

template <class Step>
void ObjectBuilder::Try(const Object* object, const std::string& where, Step&& step) {
    try {
        step();
    } catch (const std::exception& fault) {
        Fault(object, where + ": " + fault.what());
    }
}

void ObjectBuilder::ThrowFaults(std::vector<Object*> roots) {
    if (faults.empty()) return;
    for (Object* root : roots) delete root;
    std::string all = file + ": ";
    for (const std::string& fault : faults) all += (&fault == &faults.front() ? "" : "; ") + fault;
    throw std::runtime_error(all);
}

// --- First pass: objects and components ---

Object* ObjectBuilder::MakeFromTemplate(const std::string& path) {
    const auto found = Resources::Get().Load<Template>(path);
    if (!found) throw std::runtime_error("template " + path + std::string(MISSING));
    return found->Root().Copy();
}

Object* ObjectBuilder::Make(const Json& node, Object* parent, int layer) {
    Object* object = nullptr;
    bool complete = true;
    if (!node.is_object()) {
        Fault(parent, "a node must be {…}");
        object = new Object("?");
    } else if (const auto source = node.find("template"); source != node.end()) {
        const std::size_t before = faults.size();
        Try(parent, "template", [&] { object = MakeFromTemplate(Detail::ReadText(*source)); });
        complete = object;
        // Without one of its parts a screen may still do. In a scene, somebody might fall through the floor.
        if (!complete && parent && parent->Rect()) {
            Log::Error(file + ": " + faults.back());
            faults.resize(before);
        }
    }
    if (!object) object = new Object(complete ? "" : "?");
    object->parent = parent;
    if (node.is_object()) ReadNode(*object, node, layer, complete);
    return object;
}

void ObjectBuilder::ReadNode(Object& object, const Json& node, int layer, bool complete) {
    static const std::set<std::string, std::less<>> KNOWN = {"name",  "id",         "tag",      "layer",    "active", "position",
                                                             "scale", "components", "rotation", "children", "rect",   "template",
                                                             "set",   "cell",       "legend",   "rows"};
    if (object.Name.empty() && !node.contains("name")) Fault(&object, "an object needs a name");
    if (!node.contains("template")) object.Layer = layer;

    for (const auto& [key, value] : node.items()) {
        if (!KNOWN.contains(key) && !key.starts_with("//")) Fault(&object, "unknown entry \"" + key + "\"");
        const std::string& name = key;
        const Json& content = value;
        Try(&object, name, [&] {
            if (name == "id" && !ids.emplace(Detail::ReadText(content), &object).second) throw std::runtime_error("used twice");
            ReadProperty(object, name, content);
        });
    }
    // After the place: a component that needs a rectangle makes one only where the file gives none.
    if (const auto components = node.find("components"); components != node.end())
        Try(&object, "components", [&] { ReadComponents(object, *components); });
    if (const auto children = node.find("children"); children != node.end())
        for (const Json& child : *children) object.children.push_back(Make(child, &object, object.Layer));
    if (node.contains("rows")) Try(&object, "rows", [&] { MakeTiles(object, node, object.Layer); });
    if (const auto set = node.find("set"); set != node.end() && complete) ReadSet(object, *set);
}

void ObjectBuilder::ReadProperty(Object& object, const std::string& name, const Json& value) {
    if (name == "name") object.Name = Detail::ReadText(value);
    if (name == "tag") object.Tag = Detail::ReadText(value);
    if (name == "layer") MoveToLayer(object, object.Layer, ProjectSettings::Get().LayerIndex(Detail::ReadText(value)));
    if (name == "active") object.active = Detail::ReadBool(value);
    if (name == "position") object.Transform.SetLocalPosition(ReadVector3(value));
    if (name == "rotation") object.Transform.SetLocalEuler(ReadVector3(value));
    if (name == "scale") object.Transform.SetLocalScale(ReadVector3(value));
    if (name == "rect") ReadRect(object, value);
}

// {"anchor": [x, y] or [minX, minY, maxX, maxY], "pivot": [x, y], "at": [x, y], "size": [w, h], "inset": [left, bottom, right, top]}
void ObjectBuilder::ReadRect(Object& object, const Json& node) {
    const bool isNew = !object.Rect();
    RectTransform& rect = object.GetOrAdd<RectTransform>();
    if (isNew) rect.SetSizeDelta({0, 0});
    for (const auto& [key, value] : node.items()) {
        if (key == "anchor") {
            float anchor[4];
            Detail::ReadFloats(value, anchor, value.size() == 4 ? 4 : 2);
            const Vector2 min(anchor[0], anchor[1]);
            rect.SetAnchors(min, value.size() == 4 ? Vector2(anchor[2], anchor[3]) : min);
        } else if (key != "pivot" && key != "at" && key != "size" && key != "inset") {
            throw std::runtime_error("unknown entry \"" + key + "\"");
        }
    }
    // Between anchors, an element fills the whole width or height unless the file says otherwise; that of a template may have a size.
    if (node.contains("anchor") && !node.contains("size") && !node.contains("inset")) {
        const glm::bvec2 stretched = glm::notEqual(rect.AnchorMin(), rect.AnchorMax());
        const Vector2 kept(!stretched.x, !stretched.y);
        rect.SetOffsets(rect.OffsetMin() * kept, rect.OffsetMax() * kept);
    }
    if (node.contains("pivot")) rect.SetPivot(ReadVector2(node["pivot"]));
    if (node.contains("size")) rect.SetSizeDelta(ReadVector2(node["size"]));
    if (node.contains("at")) rect.SetAnchoredPosition(ReadVector2(node["at"]));
    if (node.contains("inset")) {
        float inset[4];
        Detail::ReadFloats(node["inset"], inset, 4);
        rect.SetOffsets({inset[0], inset[1]}, {-inset[2], -inset[3]});
    }
}

void ObjectBuilder::ReadComponents(Object& object, const Json& components) {
    if (!components.is_array()) throw std::runtime_error("expected a list");
    for (const Json& node : components) {
        const std::string name = node.is_string() ? node.get<std::string>() : node.at("type").get<std::string>();
        const ComponentType* type = ComponentType::Find(name);
        if (!type || !type->Make) {
            Fault(&object, "there is no component " + name);
            continue;
        }
        Component& component = object.Add(*type);
        made.push_back(&component);
        if (!node.is_object()) continue;
        for (const auto& [key, value] : node.items()) {
            if (key == "type" || key.starts_with("//")) continue;
            if (key == "enabled" && !type->FindField(key))
                component.SetEnabled(Detail::ReadBool(value));
            else
                fillings.push_back({&object, &component, key, &value});
        }
    }
}

// "Image.sprite" is a field of the root, "Label:Text.text" one of a node below it, "Label:active" a property of that node.
void ObjectBuilder::ReadSet(Object& object, const Json& set) {
    for (const auto& [key, value] : set.items()) {
        const Json& content = value;
        Try(&object, "set " + key, [&, key = key] {
            const std::size_t colon = key.find(':');
            const std::string path = colon == std::string::npos ? "" : key.substr(0, colon);
            const std::string what = colon == std::string::npos ? key : key.substr(colon + 1);
            Object* node = path.empty() ? &object : object.Find(path);
            if (!node) node = object.At(path);
            if (!node) throw std::runtime_error("there is no " + path);
            const std::size_t dot = what.find('.');
            if (dot == std::string::npos) {
                static const std::set<std::string, std::less<>> PROPERTIES = {"name",     "tag",      "layer", "active",
                                                                              "position", "rotation", "scale", "rect"};
                if (!PROPERTIES.contains(what)) throw std::runtime_error("write \"Component.field\"");
                return ReadProperty(*node, what, content);
            }
            for (Component* component : node->components)
                if (component->Type().Name == what.substr(0, dot)) {
                    const std::string field = what.substr(dot + 1);
                    if (field == "enabled" && !component->Type().FindField(field)) return component->SetEnabled(Detail::ReadBool(content));
                    return fillings.push_back({&object, component, field, &content});
                }
            throw std::runtime_error(node->Name + " has no " + what.substr(0, dot));
        });
    }
}

// What each character builds: written in place, or the path of a file that several share.
static Json ReadLegend(const Json& legend) {
    if (!legend.is_string()) return legend;
    const std::string path = legend.get<std::string>();
    const auto file = Resources::Get().Load<TextAsset>(path);
    if (!file) throw std::runtime_error("there is no legend " + path);
    return ParseJson(file->Text, path);
}

// Rows of characters, the top one first. The first cell of the last row has its centre at the object's position.
void ObjectBuilder::MakeTiles(Object& object, const Json& node, int layer) {
    const Vector2 cell = node.contains("cell") ? ReadVector2(node["cell"]) : Vector2(2, 2);
    const Json legend = ReadLegend(node.at("legend"));
    const Json& rows = node.at("rows");
    for (std::size_t row = 0; row < rows.size(); ++row) {
        const std::string line = Detail::ReadText(rows[row]);
        for (std::size_t column = 0; column < line.size(); ++column) {
            if (line[column] == ' ') continue;
            const std::string letter(1, line[column]);
            if (!legend.contains(letter)) throw std::runtime_error("the legend lacks \"" + letter + "\"");
            const Json& entry = legend[letter];
            for (const Json& path : entry.is_array() ? entry : Json::array({entry})) {
                Object* tile = MakeFromTemplate(Detail::ReadText(path));
                tile->parent = &object;
                if (layer) tile->Layer = layer;
                tile->Transform.SetLocalPosition(
                    tile->Transform.LocalPosition() +
                    Vector3(static_cast<float>(column) * cell.x, static_cast<float>(rows.size() - 1 - row) * cell.y, 0));
                object.children.push_back(tile);
            }
        }
    }
}

// --- Second pass: fields ---

void ObjectBuilder::Fill(Object& root) {
    std::set<Component*> filled(made.begin(), made.end());
    for (const Filling& filling : fillings) {
        const ComponentType& type = filling.Filled->Type();
        Object& owner = filling.Filled->Owner();
        const ComponentType::Field* field = type.FindField(filling.Field);
        if (!field) {
            Fault(&owner, type.Name + " has no field " + filling.Field);
            continue;
        }
        Try(&owner, type.Name + "." + filling.Field, [&] {
            FileReader reader(root, owner, ids);
            try {
                field->Read(*filling.Filled, *filling.Value, reader);
            } catch (const std::exception& fault) {
                // Without a picture or a sound all the rest still stands. What is to be built can't be done without.
                if (!std::string_view(fault.what()).ends_with(MISSING) || field->Kind.ends_with("Template")) throw;
                Log::Error(file + ": " + owner.Path() + ": " + type.Name + "." + filling.Field + ": " + fault.what());
            }
        });
        filled.insert(filling.Filled);
    }
    BindElements(root);
    for (Component* component : filled) component->OnFieldsSet();
}

// The holders of a screen's controls name their fields like the nodes, so most of them need no line in the file.
void ObjectBuilder::BindElements(Object&) {
    std::string missing;
    for (Component* component : made) {
        const ComponentType& type = component->Type();
        if (!type.Name.ends_with("Elements")) continue;
        for (const ComponentType::Field& field : type.Fields) {
            if (!field.BindByName || field.BindByName(*component, component->Owner(), field.Name)) continue;
            const bool given = std::any_of(fillings.begin(), fillings.end(), [&](const Filling& filling) {
                return filling.Filled == component && Detail::SameField(filling.Field, field.Name);
            });
            if (!given) missing += (missing.empty() ? "" : ", ") + type.Name + "." + field.Name;
        }
    }
    if (!missing.empty()) Log::Error(file + ": nothing found for " + missing);
}

}  // namespace Platform
