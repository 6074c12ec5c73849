#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "platform/core/Event.h"
#include "platform/core/Ref.h"
#include "platform/scene/Routine.h"

namespace Platform {

class Collider;
class Collider2D;
class Collision;
class Collision2D;
class Component;
class ComponentType;
class Object;
struct RootMotion;

namespace Detail {
Component* TwinOf(const Component& component);
}

// A part of a scene object: what it looks like, what it does. Made by Object::Add, by a scene file or by copying.
//
// The loop calls the hooks; a derived class overrides those that it needs, publicly, and lists itself with REGISTER_COMPONENT in its
// source file. Everything here may be called on hidden and disabled components, too.
class Component : public Referable {
public:
    Component() = default;
    ~Component() override;

    Object& Owner() const { return *owner; }
    const ComponentType& Type() const { return *type; }

    bool Enabled() const { return enabled; }
    void SetEnabled(bool value);
    // Shown and enabled: only then do the loop's hooks run.
    bool Running() const { return running; }

    // Gone at once, freed at the frame's next removal. Twice is harmless.
    void Destroy();

    // Runs `make` and its routine's first part now; the rest follows in later frames. The routine ends silently when this component is
    // destroyed or its object hidden; being disabled does not end it. On a hidden object it warns and does nothing.
    RoutineHandle StartRoutine(std::function<Routine()> make);

    // --- Hooks, in the order of a component's life ---
    virtual void OnAdded() {}      // inside Object::Add, hidden or not; the fields of a file are read later. Not for copies
    virtual void OnCreated() {}    // once, inside the call that first shows its object, enabled or not
    virtual void OnStart() {}      // once, before its first step, frame or late hook
    virtual void OnStep() {}       // every fixed step (0.02 s) while running
    virtual void OnFrame() {}      // every frame while running
    virtual void OnLate() {}       // every frame while running, after routines, motion and animation
    virtual void OnDestroyed() {}  // at removal, if OnCreated has run

    // --- Notices ---
    virtual void OnPaused(bool) {}             // the application was minimised, or comes back
    virtual void OnFocus(bool) {}              // the window got or lost the focus
    virtual void OnQuit() {}                   // before anything is torn down
    virtual void OnTriggerEnter(Collider&) {}  // the other collider
    virtual void OnTriggerStay(Collider&) {}
    virtual void OnTriggerExit(Collider&) {}
    virtual void OnCollisionEnter(const Collision&) {}
    virtual void OnCollisionStay(const Collision&) {}
    virtual void OnCollisionExit(const Collision&) {}
    virtual void OnTriggerEnter2D(Collider2D&) {}
    virtual void OnTriggerExit2D(Collider2D&) {}
    virtual void OnCollisionEnter2D(const Collision2D&) {}
    virtual void OnRootMotion(const RootMotion&) {}  // see Animator
    virtual void OnPressed() {}                      // the primary pointer went down on this object's collider
    virtual void OnClicked() {}                      // and was released on it
    virtual void OnBeforeDraw() {}                   // the camera on this object is about to draw

    // --- For the platform's own components ---
    // Running() has changed. Games use the hooks above.
    virtual void OnRunningChanged() {}
    // Fields were filled from a file or a copy; called before OnCreated.
    virtual void OnFieldsSet() {}

    BOOST_DESCRIBE_CLASS(Component, (), (), (), ())

private:
    friend class Object;
    friend class Scenes;
    friend Component* Detail::TwinOf(const Component& component);

    void RefreshRunning();

    Object* owner = nullptr;
    const ComponentType* type = nullptr;
    Component* twin = nullptr;  // its copy, while its object is being copied
    bool enabled = true;
    bool running = false;
    bool created = false;
    bool started = false;
    bool hasRoutines = false;
};

}  // namespace Platform
