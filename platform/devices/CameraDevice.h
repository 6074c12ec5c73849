#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "platform/core/Event.h"
#include "platform/render/Texture.h"

namespace Platform {

// One camera. It shows its picture upright and unmirrored, in one texture that changes for as long as the camera runs.
class CameraDevice {
public:
    using Started = Callback<void(std::shared_ptr<Texture>)>;

    explicit CameraDevice(std::string name) : Name(std::move(name)) {}
    virtual ~CameraDevice() = default;
    CameraDevice(const CameraDevice&) = delete;
    CameraDevice& operator=(const CameraDevice&) = delete;

    const std::string Name;

    // The texture comes with a later frame; never, when the camera can't be opened (then the log says why) or is stopped before.
    void Start(Started started);
    void Stop();
    bool Running() const { return picture != nullptr; }

    // Once a frame; Cameras calls it.
    void Update();

protected:
    virtual void Open() = 0;
    virtual void Close() = 0;
    // The newest picture since the last call. Throws std::runtime_error when none will come any more.
    virtual std::optional<Pixels> Next() = 0;

private:
    bool open = false;
    std::vector<Started> waiting;
    std::shared_ptr<Texture> picture;
};

}  // namespace Platform
