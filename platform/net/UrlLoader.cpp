/*
 * Loads bytes from a file on a worker or from the web through HttpClient, then has Resources make
 * content of them. Both ways end in Receive or in an error text, and Done waits for one of these:
 * the error, or the content being finished.
 */
#include "platform/net/UrlLoader.h"

#include <fstream>
#include <iterator>

#include "platform/core/Workers.h"
#include "platform/net/HttpClient.h"

namespace Platform {

UrlLoader::UrlLoader(const std::string& url) {
    static constexpr std::string_view FILE = "file://";
    if (url.starts_with(FILE))
        LoadFile(url.substr(FILE.size()));
    else
        LoadPage(url);
}

void UrlLoader::LoadFile(const std::string& path) {
    // Shared by the worker, which fills it, and the callback, which runs after it; still empty
    // there, it means failure.
    auto read = std::make_shared<std::optional<std::string>>();
    const auto work = [read, path] {
        std::ifstream file(path, std::ios::binary);
        // The peek finds what can be opened but not read, such as a directory. An empty file
        // merely reaches its end and counts as read.
        if (file.peek(); file) *read = std::string(std::istreambuf_iterator<char>(file), {});
    };
    const Callback<void()> then = Bind(this, [this, read, path] {
        if (*read)
            Receive(std::move(**read), path);
        else
            error = "Can't read the file";
    });
    Workers::Get().Run(work, then);
}

void UrlLoader::LoadPage(const std::string& url) {
    HttpClient::Get().Send({.Verb = "Get", .Url = url, .Cookies = false},
                           Bind(this, [this, url](std::shared_ptr<const HttpResponse> response) {
                               if (!response)
                                   error = "No response";
                               else if (response->Error())
                                   error = std::to_string(response->Status) + " " + response->Message;
                               else
                                   Receive(response->Bytes, url);
                           }));
}

void UrlLoader::Receive(std::string received, const std::string& url) {
    bytes = std::move(received);
    const std::string path = url.substr(0, url.find_first_of("?#"));
    content = Resources::Get().MakeLater(path.substr(path.find_last_of('/') + 1), bytes);
}

}  // namespace Platform
