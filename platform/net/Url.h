#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Platform::Url {

// Whether this is a complete address of the web, http or https. Check with it whatever comes from outside.
bool IsWeb(std::string_view address);

// A text as it may stand within an address, everything but letters, digits and "-._~" as %XX.
std::string Encode(std::string_view text);

struct Server {
    std::string Host;
    std::string Port;  // in digits; the scheme's own when the address names none
};

// The server that an address names: a host, host:port or a whole address. None when it can't be one.
std::optional<Server> ServerOf(std::string_view address);

}  // namespace Platform::Url
