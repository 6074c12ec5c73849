/*
 * Pairs the name of a class with a function that builds it, so that a controller can be requested,
 * stored and compared before it exists. Of fills in both from the type, and Create runs the
 * function later.
 */
#pragma once

#include <functional>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>

#include "engine/framework/utils/Data.h"

namespace Engine {

class AbstractController;
class AbstractGameManager;

// A kind of controller that can be created later, by whoever holds this.
class ControllerType {
public:
    ControllerType() = default;

    template <class T>
    static ControllerType Of() {
        ControllerType type;
        type.name = TypeName(typeid(T));
        // Holds its own copy of the name, since the local `type` may be gone when this runs.
        type.create = [name = type.name](AbstractGameManager& gameManager, AbstractController* parent) -> AbstractController* {
            // Decided at compile time, yet an abstract class or one without this constructor still
            // compiles and throws only when Create is called.
            if constexpr (std::is_constructible_v<T, AbstractGameManager&, AbstractController*> && !std::is_abstract_v<T>)
                return new T(gameManager, parent);
            else
                throw std::logic_error("No constructor found with the parameters specified. Class: " + name +
                                       ", Parameters(GameManager, AbstractController).");
        };
        return type;
    }

    const std::string& Name() const { return name; }
    explicit operator bool() const { return static_cast<bool>(create); }
    // Names alone decide, as two std::function objects cannot be compared; two empty types are
    // equal.
    bool operator==(const ControllerType& other) const { return name == other.name; }
    // Needs a filled type: on an empty one the call throws std::bad_function_call, so test with
    // operator bool first.
    AbstractController* Create(AbstractGameManager& gameManager, AbstractController* parent) const { return create(gameManager, parent); }

private:
    std::string name;
    std::function<AbstractController*(AbstractGameManager&, AbstractController*)> create;
};

}  // namespace Engine
