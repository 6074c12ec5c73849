#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/render/Texture.h"

namespace Platform {

class Runtime;

// Plays the game from a text file, through its real input: see docs/play-scripts.md. Each frame counts as 1/60 s and follows the last at
// once, so a minute of play takes moments, and every run is the same.
class PlayScript {
public:
    PlayScript(Runtime& runtime, std::filesystem::path script, std::filesystem::path pictures);

    // Plays to the end. False when a line could not be carried out: then a last picture and the tree tell what was there instead.
    bool Run();

    static void BeginDay(int number);  // of play: the first is 15 June 2020

private:
    using Words = std::vector<std::string>;
    struct Command {
        const char* Name;
        const char* Usage;
        std::size_t Fewest;  // words behind the name
        void (PlayScript::*Run)(const Words&);
    };
    static const Command COMMANDS[];

    void Perform(const std::filesystem::path& file);
    void Carry(const std::string& line);
    Pixels Look();  // draws a frame
    void Frames(int count);
    void Seconds(double seconds);
    void WaitUntil(const std::function<bool()>& done, const std::string& what);

    void Wait(const Words& words);
    void Tap(const Words& words);
    void TapEvery(const Words& words);
    void Drag(const Words& words);
    void Hold(const Words& words);
    void Press(const Words& words);
    void Release(const Words& words);
    void Type(const Words& words);
    void Step(const Words& words);
    void Day(const Words& words);
    void Wander(const Words& words);
    void Hurry(const Words& words);
    void Memory(const Words& words);
    void Scene(const Words& words);
    void Cutscene(const Words& words);
    void Film(const Words& words);
    void Visit(const Words& words);
    void Picture(const Words& words);
    void Tree(const Words& words);
    void Expect(const Words& words);
    void ExpectColour(Vector2 place, const Color& expected);
    void Play(const Words& words);
    void Quit(const Words& words);
    void Kill(const Words& words);

    Runtime& runtime;
    std::filesystem::path script, pictures;
    std::filesystem::path folder;  // of the script that is being carried out
    int pictureCount = 0;
    bool hurried = false;
    int hurriedFrames = 0;
    struct Finger {
        int Number;
        Vector2 Place;
    };
    std::map<std::string, Finger> fingers;  // that are down, by what they press
    bool ended = false;
    bool inside = false;  // another script: its end isn't that of the game
};

}  // namespace Platform
