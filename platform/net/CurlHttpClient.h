#pragma once

#include <filesystem>
#include <memory>

#include "platform/net/HttpClient.h"

namespace Platform {

struct HttpSettings {
    int ConnectSeconds = 5;
    int SilentSeconds = 60;                              // without a byte, until a request is given up
    std::size_t LargestAnswer = std::size_t{256} << 20;  // in bytes, unpacked
    std::filesystem::path Certificates;                  // of trusted authorities, PEM; empty: those of the system
};

// Runs all requests on one thread of its own.
class CurlHttpClient : public HttpClient {
public:
    explicit CurlHttpClient(HttpSettings settings = {});
    ~CurlHttpClient() override;

    void Send(HttpRequest request, Completion done) override;
    void ClearCookies() override;

private:
    struct Exchange;
    class Cookies;
    class Line;

    HttpSettings settings;
    std::shared_ptr<Cookies> cookies;
    std::unique_ptr<Line> line;
};

}  // namespace Platform
