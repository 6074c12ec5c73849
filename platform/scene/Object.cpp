/*
 * Builds, shows, moves, copies and destroys the tree of scene objects. An object is shown when it
 * is active, not gone and its parent is shown, or, for a root, when it is in the scene.
 * RefreshShown carries a change down the tree and then runs OnCreated for components shown for the
 * first time. Copies are built outside the scene and join it through EnterScene. Destroy only
 * unlinks and marks; Scenes gets the object through goneObjects, and the destructor then frees
 * everything below it.
 */
#include "platform/scene/Object.h"

#include <algorithm>

#include "platform/core/Guard.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/Scenes.h"
#include "platform/scene/StepPoses.h"

namespace Platform {

Object::Object(std::string name) : Name(std::move(name)), Transform(*this) {}

Object::~Object() {
    // The object does not leave its parent's list here; Destroy has to unlink it beforehand.
    if (Transform.smoothing >= 0) StepPoses::Get().Forget(Transform);
    for (Component* component : components) delete component;
    for (Object* child : children) delete child;
}

Object& Object::Make(std::string name, Object* parent) {
    Object* object = new Object(std::move(name));
    object->inScene = true;
    object->parent = parent;
    object->Siblings().push_back(object);
    object->RefreshShown();
    return *object;
}

Object& Object::MakeElement(std::string name, Object* parent) {
    Object& object = Make(std::move(name), parent);
    object.Add<RectTransform>();
    return object;
}

// --- Shown or hidden ---

void Object::SetActive(bool value) {
    if (active == value) return;
    active = value;
    RefreshShown();
}

void Object::RefreshShown() {
    std::vector<Component*> firstShown;
    // First the whole tree gets its new state, then the hooks run, so an OnCreated sees a finished
    // tree and may change it.
    SetShownBelow(parent ? parent->shown : inScene, firstShown);
    RunCreated(firstShown);
}

void Object::SetShownBelow(bool parentShown, std::vector<Component*>& firstShown) {
    const bool now = parentShown && active && !IsGone();
    // The state below depends only on this one, so an unchanged object ends the descent.
    if (now == shown) return;
    shown = now;
    // Goes by index because RefreshRunning calls OnRunningChanged, which may add components and so
    // invalidate iterators.
    for (std::size_t i = 0; i < components.size(); ++i) {
        Component& component = *components[i];
        component.RefreshRunning();
        if (shown && !component.created) firstShown.push_back(&component);
        if (!shown && component.hasRoutines) Routines::Get().StopOf(component);
    }
    for (std::size_t i = 0; i < children.size(); ++i) children[i]->SetShownBelow(shown, firstShown);
}

// A hook may hide or destroy what comes after it: that is created when it is shown again.
void Object::RunCreated(const std::vector<Component*>& firstShown) {
    for (Component* component : firstShown) {
        if (component->created || component->IsGone() || !component->owner->Shown()) continue;
        // Set before the hook, so that hiding and showing the object inside OnCreated does not run
        // it a second time.
        component->created = true;
        Scenes::Get().Register(*component);
        Guard(component->type->Name, [&] { component->OnCreated(); });
    }
}

// --- Tree ---

std::vector<Object*>& Object::Siblings() {
    if (parent) return parent->children;
    return permanent ? Scenes::Get().permanent : Scenes::Get().roots;
}

void Object::Unlink() {
    // A fresh copy has no parent and is not in the scene, so it stands in no list yet.
    if (parent || inScene) std::erase(Siblings(), this);
}

void Object::SetParent(Object* newParent, KeepPose keep) {
    if (IsGone() || newParent == parent) return;
    // IsBelow counts the object itself, so this also refuses an object as its own parent.
    if (newParent && newParent->IsBelow(*this)) throw std::logic_error(Path() + " can't hang below itself.");
    // The world pose is read while the old parent still applies; afterwards the same calls would
    // give the pose under the new one.
    const Vector3 position = Transform.Position();
    const Quaternion rotation = Transform.Rotation();
    const Vector3 size = Transform.Scale();

    if (Transform.smoothing >= 0) StepPoses::Get().Forget(Transform);
    // Must come before parent and permanent change, because Siblings() uses both to pick the list.
    Unlink();
    parent = newParent;
    permanent = false;
    inScene = !parent || parent->inScene;
    Siblings().push_back(this);
    Transform.Changed();
    if (keep == KeepPose::World) {
        Transform.SetPosition(position);
        Transform.SetRotation(rotation);
        // Turns the world size into a local one: 6 under a parent of scale 2 becomes 3. For an
        // outer scale of 0 the size is kept undivided.
        const Vector3 above = parent ? parent->Transform.Scale() : Vector3(1);
        const auto part = [](float whole, float outer) { return outer == 0 ? whole : whole / outer; };
        Transform.SetLocalScale({part(size.x, above.x), part(size.y, above.y), part(size.z, above.z)});
    }
    // A parent that is gone has already marked its tree, so the newcomer is ended here. Destroy
    // unlinks it again, which keeps the parent's destructor from deleting it too.
    if (parent && parent->IsGone())
        Destroy();
    else
        RefreshShown();
}

int Object::SiblingIndex() const {
    const auto& siblings = const_cast<Object*>(this)->Siblings();
    return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Object::SetSiblingIndex(int index) {
    if (IsGone()) return;
    auto& siblings = Siblings();
    std::erase(siblings, this);
    // The index counts without the object itself: in A, B, C, moving A to 1 gives B, A, C.
    // Clamping lets SetAsLastSibling pass the full size.
    siblings.insert(siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size())), this);
}

