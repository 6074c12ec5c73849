/*
 * Plays the game by a text of commands, one a line, and checks what it shows. Run performs the
 * script, Perform goes through its lines, and Carry splits a line and calls the method that
 * COMMANDS has for its first word. Game time passes only where a command runs frames, mostly
 * through Frames, and the screen is drawn mainly for pictures, colours and films. A command that
 * fails throws; Perform adds the line to the message, and Run ends the script with a last picture
 * and tree.
 */
#include "platform/app/PlayScript.h"

#include <chrono>
#include <fstream>
#include <iomanip>
#include <iostream>
#include <sstream>
#include <thread>
#include <utility>

#include "platform/app/Runtime.h"
#include "platform/app/Wanderer.h"
#include "platform/core/Clock.h"
#include "platform/core/Log.h"
#include "platform/core/MainThread.h"
#include "platform/core/Random.h"
#include "platform/input/Input.h"
#include "platform/net/HttpClient.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/render/PictureFile.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "platform/timeline/CutsceneTimeline.h"

namespace Platform {
namespace {

// Steps of game time in seconds, whatever the real time that a frame takes.
constexpr double FRAME = 1.0 / 60, FILM_FRAME = 1.0 / 24;
constexpr double LONGEST_WAIT = 60;  // seconds
// In a hurry only some frames are drawn, and few of them whole: that takes longer than all the rest.
constexpr int HURRIED_DRAWING_EVERY = 30, HURRIED_SCREEN_EVERY = 1200;  // frames

// Words, and texts in double quotes. What follows a # at the start of a word is a remark.
std::vector<std::string> Split(const std::string& line) {
    std::vector<std::string> words;
    std::istringstream stream(line);
    // Skipping blanks first matters at a line's end: without it, trailing blanks would add an
    // empty word.
    while (stream >> std::ws && stream.peek() != EOF && stream.peek() != '#') {
        std::string word;
        if (stream.peek() == '"')
            stream >> std::quoted(word);
        else
            stream >> word;
        words.push_back(std::move(word));
    }
    return words;
}

// The word must be a number as a whole: in "3s" only one of two characters is read, so it is
// refused. When std::stod throws, `read` is still 0 and leads to the same message.
double Number(const std::string& word) {
    std::size_t read = 0;
    double number = 0;
    try {
        number = std::stod(word, &read);
    } catch (const std::exception&) {
    }
    if (read == 0 || read != word.size()) throw std::runtime_error("\"" + word + "\" is no number");
    return number;
}

// "400,300", or the middle of a shown element.
Vector2 Place(const std::string& word) {
    // Anything with a comma is taken as a place, so an element with a comma in its name can't be
    // reached this way.
    if (const std::size_t comma = word.find(','); comma != std::string::npos)
        return {static_cast<float>(Number(word.substr(0, comma))), static_cast<float>(Number(word.substr(comma + 1)))};
    Object* element = Hands::Find(word);
    if (!element) throw std::runtime_error(word + " is not shown");
    return Hands::Describe(*element).Place.Centre();
}

// Where a thing of the scene is seen.
// "(Clone)" may be left out, as it may for elements.
const Object* FindObject(const std::string& name) {
    // The exact name goes first; the one with the suffix is tried only when that finds nothing.
    const Object* object = Scenes::Get().Find(name);
    return object ? object : Scenes::Get().Find(name + "(Clone)");
}

// "2,1.5,-8": a place in the scene.
Vector3 Point(const std::string& word) {
    std::istringstream parts(word);
    Vector3 point = {0, 0, 0};
    std::string part;
    // A missing part becomes an empty word, which Number refuses: "2,1.5" fails at the third.
    // Parts after the third aren't looked at.
    for (int i = 0; i < 3; ++i) point[i] = static_cast<float>(Number(std::getline(parts, part, ',') ? part : ""));
    return point;
}

// Needs the main camera, which turns the object's position into a point on the screen.
Vector2 PlaceOfObject(const std::string& name) {
    const Object* object = FindObject(name);
    const Camera* camera = Camera::Main();
    if (!object || !camera) throw std::runtime_error("there is no " + name + " to be seen");
    return Vector2(camera->WorldToScreen(object->Transform.Position()));
}

// Prints the object and then its children, two blanks further in for each level.
void PrintObjects(const Object& object, int depth) {
    const Vector3 place = object.Transform.Position();
    std::cout << std::string(depth * 2, ' ') << object.Name << (object.Shown() ? "" : " (hidden)") << " at " << place.x << ", " << place.y
              << ", " << place.z;
    for (const Component* component : object.Components()) std::cout << " " << component->Type().Name;
    std::cout << "\n";
    for (const Object* child : object.Children()) PrintObjects(*child, depth + 1);
}

}  // namespace

// For each command its name, how to write it, the fewest words behind the name, and its method.
// The methods use that many words without a check, so a method that comes to need one more must
// have its number raised here; words beyond that number they check themselves.
const PlayScript::Command PlayScript::COMMANDS[] = {
    {"wait", "wait ELEMENT | wait text \"TEXT\" | wait gone ELEMENT | wait until OBJECT X | wait back OBJECT X", 1, &PlayScript::Wait},
    {"tap", "tap ELEMENT | tap X,Y | tap object NAME | tap every …", 1, &PlayScript::Tap},
    {"drag", "drag FROM TO SECONDS", 3, &PlayScript::Drag},
    {"hold", "hold key KEY SECONDS | hold ELEMENT SECONDS", 2, &PlayScript::Hold},
    {"press", "press key KEY | press ELEMENT", 1, &PlayScript::Press},
    {"release", "release key KEY | release ELEMENT", 1, &PlayScript::Release},
    {"type", "type TEXT", 1, &PlayScript::Type},
    {"step", "step SECONDS", 1, &PlayScript::Step},
    {"day", "day NUMBER", 1, &PlayScript::Day},
    {"wander", "wander MINUTES", 1, &PlayScript::Wander},
    {"hurry", "hurry", 0, &PlayScript::Hurry},
    {"memory", "memory", 0, &PlayScript::Memory},
    {"picture", "picture NAME", 1, &PlayScript::Picture},
    {"scene", "scene NAME", 1, &PlayScript::Scene},
    {"cutscene", "cutscene OBJECT", 1, &PlayScript::Cutscene},
    {"film", "film FILE SECONDS [FROM AT [FROM AT]]", 2, &PlayScript::Film},
    {"visit", "visit ADDRESS", 1, &PlayScript::Visit},
    {"tree", "tree [objects]", 0, &PlayScript::Tree},
    {"expect", "expect shown ELEMENT | expect hidden ELEMENT | expect text \"TEXT\" [ELEMENT] | expect colour X,Y RRGGBB", 2,
     &PlayScript::Expect},
    {"play", "play SCRIPT", 1, &PlayScript::Play},
    {"quit", "quit", 0, &PlayScript::Quit},
    {"kill", "kill", 0, &PlayScript::Kill},
};

PlayScript::PlayScript(Runtime& runtime, std::filesystem::path script, std::filesystem::path pictures)
    : runtime(runtime), script(std::move(script)), pictures(std::move(pictures)) {}

// Drawing is off from the start, which makes the frames cheap; Look and Film switch it on for as
// long as they need it. On a fault, the picture and the tree of elements show the state in which
// the script stopped.
bool PlayScript::Run() {
    Graphics::Get().Enabled = false;
    try {
        Perform(script);
    } catch (const std::exception& fault) {
        Log::Error(fault.what());
        Picture({"where-it-ended"});
        Tree({});
        return false;
    }
    // A script that simply comes to its end stops the loop as "quit" would.
    if (!ended) Quit({});
    return true;
}

void PlayScript::Perform(const std::filesystem::path& file) {
    std::ifstream lines(file);
    // Scripts started by "play" are looked up beside the script that names them. The outer folder
    // comes back once this one is through.
    const std::filesystem::path outer = std::exchange(folder, file.parent_path());
    if (!lines) throw std::runtime_error("The play script " + file.string() + " can't be read.");
    int number = 0;
    // `ended` is tested before a line is read, so nothing behind a "quit" is carried out.
    for (std::string line; !ended && std::getline(lines, line);) {
        ++number;
        try {
            Carry(line);
        } catch (const std::exception& fault) {
            // When a played script fails, this happens at each level, so the message leads from
            // the outermost script's line to the one that failed.
            throw std::runtime_error(file.filename().string() + ", line " + std::to_string(number) + ": " + line + "\n  " + fault.what());
        }
    }
    folder = outer;
}

void PlayScript::Carry(const std::string& line) {
    Words words = Split(line);
    if (words.empty()) return;
    const auto command = std::find_if(std::begin(COMMANDS), std::end(COMMANDS), [&](const Command& one) { return words[0] == one.Name; });
    if (command == std::end(COMMANDS)) throw std::runtime_error("there is no command " + words[0]);
    // From here on words[0] is the first word behind the command, and the fewest words are counted
    // without its name.
    words.erase(words.begin());
    if (words.size() < command->Fewest) throw std::runtime_error(std::string("write ") + command->Usage);
    (this->*command->Run)(words);
}

// --- Time ---

void PlayScript::BeginDay(int number) {
    // Day 1 is 15 June 2020, so day 3 is 17 June. RunApplication calls this too, before a script's
    // first frame.
    Clock::Get().SetDay(DateTime(2020, 6, 15) + (number - 1) * DateTime::DAY);
}

void PlayScript::Day(const Words& words) {
    BeginDay(static_cast<int>(Number(words[0])));
}

// Most commands let time pass through here, so that hurrying and waiting for services work for
// them alike. A count of 0 or less runs nothing.
void PlayScript::Frames(int count) {
    Graphics& graphics = Graphics::Get();
    const bool looking = graphics.Enabled;
    while (count-- > 0) {
        // A service answers in its own time: frames keep to that while it is asked.
        if (MainThread::Get().OutsideWorkPending()) std::this_thread::sleep_for(std::chrono::duration<double>(FRAME));
        // When the caller wants to see the frame, `looking` is true and it is drawn whole in any
        // case. Otherwise one frame in 1200, which is 20 seconds of game time, is drawn whole, and
        // one in 30 is drawn without the screen. Frames that are looked at don't count.
        if (hurried) {
            graphics.Enabled = looking || ++hurriedFrames % HURRIED_SCREEN_EVERY == 0;
            graphics.Resting = !graphics.Enabled && hurriedFrames % HURRIED_DRAWING_EVERY != 0;
        }
        // A fixed step: the game goes equally far in a frame on slow and fast machines.
        runtime.Frame(FRAME);
    }
    // Puts back what the caller had set, as hurrying may have changed it for single frames.
    graphics.Enabled = looking;
}

void PlayScript::Seconds(double seconds) {
    // Rounds up to whole frames: 0.51 seconds are 30.6 frames and become 31. The small amount
    // taken off keeps a quotient that comes out a hair above a whole number from costing one frame
    // more.
    Frames(static_cast<int>(std::ceil(seconds / FRAME - 1e-6)));
}

// Asks before the first frame, so what is already so takes no time. The limit counts game time: 60
// seconds are about 3600 frames.
void PlayScript::WaitUntil(const std::function<bool()>& done, const std::string& what) {
    for (double waited = 0; !done(); waited += FRAME) {
        if (waited > LONGEST_WAIT) throw std::runtime_error("waited a minute for " + what);
        Frames(1);
    }
}

void PlayScript::Step(const Words& words) {
    Seconds(Number(words[0]));
}

// The first word is a keyword only if enough words follow. A lone "wait text" waits for an element
// called "text".
void PlayScript::Wait(const Words& words) {
    if (words[0] == "text" && words.size() > 1)
        return WaitUntil([&] { return Hands::FindText(words[1]); }, "the text \"" + words[1] + "\"");
    if (words[0] == "gone" && words.size() > 1) return WaitUntil([&] { return !Hands::Find(words[1]); }, "the end of " + words[1]);
    if ((words[0] == "until" || words[0] == "back") && words.size() > 2) {
        // Along x only. For "back" both sides change their sign, which turns the comparison round:
        // with the object at 3 and the place 5, -3 >= -5 holds, so it has come back far enough. An
        // object that isn't there hasn't passed yet, and the wait goes on.
        const double place = Number(words[2]), way = words[0] == "back" ? -1 : 1;
        const auto passed = [&] {
            const Object* walker = FindObject(words[1]);
            return walker && walker->Transform.Position().x * way >= place * way;
        };
        return WaitUntil(passed, words[1] + " to come as far as " + words[2]);
    }
    WaitUntil([&] { return Hands::Find(words[0]); }, words[0]);
}

// --- Hands ---

// One after the other, as they come.
void PlayScript::TapEvery(const Words& words) {
    // Looks again before each tap, so it does nothing when there is none at the start. `waited`
    // grows by half a second a round, which ends it with an error after 121 taps.
    const auto isThere = [&] { return words[0] == "object" ? FindObject(words.at(1)) : Hands::Find(words[0]); };
    for (double waited = 0; isThere(); waited += 0.5) {
        if (waited > LONGEST_WAIT) throw std::runtime_error("they don't come to an end");
        Tap(words);
        Seconds(0.5);
    }
}

void PlayScript::Tap(const Words& words) {
    // TapEvery calls back with "every" taken off, so the other forms work behind it as well.
    if (words[0] == "every" && words.size() > 1) return TapEvery({words.begin() + 1, words.end()});
    if (words[0] == "object" && words.size() > 1)
        Hands::TapAt(PlaceOfObject(words[1]));
    else if (words[0].find(',') == std::string::npos)
        Hands::Tap(words[0]);
    else
        Hands::TapAt(Place(words[0]));
    // Gives the game three frames to answer before the next command looks at it.
    Frames(3);
}

void PlayScript::Drag(const Words& words) {
    // Both places are settled before the finger goes down; an element that moves during the drag
    // isn't followed.
    const Vector2 from = Place(words[0]), to = Place(words[1]);
    // At least two steps, however short the time: 0.5 seconds give about 30, and 0 gives 2.
    const int frames = std::max(2, static_cast<int>(Number(words[2]) / FRAME));
    Input& input = Input::Get();
    input.FeedTouch(0, Touch::Phase::Began, from);
    for (int i = 1; i <= frames; ++i) {
        Frames(1);
        // The last step has i == frames and so lies on the goal itself.
        input.FeedTouch(0, Touch::Phase::Moved, from + (to - from) * (static_cast<float>(i) / static_cast<float>(frames)));
    }
    // A frame lies between the last move and the lifting, so that they don't fall into the same
    // one.
    Frames(1);
    input.FeedTouch(0, Touch::Phase::Ended, to);
    Frames(2);
}

void PlayScript::Hold(const Words& words) {
    Input& input = Input::Get();
    if (words[0] == "key") {
        // The table asks for two words only, which is enough for an element; a key needs this
        // third one.
        if (words.size() < 3) throw std::runtime_error("write hold key KEY SECONDS");
        input.FeedKey(words[1], true);
        Seconds(Number(words[2]));
        input.FeedKey(words[1], false);
    } else {
        // Kept for the end: the finger is lifted where it went down, even if the element has moved
        // or gone.
        const Vector2 place = Place(words[0]);
        input.FeedTouch(0, Touch::Phase::Began, place);
        Seconds(Number(words[1]));
        input.FeedTouch(0, Touch::Phase::Ended, place);
    }
    Frames(2);
}

// Each pressed element has a finger of its own.
void PlayScript::Press(const Words& words) {
    // No frame runs here, so several presses in a row reach the game in the same one. They last
    // until "release".
    if (words[0] == "key" && words.size() > 1) return Input::Get().FeedKey(words[1], true);
    const Vector2 place = Place(words[0]);
    // Takes the lowest free number from 1 up, as Drag and Hold use finger 0. With A on 1 and B on
    // 2, releasing A lets the next press have 1 again.
    int finger = 1;
    while (std::any_of(fingers.begin(), fingers.end(), [finger](const auto& other) { return other.second.Number == finger; })) ++finger;
    // Stored under the word as it was written, so "release" needs the same word. A second press of
    // it stops here, before a touch is fed.
    if (!fingers.insert({words[0], {finger, place}}).second) throw std::runtime_error(words[0] + " is pressed already");
    Input::Get().FeedTouch(finger, Touch::Phase::Began, place);
}

void PlayScript::Release(const Words& words) {
    if (words[0] == "key" && words.size() > 1) return Input::Get().FeedKey(words[1], false);
    // Takes the entry out, which frees the finger's number and lets the element be pressed again.
    const auto pressed = fingers.extract(words[0]);
    if (!pressed) throw std::runtime_error(words[0] + " isn't pressed");
    Input::Get().FeedTouch(pressed.mapped().Number, Touch::Phase::Ended, pressed.mapped().Place);
}

void PlayScript::Type(const Words& words) {
    std::string text;
    // Split has dropped the blanks between words, so they come back as single ones. Text in quotes
    // keeps its own.
    for (const std::string& word : words) text += (text.empty() ? "" : " ") + word;
    Input::Get().FeedText(text);
    Frames(2);
}

void PlayScript::Wander(const Words& words) {
    // Stays on for the rest of the script: no command switches it off.
    Hurry({});
    // The wanderer runs its frames through Frames, so they are hurried too. Play is given seconds,
    // hence the 60.
    Wanderer([this](int count) { Frames(count); }).Play(Number(words[0]) * 60);
}

void PlayScript::Hurry(const Words&) {
    hurried = true;
}

void PlayScript::Memory(const Words&) {
    std::cout << Wanderer::Megabytes() << " MB" << std::endl;
}

void PlayScript::Visit(const Words& words) {
    const auto answered = std::make_shared<bool>(false);  // the answer may come when nobody waits any more
    HttpRequest request{.Verb = "Get", .Url = words[0]};
    request.Cookies = false;  // nobody's
    // Only an answer without an error counts. After a failed one the flag stays false, and the
    // command ends when the waiting time is up.
    HttpClient::Get().Send(request, [answered](const auto& answer) { *answered = answer && !answer->Error(); });
    WaitUntil([&] { return *answered; }, "the answer of " + words[0]);
}

// --- Eyes ---

Pixels PlayScript::Look() {
    // What is on the screen has to be drawn first, as frames normally aren't. This takes one frame
    // of game time, so the game is a step further after each look.
    Graphics::Get().Enabled = true;
    Frames(1);
    Graphics::Get().Enabled = false;
    return Graphics::Get().ReadScreen();
}

void PlayScript::Picture(const Words& words) {
    const Pixels screen = Look();
    std::filesystem::create_directories(pictures);
    std::ostringstream name;
    // Numbered in the order they are taken, so that a folder listing follows the script:
    // "01-menu.png", "02-map.png". setw holds for the number only.
    name << std::setw(2) << std::setfill('0') << ++pictureCount << "-" << words[0] << ".png";
    const std::string bytes = EncodePng(screen);
    std::ofstream(pictures / name.str(), std::ios::binary) << bytes;
    std::cout << (pictures / name.str()).string() << std::endl;
}

// The same scene always looks the same, whatever came before it.
void PlayScript::Scene(const Words& words) {
    // Takes the place of a seed given with --seed.
    Random::Get().Seed(1);
    const auto load = Scenes::Get().Load(words[0]);
    WaitUntil([&] { return load->Done(); }, words[0]);
    if (load->Failed()) throw std::runtime_error("the scene can't be loaded");
}

void PlayScript::Cutscene(const Words& words) {
    const Object* object = FindObject(words[0]);
    auto* const cutscene = object ? object->Get<CutsceneTimeline>() : nullptr;
    if (!cutscene) throw std::runtime_error("there is no such cutscene");
    // Only starts it. The script lets time pass with its next commands.
    cutscene->Play();
}

// Every picture in turn, for a program that makes films of them: 4 bytes a pixel, the lowest row first.
void PlayScript::Film(const Words& words) {
    Camera* camera = Camera::Main();
    if (!camera) throw std::runtime_error("there is no camera");
    // In the order place, goal, place, goal: the first pair for the start, the second for the end.
    std::vector<Vector3> places;  // where it stands and what it looks at, at first and in the end
    for (std::size_t i = 2; i < words.size(); ++i) places.push_back(Point(words[i]));
    // One pair alone is used for both ends, so the camera stands still. With no pair it is left to
    // the game.
    if (places.size() == 2) places.insert(places.end(), {places[0], places[1]});
    if (places.size() != 4 && !places.empty()) throw std::runtime_error("a camera stands somewhere and looks somewhere");

    std::filesystem::create_directories(pictures);
    std::ofstream film(pictures / words[0], std::ios::binary);
    // At 24 pictures a second, 2 seconds make 48.
    const int count = static_cast<int>(std::round(Number(words[1]) / FILM_FRAME));
    Graphics::Get().Enabled = true;
    for (int i = 0; i < count; ++i) {
        if (!places.empty()) {
            // Runs from 0 up to just below 1: of 48 pictures the last lies at 47/48 of the way.
            const float part = static_cast<float>(i) / static_cast<float>(count);
            const Vector3 place = Maths::Lerp(places[0], places[2], part);
            camera->Owner().Transform.SetPosition(place);
            // LookRotation is given a direction, so the camera's place is taken off the point it
            // looks at.
            camera->Owner().Transform.SetRotation(Maths::LookRotation(Maths::Lerp(places[1], places[3], part) - place));
        }
        // Goes past Frames, because the film has its own step and wants each frame drawn.
        runtime.Frame(FILM_FRAME);
        const Pixels screen = Graphics::Get().ReadScreen();
        film.write(reinterpret_cast<const char*>(screen.Bytes.data()), static_cast<std::streamsize>(screen.Bytes.size()));
    }
    Graphics::Get().Enabled = false;
    // The stream remembers a failure, so this one test covers the opening and the writes in the
    // loop.
    if (!film) throw std::runtime_error("the film can't be written");
}

void PlayScript::Tree(const Words& words) {
    // Any word at all asks for the objects; without one, the shown elements are listed with their
    // kind, text and place.
    if (!words.empty()) {
        for (const Object* root : Scenes::Get().AllRoots()) PrintObjects(*root, 0);
        return;
    }
    for (const Hands::Element& element : Hands::Shown()) {
        std::cout << element.Node->Path() << "  " << element.Kind;
        if (!element.Text.empty()) std::cout << "  \"" << element.Text << "\"";
        std::cout << "  " << element.Place.Min.x << "," << element.Place.Min.y << " to " << element.Place.Max.x << ","
                  << element.Place.Max.y << "\n";
    }
}

void PlayScript::Expect(const Words& words) {
    const std::string& what = words[1];
    if (words[0] == "text" && words.size() > 2) {
        Object* element = Hands::Find(words[2]);
        // An element that isn't found counts as one with an empty text.
        const std::string text = element ? Hands::Describe(*element).Text : "";
        if (text != what) throw std::runtime_error(words[2] + " reads \"" + text + "\"");
        return;
    }
    if (words[0] == "text") {
        if (!Hands::FindText(what)) throw std::runtime_error("no label reads \"" + what + "\"");
        return;
    }
    if (words[0] == "colour" && words.size() > 2) return ExpectColour(Place(what), Color::FromHex("#" + words[2]));
    // "colour" without its third word ends up here as well.
    if (words[0] != "shown" && words[0] != "hidden") throw std::runtime_error("expect what? shown, hidden, text or colour");
    const bool shown = Hands::Find(what) != nullptr;
    if (shown != (words[0] == "shown")) throw std::runtime_error(what + (shown ? " is shown" : " is not shown"));
}

// Loosely: what is drawn differs a little from machine to machine.
void PlayScript::ExpectColour(Vector2 place, const Color& expected) {
    const Pixels screen = Look();
    // From screen units to pixels of the picture, which may differ: on a screen of 1920x1080 with
    // a picture of 960x540, 400,300 becomes 200,150.
    const Vector2 pixel = place / Graphics::Get().ScreenSize() * Vector2(screen.Width, screen.Height);
    // Rows follow each other at 4 bytes a pixel: in that example (150 * 960 + 200) * 4 = 576800.
    const std::size_t at = (static_cast<std::size_t>(pixel.y) * screen.Width + static_cast<std::size_t>(pixel.x)) * 4;
    // x is tested by itself, since a value too large would land in the next row, still inside the
    // data. A y too large shows in the index.
    if (pixel.x < 0 || pixel.y < 0 || pixel.x >= static_cast<float>(screen.Width) || at + 4 > screen.Bytes.size())
        throw std::runtime_error("that place lies outside of the screen");
    const auto part = [&](int i) { return static_cast<float>(screen.Bytes[at + i]) / 255; };
    // The channel that is furthest off decides. 0.1 allows a difference of 25 in a byte; alpha
    // isn't compared.
    const float difference = std::max({std::abs(part(0) - expected.R), std::abs(part(1) - expected.G), std::abs(part(2) - expected.B)});
    if (difference <= 0.1f) return;
    std::ostringstream seen;
    seen << std::hex << std::setfill('0');
    // int makes the stream write a number instead of a character, and the width has to be set anew
    // for each: 255, 128, 0 reads "ff8000", the way the script writes it.
    for (int i = 0; i < 3; ++i) seen << std::setw(2) << int{screen.Bytes[at + i]};
    throw std::runtime_error("the colour there is " + seen.str());
}

void PlayScript::Play(const Words& words) {
    inside = true;
    Perform(folder / words[0]);
    // Clearing `ended` lets the calling script go on after the played one said "quit".
    inside = ended = false;
}

void PlayScript::Quit(const Words&) {
    // Stops the reading of lines in Perform. The loop itself is told only when no played script is
    // running.
    ended = true;
    if (!inside) Loop::Get().Quit();
}

void PlayScript::Kill(const Words&) {
    // _Exit runs no destructors and flushes no streams, so the program ends without closing
    // anything down. What was printed so far must therefore be written out first.
    std::cout.flush();
    std::_Exit(0);
}

}  // namespace Platform
