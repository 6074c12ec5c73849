/*
 * Starts a program built on this layer, either in a window for a player or off-screen for a play
 * script, and turns the outcome into an exit status. The arguments are read first, then the
 * runtime is set up from them and the first scene is loaded; after one frame the script or the
 * main loop takes over. The status is 0 when it went well, 1 when the script failed and 2 when the
 * start failed or an exception got out.
 */
#include "platform/app/Application.h"

#include <malloc.h>

#include <boost/algorithm/string/join.hpp>
#include <cstdio>
#include <optional>
#include <set>

#include "platform/app/PlayScript.h"
#include "platform/app/Runtime.h"
#include "platform/core/FolderLock.h"
#include "platform/core/Random.h"
#include "platform/devices/Cameras.h"
#include "platform/render/PictureFile.h"
#include "platform/resources/Resources.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/Scenes.h"

namespace Platform {
namespace {

// Serves the help and the error text only. Read compares the names itself, so a new option has to
// be entered in both places.
constexpr const char* OPTIONS[] = {"--assets", "--data", "--pictures", "--scene", "--script", "--seed", "--size"};

// "--data --developer …"
std::string Known(const ApplicationSettings& settings) {
    // A set puts the names in order and drops a program's option that repeats one of these.
    std::set<std::string> names(std::begin(OPTIONS), std::end(OPTIONS));
    for (const auto& [name, call] : settings.Options) names.insert(name);
    return boost::algorithm::join(names, " ");
}

struct Options {
    std::filesystem::path Script, Pictures = "pictures", Data, Assets;
    std::string Scene;
    glm::ivec2 Size = {1920, 1080};
    std::optional<std::uint32_t> Seed;
};

// Options come in pairs, a name and the word behind it. A program's own options are called while
// reading goes on, so they have taken effect even if a later argument turns out wrong.
Options Read(int count, char** arguments, const ApplicationSettings& settings) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (i + 1 == count) throw std::runtime_error(name + " needs something behind it");
        const std::string value = arguments[++i];
        // The built-in names come first: a program's option with the same name isn't reached.
        if (name == "--script")
            options.Script = value;
        else if (name == "--pictures")
            options.Pictures = value;
        else if (name == "--data")
            options.Data = value;
        else if (name == "--assets")
            options.Assets = value;
        else if (name == "--scene")
            options.Scene = value;
        else if (name == "--seed")
            options.Seed = static_cast<std::uint32_t>(std::stoul(value));
        else if (name == "--size") {
            // Both numbers must be there and be at least 100.
            if (std::sscanf(value.c_str(), "%dx%d", &options.Size.x, &options.Size.y) != 2 || options.Size.x < 100 || options.Size.y < 100)
                throw std::runtime_error("write the size as 1280x720");
        } else if (const auto own = settings.Options.find(name); own != settings.Options.end())
            own->second(value);
        else
            throw std::runtime_error("there is no option " + name + "; these are there: " + Known(settings));
    }
    return options;
}

}  // namespace

// Pictures and sounds are few and large. Without these lines their memory stays with the program once they are gone.
static void GiveMemoryBack() {
    constexpr int LARGE = 1 << 18;  // bytes
    // Blocks from 256 KiB on get a mapping of their own, which goes back to the system when they
    // are freed. Setting the threshold by hand also stops glibc from raising it by itself when
    // such a block is freed.
    mallopt(M_MMAP_THRESHOLD, LARGE);
    // Fewer arenas keep less freed memory apart for different threads.
    mallopt(M_ARENA_MAX, 2);
}

int RunApplication(int argumentCount, char** arguments, ApplicationSettings settings) {
    // Comes before anything large is allocated, since blocks that exist already stay where they
    // are.
    GiveMemoryBack();
    if (argumentCount > 1 && arguments[1] == std::string_view("--help")) {
        std::printf("Each of these has a word behind it: %s\n", Known(settings).c_str());
        return 0;
    }
    // Stays true until the options are read, so a mistake in them is only logged and opens no
    // message window.
    bool scripted = true;
    try {
        const Options options = Read(argumentCount, arguments, settings);
        scripted = !options.Script.empty();
        RuntimeSettings runtimeSettings;
        runtimeSettings.Assets = settings.Assets;
        if (!options.Assets.empty()) runtimeSettings.Assets.push_back(options.Assets);
        runtimeSettings.Data = options.Data.empty() ? settings.Data : options.Data;
        runtimeSettings.Display = scripted ? Display::OffScreen : Display::Window;
        runtimeSettings.SoundDevices = runtimeSettings.CameraDevices = !scripted;
        // The suffix is added to the path's text, not as a file within it: for the folder
        // "data/player" it is "data/player-credentials.json", beside the folder. Scripted runs
        // leave the keyring alone.
        runtimeSettings.Credentials = {.Keyring = !scripted,
                                       .File = std::filesystem::absolute(runtimeSettings.Data) += "-credentials.json"};
        runtimeSettings.Window = {settings.Title, options.Size};
        // Declared before the runtime and so released after it: the folder is held until the
        // runtime has shut down.
        const FolderLock onlyGame(runtimeSettings.Data);
        Runtime runtime(runtimeSettings);
        if (!scripted && !settings.Icon.empty()) Window::Get().SetIcon(DecodePicture(Resources::Get().ReadBytes(settings.Icon).value()));
        // A script gets the seed 1 if none is given, so that it meets the same chances in each
        // run. A windowed game without --seed isn't seeded here.
        if (options.Seed || scripted) Random::Get().Seed(options.Seed.value_or(1));
        if (scripted) PlayScript::BeginDay(1);
        Cameras::Get().TestPattern = scripted;
        const auto first = Scenes::Get().Load(options.Scene.empty() ? ProjectSettings::Get().FirstScene : options.Scene);
        // One frame runs before the load is asked whether it failed.
        runtime.Frame();
        if (first->Failed()) return 2;  // the log tells why
        if (scripted) return PlayScript(runtime, options.Script, options.Pictures).Run() ? 0 : 1;
        runtime.Run();
        return 0;
    } catch (const std::exception& fault) {
        Log::Error(fault.what());
        if (!scripted) Window::ShowMessage(settings.Title, fault.what());  // who starts it from a menu doesn't see the log
        return 2;
    }
}

}  // namespace Platform
