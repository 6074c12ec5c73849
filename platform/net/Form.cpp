/*
 * Writes a multipart/form-data body part by part into one string. AddText and AddFile describe
 * their part, AddPart frames it with the boundary, and Body adds the closing line to a copy, so
 * more parts can still follow. Headers names the same boundary and has to go out with that Body.
 */
#include "platform/net/Form.h"

#include <random>

namespace Platform {
namespace {

constexpr std::string_view PNG_SIGNATURE = "\x89PNG\r\n\x1a\n";

// What would end the quoted name.
std::string Quotable(std::string_view name) {
    std::string quotable;
    for (const char letter : name) switch (letter) {
            case '"': quotable += "%22"; break;
            case '\r': quotable += "%0D"; break;
            case '\n': quotable += "%0A"; break;
            default: quotable += letter;
        }
    return quotable;
}

}  // namespace

// Nothing that is sent can hold the boundary: it is random.
Form::Form() : boundary("----form") {
    // At most 8 + 5 * 10 = 58 characters with 32-bit numbers, within the 70 that multipart allows.
    std::random_device random;
    for (int i = 0; i < 5; ++i) boundary += std::to_string(random());
}

void Form::AddText(std::string_view name, std::string_view text) {
    AddPart("name=\"" + Quotable(name) + "\"", text);
}

void Form::AddFile(std::string_view name, std::string_view bytes) {
    const bool picture = bytes.starts_with(PNG_SIGNATURE);
    const std::string quotable = Quotable(name);
    // The line break inside the description starts a second header line; AddPart adds the blank
    // line that ends them.
    AddPart("name=\"" + quotable + "\"; filename=\"" + quotable + (picture ? ".png" : ".dat") +
                "\"\r\nContent-Type: " + (picture ? "image/png" : "application/octet-stream"),
            bytes);
}

void Form::AddPart(std::string_view description, std::string_view content) {
    parts.append("--").append(boundary).append("\r\nContent-Disposition: form-data; ").append(description);
    parts.append("\r\n\r\n").append(content).append("\r\n");
}

std::string Form::Body() const {
    return parts + "--" + boundary + "--\r\n";
}

HttpHeaders Form::Headers() const {
    return {{"Content-Type", "multipart/form-data; boundary=" + boundary}};
}

}  // namespace Platform
