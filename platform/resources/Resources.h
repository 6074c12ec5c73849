#pragma once

#include <filesystem>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "platform/core/Json.h"
#include "platform/core/Single.h"
#include "platform/resources/Resource.h"

namespace Platform {

// One file found for a path, with its companions.
struct ResourceFile {
    std::string Path;            // the resource path, without ending
    std::filesystem::path File;  // on disk, with ending
    std::string Bytes;
    std::string Companion(std::string_view ending) const;  // the bytes of the file beside it, e.g. ".sheet"; empty when there is none
};

// How files with certain endings become resources. Decode may run on another thread: no scene, no drawing, no loading of other
// resources. Finish, when set, runs on the game's thread and may load others. Both throw std::runtime_error when the file is broken.
struct ResourceKind {
    std::vector<std::string> Endings;
    std::function<std::shared_ptr<Resource>(const ResourceFile&)> Decode;
    std::function<void(Resource&)> Finish;
};

// How a fault ends that is told of a file which a scene or template names, and which isn't there.
inline constexpr std::string_view MISSING = " is missing or broken";

// A load that goes on over frames.
class ResourceRequest {
public:
    bool Done() const { return done; }
    const std::shared_ptr<Resource>& Result() const { return result; }  // none while it is under way, or when it failed

private:
    friend class Resources;
    bool done = false;
    std::shared_ptr<Resource> result;
};

// Everything the game ships, by path: no file ending, "/" between parts, exact letter case. The same path gives the same resource
// while anybody holds it. A missing file, or one of another kind, gives none; a broken one also logs an error with its path, once.
class Resources : public Single<Resources> {
public:
    // Roots are searched in order.
    explicit Resources(std::vector<std::filesystem::path> roots);
    ~Resources();

    void AddKind(ResourceKind kind);

    template <class T>
    std::shared_ptr<T> Load(std::string_view path) {
        return std::dynamic_pointer_cast<T>(LoadAny(path));
    }
    std::shared_ptr<Resource> LoadAny(std::string_view path);
    std::shared_ptr<ResourceRequest> LoadLater(std::string_view path);
    // Makes a resource of bytes that the game didn't ship: a download, a player's own file. The ending of `name` tells the kind. Each call
    // makes a new one, which only its holders keep.
    std::shared_ptr<ResourceRequest> MakeLater(std::string name, std::string bytes);

    bool Exists(std::string_view path) const;
    // A shipped file's bytes, by path with its ending; none when it is missing or the path leads out of the roots.
    std::optional<std::string> ReadBytes(std::string_view pathWithEnding) const;
    std::filesystem::path FindFile(std::string_view pathWithEnding) const;  // empty when there is none
    // All paths of files with this ending, sorted, for checks.
    std::vector<std::string> AllPaths(std::string_view ending) const;

    // The files of all that is loaded now, by path with ending, sorted, for checks.
    std::vector<std::string> Loaded() const;

    // Forgets, on a later frame, what nobody else holds.
    void ReleaseUnused();
    bool Releasing() const { return releasing; }

    // Refused are empty and absolute paths, and those with "..", "\" or ":".
    static bool IsSafePath(std::string_view path);

private:
    struct Found {
        const ResourceKind* Kind = nullptr;
        std::filesystem::path File;
    };
    Found Locate(std::string_view path) const;
    static bool Complete(const ResourceKind& kind, Resource& resource);
    std::shared_ptr<Resource> Finish(const ResourceKind& kind, std::string_view path, std::shared_ptr<Resource> resource);

    std::vector<std::filesystem::path> roots;
    std::vector<std::unique_ptr<ResourceKind>> kinds;
    std::unordered_map<std::string, std::shared_ptr<Resource>> cache;
    bool releasing = false;
};

}  // namespace Platform
