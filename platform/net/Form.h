#pragma once

#include <string>
#include <string_view>

#include "platform/net/HttpHeaders.h"

namespace Platform {

// A form to be posted: text fields and files, in the order in which they were added. Body and headers can be kept and sent later.
class Form {
public:
    Form();

    void AddText(std::string_view name, std::string_view text);
    // A picture is sent as name.png, any other file as name.dat.
    void AddFile(std::string_view name, std::string_view bytes);

    std::string Body() const;
    HttpHeaders Headers() const;

private:
    void AddPart(std::string_view description, std::string_view content);

    std::string boundary;
    std::string parts;
};

}  // namespace Platform
