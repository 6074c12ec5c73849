/*
 * Checks, takes apart and encodes addresses with libcurl's own parser. IsWeb demands a complete
 * http or https address, while ServerOf also takes a bare host and fills in what is left out. An
 * address that can't be read gives empty parts, which both treat as a refusal.
 */
#include "platform/net/Url.h"

#include <curl/curl.h>

#include <memory>

namespace Platform::Url {
namespace {

// The client's own reader of addresses, so that what is checked here is what it would connect to.
class Parsed {
public:
    Parsed(std::string_view address, unsigned flags) : url(curl_url(), curl_url_cleanup) {
        // The library reads up to the first zero byte, so without this test only the front of such
        // an address would be checked.
        if (address.find('\0') != std::string_view::npos || curl_url_set(url.get(), CURLUPART_URL, std::string(address).c_str(), flags))
            url.reset();
    }
    std::string Part(CURLUPart part, unsigned flags = 0) const {
        char* text = nullptr;
        if (!url || curl_url_get(url.get(), part, &text, flags)) return "";
        const std::unique_ptr<char, void (*)(void*)> owner(text, curl_free);
        return text;
    }

private:
    std::unique_ptr<CURLU, void (*)(CURLU*)> url;
};

}  // namespace

bool IsWeb(std::string_view address) {
    const Parsed url(address, 0);
    const std::string scheme = url.Part(CURLUPART_SCHEME);
    return (scheme == "http" || scheme == "https") && !url.Part(CURLUPART_HOST).empty();
}

std::string Encode(std::string_view text) {
    static constexpr std::string_view PLAIN = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~";
    static constexpr char HEX[] = "0123456789ABCDEF";
    std::string encoded;
    for (const char letter : text) {
        // Unsigned, as a negative char would give a negative index: byte 0xE9 becomes "%E9".
        const auto byte = static_cast<unsigned char>(letter);
        if (PLAIN.find(letter) != std::string_view::npos)
            encoded += letter;
        else
            encoded += {'%', HEX[byte >> 4], HEX[byte & 15]};
    }
    return encoded;
}

std::optional<Server> ServerOf(std::string_view address) {
    const Parsed url(address, CURLU_GUESS_SCHEME | CURLU_NON_SUPPORT_SCHEME);
    Server server{url.Part(CURLUPART_HOST), url.Part(CURLUPART_PORT, CURLU_DEFAULT_PORT)};
    if (server.Host.empty() || server.Port.empty()) return std::nullopt;
    // The resolver takes IPv6 addresses without brackets: "[::1]" becomes "::1".
    if (server.Host.front() == '[') server.Host = server.Host.substr(1, server.Host.size() - 2);
    return server;
}

}  // namespace Platform::Url