void Object::SetAsLastSibling() {
    SetSiblingIndex(static_cast<int>(Siblings().size()));
}

bool Object::IsBelow(const Object& ancestor) const {
    for (const Object* object = this; object; object = object->parent)
        if (object == &ancestor) return true;
    return false;
}

Object& Object::Root() {
    Object* root = this;
    while (root->parent) root = root->parent;
    return *root;
}

std::string Object::Path() const {
    return parent ? parent->Path() + "/" + Name : Name;
}

// --- Components ---

Component& Object::Add(const ComponentType& type) {
    // An object has at most one rectangle; asking again returns the existing one.
    if (rect && &type == &ComponentType::Of<RectTransform>()) return *rect;
    if (!type.Make) throw std::logic_error(type.Name + " is abstract and can't be added.");
    Component* component = type.Make();
    component->owner = this;
    component->type = &type;
    components.push_back(component);
    if (auto* rectangle = As<RectTransform>(component)) {
        // Read before rect is set and written back afterwards, so that gaining a rectangle does
        // not move an object placed elsewhere than at zero.
        const Vector3 place = Transform.LocalPosition();
        rect = rectangle;
        Transform.Changed();
        if (Vector2(place) != Vector2(0)) Transform.SetLocalPosition(place);
    }
    // Runs before RefreshRunning, so Running() is still false inside it.
    component->OnAdded();
    component->RefreshRunning();
    // On a hidden object OnCreated waits until SetShownBelow collects the component.
    if (shown) RunCreated({component});
    return *component;
}

// --- Searches ---

Object* Object::Find(std::string_view name) {
    if (Name == name) return this;
    // Depth first: the whole tree of the first child is searched before the second child.
    for (Object* child : children)
        if (Object* found = child->Find(name)) return found;
    return nullptr;
}

Object* Object::Child(std::string_view name) const {
    const auto found = std::find_if(children.begin(), children.end(), [&](const Object* child) { return child->Name == name; });
    return found == children.end() ? nullptr : *found;
}

Object* Object::At(std::string_view path) {
    Object* object = this;
    while (object && !path.empty()) {
        // For "b/c" this takes "b" and leaves "c". Without a slash, find gives npos and min cuts
        // it to the rest of the path. An empty path returns the object itself.
        const std::size_t end = std::min(path.find('/'), path.size());
        object = object->Child(path.substr(0, end));
        path.remove_prefix(std::min(end + 1, path.size()));
    }
    return object;
}

