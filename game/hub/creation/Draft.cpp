#include "game/hub/creation/Draft.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "engine/services/users/UserDescriptor.h"
#include "game/hub/creation/PrayerCreator.h"
#include "game/hub/tasks/PostTasks.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/core/Workers.h"
#include "platform/render/PictureFile.h"
#include "platform/sound/SoundClip.h"

using Platform::Files;
using Platform::JsonNode;

namespace Game {
namespace {

constexpr const char *LAYERS = "layers.json", *TOOL = "tool", *STYLE = "style", *PICTURE = "picture";
constexpr const char *PREVIEWED = "Previewed", *WORDS = "words", *VOICE = "voice";  // stands before the layers, as one of them

using NewFiles = std::vector<std::pair<std::string, std::function<std::string()>>>;  // with what makes their bytes

// The list comes last: what it names is there, whenever the game ends. Then nobody needs the older files.
void Write(const std::filesystem::path& folder, const std::string& layers, const NewFiles& files) {
    std::filesystem::create_directories(folder);
    for (const auto& [name, encode] : files) Files::Write(folder / name, encode());
    Files::Write(folder / LAYERS, layers);
    std::vector<std::filesystem::path> old;
    for (const auto& file : std::filesystem::directory_iterator(folder)) {
        const std::string name = file.path().filename().string();
        if (name != LAYERS && layers.find('"' + name + '"') == std::string::npos) old.push_back(file);
    }
    for (const auto& file : old) std::filesystem::remove(file);
}

void Remove(const std::filesystem::path& folder) {
    Platform::Guard("an old draft", [&] { std::filesystem::remove_all(folder); });
}

}  // namespace

Draft::Draft(std::shared_ptr<Engine::UserDescriptor> maker, PrayerVisibilityType kind)
    : maker(std::move(maker)), name(boost::describe::enum_to_string(kind, "")) {}

std::filesystem::path Draft::Folder() const {
    return maker->CacheDirectory() / PushPostTask::CREATIONS_DIR / "Draft" / name;
}

void Draft::Keep(const PrayerCreator& canvas) {
    if (writing->IsUnderWay) return;
    const bool again = std::exchange(writing->HasFailed, false);
    NewFiles files;
    JsonNode layers = JsonNode::Array();
    if (Previewed) {
        JsonNode item = JsonNode::Object({{PrayerCreator::LAYER_TYPE, PREVIEWED}, {WORDS, Previewed->Text.value_or("")}});
        if (const auto& voice = Previewed->Audio.AudioClip) {
            if (std::exchange(keptVoice, voice) != voice || again) {
                voiceFile = std::to_string(nextFile++) + ".wav";
                files.emplace_back(voiceFile, [said = voice->Samples()] { return Platform::SoundFile::EncodeWav(said); });
            }
            item.Set(VOICE, voiceFile);
        }
        layers.Add(item);
    }
    for (const auto& layer : canvas.Layers) {
        if (!layer->LayerModified) continue;
        JsonNode data = JsonNode::Object();
        layer->ToJson(data);
        JsonNode item = JsonNode::Object({{PrayerCreator::LAYER_TYPE, layer->LayerType()},
                                          {PrayerCreator::LAYER_DATA, data},
                                          {TOOL, static_cast<int>(layer->ToolType)}});
        if (const auto* words = dynamic_cast<TextLayer*>(layer.get())) {
            item.Set(STYLE, static_cast<int>(words->Style()));
        } else if (!dynamic_cast<StickerLayer*>(layer.get())) {
            const auto picture = layer->Picture();
            if (!picture) continue;
            if (layer->KeptPicture.empty() || again) {
                layer->KeptPicture = std::to_string(nextFile++) + ".png";
                files.emplace_back(layer->KeptPicture, [pixels = picture->ReadPixels()] { return Platform::EncodePng(pixels); });
            }
            item.Set(PICTURE, layer->KeptPicture);
        }
        layers.Add(item);
    }
    const std::string text = layers.ToText();
    if (std::exchange(written, text) == text && !again) return;
    writing->IsUnderWay = writing->HasFailed = true;
    Platform::Workers::Get().Run(
        [work = writing, folder = Folder(), text, files = std::move(files)] {
            Write(folder, text, files);
            work->HasFailed = false;
        },
        [work = writing, folder = Folder()] {
            work->IsUnderWay = false;
            if (work->IsUnwanted) Remove(folder);
        });
}

bool Draft::PutOn(PrayerCreator& canvas) {
    if (!std::filesystem::exists(Folder() / LAYERS)) return false;
    Platform::Guard("a draft", [&] {
        for (const JsonNode& item : JsonNode::Parse(Files::Read(Folder() / LAYERS)).Items())
            if (canvas.Layers.size() < PrayerDef::MAX_LAYERS) Platform::Guard("a layer of a draft", [&] { AddLayer(canvas, item); });
    });
    return !canvas.Layers.empty();
}

void Draft::AddLayer(PrayerCreator& canvas, const JsonNode& item) {
    const std::string type = item[PrayerCreator::LAYER_TYPE].Text(), picture = item[PICTURE].Text();
    if (type == PREVIEWED) return BringBackWordsAndVoice(item);
    const auto tool = static_cast<ToolTypes>(std::clamp(item[TOOL].Int(), 0, static_cast<int>(ToolTypes::Count) - 1));
    std::shared_ptr<Layer> layer;
    if (type == "StickerLayer") {
        layer = canvas.CreateLayer<StickerLayer>(tool);
    } else if (type == "TextLayer") {
        const auto words = canvas.CreateLayer<TextLayer>(tool);
        words->SetStyle(
            static_cast<Platform::FontStyle>(std::clamp(item[STYLE].Int(), 0, static_cast<int>(Platform::FontStyle::BoldItalic))));
        layer = words;
    } else {
        const auto shown = std::make_shared<Platform::Texture>(Platform::DecodePicture(ReadFile(picture)));
        layer = canvas.CreateLayer<Layer>(tool);
        layer->ShowPicture(shown);
        layer->KeptPicture = picture;
    }
    layer->FromJson(item[PrayerCreator::LAYER_DATA]);
    layer->LayerModified = true;
}

void Draft::BringBackWordsAndVoice(const JsonNode& item) {
    Previewed = std::make_shared<PrayerDef>();
    if (const std::string& words = item[WORDS].Text(); !words.empty()) Previewed->SetText(words);
    voiceFile = item[VOICE].Text();
    if (voiceFile.empty()) return;
    keptVoice = std::make_shared<Platform::SoundClip>("Recording", Platform::SoundFile::Decode(ReadFile(voiceFile)));
    Previewed->Audio.AudioClip = keptVoice;
}

std::string Draft::ReadFile(const std::string& file) {
    nextFile = std::max(nextFile, std::atoi(file.c_str()) + 1);
    return Files::Read(Files::Inside(Folder(), file));
}

void Draft::ThrowAway() const {
    writing->IsUnwanted = true;
    if (!writing->IsUnderWay) Remove(Folder());
}

}  // namespace Game
