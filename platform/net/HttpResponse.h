#pragma once

#include <string>

namespace Platform {

struct HttpResponse {
    int Status = 0;
    std::string Message;  // the status in words, "Not Found"
    std::string Bytes;    // unpacked

    bool Okay() const { return Status >= 200 && Status <= 299; }
    bool Redirect() const { return Status >= 300 && Status <= 399; }  // none is followed
    bool Error() const { return Status >= 400 && Status <= 599; }
};

}  // namespace Platform
