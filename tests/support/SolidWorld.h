#pragma once

#include "platform/physics/BoxCollider.h"
#include "platform/physics/CharacterMover.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "support/TinyWorld.h"

// A tiny world with the game's kinds of layers, and short ways to put solids into it.
class SolidWorld : public TinyWorld {
protected:
    SolidWorld() {
        Write("ProjectSettings.json", R"({"layers": ["Default", "Ignore Raycast", "Ground", "Shy"], "sortingLayers": ["Default"],
            "firstScene": "", "meetsOnly": {"Shy": ["Shy"]}})");
        Runtime();
    }

    // A box by its corners; its object stands in its middle.
    Platform::BoxCollider& Box(Platform::Vector3 min, Platform::Vector3 max, bool trigger = false) {
        Platform::Object& object = Platform::Object::Make(trigger ? "Trigger" : "Solid");
        object.Transform.SetPosition((min + max) * 0.5f);
        auto& box = object.Add<Platform::BoxCollider>();
        box.Size = max - min;
        box.IsTrigger = trigger;
        return box;
    }

    // The size of the game's player, with its feet here.
    Platform::CharacterMover& Mover(Platform::Vector3 feet) {
        Platform::Object& object = Platform::Object::Make("Player");
        object.Transform.SetPosition(feet);
        auto& mover = object.Add<Platform::CharacterMover>();
        mover.Radius = 0.12f;
        mover.Height = 1.42f;
        mover.Centre = {0, 0.72f, 0};
        return mover;
    }

    void Steps(int count) { Platform::Loop::Get().Step(count); }
};
