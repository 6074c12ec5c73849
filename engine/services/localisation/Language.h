#pragma once

#include <boost/describe/enum.hpp>

namespace Engine {

// The numbers are stored in files.
enum class Language { English = 0, Welsh = 5, Serbian = 6, Albanian = 7, BrazilianPortuguese = 8 };
BOOST_DESCRIBE_ENUM(Language, English, Welsh, Serbian, Albanian, BrazilianPortuguese)

}  // namespace Engine
