#pragma once

#include <memory>
#include <string>

#include "platform/core/Ref.h"
#include "platform/resources/Resources.h"

namespace Platform {

// Loads what an address (http, https or file) holds, over several frames. It brings no cookies along: no service knows who asks.
class UrlLoader : public Referable {
public:
    explicit UrlLoader(const std::string& url);

    bool Done() const { return !error.empty() || (content && content->Done()); }
    const std::string& Error() const { return error; }  // empty when there is none
    const std::string& Bytes() const { return bytes; }

    // The picture or the sound, by the address's ending; none until it is done, and when the bytes are no such thing.
    template <class T>
    std::shared_ptr<T> As() const {
        return content ? std::dynamic_pointer_cast<T>(content->Result()) : nullptr;
    }

private:
    void LoadFile(const std::string& path);
    void LoadPage(const std::string& url);
    void Receive(std::string received, const std::string& url);

    std::string error;
    std::string bytes;
    std::shared_ptr<ResourceRequest> content;
};

}  // namespace Platform
