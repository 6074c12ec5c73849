#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

namespace Platform {

// What a program built on this layer is called, and where its files lie.
struct ApplicationSettings {
    std::string Title;
    std::vector<std::filesystem::path> Assets;
    std::filesystem::path Data;  // of the player; --data changes it
    std::string Icon;            // of the window: a picture among the assets
    // Of this program, beside those below: called with the word behind the option, before anything is loaded.
    std::map<std::string, std::function<void(const std::string&)>> Options;
};

// Runs the first scene until the player leaves, in a window or by a play script:
//
//     [--script FILE [--pictures DIR]] [--size WxH] [--data DIR] [--seed N] [--scene NAME]
//
// --help names them all. Returns the program's exit status.
int RunApplication(int argumentCount, char** arguments, ApplicationSettings settings);

}  // namespace Platform
