/*
 * Reads pictures from a Video4Linux device on a separate thread and keeps the newest for Next.
 * Open starts the thread with a Feed that both sides share; Close raises its flag and lets go of
 * it without waiting. An error on the thread is stored as text in the feed and thrown again by
 * Next. Next uses the feed unconditionally, so it belongs between Open and Close.
 */
#include "platform/devices/VideoCamera.h"

#include <fcntl.h>
#include <libv4l2.h>
#include <linux/videodev2.h>

#include <algorithm>
#include <atomic>
#include <cerrno>
#include <chrono>
#include <cstring>
#include <filesystem>
#include <mutex>
#include <stdexcept>

namespace Platform {
namespace {

constexpr int WANTED_WIDTH = 640, WANTED_HEIGHT = 480;  // the camera may give another size

// An open device, which delivers every picture as red, green and blue.
class Device {
public:
    // A failed open doesn't throw but leaves a handle below 0, which TakesPictures and Prepare
    // check. Non-blocking, so that the reading loop gets to look at its flag even when no picture
    // comes.
    explicit Device(const std::string& path) : handle(v4l2_open(path.c_str(), O_RDWR | O_NONBLOCK | O_CLOEXEC)) {}
    ~Device() {
        if (handle >= 0) v4l2_close(handle);
    }
    // A copy would close the same handle a second time.
    Device(const Device&) = delete;
    Device& operator=(const Device&) = delete;

    bool TakesPictures() const {
        v4l2_capability abilities{};
        if (handle < 0 || v4l2_ioctl(handle, VIDIOC_QUERYCAP, &abilities)) return false;
        const bool own = abilities.capabilities & V4L2_CAP_DEVICE_CAPS;  // else they are those of all devices of the camera
        return (own ? abilities.device_caps : abilities.capabilities) & V4L2_CAP_VIDEO_CAPTURE;
    }

    void Prepare() {
        v4l2_format format{};
        format.type = V4L2_BUF_TYPE_VIDEO_CAPTURE;
        format.fmt.pix.width = WANTED_WIDTH;
        format.fmt.pix.height = WANTED_HEIGHT;
        format.fmt.pix.pixelformat = V4L2_PIX_FMT_RGB24;
        format.fmt.pix.field = V4L2_FIELD_ANY;
        if (handle < 0 || v4l2_ioctl(handle, VIDIOC_S_FMT, &format)) throw std::runtime_error(std::strerror(errno));
        // The call may succeed with another format than the one asked for, and Read counts on
        // three bytes a pixel.
        if (format.fmt.pix.pixelformat != V4L2_PIX_FMT_RGB24) throw std::runtime_error("unknown kind of picture");
        width = static_cast<int>(format.fmt.pix.width);
        height = static_cast<int>(format.fmt.pix.height);
        // Rows may have padding at their end, so they can be longer than the pixels need: 640 * 3
        // = 1920 bytes at least.
        rowLength = std::max<std::size_t>(format.fmt.pix.bytesperline, width * 3);
        bytes.resize(rowLength * height);
    }

    // None when the next one isn't there yet.
    std::optional<Pixels> Read() {
        const auto count = v4l2_read(handle, bytes.data(), bytes.size());
        if (count < 0 && errno != EAGAIN && errno != EINTR) throw std::runtime_error(std::strerror(errno));
        // Only a full picture counts. The cast keeps the comparison signed, so that a count of -1
        // ends here as well.
        if (count < static_cast<std::ptrdiff_t>(bytes.size())) return std::nullopt;
        Pixels pixels{width, height, {}};
        pixels.Bytes.reserve(std::size_t{4} * width * height);
        // Goes from the last row to the first, as the device sends the top row first and Pixels
        // begins with the bottom one.
        for (int row = height - 1; row >= 0; --row)
            for (int x = 0; x < width; ++x) {
                const std::uint8_t* colour = &bytes[row * rowLength + x * 3];
                pixels.Bytes.insert(pixels.Bytes.end(), {colour[0], colour[1], colour[2], 255});
            }
        return pixels;
    }

private:
    int handle;
    int width = 0, height = 0;
    std::size_t rowLength = 0;
    std::vector<std::uint8_t> bytes;
};

}  // namespace

// What the thread hands over.
struct VideoCamera::Feed {
    std::atomic<bool> Ending = false;
    std::mutex Mutex;
    std::optional<Pixels> Newest;
    std::string Fault;

    // Runs on the camera's thread until Ending is set or something fails. The device lives as long
    // as this call and is closed at its end.
    void Read(const std::string& path) try {
        Device device(path);
        device.Prepare();
        while (!Ending) {
            if (auto pixels = device.Read()) {
                std::lock_guard lock(Mutex);
                // Replaces a picture that nobody has fetched, so a slow reader skips pictures and
                // doesn't fall behind.
                Newest = std::move(pixels);
            } else {
                std::this_thread::sleep_for(std::chrono::milliseconds(5));
            }
        }
    } catch (const std::runtime_error& fault) {
        std::lock_guard lock(Mutex);
        Fault = fault.what();
    }
};

std::vector<std::string> VideoCamera::Paths() {
    std::vector<std::string> paths;
    std::error_code none;
    for (const auto& entry : std::filesystem::directory_iterator("/dev", none))
        if (entry.path().filename().string().starts_with("video") && Device(entry.path()).TakesPictures()) paths.push_back(entry.path());
    // A directory has no fixed order. This one is by text, so video10 comes before video2.
    std::sort(paths.begin(), paths.end());
    return paths;
}

VideoCamera::~VideoCamera() {
    Close();
    // Destroying a thread that is still joinable would end the program. Close comes first, or the
    // reading loop would go on. As each thread joins the one before it, this waits for all of
    // them.
    if (thread.joinable()) thread.join();
}

void VideoCamera::Open() {
    // A new feed each time, so that a late picture or error of the former thread can't turn up
    // after reopening.
    feed = std::make_shared<Feed>();
    // The device may still be closing after the last time.
    thread = std::thread([feed = feed, path = Name, last = std::move(thread)]() mutable {
        if (last.joinable()) last.join();
        feed->Read(path);
    });
}

void VideoCamera::Close() {
    if (feed) feed->Ending = true;
    // The thread has its own pointer to the feed, which stays alive until both have let go.
    feed = nullptr;
}

std::optional<Pixels> VideoCamera::Next() {
    std::lock_guard lock(feed->Mutex);
    // The fault stays in the feed, so each call throws until the camera is opened again.
    if (!feed->Fault.empty()) throw std::runtime_error(feed->Fault);
    // Leaves none behind, so each picture is delivered once.
    return std::exchange(feed->Newest, std::nullopt);
}

}  // namespace Platform
