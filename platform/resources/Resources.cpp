#include "platform/resources/Resources.h"

#include <algorithm>
#include <fstream>
#include <utility>

#include "platform/core/Log.h"
#include "platform/core/Workers.h"

namespace Platform {
namespace {

std::optional<std::string> ReadFile(const std::filesystem::path& file) {
    std::ifstream stream(file, std::ios::binary);
    if (!stream || std::filesystem::is_directory(file)) return std::nullopt;
    std::string bytes(std::filesystem::file_size(file), '\0');
    if (!stream.read(bytes.data(), static_cast<std::streamsize>(bytes.size()))) return std::nullopt;
    return bytes;
}

// Any thread. A fault is logged with its path and gives none.
std::shared_ptr<Resource> Decode(const ResourceKind& kind, const std::string& path, const std::filesystem::path& file,
                                 std::optional<std::string> bytes) {
    try {
        if (!bytes) throw std::runtime_error("can't be read");
        auto resource = kind.Decode({path, file, std::move(*bytes)});
        if (resource) resource->Path = path;
        return resource;
    } catch (const std::exception& fault) {
        Log::Error(path + ": " + fault.what());
        return nullptr;
    }
}

}  // namespace

std::string ResourceFile::Companion(std::string_view ending) const {
    if (File.empty()) return "";
    std::filesystem::path companion = File;
    companion.replace_extension(ending);
    return ReadFile(companion).value_or("");
}

Resources::Resources(std::vector<std::filesystem::path> roots) : roots(std::move(roots)) {}
Resources::~Resources() = default;

void Resources::AddKind(ResourceKind kind) {
    kinds.push_back(std::make_unique<ResourceKind>(std::move(kind)));
}

bool Resources::IsSafePath(std::string_view path) {
    if (path.empty() || path.front() == '/' || path.find_first_of("\\:") != std::string_view::npos) return false;
    for (std::size_t start = 0; start <= path.size();) {
        const std::size_t end = std::min(path.find('/', start), path.size());
        const std::string_view part = path.substr(start, end - start);
        if (part.empty() || part == "." || part == "..") return false;
        start = end + 1;
    }
    return true;
}

Resources::Found Resources::Locate(std::string_view path) const {
    if (!IsSafePath(path)) return {};
    for (const auto& root : roots)
        for (const auto& kind : kinds)
            for (const std::string& ending : kind->Endings) {
                std::filesystem::path file = root / (std::string(path) + ending);
                if (std::filesystem::exists(file)) return {kind.get(), std::move(file)};
            }
    return {};
}

bool Resources::Exists(std::string_view path) const {
    return Locate(path.substr(0, path.find(':'))).Kind != nullptr;
}

// False, and logged, when it fails.
bool Resources::Complete(const ResourceKind& kind, Resource& resource) {
    try {
        if (kind.Finish) kind.Finish(resource);
        return true;
    } catch (const std::exception& fault) {
        Log::Error(fault.what());
        return false;
    }
}

std::shared_ptr<Resource> Resources::Finish(const ResourceKind& kind, std::string_view path, std::shared_ptr<Resource> resource) {
    const std::string key(path);
    if (const auto known = cache.find(key); known != cache.end()) return known->second;  // somebody was faster
    if (resource && !Complete(kind, *resource)) resource = nullptr;
    return cache[key] = std::move(resource);  // none, too: a broken file is told of once
}

std::shared_ptr<Resource> Resources::LoadAny(std::string_view path) {
    if (const std::size_t colon = path.find(':'); colon != std::string_view::npos) {
        const auto whole = LoadAny(path.substr(0, colon));
        return whole ? whole->Part(path.substr(colon + 1)) : nullptr;
    }
    if (const auto known = cache.find(std::string(path)); known != cache.end()) return known->second;
    const Found found = Locate(path);
    if (!found.Kind) return nullptr;
    return Finish(*found.Kind, path, Decode(*found.Kind, std::string(path), found.File, ReadFile(found.File)));
}

std::shared_ptr<ResourceRequest> Resources::LoadLater(std::string_view path) {
    auto request = std::make_shared<ResourceRequest>();
    const auto end = [request](std::shared_ptr<Resource> result) {
        request->result = std::move(result);
        request->done = true;
    };
    const std::size_t colon = path.find(':');
    const std::string whole(path.substr(0, colon));
    const Found found = Locate(whole);
    if (cache.contains(whole) || !found.Kind) {
        MainThread::Get().Post([this, end, path = std::string(path)] { end(LoadAny(path)); });
        return request;
    }
    auto decoded = std::make_shared<std::shared_ptr<Resource>>();
    Workers::Get().Run([=] { *decoded = Decode(*found.Kind, whole, found.File, ReadFile(found.File)); },
                       [=, this, path = std::string(path)] {
                           const auto resource = Finish(*found.Kind, whole, std::exchange(*decoded, nullptr));
                           end(resource && colon != std::string::npos ? LoadAny(path) : resource);
                       });
    return request;
}

std::shared_ptr<ResourceRequest> Resources::MakeLater(std::string name, std::string bytes) {
    auto request = std::make_shared<ResourceRequest>();
    const auto fits = [&](const auto& kind) {
        return std::any_of(kind->Endings.begin(), kind->Endings.end(), [&](const std::string& ending) { return name.ends_with(ending); });
    };
    const auto kind = std::find_if(kinds.begin(), kinds.end(), fits);
    if (kind == kinds.end()) {
        request->done = true;
        return request;
    }
    auto decoded = std::make_shared<std::shared_ptr<Resource>>();
    Workers::Get().Run(
        [=, kind = kind->get(), bytes = std::move(bytes)]() mutable { *decoded = Decode(*kind, name, {}, std::move(bytes)); },
        [=, kind = kind->get()] {
            const auto resource = std::exchange(*decoded, nullptr);
            if (resource && Complete(*kind, *resource)) request->result = resource;
            request->done = true;
        });
    return request;
}

std::optional<std::string> Resources::ReadBytes(std::string_view path) const {
    return ReadFile(FindFile(path));
}

std::filesystem::path Resources::FindFile(std::string_view path) const {
    if (IsSafePath(path))
        for (const auto& root : roots)
            if (std::filesystem::is_regular_file(root / path)) return root / path;
    return {};
}

std::vector<std::string> Resources::AllPaths(std::string_view ending) const {
    std::vector<std::string> paths;
    for (const auto& root : roots)
        for (const auto& entry : std::filesystem::recursive_directory_iterator(root))
            if (entry.path().extension() == ending) {
                const std::string path = std::filesystem::relative(entry.path(), root).generic_string();
                paths.push_back(path.substr(0, path.size() - ending.size()));
            }
    std::sort(paths.begin(), paths.end());
    paths.erase(std::unique(paths.begin(), paths.end()), paths.end());
    return paths;
}

std::vector<std::string> Resources::Loaded() const {
    std::vector<std::string> files;
    for (const auto& [path, resource] : cache)
        if (resource) files.push_back(path + Locate(path).File.extension().string());
    std::sort(files.begin(), files.end());
    return files;
}

void Resources::ReleaseUnused() {
    if (std::exchange(releasing, true)) return;
    MainThread::Get().Post([this] {
        // What is released may have been the last holder of others.
        while (std::erase_if(cache, [](const auto& entry) { return entry.second.use_count() <= 1; })) {
        }
        releasing = false;
    });
}

}  // namespace Platform
