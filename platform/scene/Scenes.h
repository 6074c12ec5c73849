#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "platform/core/Event.h"
#include "platform/core/Single.h"
#include "platform/scene/Object.h"

namespace Platform {

class ResourceRequest;
class SceneFile;

// A scene on its way in.
class SceneLoad {
public:
    bool Done() const { return done; }
    bool Failed() const { return !fault.empty(); }
    const std::string& Fault() const { return fault; }

private:
    friend class Scenes;
    std::string name, fault;
    std::shared_ptr<ResourceRequest> request;
    bool done = false;
};

// The current scene with its objects, and those that survive every scene.
class Scenes : public Single<Scenes> {
public:
    Scenes();
    ~Scenes();

    // Replaces the current scene, over several frames; the old one runs on until the swap. An unknown or broken scene is a reported
    // failure, and the old one stays. The path is "Scenes/" + name.
    std::shared_ptr<SceneLoad> Load(std::string name);
    const std::string& CurrentName() const { return currentName; }
    // The file of the current scene, for its settings; none before the first.
    const SceneFile* Current() const { return current.get(); }
    // The new scene's objects are there; their created hooks follow.
    Event<const std::string&> Swapped;

    // Lets a root survive scene changes, with all below it. An object that hangs under another one is detached first.
    void MakePermanent(Object& object);
    std::vector<Object*> Roots() const;     // of the current scene
    std::vector<Object*> AllRoots() const;  // in tree order: permanent ones first

    // --- Searches: shown objects only, in tree order; permanent objects and disabled components included ---
    Object* Find(std::string_view name) const;
    Object* FindTagged(std::string_view tag) const;
    std::vector<Object*> FindAllTagged(std::string_view tag) const;
    template <class T>
    T* FindFirst() const {
        for (Object* root : AllRoots())
            for (T* found : root->GetAllBelow<T>(Object::Include::Shown)) return found;
        return nullptr;
    }
    template <class T>
    std::vector<T*> FindAll() const {
        std::vector<T*> all;
        for (Object* root : AllRoots())
            for (T* found : root->GetAllBelow<T>(Object::Include::Shown)) all.push_back(found);
        return all;
    }

    // --- For the loop ---
    void SwapWhenReady();
    void RunStarts();
    void RunSteps();
    void RunFrames();
    void RunLates();
    void Remove();                                                  // runs destroyed hooks and frees what has been destroyed
    void NotifyAll(const std::function<void(Component&)>& notify);  // every component of shown objects

private:
    friend class Component;
    friend class Object;

    struct Delayed {
        Ref<Object> Target;
        double Due;
    };
    void Run(const std::vector<Component*>& list, void (Component::*hook)());
    void DestroyLater(Object& object, float scaledSeconds);
    void Register(Component& component);  // at its created hook: from now on in the lists below

    std::vector<Object*> roots, permanent;
    std::vector<Component*> unstarted, steps, frames, lates;  // in order of creation
    std::vector<Object*> goneObjects;
    std::vector<Component*> goneComponents;
    std::vector<Delayed> delayed;
    std::string currentName;
    std::shared_ptr<SceneLoad> loading;
    std::shared_ptr<SceneFile> current;
};

}  // namespace Platform
