/*
 * Builds a film's address from the server's language code: "cy" only appends "?locale=cy", while
 * with "sr" the address "x/sr/a" becomes "x/en/a?locale=en".
 */
#include "engine/services/localisation/LocalisationUtils.h"

#include "engine/services/localisation/LocalisationHelpers.h"

namespace Engine {

std::string LocalisationUtils::FormatVideoURL(std::string url) {
    std::string code = LocalisationHelpers::GetServerLanguageCode();
    if (code == "sr" || code == "pt") {
        const std::string part = "/" + code + "/";
        for (std::size_t at = url.find(part); at != std::string::npos; at = url.find(part, at + 4)) url.replace(at, part.size(), "/en/");
        code = "en";
    }
    return url + "?locale=" + code;
}

}  // namespace Engine
