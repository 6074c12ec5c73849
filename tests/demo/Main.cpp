// The demonstration of the platform layer: ./play --demo [NAME] opens the scene of that name.
#include "platform/app/Application.h"

int main(int argumentCount, char** arguments) {
    return Platform::RunApplication(
        argumentCount, arguments, {"Demonstration", {DEMO_ASSETS, GAME_ASSETS}, std::filesystem::temp_directory_path() / "demonstration"});
}
