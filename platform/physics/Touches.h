#pragma once

#include <algorithm>
#include <tuple>
#include <vector>

#include "platform/core/Guard.h"
#include "platform/scene/Object.h"

namespace Platform {

// Which colliders touch, from step to step, and what their objects are told of it. The rules are the same in 3D and in 2D:
//
// - Once a step, after the simulation: first ends, then beginnings, then what goes on; triggers before solids; older pairs first.
// - A collider that is hidden, disabled or destroyed ends its touches without a word.
// - One that changes its shape, layer or solidity while it touches goes on touching: nothing begins anew.
// - Handlers may hide and destroy. Who is gone or hidden by its turn is neither told nor told of.
template <class Collider, class Collision>
class Touches {
public:
    using Vector = decltype(Collision::Point);

    enum Change { Ended, Began, GoesOn, CHANGES };
    // The notices for each change; none where nobody needs one.
    struct Notices {
        void (Component::*OfTriggers[CHANGES])(Collider&);
        void (Component::*OfSolids[CHANGES])(const Collision&);
    };

    explicit Touches(Notices notices) : notices(notices) {}

    // Says that two colliders touch in this step. The normal points out of `b`. `anew`: they have been apart since the last step.
    void Add(Collider& a, Collider& b, bool solid, Vector point = Vector(0), Vector normal = Vector(0), bool anew = false) {
        if (a.Age() < b.Age())
            current.push_back({&b, &a, solid, anew, point, -normal});
        else
            current.push_back({&a, &b, solid, anew, point, normal});
    }

    void Forget(const Collider& collider) {
        for (auto* list : {&last, &current})
            std::erase_if(*list, [&](const Touch& touch) { return touch.Younger == &collider || touch.Older == &collider; });
    }

    // Compares this step with the last one and tells.
    void Tell() {
        Compare();
        for (const Touch& touch : changes) {
            Tell(touch, *touch.Younger, *touch.Older, touch.Normal);
            Tell(touch, *touch.Older, *touch.Younger, -touch.Normal);
        }
    }

private:
    struct Touch {
        Collider* Younger;
        Collider* Older;
        bool Solid, Anew;
        Vector Point, Normal;  // out of the older one
        Change What = Began;

        auto Pair() const { return std::tuple(Younger->Age(), Older->Age()); }
        auto Turn() const { return std::tuple(Solid, What, Younger->Age(), Older->Age()); }
    };
    static bool ByPair(const Touch& a, const Touch& b) { return a.Pair() < b.Pair(); }

    void Compare() {
        std::stable_sort(current.begin(), current.end(), ByPair);
        const auto same = [](const Touch& a, const Touch& b) { return a.Pair() == b.Pair(); };
        current.erase(std::unique(current.begin(), current.end(), same), current.end());

        changes.clear();
        auto old = last.begin();
        for (Touch& touch : current) {
            while (old != last.end() && ByPair(*old, touch)) AddEnded(*old++);
            if (old != last.end() && same(*old, touch)) {
                touch.Solid = old->Solid;
                touch.What = touch.Anew ? Began : GoesOn;
                ++old;
            }
            changes.push_back(touch);
        }
        while (old != last.end()) AddEnded(*old++);
        std::sort(changes.begin(), changes.end(), [](const Touch& a, const Touch& b) { return a.Turn() < b.Turn(); });
        last.swap(current);
        current.clear();
    }
    void AddEnded(Touch touch) {
        touch.What = Ended;
        changes.push_back(touch);
    }

    static bool IsThere(const Collider& collider) { return !collider.IsGone() && collider.Owner().Shown(); }

    void Tell(const Touch& touch, Collider& told, Collider& other, Vector normal) {
        const auto ofTrigger = notices.OfTriggers[touch.What];
        const auto ofSolid = notices.OfSolids[touch.What];
        if (touch.Solid ? !ofSolid : !ofTrigger) return;
        if (!IsThere(told) || !IsThere(other)) return;
        listeners = told.Owner().Components();
        for (Component* listener : listeners) {
            if (listener->IsGone() || !told.Owner().Shown()) continue;
            Guard(listener->Type().Name, [&] {
                if (touch.Solid)
                    (listener->*ofSolid)(Collision{other, touch.Point, normal});
                else
                    (listener->*ofTrigger)(other);
            });
        }
    }

    const Notices notices;
    std::vector<Touch> last, current, changes;
    std::vector<Component*> listeners;
};

}  // namespace Platform
