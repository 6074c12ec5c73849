/*
 * Keeps the root objects and the lists of components whose hooks the loop runs, and swaps in a new
 * scene once its file has loaded. Register puts a component into the lists, RunStarts marks it as
 * started, and from then on Run calls its step, frame and late hooks. Destroyed objects and
 * components wait in the gone lists until Remove runs their destroyed hooks and frees them. The
 * hook lists hold raw pointers, so Remove has to clear them before it deletes.
 */
#include "platform/scene/Scenes.h"

#include <algorithm>

#include "platform/core/Guard.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/SceneFile.h"

namespace Platform {

Scenes::Scenes() = default;

Scenes::~Scenes() {
    // AllRoots hands out a copy, so the loop holds even if Destroy changes the root lists.
    // Destroyed hooks may destroy more, which is why removal then repeats until both gone lists
    // are empty.
    for (Object* root : AllRoots()) root->Destroy();
    while (!goneObjects.empty() || !goneComponents.empty()) Remove();
}

// --- Loading ---

std::shared_ptr<SceneLoad> Scenes::Load(std::string name) {
    // Only the last load counts: the swap looks at `loading` alone, so the handle of a replaced
    // one stays undone.
    if (loading) Log::Warning("Scene " + name + " replaces " + loading->name + ", which was still loading.");
    loading = std::make_shared<SceneLoad>();
    loading->request = Resources::Get().LoadLater("Scenes/" + name);
    // Moved only here, because the path above still needs the name.
    loading->name = std::move(name);
    return loading;
}

void Scenes::SwapWhenReady() {
    if (!loading || !loading->request->Done()) return;
    // Taken out before anything else runs, so that a hook or listener below can already ask for
    // the next scene and its load isn't lost.
    const std::shared_ptr<SceneLoad> load = std::exchange(loading, nullptr);
    // Gives null both for a missing result and for a resource of another kind; either becomes the
    // fault below.
    const auto file = std::dynamic_pointer_cast<SceneFile>(load->request->Result());
    std::vector<Object*> arrivals;
    try {
        if (!file) throw std::runtime_error("there is no readable scene of this name");
        // Built while the old scene is still whole: if this throws, nothing has been destroyed yet
        // and the old scene goes on.
        arrivals = file->Build();
    } catch (const std::exception& fault) {
        load->fault = "Scene " + load->name + ": " + fault.what() + (currentName.empty() ? "" : "; " + currentName + " goes on");
        load->done = true;
        return Log::Error(load->fault);
    }

    for (Object* root : Roots()) root->Destroy();
    // The old scene's destroyed hooks run here, while the name and the settings are still its own.
    Remove();
    currentName = load->name;
    current = file;
    roots.insert(roots.end(), arrivals.begin(), arrivals.end());
    std::vector<Component*> firstShown;
    // All roots are shown before the first created hook runs, so a hook under the first root can
    // already find objects under the last.
    for (Object* root : arrivals) {
        root->SetInScene();
        root->SetShownBelow(true, firstShown);
    }
    Swapped.Raise(currentName);  // before the created hooks: they already draw and measure by the new scene's settings
    Object::RunCreated(firstShown);
    Loop::Get().RequireStep();
    // Set last, so whoever waits for it finds the scene in place with its created hooks behind it.
    // A failed load is done as well, but carries a fault.
    load->done = true;
}

void Scenes::MakePermanent(Object& object) {
    // A second call would otherwise enter the object twice.
    if (object.permanent || object.IsGone()) return;
    object.SetParent(nullptr);
    // The swap destroys whatever stands in `roots`, so leaving that list is what lets the object
    // survive.
    std::erase(roots, &object);
    object.permanent = true;
    permanent.push_back(&object);
}

std::vector<Object*> Scenes::Roots() const {
    return roots;
}

std::vector<Object*> Scenes::AllRoots() const {
    std::vector<Object*> all = permanent;
    all.insert(all.end(), roots.begin(), roots.end());
    return all;
}

// --- Searches ---

namespace {

// Walks shown objects in tree order until `visit` says true.
bool Walk(Object* object, const std::function<bool(Object*)>& visit) {
    // A hidden object ends the walk for everything below it, too.
    if (!object->Shown()) return false;
    if (visit(object)) return true;
    for (Object* child : object->Children())
        if (Walk(child, visit)) return true;
    return false;
}

// Gives the first match in tree order, or null. The assignment inside the condition is true
// whenever it is reached, as a visited object is never null.
Object* FindWhere(const std::vector<Object*>& roots, const std::function<bool(const Object&)>& matches) {
    Object* found = nullptr;
    for (Object* root : roots)
        if (Walk(root, [&](Object* object) { return matches(*object) && (found = object); })) break;
    return found;
}

}  // namespace

Object* Scenes::Find(std::string_view name) const {
    return FindWhere(AllRoots(), [&](const Object& object) { return object.Name == name; });
}

Object* Scenes::FindTagged(std::string_view tag) const {
    return FindWhere(AllRoots(), [&](const Object& object) { return object.Tag == tag; });
}

std::vector<Object*> Scenes::FindAllTagged(std::string_view tag) const {
    // The visitor answers false each time, so the walk goes through the whole tree instead of
    // ending at the first match.
    std::vector<Object*> found;
    for (Object* root : AllRoots())
        Walk(root, [&](Object* object) {
            if (object->Tag == tag) found.push_back(object);
            return false;
        });
    return found;
}

// --- Hooks ---

void Scenes::Register(Component& component) {
    // Each hook is one bit. A type with Step and Late enters `unstarted`, `steps` and `lates`, but
    // not `frames`; one without hooks still enters `unstarted`.
    const unsigned hooks = component.type->Hooks;
    unstarted.push_back(&component);
    if (hooks & ComponentType::Step) steps.push_back(&component);
    if (hooks & ComponentType::Frame) frames.push_back(&component);
    if (hooks & ComponentType::Late) lates.push_back(&component);
}

// The round is fixed before its first hook: a component that an earlier one hides still starts.
void Scenes::RunStarts() {
    if (unstarted.empty()) return;
    std::vector<Component*> round;
    // Running components move into the round in their order of creation, gone ones are dropped,
    // and those that don't run yet stay for a later round.
    std::erase_if(unstarted, [&](Component* component) {
        if (component->running) round.push_back(component);
        return component->running || component->IsGone();
    });
    for (Component* component : round) {
        // A start hook earlier in this round may have destroyed it.
        if (component->IsGone()) continue;
        // Set for types without a start hook as well, because Run passes over whatever hasn't
        // started.
        component->started = true;
        if (component->type->Hooks & ComponentType::Start) Guard(component->type->Name, [&] { component->OnStart(); });
    }
}

void Scenes::RunSteps() {
    Run(steps, &Component::OnStep);
}
void Scenes::RunFrames() {
    Run(frames, &Component::OnFrame);
}
void Scenes::RunLates() {
    Run(lates, &Component::OnLate);
}

// Components made meanwhile stand at the end of the list and wait for their start; nothing leaves it before the next removal.
void Scenes::Run(const std::vector<Component*>& list, void (Component::*hook)()) {
    const std::size_t count = list.size();
    // Goes by index: a hook that creates components appends to this list, which may move its
    // storage and would break iterators.
    for (std::size_t i = 0; i < count; ++i) {
        Component* component = list[i];
        if (!component->running || !component->started) continue;
        try {
            (component->*hook)();
        } catch (const std::exception& fault) {
            // A hook that throws loses only this call; the rest of the list still runs.
            Log::Error("In " + component->type->Name + " of " + component->Owner().Path() + ": " + fault.what());
        }
    }
}

void Scenes::NotifyAll(const std::function<void(Component&)>& notify) {
    // FindAll collects first, so what one call destroys is still in the list and has to be passed
    // over.
    for (Component* component : FindAll<Component>())
        if (!component->IsGone()) Guard(component->type->Name, [&] { notify(*component); });
}

// --- Removal ---

void Scenes::DestroyLater(Object& object, float scaledSeconds) {
    // A delay of 0 is due at the next removal.
    delayed.push_back({&object, Time::Now() + scaledSeconds});
}

void Scenes::Remove() {
    // Delayed objects come first, so that those now due can be freed in this same call. An entry
    // leaves once its target is empty, whatever emptied it.
    std::erase_if(delayed, [](const Delayed& one) {
        // The small margin absorbs rounding: if ten steps of 0.1 add up to 0.9999999999999999, a
        // Due of 1 is still met.
        if (one.Target && one.Due <= Time::Now() + 1e-9) one.Target->Destroy();
        return !one.Target;
    });
    if (goneObjects.empty() && goneComponents.empty()) return;

    // What the hooks destroy waits for the next removal.
    const std::vector<Object*> objects = std::exchange(goneObjects, {});
    const std::vector<Component*> components = std::exchange(goneComponents, {});
    const auto end = [](Component* component) {
        // A component that never got as far as its created hook gets no destroyed hook either.
        if (component->created) Guard(component->type->Name, [&] { component->OnDestroyed(); });
    };
    for (Component* component : components) end(component);
    for (Object* object : objects)
        for (Component* component : object->GetAllBelow<Component>()) end(component);

    // Has to come before the deletes, since IsGone reads the component itself.
    for (auto* list : {&unstarted, &steps, &frames, &lates})
        std::erase_if(*list, [](const Component* component) { return component->IsGone(); });
    for (Component* component : components) delete component;
    for (Object* object : objects) delete object;
}

}  // namespace Platform
