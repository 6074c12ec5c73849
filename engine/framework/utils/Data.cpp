#include "engine/framework/utils/Data.h"

#include <cxxabi.h>

#include <cstdlib>

namespace Engine {

std::string FullTypeName(const std::type_info& type) {
    int status = 0;
    const std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status), &std::free);
    return name ? name.get() : type.name();
}

std::string TypeName(const std::type_info& type) {
    const std::string name = FullTypeName(type);
    return name.substr(name.rfind("::", name.find('<')) == std::string::npos ? 0 : name.rfind("::", name.find('<')) + 2);
}

}  // namespace Engine
