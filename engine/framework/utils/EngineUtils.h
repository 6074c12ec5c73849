#pragma once

#include <boost/describe/enum_from_string.hpp>
#include <string>

namespace Engine::EngineUtils {

// The member of that very name; `enumOut` stays as it is when there is none.
template <class T>
bool ParseEnum(const std::string& value, T& enumOut) {
    return boost::describe::enum_from_string(value.c_str(), enumOut);
}

}  // namespace Engine::EngineUtils
