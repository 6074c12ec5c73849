#pragma once

#include <boost/describe/enum_to_string.hpp>
#include <boost/describe/members.hpp>
#include <boost/mp11/algorithm.hpp>
#include <functional>
#include <optional>
#include <string>

#include "engine/framework/utils/Data.h"
#include "platform/core/Numbers.h"

namespace Engine::StringUtils {

// The text of a property; none when there is no such property.
using Properties = std::function<std::optional<std::string>(const std::string& name)>;

// Puts properties in the place of their names in braces: "{Name} is {Age}". Twice as many braces stand for themselves: "{{Name}}" becomes
// "{Name}". Throws std::logic_error where opening and closing braces don't match, std::invalid_argument for an unknown name.
std::string Format(const std::string& pattern, const Properties& properties);

template <class T>
std::string TextOf(const T& value) {
    if constexpr (std::is_convertible_v<T, std::string>)
        return value;
    else if constexpr (std::is_same_v<T, bool>)
        return value ? "True" : "False";
    else if constexpr (std::is_enum_v<T>)
        return boost::describe::enum_to_string(value, "");
    else if constexpr (Platform::NumberType<T>)
        return Platform::NumberText(value);
    else
        return FullTypeName(typeid(T));
}
template <class T>
std::string TextOf(const std::optional<T>& value) {
    return value ? TextOf(*value) : "";
}

// With the described public members of a record.
template <class T>
requires(boost::describe::has_describe_members<T>::value) std::string Format(const std::string& pattern, const T& record) {
    using namespace boost::describe;
    return Format(pattern, Properties([&record](const std::string& name) {
                      std::optional<std::string> text;
                      boost::mp11::mp_for_each<describe_members<T, mod_public | mod_inherited>>([&](auto member) {
                          if (name == member.name) text = TextOf(record.*member.pointer);
                      });
                      return text;
                  }));
}

}  // namespace Engine::StringUtils