std::vector<Object*> Object::ChildrenTagged(std::string_view tag) const {
    std::vector<Object*> found;
    std::copy_if(children.begin(), children.end(), std::back_inserter(found), [&](const Object* child) { return child->Tag == tag; });
    return found;
}

// --- Copies and end ---

Object* Object::CopyTree() const {
    Object* copy = new Object(Name);
    twin = copy;
    copy->Tag = Tag;
    copy->Layer = Layer;
    copy->active = active;
    copy->Transform.CopyFrom(Transform);
    copy->components.reserve(components.size());
    for (Component* source : components) {
        // Made directly rather than through Add, so OnAdded does not run for copies.
        Component* component = source->type->Make();
        component->owner = copy;
        component->type = source->type;
        component->enabled = source->enabled;
        if (source == rect) {
            copy->rect = static_cast<RectTransform*>(component);
            copy->rect->CopyFrom(*rect);
        } else {
            source->type->CopyFields(*component, *source);
        }
        // Remembered on the source, so that RemapTree can find the copy of each component.
        source->twin = component;
        copy->components.push_back(component);
    }
    copy->children.reserve(children.size());
    for (const Object* child : children) {
        Object* childCopy = child->CopyTree();
        childCopy->parent = copy;
        copy->children.push_back(childCopy);
    }
    return copy;
}

void Object::RemapTree() const {
    for (const Component* source : components) {
        if (source == rect) continue;
        // Needs the twins of the whole tree, since a reference may point to an object that is
        // copied later; hence a pass of its own after CopyTree.
        source->type->Remap(*source->twin);
        source->twin->OnFieldsSet();
    }
    for (const Object* child : children) child->RemapTree();
}

void Object::ForgetTwins() const {
    twin = nullptr;
    for (Component* source : components) source->twin = nullptr;
    for (const Object* child : children) child->ForgetTwins();
}

// The twins are kept in the source although it is const. An OnFieldsSet must therefore not copy
// the same source, as that would reset twins still in use.
Object* Object::Copy() const {
    Object* copy = CopyTree();
    RemapTree();
    ForgetTwins();
    return copy;
}

Object& Object::EnterScene(Object* copy, Object* newParent) {
    copy->Name += "(Clone)";
    copy->SetInScene();
    copy->Siblings().push_back(copy);
    // OnCreated runs here while the copy is still a root; its new parent is set only afterwards.
    // If the hook destroys the copy, SetParent does nothing.
    copy->RefreshShown();
    if (newParent) copy->SetParent(newParent, KeepPose::Local);
    return *copy;
}

void Object::SetInScene() {
    inScene = true;
    for (Object* child : children) child->SetInScene();
}

Object& Object::Clone(Object* newParent) const {
    return EnterScene(Copy(), newParent);
}

Object& Object::CloneAt(Vector3 position) const {
    Object* copy = Copy();
    copy->Transform.SetLocalPosition(position);
    // The rotation is reset as well; the scale stays that of the source.
    copy->Transform.SetLocalEuler({0, 0, 0});
    return EnterScene(copy, nullptr);
}

void Object::MarkGoneBelow() {
    MarkGone();
    // Cleared before the components are refreshed, so each running one is told that it stops. The
    // children stay linked, and the destructor of the topmost object frees them.
    shown = false;
    for (Component* component : components) {
        component->MarkGone();
        component->RefreshRunning();
        if (component->hasRoutines) Routines::Get().StopOf(*component);
    }
    for (Object* child : children) child->MarkGoneBelow();
}

void Object::Destroy() {
    if (IsGone()) return;
    Unlink();  // the parent stays known: a pose may still be read
    MarkGoneBelow();
    // Only the top of the tree is listed; entering the children too would free them twice.
    Scenes::Get().goneObjects.push_back(this);
}

void Object::DestroyAfter(float scaledSeconds) {
    Scenes::Get().DestroyLater(*this, scaledSeconds);
}

}  // namespace Platform
